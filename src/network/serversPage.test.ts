/*
 * Checks the page for servers against the client itself, so that neither can change without the
 * other. The first test reads the page's list of messages and compares each number and field
 * layout with the client's own records. The second takes the page's three examples through a real
 * `Connection` with a hand-made socket: what it sends must open to the same bytes as the example,
 * and the page's answer must reach a listener.
 */
import { readFileSync } from "node:fs";
import { expect, test } from "vitest";
import { HandTime } from "#engine/HandTime";
import { Connection } from "./Connection";
import { PacketCipher } from "./PacketCipher";
import {
	type Field,
	Protocol as P,
	PROTOCOL_STRUCTS,
	type RecordType,
	ProtocolDataType as Type,
} from "./protocol/ProtocolBase";
import type { TransportEvents } from "./Transport";

const page = readFileSync("docs/servers.md", "utf8");
const KEY = "0123456789abcdef0123456789abcdef";

/** The bytes of the page's examples, without what is said about them. */
const examples = [...page.matchAll(/^```\n([\da-f][\s\S]*?)^```/gm)].map(
	([, lines]) => Buffer.from((lines ?? "").replace(/ {2}.*|\s/g, ""), "hex"),
);

/**
 * A type without an entry here comes out as "undefined" in the layout, so a page line for it does
 * not match.
 */
const NUMBERS: Partial<Record<Type, string>> = {
	[Type.DT_CHAR]: "i8",
	[Type.DT_UCHAR]: "u8",
	[Type.DT_SHORT]: "i16",
	[Type.DT_USHORT]: "u16",
	[Type.DT_INT]: "i32",
	[Type.DT_UINT]: "u32",
	[Type.DT_LONGLONG]: "i64",
	[Type.DT_ULONGLONG]: "u64",
};

/** The fields as the page writes them. */
const layoutOf = ({ declared }: RecordType): string =>
	Object.entries<Field>(declared)
		.map(([name, { type, length = 0, clazz }], at, all) => {
			// A negative length means that the field before holds the count: `[len, text]` with -1
			// on `text` gives "text text(len)". A length of 0 marks a single value, without
			// brackets.
			const count = length < 0 ? all[at - 1]?.[0] : length;
			if (type === Type.DT_STRING) return `${name} text(${count})`;
			const kind = clazz ? `{ ${layoutOf(clazz)} }` : NUMBERS[type];
			return `${name} ${kind}${count ? `[${count}]` : ""}`;
		})
		.join(", ");

test("the messages on the page for servers are those that the client speaks", () => {
	const rows = [...page.matchAll(/^- `(\w_2_\w+)` \((\d+)\)(?:: (.*))?$/gm)];
	// Were the page's format to change, the pattern might find nothing and the loop would pass
	// without checking.
	expect(rows.length).toBeGreaterThan(15);
	for (const [, name, id, fields = ""] of rows) {
		const type = PROTOCOL_STRUCTS.get(Number(id));
		expect([name, id]).toEqual([name, String(P[name as keyof typeof P])]);
		expect(fields, name).toBe(type && layoutOf(type));
	}
});

test("its example is what the client sends, and the answer is one that it reads", () => {
	const time = HandTime.take();
	const sent: Uint8Array[] = [];
	const heard: number[] = [];
	let socket: TransportEvents | undefined;
	const dial = (_: string, events: TransportEvents) => {
		socket = events;
		const send = (bytes: Uint8Array) => void sent.push(bytes);
		return { readyState: 1, send, close() {} };
	};
	const connection = new Connection(dial, () => {});
	connection.connect("");
	socket?.open();
	// The key must be set before sending, since the sent frame is opened with `KEY` below.
	connection.sessionKey = KEY;
	connection.send(P.C_2_S_KEEP_ALIVE, {});
	connection.on(
		P.S_2_C_KEEP_ALIVE,
		({ cur_time }) => heard.push(cur_time),
		"test",
	);

	const [frame, packet, answer] = examples;
	// The first four bytes hold the length of the whole frame, themselves included, and are not
	// part of what is opened.
	const open = (bytes?: Uint8Array) =>
		bytes && [...new PacketCipher(KEY).open(bytes.subarray(4))];
	expect(frame?.readInt32LE()).toBe(frame?.length);
	expect(sent[0]).toHaveLength(frame?.length ?? 0);
	expect(open(sent[0])).toEqual([...(packet ?? [])]);
	expect(open(frame)).toEqual(open(sent[0]));
	if (answer) socket?.message(answer);
	time.settle();
	expect(heard).toEqual([1_767_225_600]);
});

/*
 * Sends message records through encode and decode and checks that the same values come back, first
 * for every declared type with generated samples, then for small hand-made layouts whose bytes are
 * spelled out in hex. The round trips show that both directions agree with each other; the hex
 * strings and fixed sizes also pin the layout itself, which a round trip cannot do.
 */
import { describe, expect, test, vi } from "vitest";
import { undeclaredMessages } from "../../tools/check/messages";
import { ByteBuffer } from "./ByteBuffer";
import { C_2_S_LOGIN } from "./protocol/account";
import { S_2_C_ALLGENERAL_INFO } from "./protocol/general";
import { C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY } from "./protocol/gift_codes";
import {
	DT_CHAR,
	DT_LONGLONG,
	DT_MONEY,
	DT_REPORT,
	DT_SHORT,
	DT_ULONGLONG,
	list,
	nested,
	PROTOCOL_STRUCTS,
	RecordType,
	size,
	text,
} from "./protocol/ProtocolBase";
import "./protocol/records";
import { decode, encode } from "./RecordCodec";
import { sampleOf } from "./testing";

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString("hex");
const unhex = (digits: string) =>
	new ByteBuffer(Buffer.from(digits.replaceAll(" ", ""), "hex"));

test("every declared message comes back as it was sent", () => {
	// The floor keeps the loop below from passing on an empty or half-filled map.
	expect(PROTOCOL_STRUCTS.size).toBeGreaterThan(1400);
	for (const type of PROTOCOL_STRUCTS.values()) {
		const values = sampleOf(type);
		const body = encode(type, values);
		expect(decode(type, body), String(type.type)).toEqual(values);
		// Decoding moves the read position of the body, so nothing may remain: a leftover byte
		// would mean that the two directions disagree on a length.
		expect(body.remaining).toBe(0);
	}
});

test("every message that the code names is declared", () => {
	expect(undeclaredMessages()).toEqual([]);
});

describe("on the wire", () => {
	const word = nested({ length: size(DT_SHORT), word: text(8) });
	const words = nested({
		count: size(DT_CHAR),
		kind: DT_CHAR,
		words: list(word, "count"),
	});
	const longs = nested({
		id: DT_LONGLONG,
		huge: DT_ULONGLONG,
		money: DT_MONEY,
	});
	const report = nested({ report: DT_REPORT });

	// The given length of 99 is ignored: 赵 takes three bytes in UTF-8, so 0300 goes out (low byte
	// first), then e8b5b5 and five zero bytes to fill the block of 8.
	test("a text fills its block, and its length is counted anew", () => {
		const sent = { length: 99, word: "赵" };
		const bytes = hex(encode(word, sent).rest);
		expect(bytes).toBe("0300e8b5b50000000000");
		expect(hex(encode(word, sent).rest), "sent again").toBe(bytes);
		expect(decode(word, unhex(bytes))).toEqual({ length: 3, word: "赵" });
	});

	test("a text without a length ends where its block is filled up", () => {
		const body = encode(C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY, { giftTicket: "A1" });
		expect(body.end).toBe(50);
		expect(decode(C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY, body).giftTicket).toBe("A1");
	});

	// No count is given, yet the first byte is 02, taken from the two entries. Each entry takes 10
	// bytes, 2 for its length and 8 for its text, and the number 12 is written as the text "12".
	test("a list is counted by the field that it names", () => {
		const body = encode(words, {
			kind: 7,
			words: [{ word: "a" }, { word: 12 }],
		});
		expect(hex(body.rest)).toBe(
			"0207010061000000000000000200313200000000" + "0000",
		);
		expect(decode(words, body).words.map((one) => one.word)).toEqual([
			"a",
			"12",
		]);
	});

	// 2 ** 63 is beyond the integers that a number holds exactly and stays a bigint. Money becomes
	// a number even so; 2 ** 60 survives that as a power of two.
	test("64 bits are a number while that is exact, money always", () => {
		const body = encode(longs, { id: "-2", huge: 2n ** 63n, money: 2 ** 60 });
		expect(decode(longs, body)).toEqual({
			id: -2,
			huge: 2n ** 63n,
			money: 2 ** 60,
		});
	});

	// The name runs backwards through the parts: 22 in decimal, then 0b, 04, 03, 02 and 01 as two
	// hex digits each, then 7. Encoding the name must restore the same bytes.
	test("a report id is read as the name of its file", () => {
		const body = encode(report, { report: [7, 1, 2, 3, 4, 11, 22] });
		expect(hex(body.rest)).toBe("0700010203040b16");
		const received = decode(report, body);
		expect(received.report).toBe("220b040302017");
		expect(hex(encode(report, received).rest)).toBe("0700010203040b16");
	});

	// A fresh RecordType is made after Function has been replaced, so nothing prepared earlier can
	// hide the refusal. One attempt for encoding and decoding together shows that the failure is
	// remembered.
	test("pages that forbid code made from texts read the same, and are asked once", () => {
		let attempts = 0;
		class Forbidden {
			constructor() {
				attempts++;
				throw new EvalError();
			}
		}
		vi.stubGlobal("Function", Forbidden);
		const type = new RecordType(S_2_C_ALLGENERAL_INFO.declared);
		const values = sampleOf(type);
		expect(decode(type, encode(type, values as never))).toEqual(values);
		expect(attempts).toBe(1);
		vi.unstubAllGlobals();
	});

	test("the log-in record has its agreed size", () => {
		const body = encode(C_2_S_LOGIN, {
			acc_id: 0,
			loginname: "玩家",
			server_id: "0",
			source: "",
			timestamp: 1,
			unique_id: "7",
			fcm: true,
			ticket: Array(32).fill(97),
			version: 0,
		});
		expect(body.end).toBe(237);
	});
});

/*
 * Checks how records reach their handlers and how a connection copes with split, broken and late
 * input. The first group plays through a sandbox world, in which a role sends and the handlers run
 * once the world is settled. The second builds a connection on a transport made by hand: the tests
 * fire the socket's events themselves, seal what comes in and open what goes out with the same
 * key. In both groups each handler call is a task of its own, so nothing is heard before time is
 * settled.
 */
import { beforeEach, describe, expect, test, vi } from "vitest";
import { settings } from "#config/settings";
import { HandTime } from "#engine/HandTime";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { expectFault, takeFaults } from "../../tools/test/faults";
import { ByteBuffer } from "./ByteBuffer";
import { Connection, type MessageId } from "./Connection";
import { frame } from "./FrameStream";
import { PacketCipher } from "./PacketCipher";
import { Protocol as P, PROTOCOL_STRUCTS } from "./protocol/ProtocolBase";
import type { TransportEvents } from "./Transport";
import { spoiltPackets } from "./testing";

const { S_2_C_SHOW_JADES_NUM, S_2_C_CITY_DEFENSE_BATTLE_SHOW_CREDIT } = P;

describe("handlers", () => {
	let world: SandboxWorld;

	beforeEach(() => {
		world = new SandboxWorld();
	});

	test("run record by record, in the order in which their keys were first registered", () => {
		const role = world.enter();
		const connection = Connection.get();
		const heard: string[] = [];
		const hear = (name: string) => () => heard.push(name);
		connection.on(S_2_C_SHOW_JADES_NUM, hear("early"), "a");
		connection.on(S_2_C_SHOW_JADES_NUM, hear("removed"), "b");
		connection.on(S_2_C_SHOW_JADES_NUM, hear("late"), "c");
		// A Map keeps the place of a key that is set again, so "replaced" is heard before "late",
		// though it was registered after it.
		connection.on(S_2_C_SHOW_JADES_NUM, hear("replaced"), "a");
		connection.on(S_2_C_CITY_DEFENSE_BATTLE_SHOW_CREDIT, hear("other"), "a");
		connection.off(S_2_C_SHOW_JADES_NUM, "b");
		role.send(S_2_C_SHOW_JADES_NUM, { jades_mum: [1, 2] });
		role.send(S_2_C_CITY_DEFENSE_BATTLE_SHOW_CREDIT, { credit: 1 });
		world.settle();
		expect(heard).toEqual(["replaced", "late", "other"]);
	});

	test("that went while their call was waiting are not called", () => {
		const role = world.enter();
		const connection = Connection.get();
		const node = { isValid: true };
		const late = vi.fn();
		connection.on(
			S_2_C_SHOW_JADES_NUM,
			() => {
				// Tasks for all four entries are queued by now, so each has to check again when
				// its turn comes: "b" finds its node gone, "c" its key missing, and "d" another
				// entry under its key, although the function is the same.
				node.isValid = false;
				connection.off(S_2_C_SHOW_JADES_NUM, "c");
				connection.on(S_2_C_SHOW_JADES_NUM, late, "d");
			},
			"a",
		);
		connection.on(S_2_C_SHOW_JADES_NUM, late, "b", node);
		connection.on(S_2_C_SHOW_JADES_NUM, late, "c");
		connection.on(S_2_C_SHOW_JADES_NUM, late, "d");
		role.send(S_2_C_SHOW_JADES_NUM, { jades_mum: [1, 2] });
		world.settle();
		expect(late).not.toHaveBeenCalled();
	});

	test("share one record, and read on behind its fields", () => {
		const role = world.enter();
		const places: number[] = [];
		for (const key of ["a", "b"])
			Connection.get().on(
				S_2_C_SHOW_JADES_NUM,
				(record) => {
					places.push(record.pp.position, record.jades_mum.push(0));
				},
				key,
			);
		role.send(S_2_C_SHOW_JADES_NUM, { jades_mum: [1, 2] });
		world.settle();
		// Position 12 is the id and two numbers of 4 bytes each. The second handler's push returns
		// 4, because the first has already made the shared array 3 long.
		expect(places).toEqual([12, 3, 12, 4]);
	});
});

describe("frames", () => {
	const cipher = new PacketCipher(settings.sessionKey);
	let time: HandTime;
	let connection: Connection;
	/** What the sockets were given, opened. */
	let sent: ByteBuffer[];
	let socket: TransportEvents;
	let readyState: number;
	// Only the state changes. No close event follows by itself, so a test that wants one fires it.
	const close = vi.fn(() => {
		readyState = 3;
	});

	beforeEach(() => {
		time = HandTime.take();
		sent = [];
		connection = new Connection(
			(_, events) => {
				socket = events;
				readyState = 0;
				return {
					get readyState() {
						return readyState;
					},
					send: (bytes) =>
						sent.push(new ByteBuffer(cipher.open(bytes.subarray(4)))),
					close,
				};
			},
			() => {},
		);
		open();
	});

	// The event may be fired only after `connect` has returned: the connection can't match it to a
	// socket before the dial has handed one over.
	const open = () => {
		connection.connect("somewhere");
		readyState = 1;
		socket.open();
	};

	// Incoming packets start with the id. The count and digest in front of it belong only to what
	// the client sends.
	const jades = (purple: number) => {
		const packet = new ByteBuffer();
		for (const value of [S_2_C_SHOW_JADES_NUM, purple, 0])
			packet.writeInt(value);
		return frame(cipher.seal(packet.rest));
	};

	const listenForJades = () => {
		const heard: (number | undefined)[] = [];
		connection.on(
			S_2_C_SHOW_JADES_NUM,
			({ jades_mum }) => heard.push(jades_mum[0]),
			"test",
		);
		return heard;
	};

	test("count on over all sockets, but not when nothing could be sent", () => {
		connection.send(P.C_2_S_KEEP_ALIVE, {});
		readyState = 2;
		connection.send(P.C_2_S_KEEP_ALIVE, {});
		open();
		connection.send(P.C_2_S_KEEP_ALIVE, {});
		// The send in state 2 is dropped before the count is raised, so the next one carries 2,
		// not 3. The 24 bytes are 4 of count, 16 of MD5 and 4 of id; the message has no fields.
		expect(sent.map((packet) => packet.readInt())).toEqual([1, 2]);
		expect(sent.map((packet) => packet.end)).toEqual([24, 24]);
	});

	test("are found however the bytes arrive", () => {
		const heard = listenForJades();
		const bytes = [...jades(1), ...jades(2), ...jades(3)];
		for (let at = 0; at < bytes.length; at += 7)
			socket.message(Uint8Array.from(bytes.slice(at, at + 7)));
		time.settle();
		expect(heard).toEqual([1, 2, 3]);
	});

	test("that can't be opened or read are skipped", () => {
		const heard = listenForJades();
		// Byte 30 lies behind the 4 bytes of length, so the next frame is still found and only
		// opening this one fails. The short packet does open, but ends after its id, where
		// decoding needs more.
		const forged = jades(1).map((byte, at) => (at === 30 ? byte ^ 1 : byte));
		const short = new ByteBuffer();
		short.writeInt(S_2_C_SHOW_JADES_NUM);
		for (const bytes of [forged, frame(cipher.seal(short.rest)), jades(2)])
			socket.message(bytes);
		time.settle();
		expect(heard).toEqual([2]);
		expect(takeFaults()).toHaveLength(2);
	});

	test("of impossible length close the socket", () => {
		// A length counts its own 4 bytes, so 3 is too small, and 2 ** 30 is above the limit of 16
		// MiB.
		for (const length of [3, -1, 2 ** 30]) {
			open();
			// In the first round, opening has just closed the socket from `beforeEach`, which must
			// not be counted.
			close.mockClear();
			const bytes = new ByteBuffer();
			bytes.writeInt(length);
			socket.message(bytes.rest);
			expect(close, String(length)).toHaveBeenCalledOnce();
			expectFault("reading frames");
			expect(connection.connected).toBe(false);
		}
	});

	test("of a broken server do no harm", () => {
		const values = (record: unknown): number =>
			typeof record === "object" && record
				? Object.values(record).reduce((sum, one) => sum + values(one), 1)
				: 1;
		// This has to come after opening, which switches encryption on: the spoilt packets are fed
		// in plain.
		connection.secure = false;
		for (const id of PROTOCOL_STRUCTS.keys())
			connection.on(
				id as MessageId,
				({ pp, ...record }) => {
					// No more comes out than went in: fields of a record are at least a byte each.
					if (values(record) > 80 + 2 * pp.end) throw new Error(`${id}`);
				},
				"test",
			);
		for (const packet of spoiltPackets(5000)) socket.message(frame(packet));
		// Decoding faults are reported while the packets are fed in, but handlers run only on
		// settling. The empty list after that shows that no record exceeded the size limit.
		expectFault("reading ");
		time.settle();
		expect(takeFaults()).toEqual([]);
	});

	test("of a socket that was given up are not heard, nor is its end", () => {
		const heard = listenForJades();
		const step = vi.fn();
		connection.closeCB = step;
		connection.closeSocket();
		expect(close).toHaveBeenCalled();
		socket.message(jades(1));
		socket.close(1000, "", true);
		time.settle();
		expect([heard, step.mock.calls]).toEqual([[], []]);
	});

	test("a log-out's last step runs once, and not for a later socket", () => {
		const step = vi.fn();
		connection.closeCB = step;
		// Connecting anew clears the step, so the close that follows counts as unwanted.
		open();
		socket.close(1000, "", true);
		expect(step).not.toHaveBeenCalled();
		open();
		connection.closeCB = step;
		socket.close(1000, "", true);
		// The closed socket is still the current one, so this second event gets through. The step
		// isn't repeated because it was cleared before it ran.
		socket.close(1000, "", true);
		expect(step).toHaveBeenCalledOnce();
	});
});

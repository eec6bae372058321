/*
 * Real client connections talk to the server's sessions in memory, and the tests look at the
 * answers, at whether the connection survives and at the state of the game. Each test starts with
 * a new world. Time is turned by hand, so whatever is sent has to be settled, or time passed,
 * before anything is expected of it.
 */
import { beforeEach, expect, test } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Connection, type MessageValues } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Dial } from "#network/Transport";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { expectFault } from "../../tools/test/faults";
import { loginOf, SandboxWorld } from "./SandboxWorld";

type LoginRecord = MessageValues<typeof P.C_2_S_LOGIN>;

let world: SandboxWorld;

beforeEach(() => {
	world = new SandboxWorld();
});

/** A client whose frames are changed on their way to the server. */
function connect(change: (frame: Uint8Array) => Uint8Array[]): Connection {
	const dial: Dial = (address, events) => {
		const socket = world.dial(address, events);
		return {
			// Read through a getter because the state changes after dialling; a copied value would
			// stay at 0.
			get readyState() {
				return socket.readyState;
			},
			// Each piece reaches the session as a separate arrival, in order.
			send: (bytes) => change(bytes).forEach(socket.send),
			close: socket.close,
		};
	};
	const connection = new Connection(dial, () => {});
	connection.connect("sandbox");
	world.settle();
	return connection;
}

// The log-ins are functions so that their timestamps are read once the test's world exists. The
// ticket is made from name and time together, so changing the name afterwards leaves a ticket that
// doesn't match.
test.each<[string, () => LoginRecord, number]>([
	["with a good ticket", () => loginOf("player"), 0],
	["under another name", () => ({ ...loginOf("player"), loginname: "x" }), 1],
	["of an hour ago", () => loginOf("player", clock.serverUTCTime - 3600), 1],
])("a log-in %s", (_, login, result) => {
	const connection = connect((frame) => [frame]);
	const results: number[] = [];
	connection.on(
		P.S_2_C_LOGIN_RESULT,
		(record) => results.push(record.result),
		"test",
	);
	connection.send(P.C_2_S_LOGIN, login());
	world.settle();
	expect(results).toEqual([result]);
});

// The second of two equal frames repeats a tick that must rise, so the session throws and closes.
// The nine bytes of a cut frame wait in the stream for the rest.
test.each<[string, (frame: Uint8Array) => Uint8Array[], boolean]>([
	["whole", (frame) => [frame], true],
	["in pieces", (frame) => [frame.slice(0, 9), frame.slice(9)], true],
	["sent twice", (frame) => [frame, frame], false],
	[
		"changed by a bit",
		(frame) => [frame.with(40, (frame[40] ?? 0) ^ 1)],
		false,
	],
	["that is none", () => [new Uint8Array(50).fill(7)], false],
])("a frame %s", (_, change, isKept) => {
	const connection = connect(change);
	connection.send(P.C_2_S_KEEP_ALIVE, {});
	world.settle();
	expect(connection.connected).toBe(isKept);
	if (!isKept) expectFault("a client's frame");
});

test("who enters a role that is being played drives the other player away", () => {
	const role = world.enter();
	const first = Connection.get();
	const results: number[] = [];
	// Listening starts after the first log-in, so the single 1 is the message that expels this
	// player.
	first.on(P.S_2_C_LOGIN_RESULT, ({ result }) => results.push(result), "test");
	const second = connect((frame) => [frame]);
	second.send(P.C_2_S_LOGIN, loginOf(role.saved.account));
	world.settle();
	expect([first.connected, second.connected]).toEqual([false, true]);
	expect(results).toEqual([1]);
	expect(world.game.online.size).toBe(1);
});

test("late deeds are done in their turn while all else is answered at once, and also for a player who has gone", async () => {
	await loadTestTables();
	world.deedDelay = 1000;
	const role = world.enter({ level: 200 });
	role.gain({ type: Kind.PURPLE_JADE, num: 5000 });
	const connection = Connection.get();
	const heard: unknown[] = [];
	connection.on(
		P.S_2_C_TIME_LIMIT_SHOP_BUY,
		({ buyNum }) => heard.push(buyNum),
		"test",
	);
	connection.on(
		P.S_2_C_ATHLETICS_GET_SERVER_TIME,
		() => heard.push("time"),
		"test",
	);
	const buy = () => connection.send(P.C_2_S_TIME_LIMIT_SHOP_BUY, { ident: 40 });
	buy();
	world.time.pass(500);
	buy();
	connection.send(P.C_2_S_ATHLETICS_GET_SERVER_TIME, {});
	// With a delay set by the test, settling doesn't wait for deeds. The purchases fall due at
	// 1000 and 1500, counted from the first, and it is now 500.
	world.settle();
	expect(heard).toEqual(["time"]);
	world.time.pass(1000);
	expect(heard).toEqual(["time", 1, 2]);
	const left = role.amount(Kind.PURPLE_JADE);
	// This purchase is still waiting when the socket is cut; leaving does it at once, so the jade
	// is spent but no answer is heard.
	buy();
	world.settle();
	world.cut();
	expect(role.amount(Kind.PURPLE_JADE)).toBeLessThan(left);
	expect(heard).toEqual(["time", 1, 2]);
});

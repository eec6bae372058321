/*
 * Checks when a connection counts as lost, how it is opened again, and how the clock follows the
 * server's time. Most tests use a sandbox world that can be cut, silent, down or slow, and move
 * time by hand, while a wrapped `reconnect` notes the second of each attempt. The last test does
 * without the world: it drives a `KeepAlive` through a small object that plays the connection,
 * with chosen delays on the way there and back.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { clock } from "#engine/clock";
import { HandTime } from "#engine/HandTime";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { Connection } from "./Connection";
import { KeepAlive } from "./KeepAlive";
import { Protocol as P } from "./protocol/ProtocolBase";

const SECOND = 1000;
/**
 * Logging in again does no more than report the arrival. `connection` is looked up at the call, so
 * it may be declared further down.
 */
const reLogin = vi.fn(() => connection.keepAlive.arrived());
const showReconnectView = vi.fn<(show?: boolean) => void>();

let world: SandboxWorld;
let connection: Connection;
/** Seconds at which a lost connection was opened again, from the start of the test. */
let attempts: number[];

beforeEach(() => {
	vi.resetAllMocks();
	Object.assign(app, { role: { reLogin }, ui: { showReconnectView } });
	world = new SandboxWorld();
	world.enter();
	connection = Connection.get();
	connection.keepAlive.arrived();
	attempts = [];
	// Bound before the spy is set: looked up later, `reconnect` would be the mock, which would
	// call itself.
	const reconnect = connection.reconnect.bind(connection);
	vi.spyOn(connection, "reconnect").mockImplementation(() => {
		attempts.push(Math.round(clock.now / SECOND));
		reconnect();
	});
});

/**
 * Time moves in steps of one second, so that timers fall due one after another as in a running
 * program.
 */
const pass = (seconds: number) => world.time.pass(seconds * SECOND, SECOND);

test("a connection that answers is left alone", () => {
	pass(300);
	expect(attempts).toEqual([]);
});

test("so is one on which nothing but every second heartbeat is answered", () => {
	let beats = 0;
	// Only heartbeat answers raise the count. The first finds 0 and is dropped, the second finds 1
	// and passes; all other messages are dropped.
	vi.spyOn(world, "pass").mockImplementation((message) =>
		message.id === P.S_2_C_KEEP_ALIVE && beats++ % 2 ? message : undefined,
	);
	pass(300);
	expect(attempts).toEqual([]);
});

test("a device that has slept catches up with its countdowns, and keeps its connection", () => {
	const rings = vi.fn();
	clock.after(1800 * SECOND, rings);
	countdowns.setCDTime("farm", 4000);
	const hour = 3600;
	connection.keepAlive.setSocketClose();
	world.settle();
	// The answer puts the server an hour ahead, besides the 10 s that pass below. So the ring due
	// after 1800 s comes within these 10 s, and the countdown falls from 4000 to 390.
	world.distort(P.S_2_C_KEEP_ALIVE, {
		cur_time: clock.serverUTCTime + 10 + hour,
		time_diff: 0,
	});
	pass(10);
	expect(rings).toHaveBeenCalledOnce();
	expect(countdowns.getCDTime("farm")).toBe(4000 - hour - 10);
	expect(attempts).toEqual([]);
});

test("a program that stood still asks before it takes the connection for lost", () => {
	// One step covers the whole span, so the program sees the time jump instead of passing.
	const standStill = (seconds: number) => {
		world.time.pass(seconds * SECOND, seconds * SECOND);
		pass(1);
	};
	for (const seconds of [25, 60, 3600]) standStill(seconds);
	pass(60);
	expect(attempts).toEqual([]);
	world.isSilent = true;
	standStill(60);
	// With the second inside `standStill`, 7 s have passed since the program woke, and the
	// connection is still held. After 3 more, at 10 s, it must be given up.
	pass(6);
	expect(connection.connected).toBe(true);
	pass(3);
	expect(connection.connected).toBe(false);
});

test("the server's time runs on evenly while its heartbeat is late", () => {
	connection.keepAlive.setSocketClose();
	pass(5);
	const start = clock.serverUTCTime;
	const seen = Array.from({ length: 40 }, (_, i) => {
		// Heartbeats of the first ten rounds are answered 12 s late, later ones at once, so old
		// times can arrive among fresh ones. The clock must still gain exactly one second a round.
		world.delay = i < 10 ? 12 * SECOND : 0;
		pass(1);
		return clock.serverUTCTime - start;
	});
	expect(seen).toEqual(seen.map((_, i) => i + 1));
});

test.each([-500, 500])(
	"a device whose clock is %i s off follows the server's, however late that answers",
	(error) => {
		const cur_time = clock.serverUTCTime;
		clock.serverUTCTime += error;
		world.delay = 6 * SECOND;
		world.distort(P.S_2_C_KEEP_ALIVE, { cur_time, time_diff: 0 });
		connection.keepAlive.setSocketClose();
		pass(6);
		// The server's time counts from when the answer comes, so 6 s of delay are not added. Left
		// alone, a device 500 s behind would show `cur_time` - 494 here.
		expect(clock.serverUTCTime).toBe(cur_time);
	},
);

test("a broken connection is opened again, and the role logs in again", () => {
	world.isDown = true;
	world.cut();
	expect(connection.connected).toBe(false);
	expect(showReconnectView).toHaveBeenLastCalledWith();
	pass(50);
	// The gaps are 1, 2, 4, 8, 15 and 15 s: they double at first, then stay at 15. The next
	// attempt, at 60 s, falls into the 10 s after the server is back.
	expect(attempts).toEqual([1, 3, 7, 15, 30, 45]);
	expect(reLogin).not.toHaveBeenCalled();
	world.isDown = false;
	pass(10);
	expect(connection.connected).toBe(true);
	expect(reLogin).toHaveBeenCalledOnce();
	expect(showReconnectView).toHaveBeenLastCalledWith(false);
});

test("what waits for a heartbeat sends none while the connection is lost", () => {
	world.isDown = true;
	world.cut();
	const sent = vi.spyOn(connection, "send");
	for (const _ of [1, 2]) connection.keepAlive.behind(() => {});
	expect(sent).not.toHaveBeenCalled();
});

test("a silent connection counts as lost, also one that never opens", () => {
	world.isSilent = true;
	pass(24);
	expect(connection.connected).toBe(true);
	pass(2);
	expect(connection.connected).toBe(false);
	pass(20);
	// The loss is noticed between 24 and 26 s. The second attempt follows 17 s after the first,
	// though no socket has reported a close.
	expect(attempts).toEqual([26, 43]);
});

test("a cut is mended whenever it comes", () => {
	for (let moment = 0; moment < 60; moment++) {
		// The wait before the cut grows by 37 ms a round, from none to 2183 ms, so the cuts hit
		// different moments after a recovery. Two seconds suffice each time only if the waits
		// start again at 1 s.
		world.time.pass(moment * 37, 37);
		world.cut();
		pass(2);
		expect(connection.connected, `cut ${moment}`).toBe(true);
		expect(reLogin).toHaveBeenCalledTimes(moment + 1);
	}
});

test("a server that drops every socket at once is asked less and less often", () => {
	// This log-in never reports its arrival, so the gaps go on growing although every socket
	// opens.
	reLogin.mockImplementation(() => clock.soon(() => world.cut()));
	world.cut();
	pass(60);
	expect(attempts).toEqual([1, 3, 7, 15, 30, 45, 60]);
});

test("a log-out is final", () => {
	const step = vi.fn();
	// With a step set, the close counts as wanted, and so no attempt may follow.
	connection.closeCB = step;
	connection.send(P.C_2_S_LOGOUT, {});
	pass(60);
	expect(step).toHaveBeenCalledOnce();
	expect(attempts).toEqual([]);
});

/** Milliseconds after which the server deals with a heartbeat, and those that the answer takes; undefined if it passes over it. */
type Line = (
	beat: number,
) => readonly [there: number, back: number] | undefined;

test.each<[string, number, Line]>([
	["an ordinary server", 0.3, () => [100, 200]],
	[
		"one that passes over the first",
		4,
		(beat) => (beat ? [100, 200] : undefined),
	],
	[
		"one that passes over each third",
		6,
		(beat) => (beat % 3 < 2 ? [100, 200] : undefined),
	],
	["one whose answers are 7 s late", 20, () => [0, 7000]],
	["one that is 7 s behind", 20, () => [7000, 0]],
	["one that is 12 s behind", 35, () => [12_000, 0]],
])(
	"%s shows within %d s that it has dealt with a request, never sooner, and its time holds",
	(_, longest, line) => {
		const time = HandTime.take();
		let hear = (_: object) => {};
		let beats = 0;
		/** When the server dealt with a heartbeat, by when that was sent. */
		const dealt = new Map<number, number>();
		// Whole seconds, 5000 ahead of the local clock, so the right time can't be met by chance.
		const serverTime = () => Math.floor(clock.now / SECOND) + 5000;
		const keepAlive = new KeepAlive({
			isOpen: true,
			on: (_: number, onBeat: typeof hear) => {
				hear = onBeat;
			},
			send: () => {
				const { now } = clock;
				const [there, back] = line(beats++) ?? [];
				if (there === undefined || back === undefined) return;
				clock.after(there, () => {
					// Read when the server deals with the heartbeat, so the answer is already
					// `back` milliseconds old on arrival.
					const cur_time = serverTime();
					clock.after(back, () => {
						// Noted before `hear`, so that a callback run from inside it already finds
						// the entry.
						dealt.set(now, clock.now);
						keepAlive.heard();
						hear({ cur_time });
					});
				});
			},
		} as never);
		keepAlive.opened();
		keepAlive.setSocketClose();
		// Steps of 50 ms are fine enough to measure the ordinary server's limit of 0.3 s, which is
		// 100 ms there and 200 back.
		time.pass(20 * SECOND, 50);
		const waits: number[] = [];
		for (let second = 0; second < 200; second++) {
			time.pass(SECOND, 50);
			const error = Math.abs(clock.serverUTCTime - serverTime());
			expect(error, `${second} s`).toBeLessThan(longest + 2);
			const { now } = clock;
			// Seconds 0, 4 and so on to 148 make 38 requests. The rest of the 200 s leaves the
			// last one more than the longest limit of 35 s.
			if (second < 150 && second % 4 === 0)
				keepAlive.behind(() => {
					// A callback that comes before any heartbeat sent since the request was
					// answered yields NaN, which makes the maximum NaN and fails the comparison.
					const known = [...dealt].some(([sentAt]) => sentAt >= now);
					waits.push(known ? (clock.now - now) / SECOND : Number.NaN);
				});
		}
		expect(waits).toHaveLength(38);
		expect(Math.max(...waits)).toBeLessThanOrEqual(longest);
	},
);

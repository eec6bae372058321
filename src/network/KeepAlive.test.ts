import { beforeEach, expect, test, vi } from "vitest";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { Connection } from "./Connection";
import { Protocol as P } from "./protocol/ProtocolBase";

const SECOND = 1000;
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
	attempts = [];
	const reconnect = connection.reconnect.bind(connection);
	vi.spyOn(connection, "reconnect").mockImplementation(() => {
		attempts.push(Math.round(clock.now / SECOND));
		reconnect();
	});
});

const pass = (seconds: number) => world.time.pass(seconds * SECOND, SECOND);

test("a connection that answers is left alone", () => {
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
	world.distort(P.S_2_C_KEEP_ALIVE, {
		cur_time: clock.serverUTCTime + 10 + hour,
		time_diff: 0,
	});
	pass(10);
	expect(rings).toHaveBeenCalledOnce();
	expect(countdowns.getCDTime("farm")).toBe(4000 - hour - 10);
	expect(attempts).toEqual([]);
});

test("the server's time runs on evenly while its heartbeat is late", () => {
	connection.keepAlive.setSocketClose();
	pass(5);
	const start = clock.serverUTCTime;
	const seen = Array.from({ length: 40 }, (_, i) => {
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
		expect(clock.serverUTCTime).toBe(cur_time);
	},
);

test("a broken connection is opened again, and the role logs in again", () => {
	world.isDown = true;
	world.cut();
	expect(connection.connected).toBe(false);
	expect(showReconnectView).toHaveBeenLastCalledWith();
	pass(50);
	expect(attempts).toEqual([1, 3, 7, 15, 30, 45]);
	expect(reLogin).not.toHaveBeenCalled();
	world.isDown = false;
	pass(10);
	expect(connection.connected).toBe(true);
	expect(reLogin).toHaveBeenCalledOnce();
	expect(showReconnectView).toHaveBeenLastCalledWith(false);
});

test("a silent connection counts as lost, also one that never opens", () => {
	world.isSilent = true;
	pass(24);
	expect(connection.connected).toBe(true);
	pass(2);
	expect(connection.connected).toBe(false);
	pass(20);
	expect(attempts).toEqual([26, 43]);
});

test("a cut is mended whenever it comes", () => {
	for (let moment = 0; moment < 60; moment++) {
		world.time.pass(moment * 37, 37);
		world.cut();
		pass(2);
		expect(connection.connected, `cut ${moment}`).toBe(true);
		expect(reLogin).toHaveBeenCalledTimes(moment + 1);
	}
});

test("a server that drops every socket at once is asked less and less often", () => {
	reLogin.mockImplementation(() => clock.soon(() => world.cut()));
	world.cut();
	pass(60);
	expect(attempts).toEqual([1, 3, 7, 15, 30, 45, 60]);
});

test("a log-out is final", () => {
	const step = vi.fn();
	connection.closeCB = step;
	connection.send(P.C_2_S_LOGOUT, {});
	pass(60);
	expect(step).toHaveBeenCalledOnce();
	expect(attempts).toEqual([]);
});

/*
 * Tests what the client makes of messages about buildings, build queues, the city lock and the
 * features that stages open. Before each test a new world lets a server role in, `app` gets the
 * few parts of the interface, guide and channel that are needed, and a new client `Role` takes the
 * messages. `tell` sends as the server and lets the world settle, so the assertions after it see
 * the result. Whatever is shown, reported or emitted goes into `log`, which thus proves the order
 * too.
 */
import {
	afterEach,
	beforeAll,
	beforeEach,
	describe,
	expect,
	test,
	vi,
} from "vitest";
import { MainCityLockEnum } from "#core/enum/BuildEnum";
import { SUPREMACY_FUNTION_TYPE as Feature } from "#core/enum/SupremacyEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { MessageId, MessageValues } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import type { Role as ServerRole } from "#sandbox/server/Role";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { Role } from "./Role";

/**
 * Added to a queue's seconds, this sets the top one of 32 bits: 2 ** 31 + 7199 means 7199 seconds
 * left and room for more work. Written as a power, since 1 << 31 would be negative.
 */
const TAKES_MORE = 2 ** 31;
let world: SandboxWorld;
let server: ServerRole;
/** Toasts, reports and events, in their order. */
let log: unknown[];

beforeAll(() => loadTestTables());

beforeEach(() => {
	world = new SandboxWorld();
	server = world.enter();
	log = [];
	const note = (entry: unknown) => log.push(entry);
	app.ui = { showHyperText: note } as never;
	app.guide = { isGuideStart: false } as never;
	app.server = {
		getChannel: { reportPlayerInfo: ({ lvl }: { lvl: number }) => note(lvl) },
	} as never;
	app.role = new Role();
});

afterEach(() => {
	// `log` is also the target under which the tests register their listeners, so this removes
	// them all. It works only as long as a test doesn't replace the array.
	events.offTarget(log);
	app.role.resetVars();
});

function tell<Id extends MessageId>(id: Id, values: MessageValues<Id>): void {
	server.send(id, values);
	world.settle();
}

/**
 * Object keys are strings, so each id is turned back into a number; it also serves as the
 * building's type.
 */
const build = (levels: Record<number, number>) =>
	tell(P.S_2_C_CITY_INFOS, {
		build_list: Object.entries(levels).map(([id, cur_level]) => ({
			id: Number(id),
			cur_level,
			build_type: Number(id),
		})),
	});

const queue = (...time_list: number[]) =>
	tell(P.S_2_C_CITY_BUILD_TIME, { time_list });

describe("build queues", () => {
	// The columns are the number sent, the seconds left and whether the queue can be used. A busy
	// one needs both the mark and less than 7200 seconds; an idle one can be used even without the
	// mark.
	test.each([
		["idle", 0, 0, true],
		["idle, and told to take more", TAKES_MORE, 0, true],
		["busy for a little less than two hours", TAKES_MORE + 7199, 7199, true],
		["busy, and told to take no more", 7199, 7199, false],
		["busy for two hours", TAKES_MORE + 7200, 7200, false],
	])("one that is %s", (_, sent, seconds, isUsable) => {
		queue(sent);
		const { mainCity } = app.role;
		expect(mainCity.getBuildTeamTime(0)).toBe(seconds);
		expect(mainCity.getBuildTeamCount()).toBe(isUsable ? 1 : 0);
		// Only one queue was told, so index 1 doesn't exist, and its time is longer than that of
		// any real queue.
		expect(mainCity.getBuildTeamTime(1)).toBe(Number.MAX_VALUE);
	});

	test("count down by the engine's clock, in whole seconds", () => {
		queue(10, 0);
		// Of the 10 seconds 0.8 are left, which counts as a whole second; 0 comes only when all of
		// them are over.
		world.time.pass(9200, 100);
		expect(app.role.mainCity.getBuildTeamTime(0)).toBe(1);
		world.time.pass(800, 100);
		expect(app.role.mainCity.getBuildTeamTime(0)).toBe(0);
		expect(app.role.mainCity.getBuildTeamCdCount()).toBe(0);
	});

	test("are eight idle ones until the server tells, and grow with a purchase", () => {
		const { mainCity } = app.role;
		expect([mainCity.getBuildQueueCount(), mainCity.timeNum]).toEqual([
			8,
			undefined,
		]);
		queue(100, 50, 50);
		// The shortest time, 50, occurs twice, and the first of the two is chosen.
		expect(mainCity.getBuildkillCdIndex()).toBe(1);
		mainCity.addBuildTeamTime(5);
		expect([mainCity.timeNum, mainCity.getBuildTeamCount()]).toEqual([5, 2]);
		mainCity.addBuildTeamTime(2 ** 31 - 1);
		expect(mainCity.getBuildQueueCount()).toBe(8);
	});
});

test("buildings that the server doesn't name follow the others", () => {
	// Only 0 and 4 are named. 1 and 2 take the level of 0, and 3 that of 4; 33 stands at 0, and 34
	// is missing until 0 reaches 60.
	build({ 0: 59, 4: 12 });
	const { mainCity, level } = app.role;
	const levels = [1, 2, 3, 33, 34].map((id) => mainCity.buildMap.get(id));
	expect(levels.map((one) => one?.cur_level)).toEqual([
		59,
		59,
		12,
		0,
		undefined,
	]);
	expect([level, mainCity.getBuildIdByBuildType(2)]).toEqual([59, -1]);

	for (const name of ["BUILD_LEVEL_UP", "UPDATE_CITY"] as const)
		events.on(name, () => log.push(name), log);
	tell(P.S_2_C_CITY_LVLUP, { result: 0, build_id: 0, level: 60 });
	// The 60 is the level reported to the channel, which must come after both events.
	expect(log).toEqual(["BUILD_LEVEL_UP", "UPDATE_CITY", 60]);
	expect(mainCity.buildMap.has(34)).toBe(true);
	expect([1, 2].map((id) => mainCity.getBuildLevelById(id))).toEqual([60, 60]);
});

// The kind and the time decide together. Kind 0 is no lock once its time is past, and locking
// while it lies ahead; kind 1 is locked or unlocking in the same way.
test.each([
	[0, -1, MainCityLockEnum.NONE],
	[0, 100, MainCityLockEnum.LOCKING],
	[1, -1, MainCityLockEnum.LOCKED],
	[1, 100, MainCityLockEnum.UNLOCKING],
])("a lock of kind %i that counts in %i s", (lock_type, wait, state) => {
	const lock_time = clock.serverUTCTime + wait;
	tell(P.S_2_C_MAIN_CITY_LOCK, { lock_type, lock_time });
	expect(app.role.mainCity.getCityLockEnum()).toBe(state);
});

describe("the arrow over the main city", () => {
	/** The answers so far; null stands for none. */
	const ask = () => {
		// The caller gets the live array, so an answer that comes after the return still shows up
		// in it.
		const answers: boolean[] = [];
		events.on("IS_BUILD_LEVEL_UP", (e) => answers.push(e.is_level_up), log);
		app.role.mainCity.checkBuildLevelUp(0);
		return answers;
	};

	// Ample silver and one idle queue, so that a test has to spoil only the condition that it is
	// about.
	beforeEach(() => {
		app.role.money = 1e9;
		queue(0);
	});

	test("shows when silver and a queue are there", () => {
		build({ 0: 5 });
		expect(ask()).toEqual([true]);
		app.role.money = 10;
		expect(ask()).toEqual([false]);
		app.role.money = 1e9;
		// 8000 seconds without the mark: the silver is back, but now the queue can't be used.
		queue(8000);
		expect(ask()).toEqual([false]);
	});

	test("waits for no campaign when a building is too low", () => {
		build({ 0: 7, 6: 3 });
		expect(ask()).toEqual([false]);
		build({ 6: 4 });
		expect(ask()).toEqual([true]);
	});

	test("waits for the beaten foes of a campaign, and tells once", () => {
		build({ 0: 6 });
		const { campaign } = app.role;
		// Keeps the request from the server, so that the test itself decides when the answer
		// comes.
		campaign.requestInstancePassedNpc = () => {};
		campaign.isNpcPass = (id) => id === 105;
		const answers = ask();
		// A second check while the first still waits; two checks and two events must still give
		// one answer.
		app.role.mainCity.checkBuildLevelUp(0);
		expect(answers).toEqual([]);
		events.emit("INSTANCE_PASS_NPC");
		events.emit("INSTANCE_PASS_NPC");
		expect(answers).toEqual([true]);
	});

	test("needs the level's campaign from level 100 on", () => {
		build({ 0: 101 });
		app.role.campaign.isPassInstance = () => false;
		// The answer is there at once: here nothing waits for beaten foes.
		expect(ask()).toEqual([false]);
	});
});

describe("a feature that stages open", () => {
	// Each pair is a stage and the seconds until it ends; a negative number has ended already, and
	// 0 is sent as 0 instead of the present time.
	const list = (...stages: [stateId: number, endsIn: number][]) =>
		tell(P.S_2_C_SUPREMACY_LIST_INFO, {
			curStateId: 1,
			lastCurStateId: 1,
			stateInfos: stages.map(([stateId, endsIn]) => ({
				stateId,
				endTime: endsIn && clock.serverUTCTime + endsIn,
				firstReward: 3,
				globalReward: 1,
				progress: 0,
			})),
		});
	const isOpen = (type: number) => app.role.supremacy.isFunctionOpen(type);
	/** A stage with a feature that it locks. */
	const locked = () => {
		const rows = app.staticData.supremacy.getAllTasks();
		const row = rows.find((one) => one.Functions?.[0]);
		return {
			stage: row?.ident ?? 0,
			type: row?.Functions?.[0]?.Function[0]?.type ?? 0,
		};
	};

	test("is shut without a word until the stages have come", () => {
		build({ 0: 300 });
		// At level 300 the feature is shut only because the stages are unknown, and the empty log
		// proves that no toast was shown.
		expect([isOpen(Feature.EXCLUSIVE_WEAPON), log]).toEqual([false, []]);
		list([1, -1]);
		expect(isOpen(Feature.EXCLUSIVE_WEAPON)).toBe(true);
	});

	test("opens by itself when its stage ends", () => {
		const { stage, type } = locked();
		build({ 0: 300 });
		list([stage, 60]);
		// The sandbox's own stages must not come in between.
		world.withhold(P.S_2_C_SUPREMACY_LIST_INFO);
		expect(isOpen(type)).toBe(false);
		expect(log[0]).toContain(app.staticData.supremacy.getItemById(stage)?.name);
		// Two seconds past the end, and no new list can arrive: the feature opens by the client's
		// own reckoning.
		world.time.pass(62_000, 1000);
		expect(isOpen(type)).toBe(true);
		expect(app.role.supremacy.hasGlobalRewardRedPoint(stage)).toBe(true);
	});

	test("may open by the level alone, unless the server plays by the other skills", () => {
		// One level short of 230, which the toast must name; at 230 the feature opens although
		// stage 9 still runs.
		build({ 0: 229 });
		list([9, 60]);
		expect(isOpen(Feature.EXCLUSIVE_WEAPON)).toBe(false);
		expect(log[0]).toContain("230");
		build({ 0: 230 });
		expect(isOpen(Feature.EXCLUSIVE_WEAPON)).toBe(true);
		// The same level no longer suffices once the server has switched to the other skills.
		tell(P.S_2_C_SUPREMACY_SKILL_STAT, { isOpen: 1 });
		expect(isOpen(Feature.EXCLUSIVE_WEAPON)).toBe(false);
	});

	test("comes nearer: the server hears once that the role is strong enough", () => {
		// The spy still passes calls through, and records the id of each request for which the
		// server looks up a handler.
		const asked = vi.spyOn(server.game.requests, "handlerOf");
		tell(P.S_2_C_SUPREMACY_REQ_CLIENT_NOTIFY_CHARCTER_POWER, {
			powerBound: 100,
		});
		// 99 is below the bound, 100 reaches it and is reported, and 101 must not be reported
		// again.
		for (const power of [99, 100, 101])
			events.emit("GENERAL_POWER_UPGRADE", power);
		world.settle();
		expect(asked.mock.calls.map(([id]) => id)).toEqual([
			P.C_2_S_SUPREMACY_UPDATE_CHARACTER_POWER,
		]);
	});
});

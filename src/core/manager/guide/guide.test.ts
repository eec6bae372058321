/*
 * Drives a real NewGuideMgr against a sandbox server and checks which tutorial steps it shows,
 * saves and skips. A stubbed UI and a replaced connection write into shared arrays, which the
 * tests compare with the expected order of texts and keys. Every test starts from a fresh world,
 * so a test first installs its own table of steps and then lets the server report a finished step.
 * From there it moves the guide on by hand and plays the server's replies itself.
 */
import { beforeEach, describe, expect, test, vi } from "vitest";
import { GUIDE_TYPE } from "#core/enum/GuideEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { NewGuideMgr } from "#core/manager/NewGuideMgr";
import { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Role } from "#sandbox/server/Role";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { NewGuideJson } from "#static_data/NewGuideJson";
import type { NewGuideRow } from "#static_data/Tables";
import { arrive, quietUi } from "../../../../tools/test/arrive";

const CITY = "city";
const WINDOW = "window";
/**
 * The first creation time that is led: an account made exactly then gets the tutorial, one made a
 * second earlier does not.
 */
const FIRST_LED = 1637625600;

let world: SandboxWorld;
let server: Role;
let guide: NewGuideMgr;
/** Texts of the steps that were shown, and views that were opened for them. */
let shown: string[];
/** Steps that the server was told of. */
let saved: string[];
/**
 * Ids for which the stubbed UI reports an open view; tests change it to open or close a window
 * between two steps.
 */
let open: string[];

async function enter(level = 1): Promise<void> {
	[shown, saved, open] = [[], [], [CITY]];
	world = new SandboxWorld();
	await arrive(world, { level });
	server = world.game.rolesOf("tester")[0] as Role;
	// Replaced only after the arrival, so that the login's own messages still go out and stay off
	// the list. From here on nothing is really sent, and tests must play the server's answers
	// themselves.
	vi.spyOn(Connection.get(), "send").mockImplementation((_, values) => {
		saved.push((values as { key: string }).key);
	});
	app.ui = quietUi({
		getView: (id: string) =>
			open.includes(id) ? { node: new SceneNode() } : undefined,
		show: (_id: string, _type: unknown, _loading: unknown, text: string) =>
			shown.push(text),
		showByLoadingInfo: ({ viewModule }: { viewModule: string }) =>
			shown.push(`open ${viewModule}`),
	});
	guide = new NewGuideMgr();
	guide.init(new SceneNode());
}

// Vitest runs the returned function after each test, which takes the spy off the shared
// connection.
beforeEach(async () => {
	await enter();
	return () => vi.restoreAllMocks();
});

/** A tutorial whose steps show their own names. */
function steps(rows: Record<string, Partial<NewGuideRow>>): void {
	const table = Object.entries(rows).map(([ident, row]) => [
		ident,
		{
			ident,
			showType: GUIDE_TYPE.TALK_SKIP,
			views: [{ view: CITY, showType: 1, params: "" }],
			desc: ident,
			...row,
		},
	]);
	const NewGuide = Object.fromEntries(table);
	const newGuide = new NewGuideJson({ NewGuide }, "NewGuide");
	// Shadows the one table and inherits all others from the loaded static data.
	app.staticData = Object.create(app.staticData, {
		newGuide: { value: newGuide },
	});
}

/** The server tells how far the role is; the main city stands already. */
function resume(key: string): void {
	guide.canDoForceGuide();
	server.send(P.S_2_C_H5_TUTOR_INFO, { key });
	world.settle();
}

test.each([
	["a new role", 1, "", 0, true],
	["a role from before the tutorial", 1, "", -1, false],
	["a beginner of level 10", 10, "", 0, true],
	["somebody who came far without it", 11, "", 0, false],
	["somebody who had begun", 20, "1-1", 0, true],
	["somebody who left it long ago", 21, "1-1", 0, false],
	["somebody who was led to the end", 1, "1-2:x", 0, false],
])("%s: level %i, step %j", async (_, level, key, age, isLed) => {
	// Enters a second time, since the level must be set on arrival; the world made before each
	// test is dropped.
	await enter(level);
	Object.assign(app.role, { account: { create_time: FIRST_LED + age } });
	steps({ "1-1": {}, "1-2": {} });
	const freed = vi.fn();
	guide.addGuideStartEvt(freed);
	resume(key);
	expect(guide.isGuideStart).toBe(isLed);
	expect(freed).toHaveBeenCalledTimes(isLed ? 0 : 1);
});

describe("a player who comes back", () => {
	test.each<[string, Record<string, Partial<NewGuideRow>>, string[], string[]]>(
		[
			["goes on with the next step", {}, ["2-2", "10-1"], ["2-2"]],
			[
				"is led back to where the step begins",
				{ "2-2": { relyId: "1-1" } },
				["1-1", "2-1"],
				["1-1"],
			],
			[
				"has done enough when the next step says so",
				{ "2-2": { relyId: "end" } },
				[],
				["10-1"],
			],
			[
				"walks the way to the step again, which is not saved",
				{ "2-2": { tempRelys: "1-1;2-1", tempRelyDesc: "A;" } },
				["A", "2-1", "2-2"],
				[],
			],
			[
				"gets a missing window opened and then the step",
				{ "2-2": { views: [{ view: WINDOW, showType: 1, params: "" }] } },
				[`open ${WINDOW}`, "2-2"],
				[],
			],
			[
				"waits while another window is open",
				{ "2-2": { noneView: WINDOW } },
				["2-2"],
				[],
			],
		],
	)("%s", (_, rows, seen, told) => {
		// In the case with the way back, "A;" splits into "A" and an empty text: 1-1 speaks "A",
		// while 2-1 keeps its own words.
		steps({ "2-1": {}, "10-1": {}, "1-1": {}, "2-2": {}, ...rows });
		if (rows["2-2"]?.noneView) open.push(WINDOW);
		resume("2-1");
		// Only now does the window change: the step that waited for it to close finds it gone, the
		// others find it open.
		open = rows["2-2"]?.noneView ? [CITY] : [CITY, WINDOW];
		while (shown.length < seen.length) guide.doNextGuide();
		// With nothing to be seen the loop never runs, so one push is needed to get 10-1 saved.
		if (!seen.length) guide.doNextGuide();
		expect(shown).toEqual(seen);
		expect(saved).toEqual(told);
	});

	test("does not lose his place when the way back ends before a closed window", () => {
		const views = [{ view: WINDOW, showType: 1, params: "" }];
		steps({ "1-1": {}, "1-2": {}, "1-3": { tempRelys: "1-1", views } });
		resume("1-2");
		guide.doNextGuide();
		open.push(WINDOW);
		guide.doNextGuide();
		expect(shown).toEqual(["1-1", "1-3"]);
		expect(saved).toEqual([]);
	});
});

test("the rewards of a skipped tutorial are shown together, once all have come", () => {
	steps({ "1-1": { rewardId: "a" }, "1-2": {}, "1-3": { rewardId: "b" } });
	const reward = (key: string) => {
		server.send(P.S_2_C_H5GUIDE_DRAW_ALL_REWARD, { key });
		world.settle();
	};
	const opened = vi.spyOn(app.ui, "show");
	guide.sendForceEnd();
	// 1-2 has no reward, so nothing is sent for it.
	expect(saved).toEqual(["1-1", "1-3"]);
	reward("1-3");
	expect(opened).not.toHaveBeenCalled();
	reward("1-1");
	// A repeated answer adds no third window.
	reward("1-1");
	const { COMMON_REWARD_UI } = V;
	expect(opened.mock.calls.map(([id]) => id)).toEqual([
		COMMON_REWARD_UI,
		COMMON_REWARD_UI,
	]);
});

test("what comes by itself waits until nobody is led, and goes with the role that it was for", () => {
	const come = vi.fn();
	steps({ "1-1": {}, "1-2": {} });
	guide.expectRole();
	guide.postpone(come);
	// Drops the first callback with its role, so the single call below comes from the second one.
	guide.resetGuide();
	guide.expectRole();
	guide.postpone(come);
	resume("");
	expect(come).not.toHaveBeenCalled();
	guide.sendForceEnd();
	expect(come).toHaveBeenCalledTimes(1);
	guide.postpone(come);
	expect(come).toHaveBeenCalledTimes(2);
});

test("what comes by itself doesn't wait for a server that never tells how far the role is", () => {
	const come = vi.fn();
	vi.restoreAllMocks();
	guide.expectRole();
	guide.postpone(come);
	guide.canDoForceGuide();
	expect(come).not.toHaveBeenCalled();
	world.time.pass(7000);
	expect(come).toHaveBeenCalledTimes(1);
});

test("another role hears the steps' own words, and gets rewards of its own", () => {
	steps({
		"1-1": {},
		"1-2": { tempRelys: "1-1", tempRelyDesc: "welcome back" },
		"1-3": { rewardId: "a" },
	});
	resume("1-1");
	guide.sendForceEnd();
	guide.resetGuide();
	resume("");
	expect(shown).toEqual(["welcome back", "1-1"]);
	// The first role's reward for 1-3 was never answered; it must not hold back this one, which
	// adds the third entry.
	server.send(P.S_2_C_H5GUIDE_DRAW_ALL_REWARD, { key: "1-1" });
	world.settle();
	expect(shown).toHaveLength(3);
});

test("steps are compared as numbers", () => {
	const isPast = (finished: string) => {
		guide.curFinishKey = finished;
		return guide.isCurStrongGuideHigherThan("5-5");
	};
	// Compared as text, "5-10" and "10-1" would come before "5-5"; an equal step does not count as
	// higher.
	expect(["", "4-9", "5-5", "5-6", "5-10", "10-1"].map(isPast)).toEqual([
		false,
		false,
		false,
		true,
		true,
		true,
	]);
});

/*
 * Runs jumps against made-up tables, a made-up role and a `ui` that only writes down what it is
 * asked to do. `jump` gives a role of the wanted level, sends it through `Jumps.forwardToUI` and
 * returns the log, so the tests compare ordered traces and not return values. The log and the list
 * of open views are shared by the whole file and start empty before each test.
 */
import { beforeAll, beforeEach, expect, it } from "vitest";
import { BuildEnum } from "#core/enum/BuildEnum";
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { Jumps, type JumpTask } from "./Jumps";
import { giveRole, giveTables } from "./testing";

const CLOSED = "toast closed";
/** What the jumps did, in order. */
let log: unknown[] = [];
/**
 * Views that the fake `getView` reports as present; while it is empty, a switch has to open its
 * view.
 */
let openViews: string[] = [];

const tab = (module: number) => [V.COMMON_VIEW, module, ""];
const item = (id: number, lvlLimit: number) => ({
	id,
	lvlLimit,
	label: "",
	path: "",
});

beforeAll(() =>
	giveTables({
		MainCityDialogConfig: {
			MenuItem: [
				item(MOUDLE_TYPE.MOUDLE_EQUIP_WAREHOUSE, 5),
				item(MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY, 20),
				item(MOUDLE_TYPE.MOUDLE_MARKET, 20),
			],
			MenuGroup: [],
			Dialog: [],
		},
		CastleMapH5: {
			CastleMapH5: {
				0: { ident: 0, type: 0, level: 1 },
				8: { ident: 8, type: BuildEnum.HOUSE, level: 50 },
			},
		},
		Text: {
			Key: {
				"lk.campass.text8": { text: "closed" },
				"bug.other3": { text: "no tower" },
			},
		},
	}),
);

beforeEach(() => {
	log = [];
	openViews = [];
	const ui = {
		// A missing or zero show type is left out of the trace, and the loading argument is never
		// logged, so a plain opening reads as just `[view]`.
		show: (
			view: string,
			showType?: number | null,
			_loading?: string | null,
			...params: unknown[]
		) => log.push([view, ...(showType ? [showType] : []), ...params]),
		uncover: (view: string) => log.push(`uncover ${view}`),
		getView: (view: string) => (openViews.includes(view) ? {} : undefined),
		showMoudle: (module: number) => log.push(`module ${module}`),
		showHyperText: (text: string) => log.push(`toast ${text}`),
	};
	Object.assign(app, { ui });
});

/** The traces of one jump for a role of that level. */
function jump(level: number, id: number, task?: JumpTask): unknown[] {
	log = [];
	giveRole({
		level,
		worldAreaId: 9,
		campaignProgressAry: [5, 33],
		mainCity: {
			// Ids equal building types here, and only the house has a level. The trials tower
			// therefore has level 0, which makes jump 8 refuse.
			getBuildLevelById: (building) => (building === BuildEnum.HOUSE ? 7 : 0),
			getBuildIdByBuildType: (type) => type,
		},
		supremacy: { isFunctionOpen: () => true },
		arena: { isClosed: false },
		campaign: {
			// `push` returns the new length, so this gives true and `enterCampaign` never goes on
			// to `showNextFoe`.
			enterInstance: (campaign, type) =>
				log.push(["enter", campaign, type]) > 0,
			getLastCampaignIdByType: () => 33,
		},
		knightTower: { enterKnightTower: () => void log.push("knight tower") },
		newWorld: { isInSeason: level > 200, hasLegion: false },
		activity: {
			checkActivityOpen: (type) => type === ACTIVITY_TYPE.EXCHANGE_ACTIVITY,
		},
	});
	Jumps.forwardToUI(id, task);
	return log;
}

it("uncovers the main city, or opens it over everything", () => {
	const city = V.MAIN_CITY_VIEW;
	expect(jump(1, 0)).toEqual([[city, ViewShowType.REPLACE_ALL]]);
	openViews = [city];
	expect(jump(1, 0)).toEqual([`uncover ${city}`]);
});

// Most pairs sit on both sides of a limit. Jump 22 opens the intensify tab at level 5 because the
// warehouse's limit guards it, while jump 3 needs 20 for the same tab.
it.each([
	[3, 19, CLOSED],
	[3, 20, tab(MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY)],
	[22, 4, CLOSED],
	[22, 5, tab(MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY)],
	[25, 99, CLOSED],
	[25, 100, "knight tower"],
	[29, 139, CLOSED],
	[29, 140, [V.ANCIENT_CITY]],
	[8, 300, "toast no tower"],
	[16, 100, `module ${MOUDLE_TYPE.MOUDLE_CROP_WORLD}`],
	[16, 201, `module ${MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_RANK}`],
	[34, 1, [V.AREA_RESOURCE_VIEW, ViewShowType.REPLACE_ALL, 9]],
	[59, 1, [V.COMMON_ACTIVITY_VIEW]],
])("jump %i at level %i does %j", (id, level, trace) => {
	expect(jump(level, id)).toEqual([trace]);
});

it("opens the second of two views over the first", () => {
	expect(jump(100, 28)).toEqual([[V.MANSION_VIEW], [V.STABLE_VIEW]]);
});

// Jump 54 exists, but its activity isn't open and its gate gives no message; the other numbers
// have no entry.
it("does nothing for closed activities and unknown numbers", () => {
	for (const id of [54, 11, 17, 45, 61, -1]) expect(jump(300, id)).toEqual([]);
});

// The role has reached campaigns 5 and 33: key 5 is entered as asked, while key 6 or no task falls
// back to 33.
it("enters the campaign of the task, or the last one", () => {
	const { HARD, NORMAL } = CampaignTypeEnum;
	expect(jump(1, 24)).toEqual([["enter", 33, HARD]]);
	expect(jump(1, 24, { key: 5, taskType: 1 })).toEqual([["enter", 5, HARD]]);
	// The way to it isn't open yet.
	expect(jump(1, 42, { key: 6, taskType: 1 })).toEqual([["enter", 33, NORMAL]]);
});

// The order of checks in `toTask` shows here: with key `BARN`, task 214 goes to the city before
// the building's tab counts, and that tab comes before arena task 97.
it.each([
	[{ key: BuildEnum.BARN, taskType: 97 }, 20, tab(MOUDLE_TYPE.MOUDLE_MARKET)],
	[{ key: BuildEnum.BARN, taskType: 97 }, 19, CLOSED],
	[{ key: 99, taskType: 97 }, 3, [V.ARENA_VIEW]],
	[{ key: 99, taskType: 1005 }, 1, tab(MOUDLE_TYPE.MOUDLE_ACHIEVEMENT)],
	[
		{ key: BuildEnum.BARN, taskType: 214 },
		1,
		[V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL],
	],
	[{ key: 8, taskType: 1 }, 49, CLOSED],
	[
		{ key: 8, taskType: 1 },
		50,
		[
			V.BUILD_LEVEL_UP_VIEW,
			7,
			expect.objectContaining({ ident: 8, type: BuildEnum.HOUSE, level: 50 }),
		],
	],
])("follows task %j at level %i", (task, level, trace) => {
	expect(jump(level, 30, task)).toMatchObject([trace]);
});

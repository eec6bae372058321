import { isClosed } from "#core/config/closedScreens";
import { BuildEnum } from "#core/enum/BuildEnum";
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { isOffered } from "#core/manager/ui/viewRules";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { CommonLogic } from "./CommonLogic";
import { openTab, openTabIfAllowed, openView, switchTo, warn } from "./ui";

/** The chapter task that a jump starts from. */
export interface JumpTask {
	/** A building, or a campaign for the jumps that enter one. */
	readonly key: number;
	readonly taskType: number;
}

/** Takes the player to the screen where a goal can be reached, if it is open to the role. */
export class Jumps {
	/** False when the way is closed to the role, or leads nowhere. */
	static forwardToUI(id: number, task?: JumpTask): boolean {
		const jump = JUMPS[id];
		if (!jump || !(jump.gate?.() ?? true)) return false;
		return jump.go(task) !== false;
	}

	/** The way leads nowhere: it is unknown, or what it opens isn't part of this client. */
	static isClosed(id: number): boolean {
		const jump = JUMPS[id];
		return !jump || (jump.isClosed?.() ?? false);
	}

	/** Opens the tab that belongs to the building; false when it has none. */
	static _gotoKey(building: number): boolean {
		const module = BUILDING_TABS[building];
		if (module === undefined) return false;
		toOpenTab(module);
		return true;
	}
}

interface Jump {
	readonly isClosed?: () => boolean;
	/** Says by itself why the way is closed. */
	readonly gate?: () => boolean;
	/** Gives false when the feature itself has refused the player. */
	readonly go: (task?: JumpTask) => unknown;
}

const BUILDING_TABS: Readonly<Record<number, number>> = {
	[BuildEnum.BARN]: MOUDLE_TYPE.MOUDLE_MARKET,
	[BuildEnum.WORK_SHOP]: MOUDLE_TYPE.MODULE_WORK_SHOP,
};

/** Tasks that only want the player back in the main city. */
const MAIN_CITY_TASKS: readonly number[] = [201, 214];
const ARENA_TASK = 97;
const ACHIEVEMENT_TASK = 1005;
const ARENA_JUMP = 48;

// Gates

function refuse(key: string): false {
	warn(lang(key));
	return false;
}

const isLevel = (level: number) =>
	app.role.level >= level || refuse("lk.campass.text8");

const menuOpen = (module: number) =>
	app.staticData.mainCityDialogConfig.checkLevel(module, app.role.level) ||
	refuse("lk.campass.text8");

const isTabClosed = (module: number) =>
	app.staticData.mainCityDialogConfig.isClosed(module);

export const isThere = (module: number) =>
	!isTabClosed(module) || refuse("notice.not.open");

/** Says nothing when the activity is over. */
const activityOpen =
	(...types: readonly number[]) =>
	() =>
		types.some((type) => app.role.activity.checkActivityOpen(type));

function hasTower(): boolean {
	const { mainCity } = app.role;
	const tower = mainCity.getBuildIdByBuildType(BuildEnum.TRIALS_TOWER);
	return mainCity.getBuildLevelById(tower) > 0 || refuse("bug.other3");
}

// Ways

/** Opens the tab if the role's level allows it; returns whether it does. */
function toOpenTab(module: number): boolean {
	const isOpen = menuOpen(module);
	if (isOpen) openTab(module);
	return isOpen;
}

/** Opens one view over the other. */
const views = (first: string, ...others: readonly string[]): Jump => ({
	isClosed: () => isClosed(first),
	go: () => {
		if (!isOffered(first)) return false;
		for (const id of [first, ...others]) openView(id);
		return true;
	},
});

const behind = (
	gate: () => boolean,
	...ids: readonly [string, ...string[]]
): Jump => ({
	gate,
	...views(...ids),
});

const fromLevel = (
	level: number,
	...ids: readonly [string, ...string[]]
): Jump => behind(() => isLevel(level), ...ids);

const freeTab = (module: number): Jump => ({
	isClosed: () => isTabClosed(module),
	gate: () => isThere(module),
	go: () => openTab(module),
});

/** A tab behind its own level, or behind that of another one. */
const tab = (module: number, gate = module): Jump => ({
	...freeTab(module),
	gate: () => menuOpen(gate) && isThere(module),
});

/** Leads to the map of a campaign, or of the last one that is open; on the map itself to its next foe. */
export function enterCampaign(type: number, id = 0): void {
	const { campaign, campaignProgressAry: opened } = app.role;
	const target = opened.includes(id)
		? id
		: campaign.getLastCampaignIdByType(type);
	if (!campaign.enterInstance(target, type)) campaign.showNextFoe();
}

function levelUpBuilding(id: number): boolean {
	const row = app.staticData.castleMap.getBuildById(id);
	if (!row || !isLevel(row.level)) return false;
	const { mainCity } = app.role;
	const own = mainCity.getBuildIdByBuildType(row.type);
	openView(V.BUILD_LEVEL_UP_VIEW, mainCity.getBuildLevelById(own), row);
	return true;
}

function toTask(task?: JumpTask): unknown {
	const { key, taskType } = task ?? { key: BuildEnum.MAIN_CITY, taskType: 0 };
	if (MAIN_CITY_TASKS.includes(taskType)) return switchTo(V.MAIN_CITY_VIEW);
	const module = BUILDING_TABS[key];
	if (module !== undefined) return toOpenTab(module);
	if (taskType === ARENA_TASK) return Jumps.forwardToUI(ARENA_JUMP);
	if (taskType === ACHIEVEMENT_TASK)
		return openTab(MOUDLE_TYPE.MOUDLE_ACHIEVEMENT);
	return levelUpBuilding(key);
}

function legionTab(): number {
	const { isInSeason, hasLegion } = app.role.newWorld;
	if (!isInSeason) return MOUDLE_TYPE.MOUDLE_CROP_WORLD;
	return hasLegion
		? MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_INFO
		: MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_RANK;
}

function toLevelUp(): void {
	const row = app.staticData.castleMap.getBuildById(BuildEnum.MAIN_CITY);
	if (row) openView(V.BUILD_LEVEL_UP_VIEW, app.role.level, row);
}

function toTravel(): boolean {
	const { mainCityDialogConfig } = app.staticData;
	const [first] = mainCityDialogConfig.getMenus(MOUDLE_TYPE.MODULE_TRAVEL);
	return first !== undefined && toOpenTab(first);
}

/** Every jump by the number that tables and pictures know it by. */
const JUMPS: Readonly<Record<number, Jump>> = {
	0: { go: () => switchTo(V.MAIN_CITY_VIEW) },
	1: { go: toLevelUp },
	2: tab(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL),
	3: tab(MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY),
	4: tab(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL),
	5: tab(MOUDLE_TYPE.MOUDLE_TECHNOLOGY),
	6: { go: () => app.role.tavern.enter() },
	7: views(V.HUNTING_VIEW),
	8: { ...freeTab(MOUDLE_TYPE.MODULE_TOWER), gate: hasTower },
	9: tab(MOUDLE_TYPE.MOUDLE_GENERAL_FEAST),
	10: views(V.CHALLENGE_VIEW),
	12: tab(MOUDLE_TYPE.MOUDLE_FEUDATORY),
	14: { gate: () => isThere(MOUDLE_TYPE.MODULE_TRAVEL), go: toTravel },
	15: views(V.MANSION_VIEW, V.CONFIDANT_VIEW),
	16: {
		gate: () => menuOpen(legionTab()),
		go: () => openTabIfAllowed(legionTab()),
	},
	19: freeTab(MOUDLE_TYPE.MODULE_EQUIP_CAST),
	20: tab(MOUDLE_TYPE.MOUDLE_GENERAL_ARMY_SEAL),
	21: {
		gate: () => CommonLogic.instance.checkOrder(),
		go: () => CommonLogic.instance.buyOrder(),
	},
	// The way to the warehouse leads to the tab beside it.
	22: tab(
		MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY,
		MOUDLE_TYPE.MOUDLE_EQUIP_WAREHOUSE,
	),
	24: {
		gate: () =>
			app.role.supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.HARD_INSTANCE),
		go: (task) => enterCampaign(CampaignTypeEnum.HARD, task?.key),
	},
	25: {
		gate: () => isLevel(100),
		go: () => app.role.knightTower.enterKnightTower(),
	},
	26: tab(MOUDLE_TYPE.MODULE_EXCHANGE_CREDIT),
	27: fromLevel(130, V.DAILY_ACTIVITY_VIEW),
	28: fromLevel(100, V.MANSION_VIEW, V.STABLE_VIEW),
	29: fromLevel(140, V.ANCIENT_CITY),
	30: { go: toTask },
	31: tab(MOUDLE_TYPE.MOUDLE_MAIN_CITY_LEVY),
	32: { go: () => app.role.mainCity.showBuildLevelView(BuildEnum.FIELD) },
	33: freeTab(MOUDLE_TYPE.MODULE_WORK_SHOP),
	34: {
		go: () => switchTo(V.AREA_RESOURCE_VIEW, app.role.worldAreaId),
	},
	35: tab(MOUDLE_TYPE.MODULE_SEEK),
	36: {
		go: () =>
			app.role.newWorld.isInSeason
				? app.role.newWorld.enterNewWorld()
				: switchTo(V.WORLD_MAP_VIEW),
	},
	38: freeTab(MOUDLE_TYPE.MODULE_SEA_TRADE),
	39: views(V.HIT_TANK_VIEW),
	41: tab(MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED),
	42: {
		go: (task) => enterCampaign(CampaignTypeEnum.NORMAL, task?.key),
	},
	43: tab(MOUDLE_TYPE.MOUDLE_EQUIP_SHOPPING_MALL),
	44: freeTab(MOUDLE_TYPE.MODULE_SEA_TRADE),
	46: { go: () => app.role.newWorld.enterNewWorld() },
	47: tab(MOUDLE_TYPE.DISPATCH),
	[ARENA_JUMP]: fromLevel(3, V.ARENA_VIEW),
	49: views(V.HOLY_BATTLE_VIEW),
	50: views(V.TOURNAMENT_VIEW),
	51: tab(MOUDLE_TYPE.MOUDLE_EQUIP_WAR_FLAG),
	52: views(V.PAY_CONFIRM_VIEW),
	53: freeTab(MOUDLE_TYPE.MODULE_VITALITY),
	54: behind(activityOpen(ACTIVITY_TYPE.ACCUMULATE), V.COMMON_ACTIVITY_VIEW),
	55: behind(activityOpen(ACTIVITY_TYPE.CONSUME_NEW), V.COMMON_ACTIVITY_VIEW),
	56: behind(
		activityOpen(ACTIVITY_TYPE.SEVENSTAR_BOX),
		V.COLORFUL_ACTIVITY_VIEW,
	),
	57: behind(activityOpen(ACTIVITY_TYPE.LATERN), V.COLORFUL_ACTIVITY_VIEW),
	58: behind(() => app.role.competition.isOpen(), V.COMPETITION_VIEW),
	59: behind(
		activityOpen(
			ACTIVITY_TYPE.EXCHANGE_ACTIVITY_NEW,
			ACTIVITY_TYPE.EXCHANGE_ACTIVITY,
		),
		V.COMMON_ACTIVITY_VIEW,
	),
	60: behind(
		activityOpen(ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW),
		V.COLORFUL_ACTIVITY_VIEW,
	),
};

/*
 * Decides where the player is taken for each kind of task in the pass. The table consists of
 * groups, each with a jump first and then the kinds that share it, and jumpTable makes one lookup
 * by kind out of them. The jumps are functions that run when a task is followed, so their checks
 * on campaign, season and open views use the state of that moment. The purchase of orders is
 * wrapped in an arrow function for the same reason: its instance isn't read while the module
 * loads.
 */
import { EMPEROR_EDICT_TYPE as Task } from "#core/enum/EmperorEdictEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { CommonLogic } from "#utils/CommonLogic";
import {
	jumpTable,
	toResourceLands,
	toTab,
	toTavern,
	toView,
	toWorld,
} from "#utils/taskJumps";
import { isOpen, warn } from "#utils/ui";

/** The campaign after which the knight tower opens. */
const KNIGHT_TOWER_CAMPAIGN = 19;

function toKnightTower(): void {
	const { campaign, knightTower } = app.role;
	// Until campaign 19 is passed, the player gets a warning and stays where they are.
	if (campaign.isPassInstance(KNIGHT_TOWER_CAMPAIGN))
		knightTower.enterKnightTower();
	else warn(lang("lk.campass.text8"));
}

function toEnemies(): void {
	// Nothing happens when the season is on and the world view is already open, since the player
	// is there already. In all other cases toWorld takes over, also when the view is open but the
	// season is off.
	if (!app.role.newWorld.isInSeason || !isOpen(V.NEW_WORLD_VIEW)) toWorld();
}

/** Where each task of the pass is done. */
export const passJumps = jumpTable([
	[toTab(MOUDLE_TYPE.MOUDLE_MAIN_CITY_LEVY), Task.LEVY_50_TIMES],
	[
		toTab(MOUDLE_TYPE.MOUDLE_GENERAL_DRILL),
		Task.DRILL,
		Task.DRILL_3_TIMES,
		Task.DRILL_5_TIMES,
		Task.DRILL_10_TIMES,
		Task.DRILL_40_TIMES,
	],
	[
		toTab(MOUDLE_TYPE.MOUDLE_GENERAL_FEAST),
		Task.REWARD,
		Task.REWARD_10_TIMES,
		Task.REWARD_50_TIMES,
	],
	[
		toTab(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL),
		Task.INSIGHT,
		Task.INSIGHT_BLUE,
		Task.INSIGHT_GREEN,
		Task.INSIGHT_RED,
		Task.GENERAL,
		Task.GENERAL_REBUILD,
		Task.GENERAL_3_REBUILD,
		Task.GENERAL_5_REBUILD,
		Task.GENERAL_10_REBUILD,
		Task.SKILL_UPREADE_5_TIMES,
		Task.SKILL_UPREADE_10_TIMES,
	],
	[
		toTab(MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY),
		Task.UPGRAD,
		Task.UPGRAD_5_TIMES,
		Task.UPGRAD_10_TIMES,
		Task.UPGRAD_20_TIMES,
	],
	[
		toTab(MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED),
		Task.APPOINT_5_TIMES,
		Task.APPOINT_10_TIMES,
		Task.APPOINT_20_TIMES,
		Task.APPOINT_100_TIMES,
	],
	[
		toTab(MOUDLE_TYPE.MOUDLE_EQUIP_SHOPPING_MALL),
		Task.BUY,
		Task.SHOP_BUY_15_TIMES,
	],
	[toTab(MOUDLE_TYPE.MODULE_TOWER), Task.TOWER_1_TIMES, Task.TOWER_50_TIMES],
	[toTab(MOUDLE_TYPE.MODULE_SEEK), Task.SEEK, Task.SEEK_3_TIMES],
	[
		toTab(MOUDLE_TYPE.MODULE_SEA_TRADE),
		Task.SEA_TRADE,
		Task.SEA_TRADE_3_TIMES,
		Task.SEA_ROVER,
		Task.SEA_SPEED,
	],
	[toView(V.DAILY_ACTIVITY_VIEW), Task.HULAO, Task.ARENA],
	[
		toView(V.MANSION_VIEW),
		Task.TALKS_10_TIMES,
		Task.TALKS_20_TIMES,
		Task.TALKS_60_TIMES,
		Task.HORSE,
		Task.HORSE_2_TIMES,
		Task.HORSE_3_TIMES,
		Task.HORSE_10_TIMES,
	],
	[
		toView(V.COPY_VIEW),
		Task.CROPS,
		Task.FIGHT_10_TIMES,
		Task.FIGHT_15_TIMES,
		Task.FIGHT_20_TIMES,
		Task.FIGHT_50_TIMES,
		Task.DIFFICULT_COPY,
	],
	[toView(V.ANCIENT_CITY), Task.OLD_CITY, Task.OLD_CITY_8_TIMES],
	[toView(V.HUNTING_VIEW), Task.HUNT],
	[toView(V.HIT_TANK_VIEW), Task.PLAY_JAR_8_TIMES, Task.PLAY_JAR_16_TIMES],
	[
		toTavern,
		Task.PUB_4_TIMES,
		Task.PUB_5_TIMES,
		Task.PUB_10_TIMES,
		Task.PUB_12_TIMES,
		Task.PUB_13_TIMES,
		Task.PUB_50_TIMES,
	],
	[
		() => CommonLogic.instance.buyOrder(),
		Task.BUY_ORDER,
		Task.BUY_ORDER_1_TIMES,
		Task.BUY_ORDER_2_TIMES,
		Task.BUY_ORDER_3_TIMES,
	],
	[
		toKnightTower,
		Task.GENERAL_TOWER,
		Task.GENERAL_TOWER_1_TIMES,
		Task.GENERAL_TOWER_3_TIMES,
	],
	[toEnemies, Task.ATTACK_ENEMY],
	[toWorld, Task.DEV_CITY],
	[toResourceLands, Task.DEV_FARM, Task.MINE],
]);

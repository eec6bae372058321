/*
 * Maps each daily task to the action that opens the place where it is done. A row gives the action
 * first and then the tasks that share it, and the task list looks an action up by the task's ident
 * when its button is tapped. Calls on app.role or CommonLogic stand inside functions, so they run
 * at the jump and not when the table is built.
 */
import { BuildEnum } from "#core/enum/BuildEnum";
import { VITALITY_TYPE as Task } from "#core/enum/DailyEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { CommonLogic } from "#utils/CommonLogic";
import {
	jumpTable,
	toResourceLands,
	toTab,
	toTavern,
	toView,
	toWorld,
} from "#utils/taskJumps";

function toSeason(): void {
	app.role.newWorld.enterNewWorld();
}

/**
 * The lands can be opened directly only within the season. Otherwise the role is led to its
 * entrance first, and a later jump goes on to the lands.
 */
function toSeasonLands(): void {
	if (app.role.newWorld.isInSeason) toResourceLands();
	else toSeason();
}

/** Where each daily task is done. */
export const vitalityJumps = jumpTable([
	[toTab(MOUDLE_TYPE.MOUDLE_MAIN_CITY_LEVY), Task.LEVY],
	[toTab(MOUDLE_TYPE.MOUDLE_GENERAL_DRILL), Task.GENERAL],
	[toTab(MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY), Task.UPGRAD],
	[toTab(MOUDLE_TYPE.MODULE_WORK_SHOP), Task.WORK_SHOP],
	[toTab(MOUDLE_TYPE.MODULE_TOWER), Task.TOWER],
	[toTab(MOUDLE_TYPE.MODULE_SEEK), Task.SEEK],
	[toTab(MOUDLE_TYPE.MOUDLE_FEUDATORY), Task.GET_TRIBUTE],
	[toTab(MOUDLE_TYPE.MODULE_TRAVEL), Task.TRAVEL],
	[toTab(MOUDLE_TYPE.MOUDLE_EQUIP_SHOPPING_MALL), Task.SHOP],
	[toTab(MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED), Task.APPOINT, Task.FINAL_APPOINT],
	[toTab(MOUDLE_TYPE.DISPATCH), Task.DISPATCH],
	[toView(V.COPY_VIEW), Task.ZONES],
	[toView(V.HUNTING_VIEW), Task.HUNT],
	[toView(V.DAILY_ACTIVITY_VIEW), Task.ARENA, Task.HULAO],
	[toView(V.MANSION_VIEW), Task.HORSE, Task.HORSE2, Task.TALKS],
	[toView(V.HIT_TANK_VIEW), Task.SMASH],
	[toView(V.ANCIENT_CITY), Task.OLD_CITY],
	[toView(V.ARENA_VIEW), Task.AREAN],
	[toView(V.HOLY_BATTLE_VIEW), Task.MILITARYBOOK_GET],
	[() => app.role.mainCity.showBuildLevelView(BuildEnum.FIELD), Task.FARM],
	[toSeason, Task.SPY, Task.ROB, Task.SCOUT],
	[toSeasonLands, Task.DEV_FARM],
	[toResourceLands, Task.CAPTURE],
	[toWorld, Task.WAR],
	[toTavern, Task.PUB],
	[() => CommonLogic.instance.buyOrder(), Task.BUY_ORDER],
]);

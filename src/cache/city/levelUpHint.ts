import { BuildEnum, MainCityLockEnum } from "#core/enum/BuildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { LevelLimitTypeEnum } from "#core/enum/GameEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Formula } from "#rules/Formula";
import { conditionOf, conditionsOf, isMet } from "./levelConditions";

/** From this level on campaigns hold the main city back, below it the area where it stands. */
export const LED_BY_CAMPAIGNS = 100;

const tell = (is_level_up: boolean) =>
	events.emit(EventEnum.IS_BUILD_LEVEL_UP, { is_level_up });

/**
 * Finds out whether the first building of a type could level up now, and tells
 * by `IS_BUILD_LEVEL_UP`. For the main city the server may first have to tell
 * which foes of a campaign are beaten, unless `areFoesKnown`; the listener is
 * the target of that wait.
 */
export function checkLevelUp(
	type: number,
	listener: object,
	areFoesKnown: boolean,
): void {
	const { campaign, level, mainCity } = app.role;
	if (type !== BuildEnum.MAIN_CITY) {
		checkBuilding(type);
		return;
	}
	if (mainCity.getCityLockEnum() !== MainCityLockEnum.NONE) {
		tell(false);
		return;
	}
	const wanted = conditionOf(level, LevelLimitTypeEnum.CAMPAIGN);
	if (!wanted || areFoesKnown) {
		checkMainCity();
		return;
	}
	events.off(EventEnum.INSTANCE_PASS_NPC, null, listener);
	events.on(
		EventEnum.INSTANCE_PASS_NPC,
		() => {
			events.off(EventEnum.INSTANCE_PASS_NPC, null, listener);
			checkMainCity();
		},
		listener,
	);
	campaign.requestInstancePassedNpc(wanted.value0);
}

function checkMainCity(): void {
	if (conditionsOf(app.role.level).every(isMet))
		checkBuilding(BuildEnum.MAIN_CITY);
	else tell(false);
}

function checkBuilding(type: number): void {
	const { level, mainCity, money } = app.role;
	const row = app.staticData.castleMap.getBuildByType(type);
	if (!row) {
		console.log("找不到该类型的建筑数据");
		return;
	}
	const price = Formula.buildLevelUpMoney(row.coefficient, level, row.cost);
	if (money < Number(price) || !mainCity.getBuildTeamCount()) tell(false);
	else if (type === BuildEnum.MAIN_CITY) tell(mayMainCityRise(level));
	else {
		const own = mainCity.getBuildLevelById(
			mainCity.getBuildIdByBuildType(type),
		);
		tell(own < level && (!row.maxLevel || own < row.maxLevel));
	}
}

function mayMainCityRise(level: number): boolean {
	const { campaign, levelLimit } = app.staticData;
	if (level >= levelLimit.maxLevel) return false;
	if (level < LED_BY_CAMPAIGNS) return true;
	const id = levelLimit.getLevelLimitByLevel(level)?.campaignId ?? 0;
	const row = campaign.getById(id);
	if (!row || app.role.campaign.isPassInstance(id)) return true;
	// Nothing follows the last one, so only the server knows whether it is won.
	return !campaign.isLastCampaign(id, row.type);
}

declare module "#framework/events" {
	interface EventPayloads {
		/** Whether the building that was asked about could level up. */
		[EventEnum.IS_BUILD_LEVEL_UP]: { readonly is_level_up: boolean };
	}
}

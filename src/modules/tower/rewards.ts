import { BuildEnum } from "#core/enum/BuildEnum";
import { app } from "#framework/app";
import { type FloorReward, rewardsBelow } from "#rules/towerRules";

/** What a rush through the floors below this one pays. */
export const accumulatedRewards = (floor: number): FloorReward[] =>
	rewardsBelow(
		floor,
		app.staticData.towerConfig.rows,
		app.role.mainCity.getBuildLevelById(BuildEnum.TRIALS_TOWER),
	);

import { BuildEnum } from "#core/enum/BuildEnum";
import { app } from "#framework/app";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { type FloorReward, rewardsBelow } from "#utils/towerRules";

export const describeRewards = (
	rewards: readonly FloorReward[],
): CostInfoData[] =>
	rewards.map(({ costType, value }) => Goods.getCostInfo(costType, value));

/** What a rush through the floors below this one pays. */
export const accumulatedRewards = (floor: number): FloorReward[] =>
	rewardsBelow(
		floor,
		app.staticData.towerConfig.rows,
		app.role.mainCity.getBuildLevelById(BuildEnum.TRIALS_TOWER),
	);

import type { CostInfoData } from "./CostInfoData";
import { Goods } from "./Goods";
import { isItemKind } from "./GoodsItems";

/** As tables write a reward: a resource has its amount in `value`, an item its id. */
export interface RewardRow {
	readonly costType: number;
	readonly value: number;
	readonly num?: number;
}

/** What the tables don't know is left out. */
export const describeRewards = (
	rewards: readonly RewardRow[],
): CostInfoData[] =>
	rewards
		.map(({ costType, value, num }) =>
			Goods.getCostInfo(costType, value, isItemKind(costType) ? num || 1 : 1),
		)
		.filter(({ name }) => name);

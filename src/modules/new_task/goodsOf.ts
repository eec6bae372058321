import type { TaskSectionRow } from "#static_data/Tables";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";

/** The rewards of a task or a chapter. */
export const goodsOf = (rewards: TaskSectionRow["Reward"]): CostInfoData[] =>
	Object.values(rewards).map(({ costType, value, rate, num }) =>
		Goods.getCostInfo(costType, value, rate, num),
	);

import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { TableReader } from "./TableReader";
import type { NobilityRewardRow } from "./Tables";

/** Rewards of the noble levels. */
export class NobilityRewardJson extends TableReader<NobilityRewardRow> {
	getLevelReward(level: number): CostInfoData[] {
		const { Reward = [] } = this.getItemById(level) ?? {};
		return Reward.map(({ costType, value, num }) =>
			Goods.getCostInfo(costType, value, num),
		);
	}
}

/*
 * Turns the reward of a noble level into cost entries; a level without a row hands
 * `describeRewards` an empty list.
 */
import type { CostInfoData } from "#utils/CostInfoData";
import { describeRewards } from "#utils/describeRewards";
import { TableReader } from "./TableReader";
import type { NobilityRewardRow } from "./Tables";

/** Rewards of the noble levels. */
export class NobilityRewardJson extends TableReader<NobilityRewardRow> {
	getLevelReward(level: number): CostInfoData[] {
		const { Reward = [] } = this.getItemById(level) ?? {};
		return describeRewards(Reward);
	}
}

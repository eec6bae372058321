/*
 * Looks up a row by key and passes its rewards through describeRewards; an unknown key is treated
 * as an empty list.
 */
import type { CostInfoData } from "#utils/CostInfoData";
import { describeRewards } from "#utils/describeRewards";
import { TableReader } from "./TableReader";
import type { H5GuideRewardRow } from "./Tables";

/** Rewards of the tutorial. */
export class H5GuideRewardJson extends TableReader<H5GuideRewardRow> {
	getRewardsByKey(key: string): CostInfoData[] {
		const { Reward = [] } = this.getItemById(key) ?? {};
		return describeRewards(Reward);
	}
}

import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { TableReader } from "./TableReader";
import type { H5GuideRewardRow } from "./Tables";

/** Rewards of the tutorial. */
export class H5GuideRewardJson extends TableReader<H5GuideRewardRow> {
	getRewardsByKey(key: string): CostInfoData[] {
		const { Reward = [] } = this.getItemById(key) ?? {};
		return Reward.map(({ costType, value, num }) =>
			Goods.getCostInfo(costType, value, num),
		);
	}
}

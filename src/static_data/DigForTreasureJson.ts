import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { TableReader } from "./TableReader";
import type { DigForTreasureRow } from "./Tables";

/** Treasures that children dig up. */
export class DigForTreasureJson extends TableReader<DigForTreasureRow> {
	/** All treasures, as reward cells show them. */
	get rewardsMap(): ReadonlyMap<number, CostInfoData> {
		return new Map(
			this.rows.flatMap(({ ident, Reward: [reward] }) =>
				reward
					? [
							[
								ident,
								Goods.getCostInfo(reward.costType, reward.value, reward.num),
							] as const,
						]
					: [],
			),
		);
	}
}

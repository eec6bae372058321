import { TableReader } from "./TableReader";
import type { List, QxRankRewardRow } from "./Tables";

/** A reward of the tournament. */
export type QxRewardItem = QxRankRewardRow["Reward"][number];

/** Rewards of the best in the tournament. */
export class QxRankRewardJson extends TableReader<QxRankRewardRow> {
	/** A row rewards the ranks down to its limit; rank 0 is no rank. */
	getReward(rank: number): List<QxRewardItem> {
		const row = this.rows.find(
			({ rewardRankLimit }) => rank <= rewardRankLimit,
		);
		return row && rank > 0 ? row.Reward : [];
	}
}

import { TableReader } from "./TableReader";
import type { List, QxRankRewardRow } from "./Tables";

/** A reward of the tournament. */
export type QxRewardItem = QxRankRewardRow["Reward"][number];

/** Rewards of the best in the tournament. */
export class QxRankRewardJson extends TableReader<QxRankRewardRow> {
	getReward(rank: number): List<QxRewardItem> {
		return this.findItem(rank)?.Reward ?? [];
	}
}

import { RankReader } from "./RankReader";
import type { ExclusiveWeaponStructRow } from "./Tables";

/** Ranks of exclusive weapons; their levels count from 0. */
export class ExclusiveWeaponStructJson extends RankReader<ExclusiveWeaponStructRow> {
	/** Drawings that the next rank takes; from rank 0 on. */
	getBreakCostByRank(rank: number): number {
		return this.findItem(rank + 1)?.unlockCost ?? 0;
	}

	/** Whether the level is the last of its rank, so that a break comes next. */
	isLevelFull(rank: number, level: number): boolean {
		return level >= this.getMaxLevel(rank);
	}
}

import { RankReader } from "./RankReader";
import type { SoulSealStructRow } from "./Tables";

/** Ranks of soul seals. */
export class SoulSealStructJson extends RankReader<SoulSealStructRow> {
	/** The row that prices the step out of a rank; out of rank 0 the seal is activated. */
	getBreakCostByRank(rank: number): SoulSealStructRow | undefined {
		return this.findItem(rank + 1);
	}

	/** Whether a seal of that level, counted from 1, goes on with the next rank. */
	isLevelFull(rank: number, level: number): boolean {
		return level > this.getMaxLevel(rank);
	}
}

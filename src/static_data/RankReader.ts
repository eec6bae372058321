import { TableReader } from "./TableReader";
import type { List, Rows } from "./Tables";

interface RankRow {
	readonly ident: number;
	readonly Level: Rows<{ readonly ident: number; readonly cost: number }>;
}

/** Ranks that something passes through, each with levels that have a price. */
export class RankReader<Row extends RankRow> extends TableReader<Row> {
	get minRank(): number {
		return this.rows[0]?.ident ?? 1;
	}

	getMinLevel(rank: number): number {
		return this.levels(rank)[0]?.ident ?? 0;
	}

	getMaxLevel(rank: number): number {
		return this.levels(rank).at(-1)?.ident ?? 0;
	}

	/** Stones that the level costs. */
	getCostByLvl(rank: number, level: number): number {
		return this.findItem(rank)?.Level[level]?.cost ?? 0;
	}

	/** Whether neither a level nor a rank follows. */
	isFull(rank: number, level: number): boolean {
		return !this.findItem(rank + 1) && level >= this.getMaxLevel(rank);
	}

	private levels(rank: number): List<{ readonly ident: number }> {
		return Object.values(this.findItem(rank)?.Level ?? {});
	}
}

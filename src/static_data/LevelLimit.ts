import { TableReader } from "./TableReader";
import type { LevelLimitRow } from "./Tables";

/** What the main city needs for its next level. */
export class LevelLimit extends TableReader<LevelLimitRow> {
	/** The highest level of the main city. */
	readonly maxLevel = this.rows.at(-1)?.ident ?? 0;

	getLevelLimitByLevel(level: number): LevelLimitRow | undefined {
		return this.findItem(level);
	}
}

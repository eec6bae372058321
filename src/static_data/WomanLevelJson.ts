import { TableReader } from "./TableReader";
import type { WomanLevelRow } from "./Tables";

/** Levels of intimacy. */
export class WomanLevelJson extends TableReader<WomanLevelRow> {
	getWomanMaxLv(): number {
		return this.rows.at(-1)?.ident ?? 0;
	}

	/** Experience that a level takes with a kind of person, 1 to 3. */
	getExpLimit(level: number, iconType: number): number {
		const { exp1 = 0, exp2 = 0, exp3 = 0 } = this.findItem(level) ?? {};
		return [exp1, exp2, exp3][iconType - 1] ?? 0;
	}
}

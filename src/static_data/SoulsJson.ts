import { groupBy } from "./indexes";
import { TableReader } from "./TableReader";
import type { SoulsRow } from "./Tables";

/** Levels of the five weapon souls. */
export class SoulsJson extends TableReader<SoulsRow> {
	private readonly levels = groupBy(this.rows, (row) => row.type);

	/** The level that an amount of a soul's goods has reached. */
	getSoulLevel(type: number, amount: number): number {
		const reached = this.levels
			.get(type)
			?.findLast((row) => row.value <= amount);
		return reached?.level ?? 0;
	}

	/** The amount at which a soul reaches a level; nothing above the highest one. */
	getLevelValue(type: number, level: number): number | undefined {
		return this.levels.get(type)?.find((row) => row.level === level)?.value;
	}
}

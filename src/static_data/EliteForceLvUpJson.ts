import { byTwoKeys } from "./indexes";
import { TableReader } from "./TableReader";
import type { EliteForceLvUpRow } from "./Tables";

/** Levels of the elite troops. */
export class EliteForceLvUpJson extends TableReader<EliteForceLvUpRow> {
	/** By troop and level. */
	readonly lvMap: ReadonlyMap<number, ReadonlyMap<number, EliteForceLvUpRow>> =
		byTwoKeys(
			this.rows,
			(row) => row.soldierId,
			(row) => row.level,
			(row) => row,
		);
}

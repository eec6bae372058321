import { byTwoKeys } from "./indexes";
import { TableReader } from "./TableReader";
import type { IntensifyRow, Rows } from "./Tables";

/** What a level of strengthening adds to equipment. */
export class IntensifyJson extends TableReader<IntensifyRow> {
	/** By quality and item type. */
	readonly intensifyMap: ReadonlyMap<number, ReadonlyMap<number, number>> =
		byTwoKeys(
			this.rows,
			(row) => row.qualityType,
			(row) => row.itemType,
			(row) => row.increase,
		);

	getIntensify(): Rows<IntensifyRow> {
		return this.json;
	}
}

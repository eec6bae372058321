/*
 * Indexes the rows by `ident` at construction; of two rows sharing one, the later stays.
 */
import { TableReader } from "./TableReader";
import type { SeniorArmiesLevelRow } from "./Tables";

/** Command levels from 201 on. */
export class SeniorArmiesLevelJson extends TableReader<SeniorArmiesLevelRow> {
	readonly itemsJson: ReadonlyMap<number, SeniorArmiesLevelRow> = new Map(
		this.rows.map((row) => [row.ident, row]),
	);
}

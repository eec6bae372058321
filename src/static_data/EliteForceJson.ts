/*
 * Indexes the rows by `ident` once, at construction; of duplicates the last wins.
 */
import { TableReader } from "./TableReader";
import type { EliteForceRow } from "./Tables";

/** Elite troops. */
export class EliteForceJson extends TableReader<EliteForceRow> {
	readonly eliteForceMap: ReadonlyMap<number, EliteForceRow> = new Map(
		this.rows.map((row) => [row.ident, row]),
	);
}

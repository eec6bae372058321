import { TableReader } from "./TableReader";
import type { RaidCfgRow } from "./Tables";

/** Raids that players of several servers make together. */
export class RaidCfgJson extends TableReader<RaidCfgRow> {
	/** By map id. */
	readonly campaignsMap: ReadonlyMap<number, RaidCfgRow> = new Map(
		this.rows.map((row) => [row.mapId, row]),
	);
}

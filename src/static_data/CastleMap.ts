import { TableReader } from "./TableReader";
import type { CastleMapH5Row } from "./Tables";

/** Buildings of the main city. */
export class CastleMap extends TableReader<CastleMapH5Row> {
	getBuildById(id: number): CastleMapH5Row | undefined {
		return this.findItem(id);
	}

	/** The first building of a `BuildEnum` type. */
	getBuildByType(type: number): CastleMapH5Row | undefined {
		return this.rows.find((row) => row.type === type);
	}
}

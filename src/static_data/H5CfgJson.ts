import { TableReader } from "./TableReader";
import type { H5CfgRow } from "./Tables";

/** Where buildings, their names and shadows stand in the main city. */
export class H5CfgJson extends TableReader<H5CfgRow> {
	getBuildById(id: number): H5CfgRow | undefined {
		return this.findItem(id);
	}

	getBuildZindexById(id: number): number {
		return this.findItem(id)?.zIndex ?? 0;
	}
}

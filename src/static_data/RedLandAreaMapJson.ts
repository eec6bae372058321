import { DataTable } from "./DataTable";
import type { RedLandAreaMapTable, Rows, Spot } from "./Tables";

/** Building places in a city of the season map. */
export class RedLandAreaMapJson extends DataTable<RedLandAreaMapTable> {
	get json(): Rows<Spot> {
		return this.data.Object ?? {};
	}
}

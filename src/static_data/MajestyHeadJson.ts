import { TableReader } from "./TableReader";
import type { MajestyHeadRow } from "./Tables";

/** Portraits that a lord can wear. */
export class MajestyHeadJson extends TableReader<MajestyHeadRow> {
	/** Portraits of a `GeneralAvatarTypeEnum`. */
	getAvatarByType(type: number): MajestyHeadRow[] {
		return this.rows.filter((row) => row.type === type);
	}
}

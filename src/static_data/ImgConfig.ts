import type { ImageSetNameEnum } from "#core/enum/GameEnum";
import { DataTable } from "./DataTable";
import type { ConfigTable } from "./Tables";

/** File names of icons that tables know by number. */
export class ImgConfig extends DataTable<ConfigTable> {
	getIconRealName(
		iconId: number | string,
		set: ImageSetNameEnum,
	): string | undefined {
		return this.data[set]?.[iconId]?.name;
	}
}

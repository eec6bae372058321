import { app } from "#framework/app";
import { TableReader } from "./TableReader";
import type { WorldMapRow } from "./Tables";

/** Areas of the world map. */
export class WorldMapJson extends TableReader<WorldMapRow> {
	/** Path of the area's battle background, empty when it has none. */
	getAreaBattlebg(areaId: number | string): string {
		return this.getItemById(areaId)?.Troop[0]?.battleBg ?? "";
	}

	getWorldName(areaId: number | string): string {
		return this.getItemById(areaId)?.name ?? "";
	}

	/** Where a role moves on to from an area of that tier: the next one, in its own or in no country. */
	getNextCityInfosByMaxLevel(maxLevel: number): WorldMapRow[] {
		const above = this.rows.filter((row) => row.maxLevel > maxLevel);
		const next = Math.min(...above.map((row) => row.maxLevel));
		return above.filter(
			(row) =>
				row.maxLevel === next &&
				[0, app.role.countryId].includes(row.initCountryType),
		);
	}
}

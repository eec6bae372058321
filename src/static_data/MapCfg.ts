/*
 * Looks up map file names for campaigns and elites under entry 0 of their section; a missing or
 * empty name gives undefined.
 */
import { DataTable } from "./DataTable";
import type { MapCfgTable } from "./Tables";

/** Names of the map files. */
export class MapCfg extends DataTable<MapCfgTable> {
	getCampaignMapName(mapId: number | string): string | undefined {
		return this.data.Campaign?.[0]?.Map[mapId]?.file || undefined;
	}

	getEliteMapName(eliteId: number | string): string | undefined {
		return this.data.Elite?.[0]?.Map[eliteId]?.file || undefined;
	}
}

/*
 * Steps from city to layer to troop or NPC by key. A missing section, city or layer gives
 * undefined, and `cities` gives an empty array.
 */
import { DataTable } from "./DataTable";
import type { AncientCityTable } from "./Tables";

type City = AncientCityTable["City"][string];
type Layer = City["Layer"][string];

/** Ancient cities, layer by layer. */
export class AncientCityJson extends DataTable<AncientCityTable> {
	get cities(): City[] {
		return Object.values(this.data.City ?? {});
	}

	getItemById(cityId: number): City | undefined {
		return this.data.City?.[cityId];
	}

	getTroop(
		cityId: number,
		layer: number,
		position: number,
	): Layer["Troop"][string] | undefined {
		return this.getItemById(cityId)?.Layer[layer]?.Troop[position];
	}

	getNpc(cityId: number, layer: number): Layer["Npc"] | undefined {
		return this.getItemById(cityId)?.Layer[layer]?.Npc;
	}
}

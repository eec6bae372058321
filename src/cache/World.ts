import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { MessageValues } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";

const CANNOT_CONQUER = 1;

/** The old world: who holds its sites, and the role's conquests. */
export class World extends Cache {
	/** The development of the role's area, by the rows of its table; empty until it is known. */
	devValues: readonly number[] = [];
	private countries: ReadonlyMap<number, number> = new Map();
	/** What most likely keeps the city from being conquered. */
	private obstacle = "";

	constructor() {
		super("World");
		this.on(P.S_2_C_WORLD_AREA_INFO, ({ world_area_id, dev_values }) => {
			if (world_area_id === app.role.worldAreaId) this.devValues = dev_values;
		});
		this.on(P.S_2_C_WORLD_AREA_OPENED, ({ area_ary }) => {
			this.countries = new Map(
				area_ary.map((area) => [area.world_area_id, area.country_type]),
			);
			events.emit(EventEnum.ON_LOADWORLDDATA);
		});
		this.on(P.S_2_C_CONQUER_RES, ({ ret }) => {
			if (ret === CANNOT_CONQUER)
				warn(lang("area.talk.canNotConquer") + this.obstacle);
		});
	}

	/** The country that holds a site of the world map; 0 for none. */
	holderOf(siteId: number): number {
		return (
			this.countries.get(siteId) ??
			app.staticData.worldMap.getItemById(siteId)?.initCountryType ??
			0
		);
	}

	conquer(
		city: MessageValues<typeof P.C_2_S_CONQUER_CHARAC>,
		isProtected: boolean,
	): void {
		this.obstacle = isProtected ? `（${lang("area.protectTime")}）` : "";
		send(P.C_2_S_CONQUER_CHARAC, city);
	}
}

import type { NewWorldLegionData } from "#cache/new_world/NewWorldLegionData";
import { clock } from "#engine/clock";
import { app } from "#framework/app";

/** The types of the cities that countries fight for. */
const FIRST_WAR_TYPE = 2;
const LAST_WAR_TYPE = 5;

/** A city of the season map. Until the server tells of it, it is as the table has it. */
export class NewWorldCityData {
	ident = 0;
	name = "";
	cityType = 0;
	/** The owner; 0 is nobody. */
	countryId = 0;
	curDefend = 0;
	maxDefend = 0;
	/** Server time until which it is protected. */
	protectTime = 0;
	legionNum = 0;
	/** The legions in it, the best first, and that one's name. */
	legionsList: readonly NewWorldLegionData[] = [];
	legionName = "";
	/** A country's first capital never falls. */
	private isOrigin = false;

	parseByCityId(cityId: number): this {
		this.ident = cityId;
		const row = app.staticData.redLandMap.getMapObjectById(cityId);
		if (!row) return this;
		this.name = row.name;
		this.cityType = row.cityType;
		this.countryId = row.country;
		this.curDefend = this.maxDefend = row.maxDefend;
		this.isOrigin = row.origin === 1;
		return this;
	}

	get canAttack(): boolean {
		const isWarCity =
			this.cityType >= FIRST_WAR_TYPE && this.cityType <= LAST_WAR_TYPE;
		return (
			isWarCity && !this.isOrigin && this.protectTime <= clock.serverUTCTime
		);
	}
}

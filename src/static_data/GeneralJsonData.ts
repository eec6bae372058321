import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import type { GeneralRow } from "./Tables";

/** The table counts the countries 1 Wei, 2 Shu, 3 Wu; the role and the server do otherwise. */
const COUNTRY_OF_CAMP: Readonly<Record<number, number>> = {
	1: COUNTRY_TYPE.WEI,
	2: COUNTRY_TYPE.SHU,
	3: COUNTRY_TYPE.WU,
};

const COUNTRIES: readonly number[] = Object.values(COUNTRY_OF_CAMP);

/** A general as views show him who compare his country with the role's. */
export class GeneralJsonData {
	readonly ident: number;
	/** A `COUNTRY_TYPE`. */
	readonly country: number;
	readonly icon: string;
	readonly name: string;
	readonly qualityType: number;

	constructor(readonly data: GeneralRow) {
		this.ident = Math.trunc(data.ident);
		this.country = COUNTRY_OF_CAMP[data.camp] ?? data.camp;
		this.icon = data.icon;
		this.name = data.name;
		this.qualityType = data.qualityType;
	}

	/** Generals of the three countries serve their own, all others anybody. */
	serves(country: number): boolean {
		return this.country === country || !COUNTRIES.includes(this.country);
	}
}

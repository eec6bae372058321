import { TableReader } from "./TableReader";
import type { RedLandCityBuffRow } from "./Tables";

/** What a country's score in the country war brings it. */
export class RedLandCityBuffJson extends TableReader<RedLandCityBuffRow> {
	/** 0 when the score earns nothing. */
	getBuffIdByScore(score: number): number {
		return this.rows.findLast((row) => row.score <= score)?.ident ?? 0;
	}

	getBuffById(buffId: number): RedLandCityBuffRow | undefined {
		return this.getItemById(buffId);
	}
}

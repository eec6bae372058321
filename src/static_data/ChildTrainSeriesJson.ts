import { TableReader } from "./TableReader";
import type { ChildTrainSeriesRow } from "./Tables";

/** Lessons of children, in series. */
export class ChildTrainSeriesJson extends TableReader<ChildTrainSeriesRow> {
	getSeriesById(seriesId: number): ChildTrainSeriesRow[] {
		return this.rows.filter((row) => row.serid === seriesId);
	}

	/** The first lesson of a series. */
	getSeriesBySeriesType(seriesId: number): ChildTrainSeriesRow | undefined {
		return this.rows.find((row) => row.serid === seriesId);
	}
}

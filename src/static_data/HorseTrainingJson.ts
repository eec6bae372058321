import { DataTable } from "./DataTable";
import type { HorseTrainingTable } from "./Tables";

/** Settings of horse training. */
export class HorseTrainingJson extends DataTable<HorseTrainingTable> {
	/** From each main-city level on, training brings so much more. */
	getMainCityAdds(): HorseTrainingTable["MainCityAdds"] {
		return this.data.MainCityAdds ?? [];
	}

	/** Gold for each rush of a day, by its number from 1. */
	getTrainPaymentsMap(): ReadonlyMap<number, number> {
		return new Map(
			Object.entries(this.data.TrainPayments ?? {}).map(([count, price]) => [
				Number(count),
				price,
			]),
		);
	}
}

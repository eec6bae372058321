import { DataTable } from "./DataTable";
import type { HorseTrainingTable } from "./Tables";

/** Settings of horse training. */
export class HorseTrainingJson extends DataTable<HorseTrainingTable> {
	/** All settings; 0 and nothing where the table lacks them. */
	get settings(): HorseTrainingTable {
		const { data } = this;
		return {
			commonExp: data.commonExp ?? 0,
			perRushAddsCommonExp: data.perRushAddsCommonExp ?? 0,
			commonExpAddLimit: data.commonExpAddLimit ?? 0,
			perRushAddsMins: data.perRushAddsMins ?? 0,
			rushAddsMinsLimit: data.rushAddsMinsLimit ?? 0,
			rushMins: data.rushMins ?? 0,
			MainCityAdds: this.getMainCityAdds(),
			TrainPayments: Object.fromEntries(this.getTrainPaymentsMap()),
		};
	}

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

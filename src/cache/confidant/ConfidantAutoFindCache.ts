import { app } from "#framework/app";
import { isRecord } from "#utils/isRecord";

const KEY = "confidant_auto_find";

/** How many talks the automatic search makes, and with whom. */
export interface AutoFindChoice {
	readonly times: number;
	readonly persons: readonly number[];
}

const FIRST: AutoFindChoice = { times: 1, persons: [] };

/** The settings of the automatic search, which the server keeps in the role's game config. */
export class ConfidantAutoFindCache {
	private chosen: AutoFindChoice | null = null;

	get choice(): AutoFindChoice {
		if (this.chosen) return this.chosen;
		const stored = app.role.getGameConfig(KEY);
		if (!isRecord(stored) || !Array.isArray(stored.persons)) return FIRST;
		return {
			times: Number(stored.times) || FIRST.times,
			persons: stored.persons.map(Number),
		};
	}

	save(choice: AutoFindChoice): void {
		this.chosen = choice;
		app.role.sendGameConfigData();
	}

	saveTavernData(settings: Record<string, unknown>): void {
		if (this.chosen) settings[KEY] = this.chosen;
	}
}

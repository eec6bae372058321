import { TableReader } from "./TableReader";
import type { CheatingBoatLevelRow } from "./Tables";

/** Levels of the boat that borrows arrows. */
export class CheatingBoatLevelJson extends TableReader<CheatingBoatLevelRow> {
	/** How many arrows the boat holds. */
	getArrowByLevel(level: number): number {
		return this.getItemById(level)?.arrow ?? 0;
	}

	getExpByLevel(level: number): number {
		return this.getItemById(level)?.exp ?? 0;
	}
}

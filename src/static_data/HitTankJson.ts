import { TableReader } from "./TableReader";
import type { JugRow } from "./Tables";

/** Prizes in the jars of the four boards. */
export class HitTankJson extends TableReader<JugRow> {
	/** Prizes of a board, 1 to 4, by their place. */
	getRewardByState(state: number): JugRow["Reward"] {
		return this.getItemById(state)?.Reward ?? [];
	}
}

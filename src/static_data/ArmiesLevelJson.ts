/*
 * Finds the row of a command level by using the level as its id.
 */
import { SparseReader } from "./SparseReader";
import type { ArmiesLevelRow } from "./Tables";

/** Command levels up to 200. */
export class ArmiesLevelJson extends SparseReader<ArmiesLevelRow> {
	getArmCostByLevel(level: number): ArmiesLevelRow | undefined {
		return this.getItemById(level);
	}
}

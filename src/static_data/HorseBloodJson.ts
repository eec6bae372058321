/*
 * Hands out the bloodline rows as the base reader holds them, all together or one by id.
 */
import { TableReader } from "./TableReader";
import type { HorseBloodRow } from "./Tables";

/** Bloodlines of horses. */
export class HorseBloodJson extends TableReader<HorseBloodRow> {
	getHorseBloodList(): readonly HorseBloodRow[] {
		return this.rows;
	}

	getHorseBloodById(id: number): HorseBloodRow | undefined {
		return this.getItemById(id);
	}
}

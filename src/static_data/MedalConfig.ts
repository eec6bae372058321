/*
 * Reads an effect's value from the first entry of a medal's Effects alone; without a match it is
 * 0.
 */
import { TableReader } from "./TableReader";
import type { MedalRow } from "./Tables";

/** Seals that generals wear. */
export class MedalConfig extends TableReader<MedalRow> {
	getEffectValue(medalId: number | string, effectType: number): number {
		const effects = this.getItemById(medalId)?.Effects[0]?.Effect;
		return (
			effects?.find((effect) => effect.effectType === effectType)?.value ?? 0
		);
	}
}

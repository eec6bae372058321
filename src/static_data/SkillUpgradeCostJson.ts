import { TableReader } from "./TableReader";
import type { SkillUpgradeCostRow } from "./Tables";

/** Skill cards that each level takes. */
export class SkillUpgradeCostJson extends TableReader<SkillUpgradeCostRow> {
	/** 0 for a level that cannot be reached. */
	getCostByLevel(level: number): number {
		return this.findItem(level)?.num ?? 0;
	}
}

import { TableReader } from "./TableReader";
import type { SoulSkillRow } from "./Tables";

/** Which soldiers the skills of soul seals serve. */
export class SoulSkillsJson extends TableReader<SoulSkillRow> {
	getSoulSkillSoldiers(skillId: number | string): number[] {
		return this.getItemById(skillId)?.Soldier.map(({ type }) => type) ?? [];
	}
}

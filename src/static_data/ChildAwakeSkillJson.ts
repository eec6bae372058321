import { TableReader } from "./TableReader";
import type { ChildAwakeSkillRow } from "./Tables";

/** Skills that children awaken. */
export class ChildAwakeSkillJson extends TableReader<ChildAwakeSkillRow> {
	/** By the skill that is awakened. */
	getSkillById(skillId: number): ChildAwakeSkillRow | undefined {
		return this.rows.find((row) => row.skillId === skillId);
	}
}

import { SparseReader } from "./SparseReader";
import type { SkillUpgradeRow } from "./Tables";

type Effect = SkillUpgradeRow["Effect"][number];
type Values = Effect["Level"][number];

/** What each level adds to a skill. Some skills have one level only, and no row. */
export class SkillUpgradeJson extends SparseReader<SkillUpgradeRow> {
	getSkillEffectById(
		row: SkillUpgradeRow,
		effectId: number,
	): Effect | undefined {
		return row.Effect.find((effect) => effect.effectId === effectId);
	}

	/** What the level adds: every tenth one has values of its own. */
	getSkillEffectLevel(effect: Effect, level: number): Values | undefined {
		return effect.Level[level > 0 && level % 10 === 0 ? 1 : 0];
	}

	canUpLevel(skillId: number | string): boolean {
		return this.findItem(skillId) !== undefined;
	}
}

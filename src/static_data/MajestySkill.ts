import { MajestySkillTypeEnum } from "#core/enum/RoleEnum";
import { DataTable } from "./DataTable";
import type { MajestySkillTable } from "./Tables";

type Skill = MajestySkillTable["Type"][number]["Skill"][string];

/** Skills of the lord: points to spend, and strategies for the battlefield. */
export class MajestySkill extends DataTable<MajestySkillTable> {
	getSkills(type: number): Skill[] {
		return Object.values(this.data.Type?.[type]?.Skill ?? {});
	}

	getMajestySkillInfoById(type: number, id: number): Skill | undefined {
		return this.data.Type?.[type]?.Skill[id];
	}

	/** What a strategy does with so many points; points beyond the last add nothing. */
	getStrategySkillInfoByPoint(
		{ Point = {} }: Skill,
		point: number,
	): { readonly gSkillId: number } | undefined {
		return (
			Point[point] ?? (point > 0 ? Object.values(Point).at(-1) : undefined)
		);
	}

	/** Lord's level from which the strategy can be used. */
	getStrategyMinLimitLevel(id: number): number {
		const { STRATEGY } = MajestySkillTypeEnum;
		return this.getMajestySkillInfoById(STRATEGY, id)?.minLevel ?? 0;
	}
}

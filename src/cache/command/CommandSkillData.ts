import { app } from "#framework/app";
import {
	type Materials,
	SKILL_SLOTS,
	skillCost,
	skillIdOf,
} from "#rules/troopRules";
import type { EliteForceRow, SkillRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";

/** One of the three skills of an elite troop, at one level. */
export class CommandSkillData {
	readonly soldierId: number;
	readonly icon: string;
	/** It can't be raised any further. */
	readonly maxStatus: boolean;

	constructor(
		readonly troop: EliteForceRow,
		readonly pos: number,
		readonly skillLvl: number,
		readonly skillId = skillIdOf(troop, pos, skillLvl),
	) {
		const { icon, most } = SKILL_SLOTS[pos] ?? SKILL_SLOTS[0];
		this.soldierId = troop.ident;
		this.icon = picturePath(troop[icon]);
		this.maxStatus = skillLvl >= most;
	}

	get skillJson(): SkillRow | undefined {
		return app.staticData.skill.findItem(this.skillId);
	}

	/** What it takes to reach this level. */
	get cost(): Materials[] {
		const { skillMap } = app.staticData.eliteForceSkill;
		const step = skillMap.get(this.pos)?.get(this.skillLvl);
		return step ? skillCost(this.troop, step) : [];
	}
}

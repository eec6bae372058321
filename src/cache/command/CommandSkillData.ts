import { MavoPath } from "#config/MavoPath";
import type { EliteForceRow } from "#static_data/Tables";

/** Where the table has each slot's skills, the level of the first of them, and the highest level. */
const SLOTS = [
	{ ids: "skillId1", icon: "skillIcon1", first: 1, most: 5 },
	{ ids: "skillId2", icon: "skillIcon2", first: 0, most: 4 },
	{ ids: "skillId3", icon: "skillIcon3", first: 0, most: 4 },
] as const;

/** One of the three skills of an elite troop, at one level. */
export class CommandSkillData {
	readonly soldierId: number;
	readonly skillId: number;
	readonly icon: string;
	/** It can't be raised any further. */
	readonly maxStatus: boolean;

	constructor(
		troop: EliteForceRow,
		readonly pos: number,
		readonly skillLvl: number,
	) {
		const { ids, icon, first, most } = SLOTS[pos] ?? SLOTS[0];
		this.soldierId = troop.ident;
		this.skillId = Number(
			troop[ids].split("|")[Math.max(0, skillLvl - first)] ?? 0,
		);
		this.icon = MavoPath.IMAGES_UI + troop[icon];
		this.maxStatus = skillLvl >= most;
	}
}

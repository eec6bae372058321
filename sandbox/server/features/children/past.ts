import {
	CHILD_SECTION as Section,
	CHILD_SEX_TYPE as Sex,
} from "#core/enum/ChildEnum";
import { looksOf } from "#utils/childRules";
import { Feature } from "../../Feature";
import { household } from "../confidants/household";
import { offspring } from "../confidants/offspring";
import "../confidants/past";
import "../generals/past";
import { membersOf } from "../generals/roster";
import { type Child, newChild } from "./Child";
import { takeLook } from "./upbringing";

const SCHOOLED = {
	leader: 71.4,
	attack: 84.2,
	mentality: 58.9,
	leaderIncrease: 1.96,
	attackIncrease: 2.35,
	mentalityIncrease: 1.52,
};

/** The eldest first. */
const HOUSE: readonly (Partial<Child> & { sex: number; stage: number })[] = [
	{
		...SCHOOLED,
		name: "清瑶",
		sex: Sex.FEMALE,
		stage: Section.FIVE,
		attack: 55.1,
		mentality: 90.6,
		oldSkillId: 8,
		oldOccupationId: 6,
	},
	{
		...SCHOOLED,
		name: "承岳",
		sex: Sex.MALE,
		stage: Section.FOUR,
		trainNum: 44,
	},
	{
		...SCHOOLED,
		name: "若兰",
		sex: Sex.FEMALE,
		stage: Section.TWO,
		trainNum: 108,
		attack: 49.3,
	},
	{ sex: Sex.MALE, stage: Section.ZERO },
];

/** The children with whom a married ready role begins. */
export const childrenPast = new Feature("children past").past((role) => {
	if (!household.of(role).wife) return;
	offspring.of(role).children = HOUSE.map((known, pos) => {
		const child = { ...newChild(role, pos, known.sex, 0), isAnnounced: true };
		if (known.stage >= Section.TWO) {
			child.teacherId = membersOf(role)[pos]?.id ?? 0;
			child.isTeacherFree = false;
		}
		if (known.stage >= Section.FOUR)
			takeLook(child, looksOf(known.sex)[pos] ?? 0);
		return { ...child, ...known };
	});
});

import {
	CHILD_SECTION as Section,
	CHILD_SEX_TYPE as Sex,
} from "#core/enum/ChildEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { looksOf } from "#utils/childRules";
import { Feature } from "../../Feature";
import type { Role } from "../../Role";
import { household } from "../confidants/household";
import { offspring } from "../confidants/offspring";
import "../confidants/past";
import "../generals/past";
import { newMember } from "../generals/Member";
import { membersOf, roster } from "../generals/roster";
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
	{
		...SCHOOLED,
		name: "明川",
		sex: Sex.MALE,
		stage: Section.SEVEN,
		generalId: 8031,
		skillId: 20,
		soldiers: 2600,
	},
];

/** Enough for most of an awakening. */
const TREASURES = [
	Kind.BUN,
	Kind.MEAT,
	Kind.WINE,
	Kind.PEARL,
	Kind.JADE,
	Kind.CENSER,
].map((type) => ({ type, num: 800 }));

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
			takeLook(child, known.generalId ?? looksOf(known.sex)[pos] ?? 0);
		if (known.stage >= Section.SIX) serve(role, child.generalId);
		return { ...child, ...known };
	});
	role.gain(...TREASURES);
});

/** The roster is full, so the last one in it makes room. */
function serve(role: Role, generalId: number): void {
	const { members, recruits } = roster.of(role);
	const last = members.pop();
	if (last) recruits.push(last);
	members.push(newMember(generalId, last?.level));
}

import {
	CHILD_CITY_ID,
	CHILD_CITY_QUARTER,
	CHILD_SECTION as Section,
	CHILD_SEX_TYPE as Sex,
} from "#core/enum/ChildEnum";
import {
	REQUIREMENT_TYPE as Affair,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { breakFlagOf } from "#rules/childCityRules";
import { RebuildSign } from "#rules/childRules";
import { Feature } from "../../Feature";
import type { Role } from "../../Role";
import { household } from "../confidants/household";
import { looksOf, offspring } from "../confidants/offspring";
import "../confidants/past";
import "../generals/past";
import { generalRow, newMember } from "../generals/Member";
import { membersOf, roster } from "../generals/roster";
import { beginAwakening } from "./awakening";
import { type Child, newChild } from "./Child";
import { careerOf, newTerm } from "./cities";
import { takeLook } from "./upbringing";

/** The general of a look, after so many insights. */
const grown = (sex: number, look: number, insights = 0): number =>
	insights
		? generalRow(grown(sex, look, insights - 1)).nextId
		: (looksOf(sex)[look] ?? 0);

const SCHOOLED = {
	leader: 71.4,
	attack: 84.2,
	mentality: 58.9,
	leaderIncrease: 1.96,
	attackIncrease: 2.35,
	mentalityIncrease: 1.52,
};

/** What a child brings home from its city. */
const GOVERNED = {
	leader: 92.6,
	attack: 118.4,
	mentality: 81.2,
	leaderIncrease: 2.24,
	attackIncrease: 2.71,
	mentalityIncrease: 1.93,
	soldiers: 6400,
	generalId: grown(Sex.FEMALE, 3, 2),
	skillId: 37,
};

/** The eldest first; she is at school for the second time. */
const HOUSE: readonly (Partial<Child> & { sex: number; stage: number })[] = [
	{
		...SCHOOLED,
		name: "清瑶",
		sex: Sex.FEMALE,
		stage: Section.FIVE,
		generalId: grown(Sex.FEMALE, 0),
		attack: 55.1,
		mentality: 90.6,
		oldSkillId: 8,
		oldOccupationId: 6,
	},
	{
		...GOVERNED,
		name: "怀月",
		sex: Sex.FEMALE,
		stage: Section.THIRTEEN,
		// Near the cap of its attribute, and near the last drill.
		leader: 97.4,
		attack: 130.2,
		leaderIncrease: 2.36,
		attackIncrease: 2.98,
		soldiers: 13_200,
		rebuildSign: RebuildSign.AWAKE | RebuildSign.RED | RebuildSign.PURPLE,
		purple: {
			red: GOVERNED,
			trainTotalNum: 48,
			searchNum: 6,
			searchTotalNum: 42,
			achievementTotalNum: 42,
			fruitlessDigs: 6,
			skillIds: [31, 33],
			achievements: [1],
			weaponCd: 0,
		},
	},
	{
		...SCHOOLED,
		name: "知微",
		sex: Sex.FEMALE,
		stage: Section.ELEVEN,
		generalId: grown(Sex.FEMALE, 2, 1),
		skillId: 22,
		soldiers: 2400,
	},
	{
		...SCHOOLED,
		name: "明川",
		sex: Sex.MALE,
		stage: Section.SEVEN,
		generalId: grown(Sex.MALE, 3),
		skillId: 20,
		soldiers: 2600,
	},
	{
		...SCHOOLED,
		name: "承岳",
		sex: Sex.MALE,
		stage: Section.FOUR,
		generalId: grown(Sex.MALE, 1),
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

/** The next adventure completes a run, and a special event is on offer. */
const AWAKENED = {
	value: 240,
	cards: [22, 61, 53],
	extra: -1,
	chain: [41, 32],
};

/** How many of them are about to become generals. */
const STUDENTS = HOUSE.filter(
	({ stage }) => stage === Section.FOUR || stage === Section.FIVE,
).length;

/** The last quarter in Luoyang. */
const TERM = {
	quarter: CHILD_CITY_QUARTER.SEVEN,
	affairs: {
		[Affair.SECURITY]: 786,
		[Affair.BUSINESS]: 512,
		[Affair.FARM]: 404,
		[Affair.CITY_DEFENSE]: 318,
		[Affair.MILITARY]: 262,
		[Affair.NEWS]: 236,
		[breakFlagOf(Affair.SECURITY)]: 1,
		[Affair.ACTION]: 20,
		[Affair.TREASURE_TIMES]: 8,
		[Affair.USE_TREASURE_TIMES]: 16,
		[Affair.GOLD_TREASURE_TIMES]: 3,
	},
	skills: [36, 38, 39, 80, 81, 82],
};

/** Enough for a few drills, and for three quarters in a great city. */
const SUPPLIES = [
	{ type: Kind.SNOW_LOTUS, num: 2400 },
	{ type: Kind.GANODERMA, num: 800 },
	{ type: Kind.POLYGONUM_MULTIFLORUM, num: 800 },
	{ type: Kind.AMBER, num: 4000 },
	{ type: Kind.SAPPHIRE, num: 1600 },
	{ type: Kind.LANGYA_JADE, num: 420 },
];

/** The children with whom a married ready role begins. */
export const childrenPast = new Feature("children past").past((role) => {
	if (!household.of(role).wife) return;
	const children = HOUSE.map((known, pos) => {
		const child = { ...newChild(role, pos, known.sex, 0), isAnnounced: true };
		if (known.stage >= Section.TWO) {
			child.teacherId = membersOf(role)[pos]?.id ?? 0;
			child.isTeacherFree = false;
		}
		if (known.generalId) takeLook(child, known.generalId);
		Object.assign(child, structuredClone(known));
		if (known.stage === Section.SEVEN) beginAwakening(role, child, AWAKENED);
		if (known.stage === Section.ELEVEN)
			careerOf(role, pos).term = {
				...newTerm(role, CHILD_CITY_ID.LUO_YANG),
				...structuredClone(TERM),
			};
		return child;
	});
	offspring.of(role).children = children;
	enlist(
		role,
		children.filter(({ stage }) => stage >= Section.SIX),
	);
	role.gain(...SUPPLIES);
});

/** The roster is full, so the last ones in it make room, also for the students who will leave school next. */
function enlist(role: Role, grown: readonly Child[]): void {
	const { members, recruits } = roster.of(role);
	const left = members.splice(-grown.length - STUDENTS);
	recruits.push(...left);
	members.push(
		...grown.map(({ generalId }) => newMember(generalId, left[0]?.level)),
	);
}

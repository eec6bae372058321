/*
 * Trains a child that is back from its city, lets it dig for skills and treasure, and ends with
 * the choice of a skill and a weapon. The first request for its state moves the child from TWELVE
 * into the drill, full training allows the choice that finishes it, and a rebuild or a stop sends
 * it back to the start. Drills raise the child's own values directly; `purple.red` keeps the
 * earlier ones, so the drill's share is the difference between the two. Drills also earn the free
 * digs, and the skills dug up decide what may be chosen at the end.
 */
import { type PurpleValues, purpleValues } from "#cache/child/ChildPurpleData";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	CHILD_REBUILD_TYPE,
	CHILD_SECTION as Section,
	CHILD_PURPLE_TRAIN_TYPE as Subject,
} from "#core/enum/ChildEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	DIGS_TO_ACHIEVEMENT,
	type DrillLesson,
	drillGain,
	drillPrice,
	lessonOf,
	PURPLE_DIG_PRICE,
	weaponCdPrice,
} from "#rules/childDrillRules";
import { RebuildSign } from "#rules/childRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { goodsFor, goodsOf } from "../../goods";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { lockTime } from "../confidants/household";
import { childAt, childOf, isSiblingsSkill } from "../confidants/offspring";
import { generalRow } from "../generals/Member";
import { memberOf } from "../generals/roster";
import { wakeWeapon, weaponList } from "../growth/weapons";
import { type Child, childInfo, type Purple, talentsOf } from "./Child";
import { changeQuality, sendAsGeneral } from "./upbringing";

const {
	MAX_PURPLE_TRAIN_TIMES: MOST_DRILLS,
	PURPLE_CHILD_OPEN_LV,
	DAY,
} = CommonConfig;
const { THIRTEEN: UNDER_WAY, FOURTEEN: FINISHED } = Section;
/** A skill turns up after so many digs at the latest. */
const DIGS_TO_SKILL = 8;
/**
 * Per dig, as long as the fixed number of digs for a certain achievement has not been reached.
 */
const ACHIEVEMENT_CHANCE = 0.01;

/** What children back from their cities learn from the role's generals, and what they dig up meanwhile. */
export const drill = new Feature("children's drill", {
	today: () => ({
		/** Drills by the child's position. */
		done: {} as Record<number, number>,
	}),
});

/**
 * A child whose `purple` is known to be there, as `drilledAt` makes sure.
 */
type Drilled = Child & { purple: Purple };

/** The child who is in one of these sections of its drill. */
function drilledAt(role: Role, pos: number, ...sections: number[]) {
	const child = childAt(role, pos, ...sections);
	return child?.purple ? (child as Drilled) : undefined;
}

function beginDrill(child: Child): void {
	const { generalId, skillId, soldiers } = child;
	child.stage = UNDER_WAY;
	// The snapshot must be taken before the first drill: the gains shown to the client and the
	// reset both rest on it.
	child.purple = {
		red: { ...talentsOf(child), generalId, skillId, soldiers },
		trainTotalNum: 0,
		searchNum: 0,
		searchTotalNum: 0,
		achievementTotalNum: 0,
		fruitlessDigs: 0,
		skillIds: [],
		achievements: [],
		weaponCd: 0,
	};
}

/** Takes back what the drill has brought, but not what was dug up, so that it can begin again. */
function resetDrill(role: Role, child: Drilled): Reply[] {
	const { purple } = child;
	// `generalId` is held back from the plain copy and handed to `changeQuality`, which is given
	// the general to change to.
	const { generalId, ...values } = purple.red;
	// Clearing the PURPLE flag makes the next drill count as a first one again. The other flags
	// are kept.
	Object.assign(child, values, {
		stage: UNDER_WAY,
		weaponId: 0,
		rebuildSign: child.rebuildSign & ~RebuildSign.PURPLE,
	});
	// Free digs, found skills, achievements and the counters towards the next finds stay, and so
	// do the drills counted for today.
	Object.assign(purple, { trainTotalNum: 0, weaponCd: 0 });
	return changeQuality(role, child, generalId);
}

/**
 * Sends gains and former values side by side: with a leader of 120 now and 100 before, `leader` is
 * 20 and `redLeader` 100. Here `trainNum` means today's drills, while `trainTotalNum` from the
 * counts is that of the whole drill.
 */
function purpleRecord(role: Role, child: Drilled) {
	const { pos, stage, weaponId, purple } = child;
	const { red, skillIds, ...counts } = purple;
	return {
		...counts,
		pos,
		stage,
		weaponId,
		trainNum: drill.of(role).done[pos] ?? 0,
		skillId: skillIds,
		soldierNum: child.soldiers - red.soldiers,
		leader: child.leader - red.leader,
		attack: child.attack - red.attack,
		mentality: child.mentality - red.mentality,
		leaderIncrease: child.leaderIncrease - red.leaderIncrease,
		attackIncrease: child.attackIncrease - red.attackIncrease,
		mentalityIncrease: child.mentalityIncrease - red.mentalityIncrease,
		redSoldierNum: red.soldiers + child.awakeSoldierNums,
		redLeader: red.leader,
		redAttack: red.attack,
		redMentality: red.mentality,
		redLeaderIncrease: red.leaderIncrease,
		redAttackIncrease: red.attackIncrease,
		redMentalityIncrease: red.mentalityIncrease,
	};
}

const purpleInfo = (role: Role, child: Drilled): Reply =>
	reply(P.S_2_C_PURPLE_CHILD_POLITICS_INFO, purpleRecord(role, child));

const achievementInfo = ({ pos, purple }: Drilled): Reply =>
	reply(P.S_2_C_PURPLE_CHILD_ACHIEVEMENT_INFO, {
		pos,
		id: purple.achievements,
	});

const refusal = () => reply(P.S_2_C_GENERAL_SCHOOL_WRONG_TIP, {});

drill.on(P.C_2_S_PURPLE_CHILD_POLITICS_INFO, (role, { pos }) => {
	const red = childAt(role, pos, Section.TWELVE);
	// Asking for the state is what begins the drill. The lookup below then finds the child that
	// has just been moved on.
	if (red && role.level >= PURPLE_CHILD_OPEN_LV) beginDrill(red);
	const child = drilledAt(role, pos, UNDER_WAY, FINISHED);
	return child ? [purpleInfo(role, child), achievementInfo(child)] : refusal();
});

/** What each subject raises, and the names of its attribute and its growth among the values with a cap. */
const SUBJECTS = new Map<
	number,
	readonly [
		"leader" | "attack" | "mentality",
		keyof PurpleValues,
		keyof PurpleValues,
	]
>([
	[Subject.LEADER, ["leader", "leader", "leaderInc"]],
	[Subject.STRENGTH, ["attack", "strength", "strengthInc"]],
	[Subject.INTELLECT, ["mentality", "intellect", "intellInc"]],
]);

drill.on(
	P.C_2_S_PURPLE_CHILD_POLITICS_DRILL,
	(role, { pos, teacherId, attriType }) => {
		const child = drilledAt(role, pos, UNDER_WAY);
		const subject = SUBJECTS.get(attriType);
		// The teacher must be one of the role's generals but not one of its children.
		const mayTeach = memberOf(role, teacherId) && !childOf(role, teacherId);
		const lesson = mayTeach && lessonOf(generalRow(teacherId).qualityType);
		// Payment stands last in the chain, so that it is reached after all the other conditions
		// hold and no refusal costs anything.
		if (
			!subject ||
			!lesson ||
			!child ||
			child.purple.trainTotalNum >= MOST_DRILLS ||
			!payDrill(role, child, lesson)
		)
			return refusal();
		const [talent, attribute, growth] = subject;
		// Read once before anything is raised, so that the three gains are measured against the
		// same state and their order doesn't matter.
		const values = purpleValues(purpleRecord(role, child));
		const gain = (kind: keyof typeof lesson.gains, value: keyof PurpleValues) =>
			drillGain(lesson.gains[kind], values[value]).gained;
		child[talent] += gain("attribute", attribute);
		child[`${talent}Increase`] += gain("growth", growth);
		// Soldiers are whole: a gain of 12.8 adds 12 and the rest is dropped.
		child.soldiers += Math.trunc(gain("soldiers", "soldiers"));
		child.purple.trainTotalNum++;
		// Every paid drill earns a free dig.
		child.purple.searchNum++;
		// Has to be read before the flag is set on the next line. A first drill also sends the
		// child's own record, which carries that flag.
		const isFirst = !(child.rebuildSign & RebuildSign.PURPLE);
		child.rebuildSign |= RebuildSign.PURPLE;
		sendAsGeneral(role, child);
		const info = purpleInfo(role, child);
		return isFirst ? [childInfo(child), info] : info;
	},
);

/**
 * The price depends on the lesson and on how many drills this child has had today. The count goes
 * up after a successful payment, so a failed one doesn't change the next price.
 */
function payDrill(role: Role, { pos }: Child, lesson: DrillLesson): boolean {
	const { done } = drill.of(role);
	const today = done[pos] ?? 0;
	const isPaid = role.pay(...goodsFor(drillPrice(lesson, today)));
	if (isPaid) done[pos] = today + 1;
	return isPaid;
}

drill.onIf(
	P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD,
	(_role, { bAttri }) => bAttri === CHILD_REBUILD_TYPE.LEADERSHIP,
	(role, { pos }) => {
		const child = drilledAt(role, pos, FINISHED);
		// A locked child can't be reset; the lock must have run out first.
		return child && !lockTime(child) ? resetDrill(role, child) : refusal();
	},
);

drill.onIf(
	P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP,
	(role, { pos }) => !!drilledAt(role, pos, UNDER_WAY),
	(role, { pos }) => {
		// Unlike the rebuild of a finished child, stopping a drill under way doesn't look at the
		// lock. Neither of them costs gold.
		const child = drilledAt(role, pos, UNDER_WAY);
		return child && resetDrill(role, child);
	},
);

// Digging

const rowsFor = ({ country }: Role) =>
	Object.values(table("PurpleChildrenSkill").PurpleChildrenSkill).filter(
		({ countryId }) => countryId === country,
	);

/** The skills that a child has found and no other one has. */
const openSkills = (role: Role, { pos, purple }: Drilled) =>
	purple.skillIds.filter((id) => !isSiblingsSkill(role, pos, id));

drill.on(P.C_2_S_PURPLE_CHILD_DIG, (role, { pos }) => {
	const child = drilledAt(role, pos, UNDER_WAY, FINISHED);
	if (!child) return refusal();
	const { purple } = child;
	// Free digs are used up before gold is asked for.
	if (purple.searchNum > 0) purple.searchNum--;
	else if (!role.payGold(PURPLE_DIG_PRICE)) return refusal();
	purple.searchTotalNum++;
	purple.achievementTotalNum++;
	// A dig brings either a skill or treasure, not both, and an achievement may come on top.
	const find = digSkill(role, child) ?? digTreasure(role);
	winAchievement(role, child);
	return [find, purpleInfo(role, child), achievementInfo(child)];
});

function digSkill(role: Role, { purple }: Drilled): Reply | undefined {
	const { dice } = role.game;
	const left = rowsFor(role).filter(
		({ skillId }) => !purple.skillIds.includes(skillId),
	);
	const found = dice.pick(left);
	// The counter goes up inside the condition, so the chance grows from 1/8 on the first dig to
	// 2/8 and reaches 8/8 on the eighth. When no skill is left to find, the left side ends the
	// test and the counter stands still.
	if (!found || !dice.chance(++purple.fruitlessDigs / DIGS_TO_SKILL))
		return undefined;
	purple.fruitlessDigs = 0;
	purple.skillIds.push(found.skillId);
	return reply(P.S_2_C_PURPLE_CHILD_DIG_SKILL, { skillId: found.skillId });
}

function digTreasure(role: Role): Reply {
	const rows = table("PurpleDigForTreasure").PurpleDigForTreasure;
	const row = role.game.dice.pick(Object.values(rows));
	role.gain(...goodsOf(row?.Reward ?? []));
	return reply(P.S_2_C_PURPLE_CHILD_DIG_REWARD, { ident: row?.ident ?? 0 });
}

/**
 * Looks through the four skill tables in this order and takes the first match; an id found in none
 * of them has no series.
 */
const seriesOf = (skill: number): number | undefined =>
	[
		table("ChildSkill").ChildSkill,
		table("ChildAwakeSkill").Skill,
		table("RedChildrenSkill").RedChildrenSkill,
		table("PurpleChildrenSkill").PurpleChildrenSkill,
	]
		.flatMap((rows) => Object.values(rows))
		.find(({ skillId }) => skillId === skill)?.seriesId;

function winAchievement(role: Role, { purple, skillId }: Drilled): void {
	const { dice } = role.game;
	// An achievement without a skill is open to every child. One with a skill needs the child's
	// present skill to be of the same series, so the choice can shift when that skill changes.
	const left = Object.values(
		table("PurpleAchievement").PurpleAchievement,
	).filter(
		(row) =>
			!purple.achievements.includes(row.ident) &&
			(!row.skillId || seriesOf(row.skillId) === seriesOf(skillId)),
	);
	const won = dice.pick(left);
	// Reaching the limit makes the win certain; below it luck decides. Either way the count starts
	// again, but it runs on while nothing is left to win.
	const isDue = purple.achievementTotalNum >= DIGS_TO_ACHIEVEMENT;
	if (!won || !(isDue || dice.chance(ACHIEVEMENT_CHANCE))) return;
	purple.achievements.push(won.ident);
	purple.achievementTotalNum = 0;
}

// The end of the drill, and the weapon

drill.on(P.C_2_S_PURPLE_CHILD_CAN_SELECT_SKILLS, (role, { pos }) => {
	const child = drilledAt(role, pos, UNDER_WAY, FINISHED);
	// Without a child in the drill the answer is an empty list, not a refusal.
	return reply(P.S_2_C_PURPLE_CHILD_CAN_SELECT_SKILLS, {
		skillId: child ? openSkills(role, child) : [],
	});
});

/** The weapons of the heroes whose skills these are. */
const isOffered = (weaponId: number, skills: readonly number[]): boolean => {
	// A weapon belongs to a general, and is on offer when that general's skill is in the list. An
	// unknown weapon is refused.
	const row = table("ExclusiveWeapon").ExclusiveWeapon[weaponId];
	return !!row && skills.includes(generalRow(row.generalId).skillId);
};

/** Wakes the child's weapon, and lists it among the role's. */
function arm(role: Role, { generalId }: Child): Reply {
	wakeWeapon(role, generalId);
	return weaponList(role);
}

drill.on(
	P.C_2_S_PURPLE_CHILD_SELECT_SKILL,
	(role, { pos, skillId, weaponId }) => {
		const child = drilledAt(role, pos, UNDER_WAY);
		// The weapon may go with any of the open skills, not necessarily with the chosen one.
		const skills = child ? openSkills(role, child) : [];
		if (
			!child ||
			child.purple.trainTotalNum < MOST_DRILLS ||
			!skills.includes(skillId) ||
			!isOffered(weaponId, skills)
		)
			return refusal();
		child.skillId = skillId;
		child.stage = FINISHED;
		child.weaponId = weaponId;
		// The entries are evaluated from left to right, so `arm` reads the child's general after
		// `changeQuality` has run.
		return [
			...changeQuality(role, child, generalRow(child.generalId).nextId),
			arm(role, child),
			purpleInfo(role, child),
		];
	},
);

drill.on(P.C_2_S_PURPLE_CHILDREN_CHANGE_WEAPON, (role, { pos, weaponId }) => {
	const child = drilledAt(role, pos, FINISHED);
	if (
		!child ||
		child.purple.weaponCd > clock.serverUTCTime ||
		child.weaponId === weaponId ||
		!isOffered(weaponId, openSkills(role, child))
	)
		return refusal();
	child.weaponId = weaponId;
	// Counted from the server's present second, so the wait goes on while the player is away.
	child.purple.weaponCd = clock.serverUTCTime + DAY;
	sendAsGeneral(role, child);
	return [arm(role, child), purpleInfo(role, child)];
});

drill.on(P.C_2_S_PURPLE_CHILDREN_REDUCE_CD, (role, { pos }) => {
	const child = drilledAt(role, pos, FINISHED);
	// Without a child this comes out negative and leads to the refusal, as does a wait that is
	// already over. The price is worked out from the seconds left.
	const left = (child?.purple.weaponCd ?? 0) - clock.serverUTCTime;
	if (!child || left <= 0 || !role.payGold(weaponCdPrice(left)))
		return refusal();
	child.purple.weaponCd = 0;
	return reply(P.S_2_C_PURPLE_CHILDREN_REDUCE_CD, { pos });
});

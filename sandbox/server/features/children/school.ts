/*
 * Trains a child in two phases. In Section.TWO it works on projects dealt at random, whose gain
 * depends on luck, hobby and teacher, until CHILD_TRAIN_RANK1 sends it on to choose a look. In
 * Section.FOUR it takes fixed lessons until it is ready to become a general. Both phases need a
 * teacher, share the day's training count that sets the price, and add to the talents through
 * raise, which holds the limits.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import {
	CHILD_TRAIN_EFFECT,
	CHILD_SECTION as Section,
} from "#core/enum/ChildEnum";
import { DISCOUNT_TYPE, EFFECT_TYPE, GOLD_PAY_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	PROJECT_REFRESH_PRICE,
	TEACHER_PRICE,
	trainingPrice,
} from "#rules/childRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { servicePrice } from "../../goods";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { discounted } from "../activities/discounts";
import { childAt } from "../confidants/offspring";
import { generalRow } from "../generals/Member";
import { memberOf } from "../generals/roster";
import type { Child, Talent } from "./Child";

/**
 * CHILD_TRAIN_RANK2 counts the trainings of both phases together, so the second phase lasts for
 * the difference of the two.
 */
const { CHILD_TRAIN_RANK1, CHILD_TRAIN_RANK2 } = CommonConfig;
/** Without the blessing; with it every training succeeds. */
const SUCCESS_CHANCE = 0.7;
/** A training's gain for each grade of its project. */
const GAIN = { attribute: 0.7, growth: 0.022 };
/** More for the child's own hobby, and for each quality of the teacher. */
const HOBBY_BONUS = 0.5;
const TEACHER_BONUS = 0.05;

/**
 * A hobby whose effect type is not listed here can't be trained.
 */
const TALENTS: Readonly<Record<number, Talent>> = {
	[EFFECT_TYPE.LEADER]: "leader",
	[EFFECT_TYPE.ATTACK]: "attack",
	[EFFECT_TYPE.MENTAL]: "mentality",
	[EFFECT_TYPE.LEADER_GROWTH_RATE]: "leaderIncrease",
	[EFFECT_TYPE.ATTACK_GROWTH_RATE]: "attackIncrease",
	[EFFECT_TYPE.MENTAL_GROWTH_RATE]: "mentalityIncrease",
};

/** Teachers, and the two kinds of training. */
export const school = new Feature("school", {
	// tainNum counts trainings of both kinds, refreshNum the new deals asked for. projectInfo
	// spreads them into its reply, so their names are part of the message.
	today: () => ({
		/** By the child's position. */
		days: {} as Record<number, { tainNum: number; refreshNum: number }>,
	}),
});

/**
 * Gives the stored object itself, so callers count up directly on it.
 */
function dayOf(role: Role, { pos }: Child) {
	const { days } = school.of(role);
	days[pos] ??= { tainNum: 0, refreshNum: 0 };
	return days[pos];
}

/**
 * Relies on the names: the three growth talents end in "Increase", the three attributes don't.
 */
const isGrowth = (talent: Talent) => talent.endsWith("Increase");

function raise(child: Child, talent: Talent, gain: number): void {
	const limit = isGrowth(talent)
		? CommonConfig.CHILD_ATTR_INC_LIMIT
		: CommonConfig.CHILD_ATTR_LIMIT;
	child[talent] = Math.min(limit, child[talent] + gain);
}

/**
 * A teacher of quality 4 gives 1 + 0.05 * 4 = 1.2.
 */
const teacherFactor = ({ teacherId }: Child) =>
	1 + TEACHER_BONUS * generalRow(teacherId).qualityType;

function deal(role: Role, child: Child): void {
	// Object.values makes a new array, so taking hobbies out leaves the table whole and no project
	// is dealt twice.
	const left = Object.values(table("Hobby").Hobby);
	child.projects = Array.from({ length: P.MAX_TRAIN_PROJECT }, () => {
		const [hobby] = left.splice(role.game.dice.whole(0, left.length - 1), 1);
		return hobby?.ident ?? 0;
	});
}

function projectInfo(role: Role, child: Child): Reply {
	// The first deal is made when the projects are first shown. It must come before the fields are
	// read below, or the reply would carry the old empty list.
	if (!child.projects.length) deal(role, child);
	const { pos, teacherId, projects, isBlessed } = child;
	return reply(P.S_2_C_GENERAL_SCHOOL_PROJECT_INFO, {
		pos,
		teacherId,
		projects,
		useGodBless: Number(isBlessed),
		...dayOf(role, child),
	});
}

school.on(P.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER, (role, { pos, teacherId }) => {
	const child = childAt(role, pos, Section.TWO, Section.THREE, Section.FOUR);
	if (!child || !teacherId) return undefined;
	// Naming the present teacher again costs nothing, but it still ends the free choice below.
	if (teacherId !== child.teacherId) {
		const price = child.isTeacherFree ? 0 : TEACHER_PRICE;
		// The teacher must be in the roster; this is tested first, so a wrong id costs no gold.
		if (!memberOf(role, teacherId) || !role.payGold(price)) return undefined;
		child.teacherId = teacherId;
	}
	child.isTeacherFree = false;
	return projectInfo(role, child);
});

school.on(P.C_2_S_GENERAL_SCHOOL_USE_GOD_BLESS, (role, { pos, bUse }) => {
	const child = childAt(role, pos);
	// Only stored here; hobbyPrice and the training read it later, and it stays on until the
	// client turns it off.
	if (child) child.isBlessed = bUse === 1;
	return undefined;
});

school.on(P.C_2_S_GENERAL_SCHOOL_PROJECT_REFRESH, (role, { pos }) => {
	const child = childAt(role, pos, Section.TWO);
	if (!child) return undefined;
	const day = dayOf(role, child);
	// The first refresh of the day is free, later ones have a price.
	const price = day.refreshNum ? PROJECT_REFRESH_PRICE : 0;
	if (!role.payGold(discounted(role, price, DISCOUNT_TYPE.CHILD_AWAKE_REFRESH)))
		return undefined;
	day.refreshNum++;
	deal(role, child);
	return projectInfo(role, child);
});

/**
 * Training and blessing have discounts of their own, so each is reduced before they are added.
 */
function hobbyPrice(role: Role, child: Child): number {
	const training = trainingPrice(dayOf(role, child).tainNum);
	const blessing = child.isBlessed ? servicePrice(GOLD_PAY_TYPE.CHILD_GOD) : 0;
	return (
		discounted(role, training, DISCOUNT_TYPE.CHILD_AWAKE_TIME_COST) +
		discounted(role, blessing, DISCOUNT_TYPE.CHILD_GOD)
	);
}

school.on(P.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN, (role, { pos, projectPos }) => {
	const child = childAt(role, pos, Section.TWO);
	const hobby = table("Hobby").Hobby[child?.projects[projectPos] ?? 0];
	const talent = hobby && TALENTS[hobby.effectType];
	// Payment comes last in the condition, so a request without teacher or project costs nothing.
	if (!child?.teacherId || !talent || !role.payGold(hobbyPrice(role, child)))
		return undefined;
	const isSuccess = child.isBlessed || role.game.dice.chance(SUCCESS_CHANCE);
	// A failed training still gives something, but from half of LOW instead of the project's own
	// value. Success on an attribute with effectValue 2 in the child's own hobby gives 0.7 * 2 *
	// 1.5 = 2.1, and a teacher of quality 4 makes it 2.52.
	const gain =
		GAIN[isGrowth(talent) ? "growth" : "attribute"] *
		(isSuccess ? hobby.effectValue : CHILD_TRAIN_EFFECT.LOW / 2) *
		(hobby.ident === child.hobbyId ? 1 + HOBBY_BONUS : 1);
	raise(child, talent, gain * teacherFactor(child));
	dayOf(role, child).tainNum++;
	deal(role, child);
	if (++child.trainNum >= CHILD_TRAIN_RANK1) child.stage = Section.THREE;
	const result = reply(P.S_2_C_GENERAL_SCHOOL_PROJECT_TRAIN, {
		stage: child.stage,
		ret: Number(isSuccess),
	});
	// After the last training the child has left this phase, so no new projects are shown.
	return child.stage === Section.TWO
		? [result, projectInfo(role, child)]
		: result;
});

school.on(
	P.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4,
	(role, { pos, ident }) => {
		const child = childAt(role, pos, Section.FOUR);
		const lesson = table("ChildTrainSeries").Type[ident];
		if (!child?.teacherId || !lesson) return undefined;
		const day = dayOf(role, child);
		if (!role.payGold(trainingPrice(day.tainNum))) return undefined;
		day.tainNum++;
		// Lessons give fixed values: neither luck, blessing nor teacher changes them, though a
		// teacher must be there.
		raise(child, "leader", lesson.leader);
		raise(child, "attack", lesson.strength);
		raise(child, "mentality", lesson.intellect);
		child.soldiers += lesson.soldierNum;
		// trainNum was set back to 0 when the look was chosen, hence the difference: with ranks of
		// 100 and 150, 50 lessons would be needed.
		if (++child.trainNum >= CHILD_TRAIN_RANK2 - CHILD_TRAIN_RANK1)
			child.stage = Section.FIVE;
		return projectInfo(role, child);
	},
);

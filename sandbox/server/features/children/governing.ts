/*
 * Carries a child's term in a city from its first quarter to its end. The work requests find the
 * child through workingAt, take payment, change the counters in term.affairs and send them back
 * with affairInfo. Ending a quarter draws events, may raise affairs and hands out new action
 * points. The term closes in one of two ways: recall drops it for a refund, or, once the last
 * quarter has ended, the choice of a skill settles it. Affair values, action points, dig counts
 * and break flags share one record in the term.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import {
	CHILD_CITY_QUARTER,
	CHILD_REBUILD_TYPE,
	CHILD_SECTION as Section,
} from "#core/enum/ChildEnum";
import {
	REQUIREMENT_TYPE as Affair,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	achievementsWon,
	affairBonus,
	affairLimit,
	breakFlagOf,
	breakPrice,
	CITY_AFFAIRS,
	CITY_DIG,
	forcedDigPrice,
	QUARTER_PRICE,
	quarterUpkeep,
	recallRefund,
	WORK_POINTS,
	WORK_PRICE,
} from "#rules/childCityRules";
import { RebuildSign } from "#rules/childRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { goodsFor, goodsOf } from "../../goods";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { childAt, isSiblingsSkill } from "../confidants/offspring";
import { generalRow } from "../generals/Member";
import { type Child, childInfo, type Talent } from "./Child";
import {
	add,
	affairInfo,
	affairOf,
	careerOf,
	cities,
	digsLeft,
	eventInfo,
	freeQuarters,
	qualityOf,
	type Term,
} from "./cities";
import { changeQuality } from "./upbringing";

/**
 * A term at OVER has ended its last quarter but still exists; it waits for the choice of a skill.
 */
const { EIGHT: OVER, SEVEN: LAST, ZERO: FIRST } = CHILD_CITY_QUARTER;
const MOST_INCIDENTS = 3;
const INCIDENT_GAIN = [8, 20] as const;
/** The event of an affair at its top. */
const topEventOf = (affair: number) => 53 + affair;
/** Of a skill, by the kind of dig. */
const SKILL_CHANCE = {
	[CITY_DIG.FREE]: 0.2,
	[CITY_DIG.FORCED]: 0.35,
	[CITY_DIG.GOLD]: 0.5,
};

/** What each affair raises. */
const TALENTS = {
	[Affair.SECURITY]: "leaderIncrease",
	[Affair.BUSINESS]: "mentality",
	[Affair.FARM]: "leader",
	[Affair.CITY_DEFENSE]: "attack",
	[Affair.MILITARY]: "attackIncrease",
	[Affair.NEWS]: "mentalityIncrease",
} as const satisfies Record<number, Talent>;

/** The work of a child in its city, until it comes home. */
export const governing = new Feature("governing");

/** The child who governs, and its term. */
function governorAt(role: Role, pos: number) {
	const child = childAt(role, pos, Section.ELEVEN);
	const { term } = careerOf(role, pos);
	return child && term
		? { child, term, quality: qualityOf(term.cityId) }
		: undefined;
}
/**
 * Handlers destructure this with "?? {}", so without a governor each field is undefined and one
 * test covers all the cases.
 */
type Governor = NonNullable<ReturnType<typeof governorAt>>;

/** The same, until the last quarter has ended. */
function workingAt(role: Role, pos: number): Governor | undefined {
	const governor = governorAt(role, pos);
	return governor && governor.term.quarter < OVER ? governor : undefined;
}

// The affairs

const isBroken = (term: Term, affair: number): boolean =>
	affairOf(term, breakFlagOf(affair)) > 0;

/**
 * The request names the affair by number, and the same record also holds action points, dig counts
 * and break flags. This test keeps a request from raising one of those.
 */
const isAffair = (type: number): boolean =>
	CITY_AFFAIRS.some((affair) => affair === type);

/** Raises an affair as far as its limit allows, and gives what it has gained. */
function raise(term: Term, affair: number, gain: number): number {
	const limit = affairLimit(qualityOf(term.cityId), isBroken(term, affair));
	// Only the room left is added and reported: with a limit of 500, a value of 495 and a gain of
	// 12, the affair gains 5. At the limit the gain is 0.
	const gained = Math.min(gain, limit - affairOf(term, affair));
	add(term, affair, gained);
	return gained;
}

governing.on(
	P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_AFFAIR,
	(role, { pos, affairType }) => {
		const { term, quality } = workingAt(role, pos) ?? {};
		if (!term || !quality || !isAffair(affairType)) return undefined;
		const limit = affairLimit(quality, isBroken(term, affairType));
		// Tested before any payment, so a full affair costs neither points nor gold.
		if (affairOf(term, affairType) >= limit) return undefined;
		// Action points go first. Gold is asked for only when fewer than WORK_POINTS are left, and
		// that remainder stays untouched.
		if (affairOf(term, Affair.ACTION) >= WORK_POINTS)
			add(term, Affair.ACTION, -WORK_POINTS);
		else if (!role.payGold(WORK_PRICE)) return undefined;
		// City quality counts from 1 and the list from 0. A quality without an entry gives the
		// range 0 to 0.
		const [least = 0, most = 0] =
			CommonConfig.CHILD_AFFAIRS_ADD_COUNT[quality - 1] ?? [];
		raise(term, affairType, role.game.dice.whole(least, most));
		return affairInfo(role, pos, term);
	},
);

governing.on(
	P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_TEACH,
	(role, { pos, affairType }) => {
		const { term } = workingAt(role, pos) ?? {};
		if (!term || !isAffair(affairType) || isBroken(term, affairType))
			return undefined;
		// The price follows the number of affairs already broken in this term, so the first break
		// costs breakPrice(0). It must be counted before the new flag is set.
		const broken = CITY_AFFAIRS.filter((affair) => isBroken(term, affair));
		if (!role.payGold(breakPrice(broken.length))) return undefined;
		add(term, breakFlagOf(affairType));
		return [
			affairInfo(role, pos, term),
			reply(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_TEACH, {}),
		];
	},
);

// The quarters

governing.on(
	P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER,
	(role, { pos }) => {
		const { term, quality } = workingAt(role, pos) ?? {};
		if (!term || !quality) return undefined;
		// Digging ends with the last quarter, so the free digs must be used up first. This also
		// brings about the dig that is sure to find a skill.
		if (term.quarter === LAST && digsLeft(term).free > 0) return undefined;
		const isFree = freeQuarters(role, pos) > 0;
		// Upkeep is owed in every quarter; a free quarter spares only the gold.
		const upkeep = goodsFor(quarterUpkeep(quality));
		if (!isFree) upkeep.push({ type: Kind.GOLD, num: QUARTER_PRICE });
		if (!role.pay(...upkeep)) return undefined;
		const { quarters } = cities.of(role);
		// Counted after the payment, so a refused request uses up no free quarter.
		if (isFree) quarters[pos] = (quarters[pos] ?? 0) + 1;
		// Must run before the merge below: happen looks in term.events to see which tops were
		// reported in earlier quarters.
		const events = happen(role, term);
		Object.assign(term.events, events);
		term.quarter++;
		if (term.quarter < OVER) {
			// Set, not added, so points left over from the quarter before lapse. Nothing is handed
			// out once the term is over.
			term.affairs[Affair.ACTION] = CommonConfig.CHILD_MAX_ACTION_VAL;
			add(term, Affair.TREASURE_TIMES);
		}
		return [
			eventInfo(pos, events),
			affairInfo(role, pos, term),
			reply(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER, {
				pos,
				quarter: term.quarter,
			}),
		];
	},
);

/** The events of a quarter: incidents that raise affairs, and affairs that have reached their top. */
function happen({ game: { dice } }: Role, term: Term): Record<number, number> {
	const events: Record<number, number> = {};
	const { RequirementIncident: rows } = table("RequirementIncident");
	const incidents = Object.values(rows).filter(({ desc }) =>
		desc.includes("value"),
	);
	// Shuffling and then slicing keeps one incident from being drawn twice in a quarter.
	for (const { ident, type } of dice
		.shuffled(incidents)
		.slice(0, MOST_INCIDENTS)) {
		const gained = raise(term, type, dice.whole(...INCIDENT_GAIN));
		// An incident that meets a full affair gains nothing and is not reported, so a quarter may
		// show fewer than MOST_INCIDENTS.
		if (gained > 0) events[ident] = gained;
	}
	// The top is the limit of a broken affair, whatever the flag of the affair at hand says.
	const top = affairLimit(qualityOf(term.cityId), true);
	// Runs after the incidents, so an affair they have just filled counts in the same quarter.
	// Each top is reported once in a term; affair 4, for example, gives event 57.
	for (const affair of CITY_AFFAIRS)
		if (affairOf(term, affair) >= top && !term.events[topEventOf(affair)])
			events[topEventOf(affair)] = 1;
	return events;
}

// Digging

governing.on(
	P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH,
	(role, { pos, status }) => {
		const { child, term } = workingAt(role, pos) ?? {};
		if (!child || !term || !payDig(role, term, status)) return undefined;
		return [dig(role, child, term, status), affairInfo(role, pos, term)];
	},
);

/**
 * Books one dig and tells whether it may go ahead. Free and gold digs are bounded by digsLeft,
 * forced ones only by their price. An unknown kind is refused, so dig sees only kinds that
 * SKILL_CHANCE lists.
 */
function payDig(role: Role, term: Term, kind: number): boolean {
	const left = digsLeft(term);
	switch (kind) {
		case CITY_DIG.FREE:
			if (left.free <= 0) return false;
			add(term, Affair.USE_TREASURE_TIMES);
			return true;
		case CITY_DIG.GOLD:
			if (left.gold <= 0) return false;
			add(term, Affair.GOLD_TREASURE_TIMES);
			return true;
		case CITY_DIG.FORCED: {
			// Read before the count goes up, so the first forced dig costs forcedDigPrice(0).
			const done = affairOf(term, Affair.FORCE_GOLD_TREASURE_TIMES);
			if (!role.payGold(forcedDigPrice(done))) return false;
			add(term, Affair.FORCE_GOLD_TREASURE_TIMES);
			return true;
		}
		default:
			return false;
	}
}

function dig(role: Role, child: Child, term: Term, kind: number): Reply {
	const { dice } = role.game;
	const { pos } = child;
	// Leaves out skills of other countries, the child's own, those found in this term and those of
	// siblings. When none remains, the dig falls through to a treasure, even if a skill is due.
	const skill = dice.pick(
		Object.values(table("RedChildrenSkill").RedChildrenSkill).filter(
			({ countryId, skillId }) =>
				countryId === role.country &&
				skillId !== child.skillId &&
				!term.skills.includes(skillId) &&
				!isSiblingsSkill(role, pos, skillId),
		),
	);
	// At the end there must be something to choose from.
	const isDue = !term.skills.length && digsLeft(term).free <= 0;
	const chance = SKILL_CHANCE[kind as keyof typeof SKILL_CHANCE];
	// payDig has already counted this dig, so isDue holds from the last free one on while no skill
	// has been found; then no roll is needed.
	if (skill && (isDue || dice.chance(chance))) {
		term.skills.push(skill.skillId);
		return reply(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL, {
			pos,
			skillId: skill.skillId,
		});
	}
	const row = dice.pick(Object.values(table("DigForTreasure").DigForTreasure));
	role.gain(...goodsOf(row?.Reward ?? []));
	return reply(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_REWARD, {
		ident: row?.ident ?? 0,
	});
}

// The way home

const mayReturn = (role: Role, pos: number): boolean =>
	(workingAt(role, pos)?.term.quarter ?? FIRST) > FIRST;

/** Ends the term before its time; nothing that it has brought remains. */
function recall(role: Role, pos: number): Reply | undefined {
	const { child, term, quality } = workingAt(role, pos) ?? {};
	if (!child || !term || !quality) return undefined;
	role.gain(...goodsFor(recallRefund(quality, term.quarter)));
	// Affairs, found skills and events go with the term. What former terms settled stays in
	// career.gains and career.achievements.
	careerOf(role, pos).term = null;
	// A child who was red before the term goes back to the red stage, any other to NINE.
	child.stage =
		child.rebuildSign & RebuildSign.RED ? Section.TWELVE : Section.NINE;
	return childInfo(child);
}

// The feature upbringing answers the same message for EDUCATE; the condition on bAttri keeps the
// two apart.
governing.onIf(
	P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD,
	(role, { pos, bAttri }) =>
		bAttri === CHILD_REBUILD_TYPE.PRACTICE && mayReturn(role, pos),
	(role, { pos }) => recall(role, pos),
);

governing.on(P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP, (role, { pos }) => {
	// In the first quarter, or without a term, nothing changes and the child's record is sent as
	// it stands.
	if (mayReturn(role, pos)) return recall(role, pos);
	// A red child is at home already.
	const child = childAt(role, pos);
	return child && childInfo(child);
});

governing.on(
	P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL,
	(role, { pos, skillId }) => {
		// Uses governorAt because workingAt finds nothing once the quarter has reached OVER.
		const { child, term } = governorAt(role, pos) ?? {};
		if (!child || !term || term.quarter < OVER) return undefined;
		// The child may keep its own skill. A found one is checked against the siblings again,
		// since one of them may have taken it after the dig.
		const isOwn = skillId === child.skillId;
		if (
			!isOwn &&
			!(term.skills.includes(skillId) && !isSiblingsSkill(role, pos, skillId))
		)
			return undefined;
		// Talents, skill and stage must all be set before changeQuality, which builds the records
		// that are sent.
		settle(role, child, term);
		child.skillId = skillId;
		const { nextId } = generalRow(child.generalId);
		// Must be read before the flag is set below. Only the first return moves the child on to
		// nextId; later ones pass the present id and just send the records.
		const isFirst = !(child.rebuildSign & RebuildSign.RED);
		child.rebuildSign |= RebuildSign.RED;
		child.stage = Section.TWELVE;
		return [
			reply(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL, { pos, skillId }),
			...changeQuality(role, child, isFirst ? nextId : child.generalId),
		];
	},
);

/** Pays what the term has brought beyond the former ones. */
function settle(role: Role, child: Child, term: Term): void {
	const career = careerOf(role, child.pos);
	const quality = qualityOf(term.cityId);
	for (const affair of CITY_AFFAIRS) {
		const talent = TALENTS[affair];
		const former = career.gains[talent] ?? 0;
		const gain = affairBonus(affair, affairOf(term, affair), quality);
		// Terms don't add up; the best one counts for each talent. After a former bonus of 3, a
		// term worth 5 adds 2 and stores 5, and a later one worth 4 adds nothing.
		if (gain <= former) continue;
		child[talent] += gain - former;
		career.gains[talent] = gain;
	}
	const won = achievementsWon(term.cityId, (event) => event in term.events);
	career.achievements = [...new Set([...career.achievements, ...won])];
	// Without a term governorAt finds no governor, so the same term can't be settled twice.
	career.term = null;
}

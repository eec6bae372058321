/*
 * Lets an awakened child choose a city, opens its term there and tells the client how the term
 * stands. A refresh moves the child to section TEN with an offer of cities, and a choice from that
 * offer moves it to ELEVEN with a new term. The lasting record is a career by the child's
 * position; the term inside it is replaced with the next choice, while achievements and best gains
 * stay. The exported helpers read and change a term's affairs, from which points, prosperity and
 * digs are worked out anew whenever they are needed.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { CHILD_SECTION as Section } from "#core/enum/ChildEnum";
import { REQUIREMENT_TYPE as Affair } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { CITY_AFFAIRS, cityBase, digsFor } from "#rules/childCityRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { childAt } from "../confidants/offspring";
import type { Child, Talent } from "./Child";

const FREE_QUARTERS = 3;
/** So many points of the affairs make one of prosperity. */
const PROSPERITY_SHARE = 4;

/** Two years in a city. */
export interface Term {
	readonly cityId: number;
	quarter: number;
	/** By `REQUIREMENT_TYPE`. */
	readonly affairs: Record<number, number>;
	/**
	 * By event id, with the value that the client is sent for it.
	 */
	readonly events: Record<number, number>;
	readonly skills: number[];
}

const newCareer = () => ({
	offers: [] as number[],
	refreshes: 0,
	term: null as Term | null,
	achievements: [] as number[],
	/** The most that a term has brought; the next one adds only what goes beyond it. */
	gains: {} as Partial<Record<Talent, number>>,
});
type Career = ReturnType<typeof newCareer>;

/** Awakened children govern cities. */
export const cities = new Feature("children's cities", {
	/** By the child's position. */
	fresh: () => ({ careers: {} as Record<number, Career> }),
	// Quarters counted today by position, which `freeQuarters` takes off the free ones.
	today: () => ({ quarters: {} as Record<number, number> }),
});

/**
 * Creates the career on first use and returns the stored object, so that changes to it last.
 */
export function careerOf(role: Role, pos: number): Career {
	const { careers } = cities.of(role);
	careers[pos] ??= newCareer();
	return careers[pos];
}

/**
 * An unknown city counts as quality 1, so that the sums built on it still work.
 */
export const qualityOf = (cityId: number): number =>
	table("RedChildrenCity").RedChildrenCity[cityId]?.quality ?? 1;

export const affairOf = ({ affairs }: Term, type: number): number =>
	affairs[type] ?? 0;

/**
 * An affair that was not yet touched starts from 0, and a negative `num` takes away. Nothing here
 * stops a value from falling below 0.
 */
export function add({ affairs }: Term, type: number, num = 1): void {
	affairs[type] = (affairs[type] ?? 0) + num;
}

/**
 * Counts what has been gained beyond the city's starting base, so the base itself earns neither
 * prosperity nor digs.
 */
const pointsOf = (term: Term): number =>
	CITY_AFFAIRS.reduce<number>(
		(sum, affair) => sum + affairOf(term, affair),
		-cityBase(qualityOf(term.cityId)),
	);

/** The digs that are left. */
export function digsLeft(term: Term) {
	// The rules give the digs earned by points, and the term's own affairs hold those granted and
	// used. With 2 earned, 1 granted and 1 used, 2 free digs are left.
	const { free, gold } = digsFor(pointsOf(term));
	return {
		free:
			free +
			affairOf(term, Affair.TREASURE_TIMES) -
			affairOf(term, Affair.USE_TREASURE_TIMES),
		gold: gold - affairOf(term, Affair.GOLD_TREASURE_TIMES),
	};
}

// What the client is told

const offer = ({ pos }: Child, { refreshes, offers }: Career): Reply =>
	reply(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO, {
		pos,
		refreshCityNum: refreshes,
		cityIds: offers,
	});

export const freeQuarters = (role: Role, pos: number): number =>
	Math.max(0, FREE_QUARTERS - (cities.of(role).quarters[pos] ?? 0));

export function affairInfo(role: Role, pos: number, term: Term): Reply {
	// The two derived values come last in order to win over stored ones of the same type.
	// Prosperity drops the fraction: 10 points make 2.
	const values = {
		...term.affairs,
		[Affair.PROSPERITY]: Math.trunc(pointsOf(term) / PROSPERITY_SHARE),
		[Affair.RESET_TIME]: freeQuarters(role, pos),
	};
	return reply(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO, {
		pos,
		affairInfo: Object.entries(values).map(([type, value]) => ({
			valueType: Number(type),
			value,
		})),
	});
}

export const eventInfo = (
	pos: number,
	events: Readonly<Record<number, number>>,
) =>
	reply(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT, {
		pos,
		events: Object.entries(events).map(([id, value]) => ({
			id: Number(id),
			value,
		})),
	});

const status = (pos: number, { cityId, quarter }: Term): Reply =>
	reply(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS, {
		pos,
		cityId,
		quarter,
		useOneKey: 0,
	});

// What is sent depends on the section: the offer in TEN, the running term in ELEVEN, and otherwise
// the achievements alone.
cities.on(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO, (role, { pos }) => {
	const child = childAt(role, pos);
	if (!child) return undefined;
	const career = careerOf(role, pos);
	const achievements = reply(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_ACHIEVEMENT, {
		pos,
		eventIds: career.achievements,
	});
	if (child.stage === Section.TEN) return [offer(child, career), achievements];
	const { term } = career;
	if (child.stage !== Section.ELEVEN || !term) return achievements;
	return [
		status(pos, term),
		affairInfo(role, pos, term),
		reply(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SKILL, {
			pos,
			skillIds: term.skills,
		}),
		eventInfo(pos, term.events),
		achievements,
	];
});

// The choice of a city

cities.on(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_REFRESH, (role, { pos }) => {
	const child = childAt(role, pos, Section.NINE, Section.TEN, Section.TWELVE);
	if (!child) return undefined;
	const career = careerOf(role, pos);
	// Counts refreshes within one choice; arriving from NINE or TWELVE starts again at 0.
	career.refreshes = child.stage === Section.TEN ? career.refreshes + 1 : 0;
	child.stage = Section.TEN;
	const rows = Object.values(table("RedChildrenCity").RedChildrenCity);
	// One city of each quality from 1 to 3. A quality without rows adds nothing, where a plain
	// `map` would leave a gap in the list.
	career.offers = [1, 2, 3].flatMap(
		(quality) =>
			role.game.dice.pick(rows.filter((row) => row.quality === quality))
				?.ident ?? [],
	);
	return offer(child, career);
});

/** A term from its first day on. */
export function newTerm({ game: { dice } }: Role, cityId: number): Term {
	const base = cityBase(qualityOf(cityId));
	const term: Term = {
		cityId,
		quarter: 0,
		affairs: { [Affair.ACTION]: CommonConfig.CHILD_MAX_ACTION_VAL },
		events: {},
		skills: [],
	};
	add(term, Affair.TREASURE_TIMES);
	// The base is shared out evenly and the remainder goes to the farm. With a base of 103 and
	// four affairs, each gets 25 and the farm 3 more.
	const share = Math.floor(base / CITY_AFFAIRS.length);
	for (const affair of CITY_AFFAIRS) add(term, affair, share);
	add(term, Affair.FARM, base % CITY_AFFAIRS.length);
	for (const [i, affair] of CITY_AFFAIRS.entries()) {
		// Each affair passes up to a third of the even share to the next one, and the last passes
		// to the first. What one loses another gains, so the total stays the same while the spread
		// varies.
		const moved = dice.whole(0, share / 3);
		add(term, affair, -moved);
		add(term, CITY_AFFAIRS[(i + 1) % CITY_AFFAIRS.length] ?? affair, moved);
	}
	return term;
}

cities.on(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_CHOOSE, (role, { pos, cityId }) => {
	const child = childAt(role, pos, Section.TEN);
	const career = careerOf(role, pos);
	// Checked against the stored offer, so a city that was not on offer is refused.
	if (!child || !career.offers.includes(cityId)) return undefined;
	child.stage = Section.ELEVEN;
	career.term = newTerm(role, cityId);
	return [
		status(pos, career.term),
		affairInfo(role, pos, career.term),
		reply(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE, { pos, cityId }),
	];
});

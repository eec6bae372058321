import { CommonConfig } from "#core/config/CommonConfig";
import { CHILD_CITY_ID } from "#core/enum/ChildEnum";
import {
	REQUIREMENT_TYPE as Affair,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { sum } from "#utils/sum";

// How children govern cities: what the screens and the server share. Prices are gold unless they say otherwise.

export const CITY_AFFAIRS = [
	Affair.SECURITY,
	Affair.BUSINESS,
	Affair.FARM,
	Affair.CITY_DEFENSE,
	Affair.MILITARY,
	Affair.NEWS,
] as const;

interface CityRank {
	/** The sum of its affairs when the term begins. */
	readonly base: number;
	/** Amber, sapphires and langya jade that each quarter takes. */
	readonly upkeep: readonly [number, number, number];
	/** The values at which an affair pays; its limit, once broken, rises from the third to the last. */
	readonly thresholds: readonly number[];
	/** What each of them adds to a growth, or to an attribute. */
	readonly growth: readonly number[];
	readonly attribute: readonly number[];
	/** The most prosperity with which it looks as at first, and as in its second stage. */
	readonly looks: readonly [number, number];
}

/** By the city's quality, from 1. */
const RANKS: readonly CityRank[] = [
	{
		base: 240,
		upkeep: [375, 150, 40],
		thresholds: [65, 150, 320, 370],
		growth: [0.02, 0.02, 0.03, 0.03],
		attribute: [1, 1, 1, 1],
		looks: [100, 300],
	},
	{
		base: 300,
		upkeep: [750, 300, 80],
		thresholds: [90, 215, 500, 575],
		growth: [0.03, 0.04, 0.04, 0.04],
		attribute: [1.5, 1.5, 1.5, 1.5],
		looks: [200, 400],
	},
	{
		base: 400,
		upkeep: [1125, 450, 120],
		thresholds: [120, 300, 700, 800],
		growth: [0.05, 0.05, 0.05, 0.05],
		attribute: [1.5, 1.5, 1.5, 2],
		looks: [300, 500],
	},
];

export const cityBase = (quality: number): number =>
	RANKS[quality - 1]?.base ?? 0;

/** The values at which an affair pays a bonus; the last one is its cap. */
export const getCityMaxGrowths = (quality: number): readonly number[] =>
	RANKS[quality - 1]?.thresholds ?? [];

const FEEDING_GROWTH: readonly number[] = [
	Affair.SECURITY,
	Affair.MILITARY,
	Affair.NEWS,
];

/** The bonus for each of those values. */
export const getChildAddValues = (
	affair: number,
	quality: number,
): readonly number[] =>
	RANKS[quality - 1]?.[
		FEEDING_GROWTH.includes(affair) ? "growth" : "attribute"
	] ?? [];

/** What the affair adds to the child at the end of the term. */
export function affairBonus(
	affair: number,
	value: number,
	quality: number,
): number {
	const steps = getCityMaxGrowths(quality).filter((step) => value >= step);
	const bonuses = getChildAddValues(affair, quality).slice(0, steps.length);
	// Sums of fractions may lie a hair below the whole cent.
	return Math.floor(Number((100 * sum(bonuses)).toFixed(6))) / 100;
}

/** The attribute that the affair raises, as a `REQUIREMENT_TYPE`. */
export const raisedBy = (affair: number): number =>
	affair + CommonConfig.CHILD_AFFAIRS_TYPE_DIFF;

/** The value that tells whether the affair's limit is broken, as a `REQUIREMENT_TYPE`. */
export const breakFlagOf = (affair: number): number => affair + 13;

/** The value at which the affair stops. */
export function affairLimit(quality: number, isBroken: boolean): number {
	return getCityMaxGrowths(quality)[isBroken ? 3 : 2] ?? 0;
}

/** How much breaking the limit raises it. */
export const breakMargin = (quality: number): number =>
	affairLimit(quality, true) - affairLimit(quality, false);

/** The next limit to break, after so many. */
export const breakPrice = (broken: number): number =>
	100 * Math.min(3, broken + 1);

/** The stage of the city's picture, from 1 to 3. */
export function cityLook(quality: number, prosperity: number): number {
	const looks = RANKS[quality - 1]?.looks ?? [];
	return 1 + looks.filter((most) => prosperity > most).length;
}

/** Points of the quarter that one work on an affair takes; without them it costs gold. */
export const WORK_POINTS = 2;
export const WORK_PRICE = 50;

/** A new quarter, once the free ones are used up. */
export const QUARTER_PRICE = 200;

const UPKEEP_KINDS = [Kind.AMBER, Kind.SAPPHIRE, Kind.LANGYA_JADE] as const;

/** What the next quarter takes of each kind of goods. */
export const quarterUpkeep = (quality: number) =>
	UPKEEP_KINDS.map((kind, i) => ({
		kind,
		amount: RANKS[quality - 1]?.upkeep[i] ?? 0,
	}));

/** What comes back when the child is called home. */
export const recallRefund = (quality: number, quarter: number) =>
	quarterUpkeep(quality).map(({ kind, amount }) => ({
		kind,
		amount: Math.trunc((amount * quarter * (19 - quarter)) / 100),
	}));

/** The kinds of digs in a city, as the request names them. */
export const CITY_DIG = { FREE: 0, FORCED: 1, GOLD: 2 } as const;

const DIG_THRESHOLD = 2000;

/** The digs that a governed city grants for the points that its affairs have gained. */
export function digsFor(points: number): { free: number; gold: number } {
	const beyond = points - DIG_THRESHOLD;
	const [free, gold] =
		beyond < 0
			? [points / 200, points / 500]
			: [10 + beyond / 300, 4 + beyond / 250];
	return { free: Math.trunc(free) || 0, gold: Math.trunc(gold) || 0 };
}

/** The next forced dig, after so many. */
export const forcedDigPrice = (done: number): number =>
	Math.min(500, 250 + 50 * done);

/** Achievements that only one city brings. */
const CITY_OF: Readonly<Record<number, number>> = {
	561: CHILD_CITY_ID.YE_CHENG,
	562: CHILD_CITY_ID.CHANG_AN,
	563: CHILD_CITY_ID.LUO_YANG,
};

/** The achievements that a term in the city can bring. */
export const achievementsOf = (cityId: number): readonly number[] =>
	CommonConfig.CHILD_ACHIEVE_IDS.filter(
		(id) => (CITY_OF[id] ?? cityId) === cityId,
	);

/** Those that the end of a term brings, after the events that were met. */
export const achievementsWon = (
	cityId: number,
	hasMet: (event: number) => boolean,
): readonly number[] =>
	CommonConfig.CHILD_ACHIEVE_IDS.filter(
		(id) => hasMet(id) || CITY_OF[id] === cityId,
	);

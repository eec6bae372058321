import { CHILD_SEX_TYPE } from "#core/enum/ChildEnum";
import { REQUIREMENT_TYPE as Affair } from "#core/enum/TypeEnum";

// The children's rules that the screens and the server share. Prices are gold before discounts.

export const FREE_TRAININGS = 30;
export const TEACHER_PRICE = 20;
export const PROJECT_REFRESH_PRICE = 20;
export const RESTUDY_PRICE = 200;
/** In characters. */
export const LONGEST_CHILD_NAME = 6;

/** The next training, after so many today. */
export const trainingPrice = (done: number): number =>
	done < FREE_TRAININGS
		? 0
		: Math.min(50, 10 * (Math.floor((done - FREE_TRAININGS) / 12) + 2));

/** The generals that a child can become. */
export const looksOf = (sex: number): readonly number[] =>
	sex === CHILD_SEX_TYPE.FEMALE
		? [8101, 8111, 8121, 8131]
		: [8001, 8011, 8021, 8031];

export const CITY_AFFAIRS = [
	Affair.SECURITY,
	Affair.BUSINESS,
	Affair.FARM,
	Affair.CITY_DEFENSE,
	Affair.MILITARY,
	Affair.NEWS,
] as const;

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

/** By the city's quality, from 1: where an affair pays, and what it then adds to a growth or to an attribute. */
const CITY_STEPS = [
	{
		thresholds: [65, 150, 320, 370],
		growth: [0.02, 0.02, 0.03, 0.03],
		attribute: [1, 1, 1, 1],
	},
	{
		thresholds: [90, 215, 500, 575],
		growth: [0.03, 0.04, 0.04, 0.04],
		attribute: [1.5, 1.5, 1.5, 1.5],
	},
	{
		thresholds: [120, 300, 700, 800],
		growth: [0.05, 0.05, 0.05, 0.05],
		attribute: [1.5, 1.5, 1.5, 2],
	},
];
const FEEDING_GROWTH: readonly number[] = [
	Affair.SECURITY,
	Affair.MILITARY,
	Affair.NEWS,
];

/** The values at which an affair pays a bonus; the last one is its cap. */
export const getCityMaxGrowths = (quality: number): readonly number[] =>
	CITY_STEPS[quality - 1]?.thresholds ?? [];

/** The bonus for each of those values. */
export const getChildAddValues = (
	affair: number,
	quality: number,
): readonly number[] =>
	CITY_STEPS[quality - 1]?.[
		FEEDING_GROWTH.includes(affair) ? "growth" : "attribute"
	] ?? [];

/** A growth as it is shown: rounded to two decimals and cut to one. */
export const shownGrowth = (growth: number): number =>
	Math.trunc(Math.round(growth * 100) / 10) / 10;

import { INTENSIFY_JADE_LV } from "#core/enum/ItemEnum";

const { BEGIN_LV, CHANGE_LV } = INTENSIFY_JADE_LV;

/** From this quality on, roles of a high level pay less silver. */
const DISCOUNT_QUALITY = 7;
const DISCOUNTS = [
	[300, 0.9],
	[BEGIN_LV, 0.95],
] as const;
/** From this quality on, demoting returns only a part of the jade. */
const FINE_QUALITY = 6;
const FINE_REFUND = 0.8;

/** What the price of strengthening an item depends on. */
export interface Pricing {
	readonly quality: number;
	/** What a level adds to the main attribute. */
	readonly increase: number;
	/** Of the item's type. */
	readonly costCoefficient: number;
	/** Of the item's quality; without it there is no price. */
	readonly coef: number | undefined;
	readonly roleLevel: number;
}

/** Silver and orange jade. */
export interface Price {
	readonly coin: number;
	readonly jade: number;
}

/** Silver for the step from this level to the next; NaN when the tables give no price. */
function coinCost(pricing: Pricing, level: number): number {
	const { quality, increase, costCoefficient, roleLevel } = pricing;
	const { coef = Number.NaN } = pricing;
	const growth = 0.22 + level * level * 0.00167;
	let cost =
		increase * costCoefficient * level * growth * coef * 0.00167 +
		5 * level +
		3 * increase;
	if (level >= BEGIN_LV) cost *= 2;
	if (quality >= DISCOUNT_QUALITY)
		cost *= DISCOUNTS.find(([from]) => roleLevel >= from)?.[1] ?? 1;
	return Math.floor(cost);
}

/** Orange jade for the step from this level to the next. */
function jadeCost(level: number): number {
	if (level >= CHANGE_LV) return level + 1;
	return level < BEGIN_LV ? 0 : 40 * Math.ceil((level + 1 - BEGIN_LV) / 10);
}

/** Orange jade for all steps between two levels. */
export function jadeBetween(from: number, to: number): number {
	let jade = 0;
	for (let level = from; level < to; level++) jade += jadeCost(level);
	return jade;
}

/** What strengthening from one level to a higher one costs. */
export function upgradeCost(pricing: Pricing, from: number, to: number): Price {
	let coin = 0;
	for (let level = from; level < to; level++) coin += coinCost(pricing, level);
	return { coin, jade: jadeBetween(from, to) };
}

/** What demoting from one level to a lower one returns. */
export function demotionRefund(
	pricing: Pricing,
	from: number,
	to: number,
): Price {
	const { coin, jade } = upgradeCost(pricing, Math.max(1, to), from);
	const share = pricing.quality >= FINE_QUALITY ? FINE_REFUND : 1;
	return { coin, jade: Math.floor(jade * share) };
}

/** How many levels the purse pays for, up to a cap. */
export function affordableLevels(
	pricing: Pricing,
	from: number,
	cap: number,
	purse: Price,
): number {
	let { coin, jade } = purse;
	let level = from;
	for (; level < cap; level++) {
		coin -= coinCost(pricing, level);
		jade -= jadeCost(level);
		if (!(coin >= 0 && jade >= 0)) break;
	}
	return level - from;
}

import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { MathUtil } from "#utils/MathUtil";

export const MOST_CELLS = 400;
/** Warehouse cells up to this number are earned by time online. */
export const EARNED_CELLS = 50;
const CHEAP_CELLS = 200;

/** Gold for the next cell of a warehouse that has so many. */
export const cellPrice = (cells: number): number =>
	cells < CHEAP_CELLS ? 10 : 50;

/** Seconds online that earn the cell with this id. */
export const cellSeconds = (id: number): number =>
	60 * Math.min(5 + id * (id - 1), 720);

/** Goods of which the shop sells its amount once for every level of the role. */
export const SHOP_GOODS_BY_LEVEL: readonly number[] = [
	Kind.COIN,
	Kind.FOOD,
	Kind.MILITARY,
];

/** Gold for a new offer of the shop, after so many were bought. */
export const refreshPrice = (bought: number): number =>
	Math.min(10 * (bought + 1), 100);

/** `discount` is the fraction taken off. */
export const discountedPrice = (price: number, discount: number): number =>
	MathUtil.cut((1 - discount) * price);

/** Seconds of the day at which the shop has a new offer; the last one is tomorrow's first. */
const RENEWALS = [34_230, 45_030, 68_430, 120_630];

export function secondsToRenewal(date = clock.serverDate): number {
	const now =
		3600 * date.getHours() + 60 * date.getMinutes() + date.getSeconds();
	return (RENEWALS.find((point) => point > now) ?? now) - now;
}

/** The role's level from which keepsakes are merged into their general. */
export const TOKEN_MERGE_LEVEL = 230;

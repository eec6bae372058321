import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { MathUtil } from "#utils/MathUtil";
import { text } from "../../../content/activities/DISCOUNTS.json";
import type { Role } from "../../Role";
import { roundOf } from "./schedule";

const percentages: Readonly<Record<number, number>> = text;

/** The factor of the role's prices of a `DISCOUNT_TYPE` now; 1 without a discount. */
export function discountOf(role: Role, kind: number): number {
	const runs = roundOf(ACTIVITY_TYPE.DISCOUNTS, role) !== undefined;
	return runs ? (percentages[kind] ?? 100) / 100 : 1;
}

/** A price in gold as the role pays it, cut to a whole number. */
export const discounted = (role: Role, price: number, kind: number): number =>
	MathUtil.cut(price * discountOf(role, kind));

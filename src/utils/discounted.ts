import type { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";

/** A price in gold as the role pays it, cut to a whole number. */
export const discounted = (price: number, kind: DISCOUNT_TYPE): number =>
	Math.trunc(price * app.role.getDiscountById(kind));

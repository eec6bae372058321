import type { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { MathUtil } from "./MathUtil";

/** A price in gold as the role pays it, cut to a whole number. */
export const discounted = (price: number, kind: DISCOUNT_TYPE): number =>
	MathUtil.cut(price * app.role.getDiscountById(kind));

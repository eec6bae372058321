/*
 * Checks that `cut` drops real fractions, 3.5 to 3, but forgives binary rounding errors.
 */
import { expect, test } from "vitest";
import { MathUtil } from "./MathUtil";

test.each([
	[680, 0.7, 476],
	[100, 0.07, 7],
	[5, 0.7, 3],
	[999, 1, 999],
])("%i at a factor of %d is cut to %i", (price, factor, cut) => {
	expect(MathUtil.cut(price * factor)).toBe(cut);
});

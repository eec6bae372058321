/*
 * Pins silver and jade prices around the levels and qualities at which the formulas change.
 */
import { expect, test } from "vitest";
import { demotionRefund, jadeBetween, upgradeCost } from "./intensifyCost";

const pricing = (quality: number, roleLevel = 250) => ({
	quality,
	increase: 10,
	costCoefficient: 1,
	coef: 1,
	roleLevel,
});

// Discounts apply before rounding down: 0.95 of 2507.69 gives 2382, whereas 0.95 of 2507 would
// give 2381.
test.each([
	[5, 250, 100, 558, 0],
	[5, 250, 200, 2507, 40],
	[7, 250, 200, 2382, 40],
	[7, 300, 200, 2256, 40],
])(
	"quality %i costs a role of %i at level %i",
	(quality, role, level, coin, jade) => {
		expect(upgradeCost(pricing(quality, role), level, level + 1)).toEqual({
			coin,
			jade,
		});
	},
);

// From 259 the step takes 240, from 260 it takes 261, together 501.
test.each([
	[199, 201, 40],
	[259, 261, 501],
	[250, 270, 5055],
	[270, 250, 0],
])("the levels from %i to %i take %i jade", (from, to, jade) => {
	expect(jadeBetween(from, to)).toBe(jade);
});

test("fine items return only a part of their jade", () => {
	const jade = (quality: number) =>
		demotionRefund(pricing(quality), 201, 200).jade;
	expect([jade(5), jade(6)]).toEqual([40, 32]);
});

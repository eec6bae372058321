/*
 * Checks digs, recall refunds and affair bonuses at their thresholds and roundings, against the
 * real rank table.
 */
import { expect, it } from "vitest";
import { REQUIREMENT_TYPE as Affair } from "#core/enum/TypeEnum";
import { affairBonus, digsFor, recallRefund } from "./childCityRules";

// Truncating -150 / 200 gives -0, which toEqual tells apart from 0.
it.each([
	[-150, 0, 0],
	[1999, 9, 3],
	[2000, 10, 4],
	[2299, 10, 5],
	[2300, 11, 5],
])(
	"grants for %i points of affairs %i free and %i gold digs",
	(points, free, gold) => {
		expect(digsFor(points)).toEqual({ free, gold });
	},
);

// Quarter 7 returns 7 * 12 = 84 percent: 120 jade gives 100.8, cut to 100.
it.each([
	[1, 1, [67, 27, 7]],
	[2, 4, [450, 180, 48]],
	[3, 7, [945, 378, 100]],
])(
	"gives back to a city of quality %i in quarter %i",
	(quality, quarter, amounts) => {
		expect(recallRefund(quality, quarter).map((one) => one.amount)).toEqual(
			amounts,
		);
	},
);

it("adds up the steps that an affair has reached", () => {
	expect(
		[64, 65, 200, 370].map((value) => affairBonus(Affair.SECURITY, value, 1)),
	).toEqual([0, 0.02, 0.04, 0.1]);
	// Farm adds attribute steps, not growth: 1.5 + 1.5 + 1.5 + 2.
	expect(affairBonus(Affair.FARM, 800, 3)).toBe(6.5);
});

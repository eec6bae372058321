/*
 * Checks land yields and legion technology prices against fixed numbers, with rates taken from
 * `landRate`.
 */
import { expect, it } from "vitest";
import { LEGION_TECH, LEGION_TECHNOLOGY_TYPE } from "#core/enum/LegionEnum";
import { RedLandType } from "#core/enum/NewWorldEnum";
import { landRate, landYield, legionTechCost } from "./seasonRules";

// A small land at level 210 gives 360 + 12,810 + 26,671.68 silver, cut to 39,841.
it.each([
	[RedLandType.SMALL, 1, 39_841, 167_400],
	[RedLandType.HUGE, landRate(1, true), 59_762, 251_100],
	[RedLandType.BIG, landRate(5, true), 86_058, 361_584],
	[RedLandType.BIG, landRate(5, false), 68_846, 289_267],
	[RedLandType.BIG, landRate(1, false), 0, 0],
])(
	"gives a land of kind %i at rate %d its yield",
	(type, rate, silver, food) => {
		expect(landYield(type, 210, rate)).toEqual({ silver, food });
	},
);

// Below level 100 the power of 1.07 is a fraction: level 1 gives about 1.23, cut to 1.
it.each([
	[LEGION_TECH.SEA_TECH, 10, 6000],
	[LEGION_TECH.LEGION_LVL, 30, 136_400],
	[52, 1, 1],
	[52, 110, 1967],
	[52, 200, 867_716],
])("prices legion technology %i at level %i", (ident, level, cost) => {
	expect(
		legionTechCost(
			{ ident, type: LEGION_TECHNOLOGY_TYPE.TYPE, Cost: [] },
			level,
		),
	).toBe(cost);
});

import { CommonConfig } from "#core/config/CommonConfig";
import {
	GENERAL_DIRLL_TYPE,
	InsightStyleEnum as Style,
} from "#core/enum/GeneralEnum";
import { SUPREMACY_FUNTION_TYPE as Gate } from "#core/enum/SupremacyEnum";
import {
	FEAST_COST_TYPE,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { MathUtil } from "#utils/MathUtil";

// Drill

export const FIRST_DRILL_SLOTS = 2;

/** Gold for one more drill slot. */
export const drillSlotPrice = (slots: number) =>
	50 * Math.max(0, slots - FIRST_DRILL_SLOTS);

/** The hardest drill that a role's VIP level or its own level allows. */
export function drillTypeOf(vip: number, level: number): GENERAL_DIRLL_TYPE {
	const reached = (limits: readonly number[], value: number) =>
		limits.filter((limit) => value >= limit).length;
	return Math.max(
		GENERAL_DIRLL_TYPE.TYPE_1,
		reached(CommonConfig.DRILL_VIP_LIMIT, vip),
		reached(CommonConfig.DRILL_LVL_LIMIT, level),
	) as GENERAL_DIRLL_TYPE;
}

/** The experience that a general lacks for so many more levels; a level takes `rate` × its square. */
export function missingExp(
	{ level, exp }: { level: number; exp: number },
	levels: number,
	rate: number,
): number {
	let total = 0;
	for (let at = level; at < level + levels; at++) total += at * at * rate;
	return Math.max(0, total - exp);
}

/** Gold for the next sudden flight: one more each time, up to a limit. */
export const goldFlightPrice = (paid: number, limit: number, discount = 1) =>
	MathUtil.cut(Math.min(paid + 1, limit) * discount);

// Feast

/** From this command level on, feasts are senior ones. */
export const SENIOR_FEAST_LEVEL = 200;

/** What an ordinary feast serves: so many `units` give so much `exp`. */
export const FEAST_FOODS = [
	{ type: FEAST_COST_TYPE.BUN, kind: Kind.BUN, units: 1, exp: 3 },
	{ type: FEAST_COST_TYPE.MEAT, kind: Kind.MEAT, units: 1, exp: 9 },
	{ type: FEAST_COST_TYPE.WINE, kind: Kind.WINE, units: 1, exp: 25 },
	{ type: FEAST_COST_TYPE.SILVER_COINS, kind: Kind.COIN, units: 70, exp: 1 },
	{
		type: FEAST_COST_TYPE.REWARD_ORDER,
		kind: Kind.KAOSHANG,
		units: 1,
		exp: 10,
	},
] as const;
export type FeastFood = (typeof FEAST_FOODS)[number];

/** How much of the food gives at least this experience. */
export const servingsFor = (food: FeastFood, exp: number) =>
	Math.ceil(exp / food.exp) * food.units;

// Insight

/** In the order of every list. `name` is the field of the General table that holds the cost. */
export const INSIGHT_MATERIALS = [
	{ name: "bun", style: Style.BUN, kind: Kind.BUN },
	{ name: "meat", style: Style.MEAT, kind: Kind.MEAT },
	{ name: "wine", style: Style.WINE, kind: Kind.WINE },
	{ name: "pearl", style: Style.PEARL, kind: Kind.PEARL },
	{ name: "jade", style: Style.JADE, kind: Kind.JADE },
	{ name: "censer", style: Style.CENSER, kind: Kind.CENSER },
	{ name: "amber", style: Style.AMBER, kind: Kind.AMBER },
	{ name: "sapphire", style: Style.SAPPHIRE, kind: Kind.SAPPHIRE },
	{ name: "langyaJade", style: Style.LANGYA_JADE, kind: Kind.LANGYA_JADE },
	{ name: "snowLotus", style: Style.SNOWLOTUS, kind: Kind.SNOW_LOTUS },
	{ name: "ganoderma", style: Style.GANODERMA, kind: Kind.GANODERMA },
	{
		name: "polygonumMultiflorum",
		style: Style.POLYGONUMMULTIFLORUM,
		kind: Kind.POLYGONUM_MULTIFLORUM,
	},
	{ name: "blueLotus", style: Style.BLUELOTUS, kind: Kind.BLUELOTUS },
	{ name: "flatPeach", style: Style.FLATPEACH, kind: Kind.FLATPEACH },
	{ name: "ginsengFruit", style: Style.GINSENGFRUIT, kind: Kind.GINSENGFRUIT },
] as const;
export type InsightMaterialName = (typeof INSIGHT_MATERIALS)[number]["name"];

/** The materials that promote a general of this row. */
export const insightCosts = (
	row: Readonly<Partial<Record<InsightMaterialName, number>>>,
) =>
	INSIGHT_MATERIALS.map((material) => ({
		...material,
		cost: Number(row[material.name]),
	})).filter(({ cost }) => cost > 0);

/** The quality that follows; generals skip the fourth. */
export const qualityAfter = (quality: number) =>
	quality === 3 ? 5 : quality + 1;

/** By the quality that the insight leads to. */
export const INSIGHT_GATES: Readonly<Record<number, Gate>> = {
	2: Gate.INSIGHT_BLUE,
	3: Gate.INSIGHT_GREEN,
	5: Gate.INSIGHT_RED,
	6: Gate.INSIGHT_PURPLE,
	7: Gate.INSIGHT_ORANGE,
};

// Appointment stage

export const MAX_TOP_GENERAL = 5;
export const TOP_STAGE_LEVEL = 10;

/** Gold that ends the rest of a position: one for every ten minutes begun. */
export const restPrice = (seconds: number) => Math.ceil(seconds / 600);

import { ACTIVITY_TYPE as Type } from "#core/enum/TypeEnum";

/** From this level on a role hears of activities at all. */
export const FIRST_LEVEL = 20;

/** Activities of the colourful window in its order, with the level that each asks for. */
export const COLOURFUL: ReadonlyMap<number, number> = new Map<number, number>([
	[Type.SEVENSTAR_BOX, 20],
	[Type.DAILYRECHARGE, 20],
	[Type.SUCCESSIVE_RECHARGE, 20],
	[Type.HUANG_CRUSADE, 0],
	[Type.INVEST_MONEY, 20],
	[Type.SUPPRESS, 0],
	[Type.STEP, 20],
	[Type.REBATE_SHOP, 40],
	[Type.KIT, 0],
	[Type.CHEATING_BOAT, 100],
	[Type.SEVENSTAR_SPIN, 20],
	[Type.SUCCESSIVE_RECHARGE_NEW, 20],
	[Type.FIRST_PAY_DOUBLE_REWARD, 20],
	[Type.LATERN, 100],
	[Type.SACRIFICE, 250],
]);

/** Those that ask for a payment. */
export const PAID: ReadonlySet<number> = new Set<number>([
	Type.DAILYRECHARGE,
	Type.SUCCESSIVE_RECHARGE,
	Type.SUCCESSIVE_RECHARGE_NEW,
]);

/** Activities of the common window, in its order. */
export const COMMON: readonly number[] = [
	Type.ACCUMULATE,
	Type.FESTIVAL,
	Type.MAIN_CITY_LEVEL,
	Type.LOGIN_REWARD,
	Type.TOWER_RANK,
	Type.DISCOUNTS,
	Type.EXCHANGE_ACTIVITY_NEW,
	Type.CONSUME_NEW,
	Type.EX_DROP,
	Type.PAY,
	Type.EPIPHANY,
	Type.GENERAL_DECOMPOSE_DISCOUNT,
	Type.TIMING_SALARY,
];

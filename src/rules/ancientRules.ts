import { CommonConfig } from "#core/config/CommonConfig";
import type { AncientTradeRow } from "#static_data/Tables";

/** Rules of the ancient city that the screens and the sandbox share. Prices are gold. */

export const ANCIENT_LEVEL = CommonConfig.EXPLORE_SECRETS_OPEN_LEVEL;
/** The last ordinary layer; the secret room is the next one. */
export const LAST_LAYER = 6;
export const MERCHANTS_A_DAY = 5;
export const SWEEP_FEE = 5;
export const REPAIR_PRICE = 5;
/** For which a series takes the secret room's goods a second time. */
export const SECRET_PRICE = 10;
export const BRIBE_PRICE = 20;
export const INSPIRE_PRICE = 1;
/** The rate of the final reward that the small raise brings, and the highest. */
export const SMALL_RATE = 2;
export const TOP_RATE = 5;

export const Raise = { BIG: 0, SMALL: 1 } as const;
export type Raise = (typeof Raise)[keyof typeof Raise];

export const SweepKind = { SWEEP: 0, ONE_KEY: 1 } as const;
export type SweepKind = (typeof SweepKind)[keyof typeof SweepKind];

export const FirstPass = { UNEARNED: 0, WAITING: 1, DRAWN: 2 } as const;

export const freeExplorations = (vip: number): number =>
	3 + [5, 12, 14].filter((level) => vip >= level).length;

export const buyableExplorations = (vip: number): number => 5 + 2 * vip;

export const explorationPrice = (bought: number): number =>
	10 + 5 * Math.min(2, Math.floor(bought / 5));

export const detourPrice = (detours: number): number => 20 + 10 * detours;

export const attackAgainPrice = (paidBefore: number): number =>
	5 * (paidBefore + 1);

/** What so many units of a merchant's good cost. */
export const tradePrice = (good: AncientTradeRow, units: number): number =>
	(good.cost * units) / good.exchange;

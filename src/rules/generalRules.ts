import { CommonConfig } from "#core/config/CommonConfig";
import { MathUtil } from "#utils/MathUtil";

/** The general who goes with every new role, and the one who waits to be recruited. */
export const COMPANION = 519;
export const FIRST_RECRUIT = 5;

/** A general is first reborn at this level, and again after every so many more. */
export const FIRST_REINCARNATION = 60;
export const LEVELS_A_REINCARNATION = 5;

/** The most reincarnations that a level allows. */
export const reincarnationsAt = (level: number) =>
	Math.max(
		0,
		Math.trunc((level - FIRST_REINCARNATION) / LEVELS_A_REINCARNATION + 1),
	);

/** The lowest officer rank that may buy room for more generals. */
const SLOT_RANK = 99;
const SLOTS_A_PURCHASE = 10;
/** Gold by the present maximum. */
const SLOT_PRICES: Readonly<Record<number, number>> = {
	10: 1000,
	20: 1000,
	30: 3000,
	40: 5000,
};

export const maySlotBeBought = (rank = 0) => rank >= SLOT_RANK;

export const slotPrice = (most: number) => SLOT_PRICES[most] ?? 0;

/** A purchase fills the maximum up to the next ten. */
export const slotsAfterPurchase = (most: number) =>
	Math.min(
		CommonConfig.MAX_GENERAL_POS_COUNT,
		(Math.floor(most / SLOTS_A_PURCHASE) + 1) * SLOTS_A_PURCHASE,
	);

/** What a transfer of soldiers asks for. */
export interface TransferRule {
	readonly level: number;
	readonly reincarnations: number;
	readonly floors: number;
	readonly money: number;
}

/** By the present level of the soldiers. */
export const TRANSFER_RULES: readonly TransferRule[] = [
	{ level: 20, reincarnations: 0, floors: 0, money: 0 },
	{ level: 40, reincarnations: 0, floors: 0, money: 0 },
	{ level: 0, reincarnations: 10, floors: 40, money: 1000 },
	{ level: 0, reincarnations: 20, floors: 140, money: 6000 },
];

/** Gold more for a rebuild that leaves a locked soldier alone. */
const LOCK_PRICE = 80;

/** Gold for the next rebuild of soldiers. */
export function rebuildPrice(
	{ free, paid }: { free: number; paid: number },
	isLocked: boolean,
	discount: number,
): number {
	const price = free > 0 ? 0 : Math.min(20, 5 * (paid + 1));
	return MathUtil.cut(price * discount) + (isLocked ? LOCK_PRICE : 0);
}

/** Whether a role may lock a soldier against rebuilds. */
export const mayLockSoldier = (vip: number, cityLevel: number) =>
	vip >= 8 || cityLevel >= 200;

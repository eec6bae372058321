/**
 * Gives the number codes of the ancient city: modes, rewards, exchanges, opponents, shops,
 * purchases and silk choices. Each object has a type of the same name, the union of its values, so
 * a new entry widens the type by itself.
 */
export const AncientMode = {
	NORMAL: 0,
	AUTO: 1,
	ONKEY: 2,
} as const;
export type AncientMode = (typeof AncientMode)[keyof typeof AncientMode];

export const AncientRewardType = {
	ESCAPE: 0,
	FINAL: 1,
	FIND: 2,
	CHALLENGE: 3,
	CUR: 4,
} as const;
export type AncientRewardType =
	(typeof AncientRewardType)[keyof typeof AncientRewardType];

export const AncientExChangeType = {
	JADE: 0,
	GOLD: 1,
} as const;
export type AncientExChangeType =
	(typeof AncientExChangeType)[keyof typeof AncientExChangeType];

export const AncientBattleType = {
	NPC: 0,
	PLAYER: 1,
} as const;
export type AncientBattleType =
	(typeof AncientBattleType)[keyof typeof AncientBattleType];

/**
 * Shifted by one against AncientExChangeType, because 0 means no shop here: gold is 2 here but 1
 * there. The compiler accepts an exchange code as a shop code, since 0 and 1 belong to both.
 */
export const AncientShopType = {
	NONE: 0,
	JADE: 1,
	GOLD: 2,
} as const;
export type AncientShopType =
	(typeof AncientShopType)[keyof typeof AncientShopType];

/**
 * The first strategy is 0, so a truth test would take it for a missing one.
 */
export const BuyStrategy = {
	BUY_TIMES: 0,
	ENTER_SECRET: 1,
	BUY_SECRET: 2,
	AGREE_CHALLENGE: 3,
	BUY_JADE_MERCHANT: 4,
	BUY_GOLD_MERCHANT: 5,
} as const;
export type BuyStrategy = (typeof BuyStrategy)[keyof typeof BuyStrategy];

/**
 * Codes, not amounts: ONCE20 is 1 and ONCE100 is 2.
 */
export const SilkStrategy = {
	NEVER: 0,
	ONCE20: 1,
	ONCE100: 2,
	ALWAYS: 3,
} as const;
export type SilkStrategy = (typeof SilkStrategy)[keyof typeof SilkStrategy];

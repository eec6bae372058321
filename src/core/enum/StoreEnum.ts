/**
 * Numbers inheritance modes, quantity-window purposes and resource kinds.
 */
export const InheritType = {
	DEMOTION: 0,
	INHERIT: 1,
} as const;
export type InheritType = (typeof InheritType)[keyof typeof InheritType];

/** What the quantity window is opened for; only compared. */
export const OpTypeEnum = {
	SALE: 1,
	OPEN: 2,
} as const;
export type OpTypeEnum = (typeof OpTypeEnum)[keyof typeof OpTypeEnum];

/**
 * Runs from 0 to 21 without gaps, and FLAG is 0, so a truthiness test would treat it as missing.
 * Append new kinds, because inserting one shifts the numbers after it.
 */
export const ResourceTypeEnum = {
	FLAG: 0,
	LIMIT_TIME: 1,
	TOWER: 2,
	JADE: 3,
	EPIPHANY: 4,
	REINFORCE: 5,
	CITY_FIGHT: 6,
	QUNXIONG: 7,
	SEAPORT: 8,
	RECAST: 9,
	ARENA: 10,
	SKILL_BOOK: 11,
	CASH_GIFT: 12,
	STONE: 13,
	SUPER_GENERAL: 14,
	TOKEN: 15,
	ELITE_FORCE: 16,
	MILITARY_BOOK: 17,
	RED_CONFIDANT_FAMOUS: 18,
	GENERAL_SEAL_BREACH: 19,
	FORAGE: 20,
	SOULJADE: 21,
} as const;
export type ResourceTypeEnum =
	(typeof ResourceTypeEnum)[keyof typeof ResourceTypeEnum];

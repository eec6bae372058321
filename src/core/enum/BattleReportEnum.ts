/*
 * Lists the codes by which battle reports are told apart and their actions read, and the reward
 * kinds that a result displays. The code groups are numbered independently of each other, so a
 * number has a meaning only together with its group. The reward set takes plain numbers, so a kind
 * can be looked up without a cast, and one that isn't listed gives false.
 */
import { REWARD_GOODS_TYPE as Kind } from "./TypeEnum";

/**
 * PVE and PVP codes are mixed, as with 5 (PVP), 6 (PVE) and 7 (PVP), so no range separates them;
 * list the codes wanted.
 */
export const ReportFieldTypeEnum = {
	PVE: 1,
	PVP: 2,
	PVP_CONQUER: 3,
	PVP_OCCUPY_RES: 4,
	PVP_CROPS_PERSON: 5,
	PVE_ASTROLOGY: 6,
	PVP_SHIP_UNDEFINE: 7,
	PVE_SHIP_UNDEFINE: 8,
	PVE_KNIGHT_TOWER: 9,
	PVE_ELITE: 10,
	PVP_TRAVEL: 11,
	PVP_WORLD_CITY_RES: 12,
	PVP_WORLD_CITY_BATTLE: 13,
	PVE_ANCIENT_CITY: 14,
	PVE_SCOURGE: 15,
	PVP_ATHLETICS: 16,
	PVP_CORPS: 17,
	PVP_PLUNDER: 18,
	PVP_CROSS_INS: 19,
	PVE_WORLD_BOSS: 20,
	PVE_TRIALS_TOWER: 21,
	PVP_SEA_ROB: 22,
} as const;
export type ReportFieldTypeEnum =
	(typeof ReportFieldTypeEnum)[keyof typeof ReportFieldTypeEnum];

/**
 * A separate numbering from the field types: PLUNDER is 4 here, while PVP_PLUNDER above is 18.
 */
export const ReportBattleTypeEnum = {
	CONQUER: 0,
	ATTACK: 1,
	FARMLAND: 2,
	SILVER: 3,
	PLUNDER: 4,
} as const;
export type ReportBattleTypeEnum =
	(typeof ReportBattleTypeEnum)[keyof typeof ReportBattleTypeEnum];

export const BattleReportVersionEnum = {
	V_107: 107,
	V_110: 110,
} as const;
export type BattleReportVersionEnum =
	(typeof BattleReportVersionEnum)[keyof typeof BattleReportVersionEnum];

/**
 * The codes skip 6, so they can't serve as positions in a list without a gap.
 */
export const BattleActionType = {
	ACTION_TYPE_ATK: 1,
	ACTION_TYPE_HURT: 2,
	ACTION_TYPE_BUFF: 3,
	ACTION_TYPE_MORALE: 4,
	ACTION_TYPE_RELIVE: 5,
	ACTION_TYPE_ANIMATION: 7,
	ACTION_TYPE_BUFF2: 8,
} as const;
export type BattleActionType =
	(typeof BattleActionType)[keyof typeof BattleActionType];

/** Kinds of rewards that the result of a battle shows. */
export const REWARDS_SHOWN: ReadonlySet<number> = new Set([
	Kind.MILITARY,
	Kind.EQUIPMENT,
	Kind.WEAPON,
	Kind.MATERIAL,
	Kind.REINFORCED,
	Kind.SEAFOOD,
	Kind.DRAWING,
	Kind.ORANGE_JADE,
]);

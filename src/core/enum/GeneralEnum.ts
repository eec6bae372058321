/**
 * Numbers the attributes, kinds, avatars, posts and seals of generals, along with the results of
 * operations on them. Many sets give 0 to a real choice, such as EXP here or BUN among the insight
 * styles, while others keep it for NONE. Check the set before using a truthiness test.
 */
export const GeneralUpdateEnum = {
	EXP: 0,
	LEVEL: 1,
	LEADER: 2,
	ATTACK: 3,
	MENTALITY: 4,
	CURRENT_SOLDIER_NUM: 5,
	MAX_SOLDIER_NUM: 6,
	BATTLE_SOLDIER: 7,
	NAVY_EXP: 8,
	NAVY_LVL: 9,
} as const;
export type GeneralUpdateEnum =
	(typeof GeneralUpdateEnum)[keyof typeof GeneralUpdateEnum];

export const GeneralTypeEnum = {
	NONE: 0,
	INIT_GENERAL: 1,
	PRESTIGE_GENERAL: 2,
	OTHER_GENERAL: 3,
	CAN_RECRUIT_GENERAL: 4,
	TOWER_GENERAL: 5,
	BOY_GENERAL: 6,
	GIRL_GENERAL: 7,
	TERVAN_GENERAL: 8,
} as const;
export type GeneralTypeEnum =
	(typeof GeneralTypeEnum)[keyof typeof GeneralTypeEnum];

/**
 * IMG_COUNT equals the number of entries before it, 0 to 6. A kind added at the end takes 7 and
 * moves IMG_COUNT to 8; the union admits IMG_COUNT too, so the compiler does not reject it as a
 * kind.
 */
export const GeneralAvatarTypeEnum = {
	NONE_TYPE: 0,
	INIT_GENERAL: 1,
	GREEN_GENERAL: 2,
	CHALLENGE_CUP_CHAMPION: 3,
	ONCE_A_KING: 4,
	BUY_IMG: 5,
	CHEST_IMG: 6,
	IMG_COUNT: 7,
} as const;
export type GeneralAvatarTypeEnum =
	(typeof GeneralAvatarTypeEnum)[keyof typeof GeneralAvatarTypeEnum];

export const InsightStyleEnum = {
	BUN: 0,
	MEAT: 1,
	WINE: 2,
	PEARL: 3,
	JADE: 4,
	CENSER: 5,
	AMBER: 6,
	SAPPHIRE: 7,
	LANGYA_JADE: 8,
	SNOWLOTUS: 9,
	GANODERMA: 10,
	POLYGONUMMULTIFLORUM: 11,
	BLUELOTUS: 12,
	FLATPEACH: 13,
	GINSENGFRUIT: 14,
} as const;
export type InsightStyleEnum =
	(typeof InsightStyleEnum)[keyof typeof InsightStyleEnum];

export const GeneralAppointStageEnum = {
	SUCCESS: 0,
	ITEM_NOT_ENOUGH: 1,
} as const;
export type GeneralAppointStageEnum =
	(typeof GeneralAppointStageEnum)[keyof typeof GeneralAppointStageEnum];

export const GENERAL_DIRLL_TYPE = {
	NONE: 0,
	TYPE_1: 1,
	TYPE_2: 2,
	TYPE_3: 3,
	TYPE_4: 4,
	TYPE_5: 5,
} as const;
export type GENERAL_DIRLL_TYPE =
	(typeof GENERAL_DIRLL_TYPE)[keyof typeof GENERAL_DIRLL_TYPE];

export const GENERAL_SOLDIER = {
	SOLDIER: 0,
	SOLDIER_SKIN: 1,
	SOLDIER_SKIN_BOX: 2,
	SOLDIER_TROOPS: 3,
} as const;
export type GENERAL_SOLDIER =
	(typeof GENERAL_SOLDIER)[keyof typeof GENERAL_SOLDIER];

/**
 * Even numbers are successes and odd ones failures, with 0 and 1 for up and 2 and 3 for down.
 * DOWN_SUCC, 2, is thus a success although it is not 0.
 */
export const FormationChangeResult = {
	UP_SUCC: 0,
	UP_FAIL: 1,
	DOWN_SUCC: 2,
	DOWN_FAIL: 3,
} as const;
export type FormationChangeResult =
	(typeof FormationChangeResult)[keyof typeof FormationChangeResult];

export const GeneralPosTypeEnum = {
	NONE: 0,
	GENERAL: 1,
	ADVISER: 2,
} as const;
export type GeneralPosTypeEnum =
	(typeof GeneralPosTypeEnum)[keyof typeof GeneralPosTypeEnum];

/**
 * GESTE takes 0, so NONE is -1. As -1 is truthy, compare with NONE explicitly.
 */
export const SUDDEN_FLIGHT_TYPE = {
	NONE: -1,
	GESTE: 0,
	SILVER: 1,
} as const;
export type SUDDEN_FLIGHT_TYPE =
	(typeof SUDDEN_FLIGHT_TYPE)[keyof typeof SUDDEN_FLIGHT_TYPE];

export const EORANGE_GENERAL_BREAK_COST_TYPE = {
	COST_TYPE_QP: 0,
	COST_TYPE_XY: 1,
} as const;
export type EORANGE_GENERAL_BREAK_COST_TYPE =
	(typeof EORANGE_GENERAL_BREAK_COST_TYPE)[keyof typeof EORANGE_GENERAL_BREAK_COST_TYPE];

/**
 * The sign divides the set: NONE and LOCK are negative, ADD and HAD are 0 or more. A test for >= 0
 * therefore leaves out both negative states.
 */
export const SealPosStatus = {
	NONE: -2,
	LOCK: -1,
	ADD: 0,
	HAD: 1,
} as const;
export type SealPosStatus = (typeof SealPosStatus)[keyof typeof SealPosStatus];

export const SealListStatus = {
	BUY: 0,
	EQUIP: 1,
	UNEQUIP: 2,
} as const;
export type SealListStatus =
	(typeof SealListStatus)[keyof typeof SealListStatus];

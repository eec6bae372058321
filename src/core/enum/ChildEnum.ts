/**
 * Numbers the sections, panels, training and city states of the child feature, each set with a
 * union type of the same name. The sets are independent and reuse small numbers, so the compiler
 * does not notice a value passed from one set where another with the same number is expected.
 * Several sets have gaps, so their numbers are identifiers rather than list positions.
 */
export const CHILD_SECTION = {
	ZERO: 0,
	ONE: 1,
	TWO: 2,
	THREE: 3,
	FOUR: 4,
	FIVE: 5,
	SIX: 6,
	SEVEN: 7,
	EIGHT: 8,
	NINE: 9,
	TEN: 10,
	ELEVEN: 11,
	TWELVE: 12,
	THIRTEEN: 13,
	FOURTEEN: 14,
} as const;
export type CHILD_SECTION = (typeof CHILD_SECTION)[keyof typeof CHILD_SECTION];

/**
 * NONE is 0 and the panels start at 1, so a truthiness test tells whether a panel is chosen.
 */
export const CHILD_PANEL_TYPE = {
	NONE: 0,
	CHILD_INFO: 1,
	AWAKE_PANEL: 2,
	TALK_PANEL: 3,
	AWAKE_FINISH: 4,
	CHILD_CITY: 5,
	SECTION_INFO: 6,
	CHOOSE_TEACHER: 7,
	REBUILD_ATTR: 8,
	REBUILD_SKILL: 9,
	CHOOSE_SKILL: 10,
	COMPARE_OLD: 11,
	CHILD_BORN: 12,
	CHOOSE_HEAD: 13,
	RED_CHILD_SELECT_SKILL: 14,
} as const;
export type CHILD_PANEL_TYPE =
	(typeof CHILD_PANEL_TYPE)[keyof typeof CHILD_PANEL_TYPE];

/**
 * FEMALE is 0, so test for a missing value with a comparison to undefined or null, not by
 * truthiness.
 */
export const CHILD_SEX_TYPE = {
	FEMALE: 0,
	MALE: 1,
} as const;
export type CHILD_SEX_TYPE =
	(typeof CHILD_SEX_TYPE)[keyof typeof CHILD_SEX_TYPE];

/**
 * Each value is one distinct bit, so kinds can be combined in one number: ATTR | SKILL is 2 | 4 =
 * 6, and 6 & SKILL is non-zero. A combination is a plain number outside this union, and a new kind
 * needs the next free bit, 64.
 */
export const CHILD_REBUILD_TYPE = {
	EDUCATE: 1,
	ATTR: 2,
	SKILL: 4,
	AWAKE: 8,
	PRACTICE: 16,
	LEADERSHIP: 32,
} as const;
export type CHILD_REBUILD_TYPE =
	(typeof CHILD_REBUILD_TYPE)[keyof typeof CHILD_REBUILD_TYPE];

/**
 * SKILL and COST_REDUCE share 3, so the number alone does not tell them apart; the context has to.
 */
export const CHILD_AWAKE_EVENT_TYPE = {
	EVENT: 1,
	SPECIAL: 2,
	SKILL: 3,
	COST_REDUCE: 3,
	TAIN_TIMES: 6,
} as const;
export type CHILD_AWAKE_EVENT_TYPE =
	(typeof CHILD_AWAKE_EVENT_TYPE)[keyof typeof CHILD_AWAKE_EVENT_TYPE];

export const CHILD_AWAKE_EFFECT_VALUE = {
	ONE: 1,
	TWO: 2,
	THREE: 3,
	FOUR: 4,
	FIVE: 5,
} as const;
export type CHILD_AWAKE_EFFECT_VALUE =
	(typeof CHILD_AWAKE_EFFECT_VALUE)[keyof typeof CHILD_AWAKE_EFFECT_VALUE];

export const CHILD_AWAKE_EVENT_RATE = {
	RATE1: 1,
	RATE2: 2,
	RATE3: 3,
} as const;
export type CHILD_AWAKE_EVENT_RATE =
	(typeof CHILD_AWAKE_EVENT_RATE)[keyof typeof CHILD_AWAKE_EVENT_RATE];

export const CHILD_AUTO_AWAKE_TYPE = {
	ALL: 1,
	PURPLE: 2,
	BLUE: 3,
} as const;
export type CHILD_AUTO_AWAKE_TYPE =
	(typeof CHILD_AUTO_AWAKE_TYPE)[keyof typeof CHILD_AUTO_AWAKE_TYPE];

export const CHILD_CITY_QUALITY_TYPE = {
	QUALITY_1: 1,
	QUALITY_2: 2,
	QUALITY_3: 3,
} as const;
export type CHILD_CITY_QUALITY_TYPE =
	(typeof CHILD_CITY_QUALITY_TYPE)[keyof typeof CHILD_CITY_QUALITY_TYPE];

/**
 * NULL is the number 0, so a comparison with null does not match it.
 */
export const CHILD_CITY_CLOUD_TYPE = {
	NULL: 0,
	APPEAR: 1,
	DISAPPEAR: 2,
} as const;
export type CHILD_CITY_CLOUD_TYPE =
	(typeof CHILD_CITY_CLOUD_TYPE)[keyof typeof CHILD_CITY_CLOUD_TYPE];

export const CHILD_CITY_QUALITY = {
	ONE: 1,
	TWO: 2,
	THREE: 3,
} as const;
export type CHILD_CITY_QUALITY =
	(typeof CHILD_CITY_QUALITY)[keyof typeof CHILD_CITY_QUALITY];

export const CHILD_CITY_ID = {
	YE_CHENG: 3,
	CHANG_AN: 4,
	LUO_YANG: 12,
} as const;
export type CHILD_CITY_ID = (typeof CHILD_CITY_ID)[keyof typeof CHILD_CITY_ID];

export const CHILD_CITY_QUARTER = {
	ZERO: 0,
	SEVEN: 7,
	EIGHT: 8,
} as const;
export type CHILD_CITY_QUARTER =
	(typeof CHILD_CITY_QUARTER)[keyof typeof CHILD_CITY_QUARTER];

export const CHILD_SKILL_PANEL_TYPE = {
	AWAKE: 1,
	CITY: 2,
} as const;
export type CHILD_SKILL_PANEL_TYPE =
	(typeof CHILD_SKILL_PANEL_TYPE)[keyof typeof CHILD_SKILL_PANEL_TYPE];

/**
 * Not a bit of `CHILD_REBUILD_TYPE`: read as a mask, 5 would be EDUCATE (1) plus SKILL (4).
 */
export const CHILD_REBUILD_SIGN = {
	OUT_TEACHER: 5,
} as const;
export type CHILD_REBUILD_SIGN =
	(typeof CHILD_REBUILD_SIGN)[keyof typeof CHILD_REBUILD_SIGN];

export const CHILD_TRAIN_EFFECT = {
	LOW: 1,
	MIDDLE: 2,
	HIGH: 3,
} as const;
export type CHILD_TRAIN_EFFECT =
	(typeof CHILD_TRAIN_EFFECT)[keyof typeof CHILD_TRAIN_EFFECT];

/**
 * The numbers are four apart, so stepping from one kind to the next by adding 1 leaves the set.
 */
export const CHILD_PURPLE_TRAIN_TYPE = {
	LEADER: 5,
	STRENGTH: 9,
	INTELLECT: 13,
} as const;
export type CHILD_PURPLE_TRAIN_TYPE =
	(typeof CHILD_PURPLE_TRAIN_TYPE)[keyof typeof CHILD_PURPLE_TRAIN_TYPE];

export const CHILD_ACHIEVE_ITEM_TYPE = {
	COMMON: 1,
	PURPLE: 2,
} as const;
export type CHILD_ACHIEVE_ITEM_TYPE =
	(typeof CHILD_ACHIEVE_ITEM_TYPE)[keyof typeof CHILD_ACHIEVE_ITEM_TYPE];

export const PURPLE_OUT_STATE = {
	OUT: 1,
	RESET: 2,
	STOP: 3,
	FIRST: 4,
} as const;
export type PURPLE_OUT_STATE =
	(typeof PURPLE_OUT_STATE)[keyof typeof PURPLE_OUT_STATE];

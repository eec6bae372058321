/**
 * Numbers the kinds of guide step, their conditions and results, and holds a few guide keys as
 * text. Circle precedes oblong here (3 and 4, 12 and 13).
 */
export const GUIDE_TYPE = {
	ENTER_VIEW: 1,
	TALK_SKIP: 2,
	TOUCH_CIRCLE_DESC: 3,
	TOUCH_OBLONG_DESC: 4,
	TALK_GUIDE: 5,
	CAMPAIGN1_PANEL: 6,
	CAMPAIGN2_PANEL: 7,
	CAMPAIGN3_PANEL: 8,
	REWARD_VIEW: 9,
	IMG_PANEL: 10,
	REWARD_VIEW_NOR: 11,
	WEAK_TOUCH_CIRCLE: 12,
	WEAK_TOUCH_OBLONG: 13,
} as const;
export type GUIDE_TYPE = (typeof GUIDE_TYPE)[keyof typeof GUIDE_TYPE];

/**
 * The order is the reverse of `GUIDE_TYPE`: subtracting 2 from TOUCH_CIRCLE_DESC, 3, would give
 * OBLONG, so map the names one by one.
 */
export const TOUCH_GUIDE_TYPE = {
	NONE: 0,
	OBLONG: 1,
	CIRCLE: 2,
} as const;
export type TOUCH_GUIDE_TYPE =
	(typeof TOUCH_GUIDE_TYPE)[keyof typeof TOUCH_GUIDE_TYPE];

export const GUIDE_CONDITION_TYPE = {
	CAMPAIGN: 1,
	LV_GUIDE: 2,
	BATTLE: 3,
} as const;
export type GUIDE_CONDITION_TYPE =
	(typeof GUIDE_CONDITION_TYPE)[keyof typeof GUIDE_CONDITION_TYPE];

export const OPEN_CONDITION_TYPE = {
	ANY_GEN_LV: 1,
} as const;
export type OPEN_CONDITION_TYPE =
	(typeof OPEN_CONDITION_TYPE)[keyof typeof OPEN_CONDITION_TYPE];

export const SPE_GUIDE_KEY = {
	NW1: "nw1",
} as const;
export type SPE_GUIDE_KEY = (typeof SPE_GUIDE_KEY)[keyof typeof SPE_GUIDE_KEY];

export const GUIDE_BTN_KEY = {
	WEAK_ITEM: "weakGuideEff",
} as const;
export type GUIDE_BTN_KEY = (typeof GUIDE_BTN_KEY)[keyof typeof GUIDE_BTN_KEY];

export const GUIDE_INDEX = {
	INDEX_1: 1,
	INDEX_2: 2,
	INDEX_3: 3,
	INDEX_4: 4,
	INDEX_5: 5,
	INDEX_6: 6,
	INDEX_7: 7,
	INDEX_8: 8,
} as const;
export type GUIDE_INDEX = (typeof GUIDE_INDEX)[keyof typeof GUIDE_INDEX];

/**
 * START is -1 and truthy while FAILD is 0. A test for > 0 leaves out both, but also lets TEMP_RELY
 * and FINISH through beside the two successes.
 */
export const GuideStepResult = {
	START: -1,
	FAILD: 0,
	SUC: 1,
	RELY_SUC: 2,
	FINISH: 3,
	TEMP_RELY: 4,
} as const;
export type GuideStepResult =
	(typeof GuideStepResult)[keyof typeof GuideStepResult];

/**
 * Numbers the functions under supremacy limits, then the check results, purple limits and stage
 * rewards. Functions run from 1 to 23 and END is one past the last, so a loop goes from 1 while
 * below END, and a new function takes 24 and moves END to 25. Insight colours are scattered (1, 6,
 * 11, 15, 21), so no range covers just them.
 */
export const SUPREMACY_FUNTION_TYPE = {
	INSIGHT_BLUE: 1,
	PLAY_JAR: 2,
	TOWER: 3,
	KAOSHANG: 4,
	REBUILD: 5,
	INSIGHT_GREEN: 6,
	MEDAL: 7,
	CONFIDANT: 8,
	HARD_INSTANCE: 9,
	SKILL_UPREADE: 10,
	INSIGHT_RED: 11,
	CHILD_INSGHT_RED: 12,
	MAIN_CITY_LEVEL: 13,
	TAVERN_GOD: 14,
	INSIGHT_PURPLE: 15,
	EXCLUSIVE_WEAPON: 16,
	CHILD_INSGHT_PURPLE: 17,
	ENCHANT: 18,
	RACETRACK: 19,
	EXCLUSIVE_WEAPON_6_10: 20,
	INSIGHT_ORANGE: 21,
	SOUL_SEAL_LV_1_2: 22,
	SOUL_SEAL_LV_3_5: 23,
	END: 24,
} as const;
export type SUPREMACY_FUNTION_TYPE =
	(typeof SUPREMACY_FUNTION_TYPE)[keyof typeof SUPREMACY_FUNTION_TYPE];

/**
 * OK is 0 and falsy; the non-zero codes tell the reasons apart.
 */
export const SupremacyFunctionErrorCode = {
	OK: 0,
	LEVEL_LIMIT: 1,
	FUNCTION_LIMIT: 2,
	NO_CONFIG: 3,
} as const;
export type SupremacyFunctionErrorCode =
	(typeof SupremacyFunctionErrorCode)[keyof typeof SupremacyFunctionErrorCode];

export const PURPLE_GENERAL_LIMIT_STATE = {
	NO_LIMIT_PUPLE: 0,
	LIMIT_PURPLE: 1,
	LIMIT_END: 2,
} as const;
export type PURPLE_GENERAL_LIMIT_STATE =
	(typeof PURPLE_GENERAL_LIMIT_STATE)[keyof typeof PURPLE_GENERAL_LIMIT_STATE];

/** Reward states of a stage record: earned, drawn, not earned. */
export const SupremacyRewardState = {
	REACH: 1,
	FINISH: 2,
	UNREACH: 3,
} as const;
export type SupremacyRewardState =
	(typeof SupremacyRewardState)[keyof typeof SupremacyRewardState];

/** `rewardType` of the request that draws a stage reward. */
export const SupremacyRewardType = {
	FIRST: 1,
	SERVER: 2,
} as const;
export type SupremacyRewardType =
	(typeof SupremacyRewardType)[keyof typeof SupremacyRewardType];

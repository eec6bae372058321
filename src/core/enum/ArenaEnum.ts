/** State of an arena achievement; anything but FINISHED and GOT_REWARD is not achieved. */
export const AchievementStatus = {
	UNFINISHED: 0,
	FINISHED: 1,
	GOT_REWARD: 2,
} as const;
export type AchievementStatus =
	(typeof AchievementStatus)[keyof typeof AchievementStatus];

/** Who opened the choice of a general; without it the arena did. */
export const ARENA_CHOOSE_GENERAL_TYPE = {
	ARENA: 0,
	HUNTING: 1,
} as const;
export type ARENA_CHOOSE_GENERAL_TYPE =
	(typeof ARENA_CHOOSE_GENERAL_TYPE)[keyof typeof ARENA_CHOOSE_GENERAL_TYPE];

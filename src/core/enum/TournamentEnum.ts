/**
 * Each group counts from 0, so a truthiness test would take DAILY, FIGHT or UNCOMPLETED for a
 * value that isn't set.
 */
export const RewardType = {
	DAILY: 0,
	INTEGRAL: 1,
	RANK: 2,
} as const;
export type RewardType = (typeof RewardType)[keyof typeof RewardType];

export const MatchTypeEnum = {
	FIGHT: 0,
	VICTORY: 1,
} as const;
export type MatchTypeEnum = (typeof MatchTypeEnum)[keyof typeof MatchTypeEnum];

export const DrawStatusEnum = {
	UNCOMPLETED: 0,
	COMPLETED: 1,
	GOT_IT: 2,
} as const;
export type DrawStatusEnum =
	(typeof DrawStatusEnum)[keyof typeof DrawStatusEnum];

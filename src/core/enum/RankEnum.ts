/**
 * Numbers the rankings from 0, so ATTACK is falsy.
 */
export const RankTypeEnum = {
	ATTACK: 0,
	LEVEL: 1,
	POWER: 2,
	LEGION: 3,
	CONTRIBUTION: 4,
} as const;
export type RankTypeEnum = (typeof RankTypeEnum)[keyof typeof RankTypeEnum];

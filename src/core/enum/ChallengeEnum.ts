/** `cup_type` of every contest message. */
export const ChallengeTypeEnum = {
	CHALLENGE_CUP: 1,
	CHALLENGE_NATION: 2,
} as const;
export type ChallengeTypeEnum =
	(typeof ChallengeTypeEnum)[keyof typeof ChallengeTypeEnum];

/** Stages ascend in this order; 0 is the closed contest; texts of the stages are taken by the number less 1. */
export const ChallengeTopTypeEnum = {
	NONE: 0,
	TOP_64: 1,
	TOP_32: 2,
	TOP_16: 3,
	TOP_8: 4,
	TOP_4: 5,
	TOP_2: 6,
	TOP_1: 7,
} as const;
export type ChallengeTopTypeEnum =
	(typeof ChallengeTopTypeEnum)[keyof typeof ChallengeTopTypeEnum];

/** State of the automatic bet. */
export const ChallengeChipEnum = {
	NO: 0,
	YES: 1,
} as const;
export type ChallengeChipEnum =
	(typeof ChallengeChipEnum)[keyof typeof ChallengeChipEnum];

/** Ret of a bet or a dare; 0 is success as in other replies. */
export const ChallengeResultEnum = {
	WIN: 0,
	LOSE: 1,
	CD_TIME_COOLING: 2,
} as const;
export type ChallengeResultEnum =
	(typeof ChallengeResultEnum)[keyof typeof ChallengeResultEnum];

/** Names of countdowns; the name itself is unlike every other. */
export const ChallengeRemainTimeEnum = {
	CHALLENGE_REMAIN_TIME: "CHALLENGE_REMAIN_TIME",
	CHALLENGE_REMAIN_APPLY_TIME: "CHALLENGE_REMAIN_APPLY_TIME",
	CHALLENGE_REMAIN_CUP_TIME: "CHALLENGE_REMAIN_CUP_TIME",
	CHALLENGE_REMAIN_CHIP_IN_TIME: "CHALLENGE_REMAIN_CHIP_IN_TIME",
	NATION_REMAIN_TIME: "NATION_REMAIN_TIME",
	NATION_REMAIN_APPLY_TIME: "NATION_REMAIN_APPLY_TIME",
	NATION_REMAIN_CUP_TIME: "NATION_REMAIN_CUP_TIME",
} as const;
export type ChallengeRemainTimeEnum =
	(typeof ChallengeRemainTimeEnum)[keyof typeof ChallengeRemainTimeEnum];

/** Whether the HUD offers the king contest. */
export const KingState = {
	HIDE: 0,
	SHOW: 1,
} as const;
export type KingState = (typeof KingState)[keyof typeof KingState];

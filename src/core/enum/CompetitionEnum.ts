export const CompetitionStatus = {
	Close: 0,
	Final: 1,
	Top4: 2,
	Top8: 3,
	Top16: 4,
	Top32: 5,
	Top64: 6,
	Top128: 7,
	First: 8,
} as const;
export type CompetitionStatus =
	(typeof CompetitionStatus)[keyof typeof CompetitionStatus];

/** Stages of one set in their order; only compared. */
export const RoundStage = {
	NONE: 0,
	READY: 1,
	FORMATION: 2,
	ROB: 3,
	BATTLE: 4,
	REST: 5,
} as const;
export type RoundStage = (typeof RoundStage)[keyof typeof RoundStage];

/** Whose match the pair panel shows; only compared. */
export const FightPairType = {
	SELF: 0,
	OTHER: 1,
	CHEER: 2,
} as const;
export type FightPairType = (typeof FightPairType)[keyof typeof FightPairType];

/** Zone of a player by level, ascending; 0 fits none. */
export const CompetitionZone = {
	NONE: 0,
	LOW: 1,
	MIDDLE: 2,
	HIGH: 3,
} as const;
export type CompetitionZone =
	(typeof CompetitionZone)[keyof typeof CompetitionZone];

export const DisplayNodeType = {
	Enter: 0,
	SCHEDULE: 1,
	FIGHT_PAIR: 2,
	PLAYER_8: 3,
	PLAYER_4: 4,
} as const;
export type DisplayNodeType =
	(typeof DisplayNodeType)[keyof typeof DisplayNodeType];

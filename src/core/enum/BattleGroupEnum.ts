/** Party of a moving team; the defending one is 2, as the side codes are. */
export const BattleGroupTroopTypeEnum = {
	ATTACK: 1,
} as const;
export type BattleGroupTroopTypeEnum =
	(typeof BattleGroupTroopTypeEnum)[keyof typeof BattleGroupTroopTypeEnum];

/** Status of a member change in a raid team; 0 is no change. */
export const CrossPlayerStatus = {
	READY: 1,
	LEAVE: 2,
	KICK: 3,
	MOVE: 4,
	BE_LEADER: 5,
	RECONNECT: 6,
} as const;
export type CrossPlayerStatus =
	(typeof CrossPlayerStatus)[keyof typeof CrossPlayerStatus];

/** Ids of the three limits in the list of team kinds; an NPC without a kind offers all from 1 on. */
export const TroopTeamLimitEnum = {
	NONE: 1,
	COUNTRY: 2,
	CROPS: 3,
} as const;
export type TroopTeamLimitEnum =
	(typeof TroopTeamLimitEnum)[keyof typeof TroopTeamLimitEnum];

/** Guild state of the own role, from none over an application under way to member. */
export const CropsStateEnum = {
	NONE: 0,
	APPLYING: 1,
	CROPS: 2,
} as const;
export type CropsStateEnum =
	(typeof CropsStateEnum)[keyof typeof CropsStateEnum];

/** Leader and deputy may send players away from the guild area, which holds for posts 0 and 1; a role without a guild has post -1. */
export const CropsPositionEnum = {
	LEADER: 0,
	SUB_LEADER: 1,
	COMMON: 2,
} as const;
export type CropsPositionEnum =
	(typeof CropsPositionEnum)[keyof typeof CropsPositionEnum];

/** Right id in the list of rights of a post. */
export const CropsRightEnum = {
	RIGHT_CONTROL_APPLY: 1,
} as const;
export type CropsRightEnum =
	(typeof CropsRightEnum)[keyof typeof CropsRightEnum];

/** `exit_type` of a withdrawn application. */
export const CropsApplyExitEnum = {
	APPLYING_EXIT: 1,
} as const;
export type CropsApplyExitEnum =
	(typeof CropsApplyExitEnum)[keyof typeof CropsApplyExitEnum];

/** Kind of a guild contribution; only compared. */
export const CropsContiributeEnum = {
	MONEY: 1,
	GOLD: 2,
} as const;
export type CropsContiributeEnum =
	(typeof CropsContiributeEnum)[keyof typeof CropsContiributeEnum];

/** Form of the guild detail panel; only compared. */
export const CropsDetailPanelTypeEnum = {
	INFO: 0,
	BOARD: 1,
} as const;
export type CropsDetailPanelTypeEnum =
	(typeof CropsDetailPanelTypeEnum)[keyof typeof CropsDetailPanelTypeEnum];

/** Row of the VIP function table with the purchases of military orders. */
export const VipFuncEnum = {
	BUY_MILITARY: 1,
} as const;
export type VipFuncEnum = (typeof VipFuncEnum)[keyof typeof VipFuncEnum];

/** Id of the stable in the red point list that the server sends. */
export const RED_POINT_TYPE = {
	STABLE: 1,
} as const;
export type RED_POINT_TYPE =
	(typeof RED_POINT_TYPE)[keyof typeof RED_POINT_TYPE];

/** What the account window opens for; only compared. */
export const RoleAccountType = {
	AccountUpgrade: 1,
	Password: 2,
} as const;
export type RoleAccountType =
	(typeof RoleAccountType)[keyof typeof RoleAccountType];

export const RoleTitleEnum = {
	OFFICER: 1,
	ATHLETICS_RANK: 2,
	TOURNAMENT_RANK: 3,
} as const;
export type RoleTitleEnum = (typeof RoleTitleEnum)[keyof typeof RoleTitleEnum];

/** Kind of the strategy skills in the table of lord skills, apart from the point trees. */
export const MajestySkillTypeEnum = {
	STRATEGY: 4,
} as const;
export type MajestySkillTypeEnum =
	(typeof MajestySkillTypeEnum)[keyof typeof MajestySkillTypeEnum];

export const GIFT_TICKET_RESULT = {
	RIGHT_TICKET: 0,
	INVALID_TICKET: 1,
	USED_TICKET: 2,
	UNIQUE: 3,
	OVER_MAX_FREE_GOLD_NUM: 4,
	LEVELLIMIT_TICKET: 5,
} as const;
export type GIFT_TICKET_RESULT =
	(typeof GIFT_TICKET_RESULT)[keyof typeof GIFT_TICKET_RESULT];

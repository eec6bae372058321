export const PAY_ACTIVITY_TYPE = {
	PAY_PASSPORT: 0,
	PUSH_GIFT: 1,
} as const;
export type PAY_ACTIVITY_TYPE =
	(typeof PAY_ACTIVITY_TYPE)[keyof typeof PAY_ACTIVITY_TYPE];

/** State of the festival record; only the start is compared. */
export const FESTIVAL_STAT_ENUM = {
	FS_END: 0,
	FS_START: 1,
} as const;
export type FESTIVAL_STAT_ENUM =
	(typeof FESTIVAL_STAT_ENUM)[keyof typeof FESTIVAL_STAT_ENUM];

/** State of the accumulated recharge; only success is compared. */
export const PAY_ACTIVITY_STAT_ENUM = {
	CLOSE: 0,
	SUCCESS: 1,
} as const;
export type PAY_ACTIVITY_STAT_ENUM =
	(typeof PAY_ACTIVITY_STAT_ENUM)[keyof typeof PAY_ACTIVITY_STAT_ENUM];

/** The label of the reward button is taken by the same number. */
export const PAY_ACTIVITY_DRAW_STAT_ENUM = {
	UN_DRAW: 0,
	DRAW: 1,
} as const;
export type PAY_ACTIVITY_DRAW_STAT_ENUM =
	(typeof PAY_ACTIVITY_DRAW_STAT_ENUM)[keyof typeof PAY_ACTIVITY_DRAW_STAT_ENUM];

/** `drawState` of the wheel record; a role starts with a recharge to make. */
export const MATRIX_STATE = {
	TO_CHARGE: 0,
	TO_GET: 1,
	HAS_GET: 2,
} as const;
export type MATRIX_STATE = (typeof MATRIX_STATE)[keyof typeof MATRIX_STATE];

/** Keys of the gifts on offer: for a level reached or for a rule met. */
export const PUSH_GIFT_TYPE = {
	LEVEL: 1,
	RULE: 2,
} as const;
export type PUSH_GIFT_TYPE =
	(typeof PUSH_GIFT_TYPE)[keyof typeof PUSH_GIFT_TYPE];

export const OperationTypeNum = {
	DRAW: 0,
	GOT: 1,
	EXCHANGE: 2,
	GET: 3,
} as const;
export type OperationTypeNum =
	(typeof OperationTypeNum)[keyof typeof OperationTypeNum];

export const BtnTypeEnum = {
	BTN: 0,
	ING: 1,
	GOT: 2,
} as const;
export type BtnTypeEnum = (typeof BtnTypeEnum)[keyof typeof BtnTypeEnum];

export const LaternEnum = {
	NONE: 0,
	ORDINARY: 1,
	SENIOR: 2,
} as const;
export type LaternEnum = (typeof LaternEnum)[keyof typeof LaternEnum];

export const RECHARGE_DRAW_STATE = {
	NOT_CHARGE: 0,
	HAS_REWARD: 1,
	REWARD_GETED: 2,
} as const;
export type RECHARGE_DRAW_STATE =
	(typeof RECHARGE_DRAW_STATE)[keyof typeof RECHARGE_DRAW_STATE];

/** How the boat came back; ascending with its load. */
export const BorrowArrowBackStatus = {
	NORMAL: 0,
	FULL: 1,
	OVERLOAD: 2,
} as const;
export type BorrowArrowBackStatus =
	(typeof BorrowArrowBackStatus)[keyof typeof BorrowArrowBackStatus];

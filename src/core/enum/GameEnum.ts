export const StateEnum = {
	NORMAL: 0,
	BUSY: 1,
} as const;
export type StateEnum = (typeof StateEnum)[keyof typeof StateEnum];

/** Only compared with one another. */
export const InteractionStateEnum = {
	NORMAL: 0,
	ENABLE: 1,
	SCALE: 2,
	DRAG: 3,
	SELECT: 4,
} as const;
export type InteractionStateEnum =
	(typeof InteractionStateEnum)[keyof typeof InteractionStateEnum];

/** Only compared with one another; a HUD opened without a state shows the main city. */
export const MenuStateEnum = {
	MAIN_CITY: 0,
	CAMPAIGN: 1,
	WORLD: 2,
	RES: 3,
	AREA: 4,
} as const;
export type MenuStateEnum = (typeof MenuStateEnum)[keyof typeof MenuStateEnum];

/** One number is countdown name, `cd_type` of the message and row id of the gold prices of cool-downs; from 1 so that 0 is none; the countdown "`fight_time`" is MILITARY. */
export const CDTimeEnum = {
	MILITARY: 1,
	COLLECTION: 2,
	TECHNOLOGY: 3,
	BOOMING: 4,
	STRENGTHEN: 5,
	DELEGATE: 6,
	PRODUCTION: 7,
	MOVE_CITY: 8,
	JOIN_CORPS: 9,
	DRAFT: 10,
	PROTECTED: 11,
	GESTE_TO_PRESTIGE: 12,
	CITY_FIELD: 13,
	DEVELOP: 14,
	LOOKING_SOMEONE: 15,
	AUTO_JOIN_MUTI_BATTLE_CD_TIME: 16,
	TRAVEL: 17,
	BUILD: 18,
	RES_OCCUPY: 19,
} as const;
export type CDTimeEnum = (typeof CDTimeEnum)[keyof typeof CDTimeEnum];

/** `battle_type` of a report notice; 0 and anything else replays nothing. */
export const BattleReportTypeEnum = {
	SINGLE: 1,
	GROUP: 2,
	CHALLENGE: 3,
} as const;
export type BattleReportTypeEnum =
	(typeof BattleReportTypeEnum)[keyof typeof BattleReportTypeEnum];

/** Type of an area in the world map table, numbered like the objects of the world map. */
export const CORP_BATTLE_TYPE_ENUM = {
	CITY: 1,
	FARM: 2,
	MINE: 3,
} as const;
export type CORP_BATTLE_TYPE_ENUM =
	(typeof CORP_BATTLE_TYPE_ENUM)[keyof typeof CORP_BATTLE_TYPE_ENUM];

/** Type of a level-up condition in the table of main-city levels. */
export const LevelLimitTypeEnum = {
	CAMPAIGN: 1,
	BUILD: 2,
} as const;
export type LevelLimitTypeEnum =
	(typeof LevelLimitTypeEnum)[keyof typeof LevelLimitTypeEnum];

/** Name of the image set in the table of icon files. */
export const ImageSetNameEnum = {
	CAMPAIGN: "campaign",
} as const;
export type ImageSetNameEnum =
	(typeof ImageSetNameEnum)[keyof typeof ImageSetNameEnum];

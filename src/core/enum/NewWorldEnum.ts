/** `war_status` of the server, in the order of the phases. */
export const CountryWarStateEnum = {
	NONE: 0,
	COUNTRY_WAR_READY: 1,
	COUNTRY_WAR_FIGHT: 2,
	COUNTRY_WAR_RECUPERATION: 3,
} as const;
export type CountryWarStateEnum =
	(typeof CountryWarStateEnum)[keyof typeof CountryWarStateEnum];

/** Names of two countdowns, unlike every other name. */
export const CountryWarCdEnum = {
	ATTACK_CD: "country_war_attack_cd",
	REFRESH_TEAM_CD: "country_war_refresh_team_cd",
} as const;
export type CountryWarCdEnum =
	(typeof CountryWarCdEnum)[keyof typeof CountryWarCdEnum];

/** Seconds of those countdowns; short, since a war fights for half an hour. */
export const CountryWarCdTimeEnum = {
	ATTACK_CD: 10,
	REFRESH_TEAM_CD: 5,
} as const;
export type CountryWarCdTimeEnum =
	(typeof CountryWarCdTimeEnum)[keyof typeof CountryWarCdTimeEnum];

/** Mode of the automatic fight; only compared. */
export const NewWorldAutoFightEnum = {
	NEW_WORLD: 1,
	NEW_WORLD_COUNTRY_WAR: 2,
} as const;
export type NewWorldAutoFightEnum =
	(typeof NewWorldAutoFightEnum)[keyof typeof NewWorldAutoFightEnum];

/** Only compared with one another. */
export const NewWorldAutoFightStateEnum = {
	NORMAL: 0,
	WAIT: 1,
	WALK: 2,
	WALK_TIMING: 3,
	FIGHT: 4,
	COUNTRY_WAR_FIGHT: 5,
	FIGHT_DOWN_TIME: 6,
	RE_SEARCH: 7,
} as const;
export type NewWorldAutoFightStateEnum =
	(typeof NewWorldAutoFightStateEnum)[keyof typeof NewWorldAutoFightStateEnum];

/** Status of the move record; 0 means not placed yet and makes the client ask for a place, so standing in a city must not be 0. */
export const NewWorldMoveStateEnum = {
	IN_CITY: 1,
	MOVING: 2,
} as const;
export type NewWorldMoveStateEnum =
	(typeof NewWorldMoveStateEnum)[keyof typeof NewWorldMoveStateEnum];

/** Type of a city in the season map table: the war cities 2 to 5 lie between resource land and WU_KUI, and so does SHAN_YUE. */
export const NEW_WORLD_CITY_TYPE = {
	LAND_RES: 1,
	SHAN_YUE: 6,
	WU_KUI: 7,
} as const;
export type NEW_WORLD_CITY_TYPE =
	(typeof NEW_WORLD_CITY_TYPE)[keyof typeof NEW_WORLD_CITY_TYPE];

/** Post in a legion: COMMON may set no assembly city, LEADER may also move the legion, deputies stand between. */
export const NEW_WORLD_LEGION_POS = {
	COMMON: 0,
	LEADER: 1,
	SUB_LEADER: 2,
} as const;
export type NEW_WORLD_LEGION_POS =
	(typeof NEW_WORLD_LEGION_POS)[keyof typeof NEW_WORLD_LEGION_POS];

/** Start value of the fight history view. */
export const TroopsStateEnum = {
	NONE: 0,
} as const;
export type TroopsStateEnum =
	(typeof TroopsStateEnum)[keyof typeof TroopsStateEnum];

export const CityPathType = {
	LAND: 0,
	WATER: 1,
} as const;
export type CityPathType = (typeof CityPathType)[keyof typeof CityPathType];

export const PathDirection = {
	LEFT: 0,
	RIGHT: 1,
} as const;
export type PathDirection = (typeof PathDirection)[keyof typeof PathDirection];

export const RedLandType = {
	HUGE: 1,
	BIG: 2,
	SMALL: 3,
} as const;
export type RedLandType = (typeof RedLandType)[keyof typeof RedLandType];

/** First tab of the season rankings. */
export const RANK_TAB = {
	LEGION: 0,
} as const;
export type RANK_TAB = (typeof RANK_TAB)[keyof typeof RANK_TAB];

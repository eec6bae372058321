export const AreaCityType = {
	SELFCITY: 0,
	ALLYCITY: 1,
	ENEMYCITY: 2,
} as const;
export type AreaCityType = (typeof AreaCityType)[keyof typeof AreaCityType];

/** Kinds of sites on the world map; the fields of an area are numbered the same way. */
export const WorldObjectType = {
	AREA: 1,
	FARMLAND: 2,
	SILVER: 3,
	ANCIENT_CITY: 4,
	SEASON: 6,
} as const;
export type WorldObjectType =
	(typeof WorldObjectType)[keyof typeof WorldObjectType];

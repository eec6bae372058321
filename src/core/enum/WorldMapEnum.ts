export const AreaCityType = {
	SELFCITY: 0,
	ALLYCITY: 1,
	ENEMYCITY: 2,
} as const;
export type AreaCityType = (typeof AreaCityType)[keyof typeof AreaCityType];

/** Type of a resource area in the world map table, numbered like the objects of the world map. */
export const WorldObjectType = {
	FARMLAND: 2,
	SILVER: 3,
} as const;
export type WorldObjectType =
	(typeof WorldObjectType)[keyof typeof WorldObjectType];

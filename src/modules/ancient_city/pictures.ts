/*
 * Picks a city's background and building from one shared table, so that the two match.
 */
import { MavoPath } from "#config/MavoPath";

/** The landscape and the buildings of the cities, in turn. */
const LOOKS = [
	["land331", "tripod_city"],
	["land123", "terrace"],
	["zc245", "island_tower"],
	["land212", "xianyang_palace"],
	["land423", "altar"],
] as const;

/**
 * City 7 gives (7 - 1) % 5 = 1, the second pair; id 0 gives -1 and falls back to the first.
 */
const lookOf = (cityId: number) =>
	LOOKS[(cityId - 1) % LOOKS.length] ?? LOOKS[0];

export const sceneryOf = (cityId: number): string =>
	`${MavoPath.IMAGES_UI}MapBg/${lookOf(cityId)[0]}`;

export const placePicture = (cityId: number): string =>
	MavoPath.ANCIENT_CITY + lookOf(cityId)[1];

import { cityPicture } from "#core/common/LordCity";
import { WorldObjectType as Site } from "#core/enum/WorldMapEnum";
import { app } from "#framework/app";
import type { WorldMapRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";

/** Levels from one tier of areas to the next. */
const TIER = 20;

const PICTURES: Readonly<Record<number, string>> = {
	[Site.FARMLAND]: "NewWorld/farmland",
	[Site.SILVER]: "NewWorld/silver_mine",
	[Site.ANCIENT_CITY]: "AncientCity/desert_town",
	[Site.SEASON]: "NewWorld/league_camp",
};

/** What stands on the world map; an area's city is built as its holder builds, and grows with its tier. */
export function sitePicture({ ident, type, maxLevel }: WorldMapRow): string {
	const picture = PICTURES[type];
	if (picture) return picturePath(picture);
	const country = app.role.world.holderOf(ident);
	const look = Math.ceil(maxLevel / TIER);
	return `${cityPicture({ country, look, skin: 0 })}_1`;
}

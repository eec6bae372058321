import {
	army,
	knightBoss,
	soldierCard,
	towerGuard,
} from "../army/armyPictures";
import { effect } from "../effects/effects";
import type { PictureRule } from "../painters";
import { cityAir } from "./city/cityAir";
import {
	cityBuilding,
	cityPiece,
	cityPortrait,
	cityShadow,
} from "./city/cityPictures";
import { landMap } from "./maps/country";
import { countryside } from "./maps/countryside";
import { garden } from "./maps/gardens";
import { landscape } from "./maps/landscape";
import { loginBoat, loginLettering, loginScene } from "./maps/loginScene";
import { miniature } from "./maps/miniature";
import { poster } from "./maps/poster";
import { seasonMap } from "./maps/seasonMap";
import { worldMap } from "./maps/worldMap";

/** Places, landscapes, armies and everything that moves. */
export const placePainters: readonly PictureRule[] = [
	[/^images\/newworld\/season_map(_\d+)?$/, seasonMap],
	[/^images\/mapbg\/map01$/, worldMap],
	[/^images\/modules\/main_city\/\w+\/nc_2_[1-6]$/, cityPiece],
	[/^images\/modules\/main_city\/\w+\/air$/, cityAir],
	[/^images\/modules\/main_city\/shadow\//, cityShadow],
	[/^images\/modules\/main_city\/build_icon\//, cityPortrait],
	[
		/^images\/modules\/main_city\/(spring|summer|autumn|winter)\//,
		cityBuilding,
	],
	[/^images\/(mapbg\/(fb|qy|map)|modules\/campaign\/bgs\/|tower\/fb)/, landMap],
	// Windows show these two or three times as large as the maps do.
	[/^images\/tower\/storey_/, (path, scale) => miniature(path, 3 * scale)],
	[
		/^images\/(ancientcity|place)\//,
		(path, scale) => miniature(path, 2 * scale),
	],
	[/^images\/mapbg\/land\d/, countryside],
	[/^images\/(mapbg\/zc|battle_bg\/|activity\/(?!lb))/, landscape],
	[
		/^images\/(mapbg\/areaicon|newworld|cityicon|modules\/campaign\/icon|tower)\//,
		miniature,
	],
	// Windows that describe a soldier show his card twice as large as lists do.
	[/^images\/soldier\//, (path, scale) => soldierCard(path, 2 * scale)],
	[
		/^effect\/(battle\/army|knight_tower)\/|^images\/modules\/knight_tower\/ld_/,
		army,
	],
	[/^images\/mapicon\/towericon\//, towerGuard],
	[/^images\/modules\/knight_tower\/bz\d+_ui02$/, knightBoss],
	[/^images\/(confidantscene\/)?scene_\d/, garden],
	[/^(effect|anim|entereffect)\/|^images\/(child|horses)\/qt\d/, effect],
	[/^images\/patface\//, poster],
	[/^ui\/login\/scene$/, loginScene],
	[/^ui\/login\/signin_logo$/, loginLettering],
	[/^ui\/login\/boat$/, loginBoat],
];

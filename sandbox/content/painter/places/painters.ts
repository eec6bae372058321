import type { Painter } from "../painters";
import { army, soldierCard } from "./armyPictures";
import { cityBuilding, cityPiece, cityShadow } from "./cityPictures";
import { landMap, landscape } from "./landscape";
import { loginBoat, loginLettering, loginScene } from "./loginScene";
import { miniature } from "./miniature";

/** Places, landscapes, armies and everything that moves. */
export const placePainters: readonly (readonly [
	paths: RegExp,
	painter: Painter,
])[] = [
	[/^images\/modules\/main_city\/\w+\/nc_2_[1-6]$/, cityPiece],
	[/^images\/modules\/main_city\/shadow\//, cityShadow],
	[
		/^images\/modules\/main_city\/(spring|summer|autumn|winter)\//,
		cityBuilding,
	],
	[/^images\/(mapbg\/(fb|qy|map)|modules\/campaign\/bgs\/|tower\/fb)/, landMap],
	[/^images\/(mapbg\/zc|battle_bg\/|activity\/)/, landscape],
	[
		/^images\/(mapbg\/areaicon|newworld|cityicon|ancientcity|modules\/campaign\/icon|tower)\//,
		miniature,
	],
	[/^images\/soldier\//, soldierCard],
	[/^effect\/battle\/army\//, army],
	[/^ui\/login\/scene$/, loginScene],
	[/^ui\/login\/signin_logo$/, loginLettering],
	[/^ui\/login\/boat_[12]$/, loginBoat],
];

import type { Painter } from "../painters";
import { cityBuilding, cityPiece, cityShadow } from "./cityPictures";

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
];

import { MavoPath } from "#config/MavoPath";
import { calendar } from "#framework/calendar";
import { fileNameOf } from "#utils/fileNameOf";
import { StaticDataUtil } from "#utils/StaticDataUtil";

const CITY = `${MavoPath.MODULES_UI}main_city/`;

/** A picture of the main city as it looks in the present season. */
export const seasonPicture = (name: string): string =>
	`${CITY}${StaticDataUtil.SEASON[calendar.season]}/${name}`;

/** The six pieces of the ground, row by row. */
export const groundPictures = (): string[] =>
	[1, 2, 3, 4, 5, 6].map((piece) => seasonPicture(`nc_2_${piece}`));

/** A building's picture; the second one shows it pressed. */
export const buildingPicture = (icon: string, isPressed = false): string =>
	seasonPicture(`${fileNameOf(icon)}_${isPressed ? 2 : 1}`);

export const shadowPicture = (icon: string): string =>
	`${CITY}shadow/${fileNameOf(icon)}_3`;

/** The large picture in a building's dialog. */
export const dialogPicture = (icon: string): string =>
	`${CITY}build_icon/${fileNameOf(icon)}_1`;

/** What is on a function button of a building's dialog. */
export const functionPicture = (icon: string, isPressed = false): string =>
	`${CITY}build_btn/${fileNameOf(icon)}_${isPressed ? 2 : 1}`;

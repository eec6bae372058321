import { AppointType } from "#core/enum/AppointEnum";

/** Draws of a ten-draw, and the tokens that it takes. */
export const TEN = 10;
/** At this luck a draw brings what was wished for. */
export const FULL_LUCK = 100;
/** The drawing that stands in for any weapon's own. */
export const COMMON_DRAWING = 2;

/** For each of a tier's three wishes the attribute stones that can be drawn; the last one is the wished one. */
export const WISH_STONES = {
	[AppointType.BT_SILVER]: [
		[1, 2, 3],
		[8, 9, 10],
		[15, 16, 17],
	],
	[AppointType.BT_GOLD]: [
		[4, 5, 6],
		[11, 12, 13],
		[18, 19, 20],
	],
} as const;

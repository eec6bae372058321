/*
 * Checks that the city's pictures fit together: separately painted pieces must match the whole
 * ground, and buildings must land where the game's table puts them. Both tests compare real pixels
 * or painted bounds, not numbers in the code.
 */
import { expect, test } from "vitest";
import castle from "../../../tables/CastleMapH5.json";
import layouts from "../../../tables/H5Cfg.json";
import { picture } from "../../brush";
import { paintedBounds } from "../../trimmed";
import { drawLot, onMap } from "./cityBuilding";
import { CITY_HEIGHT, CITY_WIDTH, drawCityGround } from "./cityGround";
import { cityLots } from "./cityLots";
import { cityPiece } from "./cityPictures";

test("the pieces of the city's ground join without a seam", () => {
	const whole = picture(CITY_WIDTH, CITY_HEIGHT, 1, (pen) =>
		drawCityGround(pen, "autumn"),
	).getContext("2d");
	// The map of 2001 by 1000 is three pieces wide and two high, counted row by row from 1, so
	// piece 6 starts at 1334, 500.
	for (const [piece, x, y] of [
		[2, 667, 0],
		[6, 1334, 500],
	] as const) {
		const part = cityPiece(`images/modules/main_city/autumn/nc_2_${piece}`, 1);
		if (!("getContext" in part)) throw new Error("a piece is one picture");
		const [width, height] = [667, 500];
		expect([part.width, part.height]).toEqual([width, height]);
		const painted = part.getContext("2d").getImageData(0, 0, width, height);
		const wanted = whole.getImageData(x, y, width, height);
		// Counts single colour channels, of which a piece has 1,334,000, not whole pixels.
		const off = painted.data.filter(
			(value, i) => Math.abs(value - (wanted.data[i] ?? 0)) > 16,
		);
		// A line cut by the edge is smoothed a hair differently.
		expect(off.length).toBeLessThan(100);
	}
});

test("buildings laid at their places of the table stand on their lots", () => {
	const places = new Map(Object.entries(layouts.H5Cfg));
	for (const { ident, icon } of Object.values(castle.CastleMapH5)) {
		const name = icon.replace(/^.*\/|\.png$/g, "");
		const lot = cityLots[name];
		const place = places.get(String(ident));
		if (!lot || !place) throw new Error(`${name} has no lot or no place`);
		const { left, top, width, height } = paintedBounds(
			picture(420, 420, 1, (pen) => {
				// Leaves room above the foot of the lot; the same 210 and 290 are taken off again
				// below.
				pen.translate(210, 290);
				drawLot(pen, lot, { snow: false, shadow: false });
			}),
		);
		const [x, y] = onMap(lot.x, lot.y);
		// The table measures from the middle of the map with y upwards, so a building centred at
		// 1000.5, 500 gives 0, 0.
		const middle = [
			x - 210 + left + width / 2 - CITY_WIDTH / 2,
			CITY_HEIGHT / 2 - (y - 290 + top + height / 2),
		];
		expect(Math.abs((middle[0] ?? 0) - place.x), name).toBeLessThanOrEqual(1.5);
		expect(Math.abs((middle[1] ?? 0) - place.y), name).toBeLessThanOrEqual(1.5);
	}
});

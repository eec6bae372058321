import { lined, type Pen, type Point, trace } from "../../brush";
import { drawGlyph } from "../../glyph";
import { cloth } from "../../palette";
import { drawHall } from "../buildings/hall";
import { outline, parallel, side } from "../buildings/projection";
import type { Lot } from "./cityLots";

/** Pixels a step of the ground on the city's map. */
export const CITY_UNIT = 20;

/** Where a place of the city's ground lies on its map. */
export const onMap = (x: number, y: number): Point => [
	964.5 + (x - y) * CITY_UNIT,
	98 + ((x + y) * CITY_UNIT) / 2,
];

/** A rectangle of the ground: from the back corner to the front one. */
export type Area = readonly [x0: number, y0: number, x1: number, y1: number];

/** A banner on the platform's left corner, so that every building can be told at a glance. */
function drawBanner(pen: Pen, { halls, sign }: Lot) {
	const [glyph, dye] = sign;
	const [colour, shade, light] = cloth[dye];
	const [, , { width, depth, platform = 0.5 }] = halls.at(-1) ?? halls[0];
	const at = parallel(CITY_UNIT);
	const [dx, dy] = halls.at(-1) ?? halls[0];
	const [x, y] = [dx - width / 2 - 0.5, dy + depth / 2 + 0.5];
	const top = platform + 2.05;
	for (const [line, tone] of [
		[3.2, outline],
		[1.7, "#8a5a32"],
	] as const) {
		trace(pen, [at(x, y, platform), at(x, y, top + 0.15)], false);
		lined(pen, line, tone);
	}
	const hem = top - 1.3;
	side(
		pen,
		[
			at(x, y, top),
			at(x + 0.9, y, top),
			at(x + 0.9, y, hem),
			at(x + 0.45, y, hem - 0.2),
			at(x, y, hem),
		],
		colour,
		1,
	);
	trace(pen, [at(x, y, top), at(x + 0.9, y, top)], false);
	lined(pen, 2.4, light);
	const [u, v] = at(x + 0.45, y, top - 0.68);
	pen.save();
	// The cloth hangs along the front.
	pen.transform(1, 0.5, 0, 1, u, v);
	drawGlyph(pen, glyph, 0, 0, 14, "#fff4d2", {
		outline: 0.8,
		outlineColour: shade,
	});
	pen.restore();
}

/** The halls of a lot, the middle of its ground at 0, 0. */
export function drawLot(
	pen: Pen,
	lot: Lot,
	look: { readonly snow: boolean; readonly shadow: boolean },
) {
	const fromTheBack = [...lot.halls].sort((a, b) => a[0] + a[1] - b[0] - b[1]);
	for (const [x, y, shape] of fromTheBack)
		drawHall(pen, (x - y) * CITY_UNIT, ((x + y) * CITY_UNIT) / 2, shape, {
			...look,
			unit: CITY_UNIT,
		});
	drawBanner(pen, lot);
}

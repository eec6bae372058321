import type { Pen, Point } from "../brush";
import type { Lot } from "./cityLots";
import { drawHall } from "./hall";

/** Pixels a step of the ground on the city's map. */
export const CITY_UNIT = 20;

/** Where a place of the city's ground lies on its map. */
export const onMap = (x: number, y: number): Point => [
	964.5 + (x - y) * CITY_UNIT,
	98 + ((x + y) * CITY_UNIT) / 2,
];

/** The halls of a lot, the middle of its ground at 0, 0. */
export function drawLot(
	pen: Pen,
	{ halls }: Lot,
	look: { readonly snow: boolean; readonly shadow: boolean },
) {
	const fromTheBack = [...halls].sort((a, b) => a[0] + a[1] - b[0] - b[1]);
	for (const [x, y, shape] of fromTheBack)
		drawHall(pen, (x - y) * CITY_UNIT, ((x + y) * CITY_UNIT) / 2, shape, {
			...look,
			unit: CITY_UNIT,
		});
}

/*
 * Binds each building's shape, unit and height to a drawing centred on x 50, without a shadow, so
 * a caller passes the pen alone and any tones given go unused.
 */
import { drawHall, type HallShape } from "../places/buildings/hall";
import { drawBoat } from "../places/nature/boat";
import type { Drawing } from "./form";

const house =
	(shape: HallShape, unit: number, y: number): Drawing =>
	(pen) =>
		drawHall(pen, 50, y, shape, { unit, shadow: false });

export const palace = house(
	{ width: 5.4, depth: 3.8, storeys: 2, tiles: "green", steps: true },
	8.4,
	66,
);

export const pagoda = house(
	{ width: 3, depth: 3, storeys: 5, tiles: "blue", taper: 0.86, height: 1.1 },
	7.6,
	78,
);

export const junk: Drawing = (pen) => drawBoat(pen, 47, 84, { size: 0.62 });

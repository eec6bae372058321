import {
	Dice,
	downward,
	inked,
	type Pen,
	picture,
	traceNotched,
} from "../../brush";
import type { Painter } from "../../painters";
import { figureInk } from "../../palette";
import { Landscape, type Scene } from "./landscape";

type Size = readonly [width: number, height: number];

export const WOOD = ["#a8683a", "#6a3d22"];

export function beam(
	pen: Pen,
	x: number,
	y: number,
	width: number,
	height: number,
) {
	pen.beginPath();
	pen.rect(x, y, width, height);
	inked(pen, downward(pen, y, y + height, WOOD), 1.6, figureInk);
}

/** A picture that fits into a gilt frame. */
export const framed =
	([width, height]: Size, draw: (pen: Pen, dice: Dice) => void): Painter =>
	(path, scale) =>
		picture(width, height, scale, (pen) => {
			traceNotched(pen, 0, 0, width, height, 14);
			pen.clip();
			draw(pen, new Dice(path));
		});

/** A landscape for such a frame; `over` draws on it. */
export const outdoors = (
	[width, height]: Size,
	horizon: number,
	scene: Scene,
	over?: (pen: Pen) => void,
) =>
	framed([width, height], (pen, dice) => {
		new Landscape(pen, dice, scene, { width, height, horizon }).draw();
		over?.(pen);
	});

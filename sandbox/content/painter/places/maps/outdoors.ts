import {
	Dice,
	downward,
	inked,
	type Pen,
	type Point,
	picture,
	sideways,
	trace,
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

/** Red lacquer on something round, from left to right. */
export const RED_LACQUER = ["#7c2018", "#cf4a30", "#a5331f", "#5f160f"];

/** A red pillar on a foot of stone that stands on y; a broken one ends in `top`, written from right to left. */
export function pillar(
	pen: Pen,
	x: number,
	y: number,
	half = 17,
	top: readonly Point[] = [
		[x + half, -2],
		[x - half, -2],
	],
) {
	trace(pen, [[x - half, y - 18], [x + half, y - 18], ...top]);
	inked(pen, sideways(pen, x - half, x + half, RED_LACQUER), 2);
	trace(pen, [
		[x - half - 9, y],
		[x - half - 3, y - 20],
		[x + half + 3, y - 20],
		[x + half + 9, y],
	]);
	inked(pen, "#b9a98a", 2);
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

/*
 * Draws the marks of rank: a star, lit or unlit, and a metal disc on two ribbons. Both makers fix
 * the look first and answer a DrawFrame that goes by the width alone.
 */
import {
	downward,
	fade,
	inked,
	type Point,
	trace,
	traceCircle,
	traceStar,
} from "../brush";
import { bronze, cinnabar, ink, lacquer, material } from "../palette";
import type { DrawFrame } from "./shapes";

export const star =
	(isLit: boolean): DrawFrame =>
	(pen, size) => {
		traceStar(pen, size / 2, size * 0.54, size * 0.51, 5, 0.49, -Math.PI / 2);
		if (isLit) inked(pen, downward(pen, 0, size, material.gilt), 1.2, ink);
		else inked(pen, lacquer.groove, 1.2, bronze.normal);
	};

/** A disc of metal on two ribbons, without its number. */
export const rankMedal =
	(metal: readonly [light: string, colour: string, dark: string]): DrawFrame =>
	(pen, size) => {
		const r = size / 2;
		for (const side of [-1, 1]) {
			// Offsets count in radii from the middle, and side mirrors them: at size 40, at(0.5,
			// 1.4) is [30, 48] or [10, 48]. The ribbons so reach 8 below the box; the disc comes
			// later to cover their upper ends.
			const at = (x: number, y: number): Point => [r + side * x * r, r + y * r];
			trace(pen, [
				at(0.05, 0.5),
				at(0.5, 1.4),
				at(0.7, 1.08),
				at(1.1, 1.12),
				at(0.6, 0.2),
			]);
			inked(pen, downward(pen, r, size + 8, cinnabar.fill), 1, ink);
		}
		traceCircle(pen, r, r, r - 1);
		inked(pen, downward(pen, 0, size, metal), 1.4, ink);
		traceCircle(pen, r, r, r - 5);
		inked(pen, fade(metal[0], 0.25), 1.2, metal[2]);
	};

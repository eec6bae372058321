/*
 * Draws a rippling war flag with a striped border, a gilt point and an optional letter. Points
 * computed along the top and bottom edges form one outline, which is reused for the fill, the
 * clip, the border and the ink line. Sizes scale with `height`, and nested save and restore pairs
 * keep the mirroring and the clip away from later steps.
 */
import {
	filled,
	inked,
	lerp,
	lined,
	mix,
	type Pen,
	type Point,
	sideways,
	trace,
} from "../brush";
import { write } from "../letters";
import { figureInk } from "../palette";
import type { Dye } from "./troop";

export interface FlagLook {
	/** The commander's name, one character. */
	readonly letter?: string;
	readonly letterColour?: string;
	readonly mirrored?: boolean;
	/** 0 to 1: one wave running through the cloth. */
	readonly wind?: number;
}

/** A war flag on its pole, `height` units high, the pole's foot at x, y. */
export function drawFlag(
	pen: Pen,
	x: number,
	y: number,
	height: number,
	[colour, shade, light]: Dye,
	look: FlagLook = {},
) {
	const { letter, letterColour = "#ffffcc", mirrored, wind = 0.2 } = look;
	const [width, drop] = [height * 0.52, height * 0.5];
	const edge =
		(low: number, swing: number) =>
		(i: number): Point => {
			const t = i / 12;
			// The factor t makes the wave 0 at the pole, so the cloth stays attached, and largest
			// at the free end. Wind 0 and 1 give the same phase, so the motion can loop.
			const wave = Math.sin(t * 5 - wind * Math.PI * 2) * swing * t * 2;
			// The top edge passes low as 0 and stays smooth; odd points of the bottom edge hang
			// lower.
			const frayed = low && i % 2 ? height * 0.02 * t : 0;
			return [t * width, height * -0.97 + low + wave * height + frayed];
		};
	const steps = Array.from({ length: 13 }, (_, i) => i);
	// The bottom edge is reversed so the outline runs round the cloth without crossing itself.
	const cloth = [
		...steps.map(edge(0, 0.022)),
		...steps.map(edge(drop, 0.03)).reverse(),
	];
	pen.save();
	pen.translate(x, y);
	for (const [extra, tone] of [
		[1.8, figureInk],
		[0, "#8a5a32"],
	] as const) {
		trace(
			pen,
			[
				[0, 0],
				[0, -height],
			],
			false,
		);
		lined(pen, height * 0.045 + extra, tone);
	}
	pen.save();
	if (mirrored) pen.scale(-1, 1);
	trace(pen, cloth);
	filled(
		pen,
		sideways(pen, 0, width, [
			mix(shade, "#140c0a", 0.72),
			mix(shade, "#1d1210", 0.5),
			mix(shade, "#140c0a", 0.72),
		]),
	);
	pen.save();
	pen.clip();
	// The clip hides the outer half of these strokes. At height 100 they leave bands reaching 7.5,
	// 5.25 and 4.25 units inward, so a thin light stripe lies between two coloured ones.
	for (const [line, tone] of [
		[0.15, colour],
		[0.105, light],
		[0.085, colour],
	] as const) {
		trace(pen, cloth);
		lined(pen, height * line, tone);
	}
	pen.restore();
	trace(pen, cloth);
	lined(pen, Math.min(1.5, height * 0.03), figureInk);
	pen.restore();
	trace(pen, [
		[-height * 0.05, -height],
		[0, -height * 1.13],
		[height * 0.05, -height],
	]);
	inked(pen, "#e8c06a", 1, figureInk);
	// The mirroring is already undone, so the letter reads the right way round; its x is negated
	// instead to follow the cloth.
	if (letter)
		write(
			pen,
			letter,
			(mirrored ? -width : width) * 0.5,
			-height * 0.97 + lerp(0, drop, 0.54),
			{
				font: "title",
				size: height * 0.41,
				colour: letterColour,
				align: "center",
				outline: Math.max(1.2, height * 0.022),
			},
		);
	pen.restore();
}

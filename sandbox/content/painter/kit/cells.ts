import {
	cloudScroll,
	downward,
	type Fill,
	fade,
	filled,
	lined,
	mix,
	outward,
	type Pen,
	traceNotched,
} from "../brush";
import { drawGlyph } from "../glyph";
import { bronze, ink, quality } from "../palette";
import { type DrawFrame, diamond } from "./shapes";

const cellNotch = 0.09;

/** A line along the inside of a cell's edge. */
function rimLine(pen: Pen, size: number, colour: Fill, width = 3) {
	pen.save();
	traceNotched(pen, 0, 0, size, size, size * cellNotch);
	pen.clip();
	lined(pen, width * 2, colour);
	pen.restore();
}

function cellRim(pen: Pen, size: number, colour: string) {
	rimLine(pen, size, fade(ink, 0.7), 4);
	rimLine(
		pen,
		size,
		downward(pen, 0, size, [
			mix(colour, "#ffffff", 0.45),
			colour,
			mix(colour, "#000000", 0.3),
		]),
	);
}

/** Pale diamonds tell precious things; level and count keep their corners free. */
function gemCorners(pen: Pen, size: number, grade: number, all: boolean) {
	if (grade < 5) return;
	const [near, far] = [size * 0.1, size * 0.9];
	const line = mix(quality[grade - 1] ?? ink, "#000000", 0.45);
	for (const [x, y] of [
		[far, near],
		[near, far],
		...(all
			? ([
					[near, near],
					[far, far],
				] as const)
			: []),
	] as const)
		diamond(pen, x, y, 6.4, "#fff3c8", line, 1.2);
}

/** Faint cloud scrolls in two corners of the cell that has just been traced. */
function drawClouds(pen: Pen, size: number, strength: number) {
	pen.save();
	pen.clip();
	pen.globalAlpha = strength;
	for (const [x, y, width, side] of [
		[0.72, 0.8, 0.4, 1],
		[0.2, 0.2, 0.3, -1],
	] as const)
		cloudScroll(
			pen,
			size * x,
			size * y,
			size * width,
			side,
			"#fff4d0",
			size * 0.03,
		);
	pen.restore();
}

export const cell =
	(grade: number): DrawFrame =>
	(pen, size) => {
		const colour = quality[grade - 1] ?? ink;
		traceNotched(pen, 0, 0, size, size, size * cellNotch);
		filled(
			pen,
			outward(pen, size * 0.5, size * 0.42, size * 0.78, [
				mix(colour, "#2a1a14", 0.42),
				mix(colour, "#1d1210", 0.72),
				mix(colour, "#140c0a", 0.86),
			]),
		);
		drawClouds(pen, size, 0.16);
		cellRim(pen, size, colour);
		gemCorners(pen, size, grade, false);
	};

export const rim =
	(grade: number): DrawFrame =>
	(pen, size) => {
		cellRim(pen, size, quality[grade - 1] ?? ink);
		gemCorners(pen, size, grade, true);
	};

export function emptyCell(pen: Pen, size: number) {
	traceNotched(pen, 0, 0, size, size, size * cellNotch);
	filled(pen, downward(pen, 0, size, ["#150d0b", "#211613"]));
	drawClouds(pen, size, 0.07);
	rimLine(pen, size, bronze.quiet);
}

export const veil =
	(strength: number, glyph?: string): DrawFrame =>
	(pen, size) => {
		traceNotched(pen, 0, 0, size, size, size * cellNotch);
		filled(pen, fade("#120b09", strength));
		if (glyph)
			drawGlyph(pen, glyph, size / 2, size / 2, size * 0.42, "#c9b28a", {
				outline: 2,
			});
	};

export function selection(pen: Pen, size: number) {
	traceNotched(pen, -4, -4, size + 8, size + 8, size * cellNotch + 2);
	lined(pen, 3, "#fff0b8");
	traceNotched(pen, -6.5, -6.5, size + 13, size + 13, size * cellNotch + 3);
	lined(pen, 1.5, fade(bronze.gilt, 0.6));
}

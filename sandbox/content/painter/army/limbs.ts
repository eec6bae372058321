/*
 * Holds the basic parts from which soldiers, beasts and engines are put together: tapered limbs,
 * inked shapes, armour, poles and blades. An outline comes either from a wider ink stroke laid
 * under the coloured one or from an ink line round a filled path. The palettes for skin and metal
 * sit here too, so figures agree on them.
 */
import {
	type Fill,
	fade,
	filled,
	inked,
	lined,
	type Pen,
	type Point,
	stroke,
	trace,
	traceCircle,
	traceSoft,
} from "../brush";
import { figureInk } from "../palette";

export const skin = "#ecc598";

/** Colour, shade, light. */
export type Metal = readonly [string, string, string];

/**
 * `satisfies` checks each entry against Metal yet keeps the exact keys, so a misspelt metal name
 * fails to compile.
 */
export const metals = {
	leather: ["#a97b4c", "#6f4a2a", "#cfa878"],
	iron: ["#8b979c", "#5b666d", "#ccd5d6"],
	gilt: ["#d0a04e", "#8d6128", "#f5dc98"],
	black: ["#4d5256", "#2e3236", "#8d979b"],
	rattan: ["#b59a55", "#7c6631", "#dcc88a"],
} as const satisfies Record<string, Metal>;

/** An arm or a leg: a tapered stroke with its ink line. */
export function limb(
	pen: Pen,
	points: readonly Point[],
	width: number,
	colour: string,
	line = 2.2,
) {
	stroke(
		pen,
		points,
		[width + line, width + line * 1.1, width * 0.8 + line],
		figureInk,
		5,
	);
	stroke(pen, points, [width, width * 1.08, width * 0.8], colour, 5);
}

export function ball(
	pen: Pen,
	x: number,
	y: number,
	radius: number,
	colour: string,
) {
	traceCircle(pen, x, y, radius);
	inked(pen, colour, 1.2, figureInk);
}

export function shape(
	pen: Pen,
	points: readonly Point[],
	fill: Fill,
	line = 1.3,
) {
	traceSoft(pen, points, 6);
	inked(pen, fill, line, figureInk);
}

/** Small plates sewn together. */
export function armour(pen: Pen, points: readonly Point[], [colour]: Metal) {
	pen.save();
	traceSoft(pen, points, 6);
	filled(pen, colour);
	// The clip keeps seams and shine inside the armour. The grid is fixed at x -24 to 26 and y -90
	// to 0, so plates appear just where the outline lies within that area.
	pen.clip();
	pen.beginPath();
	for (let y = -90; y < 0; y += 5) {
		// Every other row moves half a plate sideways, like bricks: -85 shifts by 2.5, -90 does
		// not.
		const shift = y % 10 ? 2.5 : 0;
		for (let x = -24; x < 26; x += 5) {
			pen.moveTo(x + shift, y);
			pen.lineTo(x + shift, y + 4.6);
		}
		pen.moveTo(-24, y + 5);
		pen.lineTo(26, y + 5);
	}
	lined(pen, 0.7, fade(figureInk, 0.6));
	pen.fillStyle = fade("#ffffff", 0.16);
	pen.fillRect(-30, -90, 22, 90);
	pen.restore();
	// The seams replaced the outline as the current path, so it is traced again; after the restore
	// its ink line is no longer clipped.
	traceSoft(pen, points, 6);
	lined(pen, 1.3, figureInk);
}

export function pole(
	pen: Pen,
	from: Point,
	to: Point,
	width = 2.2,
	colour = "#7b4d2b",
) {
	for (const [thick, tone] of [
		[width + 1.8, figureInk],
		[width, colour],
	] as const) {
		trace(pen, [from, to], false);
		lined(pen, thick, tone);
	}
}

export function blade(
	pen: Pen,
	[x, y]: Point,
	angle: number,
	length: number,
	width: number,
) {
	pen.save();
	pen.translate(x, y);
	// The blade is built along positive x from its base, so angle 0 points right and negative
	// angles point up. `width` is half the base: 2.6 gives 5.2 across.
	pen.rotate(angle);
	trace(pen, [
		[0, -width],
		[length * 0.8, -width * 0.8],
		[length, 0],
		[length * 0.8, width * 0.8],
		[0, width],
	]);
	inked(pen, "#dfe6e6", 1.1, figureInk);
	trace(
		pen,
		[
			[1, 0],
			[length * 0.85, 0],
		],
		false,
	);
	lined(pen, 0.6, "#7c8a8f");
	pen.restore();
}

/** The red tuft below a spearhead. */
export function tassel(pen: Pen, [x, y]: Point) {
	stroke(
		pen,
		[
			[x, y],
			[x - 3.5, y + 6.5],
			[x - 2, y + 12],
		],
		[2, 4, 1],
		"#c8402c",
		4,
	);
}

/**
 * Y grows downward, so a positive angle turns clockwise on screen.
 */
export const from = ([x, y]: Point, angle: number, distance: number): Point => [
	x + Math.cos(angle) * distance,
	y + Math.sin(angle) * distance,
];

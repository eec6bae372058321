/*
 * Draws a soldier's head in profile, facing right, and whatever it wears. `drawHead` paints the
 * face first, then one piece of headgear over it, then feathers if the finery asks for them.
 * Coordinates are offsets from the head's centre, so the helpers need no change to the pen's
 * origin.
 */
import { filled, type Pen, type Point, stroke, traceCircle } from "../brush";
import { figureInk } from "../palette";
import { type Metal, metals, shape, skin } from "./limbs";
import type { Dye, Soldier } from "./troop";

function drawHelmet(pen: Pen, [x, y]: Point, [colour]: Metal, dye: Dye) {
	shape(
		pen,
		[
			[x - 10, y + 4],
			[x - 10, y - 6],
			[x - 2, y - 14],
			[x + 7, y - 11],
			[x + 10, y - 3],
			[x + 3, y - 3.5],
			[x - 3, y - 2],
			[x - 5, y + 7],
		],
		colour,
	);
	stroke(
		pen,
		[
			[x - 10, y - 2],
			[x, y - 6],
			[x + 10, y - 3],
		],
		[1.4, 2.2, 1.4],
		"#d9a94f",
		4,
	);
	// The plume starts inside the crown and sweeps backward; its ink pass is wider than the
	// coloured one, which leaves an outline.
	const plume: Point[] = [
		[x - 1, y - 13],
		[x - 6, y - 20],
		[x - 14, y - 18],
	];
	stroke(pen, plume, [4, 7, 3], figureInk, 5);
	stroke(pen, plume, [2, 4.6, 1], dye[0], 5);
}

function drawCap(pen: Pen, [x, y]: Point, colour: string) {
	shape(
		pen,
		[
			[x - 10, y + 2],
			[x - 9, y - 8],
			[x, y - 14],
			[x + 8, y - 9],
			[x + 9, y - 3],
			[x, y - 5],
		],
		colour,
	);
	// A loose end trails behind the head in the cap's own colour, drawn without an ink line.
	stroke(
		pen,
		[
			[x - 9, y - 2],
			[x - 17, y + 2],
			[x - 19, y + 9],
		],
		[2, 3.2, 0.8],
		colour,
		4,
	);
}

/** The tall cap of those who read the stars. */
function drawScholarHat(pen: Pen, [x, y]: Point, dye: Dye) {
	shape(
		pen,
		[
			[x - 9, y - 3],
			[x - 8, y - 14],
			[x - 4, y - 24],
			[x + 5, y - 23],
			[x + 8, y - 13],
			[x + 9, y - 4],
			[x, y - 6],
		],
		"#3a3230",
	);
	stroke(
		pen,
		[
			[x - 9, y - 6],
			[x, y - 9],
			[x + 9, y - 7],
		],
		[1.6, 2.4, 1.6],
		dye[2],
		4,
	);
}

/** They sweep back from the brow. */
function drawFeathers(pen: Pen, [x, y]: Point, dye: Dye) {
	// Reach 0 gives the nearer feather in dye[2]; reach 9 gives the longer one in dye[0], painted
	// over it. The second tip falls at x - 32.4, y - 11.4 instead of x - 27, y - 24.
	for (const reach of [0, 9]) {
		const feather: Point[] = [
			[x + 4 - reach * 0.5, y - 11],
			[x - 2 - reach, y - 29],
			[x - 16 - reach, y - 34 + reach],
			[x - 27 - reach * 0.6, y - 24 + reach * 1.4],
		];
		stroke(pen, feather, [3, 6.4, 2], figureInk, 6);
		stroke(pen, feather, [1.4, 4, 0.6], reach ? dye[0] : dye[2], 6);
	}
}

export function drawHead(pen: Pen, at: Point, soldier: Soldier) {
	const [x, y] = at;
	shape(
		pen,
		[
			[x - 8, y + 2],
			[x - 6, y - 8],
			[x + 4, y - 10],
			[x + 9, y - 3],
			[x + 9, y + 5],
			[x + 4, y + 10],
			[x - 4, y + 9],
		],
		skin,
	);
	traceCircle(pen, x + 5, y + 1, 1.3);
	filled(pen, figureInk);
	stroke(
		pen,
		[
			[x + 2, y - 2.4],
			[x + 7.5, y - 2],
		],
		[0.6, 1.6, 0.6],
		figureInk,
		3,
	);
	// A soldier without these fields gets an iron helmet; metal matters to the helmet alone.
	const { headgear = "helmet", metal = metals.iron, dye } = soldier;
	if (headgear === "helmet") drawHelmet(pen, at, metal, dye);
	else if (headgear === "hat") drawScholarHat(pen, at, dye);
	else drawCap(pen, at, headgear === "scarf" ? dye[0] : dye[1]);
	if (soldier.finery === "feathers") drawFeathers(pen, at, dye);
}

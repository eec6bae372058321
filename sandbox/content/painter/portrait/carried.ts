/*
 * Draws a thing borne by the sitter, either rising over the shoulder or in a raised hand. Both
 * ways go through `drawCarried`, which finds the picture by name and places it.
 */
import { downward, type Pen, points, stroke } from "../brush";
import { famousLook } from "../treasures/famousWeapons";
import { drawThing } from "../treasures/treasure";
import { signOf } from "../words";
import { band } from "./body";
import { type Sitter, shape, strands } from "./sitter";
import type { Carried } from "./traits";

/**
 * The thing turns about x, y, as the move comes before the rotation. A famous look wins over the
 * general sign, and a name with neither throws, so a misspelt thing does not vanish silently.
 */
function drawCarried(
	pen: Pen,
	x: number,
	y: number,
	{ thing, size = 100, turn = 0 }: Carried,
) {
	const sign = famousLook(thing) ?? signOf(thing);
	if (!sign) throw new Error(`nobody can carry "${thing}"`);
	pen.save();
	pen.translate(x, y);
	pen.rotate(turn);
	drawThing(pen, sign, 0, 0, size);
	pen.restore();
}

/** Rises over the shoulder. Weapons lie aslant in their pictures and are set upright. */
export const drawBorne = (pen: Pen, thing: Carried) =>
	drawCarried(pen, 64, -10, { size: 150, turn: -0.5, ...thing });

/** The raised arm and what it holds. */
export function drawLifted(sitter: Sitter, thing: Carried) {
	const { pen, robe, trim, traits, skinShade } = sitter;
	const [colour, shade] = robe;
	shape(
		pen,
		points("-84,112 -58,108 -40,160 -30,222 -112,222 -102,160"),
		downward(pen, 100, 220, [colour, shade]),
		1.7,
	);
	band(pen, points("-88,114 -70,118 -52,110"), trim[0], 13);
	drawCarried(pen, -68, 42, thing);
	// The hand goes over the thing, and the thumb last, so the fingers seem to close round it.
	shape(
		pen,
		points("-84,106 -86,92 -74,86 -58,88 -54,100 -60,109 -74,112"),
		traits.skin,
		1.4,
	);
	strands(pen, 3, 1.2, skinShade, (_, i) => [
		[-82 + i, 94 + i * 5],
		[-74 + i, 93 + i * 5],
		[-66 + i, 95 + i * 4.6],
	]);
	stroke(pen, points("-60,88 -56,80 -52,88"), [2, 5, 3], traits.skin, 4);
}

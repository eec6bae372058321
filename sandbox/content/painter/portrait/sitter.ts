/*
 * Supplies what the painters of a figure share: the sitter, which bundles the pen with traits
 * already turned into colours, and helpers that draw outlined shapes, strands, plates and gilt
 * bosses. `seat` has to come first, since its result is what a helper such as `hairMass` reads.
 * Helpers that clip do so between save and restore, so the caller gets the pen back unclipped by
 * them.
 */
import {
	curve,
	Dice,
	downward,
	fade,
	filled,
	inked,
	lined,
	mix,
	outward,
	type Pen,
	type Point,
	points,
	stroke,
	trace,
	traceCircle,
	traceSoft,
} from "../brush";
import { cloth, figureInk } from "../palette";
import { metals, type Traits } from "./traits";

/** Colour, shade, light. */
export type Tones = readonly [colour: string, shade: string, light: string];

/** A person being painted: the head's middle is the origin, the body reaches 215 down. */
export interface Sitter {
	readonly pen: Pen;
	/**
	 * A running sequence: a number taken from it shifts what later painters of the same sitter
	 * get.
	 */
	readonly dice: Dice;
	readonly traits: Traits;
	readonly robe: Tones;
	readonly trim: Tones;
	readonly metal: Tones;
	readonly skinShade: string;
	readonly hairLight: string;
}

export const gilt: Tones = metals.gilt;

/**
 * The dice start from the seed plus a word of their own, so draws made while painting leave those
 * of `traitsOf` alone.
 */
export function seat(pen: Pen, traits: Traits, seed: string): Sitter {
	return {
		pen,
		dice: new Dice(`${seed}figure`),
		traits,
		robe: cloth[traits.cloth],
		trim: cloth[traits.trim],
		metal: metals[traits.metal],
		skinShade: mix(traits.skin, "#a85f3c", 0.38),
		hairLight: mix(traits.hair, "#8a6b55", 0.3),
	};
}

export function shape(
	pen: Pen,
	outline: readonly Point[],
	fill: string | CanvasGradient,
	width = 1.5,
) {
	traceSoft(pen, outline);
	inked(pen, fill, width);
}

/** Many fine strokes that follow a form: hair, folds. `at` tells the points for 0 to 1. */
export function strands(
	pen: Pen,
	count: number,
	width: number,
	colour: string,
	at: (share: number, i: number) => readonly Point[],
) {
	// The share includes both ends, so five strokes get 0, 0.25, 0.5, 0.75 and 1; the division
	// needs a count of at least 2.
	for (let i = 0; i < count; i++)
		stroke(
			pen,
			at(i / (count - 1), i),
			[width / 4, width, width / 4],
			colour,
			6,
		);
}

/** Hair in one piece, with lighter strands that end at its outline. */
export function hairMass(
	{ pen, traits, hairLight }: Sitter,
	outline: string,
	count: number,
	at: (share: number, i: number) => readonly Point[],
) {
	shape(pen, points(outline), traits.hair, 1.4);
	pen.save();
	pen.clip();
	strands(pen, count, 1.8, fade(hairLight, 0.75), at);
	pen.restore();
}

/** Rows of small plates within an outline. */
export function lamellar(
	pen: Pen,
	outline: readonly Point[],
	[colour, shade, light]: Tones,
	rows: number,
) {
	const xs = outline.map(([x]) => x);
	const ys = outline.map(([, y]) => y);
	const [left, right] = [Math.min(...xs), Math.max(...xs)];
	const top = Math.min(...ys);
	const height = (Math.max(...ys) - top) / rows;
	const width = height * 0.72;
	pen.save();
	traceSoft(pen, outline);
	filled(pen, colour);
	pen.clip();
	// One row more than asked starts at the lowest point of the outline, and the clip trims it.
	for (let i = 0; i <= rows; i++) {
		const y = top + i * height;
		const plate = downward(pen, y, y + height, [
			mix(colour, light, 0.55),
			colour,
			shade,
		]);
		// Odd rows start half a plate further right, so the joints alternate: with rows 10 high a
		// plate is 7.2 wide, and the rows start 7.2 or 3.6 left of the edge.
		for (
			let x = left - width * (i % 2 ? 0.5 : 1);
			x < right + width;
			x += width
		) {
			pen.beginPath();
			pen.moveTo(x, y - 1);
			pen.lineTo(x, y + height * 0.68);
			pen.quadraticCurveTo(
				x + width / 2,
				y + height * 1.18,
				x + width,
				y + height * 0.68,
			);
			pen.lineTo(x + width, y - 1);
			pen.closePath();
			inked(pen, plate, 0.8, fade(figureInk, 0.8));
			traceCircle(
				pen,
				x + width / 2,
				y + height * 0.3,
				Math.max(0.7, width * 0.07),
			);
			filled(pen, fade("#f2d79a", 0.75));
		}
	}
	// The outline is drawn after the restore, or the clip would swallow the outer half of its
	// line.
	pen.restore();
	trace(pen, curve(outline, 8, true));
	lined(pen, 1.7, figureInk);
}

/** Gilt metal, lit from above. */
export const gold = (pen: Pen, top: number, bottom: number) =>
	downward(pen, top, bottom, [gilt[2], gilt[0], gilt[1]]);

/** A round of gilt metal with rings, on shoulders and breast. */
export function boss(pen: Pen, x: number, y: number, radius: number) {
	traceCircle(pen, x, y, radius);
	inked(
		pen,
		outward(pen, x - 4, y - 5, radius + 1, [gilt[2], gilt[0], gilt[1]], 1),
		1.5,
	);
	traceCircle(pen, x, y, radius * 0.64);
	lined(pen, 1, fade(figureInk, 0.7));
}

/*
 * Draws small street props, each a function that paints around its own foot at the origin.
 * putThing moves the canvas to the wanted place and hands the prop a projection and a unit that
 * belong together. Within a prop the parts go from back to front and from the ground up, because
 * later paint covers earlier paint; sizes are in ground steps where they pass through the
 * projection and in pixels elsewhere.
 */
import {
	fade,
	filled,
	inked,
	lined,
	mix,
	type Pen,
	type Point,
	stroke,
	trace,
	traceCircle,
	traceOval,
} from "../../brush";
import { block, outline, type Projection, parallel, side } from "./projection";

/** Draws something that stands on the ground at 0, 0. */
export type Thing = (pen: Pen, at: Projection, unit: number) => void;

/** A market stall under a striped cloth. */
export const stall =
	(colour: string): Thing =>
	(pen, at) => {
		block(
			pen,
			at,
			{ x: -0.7, y: -0.5, z: 0, width: 1.4, depth: 1, height: 0.6 },
			["#b98a55", "#9a6c3d", "#75502c"],
			0.7,
		);
		// The cloth slopes from 1.9 high at the back to 1.25 in front, where it reaches 0.4 beyond
		// the table. Stripes reuse the same slope with a narrower left and right.
		const awning = (left: number, right: number) => [
			at(left, 0.9, 1.25),
			at(right, 0.9, 1.25),
			at(right, -0.5, 1.9),
			at(left, -0.5, 1.9),
		];
		side(pen, awning(-1, 1), colour, 0.9);
		// Three stripes 0.25 wide, starting at -0.7, -0.1 and 0.5, inside the cloth's -1 to 1.
		for (let i = 0; i < 3; i++)
			side(
				pen,
				awning(-0.7 + i * 0.6, -0.45 + i * 0.6),
				fade("#fff4d8", 0.75),
				0,
			);
	};

export const tent: Thing = (pen, at) => {
	const top = at(0, 0, 1.9);
	side(pen, [at(-1.1, 1.1, 0), at(1.1, 1.1, 0), top], "#efe0bd", 1);
	side(pen, [at(1.1, 1.1, 0), at(1.1, -1.1, 0), top], "#c9b184", 1);
	side(pen, [at(-0.3, 1.1, 0), at(0.3, 1.1, 0), at(0, 0.7, 1)], "#3a261c", 0);
	// The upper corners lie on the tent's edges: at height 0.3 of 1.9 the half width has shrunk
	// from 1.1 to about 0.92. Drawn after the door, the hem covers its foot.
	side(
		pen,
		[
			at(-1.1, 1.1, 0),
			at(1.1, 1.1, 0),
			at(0.92, 0.92, 0.3),
			at(-0.92, 0.92, 0.3),
		],
		"#b5392a",
		0.6,
	);
};

/** A stone lantern beside a path. */
export const stoneLantern: Thing = (pen, at) => {
	const stone = ["#d9cdb2", "#b5a888", "#8d8066"] as const;
	// Parts are centred squares and must be stacked by hand: each z is the z and height of the
	// part below added up, as in 0.12 + 0.5 = 0.62.
	const part = (half: number, z: number, height: number) =>
		block(
			pen,
			at,
			{
				x: -half,
				y: -half,
				z,
				width: half * 2,
				depth: half * 2,
				height,
			},
			stone,
			0.6,
		);
	part(0.22, 0, 0.12);
	part(0.09, 0.12, 0.5);
	part(0.2, 0.62, 0.3);
	// The light sits on the front face of the fire box, at y 0.2, and is painted before the cap.
	const [x, y] = at(0, 0.2, 0.76);
	traceCircle(pen, x, y, 1.8);
	filled(pen, "#ffca62");
	part(0.3, 0.92, 0.1);
};

/** A red paper lantern on a post. */
export const lantern: Thing = (pen, at, unit) => {
	const foot = at(0, 0, 0);
	const top = at(0, 0, 2.1);
	const arm = at(0.45, 0, 2.1);
	trace(pen, [foot, top, arm], false);
	for (const [width, colour] of [
		[2.6, outline],
		[1.3, "#7a4a2c"],
	] as const) {
		// Stroking leaves the path in place, so one trace serves both the dark edge and the
		// thinner wood above it.
		lined(pen, width, colour);
	}
	// From here on everything hangs from this one projected point, with offsets in pixels scaled
	// by the unit.
	const [x, y] = at(0.45, 0, 1.65);
	traceOval(pen, x, y, unit * 0.27, unit * 0.3);
	inked(pen, "#cf3f2a", 0.9, outline);
	traceOval(pen, x, y, unit * 0.1, unit * 0.28);
	filled(pen, fade("#ffd27a", 0.75));
	pen.fillStyle = "#e2b962";
	pen.fillRect(x - 2, y - unit * 0.36, 4, 2);
	pen.fillRect(x - 2, y + unit * 0.28, 4, 2);
	stroke(
		pen,
		[
			[x, y + unit * 0.3],
			[x, y + unit * 0.62],
		],
		[1.6, 2, 0.6],
		"#e2b962",
		3,
	);
};

/** A well with its windlass. */
export const well: Thing = (pen, at) => {
	const stone = ["#cfc3a6", "#b09f7d", "#8a7a5c"] as const;
	block(
		pen,
		at,
		{ x: -0.5, y: -0.5, z: 0, width: 1, depth: 1, height: 0.5 },
		stone,
	);
	side(
		pen,
		[
			at(-0.3, -0.3, 0.5),
			at(0.3, -0.3, 0.5),
			at(0.3, 0.3, 0.5),
			at(-0.3, 0.3, 0.5),
		],
		"#33545c",
		0.6,
	);
	// These two corners of the rim are the leftmost and rightmost on the canvas, so the frame
	// spans the well. The feet start at 0.3, below the rim's 0.5, and so overlap the stone.
	const posts = [at(-0.5, 0.5, 1.5), at(0.5, -0.5, 1.5)] as const;
	trace(
		pen,
		[at(-0.5, 0.5, 0.3), posts[0], posts[1], at(0.5, -0.5, 0.3)],
		false,
	);
	for (const [width, colour] of [
		[3.2, outline],
		[1.8, "#8f5d34"],
	] as const) {
		lined(pen, width, colour);
	}
};

const traceDisc = (pen: Pen, [x, y]: Point, width: number, height: number) =>
	traceOval(pen, x, y, width, height);

/** Sacks, jars or crates in a heap. */
export const goods =
	(colour: string): Thing =>
	(pen, at, unit) => {
		// Three on the ground from back to front, then the one resting on them.
		for (const [x, y, z] of [
			[-0.3, -0.2, 0],
			[0.35, -0.1, 0],
			[0, 0.35, 0],
			[0.05, 0, 0.42],
		] as const) {
			traceDisc(pen, at(x, y, z + 0.25), unit * 0.3, unit * 0.27);
			inked(pen, colour, 0.8, outline);
			traceDisc(pen, at(x - 0.08, y, z + 0.42), unit * 0.12, unit * 0.07);
			filled(pen, mix(colour, "#fff4d8", 0.5));
		}
	};

/** Round straw targets on stands. */
export const target: Thing = (pen, at, unit) => {
	trace(pen, [at(-0.3, 0.3, 0), at(0, 0, 1.1), at(0.3, -0.3, 0)], false);
	lined(pen, 2.2, outline);
	for (const [share, colour] of [
		[0.5, "#ead39c"],
		[0.34, "#cf4a33"],
		[0.18, "#f4e6c2"],
		[0.08, "#cf4a33"],
	] as const) {
		// The rings shrink from the outside in, each covering the middle of the last; the width is
		// 0.85 of the height because the target is seen at an angle.
		traceDisc(pen, at(0, 0, 0.95), unit * share * 0.85, unit * share);
		inked(pen, colour, share === 0.5 ? 1 : 0, outline);
	}
};

/** A wheeled cart with a load. */
export const cart: Thing = (pen, at, unit) => {
	block(
		pen,
		at,
		{ x: -0.9, y: -0.45, z: 0.35, width: 1.6, depth: 0.9, height: 0.3 },
		["#b98a55", "#9a6c3d", "#75502c"],
		0.8,
	);
	traceDisc(pen, at(-0.1, 0, 0.95), unit * 0.62, unit * 0.36);
	inked(pen, "#d9bd6c", 0.9, outline);
	// The wheel stands at y 0.5, just outside the bed's front face at 0.45, so it is painted after
	// bed and load.
	traceDisc(pen, at(-0.1, 0.5, 0.34), unit * 0.3, unit * 0.36);
	inked(pen, "#7a512e", 1.2, outline);
	traceDisc(pen, at(-0.1, 0.5, 0.34), unit * 0.08, unit * 0.1);
	filled(pen, "#e2b962");
	trace(pen, [at(0.7, 0.4, 0.5), at(1.7, 0.4, 0.3)], false);
	lined(pen, 2, "#75502c");
};

export function putThing(
	pen: Pen,
	[x, y]: Point,
	thing: Thing,
	unit: number,
	mirrored = false,
) {
	pen.save();
	pen.translate(x, y);
	// Scaling comes after the move, so the prop is mirrored about its own foot and stays at its
	// place.
	if (mirrored) pen.scale(-1, 1);
	thing(pen, parallel(unit), unit);
	pen.restore();
}

import { inked, type Pen, type Point, trace } from "../../brush";

export const outline = "#2b1a14";

/** Places of the ground on the picture: x runs right and down, y left and down, z up. */
export type Projection = (x: number, y: number, z: number) => Point;

/** Parallel lines stay parallel, as in ruled-line painting. `unit` is the width of one step. */
export const parallel =
	(unit: number): Projection =>
	(x, y, z) => [(x - y) * unit, (x + y) * unit * 0.5 - z * unit * 1.06];

export function side(
	pen: Pen,
	corners: readonly Point[],
	colour: string,
	line = 0.8,
) {
	trace(pen, corners);
	inked(pen, colour, line, outline);
}

export interface Box {
	readonly x: number;
	readonly y: number;
	readonly z: number;
	readonly width: number;
	readonly depth: number;
	readonly height: number;
}

export type BoxColours = readonly [top: string, left: string, right: string];

/** A block with its three visible sides. */
export function block(
	pen: Pen,
	at: Projection,
	{ x, y, z, width, depth, height }: Box,
	[top, left, right]: BoxColours,
	line = 0.8,
) {
	const [x1, y1, z1] = [x + width, y + depth, z + height];
	side(
		pen,
		[at(x, y1, z), at(x1, y1, z), at(x1, y1, z1), at(x, y1, z1)],
		left,
		line,
	);
	side(
		pen,
		[at(x1, y, z), at(x1, y1, z), at(x1, y1, z1), at(x1, y, z1)],
		right,
		line,
	);
	side(
		pen,
		[at(x, y, z1), at(x1, y, z1), at(x1, y1, z1), at(x, y1, z1)],
		top,
		line,
	);
}

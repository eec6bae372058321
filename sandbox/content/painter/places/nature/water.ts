import { type Pen, stroke } from "../../brush";

/** Two small waves beside each other around x, y, `half` to each side. */
export const waves = (
	pen: Pen,
	x: number,
	y: number,
	half: number,
	crest: number,
	thickness: number,
	colour: string,
) =>
	stroke(
		pen,
		[
			[x - half, y],
			[x - half * 0.45, y - crest],
			[x, y],
			[x + half * 0.5, y - crest],
			[x + half, y],
		],
		[0.2, thickness, 0.2],
		colour,
		4,
	);

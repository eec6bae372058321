import { type Pen, stroke } from "../../brush";

/** A thin cloud around x, y, `half` to each side. */
export const wisp = (
	pen: Pen,
	x: number,
	y: number,
	half: number,
	thickness: number,
	colour: string,
) =>
	stroke(
		pen,
		[
			[x - half, y + 4],
			[x - half * 0.3, y - 3],
			[x + half * 0.2, y + 2],
			[x + half, y - 2],
		],
		[0.5, thickness, 0.5],
		colour,
	);

import { picture } from "../brush";
import { glow } from "../kit/shapes";
import type { PictureRule } from "../painters";
import { drawThing } from "../treasures/treasure";

const [WIDTH, HEIGHT] = [182, 130];

/** The greatest width of an ingot: a small heap must look smaller than a large one. */
const LARGEST = 92;

/** Ingots in the lowest row of a heap, by the number of the picture. */
const HEAPS: Readonly<Record<string, number>> = { 625: 1, 626: 3, 627: 6 };

/** A heap of ingots in its own glow. */
function paintHeap(path: string, scale: number) {
	const base = HEAPS[path.slice(-3)] ?? 2;
	const size = Math.min(LARGEST, 200 / base + 8);
	const [across, up] = [size * 0.68, size * 0.4];
	return picture(WIDTH, HEIGHT, scale, (pen) => {
		const [x, y] = [WIDTH / 2, HEIGHT / 2];
		glow(pen, x, y, y, "#e6a23c");
		for (let row = base - 1; row >= 0; row--)
			for (let place = 0; place < base - row; place++)
				drawThing(
					pen,
					{ glyph: "ingot", material: "gilt" },
					x + (place - (base - row - 1) / 2) * across,
					y + ((base - 1) / 2 - row) * up,
					size,
				);
	});
}

export const rules: readonly PictureRule[] = [
	[/^images\/recharge\/d62[5-7]$/, paintHeap],
];

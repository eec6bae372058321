/*
 * Paints a glyph in the three tones of its material over a glow in the second tone; the glow goes
 * first to stay behind.
 */
import type { Pen } from "./brush";
import { drawGlyph } from "./glyph";
import { glow } from "./kit/shapes";
import { type Material, material } from "./palette";

/** A thing in its own glow. */
export function drawTreasure(
	pen: Pen,
	glyph: string,
	made: Material,
	x: number,
	y: number,
	size: number,
) {
	glow(pen, x, y, size * 0.72, material[made][1]);
	drawGlyph(pen, glyph, x, y, size, material[made], { outline: 2, shadow: 3 });
}

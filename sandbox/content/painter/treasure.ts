import { fade, outward, type Pen } from "./brush";
import { drawGlyph } from "./glyph";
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
	const radius = size * 0.72;
	const [, colour] = material[made];
	pen.fillStyle = outward(pen, x, y, radius, [
		fade(colour, 0.6),
		fade(colour, 0),
	]);
	pen.fillRect(x - radius, y - radius, 2 * radius, 2 * radius);
	drawGlyph(pen, glyph, x, y, size, material[made], { outline: 2, shadow: 3 });
}

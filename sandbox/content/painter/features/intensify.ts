/*
 * Paints a forge in one fixed layout, from the dark ground through the glow and the tools to the
 * sparks in front.
 */
import { downward, picture } from "../brush";
import { glow, sparks } from "../kit/shapes";
import type { Painter, PictureRule } from "../painters";
import { lacquer } from "../palette";
import { drawThing } from "../treasures/treasure";

const WIDTH = 504;
const HEIGHT = 236;
const MIDDLE = WIDTH / 2;

/** A smithy at night: the glow of the hearth between the smith's tools. */
const forge: Painter = (path, scale) =>
	picture(WIDTH, HEIGHT, scale, (pen) => {
		pen.fillStyle = downward(pen, 0, HEIGHT, [lacquer.shade, "#5a1d12"]);
		pen.fillRect(0, 0, WIDTH, HEIGHT);
		glow(pen, MIDDLE, 100, 230, "#f08a2c", 0.8);
		drawThing(pen, { glyph: "anvil", material: "steel" }, 88, 160, 130);
		// Both tools are 88 from their side, which keeps the glow in the middle free; a change to
		// one needs the same on the other.
		drawThing(
			pen,
			{ glyph: "fire-bowl", material: "bronze" },
			WIDTH - 88,
			160,
			124,
		);
		sparks(pen, path, [WIDTH, HEIGHT], "#ffd98a");
	});

export const rules: readonly PictureRule[] = [
	[/^images\/modules\/intensify\/forge$/, forge],
];

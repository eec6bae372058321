import { downward, fade, outward, picture } from "../brush";
import { drawGlyph } from "../glyph";
import { sparks } from "../kit/shapes";
import type { Painter, PictureRule } from "../painters";
import { material } from "../palette";

const WIDTH = 504;
const HEIGHT = 236;
const MIDDLE = WIDTH / 2;
const FIRE = "#f08a2c";

/** A smithy at night: the glow of the hearth between the smith's tools. */
const forge: Painter = (path, scale) =>
	picture(WIDTH, HEIGHT, scale, (pen) => {
		pen.fillStyle = downward(pen, 0, HEIGHT, ["#1b1210", "#5a1d12"]);
		pen.fillRect(0, 0, WIDTH, HEIGHT);
		pen.fillStyle = outward(pen, MIDDLE, 100, 190, [
			fade(FIRE, 0.8),
			fade(FIRE, 0),
		]);
		pen.fillRect(0, 0, WIDTH, HEIGHT);
		const look = { outline: 2, shadow: 4 };
		drawGlyph(pen, "anvil-impact", 88, 158, 128, material.steel, look);
		drawGlyph(pen, "fire-bowl", WIDTH - 88, 158, 118, material.bronze, look);
		sparks(pen, path, [WIDTH, HEIGHT], "#ffd98a");
	});

export const rules: readonly PictureRule[] = [
	[/^images\/modules\/intensify\/forge$/, forge],
];

/*
 * Paints the four backdrops of the store, which differ only in the ground and light colours that
 * the rules hand to stand.
 */
import { picture } from "../brush";
import { drawRays, sparks } from "../kit/shapes";
import type { Painter, PictureRule } from "../painters";

const WIDTH = 728;
const HEIGHT = 472;

/** Rays of light on a dark ground, for a treasure to stand before. */
const stand =
	(ground: string, light: string): Painter =>
	(path, scale) =>
		picture(WIDTH, HEIGHT, scale, (pen) => {
			// The rays centre on 364, 200, which is 36 above the middle of the picture.
			drawRays(pen, [WIDTH / 2, 200], [WIDTH, HEIGHT], ground, light);
			sparks(pen, path, [WIDTH, HEIGHT], light);
		});

export const rules: readonly PictureRule[] = [
	[/^images\/modules\/store\/stand_goods$/, stand("#244d44", "#f3d58c")],
	[/^images\/modules\/store\/stand_silver$/, stand("#23475c", "#cfe6f2")],
	[/^images\/modules\/store\/stand_gold$/, stand("#7c2018", "#ffd98a")],
	[/^images\/modules\/store\/stand_final$/, stand("#45226b", "#f0c6ff")],
];

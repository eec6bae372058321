import { downward, fade, outward, picture } from "../brush";
import { sparks } from "../kit/shapes";
import type { Painter, PictureRule } from "../painters";

const WIDTH = 728;
const HEIGHT = 472;
const [X, Y] = [WIDTH / 2, 200];
const RAYS = 28;

/** Rays of light on a dark ground, for a treasure to stand before. */
const stand =
	(ground: string, light: string): Painter =>
	(path, scale) =>
		picture(WIDTH, HEIGHT, scale, (pen) => {
			pen.fillStyle = downward(pen, 0, HEIGHT, [ground, "#1b1210"]);
			pen.fillRect(0, 0, WIDTH, HEIGHT);
			pen.fillStyle = outward(pen, X, Y, 440, [
				fade(light, 0.4),
				fade(light, 0),
			]);
			const step = (2 * Math.PI) / RAYS;
			for (let ray = 0; ray < RAYS; ray += 2) {
				pen.beginPath();
				pen.moveTo(X, Y);
				pen.arc(X, Y, WIDTH, (ray - 0.5) * step, (ray + 0.5) * step);
				pen.fill();
			}
			pen.fillStyle = outward(pen, X, Y, 260, [
				fade(light, 0.7),
				fade(light, 0),
			]);
			pen.fillRect(0, 0, WIDTH, HEIGHT);
			sparks(pen, path, [WIDTH, HEIGHT], light);
		});

export const rules: readonly PictureRule[] = [
	[/^images\/modules\/store\/stand_goods$/, stand("#244d44", "#f3d58c")],
	[/^images\/modules\/store\/stand_silver$/, stand("#23475c", "#cfe6f2")],
	[/^images\/modules\/store\/stand_gold$/, stand("#7c2018", "#ffd98a")],
	[/^images\/modules\/store\/stand_final$/, stand("#45226b", "#f0c6ff")],
];

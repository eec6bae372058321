import { Dice, downward, fade, outward, picture, traceCircle } from "../brush";
import type { Painter, PictureRule } from "../painters";

const WIDTH = 728;
const HEIGHT = 472;
const [X, Y] = [WIDTH / 2, 200];
const RAYS = 28;
const SPARKS = 70;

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
			const dice = new Dice(path);
			for (let i = 0; i < SPARKS; i++) {
				pen.beginPath();
				traceCircle(
					pen,
					dice.between(0, WIDTH),
					dice.between(0, HEIGHT),
					dice.between(0.8, 2.4),
				);
				pen.fillStyle = fade(light, dice.between(0.2, 0.9));
				pen.fill();
			}
		});

export const rules: readonly PictureRule[] = [
	[/^images\/modules\/store\/stand_goods$/, stand("#244d44", "#f3d58c")],
	[/^images\/modules\/store\/stand_silver$/, stand("#23475c", "#cfe6f2")],
	[/^images\/modules\/store\/stand_gold$/, stand("#7c2018", "#ffd98a")],
	[/^images\/modules\/store\/stand_final$/, stand("#45226b", "#f0c6ff")],
];

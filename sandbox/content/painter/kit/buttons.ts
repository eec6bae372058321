import {
	downward,
	fade,
	filled,
	inked,
	lined,
	mix,
	type Pen,
	type Point,
	traceCircle,
	traceNotched,
} from "../brush";
import { bronze } from "../palette";
import { type DrawFrame, traceRound } from "./shapes";

interface Metal {
	readonly fill: readonly string[];
	readonly edge: string;
	readonly light: string;
}
export const metals = {
	gilt: {
		fill: ["#fdecb6", "#e6bd66", "#b97c34"],
		edge: "#5b3414",
		light: "#fff8df",
	},
	patina: {
		fill: ["#5f9b8b", "#3b7467", "#244d44"],
		edge: "#12302a",
		light: "#b5dccc",
	},
	cinnabar: {
		fill: ["#e5674a", "#bd3a27", "#7f2318"],
		edge: "#3f0f0a",
		light: "#ffc3a4",
	},
	clay: {
		fill: ["#645a51", "#51473f", "#3f3630"],
		edge: "#211a16",
		light: "#8b8075",
	},
} as const satisfies Record<string, Metal>;

export const button =
	({ fill, edge, light }: Metal, pressed = false): DrawFrame =>
	(pen, w, h) => {
		const notch = h > 50 ? 9 : 7;
		const top = pressed ? 3 : 0;
		const colours = pressed ? fill.map((c) => mix(c, "#000000", 0.22)) : fill;
		traceNotched(pen, 0, 4, w, h, notch);
		filled(pen, edge);
		traceNotched(pen, 0, top, w, h, notch);
		inked(pen, downward(pen, top, top + h, colours), 1.5, edge);
		traceNotched(pen, 4, top + 4, w - 8, h - 8, notch - 1);
		lined(
			pen,
			1.2,
			downward(pen, top, top + h, [fade(light, 0.95), fade(light, 0.15)]),
		);
	};

type Line = readonly Point[];
/** Signs on round buttons, in shares of their size. */
const signs = {
	none: [],
	close: [
		[
			[-1, -1],
			[1, 1],
		],
		[
			[1, -1],
			[-1, 1],
		],
	],
	back: [
		[
			[0.6, -1.15],
			[-0.75, 0],
			[0.6, 1.15],
		],
	],
	next: [
		[
			[-0.6, -1.15],
			[0.75, 0],
			[-0.6, 1.15],
		],
	],
	plus: [
		[
			[-1, 0],
			[1, 0],
		],
		[
			[0, -1],
			[0, 1],
		],
	],
	minus: [
		[
			[-1, 0],
			[1, 0],
		],
	],
} as const satisfies Record<string, readonly Line[]>;

function drawSign(
	pen: Pen,
	lines: readonly Line[],
	x: number,
	y: number,
	size: number,
) {
	pen.beginPath();
	for (const line of lines)
		line.forEach(([u, v], i) => {
			if (i) pen.lineTo(x + u * size, y + v * size);
			else pen.moveTo(x + u * size, y + v * size);
		});
	pen.strokeStyle = bronze.pale;
	pen.stroke();
}

export const round =
	(sign: keyof typeof signs = "none"): DrawFrame =>
	(pen, w) => {
		const r = w / 2;
		traceCircle(pen, r, r + 2, r);
		filled(pen, "rgba(0,0,0,.5)");
		traceCircle(pen, r, r, r);
		inked(
			pen,
			downward(pen, 0, w, ["#4a3226", "#2a1b16"]),
			2,
			downward(pen, 0, w, ["#f3d58c", bronze.normal]),
		);
		pen.lineWidth = w * 0.075;
		drawSign(pen, signs[sign], r, r, w * 0.16);
	};

export function handle(pen: Pen, w: number, h: number) {
	traceRound(pen, 0, 0, w, h, 8);
	inked(pen, fade("#1b100d", 0.85), 1.5, bronze.normal);
	pen.lineWidth = 3;
	drawSign(pen, signs.next, w / 2, h / 2, 7);
}

export function plus(pen: Pen, size: number) {
	traceNotched(pen, 0, 0, size, size, 4);
	filled(pen, downward(pen, 0, size, ["#f6dc98", "#c08637"]));
	pen.fillStyle = "#43200d";
	pen.fillRect(6, size / 2 - 1.75, size - 12, 3.5);
	pen.fillRect(size / 2 - 1.75, 6, 3.5, size - 12);
}

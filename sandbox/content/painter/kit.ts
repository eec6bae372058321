import type { Canvas } from "@napi-rs/canvas";
import { type FrameName, frames } from "../../../src/core/look/frames";
import {
	type Colours,
	cloudScroll,
	downward,
	type Fill,
	fade,
	inked,
	mix,
	outward,
	type Pen,
	type Point,
	picture,
	sideways,
	stroke,
	traceCircle,
	traceNotched,
} from "./brush";
import { drawGlyph } from "./glyph";
import { bronze, cinnabar, ink, lacquer, quality } from "./palette";

/** Draws one frame into its box, whose top left corner is the origin. */
type DrawFrame = (pen: Pen, width: number, height: number) => void;

const clear = (colour: string) => fade(colour, 0);

function traceRound(
	pen: Pen,
	x: number,
	y: number,
	w: number,
	h: number,
	r: number,
) {
	pen.beginPath();
	pen.roundRect(x, y, w, h, r);
}

/** Turned by 45 degrees: the mark of titles and of precious things. */
function diamond(
	pen: Pen,
	x: number,
	y: number,
	size: number,
	fill: string,
	line?: string,
	width = 1.5,
) {
	pen.save();
	pen.translate(x, y);
	pen.rotate(Math.PI / 4);
	pen.beginPath();
	pen.rect(-size / 2, -size / 2, size, size);
	inked(pen, fill, line ? width : 0, line);
	pen.restore();
}

function windowGround(pen: Pen, w: number, h: number) {
	pen.fillStyle = downward(pen, 0, h, lacquer.ground);
	pen.fillRect(0, 0, w, h);
	pen.fillStyle = outward(pen, w / 2, -h * 0.1, w * 0.7, [
		fade("#7a2a1c", 0.22),
		clear("#7a2a1c"),
	]);
	pen.fillRect(0, 0, w, h);
	pen.globalAlpha = 0.05;
	for (const [x, y, size, side] of [
		[100, 215, 75, 1],
		[575, 325, 95, -1],
		[350, 350, 80, 1],
	] as const)
		cloudScroll(pen, x, y, size, side, "#f3c98a", 3.5);
}

const gildedLine: Colours = ["#6e4e2a", "#f3d58c", "#a97c3f", "#6e4e2a"];

function headBar(pen: Pen, w: number, h: number) {
	pen.fillStyle = downward(pen, 0, h, ["#3a251d", "#241713"]);
	pen.fillRect(0, 0, w, h);
	pen.fillStyle = cinnabar.line;
	pen.fillRect(0, h - 6, w, 1.4);
	pen.fillStyle = sideways(pen, 0, w, gildedLine);
	pen.fillRect(0, h - 2.5, w, 2.5);
}

const tab =
	(rise: number, colours: Colours, line: string): DrawFrame =>
	(pen, w, h) => {
		const top = -rise;
		pen.beginPath();
		pen.moveTo(0, h);
		pen.lineTo(0, top + 9);
		pen.arc(0, top, 9, Math.PI / 2, 0, true);
		pen.lineTo(w - 9, top);
		pen.arc(w, top, 9, Math.PI, Math.PI / 2, true);
		pen.lineTo(w, h);
		inked(pen, downward(pen, top, h, colours), 1.5, line);
	};

/** Paired cloud scrolls for the corner of a frame. */
function cornerScrolls(pen: Pen, size: number) {
	const coil = (x: number, y: number, from: number, turn: number) =>
		Array.from({ length: 23 }, (_, i): Point => {
			const radius = size * 0.24 * (1 - (i / 22) * 0.86);
			const angle = from + turn * (i / 22) * 2.2 * Math.PI;
			return [
				x * size + Math.cos(angle) * radius,
				y * size + Math.sin(angle) * radius,
			];
		});
	const widths = [size * 0.014, size * 0.105, size * 0.042] as const;
	const arm = [
		[1.5, 0.05],
		[1.05, 0.03],
		[0.72, 0.06],
	] as const;
	pen.globalAlpha = 0.8;
	stroke(
		pen,
		[
			...arm.map(([x, y]): Point => [x * size, y * size]),
			...coil(0.46, 0.3, -1.2, -1),
		],
		widths,
		cinnabar.line,
		3,
	);
	stroke(
		pen,
		[
			...arm.map(([x, y]): Point => [y * size, x * size]),
			...coil(0.3, 0.46, -0.37, 1),
		],
		widths,
		cinnabar.line,
		3,
	);
	traceCircle(pen, size * 0.13, size * 0.13, size * 0.055);
	pen.fillStyle = cinnabar.line;
	pen.fill();
}

function castShadow(pen: Pen, blur: number, below: number, fill: string) {
	pen.save();
	// Blur and offset count pixels, whatever the scale.
	const scale = pen.getTransform().a;
	pen.shadowColor = "rgba(0,0,0,.7)";
	pen.shadowBlur = blur * scale;
	pen.shadowOffsetY = below * scale;
	pen.fillStyle = fill;
	pen.fill();
	pen.restore();
}

const popup =
	(closable: boolean): DrawFrame =>
	(pen, w, h) => {
		traceNotched(pen, 0, 0, w, h, 16);
		castShadow(pen, 34, 10, ink);
		pen.fillStyle = downward(pen, 0, h, ["#2c1c17", "#1f1512", "#1a110f"]);
		pen.fill();
		pen.fillStyle = outward(pen, w / 2, 0, Math.max(w / 2, h * 0.8), [
			fade("#8a2c1d", 0.36),
			clear("#8a2c1d"),
		]);
		pen.fill();
		traceNotched(pen, 1.5, 1.5, w - 3, h - 3, 15);
		pen.lineWidth = 3;
		pen.strokeStyle = downward(pen, 0, h, bronze.rim);
		pen.stroke();
		traceNotched(pen, 8, 8, w - 16, h - 16, 13);
		pen.lineWidth = 1.2;
		pen.strokeStyle = fade(cinnabar.line, 0.85);
		pen.stroke();
		for (const [right, bottom] of [
			[false, false],
			[true, false],
			[false, true],
			[true, true],
		] as const) {
			if (closable && right && !bottom) continue;
			pen.save();
			pen.translate(right ? w - 13 : 13, bottom ? h - 13 : 13);
			pen.scale(right ? -1 : 1, bottom ? -1 : 1);
			cornerScrolls(pen, 32);
			pen.restore();
		}
	};

function titleOrnament(pen: Pen, w: number, h: number) {
	diamond(pen, 6, h / 2, 8, "#c23a28");
	pen.fillStyle = sideways(pen, 16, w, [bronze.gilt, clear(bronze.gilt)]);
	pen.fillRect(16, h / 2 - 1, w - 16, 2);
}

const notched =
	(
		notch: number,
		fill: Colours,
		line: string,
		width: number,
		across = false,
	): DrawFrame =>
	(pen, w, h) => {
		traceNotched(pen, 0, 0, w, h, notch);
		const colours = fill.length > 1 ? fill : [...fill, ...fill];
		inked(
			pen,
			across ? sideways(pen, 0, w, colours) : downward(pen, 0, h, colours),
			width,
			line,
		);
	};

function panel(pen: Pen, w: number, h: number) {
	notched(8, lacquer.panel, bronze.quiet, 1.5)(pen, w, h);
	traceNotched(pen, 4, 4, w - 8, h - 8, 7);
	pen.lineWidth = 1;
	pen.strokeStyle = "rgba(0,0,0,.25)";
	pen.stroke();
}

function pictureFrame(pen: Pen, w: number, h: number) {
	traceNotched(pen, 0, 0, w, h, 12);
	pen.lineWidth = 4;
	pen.strokeStyle = downward(pen, 0, h, bronze.rim);
	pen.stroke();
	traceNotched(pen, 6, 6, w - 12, h - 12, 10);
	pen.lineWidth = 1.2;
	pen.strokeStyle = fade("#fff0c4", 0.7);
	pen.stroke();
}

interface Metal {
	readonly fill: readonly string[];
	readonly edge: string;
	readonly light: string;
}
const metals = {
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

const button =
	({ fill, edge, light }: Metal, pressed = false): DrawFrame =>
	(pen, w, h) => {
		const notch = h > 50 ? 9 : 7;
		const top = pressed ? 3 : 0;
		const colours = pressed ? fill.map((c) => mix(c, "#000000", 0.22)) : fill;
		traceNotched(pen, 0, 4, w, h, notch);
		pen.fillStyle = edge;
		pen.fill();
		traceNotched(pen, 0, top, w, h, notch);
		inked(pen, downward(pen, top, top + h, colours), 1.5, edge);
		traceNotched(pen, 4, top + 4, w - 8, h - 8, notch - 1);
		pen.lineWidth = 1.2;
		pen.strokeStyle = downward(pen, top, top + h, [
			fade(light, 0.95),
			fade(light, 0.15),
		]);
		pen.stroke();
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

const round =
	(sign: keyof typeof signs = "none"): DrawFrame =>
	(pen, w) => {
		const r = w / 2;
		traceCircle(pen, r, r + 2, r);
		pen.fillStyle = "rgba(0,0,0,.5)";
		pen.fill();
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

function handle(pen: Pen, w: number, h: number) {
	traceRound(pen, 0, 0, w, h, 8);
	inked(pen, fade("#1b100d", 0.85), 1.5, bronze.normal);
	pen.lineWidth = 3;
	drawSign(pen, signs.next, w / 2, h / 2, 7);
}

const cellNotch = 0.09;

/** A line along the inside of a cell's edge. */
function rimLine(pen: Pen, size: number, colour: Fill, width = 3) {
	pen.save();
	traceNotched(pen, 0, 0, size, size, size * cellNotch);
	pen.clip();
	pen.lineWidth = width * 2;
	pen.strokeStyle = colour;
	pen.stroke();
	pen.restore();
}

function cellRim(pen: Pen, size: number, colour: string) {
	rimLine(pen, size, fade(ink, 0.7), 4);
	rimLine(
		pen,
		size,
		downward(pen, 0, size, [
			mix(colour, "#ffffff", 0.45),
			colour,
			mix(colour, "#000000", 0.3),
		]),
	);
}

/** Pale diamonds tell precious things; level and count keep their corners free. */
function gemCorners(pen: Pen, size: number, grade: number, all: boolean) {
	if (grade < 5) return;
	const [near, far] = [size * 0.1, size * 0.9];
	const line = mix(quality[grade - 1] ?? ink, "#000000", 0.45);
	for (const [x, y] of [
		[far, near],
		[near, far],
		...(all
			? ([
					[near, near],
					[far, far],
				] as const)
			: []),
	] as const)
		diamond(pen, x, y, 6.4, "#fff3c8", line, 1.2);
}

const cell =
	(grade: number): DrawFrame =>
	(pen, size) => {
		const colour = quality[grade - 1] ?? ink;
		traceNotched(pen, 0, 0, size, size, size * cellNotch);
		pen.fillStyle = outward(pen, size * 0.5, size * 0.42, size * 0.78, [
			mix(colour, "#2a1a14", 0.42),
			mix(colour, "#1d1210", 0.72),
			mix(colour, "#140c0a", 0.86),
		]);
		pen.fill();
		pen.save();
		pen.clip();
		pen.globalAlpha = 0.16;
		cloudScroll(
			pen,
			size * 0.72,
			size * 0.8,
			size * 0.4,
			1,
			"#fff4d0",
			size * 0.03,
		);
		cloudScroll(
			pen,
			size * 0.2,
			size * 0.2,
			size * 0.3,
			-1,
			"#fff4d0",
			size * 0.03,
		);
		pen.restore();
		cellRim(pen, size, colour);
		gemCorners(pen, size, grade, false);
	};

const rim =
	(grade: number): DrawFrame =>
	(pen, size) => {
		cellRim(pen, size, quality[grade - 1] ?? ink);
		gemCorners(pen, size, grade, true);
	};

function emptyCell(pen: Pen, size: number) {
	traceNotched(pen, 0, 0, size, size, size * cellNotch);
	pen.fillStyle = downward(pen, 0, size, ["#150d0b", "#211613"]);
	pen.fill();
	rimLine(pen, size, bronze.quiet);
}

const veil =
	(strength: number, glyph?: string): DrawFrame =>
	(pen, size) => {
		traceNotched(pen, 0, 0, size, size, size * cellNotch);
		pen.fillStyle = fade("#120b09", strength);
		pen.fill();
		if (glyph)
			drawGlyph(pen, glyph, size / 2, size / 2, size * 0.42, "#c9b28a", {
				outline: 2,
			});
	};

function selection(pen: Pen, size: number) {
	traceNotched(pen, -4, -4, size + 8, size + 8, size * cellNotch + 2);
	pen.lineWidth = 3;
	pen.strokeStyle = "#fff0b8";
	pen.stroke();
	traceNotched(pen, -6.5, -6.5, size + 13, size + 13, size * cellNotch + 3);
	pen.lineWidth = 1.5;
	pen.strokeStyle = fade(bronze.gilt, 0.6);
	pen.stroke();
}

const barFill =
	(...colours: string[]): DrawFrame =>
	(pen, w, h) => {
		traceNotched(pen, 0, 0, w, h, 2);
		pen.fillStyle = downward(pen, 0, h, colours);
		pen.fill();
		pen.clip();
		pen.fillStyle = "rgba(255,255,255,.75)";
		pen.fillRect(w - 2, 0, 2, h);
	};

const check =
	(on: boolean): DrawFrame =>
	(pen, size) => {
		traceNotched(pen, 0, 0, size, size, 5);
		if (!on) return inked(pen, lacquer.groove, 2, bronze.normal);
		inked(pen, downward(pen, 0, size, ["#d2492f", "#8f281b"]), 2, bronze.gilt);
		stroke(
			pen,
			[
				[size * 0.22, size * 0.5],
				[size * 0.42, size * 0.74],
				[size * 0.84, size * 0.2],
			],
			[size * 0.08, size * 0.15, size * 0.05],
			"#fff3cc",
			6,
		);
	};

const radio =
	(on: boolean): DrawFrame =>
	(pen, size) => {
		const r = size / 2;
		traceCircle(pen, r, r, r);
		inked(pen, lacquer.groove, 2, on ? bronze.gilt : bronze.normal);
		if (!on) return;
		traceCircle(pen, r, r, size * 0.27);
		pen.fillStyle = outward(pen, r - 2, r - 3, size * 0.3, [
			"#ff9a74",
			"#b5301f",
		]);
		pen.fill();
	};

const switchGround =
	(on: boolean): DrawFrame =>
	(pen, w, h) => {
		traceRound(pen, 0, 0, w, h, h / 2);
		if (on)
			inked(pen, downward(pen, 0, h, ["#2b564c", "#3f7a6c"]), 2, bronze.gilt);
		else inked(pen, lacquer.groove, 2, bronze.normal);
	};

/** A round coin with a square hole. */
function coin(pen: Pen, size: number) {
	const r = size / 2;
	const hole = size * 0.26;
	traceCircle(pen, r, r + 2, r);
	pen.fillStyle = "rgba(0,0,0,.5)";
	pen.fill();
	traceCircle(pen, r, r, r);
	inked(
		pen,
		downward(pen, 0, size, ["#fdecb6", "#d9a850", "#96662c"]),
		1.5,
		"#5b3414",
	);
	traceCircle(pen, r, r, size * 0.38);
	pen.lineWidth = 1;
	pen.strokeStyle = fade("#5b3414", 0.7);
	pen.stroke();
	pen.beginPath();
	pen.rect(r - hole / 2, r - hole / 2, hole, hole);
	inked(pen, "#1b1210", 1.2, "#5b3414");
}

const pill =
	(fill: Colours | string): DrawFrame =>
	(pen, w, h) => {
		traceRound(pen, 0, 0, w, h, w / 2);
		pen.fillStyle = typeof fill === "string" ? fill : sideways(pen, 0, w, fill);
		pen.fill();
	};

function redPoint(pen: Pen, w: number, h: number) {
	traceRound(pen, 0, 0, w, h, h / 2);
	inked(pen, downward(pen, 0, h, ["#ff6a48", "#d92c1c"]), 2, "#fff0cf");
}

function plus(pen: Pen, size: number) {
	traceNotched(pen, 0, 0, size, size, 4);
	pen.fillStyle = downward(pen, 0, size, ["#f6dc98", "#c08637"]);
	pen.fill();
	pen.fillStyle = "#43200d";
	pen.fillRect(6, size / 2 - 1.75, size - 12, 3.5);
	pen.fillRect(size / 2 - 1.75, 6, 3.5, size - 12);
}

const plain =
	(notch: number, ...colours: string[]): DrawFrame =>
	(pen, w, h) => {
		traceNotched(pen, 0, 0, w, h, notch);
		pen.fillStyle = downward(pen, 0, h, colours);
		pen.fill();
	};

function tooltip(pen: Pen, w: number, h: number) {
	traceNotched(pen, 0, 0, w, h, 8);
	castShadow(pen, 16, 5, "#140c0a");
	inked(pen, downward(pen, 0, h, ["#3a281f", "#241813"]), 2, bronze.gilt);
}

function tooltipPointer(pen: Pen, w: number) {
	pen.beginPath();
	pen.moveTo(1, 0);
	pen.lineTo(w / 2, 12);
	pen.lineTo(w - 1, 0);
	pen.fillStyle = "#241813";
	pen.fill();
	pen.beginPath();
	pen.moveTo(1, 1);
	pen.lineTo(w / 2, 12);
	pen.lineTo(w - 1, 1);
	pen.lineWidth = 2;
	pen.strokeStyle = bronze.gilt;
	pen.stroke();
}

/** A band that fades to both sides. */
const band =
	(ground: string, strength: number, line?: string): DrawFrame =>
	(pen, w, h) => {
		pen.fillStyle = sideways(pen, 0, w, [
			[0, clear(ground)],
			[0.18, fade(ground, strength)],
			[0.82, fade(ground, strength)],
			[1, clear(ground)],
		]);
		pen.fillRect(0, 0, w, h);
		if (!line) return;
		pen.fillStyle = sideways(pen, 0, w, [
			[0.05, clear(line)],
			[0.3, line],
			[0.7, line],
			[0.95, clear(line)],
		]);
		pen.fillRect(0, 0, w, 1.6);
		pen.fillRect(0, h - 1.6, w, 1.6);
	};

const medalHues = {
	cinnabar: ["#d95a3f", "#7c2219"],
	blue: ["#4f94b3", "#23546f"],
	green: ["#5aa287", "#255547"],
	ochre: ["#d9a24a", "#8a5a20"],
	purple: ["#9a68a6", "#4e2c57"],
	clay: ["#6b5546", "#32231b"],
} as const;
export type MedalHue = keyof typeof medalHues;

/** A round of lacquer in a gilt ring, without the glyph that lies on it. */
export function drawMedal(pen: Pen, size: number, hue: MedalHue) {
	const [light, dark] = medalHues[hue];
	const r = size / 2;
	traceCircle(pen, r, r + 3, r + 1);
	pen.fillStyle = fade("#120b09", 0.45);
	pen.fill();
	traceCircle(pen, r, r, r);
	inked(pen, "#2a1810", 1.2, "#1b0f0b");
	traceCircle(pen, r, r, r - 1.8);
	pen.lineWidth = 3;
	pen.strokeStyle = downward(pen, 0, size, ["#fdecb6", "#d9a850", "#8a5c2b"]);
	pen.stroke();
	traceCircle(pen, r, r, r - 4.6);
	inked(
		pen,
		outward(pen, r, r * 0.55, r * 1.35, [light, dark]),
		1,
		fade("#120b09", 0.8),
	);
	pen.beginPath();
	pen.arc(r, r, r - 7, Math.PI * 1.15, Math.PI * 1.85);
	pen.lineWidth = 1.4;
	pen.strokeStyle = "rgba(255,255,255,.4)";
	pen.stroke();
}

const medal =
	(hue: MedalHue): DrawFrame =>
	(pen, size) =>
		drawMedal(pen, size, hue);

function warMedal(pen: Pen, size: number) {
	const r = size / 2;
	for (let i = 0; i < 16; i++) {
		const angle = (i / 16) * Math.PI * 2;
		const at = (turn: number, reach: number): Point => [
			r + Math.cos(angle + turn) * r * reach,
			r + Math.sin(angle + turn) * r * reach,
		];
		stroke(
			pen,
			[at(0, 0.9), at(0.1, 1.1), at(0.28, 1.2)],
			[7, 8, 1],
			i % 2 ? "#e2a63f" : "#c23a28",
			5,
		);
	}
	drawMedal(pen, size, "cinnabar");
}

function lordRing(pen: Pen, size: number) {
	const r = size / 2 - 2;
	traceCircle(pen, size / 2, size / 2, r - 3);
	pen.lineWidth = 6;
	pen.strokeStyle = "#3a2419";
	pen.stroke();
	pen.lineWidth = 1.4;
	pen.strokeStyle = bronze.gilt;
	for (const radius of [r, r - 6]) {
		traceCircle(pen, size / 2, size / 2, radius);
		pen.stroke();
	}
}

function arrow(pen: Pen, w: number, h: number) {
	const [x, y] = [w / 2, h / 2 + 1];
	pen.beginPath();
	for (const [u, v] of [
		[0, -12],
		[10, -1],
		[5, -1],
		[5, 10],
		[-5, 10],
		[-5, -1],
		[-10, -1],
	] as const)
		pen.lineTo(x + u, y + v);
	pen.closePath();
	pen.lineWidth = 4;
	pen.strokeStyle = "#123a1e";
	pen.stroke();
	pen.fillStyle = downward(pen, 0, h, ["#d8ffc4", "#43a85a"]);
	pen.fill();
}

const sealColour = "#d8412c";

export function drawSeal(pen: Pen, size: number) {
	traceRound(pen, 0, 0, size, size, size * 0.1);
	pen.fillStyle = sealColour;
	pen.fill();
	traceRound(
		pen,
		size * 0.07,
		size * 0.07,
		size * 0.86,
		size * 0.86,
		size * 0.06,
	);
	pen.lineWidth = size * 0.03;
	pen.strokeStyle = "#f6e3bd";
	pen.stroke();
}

function sealOutline(pen: Pen, size: number) {
	const line = size * 0.07;
	traceRound(pen, line / 2, line / 2, size - line, size - line, size * 0.1);
	pen.lineWidth = line;
	pen.strokeStyle = sealColour;
	pen.stroke();
}

function emptyDisc(pen: Pen, size: number) {
	traceCircle(pen, size / 2, size / 2, size / 2);
	pen.fillStyle = fade(lacquer.groove, 0.45);
	pen.fill();
}

const scrim =
	(top: number, bottom: number): DrawFrame =>
	(pen, w, h) => {
		pen.fillStyle = downward(pen, 0, h, [
			fade("#1b100d", top),
			fade("#1b100d", bottom),
		]);
		pen.fillRect(0, 0, w, h);
	};

const drawings: Readonly<Record<FrameName, DrawFrame>> = {
	window_ground: windowGround,
	head_bar: headBar,
	tab_line(pen, w, h) {
		pen.fillStyle = sideways(pen, 0, w, gildedLine);
		pen.fillRect(0, 0, w, h);
	},
	tab_open: tab(4, cinnabar.fill, bronze.gilt),
	tab_closed: tab(0, ["#3d2a21", "#2a1c16"], bronze.quiet),
	dim: plain(0, fade("#0d0706", 0.72), fade("#0d0706", 0.72)),
	popup: popup(false),
	popup_closable: popup(true),
	title_ornament: titleOrnament,
	panel,
	well: notched(7, ["#1a110e", "#211612"], bronze.quiet, 1.3),
	section_diamond: (pen, size) =>
		diamond(pen, size / 2, size / 2, 12, "#c23a28", bronze.gilt),
	section_line(pen, w, h) {
		pen.fillStyle = sideways(pen, 0, w, [
			fade(bronze.gilt, 0.8),
			clear(bronze.gilt),
		]);
		pen.fillRect(0, 0, w, h * 0.75);
	},
	row: notched(7, lacquer.row, bronze.quiet, 1.2),
	row_selected: notched(
		7,
		["#58221a", "#3f241b", "#35241c"],
		bronze.gilt,
		2,
		true,
	),
	card: notched(8, [fade("#1b100d", 0.84)], bronze.normal, 1.5),
	card_quiet: notched(7, [fade("#120b09", 0.62)], bronze.quiet, 1.2),
	picture_frame: pictureFrame,
	button_gilt: button(metals.gilt),
	button_gilt_pressed: button(metals.gilt, true),
	button_small_gilt: button(metals.gilt),
	button_small_gilt_pressed: button(metals.gilt, true),
	button_patina: button(metals.patina),
	button_patina_pressed: button(metals.patina, true),
	button_small_patina: button(metals.patina),
	button_small_patina_pressed: button(metals.patina, true),
	button_cinnabar: button(metals.cinnabar),
	button_cinnabar_pressed: button(metals.cinnabar, true),
	button_small_cinnabar: button(metals.cinnabar),
	button_small_cinnabar_pressed: button(metals.cinnabar, true),
	button_clay: button(metals.clay),
	button_clay_pressed: button(metals.clay, true),
	button_small_clay: button(metals.clay),
	button_small_clay_pressed: button(metals.clay, true),
	round: round(),
	round_back: round("back"),
	round_next: round("next"),
	round_close: round("close"),
	round_plus: round("plus"),
	round_minus: round("minus"),
	handle,
	cell_empty: emptyCell,
	cell_1: cell(1),
	cell_2: cell(2),
	cell_3: cell(3),
	cell_4: cell(4),
	cell_5: cell(5),
	cell_6: cell(6),
	cell_7: cell(7),
	cell_8: cell(8),
	cell_rim_1: rim(1),
	cell_rim_2: rim(2),
	cell_rim_3: rim(3),
	cell_rim_4: rim(4),
	cell_rim_5: rim(5),
	cell_rim_6: rim(6),
	cell_rim_7: rim(7),
	cell_rim_8: rim(8),
	cell_selected: selection,
	cell_locked: veil(0.55, "padlock"),
	cell_taken: veil(0.76),
	bar_groove: notched(5, [lacquer.groove], bronze.normal, 1.5),
	bar_gilt: barFill("#fff0b0", "#dda83f", "#a8691f"),
	bar_green: barFill("#c5f2b4", "#57ac5f", "#2b6d42"),
	bar_cinnabar: barFill("#ffc2a0", "#dd4d34", "#8f2116"),
	bar_blue: barFill("#bfe8f6", "#4b96b8", "#23607f"),
	bar_purple: barFill("#f4d6ff", "#a963c9", "#6d3290"),
	edit: notched(6, [lacquer.groove], bronze.normal, 1.5),
	edit_focus: notched(6, [lacquer.groove], bronze.gilt, 2),
	check: check(false),
	check_on: check(true),
	radio: radio(false),
	radio_on: radio(true),
	switch: switchGround(false),
	switch_on: switchGround(true),
	knob: coin,
	slider: notched(3, [lacquer.groove], bronze.normal, 1.5),
	slider_fill: plain(0, "#f3d58c", "#b97c34"),
	scroll_groove: pill(fade(lacquer.groove, 0.8)),
	scroll_bar: pill(["#f3d58c", "#a97c3f"]),
	red_point: redPoint,
	red_point_number: redPoint,
	chip: notched(7, [fade("#120b09", 0.78)], bronze.normal, 1.5),
	plus,
	tag_gilt: plain(5, "#fdecb6", "#c98d3c"),
	tag_patina: notched(4, ["#2b564c"], "#86b9a6", 1.2),
	tooltip,
	tooltip_pointer: tooltipPointer,
	toast: band("#1a110e", 0.94, bronze.gilt),
	toast_warning: band("#6d1c14", 0.94, "#ff9c78"),
	marquee: band("#120b09", 0.8),
	medal_cinnabar: medal("cinnabar"),
	medal_blue: medal("blue"),
	medal_green: medal("green"),
	medal_ochre: medal("ochre"),
	medal_purple: medal("purple"),
	medal_clay: medal("clay"),
	medal_war: warMedal,
	lord_ring: lordRing,
	plate: notched(5, [fade("#1b100d", 0.84)], "#c99a50", 1.4),
	plate_level: plain(4, "#cf4a31", "#8f281b"),
	plate_arrow: arrow,
	seal: drawSeal,
	seal_outline: sealOutline,
	empty: emptyDisc,
	scrim_top: scrim(0.62, 0),
	scrim_bottom: scrim(0, 0.78),
};

/** The rim of a portrait, as large as portraits are. */
export const paintRim = (grade: number, scale: number): Canvas =>
	picture(128, 128, scale, (pen) => {
		pen.scale(128 / 84, 128 / 84);
		rim(Math.min(Math.max(grade, 1), quality.length))(pen, 84, 84);
	});

const isFrame = (name: string): name is FrameName => name in drawings;

/** A shared element of the look. */
export function paintFrame(path: string, scale: number): Canvas {
	const name = path.slice(path.lastIndexOf("/") + 1);
	if (!isFrame(name)) throw new Error(`no frame "${name}"`);
	const { size, bleed } = frames[name];
	const [width, height] = size;
	const [left, top, right, bottom] = bleed;
	return picture(width + left + right, height + top + bottom, scale, (pen) => {
		pen.translate(left, top);
		drawings[name](pen, width, height);
	});
}

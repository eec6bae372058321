/*
 * Draws round medals, the ring and arc around a lord, an arrow, seals and an empty disc. The
 * medals build on each other: medal and warMedal fix a hue for drawMedal and drawBurningMedal, and
 * the burning one ends by calling the plain one. Layers go from back to front, so the order of the
 * calls decides what stays visible.
 */
import {
	downward,
	fade,
	filled,
	inked,
	lined,
	outward,
	type Pen,
	type Point,
	stroke,
	traceCircle,
} from "../brush";
import { bronze, lacquer } from "../palette";
import { type DrawFrame, traceRound } from "./shapes";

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
	// The shadow is 3 lower and 1 wider than the medal, so it ends 4 units below the box.
	traceCircle(pen, r, r + 3, r + 1);
	filled(pen, fade("#120b09", 0.45));
	traceCircle(pen, r, r, r);
	inked(pen, "#2a1810", 1.2, "#1b0f0b");
	traceCircle(pen, r, r, r - 1.8);
	lined(pen, 3, downward(pen, 0, size, ["#fdecb6", "#d9a850", "#8a5c2b"]));
	traceCircle(pen, r, r, r - 4.6);
	inked(
		pen,
		outward(pen, r, r * 0.55, r * 1.35, [light, dark]),
		1,
		fade("#120b09", 0.8),
	);
	pen.beginPath();
	pen.arc(r, r, r - 7, Math.PI * 1.15, Math.PI * 1.85);
	lined(pen, 1.4, "rgba(255,255,255,.4)");
}

export const medal =
	(hue: MedalHue): DrawFrame =>
	(pen, size) =>
		drawMedal(pen, size, hue);

/** A medal in a ring of flames. */
export function drawBurningMedal(pen: Pen, size: number, hue: MedalHue) {
	const r = size / 2;
	for (let i = 0; i < 16; i++) {
		const angle = (i / 16) * Math.PI * 2;
		// A point at an angle past this flame's own, with its distance in radii. At size 100 the
		// tip, with a reach of 1.2, lies 60 from the middle and so 10 outside the medal.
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
	// Comes last, so that the medal covers the roots of the flames at 0.9 of the radius.
	drawMedal(pen, size, hue);
}

export const warMedal: DrawFrame = (pen, size) =>
	drawBurningMedal(pen, size, "cinnabar");

export function lordRing(pen: Pen, size: number) {
	// At size 84 r is 40: the dark band covers 34 to 40, and the two gilt lines run along its
	// edges.
	const r = size / 2 - 2;
	traceCircle(pen, size / 2, size / 2, r - 3);
	lined(pen, 6, "#3a2419");
	pen.lineWidth = 1.4;
	pen.strokeStyle = bronze.gilt;
	for (const radius of [r, r - 6]) {
		traceCircle(pen, size / 2, size / 2, radius);
		pen.stroke();
	}
}

export function lordExp(pen: Pen, size: number) {
	const top = -Math.PI / 2;
	pen.beginPath();
	// The arc spans 0.8 of a half turn, 144 degrees clockwise from the lower left up to the top.
	pen.arc(
		size / 2,
		size / 2,
		size / 2 - 5,
		top + 1.2 * Math.PI,
		top + 2 * Math.PI,
	);
	lined(pen, 4.6, downward(pen, 0, size, ["#fdecb6", "#d9a040"]));
}

export function arrow(pen: Pen, w: number, h: number) {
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
	// The fill comes second and hides the inner half of this line, so 2 of its 4 units show.
	lined(pen, 4, "#123a1e");
	filled(pen, downward(pen, 0, h, ["#d8ffc4", "#43a85a"]));
}

const sealColour = "#d8412c";

export function drawSeal(pen: Pen, size: number) {
	traceRound(pen, 0, 0, size, size, size * 0.1);
	filled(pen, sealColour);
	traceRound(
		pen,
		size * 0.07,
		size * 0.07,
		size * 0.86,
		size * 0.86,
		size * 0.06,
	);
	lined(pen, size * 0.03, "#f6e3bd");
}

export function sealOutline(pen: Pen, size: number) {
	const line = size * 0.07;
	// Inset by half the line, so that the stroke ends at the box: at size 100 the line is 7 wide
	// and its middle runs from 3.5 to 96.5.
	traceRound(pen, line / 2, line / 2, size - line, size - line, size * 0.1);
	lined(pen, line, sealColour);
}

export function emptyDisc(pen: Pen, size: number) {
	traceCircle(pen, size / 2, size / 2, size / 2);
	filled(pen, fade(lacquer.groove, 0.45));
}

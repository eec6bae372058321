import { type Canvas, createCanvas, type SKRSContext2D } from "@napi-rs/canvas";
import { figureInk } from "./palette";

export type Pen = SKRSContext2D;
export type Point = readonly [x: number, y: number];
export type Colours = readonly (
	| string
	| readonly [at: number, colour: string]
)[];
export type Fill = string | CanvasGradient;

/** A picture of its own: `paint` draws in units, `scale` pixels each. */
export function picture(
	width: number,
	height: number,
	scale: number,
	paint: (pen: Pen, width: number, height: number) => void,
): Canvas {
	const canvas = createCanvas(
		Math.round(width * scale),
		Math.round(height * scale),
	);
	const pen = canvas.getContext("2d");
	pen.scale(scale, scale);
	pen.lineJoin = "round";
	pen.lineCap = "round";
	paint(pen, width, height);
	return canvas;
}

export { Dice } from "../../Dice";

export const lerp = (a: number, b: number, t: number) => a + (b - a) * t;

export const clamp = (x: number, low = 0, high = 1) =>
	Math.max(low, Math.min(high, x));

function channels(colour: string): readonly [number, number, number] {
	if (colour.startsWith("rgb")) {
		const [r = 0, g = 0, b = 0] = (colour.match(/[\d.]+/g) ?? []).map(Number);
		return [r, g, b];
	}
	const n = Number.parseInt(colour.slice(1), 16);
	return [n >> 16, (n >> 8) & 255, n & 255];
}

/** The first colour at 0, the second at 1. */
export function mix(from: string, to: string, share: number): string {
	const [r, g, b] = channels(to);
	const mixed = channels(from).map((v, i) =>
		Math.round(lerp(v, [r, g, b][i] ?? 0, share))
			.toString(16)
			.padStart(2, "0"),
	);
	return `#${mixed.join("")}`;
}

export function fade(colour: string, opacity: number): string {
	return `rgba(${channels(colour).join(",")},${opacity})`;
}

function withStops(gradient: CanvasGradient, colours: Colours): CanvasGradient {
	colours.forEach((stop, i) => {
		if (typeof stop === "string")
			gradient.addColorStop(i / (colours.length - 1), stop);
		else gradient.addColorStop(stop[0], stop[1]);
	});
	return gradient;
}

/** Colours from top to bottom. */
export const downward = (
	pen: Pen,
	top: number,
	bottom: number,
	colours: Colours,
) => withStops(pen.createLinearGradient(0, top, 0, bottom), colours);

/** Colours from left to right. */
export const sideways = (
	pen: Pen,
	left: number,
	right: number,
	colours: Colours,
) => withStops(pen.createLinearGradient(left, 0, right, 0), colours);

/** Colours from a middle outwards. */
export const outward = (
	pen: Pen,
	x: number,
	y: number,
	radius: number,
	colours: Colours,
	core = 0,
) => withStops(pen.createRadialGradient(x, y, core, x, y, radius), colours);

/** Fills the present path. */
export function filled(pen: Pen, fill: Fill) {
	pen.fillStyle = fill;
	pen.fill();
}

/** Draws the outline of the present path. */
export function lined(pen: Pen, width: number, line: Fill) {
	pen.lineWidth = width;
	pen.strokeStyle = line;
	pen.stroke();
}

/** Fills the present path, then draws its outline. */
export function inked(
	pen: Pen,
	fill: Fill,
	width = 1.5,
	line: Fill = figureInk,
) {
	filled(pen, fill);
	if (width) lined(pen, width, line);
}

const read = new Map<string, readonly Point[]>();

/** Points written as "x,y x,y …"; `side` -1 mirrors them. */
export function points(text: string, side = 1): readonly Point[] {
	const key = `${side}:${text}`;
	const known = read.get(key);
	if (known) return known;
	const list = text.split(" ").map((pair): Point => {
		const [x = 0, y = 0] = pair.split(",").map(Number);
		return [x * side, y];
	});
	read.set(key, list);
	return list;
}

/** A smooth curve through the points, as many short steps. */
export function curve(
	points: readonly Point[],
	steps = 8,
	closed = false,
): Point[] {
	const last = points.length - 1;
	const at = (i: number): Point =>
		points[closed ? (i + last + 1) % (last + 1) : clamp(i, 0, last)] ?? [0, 0];
	const smooth: Point[] = [];
	for (let i = 0; i < (closed ? last + 1 : last); i++) {
		const [a, b, c, d] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
		for (let k = 0; k < steps; k++) {
			const t = k / steps;
			const along = (n: 0 | 1) =>
				0.5 *
				(2 * b[n] +
					(c[n] - a[n]) * t +
					(2 * a[n] - 5 * b[n] + 4 * c[n] - d[n]) * t * t +
					(3 * b[n] - a[n] - 3 * c[n] + d[n]) * t * t * t);
			smooth.push([along(0), along(1)]);
		}
	}
	if (!closed) smooth.push(at(last));
	return smooth;
}

/** Makes straight lines through the points the present path. */
export function trace(pen: Pen, points: readonly Point[], closed = true) {
	pen.beginPath();
	for (const [x, y] of points) pen.lineTo(x, y);
	if (closed) pen.closePath();
}

/** Makes a soft closed shape through the points the present path. */
export function traceSoft(pen: Pen, points: readonly Point[], steps = 8) {
	trace(pen, curve(points, steps, true));
}

export function traceCircle(pen: Pen, x: number, y: number, radius: number) {
	pen.beginPath();
	pen.arc(x, y, radius, 0, Math.PI * 2);
}

export function traceOval(
	pen: Pen,
	x: number,
	y: number,
	radiusX: number,
	radiusY: number,
	angle = 0,
) {
	pen.beginPath();
	pen.ellipse(x, y, radiusX, radiusY, angle, 0, Math.PI * 2);
}

/** Makes a star with so many points the present path; `inner` is the share of the radius between them. */
export function traceStar(
	pen: Pen,
	x: number,
	y: number,
	radius: number,
	points: number,
	inner: number,
	angle = 0,
) {
	trace(
		pen,
		Array.from({ length: 2 * points }, (_, i): Point => {
			const turn = angle + (i * Math.PI) / points;
			const reach = i % 2 ? radius * inner : radius;
			return [x + Math.cos(turn) * reach, y + Math.sin(turn) * reach];
		}),
	);
}

/** Makes a rectangle with concave corners, the game's frame, the present path. */
export function traceNotched(
	pen: Pen,
	x: number,
	y: number,
	width: number,
	height: number,
	notch = 8,
) {
	const [right, bottom, quarter] = [x + width, y + height, Math.PI / 2];
	pen.beginPath();
	pen.moveTo(x + notch, y);
	pen.lineTo(right - notch, y);
	pen.arc(right, y, notch, Math.PI, quarter, true);
	pen.lineTo(right, bottom - notch);
	pen.arc(right, bottom, notch, -quarter, Math.PI, true);
	pen.lineTo(x + notch, bottom);
	pen.arc(x, bottom, notch, 0, -quarter, true);
	pen.lineTo(x, y + notch);
	pen.arc(x, y, notch, quarter, 0, true);
	pen.closePath();
}

/** A stroke of the brush: it swells from the first width to the middle one and tapers to the last. */
export function stroke(
	pen: Pen,
	points: readonly Point[],
	[first, middle, last]: readonly [number, number, number],
	colour: Fill,
	steps = 8,
) {
	const line = curve(points, steps);
	const end = line.length - 1;
	const left: Point[] = [];
	const right: Point[] = [];
	line.forEach(([x, y], i) => {
		const before = line[Math.max(0, i - 1)] ?? [x, y];
		const after = line[Math.min(end, i + 1)] ?? [x, y];
		const [dx, dy] = [after[0] - before[0], after[1] - before[1]];
		const t = i / end;
		const half =
			lerp(t < 0.5 ? first : last, middle, Math.sin(t * Math.PI)) /
			2 /
			(Math.hypot(dx, dy) || 1);
		left.push([x - dy * half, y + dx * half]);
		right.push([x + dy * half, y - dx * half]);
	});
	trace(pen, [...left, ...right.reverse()]);
	filled(pen, colour);
}

/** Wider than any picture. */
const FAR = 2000;

/** Lets what is painted so far fade into the air from one height to another; below them nothing stays. */
export function dissolve(pen: Pen, from: number, to: number) {
	pen.save();
	pen.globalCompositeOperation = "destination-out";
	pen.fillStyle = downward(pen, from, to, [fade("#000000", 0), "#000000"]);
	pen.fillRect(-FAR, from, 2 * FAR, FAR);
	pen.restore();
}

/** A painted cloud scroll; `side` -1 mirrors it. */
export function cloudScroll(
	pen: Pen,
	x: number,
	y: number,
	size: number,
	side: number,
	colour: string,
	width: number,
) {
	const coil = Array.from({ length: 27 }, (_, i): Point => {
		const angle = (i / 26) * Math.PI * 2.6 + 2.6;
		const radius = size * 0.34 * (1 - i / 34);
		return [Math.cos(angle) * radius, Math.sin(angle) * radius * 0.8];
	});
	const part = (points: readonly Point[]) =>
		points.map(([u, v]): Point => [u * size, v * size]);
	pen.save();
	pen.translate(x, y);
	pen.scale(side, 1);
	stroke(
		pen,
		[
			...part([
				[-1.5, 0.3],
				[-0.95, 0.34],
				[-0.5, 0.22],
			]),
			...coil,
		],
		[width * 0.3, width * 1.6, width * 0.5],
		colour,
		3,
	);
	stroke(
		pen,
		part([
			[-0.9, 0.36],
			[-0.5, 0.6],
			[0.1, 0.52],
			[0.6, 0.2],
		]),
		[width * 0.3, width * 1.4, width * 0.3],
		colour,
		6,
	);
	pen.restore();
}

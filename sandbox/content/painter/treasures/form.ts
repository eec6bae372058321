import { Path2D } from "@napi-rs/canvas";
import { fade, type Pen, type Point } from "../brush";
import { drawGlyph } from "../glyph";
import { figureInk } from "../palette";

/** A stuff as light falls on it: light, colour, dark. */
export type Tones = readonly [light: string, colour: string, dark: string];

/** What tells a thing from others of its kind. */
export interface Details {
	/** A glyph on it. */
	readonly emblem?: string;
	/** What is written on it. */
	readonly title?: string;
	/** How fine it is, from 1 on. */
	readonly grade?: number;
	/** The cloth that hangs on it or is wound around it. */
	readonly dye?: Tones;
	/** The lacquer of its shaft. */
	readonly shaft?: Tones;
}

/** Draws a thing in a box of 100 by 100 units, made of the given stuff; light comes from the upper left. */
export type Drawing = (pen: Pen, tones: Tones, details: Details) => void;

/** Stuffs that a thing has besides its own. */
export const gold: Tones = ["#fff3c4", "#e8b650", "#8f5722"];
export const redSilk: Tones = ["#f7a184", "#c63c28", "#701a12"];
export const paper: Tones = ["#fffbee", "#f1e2b9", "#bfa06a"];
export const darkWood: Tones = ["#b07a48", "#7a4b28", "#3f2414"];
export const iron: Tones = ["#dfe8ea", "#8d9aa1", "#48545b"];

const paths = new Map<string, Path2D>();

function pathOf(outline: string): Path2D {
	const known = paths.get(outline);
	if (known) return known;
	const path = new Path2D(outline);
	paths.set(outline, path);
	return path;
}

interface FormLook {
	/** Width of the ink line around it. */
	readonly line?: number;
	/** Width of the light and the dark edge inside it. */
	readonly edge?: number;
}

/** Small parts have a narrow edge. */
export const THIN: FormLook = { edge: 1 };
/** A patch of colour without edge and outline. */
export const BARE: FormLook = { edge: 0, line: 0 };

/** The outline of a round part. */
export const disc = (x: number, y: number, radius: number) =>
	`M${x},${y - radius} a${radius},${radius} 0 1 0 0.1,0Z`;

/** So many points that stand evenly on a circle, from its right side on. */
export const around = (
	count: number,
	radius: number,
	x = 50,
	y = 50,
): readonly Point[] =>
	Array.from({ length: count }, (_, i) => {
		const turn = (2 * Math.PI * i) / count;
		return [x + radius * Math.cos(turn), y + radius * Math.sin(turn)];
	});

/** Light along the upper left edge of the present clip, shade along the lower right one. */
export function shadeEdges(
	pen: Pen,
	path: Path2D,
	edge: number,
	[light, , dark]: Tones,
) {
	pen.lineWidth = edge * 2;
	for (const [colour, away] of [
		[fade(dark, 0.5), -0.62 * edge],
		[fade(light, 0.6), 0.62 * edge],
	] as const) {
		pen.save();
		pen.translate(away, away);
		pen.strokeStyle = colour;
		pen.stroke(path);
		pen.restore();
	}
}

/** A solid part, its outline written as in SVG. `inside` draws on it and can't leave it. */
export function form(
	pen: Pen,
	outline: string,
	tones: Tones,
	{ line = 1.7, edge = 2 }: FormLook = {},
	inside?: () => void,
) {
	const path = pathOf(outline);
	const [left, top, right, bottom] = path.getBounds();
	const fill = pen.createLinearGradient(left, top, right, bottom);
	for (const [i, at] of [0, 0.42, 1].entries())
		fill.addColorStop(at, tones[i] ?? tones[1]);
	pen.fillStyle = fill;
	pen.fill(path);
	pen.save();
	pen.clip(path);
	if (edge) shadeEdges(pen, path, edge, tones);
	inside?.();
	pen.restore();
	if (!line) return;
	pen.lineWidth = line;
	pen.strokeStyle = figureInk;
	pen.stroke(path);
}

/** A line drawn on a thing. */
export function mark(
	pen: Pen,
	line: string,
	width: number,
	colour: string = fade(figureInk, 0.75),
) {
	pen.lineWidth = width;
	pen.strokeStyle = colour;
	pen.stroke(pathOf(line));
}

/** A line with an outline, as a string or a stalk has. */
export function strand(pen: Pen, line: string, width: number, colour: string) {
	mark(pen, line, width + 2);
	mark(pen, line, width, colour);
}

/** Draws the same at the other side of the middle. */
export function twice(pen: Pen, draw: () => void) {
	draw();
	pen.save();
	pen.translate(100, 0);
	pen.scale(-1, 1);
	draw();
	pen.restore();
}

/** A round of dark lacquer in a gilt rim, with the emblem on it. */
export function plaque(
	pen: Pen,
	emblem: string,
	x: number,
	y: number,
	radius: number,
) {
	form(pen, disc(x, y, radius), gold, { edge: 1 });
	form(pen, disc(x, y, radius * 0.82), ["#5a2418", "#3a1510", "#24100b"], {
		edge: 1,
		line: 1,
	});
	drawGlyph(pen, emblem, x, y, radius * 1.25, ["#fffbe8", "#f3cf7c"]);
}

/** Something long is drawn upright around x = 0, from -66 down to 66, and laid across the box. */
export const slanted =
	(draw: Drawing, angle = Math.PI / 4): Drawing =>
	(pen, tones, details) => {
		pen.save();
		pen.translate(50, 50);
		pen.rotate(angle);
		draw(pen, tones, details);
		pen.restore();
	};

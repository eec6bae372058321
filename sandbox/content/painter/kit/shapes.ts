/*
 * Gives the other painters their common shapes and the DrawFrame type that frames are drawn
 * through. The makers, such as notched, plain and band, take the look first and answer a drawing
 * that learns its box only when it runs. The remaining functions paint at once on the pen they
 * get, except traceRound, which only lays a path for a later fill or line. Measures are in the
 * pen's units, with the origin wherever the caller has put it.
 */
import {
	type Colours,
	Dice,
	downward,
	fade,
	filled,
	inked,
	outward,
	type Pen,
	type Point,
	sideways,
	traceCircle,
	traceNotched,
} from "../brush";
import { bronze, lacquer, material } from "../palette";

/** Draws one frame into its box, whose top left corner is the origin. */
export type DrawFrame = (pen: Pen, width: number, height: number) => void;

export function traceRound(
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
export function diamond(
	pen: Pen,
	x: number,
	y: number,
	size: number,
	fill: string,
	line?: string,
	width = 1.5,
) {
	// The turn and the shifted origin must end with the diamond, or whatever the caller draws next
	// would be turned too.
	pen.save();
	pen.translate(x, y);
	pen.rotate(Math.PI / 4);
	pen.beginPath();
	pen.rect(-size / 2, -size / 2, size, size);
	// Without a line colour the width is 0, so the default of 1.5 counts only when a line is
	// given.
	inked(pen, fill, line ? width : 0, line);
	pen.restore();
}

/** A light without edges. */
export function glow(
	pen: Pen,
	x: number,
	y: number,
	radius: number,
	colour: string,
	strength = 0.6,
) {
	pen.fillStyle = outward(pen, x, y, radius, [
		fade(colour, strength),
		fade(colour, strength * 0.35),
		fade(colour, 0),
	]);
	traceCircle(pen, x, y, radius);
	pen.fill();
}

/** Lights up what has been painted in this box, as things do while they are pressed. */
export function lightUp(
	pen: Pen,
	x: number,
	y: number,
	width: number,
	height: number,
) {
	pen.save();
	// Source-atop paints only where the canvas already has paint, so empty corners inside the box
	// stay empty. It has to run after the thing it lights.
	pen.globalCompositeOperation = "source-atop";
	pen.fillStyle = fade("#fff0be", 0.28);
	pen.fillRect(x, y, width, height);
	pen.restore();
}

const RAYS = 28;

/** Rays of light from a point, on a ground that darkens downwards; they fill the present clip. */
export function drawRays(
	pen: Pen,
	[x, y]: Point,
	[width, height]: readonly [number, number],
	ground: string,
	light: string,
) {
	pen.fillStyle = downward(pen, 0, height, [ground, lacquer.shade]);
	pen.fillRect(0, 0, width, height);
	pen.fillStyle = outward(pen, x, y, 440, [fade(light, 0.4), fade(light, 0)]);
	const step = (2 * Math.PI) / RAYS;
	// Of 28 sectors every second one is lit, which makes 14 rays with gaps of the same width. Half
	// a step to each side centres a ray on its angle, so the first one points straight right.
	for (let ray = 0; ray < RAYS; ray += 2) {
		pen.beginPath();
		pen.moveTo(x, y);
		pen.arc(x, y, width, (ray - 0.5) * step, (ray + 0.5) * step);
		pen.fill();
	}
	// A smaller and stronger light goes over the rays last, so that they seem to start from one
	// bright spot.
	pen.fillStyle = outward(pen, x, y, 260, [fade(light, 0.7), fade(light, 0)]);
	pen.fillRect(0, 0, width, height);
}

/** Sparks that fly over a whole picture. */
export function sparks(
	pen: Pen,
	seed: string,
	[width, height]: readonly [number, number],
	colour: string,
) {
	const dice = new Dice(seed);
	for (let i = 0; i < 70; i++) {
		// The dice are thrown in a fixed order: x, y, radius, strength. Another order or an extra
		// throw would move the sparks of every seed.
		const [x, y] = [dice.between(0, width), dice.between(0, height)];
		traceCircle(pen, x, y, dice.between(0.7, 2.2));
		filled(pen, fade(colour, dice.between(0.2, 0.9)));
	}
}

export function castShadow(
	pen: Pen,
	blur: number,
	below: number,
	fill: string,
) {
	// Restoring ends the shadow but keeps the traced path, as a path is no part of the saved
	// state. Callers rely on this: popup and tooltip fill the same outline again, now without a
	// shadow.
	pen.save();
	// Blur and offset count pixels, whatever the scale.
	const scale = pen.getTransform().a;
	pen.shadowColor = "rgba(0,0,0,.7)";
	pen.shadowBlur = blur * scale;
	pen.shadowOffsetY = below * scale;
	filled(pen, fill);
	pen.restore();
}

export const notched =
	(
		notch: number,
		fill: Colours,
		line: string,
		width: number,
		across = false,
	): DrawFrame =>
	(pen, w, h) => {
		traceNotched(pen, 0, 0, w, h, notch);
		// A lone colour is doubled, so that the gradient has a beginning and an end: [a] becomes
		// [a, a].
		const colours = fill.length > 1 ? fill : [...fill, ...fill];
		inked(
			pen,
			across ? sideways(pen, 0, w, colours) : downward(pen, 0, h, colours),
			width,
			line,
		);
	};

export const pill =
	(fill: Colours | string): DrawFrame =>
	(pen, w, h) => {
		// Half the width as radius gives round ends to an upright bar, such as that of a scroll.
		traceRound(pen, 0, 0, w, h, w / 2);
		filled(pen, typeof fill === "string" ? fill : sideways(pen, 0, w, fill));
	};

export const plain =
	(notch: number, ...colours: string[]): DrawFrame =>
	(pen, w, h) => {
		traceNotched(pen, 0, 0, w, h, notch);
		filled(pen, downward(pen, 0, h, colours));
	};

/** A band that fades to both sides. */
export const band =
	(ground: string, strength: number, line?: string): DrawFrame =>
	(pen, w, h) => {
		// On a width of 200 the ground is at full strength from 36 to 164. The lines below begin
		// at 10 and are full from 60 to 140, so they fade out before the ground does.
		pen.fillStyle = sideways(pen, 0, w, [
			[0, fade(ground, 0)],
			[0.18, fade(ground, strength)],
			[0.82, fade(ground, strength)],
			[1, fade(ground, 0)],
		]);
		pen.fillRect(0, 0, w, h);
		if (!line) return;
		pen.fillStyle = sideways(pen, 0, w, [
			[0.05, fade(line, 0)],
			[0.3, line],
			[0.7, line],
			[0.95, fade(line, 0)],
		]);
		pen.fillRect(0, 0, w, 1.6);
		pen.fillRect(0, h - 1.6, w, 1.6);
	};

export const scrim =
	(top: number, bottom: number): DrawFrame =>
	(pen, w, h) => {
		pen.fillStyle = downward(pen, 0, h, [
			fade("#1b100d", top),
			fade("#1b100d", bottom),
		]);
		pen.fillRect(0, 0, w, h);
	};

/** A bronze disc with lacquered sectors, the first one at the top. */
export function drawWheel(pen: Pen, middle: number, sectors: number) {
	traceCircle(pen, middle, middle, middle - 2);
	inked(pen, downward(pen, 0, 2 * middle, material.bronze), 2);
	const radius = middle - 10;
	for (let sector = 0; sector < sectors; sector++) {
		// Half a sector to each side of its angle, less a quarter turn, sets the first one
		// upright. With 8 sectors it runs from -112.5 to -67.5 degrees, with its middle at the
		// top.
		const edge = (side: number) =>
			(2 * Math.PI * (sector + side)) / sectors - Math.PI / 2;
		pen.beginPath();
		pen.moveTo(middle, middle);
		pen.arc(middle, middle, radius, edge(-0.5), edge(0.5));
		pen.closePath();
		const colour = sector % 2 ? "#244d44" : "#7c2018";
		inked(
			pen,
			outward(pen, middle, middle, radius, [lacquer.ground[1], colour]),
			1.5,
			bronze.normal,
		);
	}
}

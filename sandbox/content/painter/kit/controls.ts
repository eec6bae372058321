/*
 * Draws the small controls of a window: bar fills, tick boxes, round choices, switches, a coin and
 * red points. The makers take a state or colours and answer a DrawFrame; coin and redPoint are
 * such drawings themselves. A path is traced on the pen first and the brush call after it paints
 * that path, so no other trace may come between the two.
 */
import {
	downward,
	fade,
	filled,
	inked,
	lined,
	outward,
	type Pen,
	stroke,
	traceCircle,
	traceNotched,
} from "../brush";
import { bronze, lacquer } from "../palette";
import { type DrawFrame, traceRound } from "./shapes";

export const barFill =
	(...colours: string[]): DrawFrame =>
	(pen, w, h) => {
		traceNotched(pen, 0, 0, w, h, 2);
		filled(pen, downward(pen, 0, h, colours));
		// The traced outline becomes the clip and keeps the light right edge inside the notched
		// corners. It also cuts whatever is drawn on this pen later.
		pen.clip();
		pen.fillStyle = "rgba(255,255,255,.5)";
		pen.fillRect(w - 2, 0, 2, h);
	};

export const check =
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

export const radio =
	(on: boolean): DrawFrame =>
	(pen, size) => {
		const r = size / 2;
		traceCircle(pen, r, r, r);
		inked(pen, lacquer.groove, 2, on ? bronze.gilt : bronze.normal);
		if (!on) return;
		traceCircle(pen, r, r, size * 0.27);
		filled(pen, outward(pen, r - 2, r - 3, size * 0.3, ["#ff9a74", "#b5301f"]));
	};

export const switchGround =
	(on: boolean): DrawFrame =>
	(pen, w, h) => {
		traceRound(pen, 0, 0, w, h, h / 2);
		if (on)
			inked(pen, downward(pen, 0, h, ["#2b564c", "#3f7a6c"]), 2, bronze.gilt);
		else inked(pen, lacquer.groove, 2, bronze.normal);
	};

/** A round coin with a square hole. */
export function coin(pen: Pen, size: number) {
	const r = size / 2;
	const hole = size * 0.26;
	// The shadow ends 2 units below the box: at size 40 its lowest point is 42.
	traceCircle(pen, r, r + 2, r);
	filled(pen, "rgba(0,0,0,.5)");
	traceCircle(pen, r, r, r);
	inked(
		pen,
		downward(pen, 0, size, ["#fdecb6", "#d9a850", "#96662c"]),
		1.5,
		"#5b3414",
	);
	traceCircle(pen, r, r, size * 0.38);
	lined(pen, 1, fade("#5b3414", 0.7));
	pen.beginPath();
	// The hole is painted over the metal, not cut out of it.
	pen.rect(r - hole / 2, r - hole / 2, hole, hole);
	inked(pen, lacquer.shade, 1.2, "#5b3414");
}

export function redPoint(pen: Pen, w: number, h: number) {
	traceRound(pen, 0, 0, w, h, h / 2);
	inked(pen, downward(pen, 0, h, ["#ff6a48", "#d92c1c"]), 2, "#fff0cf");
}

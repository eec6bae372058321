/*
 * Draws windows and what belongs to them: the ground, head bar, tabs, popups, panels, speech
 * papers, picture frames and tooltips. They are built from the back forwards, with a shadow or
 * ground first, then gradients, then lines set inside the edge. Popups add corner scrolls, which
 * are drawn once for the upper left and mirrored into place. Several drawings change the pen and
 * leave it so, and some paint beyond their box, so the caller has to allow for both.
 */
import {
	type Colours,
	cloudScroll,
	downward,
	fade,
	filled,
	inked,
	lined,
	outward,
	type Pen,
	type Point,
	sideways,
	stroke,
	traceCircle,
	traceNotched,
} from "../brush";
import { bronze, cinnabar, ink, lacquer } from "../palette";
import { castShadow, type DrawFrame, diamond, notched } from "./shapes";

export function windowGround(pen: Pen, w: number, h: number) {
	pen.fillStyle = downward(pen, 0, h, lacquer.ground);
	pen.fillRect(0, 0, w, h);
	// The centre of this light lies a tenth of the height above the window, so only its lower part
	// shows, as a warm glow from the top.
	pen.fillStyle = outward(pen, w / 2, -h * 0.1, w * 0.7, [
		fade("#7a2a1c", 0.22),
		fade("#7a2a1c", 0),
	]);
	pen.fillRect(0, 0, w, h);
	// The alpha is not set back, so the clouds have to stay the last thing painted here.
	pen.globalAlpha = 0.05;
	for (const [x, y, size, side] of [
		[50, 108, 38, 1],
		[288, 163, 48, -1],
		[175, 175, 40, 1],
	] as const)
		cloudScroll(pen, x, y, size, side, "#f3c98a", 1.8);
}

export const gildedLine: Colours = ["#6e4e2a", "#f3d58c", "#a97c3f", "#6e4e2a"];

export function headBar(pen: Pen, w: number, h: number) {
	pen.fillStyle = downward(pen, 0, h, ["#3a251d", "#241713"]);
	pen.fillRect(0, 0, w, h);
	pen.fillStyle = cinnabar.line;
	pen.fillRect(0, h - 6, w, 1.4);
	pen.fillStyle = sideways(pen, 0, w, gildedLine);
	pen.fillRect(0, h - 2.5, w, 2.5);
}

export const tab =
	(rise: number, colours: Colours, line: string): DrawFrame =>
	(pen, w, h) => {
		// A rise of 4 puts the top at -4, above the box, while the foot stays at h; the open tab
		// so stands higher than a closed one.
		const top = -rise;
		pen.beginPath();
		pen.moveTo(0, h);
		pen.lineTo(0, top + 9);
		// Centred on the corner itself and run anticlockwise, the arc goes from (0, top + 9) to
		// (9, top) and hollows the corner out instead of rounding it.
		pen.arc(0, top, 9, Math.PI / 2, 0, true);
		pen.lineTo(w - 9, top);
		pen.arc(w, top, 9, Math.PI, Math.PI / 2, true);
		pen.lineTo(w, h);
		inked(pen, downward(pen, top, h, colours), 1.5, line);
	};

/** Paired cloud scrolls for the corner of a frame. */
function cornerScrolls(pen: Pen, size: number) {
	// Winds 23 points inwards over 1.1 turns while the radius shrinks to 0.14 of its start: at
	// size 32 from 7.68 to about 1.08. The sign of turn sets the direction.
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
	// Relies on the save and restore around the call in popup to end this alpha.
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
	// The second arm uses the same points with x and y swapped, and its coil turns the other way.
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
	filled(pen, cinnabar.line);
}

export const popup =
	(closable: boolean): DrawFrame =>
	(pen, w, h) => {
		traceNotched(pen, 0, 0, w, h, 16);
		castShadow(pen, 34, 10, ink);
		filled(pen, downward(pen, 0, h, ["#2c1c17", "#1f1512", "#1a110f"]));
		filled(
			pen,
			outward(pen, w / 2, 0, Math.max(w / 2, h * 0.8), [
				fade("#8a2c1d", 0.36),
				fade("#8a2c1d", 0),
			]),
		);
		traceNotched(pen, 1.5, 1.5, w - 3, h - 3, 15);
		lined(pen, 3, downward(pen, 0, h, bronze.rim));
		traceNotched(pen, 8, 8, w - 16, h - 16, 13);
		lined(pen, 1.2, fade(cinnabar.line, 0.85));
		for (const [right, bottom] of [
			[false, false],
			[true, false],
			[false, true],
			[true, true],
		] as const) {
			// A closable popup keeps its upper right corner free of scrolls.
			if (closable && right && !bottom) continue;
			pen.save();
			pen.translate(right ? w - 13 : 13, bottom ? h - 13 : 13);
			// Mirroring makes the scrolls grow inwards from any corner: at the lower right they
			// start at (w - 13, h - 13) and run left and up.
			pen.scale(right ? -1 : 1, bottom ? -1 : 1);
			cornerScrolls(pen, 32);
			pen.restore();
		}
	};

export function titleOrnament(pen: Pen, w: number, h: number) {
	diamond(pen, 6, h / 2, 8, "#c23a28");
	pen.fillStyle = sideways(pen, 16, w, [bronze.gilt, fade(bronze.gilt, 0)]);
	pen.fillRect(16, h / 2 - 1, w - 16, 2);
}

export function panel(pen: Pen, w: number, h: number) {
	notched(8, lacquer.panel, bronze.quiet, 1.5)(pen, w, h);
	traceNotched(pen, 4, 4, w - 8, h - 8, 7);
	lined(pen, 1, "rgba(0,0,0,.25)");
}

/** Silk with a few words on it. Its tip points to the one who says them: 1 at the left, -1 at the right. */
export const paper =
	(colours: Colours, side: 1 | -1): DrawFrame =>
	(pen, w, h) => {
		// Mirrors all that follows, so x becomes w - x: the tip drawn at -8 comes out at w + 8,
		// beyond the right edge.
		if (side < 0) {
			pen.translate(w, 0);
			pen.scale(-1, 1);
		}
		traceNotched(pen, 0, 0, w, h, 7);
		castShadow(pen, 3, 1, ink);
		inked(pen, downward(pen, 0, h, colours), 1.4, "#a07a45");
		pen.beginPath();
		// The tip starts 1.4 inside the sheet, so its fill hides the sheet's outline there. Its
		// path stays open on that side, and the gradient spans the whole height to match the sheet
		// at the same y.
		pen.moveTo(1.4, 13);
		pen.lineTo(-8, 20);
		pen.lineTo(1.4, 27);
		inked(pen, downward(pen, 0, h, colours), 1.4, "#a07a45");
	};

export function pictureFrame(pen: Pen, w: number, h: number) {
	traceNotched(pen, 0, 0, w, h, 12);
	lined(pen, 4, downward(pen, 0, h, bronze.rim));
	traceNotched(pen, 6, 6, w - 12, h - 12, 10);
	lined(pen, 1.2, fade("#fff0c4", 0.7));
}

export function tooltip(pen: Pen, w: number, h: number) {
	traceNotched(pen, 0, 0, w, h, 8);
	castShadow(pen, 16, 5, "#140c0a");
	inked(pen, downward(pen, 0, h, ["#3a281f", "#241813"]), 2, bronze.gilt);
}

export function tooltipPointer(pen: Pen, w: number) {
	pen.beginPath();
	pen.moveTo(1, 0);
	pen.lineTo(w / 2, 12);
	pen.lineTo(w - 1, 0);
	// The colour in which the gradient of tooltip ends, so the two join without a seam. The lines
	// below leave the top open for the same reason.
	filled(pen, "#241813");
	pen.beginPath();
	pen.moveTo(1, 1);
	pen.lineTo(w / 2, 12);
	pen.lineTo(w - 1, 1);
	lined(pen, 2, bronze.gilt);
}

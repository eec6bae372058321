/*
 * Draws a boat from fixed outlines around its own origin, which `drawBoat` moves, scales and
 * mirrors into place. `drawAfloat` does what a hull needs in water: shadow, cut at the waterline,
 * ripples. It takes the hull as a callback because its clip must be set before the hull is drawn
 * and lifted after it.
 */
import {
	downward,
	type Fill,
	fade,
	filled,
	inked,
	lined,
	type Pen,
	type Point,
	points,
	stroke,
	traceOval,
	traceSoft,
} from "../../brush";
import { figureInk } from "../../palette";

/**
 * Reaches down to 10, while the boat's waterline is at 3, so the lowest 7 are hidden by the water.
 */
const HULL: readonly Point[] = points(
	"-74,-20 -60,0 -36,10 36,10 62,0 80,-24 56,-12 0,-6 -54,-10",
);
const CABIN: readonly Point[] = points("-34,-10 -34,-30 -10,-38 14,-30 14,-9");
const SAIL: readonly Point[] = points(
	"26,-112 66,-98 74,-60 62,-22 26,-20 18,-60",
);

const sails = {
	silk: ["#f4e6c2", "#d9bd86"],
	red: ["#c8412c", "#8c2519"],
} as const;

export interface BoatLook {
	/** 1: 160 wide, 120 high. */
	readonly size?: number;
	readonly mirrored?: boolean;
	readonly sail?: keyof typeof sails;
}

/** Draws a hull that lies in the water up to `y`, where it is twice `half` wide. */
export function drawAfloat(
	pen: Pen,
	y: number,
	half: number,
	drawHull: () => void,
) {
	traceOval(pen, 0, y + 1, half * 1.12, half * 0.12);
	filled(pen, fade("#1e3c42", 0.4));
	// The clip ends at the waterline: with `half` 56 and y 3 it runs from -112 down to 3. It also
	// cuts whatever lies further than twice `half` to either side or above, and it expects the
	// hull's middle at x = 0.
	pen.save();
	pen.beginPath();
	pen.rect(-2 * half, -2 * half, 4 * half, 2 * half + y);
	pen.clip();
	drawHull();
	pen.restore();
	// These lie on or below the waterline, so they must wait until the clip is gone.
	for (const [from, to, depth] of [
		[-1.1, 0.1, 0],
		[-0.1, 1.1, 0.4],
		[-0.8, -0.3, 4],
		[0.2, 0.85, 4.4],
	] as const) {
		const ripple: readonly Point[] = [
			[from * half, y + depth],
			[((from + to) / 2) * half, y + depth + 1.6],
			[to * half, y + depth],
		];
		stroke(pen, ripple, [0.4, 2.2, 0.4], fade("#eef6f2", 0.85), 6);
	}
}

/** A junk whose hull lies on the water at x, y. */
export function drawBoat(
	pen: Pen,
	x: number,
	y: number,
	{ size = 1, mirrored = false, sail = "silk" }: BoatLook = {},
) {
	pen.save();
	pen.translate(x, y);
	pen.scale(mirrored ? -size : size, size);
	const part = (shape: readonly Point[], fill: Fill) => {
		traceSoft(pen, shape);
		inked(pen, fill, 1.8, figureInk);
	};
	drawAfloat(pen, 3, 56, () =>
		part(HULL, downward(pen, -20, 10, ["#a8683a", "#6a3d22"])),
	);
	stroke(pen, points("-66,-10 0,-1 70,-14"), [1.5, 2.4, 1.5], "#e2b962", 6);
	part(CABIN, "#d0aa6a");
	for (let i = 0; i < 5; i++)
		stroke(
			pen,
			[
				[-34 + i * 10, -10],
				[-33 + i * 10, -30],
			],
			[0.6, 1, 0.6],
			"#7a5a30",
			3,
		);
	// The narrower brown line over the dark one leaves 0.9 of ink on either side of the mast.
	for (const [width, colour] of [
		[4.6, figureInk],
		[2.8, "#8a5a32"],
	] as const) {
		pen.beginPath();
		pen.moveTo(24, -8);
		pen.lineTo(24, -118);
		lined(pen, width, colour);
	}
	part(SAIL, downward(pen, -112, -20, sails[sail]));
	// The battens run past the sail's edges on purpose of shape alone; this clip trims them to its
	// outline.
	pen.save();
	traceSoft(pen, SAIL);
	pen.clip();
	for (let y = -100; y <= -25; y += 15)
		stroke(
			pen,
			[
				[16, y],
				[46, y + 2],
				[76, y + 10],
			],
			[1, 1.8, 1],
			sail === "red" ? "#e9b48a" : "#9c7442",
			4,
		);
	pen.restore();
	pen.restore();
}

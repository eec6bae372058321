/*
 * Paints a lady's face around the middle of the head, which has to be the pen's origin. Skin and
 * soft shading come first, then eyes, brows, nose, lips and mark, so the order decides what covers
 * what. The tables turn a trait into measures, and eyes and mouth are bent from these as pairs of
 * curves between two corners.
 */
import {
	fade,
	filled,
	inked,
	outward,
	type Pen,
	type Point,
	points,
	stroke,
	traceCircle,
	traceOval,
	traceSoft,
} from "../brush";
import { figureInk } from "../palette";
import { type Sitter, shape } from "./sitter";
import type { Traits } from "./traits";

const ROUGE = "#c2392c";

/** How far the upper and the lower lid bulge, and how far the outer corner rises. */
const EYES: Readonly<
	Record<Traits["gaze"], readonly [upper: number, lower: number, rise: number]>
> = {
	almond: [11, 6, 1.5],
	round: [12.4, 6.6, 0.6],
	phoenix: [8, 4.5, 4.5],
	gentle: [10, 5, -1.5],
	smiling: [11, -0.5, 0.5],
};

/** The nearer brow from its outer end, and its greatest width. */
const BROWS: Readonly<Record<Traits["brow"], readonly [string, number]>> = {
	sword: ["-27,-20 -17,-18.5 -4,-14.5", 2.8],
	silk: ["-27,-12.5 -17,-17 -4,-17", 2.2],
	bold: ["-20,-19.5 -14,-20 -7,-18", 4.4],
	fine: ["-26,-14 -16,-20 -4,-16", 1.7],
};

/** Half the mouth's width, how far its corners rise, the lips' thickness, how far they part. */
const LIPS: Readonly<
	Record<Traits["lips"], readonly [number, number, number, number]>
> = {
	bud: [5, 0.6, 3.4, 0],
	full: [7.5, 1, 4, 0],
	smile: [8.5, 3, 2.8, 0],
	laugh: [9, 3.4, 2.4, 3.6],
};

export function drawLadyFace(sitter: Sitter) {
	const { pen, traits, skinShade } = sitter;
	const { skin, jaw } = traits;
	// A larger jaw widens the cheeks and shortens the chin: with 4, the left cheek moves from -31
	// to -32.6 and the chin rises from 46.5 to 44.5.
	const outline: readonly Point[] = [
		...points("-2,-52 -25,-46 -35,-22 -35,2"),
		[-31 - jaw * 0.4, 22],
		[-17 - jaw * 0.6, 38],
		[4, 46.5 - jaw * 0.5],
		[20 + jaw * 0.4, 37.5],
		[30 + jaw * 0.3, 20],
		...points("32,4 31,-8 32,-22 26,-42"),
	];
	shape(pen, outline, skin, 1.3);
	pen.save();
	traceSoft(pen, outline);
	pen.clip();
	traceSoft(pen, points("-40,-30 -31,-10 -29,16 -14,38 4,52 -20,60 -44,30"));
	filled(pen, fade(skinShade, 0.3));
	// The right blush reaches x 40, where the cheek ends near 32; the clip cuts it off.
	for (const x of [-14, 25]) {
		traceCircle(pen, x, 14, 15);
		filled(
			pen,
			outward(pen, x, 14, 15, [fade("#e2604f", 0.42), fade("#e2604f", 0)]),
		);
	}
	pen.restore();
	for (const isFar of [false, true]) {
		// Saved anew for each side, so the mirroring does not reach the nose and lips. It sends
		// the eye's centre from x -13 to 10 + 0.76 * 13 = 19.88.
		pen.save();
		// The farther side is the nearer one, mirrored and foreshortened.
		if (isFar) pen.transform(-0.76, 0, 0, 1, 10, 0);
		drawEye(sitter);
		const [line, width] = BROWS[traits.brow];
		stroke(pen, points(line), [0.4, width, 0.9], traits.hair, 7);
		pen.restore();
	}
	stroke(
		pen,
		points("9.5,5 12.5,12.5 10.5,15.5 7,15.5"),
		[0.2, 1.3, 0.5],
		fade("#7a3f28", 0.85),
		7,
	);
	drawLips(pen, traits);
	// "none" has no entry, so the optional call then draws nothing.
	MARKS[traits.mark]?.(pen);
}

function drawEye({ pen, traits }: Sitter) {
	const [upper, lower, rise] = EYES[traits.gaze];
	const [x, y] = [-13, -1];
	const outer: Point = [x - 10, y - rise - traits.eye * 4];
	const inner: Point = [x + 9.5, y + 1];
	// Lids of 1 bring the bend down to the eye's own level, while the lower lid keeps its curve;
	// almond eyes go from -12 when open to -6.5 at half.
	const top = y - upper * (1 - traits.lids);
	traceOval(pen, x - 3, y - 4, 11, 6);
	filled(pen, fade("#d9674a", 0.16));
	pen.save();
	pen.beginPath();
	pen.moveTo(...outer);
	pen.quadraticCurveTo(x, top, ...inner);
	pen.quadraticCurveTo(x, y + lower, ...outer);
	filled(pen, "#fbf3e2");
	pen.clip();
	traceOval(pen, x + 0.5, y - 1.4, 5, 5.8);
	filled(pen, "#2c1710");
	traceCircle(pen, x + 2, y - 3, 1.3);
	filled(pen, "#fff");
	pen.restore();
	// The middle of a quadratic curve is a quarter of both ends plus half of its bend, so the lash
	// line follows the lid as it shuts.
	const lid = (outer[1] + inner[1]) / 4 + top / 2;
	stroke(
		pen,
		[
			[outer[0] - 3, outer[1] - 1.6],
			[outer[0] + 1, outer[1] - 0.8],
			[x - 3, lid],
			[x + 4, lid + 0.8],
			inner,
		],
		[0.6, 2.8, 0.7],
		figureInk,
		7,
	);
}

function drawLips(pen: Pen, { lips }: Traits) {
	const [half, rise, thick, gap] = LIPS[lips];
	const [x, y] = [8, 27];
	const left: Point = [x - half, y - rise];
	const right: Point = [x + half * 0.85, y - rise];
	// A curve from corner to corner passes y + from at its middle, because the rise of the corners
	// cancels out. For laughing lips the red reaches from 25.08 to 33 and the pale gap from 27 to
	// 30.6.
	const bow = (from: number, to: number, colour: string) => {
		pen.beginPath();
		pen.moveTo(...left);
		pen.quadraticCurveTo(x, y + rise + 2 * from, ...right);
		pen.quadraticCurveTo(x, y + rise + 2 * to, ...left);
		filled(pen, colour);
	};
	bow(-thick * 0.8, gap + thick, ROUGE);
	if (gap) bow(0, gap, "#fbf3e2");
	stroke(pen, [left, [x, y], right], [0.5, 1, 0.5], "#6d1c14", 6);
}

function dot(pen: Pen, x: number, y: number, radius: number, colour = ROUGE) {
	traceCircle(pen, x, y, radius);
	inked(pen, colour, 0);
}

const MARKS: Readonly<Partial<Record<Traits["mark"], (pen: Pen) => void>>> = {
	dot: (pen) => dot(pen, 6, -25, 2.2),
	plum: (pen) => {
		for (let i = 0; i < 5; i++) {
			const angle = (i / 5) * Math.PI * 2;
			dot(pen, 6 + Math.sin(angle) * 3, -26 - Math.cos(angle) * 3, 1.6);
		}
	},
	flame: (pen) => {
		for (const tip of ["1,-29", "6,-33", "11,-29"])
			stroke(pen, points(`6,-22 ${tip}`), [0.4, 2.4, 0.4], ROUGE, 5);
	},
	mole: (pen) => dot(pen, -19, 9, 1.1, figureInk),
};

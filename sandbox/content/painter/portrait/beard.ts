/*
 * Paints the beard named in the sitter's traits, in coordinates of the face. `drawBeard` puts the
 * moustache down first, then either a full beard or a hanging lock from the `locks` table, and for
 * one kind the side locks as well. The two large forms are a filled outline in the hair colour
 * with strands in three tones over it, which break up the flat fill.
 */
import {
	filled,
	lerp,
	mix,
	type Point,
	points,
	stroke,
	traceOval,
	traceSoft,
} from "../brush";
import { figureInk } from "../palette";
import type { Sitter } from "./sitter";

/** A beard that hangs in one piece. */
interface Lock {
	readonly outline: string;
	readonly strands: number;
	readonly width: number;
	/** Where the strands begin and end: left, right, height. */
	readonly root: readonly [number, number, number];
	readonly tip: readonly [number, number, number];
}

/**
 * Every beard besides none, short and full is looked up here, so its name must be a key.
 */
const locks = {
	thin: {
		outline: "3,41 13,41 12,50 8,57 5,50",
		strands: 4,
		width: 1.8,
		root: [4, 12, 41],
		tip: [6, 10, 60],
	},
	goat: {
		outline: "-1,39 8,37 17,39 17,56 9,70 2,57",
		strands: 8,
		width: 2.2,
		root: [0, 16, 40],
		tip: [5, 13, 76],
	},
	long: {
		outline:
			"-14,32 -4,38 9,37 22,37 29,28 30,50 25,84 12,122 8,126 3,118 -9,84 -17,54",
		strands: 15,
		width: 3,
		root: [-12, 27, 38],
		tip: [0, 16, 128],
	},
	five: {
		outline: "-5,36 9,38 22,36 22,56 14,88 9,94 4,88 -4,56",
		strands: 10,
		width: 2.4,
		root: [-3, 21, 39],
		tip: [3, 15, 98],
	},
} as const satisfies Record<string, Lock>;

export function drawBeard(sitter: Sitter) {
	const { beard } = sitter.traits;
	if (beard === "none") return;
	drawMoustache(sitter, beard === "thin" || beard === "short" ? 12 : 20);
	if (beard === "short") drawFullBeard(sitter, 7);
	else if (beard === "full") drawFullBeard(sitter, 24);
	else drawLock(sitter, locks[beard]);
	if (beard === "five") drawSideLocks(sitter);
}

const tones = ({ traits: { hair } }: Sitter) =>
	[mix(hair, "#9a7b62", 0.3), hair, mix(hair, "#000000", 0.35)] as const;

/**
 * Cycles through the three tones; the fallback satisfies the type and is not reached for a whole i
 * from 0 up.
 */
const toneOf = (sitter: Sitter, i: number) =>
	tones(sitter)[i % 3] ?? sitter.traits.hair;

/**
 * The tips follow `length`: 20 puts the left one at -14, 40, and 12 puts it at -12.8, 35.2.
 */
function drawMoustache({ pen, traits: { hair } }: Sitter, length: number) {
	stroke(
		pen,
		[
			...points("7,22.5 0,23.5 -7,28"),
			[-11 - length * 0.15, 28 + length * 0.6],
		],
		[1, 3.6, 0.4],
		hair,
		7,
	);
	stroke(
		pen,
		[
			...points("12,22.5 18,23.5 23,28"),
			[25 + length * 0.1, 28 + length * 0.55],
		],
		[1, 3.2, 0.4],
		hair,
		7,
	);
}

function drawLock(sitter: Sitter, lock: Lock) {
	const { pen, dice, traits } = sitter;
	const [left, right, top] = lock.root;
	const [tipLeft, tipRight, bottom] = lock.tip;
	traceSoft(pen, points(lock.outline));
	filled(pen, traits.hair);
	for (let i = 0; i < lock.strands; i++) {
		// Runs from 0 to 1 across the lock; a single strand would divide by zero.
		const share = i / (lock.strands - 1);
		const x = lerp(left, right, share);
		// Outer strands end higher, which gives the lock its point: in `long` the two edges stop
		// 0.17 of 90, about 15, above the middle.
		stroke(
			pen,
			[
				[x, top + 5 * Math.sin(share * Math.PI)],
				[x * 0.96 + 1, (top + bottom) / 2],
				[
					lerp(tipLeft, tipRight, share),
					bottom -
						Math.abs(share - 0.5) * (bottom - top) * 0.34 +
						dice.between(-3, 2),
				],
			],
			[lock.width * 0.6, lock.width, 0.4],
			toneOf(sitter, i),
			6,
		);
	}
}

/** Two thin locks from the temples along the cheeks: with chin and moustache they make five. */
function drawSideLocks(sitter: Sitter) {
	for (const [x, drift, length] of [
		[-33, 5, 58],
		[31, -4, 54],
	] as const)
		for (let i = 0; i < 3; i++)
			stroke(
				sitter.pen,
				[
					[x + i * 0.9, -8 + i * 2],
					[x + i * 0.9 + drift * 0.3, -8 + length * 0.5],
					[x + i * 0.5 + drift, length - 8 - i * 5],
				],
				[0.2, 1.9, 0.2],
				toneOf(sitter, i),
				8,
			);
}

/** From ear to ear, round the mouth. */
function drawFullBeard(sitter: Sitter, length: number) {
	const { pen, dice, traits } = sitter;
	const outline: readonly Point[] = [
		...points(
			"-36,0 -30,12 -20,26 -8,24 -4,36 9,38.5 20,35 22,24 27,20 32,6 34,20",
		),
		[31, 40 + length * 0.4],
		[18, 56 + length * 0.8],
		[4, 62 + length],
		[-14, 54 + length * 0.8],
		[-30, 38 + length * 0.4],
		[-36, 18],
	];
	traceSoft(pen, outline);
	filled(pen, traits.hair);
	for (let i = 0; i < 26; i++) {
		const share = i / 25;
		// 0 at the ears and 1 at the chin, it lowers the roots and lengthens the strands: at
		// length 24 they hang 24.2 at the sides and about 44 in the middle, before the random
		// shift.
		const swell = Math.sin(share * Math.PI);
		const x = lerp(-32, 30, share);
		const y = lerp(16, 18, share) + 22 * swell;
		stroke(
			pen,
			[
				[x, y],
				[x * 1.02, y + length * 0.6 + 8],
				[
					x * 0.82 + 1,
					y + (length + 20) * (0.55 + 0.45 * swell) + dice.between(-2, 3),
				],
			],
			[1, 2.6, 0.4],
			toneOf(sitter, i),
			5,
		);
	}
	// Mouth and moustache come after the strands, which would otherwise lie over them.
	traceOval(pen, 9.5, 31.6, 7, 3);
	filled(pen, "#b8604a");
	stroke(pen, points("0,29.6 9,29 18,29.4"), [0.5, 2, 0.5], figureInk, 6);
	stroke(
		pen,
		points("7,22.5 0,23.5 -7,27 -14,34"),
		[1, 4.2, 1],
		traits.hair,
		7,
	);
	stroke(pen, points("12,22.5 18,23.5 23,27 27,33"), [1, 4, 1], traits.hair, 7);
}

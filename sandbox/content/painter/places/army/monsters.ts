/*
 * Paints mythical beasts facing right, around a ground point at 0, 0 with y growing downwards. The
 * helpers paint body parts from fixed points, and the exported beasts call them from back to
 * front, since later paint covers earlier joints. A pose drives the motion: thrust pushes forward
 * and opens jaws, recoil pulls back and sway swings the loose parts. A dye is read as colour,
 * shade, light, and parts on the far side take the shade. Shadows are painted before the pen is
 * moved, so they stay on the ground while the beast lunges.
 */
import {
	downward,
	fade,
	inked,
	type Pen,
	type Point,
	points,
	stroke,
	trace,
	traceCircle,
} from "../../brush";
import { figureInk } from "../../palette";
import { type Beast, legs, shadow, stepOf, tiger } from "./beasts";
import { ball, from, limb, shape } from "./limbs";
import type { Dye, Pose } from "./troop";

const BONE = "#f3e6c4";
const GILT = "#e2b962";

/** A brush stroke with its ink line. */
function horn(
	pen: Pen,
	line: readonly Point[],
	[first, middle, last]: readonly [number, number, number],
	colour: string,
) {
	// The ink goes first and wider by 3, 3 and 2, so that a rim of it stays visible around the
	// colour.
	stroke(pen, line, [first + 3, middle + 3, last + 2], figureInk, 8);
	stroke(pen, line, [first, middle, last], colour, 8);
}

/**
 * The root stays fixed while sway moves the upper points, the tip most.
 */
function tail(pen: Pen, sway: number, [colour]: Dye) {
	const line: Point[] = [
		[-48, -44],
		[-70, -50],
		[-80, -70 + sway * 4],
		[-68, -86 + sway * 6],
	];
	horn(pen, line, [13, 10, 5], colour);
	// The tuft starts 4 below the tail's tip and shares its sway * 6, so it stays attached. With
	// sway 1 the tip is at y -80, the tuft starts at -76 and ends at -99.
	for (const lean of [-14, 0, 12])
		stroke(
			pen,
			[
				[-70, -82 + sway * 6],
				[-70 + lean * 0.6, -94 + sway * 6],
				[-66 + lean, -106 + sway * 7],
			],
			[7, 8, 1],
			"#c8402c",
			5,
		);
}

function claws(pen: Pen, feet: readonly number[]) {
	// Each foot gets three claws that end at y 2, just below the ground line. A foot at -40 has
	// its points at x -36, -30 and -24.
	for (const foot of feet)
		for (const x of [0, 6, 12]) {
			trace(pen, [
				[foot + x - 3, -5],
				[foot + x + 3, -5],
				[foot + x + 4, 2],
			]);
			inked(pen, BONE, 1, figureInk);
		}
}

/** A thunder scroll, as on old bronze. */
function scroll(pen: Pen, x: number, y: number, size: number) {
	// Size scales the offsets but not the stroke widths, so small scrolls look relatively bolder.
	stroke(
		pen,
		[
			[x - 12 * size, y + 7 * size],
			[x - 10 * size, y - 9 * size],
			[x + 8 * size, y - 9 * size],
			[x + 9 * size, y + 5 * size],
			[x - 3 * size, y + 6 * size],
			[x - 3 * size, y - 2 * size],
		],
		[2, 3, 1.4],
		fade(GILT, 0.75),
		8,
	);
}

function trunk(pen: Pen, [colour, shade, light]: Dye) {
	// The spikes along the back come before the body, which then hides their lower edges.
	for (const [x, y] of [
		[-46, -64],
		[-32, -76],
		[-16, -86],
		[0, -94],
	] as const) {
		trace(pen, [
			[x - 8, y + 8],
			[x - 9, y - 13],
			[x + 9, y + 3],
		]);
		inked(pen, GILT, 1.4, figureInk);
	}
	// The gradient runs from -94 to -20, the highest and lowest points of this outline; change
	// them together.
	shape(
		pen,
		points(
			"-56,-42 -48,-62 -24,-78 6,-94 34,-86 42,-56 34,-28 2,-20 -36,-22 -54,-28",
		),
		downward(pen, -94, -20, [light, colour, shade]),
		2,
	);
	for (const [x, y, size] of [
		[-32, -46, 1],
		[-6, -56, 1.3],
		[-10, -34, 0.8],
	] as const)
		scroll(pen, x, y, size);
}

function mane(pen: Pen) {
	// Each lock runs from its root at the right to a thin tip at the left. The first goes from 32,
	// -96 to 3, -90. The head is painted later and covers the roots.
	for (const [x, y, length] of [
		[14, -100, 22],
		[8, -84, 26],
		[8, -66, 26],
		[14, -48, 22],
		[26, -34, 16],
	] as const)
		horn(
			pen,
			[
				[x + 18, y + 4],
				[x + 2, y],
				[x - length * 0.5, y + length * 0.45],
			],
			[13, 13, 1],
			"#a9331f",
		);
}

/** The jaws open in the attack; `gape` runs from 0 to 1. */
function head(pen: Pen, gape: number, [colour, shade, light]: Dye) {
	// How far the lower jaw hangs: 6 at rest, 18 with gape 1. Points near the hinge take only part
	// of it, so the jaw swings instead of sliding down; the chin goes from y -12 to 0.
	const drop = 6 + gape * 12;
	shape(
		pen,
		[
			[26, -62],
			[60, -62],
			[88, -64],
			[84, -42 + drop],
			[58, -30 + drop],
			[32, -36 + drop * 0.5],
		],
		"#6d1710",
		1.8,
	);
	stroke(
		pen,
		[
			[40, -44 + drop * 0.6],
			[62, -44 + drop],
			[76, -50 + drop],
		],
		[8, 9, 3],
		"#d9594a",
		6,
	);
	// The lower jaw lies over the mouth and the tongue, and the skull after it closes the upper
	// edge.
	shape(
		pen,
		[
			[24, -50],
			[36, -42 + drop * 0.6],
			[60, -38 + drop],
			[86, -46 + drop],
			[84, -30 + drop],
			[58, -18 + drop],
			[30, -26 + drop * 0.5],
		],
		downward(pen, -46, 0, [colour, shade]),
		1.8,
	);
	shape(
		pen,
		points("20,-92 34,-110 60,-112 82,-98 96,-80 94,-64 66,-60 40,-58 22,-66"),
		downward(pen, -112, -58, [light, colour]),
		2,
	);
	// A negative length turns the fang upwards, as the lower jaw needs.
	const fang = (x: number, y: number, length: number) => {
		trace(pen, [
			[x - 4, y],
			[x + 4, y],
			[x + 1, y + length],
		]);
		inked(pen, BONE, 1.2, figureInk);
	};
	for (const x of [52, 64, 76]) fang(x, -62, 9);
	fang(88, -65, 18);
	// Lower fangs add drop to follow the jaw, while the upper ones stay fixed to the skull.
	for (const x of [50, 62]) fang(x, -38 + drop, -9);
	fang(76, -41 + drop, -15);
	ball(pen, 64, -88, 7, "#ffd84d");
	traceCircle(pen, 66, -87, 2.6);
	pen.fillStyle = figureInk;
	pen.fill();
	stroke(pen, points("50,-98 64,-100 78,-90"), [3, 8, 2], figureInk, 6);
	stroke(pen, points("84,-84 90,-82 92,-76"), [2, 3, 1], figureInk, 4);
	horn(
		pen,
		points("44,-106 30,-130 4,-130 -4,-110 10,-98 20,-108"),
		[17, 13, 3],
		BONE,
	);
}

/** A monster from old bronzes, more mouth than body. */
export const devourer: Beast = (pen, pose, dye) => {
	const { thrust, recoil, sway } = pose;
	const step = stepOf(pose);
	pen.save();
	shadow(pen, 62);
	// Moves all that follows forward and up with the thrust, back with the recoil.
	pen.translate(thrust * 9 - recoil * 5, -thrust * 7);
	tail(pen, sway, dye);
	legs(
		pen,
		[
			[-24, 1, dye[1]],
			[32, -1, dye[1]],
			[-40, -1, dye[0]],
			[16, 1, dye[0]],
		],
		-36,
		20,
		step,
	);
	trunk(pen, dye);
	// The claws repeat the places and step signs of the last two legs above, -40 with -1 and 16
	// with 1. Change both together or the claws leave their feet.
	claws(pen, [-40 - step, 16 + step]);
	// This extra sway reaches only mane and head, so the head bobs while trunk and legs keep
	// still. Thrust then serves as the gape.
	pen.translate(0, sway * 1.2);
	mane(pen);
	head(pen, thrust, dye);
	pen.restore();
};

/** Feathers fan out from a shoulder. */
function wing(pen: Pen, [x, y]: Point, { sway, thrust }: Pose, colour: string) {
	// The feathers differ by 0.27 in angle, from 3.3 to 4.38 in a resting pose, and the middle one
	// is the longest. Their middle point is turned 0.2 further, which bends them.
	for (const [i, length] of [44, 54, 60, 56, 46].entries()) {
		const angle = 3.3 + i * 0.27 + sway * 0.08 + thrust * 0.3;
		horn(
			pen,
			[
				[x + 2, y + 4],
				from([x, y - 4], angle + 0.2, length / 2),
				from([x, y], angle, length),
			],
			[8, 13, 2],
			colour,
		);
	}
}

/** A tiger with the wings of an eagle. */
export const wingedTiger: Beast = (pen, pose, dye) => {
	pen.save();
	// Scaling about 0, 0 enlarges the beast without lifting its feet off the ground.
	pen.scale(1.35, 1.35);
	wing(pen, [16, -54], pose, dye[1]);
	tiger(pen, pose, dye);
	// Coming after the tiger, this shift applies to the near wing alone. At full thrust it is 8
	// and 10 in scaled units, so 10.8 right and 13.5 up.
	pen.translate(pose.thrust * 8, -pose.thrust * 10);
	wing(pen, [2, -54], pose, dye[0]);
	pen.restore();
};

/** Six feet and four wings, but no face. */
export const faceless: Beast = (pen, pose, dye) => {
	const [colour, shade, light] = dye;
	pen.save();
	shadow(pen, 62);
	pen.translate(pose.thrust * 12 - pose.recoil * 5, 0);
	wing(pen, [30, -84], pose, shade);
	wing(pen, [-20, -78], pose, shade);
	// The signs alternate along each side and are opposite between the sides, so neighbouring feet
	// step against each other.
	legs(
		pen,
		[
			[-38, 1, shade],
			[-2, -1, shade],
			[34, 1, shade],
			[-48, -1, colour],
			[-14, 1, colour],
			[22, -1, colour],
		],
		-36,
		16,
		stepOf(pose),
	);
	// Body and near wings bob together; legs and far wings are already painted and keep their
	// place.
	pen.translate(0, pose.sway * 2);
	shape(
		pen,
		points(
			"-62,-52 -48,-86 -12,-104 32,-104 62,-84 70,-52 52,-26 8,-18 -40,-24",
		),
		downward(pen, -104, -18, [light, colour, shade]),
		2,
	);
	for (const [x, y, size] of [
		[40, -62, 2.2],
		[-6, -58, 1.5],
		[-38, -52, 1],
	] as const)
		scroll(pen, x, y, size);
	wing(pen, [14, -88], pose, colour);
	wing(pen, [-34, -80], pose, colour);
	pen.restore();
};

/**
 * Fixed colours, as the dye tints only the crest, tail fins and mane of the dragon.
 */
const SCALES = { dark: "#38434a", plain: "#4a5a64", pale: "#8fa3ad" };

/** The body from the tail to the neck, with scales, belly and crest. */
function serpent(pen: Pen, spine: readonly Point[], [crest]: Dye) {
	// Same line three times: ink, a narrower body, then a pale belly shifted 8 down so that it
	// shows only along the lower side.
	stroke(pen, spine, [6, 36, 26], figureInk, 8);
	stroke(pen, spine, [3, 32, 22], SCALES.plain, 8);
	stroke(
		pen,
		spine.map(([x, y]): Point => [x, y + 8]),
		[1, 13, 9],
		"#d9c38a",
		8,
	);
	for (const [i, [x, y]] of spine.entries()) {
		// Of the nine points, 1 to 7 get a spike and scales; the tail tip is too thin and the neck
		// lies under the head.
		if (i < 1 || i > 7) continue;
		trace(pen, [
			[x - 7, y - 12],
			[x - 8, y - 27],
			[x + 6, y - 13],
		]);
		inked(pen, crest, 1.2, figureInk);
		for (const [dx, dy] of [
			[-5, -8],
			[3, -8],
			[-1, -2],
		] as const)
			stroke(
				pen,
				[
					[x + dx - 4, y + dy],
					[x + dx, y + dy + 4],
					[x + dx + 4, y + dy],
				],
				[0.8, 1.8, 0.8],
				SCALES.pale,
				4,
			);
	}
	// The first point is the tail's end, where three fins spread. The fallback covers an empty
	// spine.
	const [x, y] = spine[0] ?? [0, 0];
	for (const lean of [-12, 0, 10])
		horn(
			pen,
			[
				[x + 6, y],
				[x - 8, y + lean * 0.6],
				[x - 20, y + lean * 1.6],
			],
			[7, 7, 1],
			crest,
		);
}

/**
 * Hangs from a point of the spine and reaches 47 below it with the tips of its toes.
 */
function talon(pen: Pen, [x, y]: Point) {
	limb(
		pen,
		[
			[x, y + 6],
			[x + 14, y + 20],
			[x + 4, y + 34],
		],
		12,
		SCALES.plain,
	);
	for (const toe of [-6, 1, 8])
		horn(
			pen,
			[
				[x + 3 + toe * 0.5, y + 36],
				[x + 5 + toe, y + 40],
				[x + 6 + toe * 1.3, y + 47],
			],
			[4, 3.4, 0.6],
			BONE,
		);
}

/** Its neck is at 0; `gape` runs from 0 to 1. */
function dragonHead(pen: Pen, { sway, thrust: gape }: Pose, [crest]: Dye) {
	for (const [y, length] of [
		[-20, 30],
		[-8, 36],
		[4, 34],
		[14, 24],
	] as const)
		horn(
			pen,
			[
				[6, y],
				[-12, y - 3],
				[-length, y + 10 + sway * 3],
			],
			[13, 12, 1],
			crest,
		);
	// From 4 to 16; the points at the neck stay put, so the jaw turns about them.
	const drop = 4 + gape * 12;
	shape(pen, points("2,-2 50,-4 42,14 10,18"), "#7d1d12", 1.2);
	shape(
		pen,
		[
			[-8, 4],
			[10, 8 + drop * 0.5],
			[32, 8 + drop],
			[48, 2 + drop],
			[42, 13 + drop],
			[16, 19 + drop * 0.8],
			[-8, 18],
		],
		SCALES.dark,
		1.8,
	);
	for (const x of [-2, 8])
		horn(
			pen,
			[
				[x, -24],
				[x - 10, -42],
				[x - 30, -50],
			],
			[6, 5, 1],
			GILT,
		);
	shape(
		pen,
		points("-18,-12 -8,-28 12,-30 28,-20 46,-20 60,-12 58,0 36,3 12,7 -14,10"),
		downward(pen, -30, 8, [SCALES.pale, SCALES.plain, SCALES.dark]),
		1.8,
	);
	for (const [x, length] of [
		[24, 7],
		[34, 7],
		[50, 12],
	] as const) {
		trace(pen, [
			[x - 3, 1],
			[x + 3, 1],
			[x + 1, length],
		]);
		inked(pen, BONE, 1, figureInk);
	}
	ball(pen, 14, -15, 5, "#ffd84d");
	stroke(pen, points("15,-19 16,-15 15,-11"), [0.8, 2.4, 0.8], figureInk, 3);
	stroke(pen, points("0,-20 14,-24 26,-17"), [2, 6, 1], figureInk, 5);
	// The whiskers are fixed at the snout and their tips swing twice as far as their middles.
	for (const y of [-6, -1])
		stroke(
			pen,
			[
				[56, y],
				[72, y + 12 + sway * 3],
				[84, y + 2 + sway * 6],
			],
			[2, 2.4, 0.6],
			GILT,
			6,
		);
}

function breath(pen: Pen, thrust: number) {
	// Longest and reddest first, so that the shorter, brighter flames lie inside it. At thrust 1
	// the tips are at x 82, 73 and 62.
	for (const [length, colour] of [
		[36, "#d9472b"],
		[27, "#f39a3a"],
		[16, "#ffe38c"],
	] as const)
		stroke(
			pen,
			[
				[46, 8],
				[46 + length * 0.5, 11],
				[46 + length * thrust, 14],
			],
			[6, length * 0.7, 2],
			colour,
			5,
		);
}

export const dragon: Beast = (pen, pose, dye) => {
	const { sway, thrust, recoil } = pose;
	// Nine points from tail to neck, rising 5.5 each on a sine wave. Thrust shifts each in
	// proportion to its index: the tail stays and the neck moves 17.6, so the body stretches into
	// the attack. At rest with sway 0 the neck is near 24, -97.
	const spine = Array.from({ length: 9 }, (_, i): Point => {
		const wave = Math.sin(i * 1.25 + sway * 0.8) * 13;
		return [-80 + i * 13 + thrust * i * 2.2 - recoil * 6, -46 - i * 5.5 + wave];
	});
	shadow(pen, 56);
	serpent(pen, spine, dye);
	for (const i of [2, 5]) talon(pen, spine[i] ?? [0, 0]);
	pen.save();
	// Puts the origin on the neck, where the head and the breath have their 0, 0. The body must be
	// painted before this.
	pen.translate(...(spine[8] ?? [0, 0]));
	dragonHead(pen, pose, dye);
	if (thrust > 0.35) breath(pen, thrust);
	pen.restore();
};

/*
 * Draws an elephant, a tiger and wheeled siege engines, plus the shadow, leg and stride helpers
 * that other creatures borrow. Y grows downward, so heights are negative and 0 is the ground.
 * Depth comes from drawing order alone: the shadow goes first, an animal's far legs come before
 * its body and its near legs after, so moving a call changes what covers what. The pose supplies
 * motion as offsets added to fixed coordinates.
 */
import {
	downward,
	fade,
	filled,
	inked,
	lined,
	type Pen,
	type Point,
	points,
	stroke,
	trace,
	traceCircle,
	traceOval,
} from "../brush";
import { figureInk } from "../palette";
import { ball, blade, limb, pole, shape } from "./limbs";
import type { Dye, Pose } from "./troop";

/** What fights without being a man or a rider; feet at 0, facing right. */
export type Beast = (pen: Pen, pose: Pose, dye: Dye) => void;

/**
 * The oval is centred on the pen's current origin, so a figure that leaps must call this before it
 * translates, or the shadow leaves the ground with it.
 */
export function shadow(pen: Pen, width: number) {
	traceOval(pen, 0, 0, width, width * 0.18);
	filled(pen, fade("#2d1c10", 0.3));
}

/**
 * The hip stays at x while the foot swings by step * phase, with the knee halfway; opposite phases
 * part the legs. For x -34, phase 1 and step 7, the foot lands at -27 and the knee at -30.5.
 */
export function legs(
	pen: Pen,
	places: readonly (readonly [x: number, phase: number, colour: string])[],
	top: number,
	width: number,
	step: number,
) {
	for (const [x, phase, colour] of places) {
		const foot = x + step * phase;
		limb(
			pen,
			[
				[x, top],
				[x + (foot - x) * 0.5, top / 2],
				[foot, -4],
			],
			width,
			colour,
		);
	}
}

/**
 * A sway of 1 gives 7 units and -1 gives -7; other actions return 0, so the feet stay planted
 * while sway still moves the rest.
 */
export const stepOf = ({ action, sway }: Pose) =>
	action === "walk" || action === "attack" ? sway * 7 : 0;

export const elephant: Beast = (pen, pose, dye) => {
	const [grey, dark] = ["#9b948c", "#6d665f"];
	const bob = pose.sway * 0.8 - pose.recoil * 3;
	const lift = pose.thrust;
	shadow(pen, 62);
	legs(
		pen,
		[
			[-34, 1, dark],
			[24, -1, dark],
		],
		-50,
		17,
		stepOf(pose),
	);
	shape(
		pen,
		points(
			"-54,-62 -46,-92 -14,-102 22,-98 42,-84 44,-60 30,-42 -12,-36 -46,-42",
		),
		downward(pen, -102, -36, ["#b5aea5", grey, dark]),
		1.8,
	);
	legs(
		pen,
		[
			[-40, -1, grey],
			[30, 1, grey],
		],
		-50,
		18,
		stepOf(pose),
	);
	// Trunk, raised in the attack
	const trunk: Point[] = [
		[66, -78],
		[80, -60 - lift * 24],
		[80 + lift * 12, -36 - lift * 52],
		[74 + lift * 26, -22 - lift * 84],
	];
	// The wider ink pass goes first, so the grey one leaves a dark rim. A lift of 1 takes the tip
	// from 74,-22 to 100,-106.
	stroke(pen, trunk, [21, 15, 9], figureInk, 6);
	stroke(pen, trunk, [17, 11.4, 6], grey, 6);
	shape(
		pen,
		points("36,-88 46,-106 66,-106 78,-92 76,-74 60,-62 42,-66"),
		downward(pen, -106, -62, ["#bab3aa", grey]),
		1.8,
	);
	stroke(pen, points("66,-66 82,-58 94,-64"), [7, 5.6, 1.6], figureInk, 5);
	stroke(pen, points("66,-66 82,-58 93,-64"), [4.6, 3.6, 0.8], "#f6ecd4", 5);
	shape(pen, points("38,-98 50,-96 54,-80 46,-62 34,-70 32,-88"), dark, 1.6);
	traceCircle(pen, 66, -88, 2);
	filled(pen, figureInk);
	shape(
		pen,
		points("-32,-98 18,-99 24,-58 -6,-52 -36,-58"),
		downward(pen, -100, -54, [dye[0], dye[1]]),
		1.6,
	);
	stroke(pen, points("-36,-60 -6,-54 24,-60"), [2.4, 3.4, 2.4], "#e8c06a", 4);
	// A tower with two spearmen
	for (const x of [-16, 4]) {
		ball(pen, x, -128 + bob, 8, "#ecc598");
		shape(
			pen,
			[
				[x - 9, -129 + bob],
				[x, -141 + bob],
				[x + 9, -129 + bob],
			],
			dye[0],
		);
		pole(
			pen,
			[x + 12, -104 + bob],
			[x + 22 + lift * 20, -150 + lift * 20 + bob],
		);
		blade(
			pen,
			[x + 22 + lift * 20, -150 + lift * 20 + bob],
			-1.3 + lift * 0.6,
			12,
			2.6,
		);
	}
	// The rim follows `bob` with the riders while the floor stays at -98, so the tower rocks
	// without leaving the elephant's back.
	trace(pen, [
		[-30, -122 + bob],
		[18, -122 + bob],
		[14, -98],
		[-26, -98],
	]);
	inked(pen, "#a8703c", 1.8, figureInk);
	// Both rails share one path. Just the width is set here; their colour is the stroke style
	// already on the pen.
	pen.lineWidth = 1;
	pen.beginPath();
	for (const y of [-114, -106]) {
		pen.moveTo(-28, y + bob);
		pen.lineTo(16, y + bob);
	}
	pen.stroke();
};

export const tiger: Beast = (pen, pose) => {
	const [fur, dark] = ["#e39a45", "#b56d28"];
	const spring = pose.thrust * 10;
	pen.save();
	shadow(pen, 44);
	// Thrust 1 carries the body 8 forward and 10 up, away from the shadow already drawn.
	// `wingedTiger` repeats these amounts for its near wing, so change both together.
	pen.translate(spring * 0.8, -spring - pose.recoil * 2);
	stroke(
		pen,
		[
			[-38, -42],
			[-58, -48],
			[-66, -64 + pose.sway * 4],
			[-58, -76 + pose.sway * 6],
		],
		[8, 8, 5],
		figureInk,
		6,
	);
	stroke(
		pen,
		[
			[-38, -42],
			[-58, -48],
			[-66, -64 + pose.sway * 4],
			[-58, -75 + pose.sway * 6],
		],
		[5, 5.4, 3],
		fur,
		6,
	);
	legs(
		pen,
		[
			[-26, 1, dark],
			[20, -1, dark],
		],
		-34,
		10,
		stepOf(pose) * 1.4,
	);
	shape(
		pen,
		points("-42,-46 -28,-58 0,-56 24,-60 36,-48 32,-32 6,-26 -26,-26 -42,-34"),
		downward(pen, -60, -26, ["#f0b262", fur, "#f4dcae"]),
		1.6,
	);
	legs(
		pen,
		[
			[-32, -1, fur],
			[26, 1, fur],
		],
		-34,
		11,
		stepOf(pose) * 1.4,
	);
	for (const x of [-30, -18, -6, 6, 18])
		stroke(
			pen,
			[
				[x, -56],
				[x + 4, -48],
				[x + 1, -40],
			],
			[3.4, 3, 0.6],
			"#3a241a",
			4,
		);
	shape(
		pen,
		points("24,-60 28,-74 44,-78 58,-70 62,-58 54,-48 38,-46 28,-50"),
		downward(pen, -78, -46, ["#f0b262", fur, "#f8e8c8"]),
		1.6,
	);
	for (const x of [32, 48]) ball(pen, x, -77, 5, dark);
	stroke(pen, points("38,-76 42,-70 46,-76"), [2, 2.6, 2], "#3a241a", 3);
	traceCircle(pen, 51, -64, 2);
	filled(pen, figureInk);
	if (pose.thrust > 0.3) {
		shape(pen, points("50,-56 62,-58 60,-48 50,-49"), "#8c2519", 1.2);
		stroke(pen, points("58,-57 58,-52"), [2.4, 2, 0.4], "#fffaf0", 2);
	}
	pen.restore();
};

/**
 * The centre sits one radius above 0, so the rim touches the ground. Four diameters 45 degrees
 * apart make eight spokes; x, read as radians, sets their start, so a pose does not turn them.
 */
const wheel = (pen: Pen, x: number, size: number) => {
	traceCircle(pen, x, -size, size);
	inked(pen, "#7a512e", 2.2, figureInk);
	pen.beginPath();
	for (let i = 0; i < 4; i++) {
		const angle = (i * Math.PI) / 4 + x;
		pen.moveTo(x - Math.cos(angle) * size, -size - Math.sin(angle) * size);
		pen.lineTo(x + Math.cos(angle) * size, -size + Math.sin(angle) * size);
	}
	lined(pen, 1.6, "#c89a62");
	ball(pen, x, -size, 3, "#e2b962");
};

const beam = (pen: Pen, from: Point, to: Point, width = 7) =>
	pole(pen, from, to, width, "#a8703c");

/** Throws a stone with its long arm. */
export const catapult: Beast = (pen, { thrust, stride }, dye) => {
	shadow(pen, 54);
	// Thrust swings the arm from -2.7 to -0.8 radians: its end travels from about -51,-86 behind
	// the hub over the top to 39,-102 in front.
	const angle = -2.7 + thrust * 1.9;
	const hub: Point = [0, -62];
	beam(pen, [-44, -18], [44, -18], 9);
	beam(pen, [-26, -18], hub);
	beam(pen, [28, -18], hub);
	const end: Point = [
		hub[0] + Math.cos(angle) * 56,
		hub[1] + Math.sin(angle) * 56,
	];
	beam(
		pen,
		[hub[0] - Math.cos(angle) * 24, hub[1] - Math.sin(angle) * 24],
		end,
		6,
	);
	shape(
		pen,
		[
			[end[0] - 9, end[1] - 4],
			[end[0] + 9, end[1] - 4],
			[end[0] + 6, end[1] + 7],
			[end[0] - 6, end[1] + 7],
		],
		"#75502c",
	);
	// The stone vanishes at thrust 0.8, shortly before the arm's swing ends, which reads as the
	// release.
	if (thrust < 0.8) ball(pen, end[0], end[1] - 8, 7, "#9a948a");
	ball(pen, ...hub, 5, "#e2b962");
	pen.save();
	pen.translate(0, stride);
	for (const x of [-32, 32]) wheel(pen, x, 14);
	pen.restore();
	shape(pen, points("-12,-22 12,-22 10,-4 -10,-4"), dye[0], 1.4);
};

/** A great crossbow on wheels. */
export const ballista: Beast = (pen, { thrust }, dye) => {
	shadow(pen, 54);
	beam(pen, [-40, -20], [36, -20], 9);
	beam(pen, [-6, -20], [4, -52]);
	const back = -thrust * 8;
	beam(pen, [-44, -42], [46, -58], 8);
	for (const [width, colour] of [
		[8, figureInk],
		[5, "#c08a4a"],
	] as const)
		stroke(
			pen,
			points("22,-96 42,-72 44,-56 36,-38 14,-20"),
			[width * 0.6, width, width * 0.6],
			colour,
			6,
		);
	// The middle of the string is drawn back to -18 at rest and snaps forward to 16 at thrust 1;
	// its ends stay on the bow tips.
	trace(
		pen,
		[
			[22, -96],
			[-18 + thrust * 34, -48],
			[14, -20],
		],
		false,
	);
	lined(pen, 1.3, "#f1e6cc");
	if (thrust < 0.6) {
		pole(pen, [-18 + back, -50], [58 + back, -62], 3, "#c9a36a");
		// The angle matches the shaft, which rises 12 over a run of 76, and the blade starts 2
		// units inside the shaft's end.
		blade(pen, [56 + back, -62], -0.16, 15, 4);
	}
	for (const x of [-26, 26]) wheel(pen, x, 15);
	shape(pen, points("-12,-24 10,-24 8,-6 -10,-6"), dye[0], 1.4);
};

/** A roofed ram. */
export const ram: Beast = (pen, { thrust, sway }, dye) => {
	shadow(pen, 62);
	// Log and iron head must share this offset to stay joined; the posts, roof and wheels do not
	// take it.
	const push = thrust * 20 + sway;
	beam(pen, [-40 + push, -34], [52 + push, -34], 13);
	shape(
		pen,
		[
			[48 + push, -44],
			[66 + push, -40],
			[70 + push, -33],
			[62 + push, -25],
			[48 + push, -24],
		],
		"#8b979c",
		1.6,
	);
	for (const x of [-38, 34]) beam(pen, [x, -16], [x, -62]);
	trace(pen, [
		[-56, -56],
		[-30, -90],
		[32, -90],
		[54, -56],
	]);
	inked(pen, downward(pen, -90, -56, [dye[0], dye[1]]), 2, figureInk);
	stroke(pen, points("-54,-58 0,-56 52,-58"), [3, 4, 3], "#e8c06a", 4);
	for (const x of [-34, 32]) wheel(pen, x, 14);
};

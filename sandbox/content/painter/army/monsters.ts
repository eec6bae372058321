/*
 * Draws the mythical creatures: a bronze-faced devourer, a winged tiger, a faceless six-legged
 * beast and a long dragon. They are layered from back to front, with far limbs and wings before
 * the body and near ones after it. Faces and heads are drawn round their own origin, so the beast
 * first moves the pen to the neck or face. Thrust does double duty, driving the body's lunge and
 * opening the mouth. Save and restore pairs bound these moves, and a call placed outside its pair
 * lands elsewhere.
 */
import {
	curve,
	downward,
	fade,
	filled,
	inked,
	outward,
	type Pen,
	type Point,
	points,
	stroke,
	trace,
} from "../brush";
import { bronze, figureInk } from "../palette";
import { type Beast, legs, shadow, stepOf, tiger } from "./beasts";
import { ball, from, limb, shape } from "./limbs";
import type { Dye, Pose } from "./troop";

const BONE = "#f3e6c4";

/** A brush stroke with its ink line. */
function horn(
	pen: Pen,
	line: readonly Point[],
	[first, middle, last]: readonly [number, number, number],
	colour: string,
) {
	// The extra ink width does not shrink with the stroke, so even a tip of 0.5 keeps a visible
	// dark point.
	stroke(pen, line, [first + 3, middle + 3, last + 2], figureInk, 8);
	stroke(pen, line, [first, middle, last], colour, 8);
}

function tail(pen: Pen, sway: number, [colour]: Dye) {
	const line: Point[] = [
		[-48, -44],
		[-70, -50],
		[-80, -70 + sway * 4],
		[-68, -86 + sway * 6],
	];
	horn(pen, line, [13, 10, 5], colour);
	// The tufts sway with the tail's end, so they stay attached to it.
	for (const lean of [-14, 0, 12])
		stroke(
			pen,
			[
				[-70, -82 + sway * 6],
				[-70 + lean * 0.6, -94 + sway * 6],
				[-66 + lean, -106 + sway * 7],
			],
			[7, 8, 1],
			"#8c2417",
			5,
		);
}

/** A thunder scroll, as on old bronze. */
function scroll(pen: Pen, x: number, y: number, size: number) {
	// Size scales the points but not the stroke widths, so a large scroll looks finer. The gilt is
	// partly transparent and lets the hide show through.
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
		fade(bronze.gilt, 0.75),
		8,
	);
}

/** A crouching body that rises to the shoulders, with the flanges of a cast vessel along its back. */
function trunk(pen: Pen, [colour, shade, light]: Dye) {
	// The flanges go down before the body, which covers their lower corners and leaves the points
	// standing out along its back.
	for (const [x, y] of [
		[-50, -66],
		[-36, -80],
		[-20, -92],
		[-2, -101],
	] as const) {
		trace(pen, [
			[x - 9, y + 12],
			[x - 17, y - 12],
			[x + 10, y + 4],
		]);
		inked(pen, bronze.gilt, 1.4, figureInk);
	}
	shape(
		pen,
		points(
			"-60,-38 -54,-62 -30,-84 4,-102 36,-98 52,-70 44,-34 4,-24 -32,-30 -52,-24",
		),
		downward(pen, -102, -24, [light, colour, shade]),
		2,
	);
	for (const [x, y, size] of [
		[-16, -68, 1.2],
		[-14, -42, 0.9],
	] as const)
		scroll(pen, x, y, size);
}

/** A thick leg on a paw with four claws. */
function paw(pen: Pen, x: number, colour: string) {
	// The hip is set from x as well, so a caller that adds a step moves the entire leg, unlike
	// `legs`, where the hip stays still.
	limb(
		pen,
		[
			[x - 4, -46],
			[x + 3, -26],
			[x, -8],
		],
		21,
		colour,
	);
	shape(
		pen,
		[
			[x - 13, -2],
			[x - 11, -13],
			[x + 4, -16],
			[x + 17, -9],
			[x + 18, -1],
		],
		colour,
		1.6,
	);
	for (const toe of [-8, 0, 8, 16])
		horn(
			pen,
			[
				[x + toe, -6],
				[x + toe + 3, -3],
				[x + toe + 4, 4],
			],
			[4.5, 4, 0.5],
			BONE,
		);
}

/** One half of the mask, the right one; the middle of the face is at 0. */
function halfMask(pen: Pen, drop: number, [colour, shade, light]: Dye) {
	// The corner of the jaw, the lip and the teeth.
	trace(
		pen,
		points("0,8 30,4 37,12").concat([
			[30, 24 + drop],
			[14, 31 + drop],
			[0, 32 + drop],
		]),
	);
	filled(pen, downward(pen, 6, 30 + drop, ["#2a0806", "#7d1a10"]));
	// `drop` lowers the jaw while its corner at 38,8 stays fixed, which opens the mouth. The edge
	// reaches to x -2 so that the mirrored halves overlap in the middle without a gap.
	shape(
		pen,
		[
			[-2, 27 + drop],
			[16, 26 + drop],
			[29, 17 + drop],
			[38, 8],
			[38, 22 + drop * 0.8],
			[22, 38 + drop],
			[-2, 41 + drop],
		],
		downward(pen, 10, 40 + drop, [colour, shade]),
		1.6,
	);
	// The sign of `length` sets the direction: negative points up from the lower jaw, positive
	// down from the upper lip. Lower fangs add `drop` to y and travel with the jaw; upper ones
	// stay put.
	const fang = (x: number, y: number, half: number, length: number) => {
		trace(pen, [
			[x - half, y],
			[x + half, y],
			[x + half * 0.2, y + length],
		]);
		inked(pen, BONE, 1.1, figureInk);
	};
	fang(7, 28 + drop, 3, -8);
	fang(17, 26 + drop, 4, -15);
	fang(4, 9, 3.4, 8);
	fang(12, 10, 3.4, 9);
	fang(32, 8, 3, 8);
	fang(23, 9, 5, 21);
	shape(
		pen,
		points("38,-20 52,-32 68,-34 60,-18 44,-6"),
		downward(pen, -34, -6, [light, shade]),
		1.6,
	);
	horn(
		pen,
		points("17,-34 34,-50 58,-48 70,-62 64,-84"),
		[17, 16, 1],
		bronze.gilt,
	);
	for (const rib of [
		"24,-48 31,-36",
		"36,-56 39,-42",
		"50,-57 53,-43",
		"59,-61 68,-50",
	])
		stroke(pen, points(rib), [1, 2, 1], fade(figureInk, 0.6), 3);
	// The face plate comes after the upper fangs and the horn to hide their roots. Its path is
	// left open along x = 0, so no ink line runs down the middle where the halves meet.
	trace(
		pen,
		curve(points("0,-46 18,-42 34,-32 45,-14 42,4 32,12 18,13 8,10 0,13"), 6),
		false,
	);
	inked(pen, downward(pen, -46, 13, [light, colour, shade]), 2);
	// Thunder scrolls on the forehead and the cheek.
	for (const line of [
		"7,-38 22,-35 22,-27 12,-28 13,-32",
		"40,-8 38,5 27,6 27,-1 33,-1",
	])
		stroke(pen, points(line), [1.6, 2.6, 1.2], fade(bronze.gilt, 0.8), 6);
	// An eye that glows below a heavy brow.
	pen.fillStyle = outward(pen, 20, -9, 17, [
		fade("#ff7a1c", 0.85),
		fade("#ff7a1c", 0),
	]);
	// This square just encloses the glow, centred at 20,-9 with radius 17. The gradient fades to
	// full transparency at that radius, so the corners stay invisible.
	pen.fillRect(3, -26, 34, 34);
	shape(pen, points("9,-6 18,-15 31,-15 27,-5 17,-2"), "#ffd23c", 1.8);
	stroke(pen, points("21,-15 20,-9 20,-3"), [1, 4, 1], "#4a0d06", 4);
	trace(pen, points("5,-9 8,-17 24,-23 43,-31 39,-17 22,-14"));
	inked(pen, downward(pen, -31, -9, ["#f3d58c", "#9a6a2c"]), 1.6);
	stroke(pen, points("4,5 11,6 13,0 7,-1"), [2.4, 4, 1.4], figureInk, 5);
}

/** The face that stares from old bronzes: two beasts in profile that meet at a ridge. `gape` runs from 0 to 1. */
function mask(pen: Pen, gape: number, dye: Dye) {
	// A side of -1 flips the drawing about x = 0. The hair on both sides is finished before either
	// half of the face, which then covers its roots.
	for (const side of [-1, 1]) {
		pen.save();
		pen.scale(side, 1);
		for (const [x, y] of [
			[52, -6],
			[56, 12],
			[50, 30],
			[38, 44],
		] as const)
			horn(
				pen,
				[
					[x * 0.5, y * 0.5],
					[x * 0.85, y * 0.7],
					[x * 1.12, y - 6],
				],
				[14, 14, 1],
				"#8c2417",
			);
		pen.restore();
	}
	for (const side of [-1, 1]) {
		pen.save();
		pen.scale(side, 1);
		halfMask(pen, 2 + gape * 12, dye);
		pen.restore();
	}
	// Uses the same 12 units of gape as the jaw, so the chin tuft keeps its place on it: 32 when
	// shut, 44 when wide open.
	const chin = 32 + gape * 12;
	trace(pen, [
		[-4, chin],
		[4, chin],
		[0, chin + 20],
	]);
	inked(pen, bronze.gilt, 1.4, figureInk);
	// The gilt ridge comes last because it covers the seam between the halves.
	trace(pen, points("0,-54 5,-44 3,-12 7,2 0,7 -7,2 -3,-12 -5,-44"));
	inked(pen, downward(pen, -54, 7, ["#f3d58c", "#9a6a2c"]), 1.6);
}

/** A monster from old bronzes, more mouth than body. */
export const devourer: Beast = (pen, pose, dye) => {
	const { thrust, recoil, sway } = pose;
	const [colour, shade, light] = dye;
	const step = stepOf(pose);
	pen.save();
	shadow(pen, 66);
	// The shadow stays behind on the ground while a lunge carries the rest 9 forward and 7 up;
	// recoil pushes it back by 5.
	pen.translate(thrust * 9 - recoil * 5, -thrust * 7);
	tail(pen, sway, dye);
	paw(pen, -20 + step, shade);
	paw(pen, 62 - step, shade);
	trunk(pen, dye);
	paw(pen, -52 - step, colour);
	shape(
		pen,
		points("-66,-36 -60,-58 -42,-64 -28,-50 -32,-30 -48,-20 -62,-24"),
		downward(pen, -64, -20, [light, colour]),
		1.8,
	);
	scroll(pen, -46, -42, 1.1);
	paw(pen, 12 + step, colour);
	// From here 0,0 is the middle of the face, as `mask` expects. Thrust is handed on as the gape,
	// so the mouth is widest at full lunge.
	pen.translate(34, -62 + sway * 1.2);
	mask(pen, thrust, dye);
	pen.restore();
};

/** Feathers fan out from a shoulder. */
function wing(pen: Pen, [x, y]: Point, { sway, thrust }: Pose, colour: string) {
	for (const [i, length] of [44, 54, 60, 56, 46].entries()) {
		// Feathers fan from 3.3 radians, backward and slightly up, to 4.38, almost upright. Sway
		// rocks the fan, and a full thrust turns it another 0.3 toward the vertical and beyond.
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
	pen.scale(1.35, 1.35);
	wing(pen, [16, -54], pose, dye[1]);
	tiger(pen, pose, dye);
	// `tiger` restores the pen after its own leap, so the same shift, 8 forward and 10 up at full
	// thrust, is applied again to keep the near wing on the shoulder. The dye colours the wings
	// alone, since `tiger` ignores it.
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
	// Phases alternate along each side and are opposite across the body, so three feet swing one
	// way while the other three swing back.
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
	// Applied after the legs, so the body and near wings rise and fall while the feet keep their
	// height.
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

const SCALES = { dark: "#2f3b44", plain: "#4a5d69", pale: "#9fb4bd" };
const BELLY = "#e3cd92";

/** From the tip of the tail along the ground and up to the neck. */
const SPINE = points(
	"-98,-84 -88,-44 -56,-22 -22,-30 -4,-60 -22,-90 -30,-120 -6,-142 20,-126",
);
const LENGTH = SPINE.length - 1;

/** A long body with crest, scales and belly plates. */
function serpent(pen: Pen, spine: readonly Point[], [crest]: Dye) {
	const steps = 9;
	const line = curve(spine, steps);
	// Indices past either end are clamped, so callers may ask for i - 3 or i + 2 without checking.
	const at = (i: number): Point =>
		line[Math.max(0, Math.min(line.length - 1, i))] ?? [0, 0];
	/** A point beside the spine, on its back (1) or its belly (-1). */
	const beside = (i: number, out: number): Point => {
		const [[x, y], [u, v]] = [at(i - 1), at(i + 1)];
		// The neighbours on both sides give the direction of the spine. If they coincide the
		// length is 0, and the fallback of 1 avoids dividing by it.
		const length = Math.hypot(u - x, v - y) || 1;
		const [px, py] = at(i);
		return [px + ((v - y) / length) * out, py - ((u - x) / length) * out];
	};
	// The half thickness grows from about 4.6 at the tail to 14 near the middle, then narrows to
	// about 10 at the neck. The inner minimum holds the neck's value steady over the last stretch.
	const half = (i: number) =>
		3 +
		11 *
			Math.sin(Math.min(1, (i / line.length) * 1.15 + 0.06) * Math.PI * 0.78);
	const ridge: Point[] = [];
	const under: Point[] = [];
	for (let i = 0; i < line.length; i++) {
		ridge.push(beside(i, half(i)));
		under.push(beside(i, -half(i)));
	}
	// Crest spikes are drawn before the body, so it hides their bases. The tip sits three steps
	// back, which makes them lean toward the tail.
	for (let i = 4; i < line.length - 3; i += 3) {
		trace(pen, [
			beside(i - 2, half(i) - 2),
			beside(i - 3, half(i) + 11),
			beside(i + 2, half(i) - 2),
		]);
		inked(pen, crest, 1.3, figureInk);
	}
	// Up the back and home along the belly gives one closed outline.
	trace(pen, [...ridge, ...under.reverse()]);
	inked(pen, SCALES.plain, 2.6, figureInk);
	// Belly plates span neighbouring points, from just inside the edge to 0.35 of the half
	// thickness. Scales go on odd steps alone, in two rows on the back's side.
	for (let i = 3; i < line.length - 1; i++) {
		trace(pen, [
			beside(i - 0, -half(i) + 1),
			beside(i + 1, -half(i) + 1),
			beside(i + 1, -half(i) * 0.35),
			beside(i, -half(i) * 0.35),
		]);
		inked(pen, BELLY, 0.7, fade(figureInk, 0.55));
		if (i % 2)
			for (const out of [0.05, 0.5])
				stroke(
					pen,
					[
						beside(i - 1, half(i) * (out + 0.34)),
						beside(i + 1, half(i) * (out + 0.16)),
						beside(i - 1, half(i) * out),
					],
					[0.8, 1.7, 0.8],
					SCALES.pale,
					4,
				);
	}
	tuft(pen, at(0), crest);
}

/** Long hair at the end of the tail: its locks swell, then meet in one point that the wind bends. */
function tuft(pen: Pen, [x, y]: Point, colour: string) {
	// Short outer locks come first and the longest, in the middle, last, so it lies on top.
	for (const [aside, length] of [
		[-11, 27],
		[10, 25],
		[-7, 39],
		[6, 36],
		[-1, 50],
	] as const)
		horn(
			pen,
			[
				[x + 2, y + 9],
				[x + aside, y - length * 0.3],
				[x + aside * 0.7 + 2, y - length * 0.66],
				[x + aside * 0.5 - 9, y - length],
			],
			[6, 11, 0.6],
			colour,
		);
}

/** A leg with four claws; `reach` moves its foot. */
function talon(pen: Pen, [x, y]: Point, [across, down]: Point) {
	limb(
		pen,
		[
			[x, y],
			[x + across * 0.2 + 9, y + down * 0.5],
			[x + across, y + down],
		],
		11,
		SCALES.plain,
	);
	for (const toe of [-8, -1, 6, 13])
		horn(
			pen,
			[
				[x + across + toe * 0.4, y + down],
				[x + across + toe, y + down + 5],
				[x + across + toe * 1.3 + 2, y + down + 12],
			],
			[4.4, 3.6, 0.6],
			BONE,
		);
}

/** Its neck is at 0; `gape` runs from 0 to 1. */
export function drawDragonHead(
	pen: Pen,
	{ sway, thrust: gape }: Pose,
	[crest]: Dye,
) {
	for (const [y, length] of [
		[-20, 30],
		[-12, 40],
		[-2, 44],
		[8, 38],
		[16, 26],
	] as const)
		horn(
			pen,
			[
				[4, y * 0.8],
				[-14, y - 5],
				[-length, y + 8 + sway * 3],
			],
			[12, 11, 1],
			crest,
		);
	// Antlers, as only dragons of the East bear them.
	for (const x of [-5, 4]) {
		horn(
			pen,
			[
				[x, -20],
				[x - 8, -36],
				[x - 22, -50],
			],
			[5.5, 5, 1.4],
			bronze.gilt,
		);
		horn(
			pen,
			[
				[x - 8, -35],
				[x - 4, -44],
				[x - 6, -52],
			],
			[4, 3.4, 0.8],
			bronze.gilt,
		);
	}
	// The jaw's back edge stays fixed while its front takes the full drop, so it swings as if
	// hinged: gape 1 lowers the front by 12, gape 0 by 2.
	const drop = 2 + gape * 10;
	shape(pen, points("0,0 36,-4 32,12 6,14"), "#7d1d12", 1.2);
	shape(
		pen,
		[
			[-6, 4],
			[10, 7 + drop * 0.5],
			[28, 5 + drop],
			[36, 2 + drop],
			[33, 10 + drop],
			[14, 15 + drop * 0.8],
			[-6, 15],
		],
		SCALES.dark,
		1.8,
	);
	for (const x of [2, 11, 20])
		horn(
			pen,
			[
				[x, 13 + drop * 0.8],
				[x - 4, 22 + drop],
				[x - 12, 31 + drop + sway * 2],
			],
			[5, 5, 0.8],
			crest,
		);
	// The skull follows the mane, antlers and jaw to cover their roots; the upper teeth are added
	// after it.
	shape(
		pen,
		points(
			"-14,-6 -10,-22 4,-28 15,-22 22,-13 32,-18 42,-16 45,-7 38,-1 24,0 10,5 -8,12",
		),
		downward(pen, -28, 8, [SCALES.pale, SCALES.plain, SCALES.dark]),
		1.9,
	);
	for (const [x, length] of [
		[14, 6],
		[23, 5],
		[35, 9],
	] as const) {
		trace(pen, [
			[x - 3, 0],
			[x + 3, 0],
			[x + 1, length],
		]);
		inked(pen, BONE, 1, figureInk);
	}
	ball(pen, 38, -11, 1.8, figureInk);
	ball(pen, 9, -14, 4.6, "#ffd84d");
	stroke(pen, points("10,-18 11,-14 10,-10"), [0.8, 2.4, 0.8], figureInk, 3);
	horn(pen, points("18,-17 6,-23 -8,-20"), [2, 7, 1.4], crest);
	// Sway counts more toward the tip, 2, then 4, then 5, so the whiskers whip while their roots
	// stay still.
	for (const [lift, reach] of [
		[-12, 14],
		[4, 18],
	] as const)
		horn(
			pen,
			[
				[42, -9],
				[52, -4 + lift + sway * 2],
				[42 + reach, -14 + lift + sway * 4],
				[38 + reach, -26 + lift + sway * 5],
			],
			[2.4, 2.2, 0.4],
			bronze.gilt,
		);
}

function breath(pen: Pen, thrust: number) {
	// Flames are laid from longest to shortest, leaving the pale core on top. Thrust stretches the
	// tip: the red one reaches x 64 at 0.5 and 82 at 1.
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

/** The long dragon of the East; its head strikes forward while the tail holds the ground. */
export const dragon: Beast = (pen, pose, dye) => {
	const { sway, thrust, recoil } = pose;
	const spine = SPINE.map(([x, y], i): Point => {
		// The share is 0 at the tail and 1 at the neck, so a full thrust moves the neck 26 forward
		// and 14 down but adds nothing at the tail. The small wave still reaches every joint.
		const share = i / LENGTH;
		const wave = Math.sin(i * 1.4 + sway * 1.1) * 3;
		return [
			x + share * (thrust * 26 - recoil * 12) + wave,
			y + share * thrust * 14 + wave * 0.6,
		];
	});
	const joint = (i: number) => spine[i] ?? [0, 0];
	pen.save();
	pen.translate(4, 0);
	pen.scale(0.9, 0.9);
	pen.save();
	pen.translate(-34, 0);
	shadow(pen, 70);
	pen.restore();
	// These two far legs precede the body and the near pair follows it. They hang on joints of the
	// moved spine, so they travel with the strike.
	talon(pen, joint(3), [14, 20]);
	talon(pen, joint(7), [34, 16]);
	serpent(pen, spine, dye);
	talon(pen, joint(2), [-4, 14]);
	talon(pen, joint(6), [36, 26]);
	pen.save();
	// The last joint is the neck, where `drawDragonHead` has its origin. The breath is drawn in
	// this same turned frame, so it leaves the mouth at the head's angle.
	pen.translate(...joint(LENGTH));
	pen.rotate(0.1 + thrust * 0.2);
	drawDragonHead(pen, pose, dye);
	if (thrust > 0.35) breath(pen, thrust);
	pen.restore();
	pen.restore();
};

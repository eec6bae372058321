import {
	downward,
	type Fill,
	filled,
	inked,
	mix,
	type Pen,
	type Point,
	points,
	stroke,
	traceCircle,
	traceOval,
	traceSoft,
} from "../brush";
import { figureInk } from "../palette";
import { lamellar } from "../portrait/sitter";
import { shape } from "./limbs";
import type { Dye } from "./troop";

const MANE = "#2a1a13";
const HOOF = "#241612";
const GOLD = "#e8c06a";
const LEATHER = ["#8a5a35", "#4f2f1b"] as const;

const HIND: readonly Point[] = [
	[-84, -122],
	[-48, -116],
	[-42, -92],
	[-52, -70],
	[-53, -56],
	[-48, -34],
	[-48, -13],
	[-61, -13],
	[-62, -36],
	[-70, -56],
	[-72, -72],
	[-86, -94],
];
const FORE: readonly Point[] = [
	[38, -104],
	[70, -106],
	[67, -80],
	[60, -60],
	[61, -46],
	[57, -28],
	[58, -13],
	[45, -13],
	[47, -30],
	[45, -48],
	[46, -62],
	[40, -82],
];

const BODY: readonly Point[] = [
	[-80, -134],
	[-62, -149],
	[-30, -147],
	[2, -141],
	[32, -149],
	[58, -150],
	[74, -126],
	[70, -100],
	[48, -86],
	[16, -82],
	[-18, -88],
	[-50, -84],
	[-80, -98],
	[-88, -116],
];
const NECK: readonly Point[] = [
	[28, -146],
	[48, -176],
	[66, -202],
	[86, -219],
	[104, -214],
	[120, -192],
	[138, -170],
	[137, -157],
	[124, -153],
	[108, -161],
	[95, -170],
	[88, -156],
	[82, -134],
	[73, -108],
	[50, -104],
];
/** Where haunch and shoulder show under the coat. */
const MUSCLES: readonly (readonly Point[])[] = [
	[
		[-48, -128],
		[-40, -108],
		[-48, -88],
	],
	[
		[40, -128],
		[50, -108],
		[44, -90],
	],
];

const moved = (points: readonly Point[], by: number): Point[] =>
	points.map(([x, y]) => [x + by, y]);

/** Parts of one coat: an ink line runs round them all, but not between them. */
function coatOf(pen: Pen, parts: readonly (readonly Point[])[], fill: Fill) {
	pen.strokeStyle = figureInk;
	pen.lineWidth = 4.4;
	for (const part of parts) {
		traceSoft(pen, part, 6);
		pen.stroke();
	}
	pen.fillStyle = fill;
	for (const part of parts) {
		traceSoft(pen, part, 6);
		pen.fill();
	}
}

function drawHoof(pen: Pen, x: number) {
	shape(
		pen,
		[
			[x - 8, -14],
			[x + 6, -14],
			[x + 11, -1],
			[x - 9, 0],
		],
		HOOF,
		1.6,
	);
}

const NECK_PLATES = points(
	"30,-148 46,-178 62,-200 84,-176 90,-160 82,-132 76,-98 52,-88 32,-100",
);
const HAUNCH_PLATES = points(
	"-90,-140 -66,-156 -36,-150 -40,-104 -44,-80 -84,-82 -95,-112",
);
const plates = {
	steel: ["#8fa0a8", "#5a6a73", "#e0e8ea"],
	gilt: ["#d3a04c", "#8e6127", "#f8e3a4"],
} as const;

/** The better the horse, the richer its harness: none, a saddle, tassels, armour for neck and face, and gilt armour all over. */
function drawHarness(pen: Pen, dye: Dye, grade: number) {
	const metal = grade > 4 ? plates.gilt : plates.steel;
	if (grade > 4) lamellar(pen, HAUNCH_PLATES, metal, 6);
	if (grade > 3) lamellar(pen, NECK_PLATES, metal, 9);
	if (grade > 1) drawSaddle(pen, dye);
	if (grade < 3) return;
	for (const [x, y] of [
		[30, -112],
		[48, -106],
		[66, -112],
	] as const) {
		stroke(
			pen,
			[
				[x, y],
				[x + 1, y + 14],
				[x, y + 30],
			],
			[4, 13, 7],
			figureInk,
		);
		stroke(
			pen,
			[
				[x, y + 1],
				[x + 1, y + 14],
				[x, y + 28],
			],
			[2, 9, 4],
			"#c63c28",
		);
		traceCircle(pen, x, y, 4.6);
		inked(pen, GOLD, 1.4);
	}
}

/** A plume between the ears and a plate over the face. */
function drawHeadArmour(pen: Pen, grade: number) {
	shape(
		pen,
		points("99,-219 108,-214 123,-193 138,-172 131,-165 120,-183 109,-203"),
		downward(pen, -216, -168, grade > 4 ? plates.gilt : plates.steel),
		2,
	);
	const plume = points("92,-226 84,-250 62,-262 44,-252");
	stroke(pen, plume, [6, 22, 2], figureInk);
	stroke(pen, plume, [3, 17, 1], grade > 4 ? "#c63c28" : "#e4dac4");
}

/** A horse as its owner admires it, large and at rest, its feet on 0; `sway` (-1 to 1) moves its tail. */
export function drawSteed(
	pen: Pen,
	coat: string,
	dye: Dye,
	sway: number,
	grade = 2,
) {
	const shade = mix(coat, "#1d0f0a", 0.38);
	const light = mix(coat, "#fff0d8", 0.32);
	coatOf(pen, [moved(HIND, 25), moved(FORE, -21)], shade);
	for (const x of [-30, 31]) drawHoof(pen, x);
	drawTail(pen, sway);
	const fill = downward(pen, -220, -10, [light, coat, coat, shade]);
	coatOf(pen, [BODY, HIND, FORE, NECK], fill);
	for (const x of [-54, 52]) drawHoof(pen, x);
	for (const muscle of MUSCLES) stroke(pen, muscle, [0.6, 2.4, 0.6], shade);
	drawHarness(pen, dye, grade);
	drawHead(pen, coat, shade, dye);
	if (grade > 3) drawHeadArmour(pen, grade);
}

function drawTail(pen: Pen, sway: number) {
	const hair = (shift: number, width: number, colour: string) =>
		stroke(
			pen,
			[
				[-82, -136],
				[-110 - shift, -132],
				[-116 - shift - 5 * sway, -84],
				[-104 - shift - 12 * sway, -30],
			],
			[5, width, 2],
			colour,
		);
	hair(0, 26, MANE);
	hair(2, 5, mix(MANE, "#b98a5e", 0.35));
}

function drawSaddle(pen: Pen, [dark, deep, pale]: Dye) {
	const strap: readonly Point[] = [
		[18, -118],
		[48, -108],
		[73, -118],
	];
	stroke(pen, strap, [5, 6, 5], figureInk);
	stroke(pen, strap, [2.5, 3.5, 2.5], pale);
	const cloth: readonly Point[] = [
		[-36, -149],
		[-8, -143],
		[20, -147],
		[26, -118],
		[18, -92],
		[-8, -86],
		[-34, -92],
		[-42, -120],
	];
	shape(pen, cloth, downward(pen, -150, -86, [dark, deep]), 2);
	stroke(
		pen,
		[
			[-37, -98],
			[-8, -93],
			[17, -99],
		],
		[2.5, 3.5, 2.5],
		GOLD,
	);
	shape(
		pen,
		[
			[-34, -160],
			[-24, -150],
			[-4, -148],
			[10, -154],
			[18, -164],
			[20, -146],
			[8, -136],
			[-22, -136],
			[-34, -144],
		],
		downward(pen, -164, -136, LEATHER),
		2,
	);
}

/** Ears, mane, face and bridle. */
function drawHead(pen: Pen, coat: string, shade: string, [dark]: Dye) {
	shape(
		pen,
		[
			[92, -214],
			[98, -238],
			[105, -212],
		],
		shade,
		1.8,
	);
	shape(
		pen,
		[
			[84, -214],
			[84, -240],
			[97, -216],
		],
		coat,
		1.8,
	);
	const mane = (width: number, shift: number, colour: string) =>
		stroke(
			pen,
			[
				[90, -222],
				[64 + shift, -206],
				[44 + shift, -176],
				[28 + shift, -142],
			],
			[5, width, 3],
			colour,
		);
	mane(24, 0, MANE);
	mane(4, -2, mix(MANE, "#b98a5e", 0.35));
	stroke(
		pen,
		[
			[88, -224],
			[98, -216],
			[102, -204],
		],
		[4, 9, 1],
		MANE,
	);
	// A paler rim, so that dark horses have eyes too.
	traceOval(pen, 108, -191, 7.4, 5.8, 0.5);
	filled(pen, mix(coat, "#fff0d8", 0.3));
	traceOval(pen, 108, -191, 5.4, 4.2, 0.5);
	filled(pen, figureInk);
	traceCircle(pen, 109.6, -192.6, 1.5);
	filled(pen, "#fff6df");
	stroke(pen, points("100,-194 107,-198 115,-190"), [0.6, 2.2, 0.6], shade);
	traceCircle(pen, 132, -164, 1.8);
	filled(pen, figureInk);
	for (const [width, colour] of [
		[5, figureInk],
		[3, dark],
	] as const) {
		const band: readonly [number, number, number] = [width, width, width];
		stroke(
			pen,
			[
				[97, -217],
				[101, -190],
				[113, -160],
			],
			band,
			colour,
		);
		stroke(
			pen,
			[
				[124, -188],
				[119, -172],
				[111, -160],
			],
			band,
			colour,
		);
		stroke(
			pen,
			[
				[113, -161],
				[78, -142],
				[20, -150],
			],
			band,
			colour,
		);
	}
	traceCircle(pen, 113, -161, 3.4);
	filled(pen, GOLD);
}

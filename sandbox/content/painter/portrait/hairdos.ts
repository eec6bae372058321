import {
	fade,
	filled,
	inked,
	lerp,
	type Pen,
	type Point,
	points,
	stroke,
	traceCircle,
} from "../brush";
import { figureInk } from "../palette";
import { gilt, gold, hairMass, type Sitter, shape } from "./sitter";

export function longHair(sitter: Sitter) {
	hairMass(
		sitter,
		"-44,-30 -50,16 -44,70 -58,118 -10,96 20,96 46,116 42,60 44,10 38,-34 0,-58",
		9,
		(_, i) => {
			const x = -46 + i * 11;
			return [
				[x * 0.8, -10],
				[x, 40],
				[x * 1.08, 96],
			];
		},
	);
}

/** The hair that falls over a lady's brow and cheeks. */
const FRINGES: Readonly<Record<Sitter["traits"]["fringe"], readonly string[]>> =
	{
		none: [],
		straight: ["-30,-22 -26,-42 4,-52 28,-42 33,-22 24,-23 4,-24 -18,-23"],
		swept: ["22,-44 8,-29 -12,-21 -30,-12 -36,-26 -22,-46 4,-54"],
		locks: [
			"-30,-20 -29,14 -22,48 -28,84 -31,48 -38,12",
			"32,-18 31,14 28,46 35,78 34,44 38,10",
		],
	};

function partedHair(sitter: Sitter) {
	const { pen, traits } = sitter;
	hairMass(
		sitter,
		"-38,16 -42,-16 -36,-44 -16,-60 6,-62 26,-54 36,-36 36,4 32,-14 22,-34 8,-42 -10,-36 -26,-20 -32,2",
		7,
		(share) => [
			[lerp(-36, 34, share), -12],
			[lerp(-28, 26, share), -42],
			[lerp(-2, 6, share), -60],
		],
	);
	for (const lock of FRINGES[traits.fringe])
		shape(pen, points(lock), traits.hair, 0.8);
}

/** Gilt pins to both sides, with beads that hang from their ends. */
function hairpins(pen: Pen, y: number, reach: number) {
	for (const side of [-1, 1]) {
		const end = side * reach + 3;
		stroke(
			pen,
			[
				[side * 20 + 3, y],
				[end, y - 8],
			],
			[2, 3.2, 1],
			gilt[0],
			4,
		);
		stroke(
			pen,
			[
				[end, y - 8],
				[end, y + 14],
			],
			[1.5, 1.5, 1.5],
			"#7a4b28",
			1,
		);
		for (let i = 0; i < 3; i++) {
			traceCircle(pen, end, y - 2 + i * 8, 2.6 - i * 0.3);
			inked(pen, i % 2 ? "#79b6a0" : "#d3452e", 0.7);
		}
	}
}

export function blossom(pen: Pen, x: number, y: number, petal: string) {
	for (let i = 0; i < 5; i++) {
		const angle = (i / 5) * Math.PI * 2;
		traceCircle(pen, x + Math.cos(angle) * 7, y + Math.sin(angle) * 7, 5);
		inked(pen, petal, 0.8);
	}
	traceCircle(pen, x, y, 4);
	filled(pen, gilt[0]);
}

export function twinBuns(sitter: Sitter) {
	const { pen } = sitter;
	partedHair(sitter);
	hairMass(
		sitter,
		"-12,-58 -32,-74 -30,-98 -6,-104 4,-88 14,-106 38,-98 40,-76 20,-58",
		6,
		(_, i) => [
			[-8 + i * 5, -60],
			[-16 + i * 8, -80],
			[-10 + i * 5, -98],
		],
	);
	hairpins(pen, -76, 50);
	blossom(pen, 4, -70, "#e7a09b");
}

export function highKnot(sitter: Sitter) {
	const { pen, trim } = sitter;
	partedHair(sitter);
	hairMass(
		sitter,
		"-16,-57 -25,-76 -14,-98 8,-108 30,-96 33,-74 22,-57",
		6,
		(share) => [
			[lerp(-14, 20, share), -60],
			[lerp(-20, 28, share), -84],
			[lerp(-2, 16, share), -104],
		],
	);
	stroke(pen, points("-18,-61 3,-66 24,-61"), [3, 5, 3], trim[0], 6);
	hairpins(pen, -80, 46);
	blossom(pen, -24, -52, "#f3d9d0");
}

export function hairLoops(sitter: Sitter) {
	const { pen, traits, hairLight } = sitter;
	for (const side of [-1, 1]) {
		const loop: readonly Point[] = [
			[4, -56],
			[4 + side * 30, -74],
			[4 + side * 38, -106],
			[4 + side * 18, -122],
			[4 + side * 6, -98],
			[4 + side * 4, -58],
		];
		stroke(pen, loop, [9, 13, 9], figureInk);
		stroke(pen, loop, [7, 10.4, 7], traits.hair);
		stroke(pen, loop, [0.5, 2, 0.5], fade(hairLight, 0.9));
	}
	partedHair(sitter);
	blossom(pen, 4, -60, "#e58f7e");
}

export function coronet(sitter: Sitter) {
	const { pen, traits, trim } = sitter;
	partedHair(sitter);
	shape(
		pen,
		points("-18,-57 -27,-78 -14,-102 6,-110 28,-100 36,-78 24,-57"),
		traits.hair,
		1.4,
	);
	shape(
		pen,
		points(
			"-30,-48 -40,-70 -22,-68 -18,-88 -6,-76 4,-104 14,-76 26,-88 30,-68 48,-70 36,-48 4,-56",
		),
		gold(pen, -104, -48),
		1.6,
	);
	for (const [x, y] of points("-18,-60 4,-68 26,-60")) {
		traceCircle(pen, x, y, 4);
		inked(pen, x === 4 ? "#c23a28" : trim[0], 1);
	}
	hairpins(pen, -58, 52);
}

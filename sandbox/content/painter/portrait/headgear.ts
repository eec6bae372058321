import {
	curve,
	downward,
	fade,
	filled,
	inked,
	lerp,
	mix,
	type Pen,
	type Point,
	points,
	stroke,
	traceCircle,
	traceOval,
	traceSoft,
} from "../brush";
import { cloth, figureInk } from "../palette";
import { coronet, hairLoops, highKnot, longHair, twinBuns } from "./hairdos";
import { gilt, gold, hairMass, type Sitter, shape, strands } from "./sitter";
import type { Hat } from "./traits";

interface Headgear {
	/** What the head and the body hide. */
	readonly behind?: (sitter: Sitter) => void;
	/** Colour of the cord that holds it; a beard falls over it. */
	readonly cord?: string;
	readonly front: (sitter: Sitter) => void;
}

function neckGuard({ pen, metal: [, shade] }: Sitter) {
	const guard = points("-40,-20 -46,20 -52,52 -30,66 30,66 46,50 42,16 38,-20");
	shape(pen, guard, shade);
	pen.save();
	traceSoft(pen, guard);
	pen.clip();
	pen.strokeStyle = fade(figureInk, 0.6);
	pen.lineWidth = 1;
	pen.beginPath();
	for (let y = 0; y < 70; y += 9) {
		pen.moveTo(-60, y);
		pen.quadraticCurveTo(0, y + 10, 60, y);
	}
	for (let x = -56; x < 60; x += 7) {
		pen.moveTo(x, -10);
		pen.lineTo(x * 1.06, 70);
	}
	pen.stroke();
	pen.restore();
}

function plume({ pen, dice, traits }: Sitter) {
	const tones = cloth[traits.plume];
	for (let i = 0; i < 12; i++) {
		const sway = dice.between(-14, 14);
		stroke(
			pen,
			[
				[0, -72],
				[-10 + sway * 0.6, -96 - dice.between(0, 10)],
				[-34 + sway, -92 + dice.between(-6, 18)],
				[-52 + sway * 1.4, -58 + dice.between(-10, 24)],
			],
			[3, 9, 1],
			tones[i % 3] ?? tones[0],
			7,
		);
	}
}

/** Two long pheasant feathers, banded up to their tips. */
function pheasantFeathers({ pen, traits }: Sitter) {
	const [colour, shade, light] = cloth[traits.plume];
	for (const side of [1, -1]) {
		const spine: readonly Point[] = [
			[side * 6, -70],
			[side * 28, -104],
			[side * 42, -142],
			[side * 26, -182],
		];
		stroke(pen, spine, [4, 13, 1.6], figureInk);
		stroke(pen, spine, [2.4, 10.6, 0.6], colour);
		const line = curve(spine, 8);
		for (let i = 3; i < line.length - 2; i += 2) {
			const [x, y] = line[i] ?? [0, 0];
			const [nextX, nextY] = line[i + 1] ?? [0, 0];
			const half = 4.4 * Math.sin((i / line.length) * Math.PI);
			const length = Math.hypot(nextX - x, nextY - y) || 1;
			const [across, along] = [
				((nextY - y) / length) * half,
				((nextX - x) / length) * half,
			];
			stroke(
				pen,
				[
					[x - across, y + along],
					[nextX, nextY],
					[x + across, y - along],
				],
				[0.8, 2, 0.8],
				shade,
				4,
			);
		}
		stroke(pen, spine, [0.6, 1.8, 0.4], light);
	}
}

function helmet({ pen, metal: [colour, shade, light] }: Sitter) {
	shape(
		pen,
		points(
			"-41,-16 -42,-40 -28,-64 0,-76 28,-64 41,-42 39,-18 26,-30 2,-34 -24,-29",
		),
		downward(pen, -76, -16, [light, colour, shade]),
		1.8,
	);
	for (const x of [-24, -12, 14, 26])
		stroke(
			pen,
			[
				[x, -30],
				[x * 0.8, -52],
				[x * 0.25, -73],
			],
			[0.4, 1.5, 0.4],
			fade(figureInk, 0.6),
			6,
		);
	stroke(
		pen,
		points("-20,-40 -15,-54 -4,-66"),
		[0.5, 5, 0.5],
		fade("#ffffff", 0.35),
		6,
	);
	shape(
		pen,
		points(
			"-43,-14 -42,-26 -22,-38 3,-43 27,-38 41,-26 41,-13 26,-26 2,-31 -23,-25",
		),
		gold(pen, -43, -13),
		1.6,
	);
	shape(
		pen,
		points("3,-56 -7,-44 -4,-32 3,-27 10,-32 13,-44"),
		downward(pen, -56, -27, [gilt[2], gilt[0]]),
	);
	traceOval(pen, 3, -41, 4, 5.5);
	inked(pen, "#c23a28", 1);
	shape(
		pen,
		points("-42,-16 -46,12 -42,36 -30,42 -26,26 -31,6 -33,-14"),
		downward(pen, -16, 42, [colour, shade]),
	);
	strands(pen, 4, 1.6, fade(figureInk, 0.7), (_, i) => [
		[-43, -4 + i * 10],
		[-36, -2 + i * 10],
		[-30, -5 + i * 10],
	]);
	shape(pen, points("40,-16 44,6 40,28 33,26 34,6 34,-14"), shade, 1.4);
	shape(pen, points("-5,-74 -7,-84 0,-92 7,-84 5,-74"), gilt[0], 1.4);
}

/** Combed up from the forehead, as men wear it under caps and crowns. */
function combedHair(sitter: Sitter) {
	hairMass(
		sitter,
		"-37,2 -40,-18 -36,-42 -18,-60 4,-64 24,-56 35,-38 35,-18 31,-24 24,-36 4,-40 -18,-36 -29,-22 -32,-6",
		8,
		(share) => [
			[lerp(-32, 32, share), lerp(-20, -24, share)],
			[lerp(-26, 24, share), -46],
			[lerp(-4, 6, share), -62],
		],
	);
}

function topknot(sitter: Sitter) {
	combedHair(sitter);
	shape(
		sitter.pen,
		points("-15,-58 -17,-76 0,-86 18,-76 17,-58"),
		sitter.traits.hair,
		1.4,
	);
}

function crown(sitter: Sitter) {
	const { pen, trim } = sitter;
	topknot(sitter);
	shape(
		pen,
		points(
			"-19,-57 -23,-72 -12,-70 -6,-88 2,-94 10,-88 15,-70 26,-72 21,-57 1,-53",
		),
		gold(pen, -94, -53),
		1.6,
	);
	traceCircle(pen, 2, -70, 4.6);
	inked(pen, trim[0], 1);
	stroke(
		pen,
		points("-42,-66 -20,-67 24,-66 46,-69"),
		[1.5, 3.4, 1.5],
		gilt[1],
		5,
	);
}

/** Ends of a cloth tied behind the head. */
function tails({ pen, trim: [colour, shade] }: Sitter) {
	for (let i = 0; i < 3; i++)
		stroke(
			pen,
			[
				[-38, -24],
				[-58, -18 + i * 6],
				[-70, 4 + i * 10],
				[-64, 30 + i * 8],
			],
			[3, 7, 1],
			i % 2 ? shade : colour,
			7,
		);
}

function browBand({ pen, trim: [colour] }: Sitter) {
	shape(
		pen,
		points(
			"-40,-18 -38,-32 -20,-42 4,-46 26,-41 36,-30 36,-17 24,-29 2,-33 -20,-29",
		),
		colour,
	);
}

function headband(sitter: Sitter) {
	topknot(sitter);
	browBand(sitter);
	tails(sitter);
	shape(
		sitter.pen,
		points("-16,-60 -18,-68 2,-72 19,-68 18,-60 2,-57"),
		sitter.trim[0],
		1.3,
	);
}

function wrap(sitter: Sitter) {
	const { pen } = sitter;
	const [colour, shade, light] = sitter.robe;
	combedHair(sitter);
	shape(
		pen,
		points(
			"-41,-16 -43,-40 -37,-78 -10,-94 24,-90 42,-64 38,-18 24,-32 2,-36 -22,-31",
		),
		downward(pen, -94, -20, [mix(colour, light, 0.5), colour, shade]),
		1.7,
	);
	strands(pen, 7, 2, fade(shade, 0.85), (_, i) => {
		const x = -32 + i * 11;
		return [
			[x, -30 + Math.abs(i - 3) * 1.5],
			[x * 0.96, -58],
			[x * 0.72 + 2, -88],
		];
	});
	jewelledBand(sitter);
}

/** Over the brow, with a jade in its middle. */
function jewelledBand({ pen, trim: [colour] }: Sitter) {
	const band = points("-42,-26 -20,-39 3,-43 25,-39 40,-27");
	stroke(pen, band, [4, 5, 4], colour, 7);
	shape(pen, points("3,-50 -6,-42 3,-34 12,-42"), "#dfeee0", 1.3);
}

/** Down both cheeks, tied under the chin. */
export function drawCord(pen: Pen, colour: string) {
	for (const side of ["-37,-10 -35,16 -20,44 3,58", "32,-10 31,16 20,44 3,58"])
		stroke(pen, points(side), [2, 2.4, 2], colour, 7);
	for (const end of ["3,58 -2,66 -4,76", "3,58 7,66 10,74"])
		stroke(pen, points(end), [2, 2.6, 1.6], colour, 5);
	traceOval(pen, 3, 58, 4.6, 3.6);
	inked(pen, colour, 1);
}

function officialCap(sitter: Sitter) {
	const { pen } = sitter;
	combedHair(sitter);
	shape(
		pen,
		points(
			"-40,-18 -41,-44 -34,-58 2,-64 34,-58 39,-44 37,-18 24,-32 2,-36 -22,-31",
		),
		"#2a211f",
		1.6,
	);
	shape(
		pen,
		points("-24,-56 -28,-92 -12,-106 22,-104 30,-60 2,-62"),
		"#352a27",
		1.6,
	);
	strands(pen, 5, 1.8, fade("#c79b55", 0.8), (_, i) => [
		[-18 + i * 11, -62],
		[-20 + i * 11.4, -84],
		[-14 + i * 9, -103],
	]);
	stroke(
		pen,
		points("-41,-30 -20,-42 3,-46 25,-42 39,-31"),
		[2, 3.4, 2],
		gilt[0],
		7,
	);
}

/** A cloth wound round the head, with its ends hanging down. */
function turban(sitter: Sitter) {
	const { pen, trim } = sitter;
	const [colour, shade, light] = trim;
	combedHair(sitter);
	tails(sitter);
	shape(
		pen,
		points(
			"-42,-16 -45,-42 -33,-68 -4,-79 27,-70 42,-45 39,-17 25,-29 2,-33 -22,-29",
		),
		downward(pen, -79, -16, [mix(colour, light, 0.5), colour, shade]),
		1.7,
	);
	strands(pen, 5, 2.2, fade(shade, 0.9), (_, i) => [
		[-43, -20 - i * 7],
		[-6, -44 - i * 8],
		[40, -24 - i * 9],
	]);
	strands(pen, 3, 2.2, fade(shade, 0.7), (_, i) => [
		[-38, -44 - i * 6],
		[4, -36 - i * 5],
		[41, -38 + i * 4],
	]);
}

function strawHat(sitter: Sitter) {
	const { pen } = sitter;
	combedHair(sitter);
	shape(
		pen,
		points("-88,-20 -44,-60 2,-92 46,-62 90,-24 44,-20 0,-24 -44,-18"),
		downward(pen, -92, -14, ["#f2dfa6", "#d2ac5f", "#94702f"]),
		1.8,
	);
	strands(pen, 13, 1.8, fade("#7a5a2a", 0.7), (share) => [
		[2, -88],
		[lerp(-40, 44, share), -52 - Math.sin(share * Math.PI) * 6],
		[lerp(-82, 84, share), -22],
	]);
}

function furHat(sitter: Sitter) {
	const { pen, dice, robe } = sitter;
	const [colour, shade, light] = robe;
	const tufts = ["#6f4e33", "#8a6546", "#553a26"] as const;
	combedHair(sitter);
	shape(
		pen,
		points("-36,-30 -38,-52 -20,-76 2,-86 24,-76 38,-52 36,-30 2,-40"),
		downward(pen, -86, -30, [mix(colour, light, 0.4), colour, shade]),
		1.7,
	);
	shape(
		pen,
		points(
			"-47,-10 -50,-34 -28,-52 3,-57 32,-52 48,-34 46,-10 40,10 34,-12 22,-29 2,-33 -20,-29 -31,-12 -38,16 -47,10",
		),
		tufts[0],
		1.6,
	);
	for (let i = 0; i < 34; i++) {
		const angle = lerp(Math.PI * 1.02, Math.PI * 1.98, (i % 17) / 16);
		const reach = i < 17 ? 41 : 47;
		const x = Math.cos(angle) * reach + 1;
		const y = Math.sin(angle) * (reach - 3) - 6;
		stroke(
			pen,
			[
				[x, y],
				[x + dice.between(-3, 3), y + 5],
				[x + dice.between(-5, 5), y + 10],
			],
			[1, 3, 0.4],
			dice.pick(tufts),
			3,
		);
	}
}

function plumage({ pen, trim }: Sitter) {
	for (let i = -2; i <= 2; i++) {
		const tip: Point = [i * 26 + 2, -132 + Math.abs(i) * 14];
		const middle: Point = [i * 19 + 2, -96 + Math.abs(i) * 5];
		const tone = i % 2 ? trim : cloth.white;
		stroke(pen, [[i * 8 + 2, -48], middle, tip], [5, 17, 2], figureInk, 7);
		stroke(pen, [[i * 8 + 2, -48], middle, tip], [3, 14, 1], tone[0], 7);
		stroke(pen, [[i * 8 + 2, -48], middle, tip], [1, 1.6, 0.4], tone[1], 7);
	}
}

function beadedBand(sitter: Sitter) {
	combedHair(sitter);
	browBand(sitter);
	for (let i = 0; i < 7; i++) {
		const share = i / 6;
		traceCircle(
			sitter.pen,
			lerp(-31, 32, share),
			-27 - Math.sin(share * Math.PI) * 12,
			3,
		);
		inked(sitter.pen, i % 2 ? "#d3452e" : gilt[2], 0.8);
	}
}

/** Two little knots, as children wear them. */
function hairTufts(sitter: Sitter) {
	const { pen, traits, trim } = sitter;
	for (const x of [-25, 27]) {
		traceOval(pen, x, -64, 15, 14);
		inked(pen, traits.hair, 1.4);
	}
	combedHair(sitter);
	for (const x of [-23, 25])
		stroke(
			pen,
			[
				[x - 9, -54],
				[x, -57],
				[x + 9, -54],
			],
			[3, 5, 3],
			trim[0],
			4,
		);
}

/** Fur around a helmet, from ear to ear and down the neck. */
function mane({ pen, dice, traits }: Sitter) {
	const tones = cloth[traits.plume];
	for (let i = 0; i < 46; i++) {
		const angle = lerp(-0.3, Math.PI + 0.3, (i % 23) / 22);
		const reach = (i < 23 ? 74 : 64) + dice.between(-5, 5);
		const [x, y] = [Math.cos(angle), -Math.sin(angle)];
		stroke(
			pen,
			[
				[x * 34, y * 40 - 26],
				[x * reach * 0.8, y * reach * 0.8 - 22],
				[x * reach, y * reach * 0.9 - 12 + Math.abs(x) * 22],
			],
			[8, 12, 1],
			tones[i % 3] ?? tones[0],
			6,
		);
	}
}

/** A lion bites the brow. */
function lionHelmet(sitter: Sitter) {
	const { pen } = sitter;
	const fur = gold(pen, -94, -24);
	helmet(sitter);
	for (const side of [-1, 1])
		shape(pen, points("20,-74 30,-94 42,-86 42,-64", side), fur, 1.6);
	shape(
		pen,
		points(
			"-41,-20 -44,-54 -30,-80 2,-88 34,-80 46,-54 42,-20 32,-38 18,-32 3,-26 -12,-32 -28,-38",
		),
		fur,
		1.8,
	);
	for (const side of [-1, 1]) {
		const at = (line: string) =>
			points(line, side).map(([x, y]) => [x + 2, y] as const);
		shape(pen, at("7,-53 16,-61 27,-62 20,-53"), "#fbf3e2", 1.2);
		traceCircle(pen, 2 + side * 15, -56.5, 2.6);
		filled(pen, figureInk);
		stroke(pen, at("4,-57 16,-67 34,-72"), [3, 7, 2], "#9c2f20", 6);
		stroke(pen, at("12,-43 22,-44 33,-50"), [0.6, 2, 0.6], gilt[1], 5);
		shape(pen, at("10,-32 18,-36 16,-19"), "#fbf3e2", 1.1);
	}
	shape(pen, points("-7,-46 2,-51 11,-46 7,-38 2,-35 -3,-38"), "#7c2018", 1.3);
}

/** A cloak drawn over the head, lined with a tiger's fur. */
function hoodBack({ pen, robe: [, shade] }: Sitter) {
	shape(
		pen,
		points("-46,-40 -58,20 -84,84 0,110 84,84 58,20 48,-40 0,-70"),
		shade,
	);
}

function hood(sitter: Sitter) {
	const { pen, robe } = sitter;
	const [colour, shade, light] = robe;
	const opening =
		"-39,50 -41,10 -39,-18 -27,-38 3,-47 29,-38 39,-18 38,10 36,50";
	combedHair(sitter);
	shape(
		pen,
		points(
			`${opening} 60,78 58,20 54,-34 34,-72 4,-92 -30,-76 -54,-36 -60,20 -64,78`,
		),
		downward(pen, -92, 80, [mix(colour, light, 0.4), colour, shade]),
		1.8,
	);
	strands(pen, 6, 2.4, fade(shade, 0.9), (share) => [
		[lerp(-50, 48, share), -20 - Math.sin(share * Math.PI) * 34],
		[lerp(-34, 36, share), -44 - Math.sin(share * Math.PI) * 26],
		[4, -88],
	]);
	const hem = points(opening);
	stroke(pen, hem, [13, 15, 13], figureInk, 8);
	stroke(pen, hem, [10, 12, 10], "#d99a45", 8);
	const line = curve(hem, 4);
	for (let i = 1; i < line.length - 1; i += 2) {
		const [x, y] = line[i] ?? [0, 0];
		stroke(
			pen,
			[
				[x * 0.9, y * 0.9],
				[x, y],
				[x * 1.1, y * 1.1 - 1],
			],
			[0.6, 3, 0.6],
			figureInk,
			3,
		);
	}
}

/** Two ends of silk that fall from the cap over the back. */
function silkTails({ pen, robe: [colour, shade] }: Sitter) {
	for (const side of [-1, 1])
		for (const [line, tone] of [
			[3, figureInk],
			[0, side < 0 ? colour : shade],
		] as const)
			stroke(
				pen,
				points("30,-46 52,-24 54,18 64,76", side),
				[8 + line, 12 + line, 16 + line],
				tone,
				8,
			);
}

/** The soft cap of a man of letters, folded up in front. */
function silkCap(sitter: Sitter) {
	const { pen } = sitter;
	const [colour, shade, light] = sitter.robe;
	const tones = [mix(colour, light, 0.6), colour, shade];
	combedHair(sitter);
	shape(
		pen,
		points("-36,-36 -42,-70 -37,-93 -14,-86 4,-84 22,-86 45,-93 48,-70 40,-36"),
		downward(pen, -94, -40, tones),
		1.7,
	);
	stroke(pen, points("4,-84 3,-66 3,-48"), [0.6, 2.4, 0.6], shade, 6);
	shape(
		pen,
		points(
			"-42,-16 -44,-52 -30,-62 3,-46 34,-62 45,-52 39,-17 24,-32 2,-36 -22,-31",
		),
		downward(pen, -62, -16, tones),
		1.7,
	);
	jewelledBand(sitter);
}

/** Stiff cloth over the knot, held by a wooden pin. */
function smallCap(sitter: Sitter) {
	const { pen, trim } = sitter;
	const [colour, shade, light] = trim;
	topknot(sitter);
	stroke(pen, points("-38,-66 2,-69 42,-73"), [3, 5.4, 3], figureInk, 4);
	stroke(pen, points("-37,-66 2,-69 41,-73"), [1.4, 3, 1.4], "#a9743f", 4);
	shape(
		pen,
		points("-22,-54 -25,-76 -16,-92 4,-96 24,-91 29,-74 25,-54 2,-50"),
		downward(pen, -96, -50, [mix(colour, light, 0.5), colour, shade]),
		1.7,
	);
	strands(pen, 3, 1.8, fade(shade, 0.9), (_, i) => [
		[-11 + i * 13, -58],
		[-13 + i * 15, -76],
		[-9 + i * 12, -92],
	]);
	stroke(pen, points("-23,-57 2,-53 26,-57"), [4, 5.4, 4], shade, 5);
}

/** A knot held by a pin, and a ribbon. */
function pinnedKnot(sitter: Sitter) {
	const { pen, trim } = sitter;
	topknot(sitter);
	stroke(pen, points("-32,-64 2,-68 36,-74"), [2.4, 4, 2.4], gilt[0], 4);
	stroke(pen, points("-17,-60 2,-56 19,-60"), [4, 6, 4], trim[0], 5);
}

const behindWoman = (front: Headgear["front"]): Headgear => ({
	behind: longHair,
	front,
});

export const headgear: Readonly<Record<Hat, Headgear>> = {
	"plumed helmet": {
		behind(sitter) {
			neckGuard(sitter);
			plume(sitter);
		},
		front: helmet,
	},
	"feathered helmet": {
		behind(sitter) {
			neckGuard(sitter);
			pheasantFeathers(sitter);
		},
		front: helmet,
	},
	"lion helmet": {
		behind(sitter) {
			neckGuard(sitter);
			mane(sitter);
		},
		front: lionHelmet,
	},
	"feathered crown": { behind: pheasantFeathers, front: crown },
	crown: { front: crown },
	headband: { front: headband },
	wrap: { front: wrap },
	"silk cap": { behind: silkTails, front: silkCap },
	"small cap": { front: smallCap },
	hood: { behind: hoodBack, front: hood },
	pin: { front: pinnedKnot },
	"loose hair": { behind: longHair, front: pinnedKnot },
	"official cap": { cord: "#2a211f", front: officialCap },
	turban: { front: turban },
	"straw hat": { cord: "#5a3d22", front: strawHat },
	"fur hat": { front: furHat },
	feathers: { behind: plumage, front: beadedBand },
	tufts: { front: hairTufts },
	buns: behindWoman(twinBuns),
	knot: behindWoman(highKnot),
	loops: behindWoman(hairLoops),
	coronet: behindWoman(coronet),
};

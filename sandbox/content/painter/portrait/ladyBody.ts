import {
	downward,
	fade,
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
import { cloth, figureInk } from "../palette";
import { band } from "./body";
import { blossom } from "./hairdos";
import { gilt, type Sitter, shape, strands } from "./sitter";
import type { Traits } from "./traits";

const TORSO = points(
	"-17,58 -44,72 -66,90 -78,140 -84,222 0,226 88,222 82,140 70,90 48,72 22,58",
);
const SILK = "#f6ecd4";
const WOOD = "#6b3b22";

/** A lady in a robe with wide sleeves, who holds something of her own. */
export function drawLadyBody(sitter: Sitter) {
	const { pen, traits, trim, skinShade } = sitter;
	const side = traits.mirrored ? -1 : 1;
	dress(sitter, TORSO);
	shape(
		pen,
		points("-12,26 -13,54 -19,66 2,100 23,66 17,54 17,26"),
		traits.skin,
		1.1,
	);
	shape(pen, points("-12,30 -12,48 4,56 16,48 16,30"), fade(skinShade, 0.6), 0);
	pen.save();
	pen.translate(2, 0);
	band(pen, points("-19,59 -13,78 2,98", side), SILK, 8);
	band(pen, points("-26,61 -19,82 -2,104", side), trim[0], 11);
	band(pen, points("19,59 12,80 -6,104 -30,140", side), SILK, 8);
	band(pen, points("26,61 19,84 0,109 -23,144", side), trim[0], 11);
	pen.restore();
	band(pen, points("-56,146 2,150 60,146"), trim[1], 18);
	stroke(pen, points("-56,146 2,150 60,146"), [2, 2, 2], gilt[0], 6);
	drawSleeve(sitter, 1);
	drawSleeve(sitter, -1);
	const thing = THINGS[traits.holds];
	if (!thing) return;
	pen.save();
	pen.translate(-8, 160);
	pen.rotate(-0.62);
	thing(pen);
	pen.restore();
	drawHand(sitter);
}

/** A piece of her robe, strewn with small flowers. */
function dress({ pen, dice, robe, trim }: Sitter, outline: readonly Point[]) {
	const [colour, shade, light] = robe;
	const tones = [mix(colour, light, 0.45), colour, shade];
	shape(pen, outline, downward(pen, 60, 230, tones), 1.5);
	pen.save();
	traceSoft(pen, outline);
	pen.clip();
	pen.fillStyle = fade(mix(trim[2], light, 0.3), 0.7);
	for (let i = 0; i < 42; i++) {
		const x = (i % 7) * 34 - 104 + dice.between(-8, 8);
		const y = Math.floor(i / 7) * 27 + 78 + dice.between(-7, 7);
		for (const [u, v] of points("0,-2.4 2.4,0 0,2.4 -2.4,0")) {
			traceCircle(pen, x + u, y + v, 1.5);
			pen.fill();
		}
	}
	pen.restore();
}

function drawSleeve(sitter: Sitter, side: number) {
	const { pen, robe, trim } = sitter;
	pen.save();
	pen.translate(2, 0);
	pen.scale(side, 1);
	dress(
		sitter,
		points(
			"50,75 70,90 85,132 101,186 104,226 50,230 6,226 3,196 5,160 28,160 52,156 50,116",
		),
	);
	strands(pen, 4, 2.2, fade(robe[1], 0.8), (_, i) => [
		[34 + i * 12, 168 - i * 5],
		[40 + i * 16, 194 - i * 4],
		[38 + i * 19, 218],
	]);
	band(pen, points("10,158 7,190 10,226"), trim[0], 13);
	pen.restore();
}

function drawHand({ pen, traits, skinShade }: Sitter) {
	shape(
		pen,
		points("-6,170 -19,164 -24,151 -17,143 -6,146 1,156"),
		traits.skin,
		1.1,
	);
	strands(pen, 3, 1.2, skinShade, (_, i) => [
		[-22 + i * 1.6, 150 + i * 4.6],
		[-16 + i * 2, 149 + i * 4.6],
		[-11 + i * 2, 151 + i * 4],
	]);
}

const rod = (pen: Pen, line: string, colour: string, width: number) =>
	band(pen, points(line), colour, width);

/** Each is drawn upright, with her hand at the origin. */
const THINGS: Readonly<Partial<Record<Traits["holds"], (pen: Pen) => void>>> = {
	fan: (pen) => {
		rod(pen, "0,14 0,-40", WOOD, 6);
		traceCircle(pen, 0, -64, 33);
		inked(pen, gilt[0], 1.3);
		traceCircle(pen, 0, -64, 30);
		inked(pen, SILK, 0.6);
		stroke(pen, points("-18,-46 -4,-62 16,-76"), [2.4, 1.6, 0.4], WOOD, 6);
		blossom(pen, 2, -68, "#e7a09b");
	},
	mirror: (pen) => {
		rod(pen, "0,14 0,-36", gilt[1], 8);
		traceCircle(pen, 0, -56, 26);
		inked(pen, gilt[0], 1.4);
		traceCircle(pen, 0, -56, 20);
		inked(pen, downward(pen, -76, -36, ["#f4f6ea", "#8fb3a8"]), 0.9);
	},
	flute: (pen) => {
		rod(pen, "0,40 0,-108", cloth.malachite[2], 9);
		for (let y = -88; y < -24; y += 12) {
			traceCircle(pen, 0, y, 1.6);
			inked(pen, figureInk, 0);
		}
	},
	scroll: (pen) => {
		for (const x of [-14, -7, 0, 7, 14])
			rod(pen, `${x},6 ${x},-78`, gilt[2], 9);
		for (const y of [-22, -60])
			rod(pen, `-18,${y} 18,${y}`, cloth.cinnabar[0], 5);
	},
	branch: (pen) => {
		rod(pen, "0,16 2,-40 -8,-76 0,-112", WOOD, 5.5);
		rod(pen, "2,-40 14,-58 16,-78", WOOD, 4.5);
		for (const [x, y] of points("0,-112 -12,-84 16,-78 -4,-52"))
			blossom(pen, x, y, "#f3c4c0");
	},
	sword: (pen) => {
		rod(pen, "0,60 0,-72", cloth.ink[1], 12);
		rod(pen, "0,-74 0,-108", cloth.cinnabar[1], 8);
		for (const line of ["-14,-73 14,-73", "-6,-40 6,-40", "-6,-110 6,-110"])
			rod(pen, line, gilt[0], 8);
	},
	lute: (pen) => {
		shape(
			pen,
			points("-5,-96 -12,-40 -32,6 -26,40 0,50 26,40 32,6 12,-40 5,-96"),
			downward(pen, -90, 50, [gilt[1], gilt[0], gilt[1]]),
		);
		for (const y of [-100, -110]) rod(pen, `-13,${y} 13,${y}`, WOOD, 5.5);
		traceOval(pen, 0, -106, 6, 15);
		inked(pen, WOOD, 1.1);
		rod(pen, "-12,28 12,28", WOOD, 7);
		strands(pen, 4, 1, SILK, (_, i) => [
			[i * 1.6 - 2.4, -92],
			[i * 5 - 7.5, 28],
		]);
	},
};

import {
	fade,
	filled,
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
import { type Sitter, shape } from "./sitter";

type Widths = readonly [number, number, number];
const mouth = 29;

const isYouth = ({ age }: Sitter["traits"]) => age < 0.05;

export function drawFace(sitter: Sitter) {
	const { pen, traits, skinShade } = sitter;
	const { skin } = traits;
	const jaw = traits.jaw - (isYouth(traits) ? 7 : 0);
	const outline: readonly Point[] = [
		...points("-2,-52 -25,-46 -35,-22 -35,2"),
		[-30 - jaw * 0.3, 24],
		[-15 - jaw * 0.3, 43],
		[3, 52 + jaw * 0.6],
		[15, 48 + jaw * 0.5],
		[27 + jaw * 0.4, 26],
		...points("31,8 29,-6 32,-20 26,-42"),
	];
	if (traits.hat !== "plumed helmet")
		shape(pen, points("-35,-8 -42,-10 -44,2 -40,14 -34,16 -32,4"), skin, 1.3);
	shape(pen, outline, skin, 1.7);
	pen.save();
	traceSoft(pen, outline);
	pen.clip();
	traceSoft(pen, points("-40,-30 -30,-10 -27,18 -10,40 10,56 -20,60 -44,30"));
	filled(pen, fade(skinShade, 0.5));
	pen.fillStyle = fade("#d9674a", 0.22);
	traceOval(pen, -12, 16, 11, 7);
	pen.fill();
	traceOval(pen, 23, 15, 7, 6);
	pen.fill();
	pen.restore();
	drawEye(sitter, -11, 10, -1);
	if (traits.eyepatch) drawEyepatch(pen);
	else drawEye(sitter, 19, 7.4, 1);
	drawBrows(sitter);
	stroke(
		pen,
		points("9,-6 12,5 16.5,13 12,17.5 7,16.5"),
		[0.4, 1.7, 0.8],
		figureInk,
		7,
	);
	stroke(
		pen,
		points("3,15 1.6,17.4 4.4,18.6"),
		[0.4, 1.2, 0.4],
		fade(figureInk, 0.6),
		4,
	);
	drawMouth(sitter);
	if (traits.age <= 0.7) return;
	stroke(
		pen,
		points("-5,14 -9,22 -8,30"),
		[0.2, 1, 0.2],
		fade(figureInk, 0.45),
		5,
	);
	stroke(pen, points("-30,3 -26,6"), [0.2, 0.9, 0.2], fade(figureInk, 0.4), 3);
}

/** `side` 1 is the eye farther from us; its outer corner rises with the trait. */
function drawEye(
	{ pen, traits }: Sitter,
	x: number,
	width: number,
	side: number,
) {
	const large = isYouth(traits);
	const y = -3;
	const tilt = traits.eye * 9 + 2;
	const open = large ? 6.2 : 4.8;
	const lid = y - open * 0.92 + traits.lids * (open + 1.6);
	const outer = y - tilt * 0.5;
	const inner = y + tilt * 0.25;
	const left: Point = [x - width, side < 0 ? outer : inner];
	const right: Point = [x + width, side < 0 ? inner : outer];
	pen.beginPath();
	pen.moveTo(...left);
	pen.quadraticCurveTo(x, y - open * 1.6, ...right);
	pen.quadraticCurveTo(x, y + 4.2, ...left);
	filled(pen, "#fbf3e2");
	pen.save();
	pen.clip();
	traceOval(pen, x + 2, y - 0.6, large ? 4.1 : 3.6, large ? 5 : 4.2);
	filled(pen, "#20120e");
	traceCircle(pen, x + 3.2, y - 2.2, 1.1);
	filled(pen, "#fff");
	if (traits.lids) {
		pen.fillStyle = traits.skin;
		pen.fillRect(x - width, y - open * 2, width * 2, lid - y + open * 2);
	}
	pen.restore();
	const lash = (reach: number, [u, v]: Point): Point => [
		u + reach,
		v - Math.abs(reach) / 2,
	];
	stroke(
		pen,
		[
			lash(side < 0 ? -3 : 0, left),
			[x - width * 0.3, lid],
			[x + width * 0.3, lid],
			lash(side > 0 ? 2 : 0, right),
		],
		[1.2, large ? 3.8 : 3.3, 1],
		figureInk,
		7,
	);
	stroke(
		pen,
		[
			[left[0] + 3, left[1] + 1.8],
			[x, y + 2.6],
			[right[0] - 2, right[1] + 1.5],
		],
		[0.3, 1, 0.3],
		fade(figureInk, 0.65),
		5,
	);
	if (large) return;
	stroke(
		pen,
		[
			[left[0] + 2, left[1] - 6],
			[x, y - open * 1.9],
			[right[0] - 1, right[1] - 5],
		],
		[0.2, 0.9, 0.2],
		fade(figureInk, 0.45),
		5,
	);
}

function drawEyepatch(pen: Pen) {
	stroke(
		pen,
		points("-36,-26 0,-17 20,-10 33,2"),
		[2.4, 2.4, 2.4],
		figureInk,
		6,
	);
	shape(pen, points("10,-11 20,-14 30,-9 28,4 19,9 11,3"), "#2a1c16", 1.2);
}

const browWidths: Readonly<Record<Sitter["traits"]["brow"], Widths>> = {
	sword: [1.4, 6, 1],
	silk: [2, 5, 1.6],
	bold: [4, 8, 2],
	fine: [0.8, 3, 0.8],
};

function drawBrows({ pen, traits }: Sitter) {
	const { hair } = traits;
	const stern = traits.kind === "warrior";
	const y = -15;
	const frown = stern ? 3.2 : 0.6;
	const [outer, middle, inner] =
		browWidths[isYouth(traits) ? "fine" : traits.brow];
	const colour = mix(hair, "#000000", traits.age > 0.9 ? 0.05 : 0.2);
	stroke(
		pen,
		[
			[-27, y - 2 - frown * 0.7],
			[-18, y - 5.5 - frown * 0.6],
			[-8, y - 3],
			[-1, y + frown],
		],
		[outer, middle, inner],
		colour,
	);
	stroke(
		pen,
		[
			[12, y + frown * 0.9],
			[18, y - 3],
			[24, y - 5 - frown * 0.4],
			[29, y - 2.5 - frown * 0.5],
		],
		[inner, middle * 0.86, outer],
		colour,
	);
	if (!stern) return;
	stroke(pen, points("4,-12 5,-7"), [0.3, 1.2, 0.3], fade(figureInk, 0.6), 3);
	stroke(pen, points("9,-12 9,-8"), [0.3, 1.1, 0.3], fade(figureInk, 0.5), 3);
}

function drawMouth({ pen, traits }: Sitter) {
	traceOval(pen, 9.5, mouth + 2.4, 6.5, 2.6);
	filled(pen, fade("#b8523c", 0.65));
	stroke(
		pen,
		points(
			traits.kind === "warrior" ? "-1,30 9,29 19,29.6" : "-1,28.4 9,29 19,28",
		),
		[0.5, 2, 0.5],
		figureInk,
		6,
	);
}

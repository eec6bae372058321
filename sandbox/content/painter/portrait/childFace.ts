import {
	fade,
	filled,
	type Pen,
	points,
	stroke,
	traceCircle,
	traceOval,
} from "../brush";
import { figureInk } from "../palette";
import { type Sitter, shape } from "./sitter";

function drawEye(pen: Pen, x: number) {
	traceOval(pen, x, 5, 5, 6.6);
	filled(pen, "#20120e");
	traceCircle(pen, x + 1.8, 2.4, 1.9);
	filled(pen, "#fff");
	stroke(
		pen,
		[
			[x - 8, 2],
			[x, -3.4],
			[x + 8, 2],
		],
		[0.8, 2.4, 0.8],
		figureInk,
		5,
	);
	stroke(
		pen,
		[
			[x - 6, -12],
			[x, -14.4],
			[x + 6, -12],
		],
		[0.8, 2.4, 0.8],
		fade(figureInk, 0.8),
		5,
	);
}

/** Round cheeks, and large eyes below the middle of the head. */
export function drawChildFace({ pen, traits: { skin } }: Sitter) {
	for (const side of [-1, 1])
		shape(
			pen,
			points("33,2 40,-1 43,7 40,17 33,18").map(([x, y]) => [x * side, y]),
			skin,
			1.3,
		);
	shape(
		pen,
		points(
			"0,-52 -25,-46 -35,-22 -37,4 -35,22 -21,38 0,43 21,38 35,22 37,4 35,-22 25,-46",
		),
		skin,
		1.7,
	);
	pen.fillStyle = fade("#e0664c", 0.34);
	for (const x of [-22, 25]) {
		traceOval(pen, x, 18, 8, 5.6);
		pen.fill();
	}
	drawEye(pen, -14);
	drawEye(pen, 17);
	stroke(pen, points("-1,15 1.5,16.6 4,15"), [0.5, 1.6, 0.5], figureInk, 4);
	stroke(pen, points("-6,24 1.5,29 9,24"), [0.6, 2.4, 0.6], "#8f3326", 6);
}

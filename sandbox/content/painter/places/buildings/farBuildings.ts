/*
 * Paints a distant city in flat front view. Towers are stacks of storeys and roofs, bastions carry
 * a tower each, and the wall sets three bastions along itself. The city paints its towers first
 * and the wall last, so that the wall hides their feet.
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
	trace,
	traceSoft,
} from "../../brush";
import { figureInk } from "../../palette";

/** Buildings on the horizon, seen from the front. All stand with their foot on y. */

const line = "#3b2a1c";

/**
 * The first numbers are shares of the width, the second are heights for a width of 80, so the roof
 * keeps its proportions: 22 high at 80, 44 at 160.
 */
function drawRoof(pen: Pen, x: number, y: number, width: number) {
	const eaves = points(
		"-0.66,0 -0.5,-4 -0.3,-14 -0.24,-22 0.24,-22 0.3,-14 0.5,-4 0.66,0 0.5,4 0,5 -0.5,4",
	).map(([u, v]): Point => [x + u * width, y + (v * width) / 80]);
	traceSoft(pen, eaves, 5);
	inked(
		pen,
		downward(pen, y - width * 0.27, y + 5, ["#2a5b51", "#5d9a86"]),
		1.3,
		figureInk,
	);
}

/** Red storeys under green roofs, each smaller than the one below. */
function drawFarTower(
	pen: Pen,
	x: number,
	y: number,
	width: number,
	storeys: number,
) {
	let [base, size] = [y, width];
	for (let i = 0; i < storeys; i++) {
		// Base climbs and size shrinks with each storey. From width 100 the wall is 24 high, the
		// next storey starts 45.92 further up and is 80 wide. It starts below the ridge of the
		// roof just painted and covers it.
		const [half, height] = [size * 0.4, size * 0.24];
		pen.beginPath();
		pen.rect(x - half, base - height, half * 2, height);
		inked(pen, "#a63a28", 1, figureInk);
		const panes = 6;
		pen.fillStyle = "#e6d5ae";
		for (let k = 0; k < panes; k++)
			pen.fillRect(
				x - half + (k + 0.18) * ((half * 2) / panes),
				base - height * 0.8,
				((half * 2) / panes) * 0.64,
				height * 0.6,
			);
		drawRoof(pen, x, base - height * 1.08, size);
		base -= height * 1.08 + size * 0.2;
		size *= 0.8;
	}
}

/** A bastion with its gate and a tower on top. */
function drawBastion(
	pen: Pen,
	x: number,
	y: number,
	width: number,
	height: number,
	storeys: number,
) {
	const half = width / 2;
	trace(pen, [
		[x - half, y],
		[x - half + width * 0.06, y - height],
		[x + half - width * 0.06, y - height],
		[x + half, y],
	]);
	inked(pen, downward(pen, y - height, y, ["#cdb488", "#a5885b"]), 1.4, line);
	const arch = width * 0.13;
	pen.beginPath();
	pen.moveTo(x - arch, y);
	pen.lineTo(x - arch, y - height * 0.42);
	// Runs over the top from the left side of the gate to the right.
	pen.arc(x, y - height * 0.42, arch, Math.PI, 0);
	pen.lineTo(x + arch, y);
	pen.closePath();
	filled(pen, "#2b1a14");
	drawFarTower(pen, x, y - height, width * 0.8, storeys);
}

/** A wall across the land from x to x + width, with gates. */
export function drawFarWall(
	pen: Pen,
	x: number,
	y: number,
	width: number,
	height: number,
) {
	pen.beginPath();
	pen.rect(x, y - height, width, height);
	inked(pen, downward(pen, y - height, y, ["#c9af80", "#a98c5f"]), 1.3, line);
	// Rounding to a whole count makes the battlements fill the wall evenly. Width 600 and height
	// 52 give 36, each 16.67 apart.
	const count = Math.round(width / (height * 0.32));
	const step = width / count;
	pen.beginPath();
	for (let i = 0; i < count; i++)
		pen.rect(
			x + (i + 0.14) * step,
			y - height * 1.2,
			step * 0.58,
			height * 0.2,
		);
	inked(pen, "#bfa476", 1, line);
	pen.beginPath();
	for (let i = 1; i < 5; i++) {
		pen.moveTo(x, y - height + (i * height) / 5);
		pen.lineTo(x + width, y - height + (i * height) / 5);
	}
	lined(pen, 0.7, fade(line, 0.4));
	const middle = x + width / 2;
	drawBastion(pen, middle - width * 0.29, y, height * 1.42, height * 1.13, 1);
	drawBastion(pen, middle, y, height * 2.8, height * 1.43, 2);
	drawBastion(pen, middle + width * 0.29, y, height * 1.42, height * 1.13, 1);
}

/** Roofs and a pagoda behind a wall. */
export function drawFarCity(pen: Pen, x: number, y: number, width: number) {
	// The order is the order of painting, so the large middle tower covers its neighbours. Its
	// foot, 74 up, is above the wall of 52 but behind the middle bastion, 52 * 1.43 = 74.36 high.
	for (const [share, size, storeys, up] of [
		[0.1, 90, 1, 46],
		[0.9, 96, 1, 44],
		[0.24, 84, 2, 50],
		[0.78, 60, 5, 40],
		[0.62, 110, 1, 56],
		[0.38, 120, 2, 60],
		[0.5, 150, 2, 74],
	] as const)
		drawFarTower(pen, x + width * share, y - up, size, storeys);
	drawFarWall(pen, x, y, width, 52);
}

/*
 * Paints the hall from back to front: the wall with its lattice panels in the upper 40 percent,
 * the floor below, then beam, columns and lanterns. A warm glow goes over everything last. All
 * places follow from the canvas size, apart from some fixed margins, line widths and the spacing
 * of the slabs.
 */
import {
	downward,
	fade,
	inked,
	lined,
	outward,
	type Pen,
	sideways,
	stroke,
	trace,
} from "../../brush";
import { glow } from "../../kit/shapes";
import { figureInk } from "../../palette";
import { drawPlain } from "../../treasures/treasure";

/** The inside of the trial tower: columns, lanterns, and a floor of stone slabs to stand on. */
export function drawTowerHall(pen: Pen, width: number, height: number) {
	const back = height * 0.4;
	pen.fillStyle = downward(pen, 0, back, ["#2a1813", "#5a2e20", "#7b4029"]);
	pen.fillRect(0, 0, width, back);
	const bays = 7;
	const bay = width / bays;
	for (let i = 0; i < bays; i++) {
		// The panel leaves 26 pixels free on either side for the columns, so a bay must be wider
		// than 52; a bay of 200 gets a panel of 148.
		const [x, y, w, h] = [i * bay + 26, back * 0.3, bay - 52, back * 0.62];
		pen.beginPath();
		pen.rect(x, y, w, h);
		inked(pen, downward(pen, y, y + h, ["#f3d9a0", "#d9a860"]), 2, figureInk);
		pen.beginPath();
		// Five bars each way cut the panel into 36 panes. They share one path and are stroked
		// together.
		for (let k = 1; k < 6; k++) {
			pen.moveTo(x + (k * w) / 6, y);
			pen.lineTo(x + (k * w) / 6, y + h);
			pen.moveTo(x, y + (k * h) / 6);
			pen.lineTo(x + w, y + (k * h) / 6);
		}
		lined(pen, 3, "#5a2c1c");
	}
	pen.fillStyle = downward(pen, back, height, [
		"#8d7a60",
		"#6d5a45",
		"#4a3b2e",
	]);
	pen.fillRect(0, back, width, height - back);
	drawSlabs(pen, width, height, back);
	pen.beginPath();
	pen.rect(0, back * 0.12, width, back * 0.12);
	inked(
		pen,
		downward(pen, 0, back * 0.24, ["#2f6b5c", "#1d463e"]),
		2,
		figureInk,
	);
	// One column more than bays, since both ends have one; the outermost are centred on the canvas
	// edges and half cut off.
	for (let i = 0; i <= bays; i++)
		drawColumn(pen, i * bay, back, height * 0.055);
	for (let i = 0; i < bays; i++)
		drawLantern(pen, (i + 0.5) * bay, back * 0.42, back * 0.3);
	pen.fillStyle = outward(pen, width / 2, height * 0.62, width * 0.6, [
		fade("#ffdf9a", 0.28),
		fade("#ffdf9a", 0),
	]);
	pen.fillRect(0, 0, width, height);
}

function drawSlabs(pen: Pen, width: number, height: number, back: number) {
	pen.lineWidth = 1.4;
	pen.strokeStyle = fade("#2b1a14", 0.4);
	pen.beginPath();
	for (let i = -16; i <= 16; i++) {
		pen.moveTo(width / 2 + i * 66, back);
		pen.lineTo(width / 2 + i * 150, height);
	}
	for (let i = 0; i < 9; i++) {
		// The power crowds the joints near the wall: the second lies 0.03 of the way down, the
		// last 0.83.
		const y = back + (height - back) * (i / 9) ** 1.6;
		pen.moveTo(0, y);
		pen.lineTo(width, y);
	}
	pen.stroke();
}

function drawColumn(pen: Pen, x: number, foot: number, radius: number) {
	pen.beginPath();
	// The shaft is radius wide in all, half of it on each side of x.
	pen.rect(x - radius / 2, 0, radius, foot);
	inked(
		pen,
		sideways(pen, x - radius / 2, x + radius / 2, [
			"#d2492f",
			"#a52f20",
			"#5f1812",
		]),
		2,
		figureInk,
	);
	trace(pen, [
		[x - radius * 0.8, foot + radius * 0.3],
		[x - radius * 0.6, foot - radius * 0.3],
		[x + radius * 0.6, foot - radius * 0.3],
		[x + radius * 0.8, foot + radius * 0.3],
	]);
	inked(pen, "#b6a789", 1.6, figureInk);
}

function drawLantern(pen: Pen, x: number, y: number, size: number) {
	glow(pen, x, y, size * 0.8, "#ffd27a", 0.5);
	stroke(
		pen,
		[
			[x, 0],
			[x, y - size / 2],
		],
		[1.6, 1.6, 1.6],
		figureInk,
		2,
	);
	drawPlain(pen, ["asian-lantern", "cinnabar"], x, y, size);
}

/*
 * Paints what surrounds the map of the realm: the table, the parts of the scroll, flags and frames
 * in the colours of the countries, the title board and drifting clouds. The painters do not call
 * one another; each builds its own picture from back to front with the shared brush. Those that
 * depend on a country read it from the path, while the rest ignore the path and come out the same
 * for a given scale. Metal and lacquer edges are made by stroking one outline several times, from
 * the widest line to the thinnest.
 */
import { drawFlag } from "../army/flag";
import {
	cloudScroll,
	Dice,
	downward,
	fade,
	filled,
	inked,
	lined,
	outward,
	type Pen,
	picture,
	sideways,
	stroke,
	traceCircle,
	traceNotched,
	traceOval,
} from "../brush";
import { frameSheet } from "../frameSheet";
import type { Painter } from "../painters";
import { bronze, cloth, countryDyes, figureInk } from "../palette";
import { countryOf } from "./countries";

const DESK = { width: 1626, height: 750 };

/** The lacquer table on which the map is unrolled, by the light of a lamp. */
export const desk: Painter = (_, scale) =>
	picture(DESK.width, DESK.height, scale, (pen, width, height) => {
		pen.fillStyle = downward(pen, 0, height, ["#3a1c15", "#2c1510", "#1b0d0a"]);
		pen.fillRect(0, 0, width, height);
		const dice = new Dice("desk");
		for (let i = 0; i < 150; i++) {
			// Grain may start left of the table, so that some of it runs in over the edge instead
			// of beginning there.
			const [x, y] = [dice.between(-100, width), dice.between(0, height)];
			const length = dice.between(160, 520);
			stroke(
				pen,
				[
					[x, y],
					[x + length * 0.5, y + dice.between(-4, 4)],
					[x + length, y + dice.between(-3, 3)],
				],
				[0.3, dice.between(0.8, 2.4), 0.3],
				fade(i % 2 ? "#0d0605" : "#7a3a26", 0.22),
				4,
			);
		}
		for (const [x, y, size, side] of [
			[110, 110, 64, 1],
			[width - 110, 110, 64, -1],
			[110, height - 80, 64, 1],
			[width - 110, height - 80, 64, -1],
		] as const)
			cloudScroll(pen, x, y, size, side, fade("#c8452f", 0.55), 5);
		// The lamp comes last, to tint grain and ornaments alike. Its centre is (813, 315) and its
		// reach 894; the lower corners, about 922 away, lie past the last colour and simply keep
		// it.
		pen.fillStyle = outward(pen, width / 2, height * 0.42, width * 0.55, [
			fade("#ffb765", 0.34),
			fade("#e5813c", 0.1),
			fade("#000000", 0.45),
		]);
		pen.fillRect(0, 0, width, height);
	});

/** One of the two rods of the scroll. */
export const rod: Painter = (_, scale) =>
	picture(44, 720, scale, (pen, width, height) => {
		// Colours run across a part from x to the same distance from the right edge, so x has to
		// be the part's own left side: 9 gives 9 to 35 for the staff, 4 gives 4 to 40 for the
		// fittings.
		const round = (colours: string[], x: number) =>
			sideways(pen, x, width - x, colours);
		pen.beginPath();
		pen.roundRect(9, 30, 26, height - 60, 4);
		inked(
			pen,
			round(["#2b120c", "#a8552f", "#d98a52", "#6e3019", "#24100a"], 9),
			2,
		);
		// The fittings cover the ends of the staff, which reaches from 30 to 690: one takes 30 to
		// 78, the other 642 to 690.
		for (const y of [30, height - 78]) {
			pen.beginPath();
			pen.roundRect(4, y, 36, 48, 5);
			inked(
				pen,
				round(["#5a3413", "#f3d58c", "#fff4cf", "#b97c34", "#51300f"], 4),
				2,
			);
		}
		for (const y of [18, height - 18]) {
			traceOval(pen, 22, y, 14, 15);
			inked(
				pen,
				outward(pen, 18, y - 4, 18, ["#eaf7ea", "#7cc3a0", "#2c6f57"]),
				2,
			);
		}
	});

/** Brocade above and below the painted silk. */
export const brocade: Painter = (_, scale) =>
	picture(1100, 34, scale, (pen, width, height) => {
		const [colour, shade] = cloth.teal;
		pen.fillStyle = downward(pen, 0, height, [shade, colour, shade]);
		pen.fillRect(0, 0, width, height);
		// The width of 1100 holds 25 steps of 44, so the last ornament has its whole share of the
		// band. Change both numbers together.
		for (let x = 0; x < width; x += 44) {
			cloudScroll(pen, x + 26, height / 2, 10, 1, fade(bronze.gilt, 0.8), 1.5);
			traceCircle(pen, x + 4, height / 2, 2.4);
			filled(pen, bronze.pale);
		}
		pen.fillStyle = bronze.gilt;
		pen.fillRect(0, 0, width, 2.4);
		pen.fillRect(0, height - 2.4, width, 2.4);
	});

/** The banner of a country, in the wind. */
export const countryFlag: Painter = (path, scale) => {
	const { dye, letter } = countryOf(path);
	const height = 150;
	return frameSheet(
		{
			path,
			// The greeting of a new lord shows it larger than the map of the countries.
			scale: 1.5 * scale,
			width: 130,
			height: 190,
			x: 26,
			y: 180,
			movements: { wave: 12 },
		},
		(pen, { time }) =>
			drawFlag(pen, 0, 0, height, dye, {
				letter,
				letterColour: "#ffe9a8",
				wind: time,
			}),
	);
};

/** Frames a hero's head in the colour of his country, with room for his name. */
export const headFrame: Painter = (path, scale) =>
	picture(128, 160, scale, (pen) => {
		// The last character of the path is the number of the country. A letter there gives NaN,
		// which finds no dye, and a number without a dye finds none either; both fall back to
		// ochre.
		const [colour, shade, light] =
			countryDyes[Number(path.at(-1))] ?? cloth.ochre;
		traceNotched(pen, 3, 3, 122, 122, 12);
		// One outline serves all three lines. Dark ink stays visible for 1.3 on each side of the
		// gilt, and the middle is left unpainted for the head.
		for (const [width, tone] of [
			[8, figureInk],
			[5.4, bronze.gilt],
			[1.6, "#fff4cf"],
		] as const) {
			lined(pen, width, tone);
		}
		// The ribbon for the name, notched at both ends, starts at 116 and so hides the lower edge
		// of the frame at 125.
		pen.beginPath();
		pen.moveTo(2, 116);
		pen.lineTo(126, 116);
		pen.lineTo(118, 135);
		pen.lineTo(126, 154);
		pen.lineTo(2, 154);
		pen.lineTo(10, 135);
		pen.closePath();
		inked(pen, downward(pen, 116, 154, [light, colour, shade]), 2.4);
		pen.lineWidth = 1;
		pen.strokeStyle = fade("#fff4cf", 0.8);
		pen.strokeRect(14, 120, 100, 30);
	});

/** A lacquered board with a gilt rim, for the title over the map. */
export const board: Painter = (_, scale) =>
	picture(380, 92, scale, (pen, width, height) => {
		traceNotched(pen, 6, 6, width - 12, height - 16, 14);
		inked(pen, downward(pen, 0, height, ["#7c2018", "#4a130d", "#2b0b08"]), 9);
		// The further 4 taken from the height makes the first two rims follow the board itself: 92
		// - 12 - 4 is 76, the same as height - 16. The dark outline of 9 shows for 2 on either
		// side of the gilt.
		for (const [inset, line, tone] of [
			[6, 5, bronze.gilt],
			[6, 1.4, "#fff4cf"],
			[15, 1.4, bronze.normal],
		] as const) {
			traceNotched(
				pen,
				inset,
				inset,
				width - inset * 2,
				height - inset * 2 - 4,
				14,
			);
			lined(pen, line, tone);
		}
		for (const [x, side] of [
			[50, 1],
			[width - 50, -1],
		] as const)
			cloudScroll(
				pen,
				x,
				height / 2 - 4,
				20,
				side,
				fade(bronze.gilt, 0.8),
				2.4,
			);
	});

function drawPuff(pen: Pen, x: number, y: number, radius: number) {
	pen.fillStyle = outward(pen, x, y, radius, [
		fade("#fffaf0", 0.85),
		fade("#fff3dc", 0.5),
		fade("#fff3dc", 0),
	]);
	pen.fillRect(x - radius, y - radius, radius * 2, radius * 2);
}

/** Clouds that pass over the map. */
export const clouds: Painter = (_, scale) =>
	picture(640, 260, scale, (pen) => {
		const dice = new Dice("clouds");
		for (let i = 0; i < 34; i++) {
			const x = dice.between(110, 530);
			// Lets the cloud heap up in its middle: 1 at x 320, but 0.125 at 110 and 530, where a
			// puff rises by less than 6 instead of up to 46.
			const middle = 1 - Math.abs(x - 320) / 240;
			// No puff is cut by the picture. The largest radius is 96, so they stay between 14 and
			// 626 across and between 8 and 246 down.
			drawPuff(
				pen,
				x,
				150 - dice.between(0, 46) * middle,
				dice.between(40, 96),
			);
		}
		for (const [x, y, size, side] of [
			[210, 150, 52, 1],
			[360, 132, 66, -1],
			[470, 160, 44, -1],
		] as const)
			cloudScroll(pen, x, y, size, side, fade("#d9b98a", 0.75), 3);
	});

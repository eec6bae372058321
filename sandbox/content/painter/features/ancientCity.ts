/*
 * Paints one picture, a ruined chamber with a shut stone door, at fixed places on 576 by 400
 * units. `secretRoom` goes from back to front: sky, wall, floor, door, pillars with their rubble,
 * grass, a shade over everything and at last the moon. One dice seeded by the path passes through
 * wall, rubble and grass, so a throw more or less in an early step changes the look of all later
 * ones.
 */
import {
	Dice,
	downward,
	fade,
	filled,
	inked,
	lined,
	mix,
	outward,
	type Pen,
	type Point,
	picture,
	points,
	stroke,
	trace,
	traceCircle,
	traceOval,
} from "../brush";
import { glow } from "../kit/shapes";
import type { Painter, PictureRule } from "../painters";
import { figureInk, material, warmLight } from "../palette";
import { pillar, RED_LACQUER } from "../places/maps/outdoors";

const [WIDTH, HEIGHT] = [576, 400];
const MIDDLE = WIDTH / 2;
/** Where the wall stands on the floor. */
const FOOT = 258;
const stone = ["#d8c6a0", "#b39c74", "#7d684c"] as const;

/** The sky that looks in where the wall has fallen. */
function drawSky(pen: Pen) {
	pen.fillStyle = downward(pen, 0, 200, ["#3d5480", "#93a9b8"]);
	pen.fillRect(0, 0, WIDTH, FOOT);
}

function drawMoon(pen: Pen) {
	glow(pen, 512, 84, 44, "#fffbe8", 0.4);
	traceCircle(pen, 512, 84, 15);
	filled(pen, "#fffbe8");
}

function drawWall(pen: Pen, dice: Dice) {
	pen.save();
	// Runs 4 units past the picture at the left, top and right, which keeps the outline out of
	// sight there; just the broken edge shows it.
	trace(
		pen,
		points(
			"-4,-4 372,-4 380,34 404,44 410,74 438,82 446,112 476,118 486,142 520,138 534,158 580,164 580,258 -4,258",
		),
	);
	inked(pen, stone[1], 5);
	pen.clip();
	// Counts the rows from the floor upwards: row 0 starts at y 232 and row 9 at -2, which covers
	// the top. Odd rows begin 26 units further left, about half a block, so the joints don't line
	// up. Blocks beyond the broken edge are clipped, yet still use a throw.
	for (let row = 0; row * 26 < FOOT; row++)
		for (let x = row % 2 ? -30 : -4; x < WIDTH; x += 54) {
			const y = FOOT - 26 * (row + 1);
			const shade = mix(stone[1], stone[2], 0.1 + dice.next() * 0.5);
			pen.fillStyle = downward(pen, y, y + 26, [
				mix(shade, stone[0], 0.25),
				shade,
			]);
			pen.fillRect(x, y, 54, 26);
			pen.lineWidth = 1;
			pen.strokeStyle = fade(figureInk, 0.45);
			pen.strokeRect(x, y, 54, 26);
		}
	for (const crack of [
		"88,60 96,92 90,112 104,150",
		"462,132 454,160 468,186 460,214",
		"214,40 206,62 212,84",
	])
		stroke(pen, points(crack), [1, 3, 0.5], fade(figureInk, 0.75));
	pen.restore();
}

function drawFloor(pen: Pen) {
	pen.fillStyle = downward(pen, FOOT, HEIGHT, ["#a8916b", "#6a543d"]);
	pen.fillRect(0, FOOT, WIDTH, HEIGHT - FOOT);
	const joint = fade(figureInk, 0.35);
	// Joints stand 44 apart at the wall and 96 at the front, so they spread out from the middle
	// like lines in perspective: the third goes from x 420 to 576.
	for (let i = -9; i <= 9; i++) {
		trace(
			pen,
			[
				[MIDDLE + i * 44, FOOT],
				[MIDDLE + i * 96, HEIGHT],
			],
			false,
		);
		lined(pen, 1.2, joint);
	}
	// The gaps grow towards the front, 18, 24, 32 and 42, for the same depth. The first line,
	// darker and thicker, is the edge between wall and floor.
	for (const y of [FOOT, 276, 300, 332, 374]) {
		trace(
			pen,
			[
				[0, y],
				[WIDTH, y],
			],
			false,
		);
		lined(pen, y === FOOT ? 2.5 : 1.2, y === FOOT ? figureInk : joint);
	}
}

function drawBlock(
	pen: Pen,
	[x, y, width, height]: readonly [number, number, number, number],
	colours: readonly string[] = stone,
) {
	pen.beginPath();
	pen.rect(x, y, width, height);
	inked(pen, downward(pen, y, y + height, colours), 2);
}

/** Two leaves of stone, shut, with a bronze ring each. */
function drawDoor(pen: Pen) {
	const leaf = ["#b9b39c", "#8f8973", "#6c6654"];
	drawBlock(pen, [MIDDLE - 78, 98, 22, FOOT - 98]);
	drawBlock(pen, [MIDDLE + 56, 98, 22, FOOT - 98]);
	for (const side of [-1, 1]) {
		// The leaves start at x 232 and 288 and are 56 wide, so they meet in the middle.
		drawBlock(pen, [MIDDLE + (side < 0 ? -56 : 0), 112, 56, FOOT - 112], leaf);
		pen.beginPath();
		pen.rect(MIDDLE + (side < 0 ? -48 : 8), 122, 40, FOOT - 134);
		lined(pen, 1.5, fade(figureInk, 0.5));
		const x = MIDDLE + side * 15;
		traceCircle(pen, x, 184, 7);
		inked(pen, downward(pen, 177, 191, material.bronze), 1.5);
		traceCircle(pen, x, 195, 8);
		// Strokes the same circle twice; the thin bronze line over the thick dark one leaves a
		// dark rim.
		lined(pen, 5, figureInk);
		lined(pen, 2.5, material.bronze[1]);
	}
	stroke(
		pen,
		points("250,124 262,146 256,160 270,178"),
		[1, 3, 0.5],
		figureInk,
	);
	drawBlock(pen, [MIDDLE - 90, 84, 180, 28]);
	for (let i = -3; i <= 3; i++) {
		traceCircle(pen, MIDDLE + i * 23, 98, 5);
		inked(pen, mix(stone[1], stone[2], 0.4), 1.2);
	}
	// Sill and step come last, to cover the lower ends of the leaves and the line along the wall.
	drawBlock(pen, [MIDDLE - 84, FOOT - 8, 168, 12]);
	drawBlock(pen, [MIDDLE - 98, FOOT + 4, 196, 13]);
}

/** A pillar that has broken off at `top`. */
const drawStump = (pen: Pen, x: number, foot: number, top: number) =>
	pillar(pen, x, foot, 15, [
		[x + 15, top + 10],
		[x + 9, top - 6],
		[x + 4, top + 8],
		[x - 3, top - 14],
		[x - 8, top + 4],
		[x - 15, top - 4],
	]);

/** What fell from a pillar lies before it. */
function drawFallen(
	pen: Pen,
	x: number,
	y: number,
	length: number,
	turn: number,
) {
	pen.save();
	// The whole end becomes 0, 0 and the pivot, while the jagged end lies `length` away; a
	// negative `turn` lifts that end.
	pen.translate(x, y);
	pen.rotate(turn);
	trace(pen, [
		[0, -14],
		[length, -14],
		[length + 9, -7],
		[length - 4, -1],
		[length + 12, 6],
		[length, 14],
		[0, 14],
	]);
	inked(pen, downward(pen, -14, 14, RED_LACQUER.slice(1)), 2);
	traceOval(pen, 0, 0, 6, 14);
	inked(pen, "#c99a68", 2);
	pen.restore();
}

/** Stones in a heap, the hindmost first. */
function drawRubble(pen: Pen, dice: Dice, x: number, y: number, reach: number) {
	traceOval(pen, x, y + 4, reach * 1.15, 9);
	filled(pen, fade(figureInk, 0.25));
	for (const [row, count] of [3, 4, 5].entries())
		for (let i = 0; i < count; i++) {
			const size = 11 + dice.next() * 8;
			const spread = reach * (0.45 + 0.25 * row);
			// Spreads the stones of a row evenly around `x`: the first of four gets -0.75 of the
			// row's spread, the last 0.75.
			const cx = x + spread * ((2 * (i + 0.5)) / count - 1);
			const cy = y - 20 + row * 10;
			const corners = Array.from({ length: 6 }, (_, k): Point => {
				// A corner strays by at most 0.6 radians, less than the step of about 1.05 to the
				// next, so the corners keep their order and the outline doesn't cross itself.
				const angle = (k / 6) * Math.PI * 2 + dice.next() * 0.6;
				return [
					cx + Math.cos(angle) * size,
					cy + Math.sin(angle) * size * 0.72,
				];
			});
			trace(pen, corners);
			inked(pen, downward(pen, cy - size, cy + size, stone), 1.8);
		}
}

const tufts: readonly Point[] = [
	[14, 262],
	[112, 264],
	[186, 276],
	[392, 278],
	[452, 264],
	[568, 270],
	[28, 316],
	[168, 334],
	[246, 304],
	[346, 320],
	[536, 330],
];

/** Grass that has come up between the flags. */
function drawTuft(pen: Pen, dice: Dice, x: number, y: number) {
	for (let i = -3; i <= 3; i++) {
		// Blades lose 2 units per step from the middle: the central one is 12 to 22 high, the
		// outermost 6 to 16.
		const tip = 12 + dice.next() * 10 - Math.abs(i) * 2;
		stroke(
			pen,
			[
				[x + i * 2, y],
				[x + i * 3, y - tip * 0.6],
				[x + i * 5, y - tip],
			],
			[2, 3, 0.5],
			i % 2 ? "#4f7a55" : "#6f9a62",
		);
	}
}

/** The chamber behind the last layer of an ancient city, in ruins, its door shut. */
const secretRoom: Painter = (path, scale) =>
	picture(WIDTH, HEIGHT, scale, (pen) => {
		const dice = new Dice(path);
		drawSky(pen);
		drawWall(pen, dice);
		drawFloor(pen);
		drawDoor(pen);
		pillar(pen, 150, 280, 15);
		drawStump(pen, 426, 280, 176);
		drawRubble(pen, dice, 500, 278, 62);
		drawStump(pen, 52, 314, 128);
		drawFallen(pen, 404, 326, 112, -0.12);
		drawRubble(pen, dice, 112, 326, 46);
		for (const [x, y] of tufts) drawTuft(pen, dice, x, y);
		pen.fillStyle = outward(pen, MIDDLE, 210, 340, [
			fade(warmLight, 0.22),
			fade("#2a1c1c", 0.08),
			fade("#1c1420", 0.62),
		]);
		pen.fillRect(0, 0, WIDTH, HEIGHT);
		// Comes after the shade, which would otherwise dim it.
		drawMoon(pen);
	});

export const rules: readonly PictureRule[] = [
	[/^images\/ancientcity\/secret_room$/, secretRoom],
];

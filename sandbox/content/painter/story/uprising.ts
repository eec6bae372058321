/*
 * Paints the scene of the uprising and, as a picture of its own, the rebels' cry in columns. The
 * scene grows from far to near: landscape with the city, a red wash, smoke and fires, the marching
 * rows, and at last the night that darkens the right and the bottom. A single set of dice, made
 * from the path, passes through all these steps, so one throw more or less in an early step
 * changes everything after it.
 */
import { drawTroop } from "../army/armyPictures";
import { drawFlag } from "../army/flag";
import { troopOf } from "../army/troops";
import {
	Dice,
	downward,
	fade,
	filled,
	type Pen,
	picture,
	sideways,
	traceOval,
} from "../brush";
import { fire } from "../effects/battle";
import type { Painter } from "../painters";
import { cloth } from "../palette";
import { Landscape } from "../places/maps/landscape";
import { writeColumn } from "./opening";

const WIDTH = 1334;
const HEIGHT = 750;
const HORIZON = 330;
/** The burning city lies on the horizon between these places. */
const CITY = [0.2, 0.8] as const;

/**
 * A column of 26 puffs that grow, thin out and lean to the right with the square of their height.
 * Halfway up, a puff has size 51, has drifted 47.5 and has a strength of 0.1.
 */
function drawSmoke(pen: Pen, dice: Dice, x: number) {
	for (let i = 0; i < 26; i++) {
		const rise = i / 26;
		const size = 16 + 70 * rise;
		traceOval(
			pen,
			x + rise * rise * 190 + dice.between(-1, 1) * size * 0.4,
			HORIZON - 40 - rise * 300,
			size,
			size * 0.7,
		);
		filled(pen, fade(i % 3 ? "#2b1a18" : "#7a4a34", 0.2 * (1 - rise)));
	}
}

/** The rebels on the march, the nearer ones larger. */
function drawHorde(pen: Pen, dice: Dice) {
	const rebel = troopOf("foe_turban");
	// Far rows first, so that nearer men cover them. The step grows with the size, at about 70 for
	// a size of 1, which keeps all rows equally dense. The last row stands at 750, the lower edge.
	for (const [y, size, step] of [
		[HORIZON + 90, 0.62, 44],
		[HORIZON + 170, 0.86, 60],
		[HORIZON + 280, 1.25, 86],
		[HORIZON + 420, 1.8, 124],
	] as const)
		for (let x = -20; x < WIDTH + 40; x += step) {
			const [u, v] = [x + dice.between(-9, 9), y + dice.between(-12, 12)];
			// About one man in six has a flag, painted before him so that he stands in front of
			// it.
			if (dice.next() < 0.16)
				drawFlag(pen, u, v, 150 * size, cloth.ochre, {
					letter: "黄",
					wind: dice.next(),
				});
			pen.save();
			pen.translate(u, v);
			pen.scale(size, size);
			drawTroop(pen, rebel, "walk", dice.next());
			pen.restore();
		}
}

/** Rebels in yellow turbans before a burning city; the right side is dark, for words. */
export const uprising: Painter = (path, scale) =>
	picture(WIDTH, HEIGHT, scale, (pen) => {
		const dice = new Dice(path);
		const frame = {
			width: WIDTH,
			height: HEIGHT,
			horizon: HORIZON,
			landmark: 1,
		};
		const scene = { sky: "dusk", ground: "earth", landmark: "city" } as const;
		new Landscape(pen, dice, scene, frame).draw();
		pen.fillStyle = downward(pen, 0, HEIGHT, [
			fade("#3a1412", 0.72),
			fade("#a8401f", 0.34),
			fade("#1d0d0c", 0.5),
		]);
		pen.fillRect(0, 0, WIDTH, HEIGHT);
		for (let i = 0; i < 9; i++) {
			const [from, to] = CITY;
			// Each fire burns somewhere in its own ninth of the city, about 89 wide, so they never
			// gather in one spot. The first falls between 267 and 356.
			const x = (from + ((to - from) * (i + dice.next())) / 9) * WIDTH;
			if (i % 2) drawSmoke(pen, dice, x);
			pen.save();
			pen.translate(x, HORIZON + 12);
			fire(0, dice.between(0.35, 0.75))(pen, dice.next());
			pen.restore();
		}
		drawHorde(pen, dice);
		// Starts at strength 0, so the picture is unchanged left of 42% of the width and above
		// 450. The lower shade ends 80 beneath the picture and does not reach its full 0.9 there.
		const night = [0, 0.82, 0.9].map((strength) => fade("#120a09", strength));
		for (const shade of [
			sideways(pen, WIDTH * 0.42, WIDTH, night),
			downward(pen, HORIZON + 120, HEIGHT + 80, night),
		]) {
			pen.fillStyle = shade;
			pen.fillRect(0, 0, WIDTH, HEIGHT);
		}
	});

/** What the rebels wrote on every gate, from the right to the left. */
const CRY = ["苍天已死", "黄天当立", "岁在甲子", "天下大吉"];
const COLUMN = 112;
const LETTER = 104;

/**
 * The first words stand in the rightmost column, at 3.5 * 112 = 392, and the last at 56. The
 * height allows for four letters in a column.
 */
export const rebelCry: Painter = (_, scale) =>
	picture(COLUMN * CRY.length, 24 + LETTER * 4, scale, (pen) => {
		for (const [column, words] of CRY.entries())
			writeColumn(pen, words, {
				x: (CRY.length - column - 0.5) * COLUMN,
				y: 0.6 * LETTER,
				size: 92,
				step: LETTER,
				colour: ["#ffe9a8", "#e0a63e"],
			});
	});

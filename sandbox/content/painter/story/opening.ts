/*
 * Paints a dusk landscape and large words written in a column. `dusk` works from back to front,
 * from sky and sun over wisps and two ranges of mountains to the cranes, and later layers cover
 * earlier ones. `writeColumn` stands apart from it and writes on whatever pen it is given; `verse`
 * uses it for a saying picked by the last digit of the path.
 */
import {
	type Colours,
	Dice,
	downward,
	fade,
	filled,
	outward,
	type Pen,
	picture,
	traceCircle,
} from "../brush";
import { write } from "../letters";
import type { Painter } from "../painters";
import { wisp } from "../places/nature/clouds";
import { drawCrane } from "../places/nature/crane";
import { drawMountain } from "../places/nature/mountain";

/** As wide as the widest phones show. */
const WIDTH = 1626;
const HEIGHT = 750;
const SUN = { x: 560, y: 300, radius: 170 };

/**
 * The veil is clear at its top and bottom, so the mist shows no edge where its rectangle ends.
 */
function drawMist(pen: Pen, top: number, bottom: number, strength: number) {
	const veil: Colours = [
		fade("#d9a878", 0),
		fade("#d9a878", strength),
		fade("#d9a878", 0),
	];
	pen.fillStyle = downward(pen, top, bottom, veil);
	pen.fillRect(0, top, WIDTH, bottom - top);
}

/** The last light over a realm at war. */
export const dusk: Painter = (_, scale) =>
	picture(WIDTH, HEIGHT, scale, (pen) => {
		pen.fillStyle = downward(pen, 0, HEIGHT, [
			"#1a1113",
			"#46201c",
			"#8d4128",
			"#3a211d",
			"#120c0c",
		]);
		pen.fillRect(0, 0, WIDTH, HEIGHT);
		const { x, y, radius } = SUN;
		pen.fillStyle = outward(pen, x, y, 560, [
			fade("#f0a060", 0.55),
			fade("#d9663c", 0.2),
			fade("#d9663c", 0),
		]);
		pen.fillRect(0, 0, WIDTH, HEIGHT);
		traceCircle(pen, x, y, radius);
		filled(
			pen,
			downward(pen, y - radius, y + radius, ["#f3b070", "#d8492f", "#a92e20"]),
		);
		// The seed is fixed, so the wisps lie the same at every painting.
		const dice = new Dice("dusk");
		// Every third wisp, from the first on, catches the light: six of the sixteen are pale, ten
		// dark.
		for (let i = 0; i < 16; i++) {
			const [u, v] = [dice.between(0, WIDTH), dice.between(60, 420)];
			const half = dice.between(120, 320);
			wisp(
				pen,
				u,
				v,
				half,
				dice.between(4, 13),
				fade(i % 3 ? "#2a1517" : "#f0a878", 0.42),
			);
		}
		const dark = (peak: string, slope: string) =>
			({ colours: [peak, slope, "#a8593c"], gold: 0.35 }) as const;
		for (const [at, width, height] of [
			[120, 620, 200],
			[820, 720, 170],
			[1420, 640, 250],
		] as const)
			drawMountain(pen, at, 540, width, height, at, dark("#5a3334", "#7c4234"));
		// Comes between the two ranges, so it pales the farther one and leaves the nearer one
		// dark.
		drawMist(pen, 400, 580, 0.5);
		for (const [at, width, height] of [
			[-20, 620, 250],
			[560, 560, 150],
			[1180, 760, 240],
			[1640, 560, 320],
		] as const)
			drawMountain(pen, at, 660, width, height, at, dark("#26171c", "#40221f"));
		drawMist(pen, 560, 700, 0.28);
		pen.fillStyle = downward(pen, 600, HEIGHT, [fade("#0f090a", 0), "#0f090a"]);
		pen.fillRect(0, 600, WIDTH, HEIGHT - 600);
		for (const [u, v, size] of [
			[700, 190, 13],
			[748, 166, 10],
			[790, 204, 9],
		] as const)
			drawCrane(pen, u, v, size);
	});

/** Where a column of large letters stands, and how far apart they are. */
interface Column {
	readonly x: number;
	readonly y: number;
	readonly size: number;
	readonly step: number;
	readonly colour: Colours;
}

/** Writes large words downwards, to be read on any painting. */
export function writeColumn(
	pen: Pen,
	words: string,
	{ x, y, size, step, colour }: Column,
) {
	// Spreading the words splits them by code points, so a character made of a surrogate pair
	// stays one letter.
	for (const [i, letter] of [...words].entries())
		write(pen, letter, x, y + i * step, {
			font: "title",
			size,
			align: "center",
			colour,
			outline: 3,
			outlineColour: "#2a1210",
			shadow: 4,
		});
}

/** Old words on the rise and fall of realms. */
const verses = ["", "分久必合", "合久必分", "逐鹿中原"];

/**
 * A digit without a saying writes nothing. The first of four letters is placed at 62 and the last
 * at 62 + 3 * 114 = 404, within the height of 470.
 */
export const verse: Painter = (path, scale) =>
	picture(130, 470, scale, (pen) =>
		writeColumn(pen, verses[Number(path.at(-1))] ?? "", {
			x: 65,
			y: 62,
			size: 112,
			step: 114,
			colour: ["#fffaf0", "#f1d9a6"],
		}),
	);

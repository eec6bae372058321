/*
 * Paints three pictures for a login screen: a landscape at dawn, a lone boat and the brushed title
 * with its seal. The landscape is built from back to front, and later layers hide the feet of
 * earlier ones: sky and sun, mountains, sea, boat, shores, cranes. One `Dice`, seeded with
 * "login", passes through the sky and then the sea, so an extra roll in the sky shifts every roll
 * after it. Sky, mist and sea share one coordinate frame that runs from -SIDE to WIDTH + SIDE.
 */
import {
	Dice,
	downward,
	fade,
	filled,
	lerp,
	lined,
	outward,
	type Pen,
	picture,
	points,
	stroke,
	traceCircle,
	traceNotched,
	traceSoft,
} from "../../brush";
import { write } from "../../letters";
import type { Painter } from "../../painters";
import { drawBoat } from "../nature/boat";
import { wisp } from "../nature/clouds";
import { drawCrane } from "../nature/crane";
import { drawMountain } from "../nature/mountain";
import { drawTree } from "../nature/trees";
import { waves } from "../nature/water";

const HEIGHT = 750;
/** The design's width, and as much again as the widest phones show at the sides. */
const WIDTH = 1334;
const SIDE = 146;

/**
 * The sky paints the disc here and the sea centres its glitter on the same `x`, so moving the sun
 * moves its reflection too. Its lower edge is at 214 + 132 = 346, well above SHORE.
 */
const SUN = { x: 392, y: 214, radius: 132 };
const SHORE = 470;

function drawSky(pen: Pen, dice: Dice) {
	pen.fillStyle = downward(pen, 0, 520, [
		"#d8b987",
		"#ecd3a0",
		"#f3e2b6",
		"#f0dcae",
	]);
	// The fill goes down the whole height, not just to the shore, because the sea's topmost colour
	// is nearly transparent and lets this layer show through.
	pen.fillRect(-SIDE, 0, WIDTH + 2 * SIDE, HEIGHT);
	const { x, y, radius } = SUN;
	pen.fillStyle = outward(
		pen,
		x,
		y,
		300,
		[fade("#f7c58a", 0.75), fade("#f7c58a", 0)],
		90,
	);
	// The glow ends at 214 + 300 = 514, so a rectangle 560 high holds it without a cut edge.
	pen.fillRect(-SIDE, 0, WIDTH + 2 * SIDE, 560);
	traceCircle(pen, x, y, radius);
	filled(pen, downward(pen, y - radius, y + radius, ["#d6412c", "#e36a44"]));
	for (let i = 0; i < 18; i++) {
		const [u, v] = [dice.between(-200, 1480), dice.between(40, 330)];
		const half = dice.between(90, 260);
		wisp(
			pen,
			u,
			v,
			half,
			dice.between(4, 12),
			fade("#fdf3d6", dice.between(0.25, 0.6)),
		);
	}
}

/**
 * Opacity rises from 0 at `top` to `strength` in the middle and falls back to 0 at `bottom`, so
 * the band shows no edge against what lies behind it.
 */
function drawMist(pen: Pen, top: number, bottom: number, strength: number) {
	pen.fillStyle = downward(pen, top, bottom, [
		fade("#f6e7c0", 0),
		fade("#f6e7c0", strength),
		fade("#f6e7c0", 0),
	]);
	pen.fillRect(-SIDE, top, WIDTH + 2 * SIDE, bottom - top);
}

function drawRanges(pen: Pen) {
	const far = {
		colours: ["#8fb0ab", "#b3c1a0", "#e0d2a4"],
		gold: 0.3,
	} as const;
	drawMountain(pen, 160, 430, 560, 190, 41, far);
	drawMountain(pen, 640, 430, 620, 150, 42, far);
	drawMountain(pen, 1130, 430, 640, 260, 43, { ...far, peaks: 6 });
	drawMountain(pen, -150, 430, 360, 170, 44, { ...far, peaks: 3 });
	drawMountain(pen, 1500, 430, 360, 190, 45, { ...far, peaks: 3 });
	// The mist must come between the two ranges: it veils the feet of the far one at 430, while
	// the near one, drawn afterwards, stays crisp. The near feet at 500 and 510 lie below SHORE,
	// where the sea later washes over them.
	drawMist(pen, 330, 450, 0.8);
	drawMountain(pen, 70, 500, 520, 230, 51);
	drawMountain(pen, 1200, 510, 620, 330, 52);
	drawMountain(pen, 930, 500, 380, 170, 53, { peaks: 4 });
	drawMountain(pen, -200, 500, 300, 190, 54, { peaks: 3 });
}

function drawSea(pen: Pen, dice: Dice) {
	pen.fillStyle = downward(pen, SHORE, HEIGHT, [
		fade("#e9d7ab", 0.2),
		"#7fb0ae",
		"#3f7c86",
		"#255760",
	]);
	pen.fillRect(-SIDE, SHORE, WIDTH + 2 * SIDE, HEIGHT - SHORE);
	drawMist(pen, SHORE - 40, SHORE + 70, 0.9);
	// The sun's glitter runs from y 486 down to about 704. Streaks narrow from a base of 96
	// towards 30 and fade from 0.62 to 0.62 - 0.012 * 39 = 0.152, so more than 51 turns would push
	// the opacity below zero.
	for (let i = 0; i < 40; i++) {
		const y = SHORE + 16 + i * 5.6;
		const half = lerp(96, 30, i / 40) * dice.between(0.5, 1.1);
		stroke(
			pen,
			[
				[SUN.x - half + dice.between(-16, 16), y],
				[SUN.x, y - 1.4],
				[SUN.x + half + dice.between(-16, 16), y],
			],
			[0.4, 2.6, 0.4],
			fade("#f1936a", 0.62 - 0.012 * i),
			4,
		);
	}
	for (let i = 0; i < 310; i++) {
		const y = dice.between(SHORE + 40, HEIGHT - 2);
		// 280 is HEIGHT - SHORE, so `near` grows from about 0.14 to 0.99 down the water. Waves
		// close to the viewer become wider, thicker and brighter: the factor for `half` goes from
		// about 0.59 to 1.69.
		const near = (y - SHORE) / 280;
		const x = dice.between(-SIDE, WIDTH + SIDE);
		const half = dice.between(8, 22) * (0.4 + near * 1.3);
		waves(
			pen,
			x,
			y,
			half,
			3 * near + 1,
			1 + near * 1.1,
			fade("#eef8ef", 0.16 + 0.3 * near),
		);
	}
}

function drawShores(pen: Pen) {
	// The outline runs past the right and lower edges of the picture, so only its upper slope is
	// seen as a coast.
	traceSoft(
		pen,
		points(
			"1010,800 1060,706 1130,640 1200,590 1270,556 1400,530 1560,520 1580,800",
		),
	);
	filled(pen, downward(pen, 500, 750, ["#7fa078", "#4f7a5e", "#2d5347"]));
	lined(pen, 1.5, fade("#e8c877", 0.7));
	// Trees are listed by rising `y`, so that nearer ones overlap those behind them.
	for (const [x, y, size, kind] of [
		[1440, 546, 84, "pine"],
		[1296, 566, 64, "pine"],
		[1390, 580, 70, "round"],
		[1262, 600, 70, "blossom"],
		[1316, 628, 96, "pine"],
		[1450, 640, 110, "pine"],
	] as const)
		drawTree(pen, x, y, size, kind, "spring", x);
	traceSoft(
		pen,
		points("-240,610 -120,640 -40,650 60,660 170,700 260,760 -40,800 -240,800"),
	);
	filled(pen, downward(pen, 620, 750, ["#3c6a58", "#1f4239"]));
	for (const [x, y, size, kind] of [
		[-96, 672, 120, "pine"],
		[26, 690, 104, "pine"],
		[-50, 720, 84, "blossom"],
		[96, 716, 84, "bamboo"],
		[150, 740, 70, "round"],
	] as const)
		drawTree(pen, x, y, size, kind, "spring", x);
}

/** Sea, mountains and sun at dawn, with a far boat on the left, where no panel stands. */
export const loginScene: Painter = (_, scale) =>
	picture(WIDTH + 2 * SIDE, HEIGHT, scale, (pen) => {
		// After this shift, x 0 is the left edge of the design and the side strips lie at -146 to
		// 0 and 1334 to 1480.
		pen.translate(SIDE, 0);
		const dice = new Dice("login");
		drawSky(pen, dice);
		drawRanges(pen);
		drawSea(pen, dice);
		drawBoat(pen, 120, 520, { size: 0.42 });
		drawShores(pen);
		for (const [x, y, size] of [
			[690, 150, 16],
			[738, 122, 12],
			[772, 166, 10],
			[652, 112, 9],
		] as const)
			drawCrane(pen, x, y, size);
	});

/** A boat for the foreground, to drift there. */
export const loginBoat: Painter = (_, scale) =>
	picture(168, 144, scale, (pen) => drawBoat(pen, 80, 126, { sail: "red" }));

/** The game's name in brush letters, with a seal. */
export const loginLettering: Painter = (_, scale) =>
	picture(500, 270, scale, (pen) => {
		const letters = {
			font: "title",
			colour: ["#3a211a", "#150c09"],
			align: "center",
		} as const;
		write(pen, "三", 108, 116, { ...letters, size: 210 });
		write(pen, "国", 318, 142, { ...letters, size: 230 });
		// Moving the origin to the seal's middle lets it tilt about its own centre. The square
		// reaches 32 to each side, so even turned it stays inside 500 by 270.
		pen.translate(458, 228);
		pen.rotate(-0.04);
		traceNotched(pen, -32, -32, 64, 64, 4);
		filled(pen, "#cf3d29");
		// The inner outline is 5 smaller on each side, which leaves a red rim around the pale
		// line.
		traceNotched(pen, -27, -27, 54, 54, 4);
		lined(pen, 2, "#f6e7c0");
		write(pen, "建", 0, -12, { ...letters, size: 25, colour: "#fbefd0" });
		write(pen, "安", 0, 13, { ...letters, size: 25, colour: "#fbefd0" });
	});

/*
 * Paints the signs that guide the player through the story: a pointing hand, banners and brush
 * strokes to carry words, the name of a country, shining frames, the panel for speech and the
 * darkness over what is out of reach. Each painter makes one picture by itself, and silkBanner and
 * countryName look up their country by the path. Both lights share glow and differ in the outline
 * they hand to it. Both dark pictures share one tint, so that they match when they lie side by
 * side.
 */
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
	type Point,
	picture,
	points,
	sideways,
	stroke,
	trace,
	traceNotched,
	traceSoft,
} from "../brush";
import { castShadow } from "../kit/shapes";
import { write } from "../letters";
import type { Painter } from "../painters";
import { bronze, cloth, figureInk } from "../palette";
import { countryOf } from "./countries";

const skin = ["#f7dcb6", "#efc697", "#c98f5f"];

/** A hand that points down; its finger ends in the middle of the lower edge. */
export const hand: Painter = (_, scale) =>
	picture(120, 160, scale, (pen) => {
		// The outlines below are written without this margin. The fingertip at (52, 150) lands at
		// (60, 154), the middle of a width of 120.
		pen.translate(8, 4);
		// One gradient for all parts, so that the folded fingers and the palm have the same shade
		// at the same height.
		const palm = downward(pen, 40, 110, skin);
		// Thumb and folded fingers lie beside the one that points.
		for (const outline of [
			"30,62 20,78 22,96 32,104 42,96 44,72",
			"88,62 98,70 100,88 92,98 82,96 78,80",
			"72,66 84,74 86,98 78,108 68,104 64,82",
			"56,66 70,74 72,102 64,112 55,106 52,84",
		]) {
			traceSoft(pen, points(outline));
			inked(pen, palm, 2.4);
		}
		// Palm and pointing finger in one outline, painted after the others to cover their roots.
		traceSoft(
			pen,
			points(
				"32,40 88,40 98,64 90,80 62,84 60,100 59,138 52,150 44,138 42,96 28,76 26,58",
			),
		);
		inked(pen, palm, 2.6);
		stroke(pen, points("47,100 46,122 49,138"), [0.6, 2.4, 0.6], "#fff0d8", 6);
		for (const line of [
			"60,86 68,82 76,84",
			"78,80 84,76 90,78",
			"46,116 52,118 57,116",
		])
			stroke(pen, points(line), [0.5, 1.5, 0.5], fade(figureInk, 0.6), 5);
		traceSoft(pen, points("47,142 52,139 57,142 56,147 52,149 48,147"));
		inked(pen, "#fbe6d0", 1, fade(figureInk, 0.6));
		// The sleeve comes last, because it hides the open end of the hand: the palm starts at 40
		// and the cuff reaches down to 47.
		const [colour, shade, light] = cloth.cinnabar;
		trace(pen, points("14,2 106,2 96,44 24,44"));
		inked(pen, sideways(pen, 14, 106, [shade, light, colour, shade]), 2.6);
		trace(pen, points("21,32 99,32 96,47 24,47"));
		inked(pen, downward(pen, 32, 47, ["#fff4cf", bronze.gilt, "#a8692a"]), 2.2);
	});

/** A forked banner of silk in the colour of a country. */
export const silkBanner: Painter = (path, scale) =>
	picture(1300, 330, scale, (pen, width, height) => {
		const [colour, shade, light] = countryOf(path).dye;
		const ends: Point[] = [
			[8, 14],
			[width - 8, 14],
			[width - 70, height / 2],
			[width - 8, height - 14],
			[8, height - 14],
			[70, height / 2],
		];
		trace(pen, ends);
		filled(pen, downward(pen, 0, height, [shade, colour, colour, shade]));
		pen.save();
		// Scrolls and borders are laid straight across the whole width, and this cuts them to the
		// forked ends.
		pen.clip();
		pen.fillStyle = outward(pen, width * 0.62, height / 2, width * 0.42, [
			fade(light, 0.5),
			fade(light, 0),
		]);
		pen.fillRect(0, 0, width, height);
		for (let x = 40; x < width; x += 150)
			for (const [y, from] of [
				[96, 0],
				[230, 75],
			] as const)
				cloudScroll(pen, x + from, y, 40, 1, fade(bronze.pale, 0.13), 4);
		for (const [y, line, tone] of [
			[26, 5, bronze.gilt],
			[36, 1.6, bronze.pale],
			[height - 26, 5, bronze.gilt],
			[height - 36, 1.6, bronze.pale],
		] as const) {
			pen.fillStyle = tone;
			pen.fillRect(0, y - line / 2, width, line);
		}
		pen.restore();
		// The clip would have halved this line, and the scrolls have used the pen since, so the
		// outline is traced anew.
		trace(pen, ends);
		lined(pen, 2, fade(figureInk, 0.8));
	});

/** One broad stroke of the brush, to write on. */
export const inkStroke: Painter = (_, scale) =>
	picture(480, 76, scale, (pen) => {
		const dice = new Dice("stroke");
		stroke(
			pen,
			points("10,40 120,34 300,42 470,36"),
			[30, 62, 20],
			"#1b100d",
			10,
		);
		// Dry hairs where the brush leaves the paper. They start between 300 and 420, and their
		// ends are held at 474: one from 400 with a length of 150 would otherwise run to 550, past
		// the edge at 480.
		for (let i = 0; i < 26; i++) {
			const y = dice.between(14, 62);
			const from = dice.between(300, 420);
			stroke(
				pen,
				[
					[from, y],
					[from + 30, y - 1],
					[Math.min(474, from + dice.between(60, 150)), y - 2],
				],
				[0.4, dice.between(1, 3), 0.3],
				i % 2 ? "#1b100d" : fade("#8a5a3a", 0.5),
				4,
			);
		}
	});

/** The name of a country in brush letters, with the seal of its lords. */
export const countryName: Painter = (path, scale) =>
	picture(430, 230, scale, (pen) => {
		const { name, family } = countryOf(path);
		const letters = { font: "title", align: "center" } as const;
		// Letters are centred at 100 and 270. There is room for two: a third would have its centre
		// at 440, outside the width of 430.
		[...name].forEach((letter, i) => {
			write(pen, letter, 100 + i * 170, 112, {
				...letters,
				size: 190,
				colour: ["#fffaf0", "#ffe3a0", "#e9ad4e"],
				outline: 7,
				outlineColour: "#2b0f0a",
				shadow: 7,
			});
		});
		// Moves and tilts the pen for the seal. The letters must be written before this, or they
		// would tilt too.
		pen.translate(400, 190);
		pen.rotate(-0.06);
		traceNotched(pen, -24, -24, 48, 48, 4);
		inked(pen, "#cf3d29", 2, "#fbefd0");
		write(pen, family, 0, 0, { ...letters, size: 34, colour: "#fbefd0" });
	});

/**
 * Strokes the same outline from a wide faint line to a thin firm one. The caller's function has to
 * begin a new path each time. With an inset of 12 the widest line reaches 10 outward, which leaves
 * 2 before the edge of the picture.
 */
function glow(pen: Pen, traceAt: (inset: number) => void) {
	for (const [width, tone] of [
		[20, fade("#ffd76a", 0.12)],
		[13, fade("#ffd76a", 0.2)],
		[7, fade("#ffcf5a", 0.5)],
		[4.4, "#fff0b8"],
		[1.4, "#b97c34"],
	] as const) {
		traceAt(12);
		lined(pen, width, tone);
	}
}

/** A shining frame round whatever the player shall touch. */
export const oblongLight: Painter = (_, scale) =>
	picture(96, 96, scale, (pen) =>
		glow(pen, (inset) => {
			pen.beginPath();
			pen.roundRect(inset, inset, 96 - inset * 2, 96 - inset * 2, 12);
		}),
	);

export const roundLight: Painter = (_, scale) =>
	picture(240, 240, scale, (pen) =>
		glow(pen, (inset) => {
			pen.beginPath();
			pen.arc(120, 120, 120 - inset, 0, Math.PI * 2);
		}),
	);

/** Jade-green lacquer behind the adviser's words, stretched by the client. */
export const speech: Painter = (_, scale) =>
	picture(188, 148, scale, (pen) => {
		// Leaves 14 at the sides, 10 above and 18 below, more room on the side where the shadow
		// needs it.
		const [x, y, width, height] = [14, 10, 160, 120];
		traceNotched(pen, x, y, width, height, 12);
		castShadow(pen, 12, 5, "#12291f");
		traceNotched(pen, x, y, width, height, 12);
		inked(
			pen,
			downward(pen, y, y + height, ["#24584c", "#173b33", "#0f2823"]),
			3,
			bronze.gilt,
		);
		traceNotched(pen, x + 6, y + 6, width - 12, height - 12, 10);
		lined(pen, 1.2, fade(bronze.gilt, 0.45));
	});

const darkness = fade("#0d0706", 0.5);

/** Lies on everything that the player shall not touch now. */
export const dark: Painter = (_, scale) =>
	picture(8, 8, scale, (pen) => {
		pen.fillStyle = darkness;
		pen.fillRect(0, 0, 8, 8);
	});

/** The same round an oval opening. */
export const darkCorners: Painter = (_, scale) =>
	picture(300, 300, scale, (pen, size) => {
		pen.beginPath();
		pen.rect(0, 0, size, size);
		// Square and circle form one path. Under the even-odd rule a point in the circle is
		// enclosed twice and stays clear, while the corners are enclosed once and get the tint.
		// The circle touches all four sides.
		pen.arc(size / 2, size / 2, size / 2, 0, Math.PI * 2, true);
		pen.fillStyle = darkness;
		pen.fill("evenodd");
	});

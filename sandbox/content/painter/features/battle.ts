/*
 * Paints the pictures a battle screen is put together from, such as flags, rings, bands and the
 * plates that announce the result. Each rule at the end ties a pattern to a painter, and most
 * painters read their variant back out of the path, as a number for a side or grade or as a word
 * for the verdict. The colours of the two sides come from one function and those of the verdicts
 * from one table, so that pieces shown together match.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { drawFlag } from "../army/flag";
import {
	type Colours,
	cloudScroll,
	curve,
	Dice,
	dissolve,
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
	traceCircle,
	traceStar,
} from "../brush";
import { write } from "../letters";
import type { Painter, PictureRule } from "../painters";
import { bronze, cloth, lacquer } from "../palette";
import { drawPortrait } from "../portrait/portrait";
import { paintMedal } from "../things";
import { endOf, numberOf } from "../words";

const GILDING = ["#fdecb6", "#e6bd66", "#9a7440"];
/**
 * In the order of the numbers in the paths: soldier_kind_1 becomes images/spear.
 */
const KIND_WORDS = ["spear", "horse", "bow", "fan", "catapult"];

interface Verdict {
	readonly word: string;
	readonly letters: Colours;
	readonly ground: string;
}

const VERDICTS: Readonly<Record<string, Verdict>> = {
	win: {
		word: "大捷",
		letters: ["#fff9dc", "#ffd777", "#f08a2c"],
		ground: "#a82c1c",
	},
	fail: {
		word: "兵败",
		letters: ["#f1f1ea", "#b9c0c4", "#7d8890"],
		ground: "#33414d",
	},
	even: {
		word: "平局",
		letters: ["#f6f3dc", "#cfe3c4", "#86b8a2"],
		ground: "#2c5a4f",
	},
};

/**
 * The cast hides a missing entry. It holds because the rules let through only win, fail and even;
 * a new verdict needs an entry in the table as well as a place in both patterns.
 */
const verdictOf = (path: string) => VERDICTS[endOf(path)] as Verdict;
/**
 * Side 1 is azure, and every other number counts as the second side.
 */
const dyeOf = (side: number) => (side === 1 ? cloth.azure : cloth.cinnabar);

/** From the chest up, on nothing. */
const bust: Painter = (path, scale) =>
	picture(300, 275, scale, (pen) => {
		const general = path.replace("generalbust", "general");
		drawPortrait(pen, general, 150, 146, 1, { mirrored: false });
		// Comes after the portrait, since it works on what is already painted: the chest fades out
		// instead of ending in a hard cut.
		dissolve(pen, 206, 264);
	});

/** Three for the left side, then three for the right; the second and third of each carry streamers. */
const flag: Painter = (path, scale) =>
	picture(112, 112, scale, (pen) => {
		const isLeft = numberOf(path) <= 3;
		// The numbers repeat in threes on each side: flag 5 gives 4 % 3 = 1, the first streamer
		// colour, while 1 and 4 give none.
		const streamer = [undefined, "#e73f5e", "#a750ff"][
			(numberOf(path) - 1) % 3
		];
		drawFlag(pen, 56, 111, 92, dyeOf(isLeft ? 1 : 2), { mirrored: isLeft });
		if (!streamer) return;
		pen.translate(56, 18);
		// Turned after the move, so the streamer flips about x = 56. The course is written once,
		// running right, and the left side gets its mirror image.
		pen.scale(isLeft ? -1 : 1, 1);
		const course = points("0,5 14,-5 30,1 48,-8");
		// The dark stroke is wider and goes first, so that a rim of it shows around the coloured
		// one.
		stroke(pen, course, [10, 9, 3], "#3b2412");
		stroke(pen, course, [7, 6, 1], streamer);
	});

const shadow: Painter = (_, scale) =>
	picture(170, 64, scale, (pen) => {
		// Squeezes a square of 170 to a height of 64, which turns the round gradient into a flat
		// oval that just fills the picture.
		pen.scale(1, 64 / 170);
		pen.fillStyle = outward(pen, 85, 85, 85, [
			fade("#3b2412", 0.3),
			fade("#3b2412", 0.18),
			fade("#3b2412", 0),
		]);
		pen.fillRect(0, 0, 170, 170);
	});

const ring: Painter = (path, scale) =>
	picture(88, 88, scale, (pen) => {
		// The two bands meet without a gap: the gilt one covers radii 35 to 39, the one in the
		// colour of the side 39 to 42.
		for (const [radius, width, colour] of [
			[37, 4, downward(pen, 6, 82, GILDING)],
			[40.5, 3, dyeOf(numberOf(path))[2]],
		] as const) {
			traceCircle(pen, 44, 44, radius);
			lined(pen, width, colour);
		}
	});

const roundPlate: Painter = (_, scale) =>
	picture(192, 70, scale, (pen) => {
		trace(pen, points("3,3 189,3 167,67 25,67"));
		inked(pen, downward(pen, 0, 70, ["#3d2a21", "#1f1410"]), 2.5, bronze.gilt);
	});

/** A band that fades away from the middle of the screen. */
const party: Painter = (path, scale) =>
	picture(440, 56, scale, (pen) => {
		const side = numberOf(path);
		// Side 1 is clear at its left end and full at its right, side 2 the other way round.
		// Reversing in place does no harm, as the stops are made anew in each call.
		const band = (colour: string) => {
			const stops = [fade(colour, 0), colour, colour];
			return sideways(pen, 0, 440, side === 1 ? stops : stops.reverse());
		};
		pen.fillStyle = band(bronze.gilt);
		pen.fillRect(0, 0, 440, 56);
		// Leaves two gilt lines, each 2 high. The gilt between them has to be cleared and not just
		// painted over, because it would shine through where the next band is half clear.
		pen.clearRect(0, 2, 440, 52);
		pen.fillStyle = band(dyeOf(side)[1]);
		pen.fillRect(0, 2, 440, 52);
	});

/** Ink that runs dry towards the right, between two gilt lines. */
const skillStroke: Painter = (_, scale) =>
	picture(860, 110, scale, (pen) => {
		const upper = points("-20,11 120,5 330,9 520,13 690,25 790,43");
		const lower = points("800,51 700,71 560,89 330,99 140,103 -20,99");
		// The upper edge runs to the right and the lower one back to the left, so joined together
		// they go once round the shape. Both reach x = -20, so the left end lies outside the
		// picture.
		trace(pen, [...curve(upper), ...curve(lower)]);
		filled(
			pen,
			sideways(pen, 0, 800, ["#180d0a", [0.62, "#241310"], "#5e1b12"]),
		);
		// Loose hairs of the brush at the dry end. Their tips reach farther right up to the
		// seventh, at 844, and then draw back by 20 each, down to 724 for the last, which gives a
		// ragged point.
		for (let i = 0; i < 13; i++) {
			const hair: Point[] = [
				[430 + i * 9, 21 + i * 5.2],
				[610 + i * 12, 25 + i * 4.6],
				[760 + i * 14 - Math.max(0, i - 6) * 34, 41 + i * 3.4],
			];
			stroke(pen, hair, [1, 5 - i * 0.15, 0.3], i % 3 ? "#240f0b" : "#7a2218");
		}
		for (const line of [
			"0,102 300,100 560,90 720,68",
			"0,8 300,7 540,12 720,27",
		])
			stroke(pen, points(line), [1, 3, 0.5], bronze.gilt);
	});

const verdict: Painter = (path, scale) =>
	picture(520, 150, scale, (pen) => {
		const { word, letters, ground } = verdictOf(path);
		// The tails of the ribbon, drawn once and mirrored about x = 260. They start at 380 and
		// 140, inside the plate that spans 80 to 440, so the plate must come after them to hide
		// their inner ends.
		for (const side of [-1, 1]) {
			pen.save();
			pen.translate(260, 0);
			pen.scale(side, 1);
			trace(pen, points("120,48 252,48 228,84 252,120 120,120"));
			inked(
				pen,
				sideways(pen, 150, 252, [lacquer.shade, ground]),
				2,
				bronze.gilt,
			);
			pen.restore();
		}
		trace(pen, points("104,26 416,26 440,72 416,118 104,118 80,72"));
		inked(pen, downward(pen, 26, 150, [ground, lacquer.shade]), 3, bronze.gilt);
		write(pen, word, 260, 70, {
			font: "title",
			size: 96,
			spacing: 18,
			colour: letters,
			align: "center",
			outline: 4,
		});
	});

function drawSunburst(
	pen: Pen,
	x: number,
	y: number,
	length: number,
	colour: string,
) {
	pen.fillStyle = outward(pen, x, y, length, [colour, fade("#000000", 0)]);
	// Each step is 15 degrees and only its first half is filled, so rays and gaps are equally
	// wide.
	for (let i = 0; i < 24; i++) {
		pen.beginPath();
		pen.moveTo(x, y);
		pen.arc(x, y, length, (i * Math.PI) / 12, ((i + 0.5) * Math.PI) / 12);
		pen.fill();
	}
}

/** A wash in the colour of the verdict, with clouds. */
const verdictGround: Painter = (path, scale) =>
	picture(1000, 440, scale, (pen) => {
		const { ground } = verdictOf(path);
		// The seed is a fixed word and not the path, so the clouds lie in the same places for
		// every verdict.
		const dice = new Dice("verdict");
		pen.fillStyle = downward(pen, 0, 440, [
			fade(ground, 0.6),
			fade(ground, 0.25),
			fade(ground, 0),
		]);
		pen.fillRect(0, 0, 1000, 440);
		if (path.endsWith("win"))
			drawSunburst(pen, 240, 210, 330, fade("#ffd777", 0.4));
		for (let i = 0; i < 10; i++) {
			const [x, y] = [50 + i * 100, dice.between(40, 330)];
			cloudScroll(
				pen,
				x,
				y,
				dice.between(26, 44),
				i % 2 ? 1 : -1,
				fade(bronze.gilt, 0.1),
				2,
			);
		}
		// It ends softly at the top and at both sides.
		pen.globalCompositeOperation = "destination-in";
		// Only the opacity of a mask counts here, not its colour: the picture stays where the mask
		// is opaque and goes where it is clear. The two masks work one after the other, so the
		// upper corners fade from both directions. Anything painted later in this mode would cut
		// the picture again.
		const clear = fade(bronze.gilt, 0);
		for (const mask of [
			downward(pen, 0, 440, [clear, [0.2, bronze.gilt], bronze.gilt]),
			sideways(pen, 0, 1000, [
				clear,
				[0.08, bronze.gilt],
				[0.92, bronze.gilt],
				clear,
			]),
		]) {
			pen.fillStyle = mask;
			pen.fillRect(0, 0, 1000, 440);
		}
	});

const grade: Painter = (path, scale) =>
	picture(220, 220, scale, (pen) => {
		const letters = CommonConfig.EVALUATE_ARY[numberOf(path) - 1] ?? "";
		traceStar(pen, 110, 110, 104, 24, 92 / 104);
		inked(pen, downward(pen, 0, 220, GILDING), 2);
		traceCircle(pen, 110, 110, 82);
		inked(pen, downward(pen, 28, 192, ["#d2492f", "#6a1a14"]), 3, "#fdecb6");
		write(pen, "评价", 110, 56, {
			font: "title",
			size: 26,
			colour: "#f9ead0",
			align: "center",
		});
		// More letters get a smaller size, so that they fit the same disc: 112 for one, 92 for
		// two, 72 for three.
		write(pen, letters, 110, 120, {
			size: [112, 92, 72][letters.length - 1],
			colour: VERDICTS.win?.letters,
			align: "center",
			outline: 4,
		});
	});

/**
 * The digits allowed in the patterns match what the painters can look up, such as five kinds of
 * soldier for five words. Widen both together.
 */
export const rules: readonly PictureRule[] = [
	[/^images\/generalbust\//, bust],
	[/^ui\/battle\/flag_[1-6]$/, flag],
	[/^ui\/battle\/shadow$/, shadow],
	[/^ui\/battle\/ring_[12]$/, ring],
	[/^ui\/battle\/party_[12]$/, party],
	[/^ui\/battle\/round_plate$/, roundPlate],
	[/^ui\/battle\/skill_stroke$/, skillStroke],
	[/^ui\/battle\/result_(win|fail|even)$/, verdict],
	[/^ui\/battle\/result_bg_(win|fail|even)$/, verdictGround],
	[/^ui\/battle\/grade_[1-8]$/, grade],
	[
		/^ui\/battle\/soldier_kind_[1-5]$/,
		(path, scale) =>
			paintMedal(`images/${KIND_WORDS[numberOf(path) - 1]}`, scale),
	],
];

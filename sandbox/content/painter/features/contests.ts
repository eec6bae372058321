/*
 * Paints the pictures for contests and ranks: signs, caps, titles in lettering, and wide
 * backdrops. Most of the small ones turn a number in the path into a table entry, with a default
 * sign or an empty word where the table has none. Titles are looked up in the shared text and
 * prestige tables, and one function turns such a lookup into a painter. The indoor backdrop is
 * drawn here from back to front, while the outdoor ones are only settings.
 */
import ranks from "../../tables/PrestigeCfg.json";
import texts from "../../texts/keys.cn.json";
import { downward, fade, inked, lined, picture, points, trace } from "../brush";
import { drawBurningMedal } from "../kit/marks";
import { glow } from "../kit/shapes";
import { inWords } from "../numerals";
import type { Painter, PictureRule } from "../painters";
import { figureInk } from "../palette";
import { beam, framed, outdoors, pillar } from "../places/maps/outdoors";
import { lettering, paintSign } from "../things";
import { drawThing } from "../treasures/treasure";
import type { Sign } from "../words";
import { numberOf } from "../words";

const FIRST_OFFICE = 27;
const LOWEST_NOBILITY = 26;

/**
 * Stages count from 0 and the text keys from 1, so stage 0 reads level1.
 */
const nobility = (stage: number) =>
	(texts as Record<string, string>)[`nobility.level.level${stage + 1}`] ?? "";

function position(number: number): string {
	// The remainder sends 26 round to stage 0, while 1 to 25 stay as they are.
	if (number < FIRST_OFFICE) return nobility(number % LOWEST_NOBILITY);
	// Takes every tenth row: 27 reads row 0 and 28 row 10. This leans on the order of the rows in
	// the table.
	const rank = Object.values(ranks.PrestigeCfg)[(number - FIRST_OFFICE) * 10];
	// Keeps the part of the name before the dot; past the end of the table the title is empty.
	return rank?.name.split("·")[0] ?? "";
}

const words =
	(text: (number: number) => string, size: number): Painter =>
	(path, scale) =>
		lettering(text(numberOf(path)), scale, size);

const GRADES: readonly Sign[] = [
	{ glyph: "wizard-staff", material: "wood" },
	{ glyph: "jian", material: "steel" },
	{ glyph: "qiang", material: "steel" },
	{ glyph: "guandao", material: "bronze" },
	{ glyph: "helm", material: "bronze" },
	{ glyph: "helm", material: "gilt" },
	{ glyph: "tiger-head", material: "gilt" },
	{ glyph: "sea-dragon", material: "gilt" },
];

/**
 * The rule lets any number through, so those above eight get the gilt helm.
 */
const grade: Painter = (path, scale) =>
	paintSign(
		GRADES[numberOf(path) - 1] ?? { glyph: "helm", material: "gilt" },
		2 * scale,
	);

const gradeGround: Painter = (path, scale) =>
	picture(200, 204, scale, (pen) => {
		pen.translate(20, 20);
		drawBurningMedal(
			pen,
			160,
			(["blue", "purple", "cinnabar"] as const)[numberOf(path) - 1] ?? "blue",
		);
	});

/**
 * Colour and grade turn at different rates, five and three, so a pair comes back only after 15
 * numbers. Number 7 gives azure with grade 2.
 */
const hat: Painter = (path, scale) =>
	paintSign(
		{
			glyph: "cap",
			material:
				(["bronze", "steel", "azure", "cinnabar", "plum"] as const)[
					numberOf(path) % 5
				] ?? "gilt",
			grade: 1 + (numberOf(path) % 3),
		},
		2 * scale,
	);

/** A hall where honours are given: what stands between its pillars covers nothing. */
const court = framed([854, 596], (pen) => {
	// The line where wall and floor meet. The lower beam ends on it, 362 + 62, so the two have to
	// move together.
	const floor = 424;
	pen.fillStyle = downward(pen, 0, floor, ["#dcb877", "#f3dfae", "#d9b679"]);
	pen.fillRect(0, 0, 854, floor);
	pen.beginPath();
	for (let x = 14; x < 854; x += 32) {
		pen.moveTo(x, 0);
		pen.lineTo(x, floor);
	}
	for (let y = 56; y < floor; y += 32) {
		pen.moveTo(0, y);
		pen.lineTo(854, y);
	}
	// The whole lattice is one stroke, so the half-clear lines do not darken where they cross.
	lined(pen, 3, fade("#7a3f24", 0.6));
	beam(pen, -4, 362, 862, 62);
	pen.fillStyle = downward(pen, floor, 596, ["#7d4a2b", "#43240f"]);
	pen.fillRect(0, floor, 854, 172);
	pen.beginPath();
	// The boards are 66 apart at the back and 120 at the front, which gives the depth. The count
	// starts far outside the picture because the back edge shrinks to 0.55 and would otherwise
	// stay bare at the sides.
	for (let x = -1200; x <= 1200; x += 120) {
		pen.moveTo(427 + x * 0.55, floor);
		pen.lineTo(427 + x, 596);
	}
	lined(pen, 2, fade("#2a1710", 0.5));
	// Ends at 600, below the picture, so no outline shows along the front.
	trace(pen, points("300,424 554,424 660,600 194,600"));
	inked(pen, downward(pen, floor, 596, ["#a5331f", "#7c2018"]), 2);
	for (const edge of ["314,426 216,600", "540,426 638,600"]) {
		trace(pen, points(edge), false);
		lined(pen, 4, "#d9a94f");
	}
	for (const x of [17, 235, 620, 837]) {
		pillar(pen, x, 454);
		for (const y of [40, 396]) {
			pen.beginPath();
			pen.rect(x - 18, y, 36, 12);
			inked(pen, "#d9a94f", 1.6);
		}
	}
	// Comes after the pillars to cover their tops. Its lower edge, at 28, is where the cords of
	// the lanterns begin.
	beam(pen, -4, -4, 862, 32);
	for (const x of [126, 728]) {
		trace(pen, points(`${x},28 ${x},82`), false);
		lined(pen, 2.4, figureInk);
		// The light goes first, so that it lies behind the lantern.
		glow(pen, x, 112, 70, "#fff0c0", 0.8);
		drawThing(
			pen,
			{ glyph: "asian-lantern", material: "cinnabar" },
			x,
			110,
			76,
		);
	}
});

export const rules: readonly PictureRule[] = [
	[
		/^images\/modules\/contest\/arena$/,
		outdoors([1004, 534], 230, {
			sky: "day",
			ground: "sand",
			landmark: "camp",
		}),
	],
	[
		/^images\/modules\/contest\/cup$/,
		outdoors([974, 544], 170, {
			sky: "dawn",
			ground: "grass",
			landmark: "pass",
		}),
	],
	[
		/^images\/modules\/contest\/king$/,
		outdoors([974, 544], 170, {
			sky: "dusk",
			ground: "earth",
			landmark: "city",
		}),
	],
	[
		/^images\/modules\/contest\/competition$/,
		// The champion's prize stands in the middle, where a city has its gate.
		outdoors([1304, 474], 190, {
			sky: "dusk",
			ground: "sand",
			landmark: "camp",
		}),
	],
	[
		/^images\/modules\/contest\/tournament$/,
		outdoors([634, 534], 250, {
			sky: "dawn",
			ground: "earth",
			landmark: "pass",
		}),
	],
	[/^images\/modules\/contest\/court$/, court],
	[/^ui\/tournament\/ui_level-\d+$/, grade],
	[/^ui\/tournament\/ui_level_bg_/, gradeGround],
	[/^images\/protect\/ui_d_30(19|20)_/, hat],
	[/^images\/protect\/ui_d_3022_/, words(position, 52)],
	[/^images\/protect\/ui_d_3023_/, words(nobility, 52)],
	[/^images\/protect\/ui_d_3024_/, words((n) => `${inWords(n)}阶`, 34)],
];

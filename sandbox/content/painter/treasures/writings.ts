/*
 * Draws things that carry writing or plans: books, slips, scrolls, a map, seals, a letter and a
 * leaf of an almanac. Shapes are painted from back to front, and on several of them the details
 * decide which mark is shown: a title, an emblem, or a default if there is neither. Small helpers
 * set a column of letters, a scroll's rod and a mounted sheet. planOf builds on the sheet to show
 * a drawing from another module at a smaller size.
 */
import { fade, type Pen } from "../brush";
import { drawGlyph } from "../glyph";
import { write } from "../letters";
import { material } from "../palette";
import { scaleArmour } from "./armour";
import { crescentGlaive } from "./arms";
import {
	BARE,
	type Drawing,
	darkWood,
	disc,
	form,
	gold,
	iron,
	mark,
	paper,
	redSilk,
	slanted,
	strand,
	THIN,
	type Tones,
} from "./form";

/**
 * Sets letters one under another, 1.05 times their size apart. y belongs to the first letter, so a
 * caller that wants the column centred has to move it up by half of all its steps.
 */
const column = (
	pen: Pen,
	words: string,
	x: number,
	y: number,
	size: number,
	colour = "#3a1a12",
) => {
	for (const [i, letter] of [...words].entries())
		write(pen, letter, x, y + i * size * 1.05, {
			font: "title",
			size,
			colour,
			align: "center",
		});
};

/** A book sewn at its right side, as books of silk and paper are. */
export const titledBook: Drawing = (pen, tones, { title = "兵法" }) => {
	// Turns the book by 0.1 radians around (50,50) instead of the corner (0,0). The restore at the
	// end undoes this; without it, whatever is drawn next would be turned too.
	pen.save();
	pen.translate(50, 50);
	pen.rotate(-0.1);
	pen.translate(-50, -50);
	form(pen, "M22,88 L14,95 L78,95 L86,88Z", paper, THIN);
	form(pen, "M22,6 L14,13 L14,95 L22,88Z", paper, THIN);
	mark(pen, "M17.5,12 V92 M19.8,10 V90 M16,93 H80 M19,90.5 H83", 0.7);
	form(pen, "M22,6 H86 V88 H22Z", tones, { edge: 2.4 }, () => {
		mark(
			pen,
			"M30,96 C40,70 60,84 70,62 M34,96 C46,78 62,88 74,70",
			1.4,
			fade(tones[0], 0.35),
		);
		mark(
			pen,
			"M76,0 V100 M76,16 H90 M76,35 H90 M76,59 H90 M76,78 H90",
			1.5,
			"#fff6df",
		);
	});
	form(pen, "M27,12 H46 V66 H27Z", paper, THIN);
	mark(pen, "M29.5,14.5 H43.5 V63.5 H29.5Z", 0.8);
	// Up to two letters keep size 19. From three on they share 50 units: three get about 16.7
	// each.
	const size = Math.min(19, 50 / title.length);
	// The middle of the label is (36.5,39). Two letters of 19 stand 19.95 apart, so the first goes
	// to y=29.025 and the second to 48.975.
	column(pen, title, 36.5, 39 - (size * 1.05 * (title.length - 1)) / 2, size);
	pen.restore();
};

export const bambooSlips: Drawing = (pen, tones, { title }) => {
	for (let i = 0; i < 9; i++) {
		// Slips are 8.4 wide and 9.2 apart, which leaves gaps of 0.8. The sine moves a top by at
		// most 1.4, so the row looks uneven yet comes out the same each time.
		const [x, y] = [5 + i * 9.2, 12 + Math.sin(i * 0.9) * 1.4];
		form(pen, `M${x},${y} h8.4 v74 h-8.4Z`, tones, { edge: 1.2, line: 1.3 });
		for (let k = 0; k < 5; k++)
			mark(
				pen,
				`M${x + 2.6},${y + 18 + k * 8} h3.4 m-1.7,-2 v5`,
				1,
				fade("#24140f", 0.8),
			);
	}
	form(pen, "M84,8 C97,8 97,92 84,92 C79,90 79,10 84,8Z", [
		tones[1],
		tones[2],
		tones[2],
	]);
	for (const y of [24, 74]) strand(pen, `M4,${y} H92`, 2.2, redSilk[1]);
	if (!title) return;
	form(pen, "M24,14 H62 V86 H24Z", paper, THIN);
	// Two letters of size 32 stand at y=34 and 67.6 and fill the label, which ends at y=86.
	column(pen, title, 43, 34, 32);
};

/**
 * y is the top of the wood, which is 9 high; the knobs stand out 1.5 above and below it. Draw it
 * after the sheet, whose edge it has to cover: in edict the silk starts at y=12 and the upper rod
 * lies from 6 to 15.
 */
const rod = (pen: Pen, y: number) => {
	form(pen, `M8,${y} H92 V${y + 9} H8Z`, darkWood, THIN);
	for (const x of [3, 91])
		form(pen, `M${x},${y - 1.5} h6 v12 h-6Z`, gold, THIN);
};

/** An order on a silk scroll, with its seal, or a leaf that is sealed with the first character of its book. */
export const edict: Drawing = (pen, tones, { emblem, title = "令" }) => {
	form(pen, "M14,12 H86 V88 H14Z", [tones[1], tones[1], tones[2]], THIN);
	form(pen, "M23,19 H77 V81 H23Z", paper, THIN);
	// Columns run from right to left. Those at 71 and 62 take seven marks, down to y=74. Those at
	// 53 and 44 stop after three, at y=42, which leaves the lower left corner free for the seal.
	for (const x of [71, 62, 53, 44])
		for (let y = 26; y < (x < 55 ? 46 : 76); y += 8)
			mark(
				pen,
				`M${x - 2.6},${y} h5.2 m-2.6,-2 v6 m-2.4,-1.4 l4.8,0`,
				1.1,
				"#3a1a12",
			);
	form(pen, "M27,50 H54 V77 H27Z", redSilk, BARE);
	// Here an emblem wins over the title, unlike on beastSeal.
	if (emblem) drawGlyph(pen, emblem, 40.5, 63.5, 23, "#fff3dc");
	else
		write(pen, title.slice(0, 1), 40.5, 63.5, {
			font: "title",
			size: 24,
			colour: "#fff3dc",
			align: "center",
		});
	rod(pen, 6);
	rod(pen, 85);
};

export const tiedScroll: Drawing = (pen, tones) => {
	pen.save();
	pen.translate(50, 50);
	pen.rotate(-0.6);
	// The origin is now the middle of the picture. The shorter scroll goes first, with half a
	// length of 42 * 0.86 = 36.12. The longer one overlaps it between y=0 and 2, and the band from
	// -23 to 25 then holds both.
	for (const [y, share] of [
		[12, 0.86],
		[-10, 1],
	] as const) {
		const half = 42 * share;
		form(
			pen,
			`M${-half - 6},${y - 5} H${half + 6} V${y + 5} H${-half - 6}Z`,
			darkWood,
			THIN,
		);
		form(
			pen,
			`M${-half},${y - 12} H${half} V${y + 12} H${-half}Z`,
			tones,
			{ edge: 4 },
			() =>
				mark(
					pen,
					`M${-half + 8},${y - 14} v28 M${half - 8},${y - 14} v28`,
					3,
					redSilk[1],
				),
		);
	}
	form(pen, "M-7,-23 H7 V25 H-7Z", redSilk, { edge: 2 });
	form(pen, "M0,0 C-22,-14 -24,10 0,4 C24,10 22,-14 0,0Z", redSilk, THIN);
	form(pen, "M0,-3 a5,5 0 1 0 0.1,0Z", gold, THIN);
	pen.restore();
};

/** A plan on old paper: hills, a river, a way, and where it ends. */
export const plan: Drawing = (pen, tones) => {
	form(
		pen,
		"M6,16 L30,8 L50,14 L72,6 L95,14 L92,34 L96,58 L92,88 L70,94 L50,88 L28,95 L7,86 L10,60 L5,38Z",
		tones,
		{ edge: 3 },
		() => {
			mark(pen, "M30,8 L28,95 M72,6 L70,94", 1, fade("#6a4222", 0.5));
			mark(pen, "M100,22 C78,26 84,44 66,50 C48,56 56,74 38,100", 7, "#7fb0b4");
			mark(
				pen,
				"M100,22 C78,26 84,44 66,50 C48,56 56,74 38,100",
				1,
				fade("#ffffff", 0.7),
			);
			for (const [x, y, s] of [
				[26, 34, 1],
				[40, 30, 0.8],
				[74, 76, 1],
			] as const)
				form(
					pen,
					`M${x - 13 * s},${y + 9 * s} L${x - 3 * s},${y - 11 * s} L${x + 2 * s},${y - 3 * s} L${x + 6 * s},${y - 8 * s} L${x + 14 * s},${y + 9 * s}Z`,
					["#a9cdb4", "#4f8a78", "#2b5a50"],
					THIN,
				);
			// The dash stays set on the pen until it is changed, so it is cleared right after the
			// way is drawn, or later strokes could come out broken.
			pen.setLineDash([4, 4]);
			mark(pen, "M16,78 C26,58 40,66 48,46 C54,34 66,32 80,38", 2.4, "#8a2418");
			pen.setLineDash([]);
		},
	);
	// Pole and flag stand outside the callback because the flag's tip, at x=97, passes the edge of
	// the paper.
	mark(pen, "M80,40 V18", 2.4);
	form(pen, "M80,17 L97,23 L80,30Z", redSilk, THIN);
};

/** Colours of a stamp's silk and collar by grade; they repeat, with one more stud each time. */
const bands: readonly Tones[] = [
	redSilk,
	material.jade,
	material.azure,
	material.plum,
	material.silk,
];

/** A seal whose handle is a lying beast. */
export const beastSeal: Drawing = (
	pen,
	tones,
	{ emblem, title, grade = 0 },
) => {
	// A grade counts only together with a title. Ranks 1 to 5 give one stud and 6 to 10 give two:
	// rank 7 has two studs and the second band, jade. Rank 0 gives no stud, and its index of -1
	// finds no band, so red silk steps in.
	const rank = title ? grade : 0;
	const studs = Math.ceil(rank / bands.length);
	const band = bands[(rank - 1) % bands.length] ?? redSilk;
	strand(pen, "M28,40 C4,40 4,64 12,78", 2, band[1]);
	form(pen, "M8,76 h8 l3,18 h-14Z", band, THIN);
	form(
		pen,
		"M26,52 C20,40 26,28 38,27 C44,26 48,29 52,26 C51,18 54,11 59,14 C64,10 72,10 75,14 C81,12 83,18 80,24 C84,32 80,40 74,42 L76,52Z",
		tones,
		{ edge: 3 },
		() => {
			mark(
				pen,
				"M34,30 c-3,6 -2,10 1,14 M42,28 c-3,6 -2,12 1,16 M49,29 c-2,6 -1,10 1,13 M60,44 c2,4 2,6 1,10",
				1.6,
			);
			// A frown, the sign of the king between the ears, and fangs
			mark(pen, "M58.5,21 L65.5,24.6 M78.5,21 L72.5,24.6", 2.4);
			mark(pen, "M61.5,25.4 h3.4 M73.4,25.4 h3.2", 2.2);
			mark(pen, "M66,14.5 h6 M66.6,17.2 h4.8 M66,20 h6 M69,14.5 v5.5", 1.1);
			form(pen, "M66.4,28 h5.4 l-2.7,2.8Z", redSilk, { edge: 0, line: 0.8 });
			form(
				pen,
				"M62.6,32.4 Q69,30.4 75.6,32.4 L74,38 Q69,40 64.2,38Z",
				redSilk,
				{
					edge: 0,
					line: 1,
				},
			);
			form(pen, "M64.4,32.2 h2.6 l-1.2,4Z M71.4,32.2 h2.6 l-1.4,4Z", paper, {
				edge: 0,
				line: 0.6,
			});
		},
	);
	form(
		pen,
		"M30,50 L78,50 L88,64 L20,64Z",
		rank ? band : [tones[0], tones[0], tones[1]],
		THIN,
	);
	form(pen, "M20,64 H88 V90 H20Z", tones, { edge: 3 }, () => {
		mark(pen, "M26,70 H82 V90 M26,70 V90", 1.2);
		// Title before emblem before the plain pattern. The returns leave only this callback, so
		// the base and the studs are still drawn. Up to two letters have size 25; three get 62 /
		// 3, about 20.7.
		if (title) {
			write(pen, title, 54, 77, {
				font: "title",
				size: Math.min(25, 62 / title.length),
				colour: "#4a120b",
				align: "center",
			});
			return;
		}
		if (emblem) {
			drawGlyph(pen, emblem, 54, 80, 17, "#3a1a12");
			return;
		}
		mark(
			pen,
			"M34,82 c0,-8 9,-8 9,-2 c0,5 -6,4 -5,0 M74,82 c0,-8 -9,-8 -9,-2 c0,5 6,4 5,0 M48,78 h12 M54,74 v10",
			1.5,
		);
	});
	form(pen, "M20,88 H88 V95 H20Z", band, THIN);
	// Studs stand 10 apart around x=54: one at 54, two at 49 and 59.
	for (let i = 0; i < studs; i++)
		form(pen, disc(54 + 10 * (i - (studs - 1) / 2), 57, 3.6), gold, THIN);
};

/** News on a sealed tablet; the feather tells the courier to fly. */
export const urgentLetter: Drawing = slanted((pen, tones) => {
	// Coordinates here lie around a middle point. From the feather's tip at -78 to the tablet's
	// foot at 56 the letter is 134 units high; scaled by 0.78 and moved down by 7, it runs from
	// about -54 to 51.
	pen.translate(-3, 7);
	pen.scale(0.78, 0.78);
	form(
		pen,
		"M10,-30 C4,-52 14,-72 34,-78 C40,-56 34,-36 16,-22Z",
		["#ffffff", "#cfe3ea", "#6f8f9e"],
		THIN,
		() =>
			mark(
				pen,
				"M12,-24 C18,-44 24,-60 34,-78 M20,-42 l12,-6 M17,-34 l14,-4",
				1.4,
			),
	);
	form(pen, "M-20,-46 L0,-56 L20,-46 V56 H-20Z", tones, { edge: 3 }, () => {
		mark(pen, "M-9,-36 v10 M-9,-20 v14 M-9,24 v8 M-9,38 v10", 2.6);
		mark(pen, "M9,-36 v14 M9,-16 v8 M9,24 v12 M9,42 v6", 2.6);
	});
	for (const y of [-2, 14])
		form(pen, `M-22,${y} h44 v4 h-44Z`, redSilk, { edge: 0.6, line: 1 });
	form(pen, "M-11,-3 H11 V21 H-11Z", darkWood, THIN);
	write(pen, "急", 0, 9, {
		font: "title",
		size: 19,
		colour: "#ffe9b0",
		align: "center",
	});
}, 0.35);

/** A leaf of the almanac for a day of good luck. */
export const almanac: Drawing = (pen, tones) => {
	const board: Tones = [tones[1], tones[2], tones[2]];
	form(pen, "M16,14 H84 V95 H16Z", board);
	// Counts down so that the leaf without an offset is painted last and lies on top; the others
	// show at its right and lower edges.
	for (const i of [3, 2, 1, 0])
		form(pen, `M${20 + i},${24 + i} H${80 + i} V${89 + i} H${20 + i}Z`, paper, {
			edge: 0,
			line: 1,
		});
	form(pen, "M12,8 H88 V26 H12Z", redSilk);
	for (const x of [28, 50, 72])
		form(pen, `M${x},13 a4,4 0 1 0 0.1,0Z`, gold, THIN);
	write(pen, "吉", 50, 55, {
		font: "title",
		size: 44,
		colour: "#b53424",
		align: "center",
	});
	mark(pen, "M27,33 V82 M73,33 V82", 1.2, "#7a5a3a");
};

/** A plan on paper, mounted on silk between two rods, with its master's seal. */
function drawPlan(pen: Pen, tones: Tones, draw: () => void) {
	form(pen, "M10,14 H90 V86 H10Z", tones, { edge: 2 }, () =>
		mark(pen, "M14,10 V90 M86,10 V90", 1.2, gold[1]),
	);
	form(pen, "M18,19 H82 V81 H18Z", paper, { edge: 1.4, line: 1 }, () => {
		// Runs before the notes and the seal, so that these stay on top of whatever it paints.
		draw();
		mark(pen, "M24,25 v4 M24,32 v6 M24,41 v3 M30,25 v6 M30,34 v4", 1.8);
		form(pen, "M69,67 h9 v10 h-9Z", redSilk, BARE);
		mark(pen, "M71,70 h5 M71,74 h5 M73.5,70 v4", 1, "#fff3d8");
	});
	rod(pen, 7);
	rod(pen, 84);
}

/** A scroll that shows a thing as its smith plans it. */
const planOf =
	(thing: Drawing): Drawing =>
	(pen, tones) =>
		drawPlan(pen, tones, () => {
			// Shrinks a field of 100 by 100 to 60 by 60 at (21,20), inside the paper that spans 18
			// to 82 and 19 to 81. The pen has to be put back because drawPlan still sets its notes
			// and seal at full scale.
			pen.save();
			pen.translate(21, 20);
			pen.scale(0.6, 0.6);
			// The thing gets iron tones and no details; the caller's tones colour only the silk
			// mount.
			thing(pen, iron, {});
			pen.restore();
		});

export const weaponPlan = planOf(crescentGlaive);

export const armourPlan = planOf(scaleArmour);

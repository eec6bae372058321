/*
 * Paints armour, headgear, a cloak and shields from path strings in a field of about 100 units. A
 * drawing lays down the large pieces first and then covers their seams with belts, collars, brims
 * or bands, so the order of the calls matters. Parts that come in pairs are written out for the
 * left side and handed as functions to twice. The details carry the choices of the wearer: an
 * emblem takes the place of the default ornament where there is one, and a dye replaces the red
 * silk of belts and collars.
 */
import { fade, mix, type Pen, points } from "../brush";
import { drawGlyph } from "../glyph";
import { figureInk } from "../palette";
import { lamellar } from "../portrait/sitter";
import {
	around,
	BARE,
	type Drawing,
	darkWood,
	disc,
	form,
	gold,
	mark,
	paper,
	plaque,
	redSilk,
	THIN,
	type Tones,
	twice,
} from "./form";

export const armour: Drawing = (pen, tones, { emblem, dye = redSilk }) => {
	// The plates take the tones as middle, dark and light, which is not the order that form gets;
	// the helmet and the scale armour do the same.
	const plates = [tones[1], tones[2], tones[0]] as const;
	const torso = "30,14 42,20 58,20 70,14 76,34 74,60 80,90 20,90 26,60 24,34";
	lamellar(pen, points(torso), plates, 9);
	form(pen, "M22,58 L78,58 L79,67 L21,67Z", dye, THIN);
	form(pen, "M43,56 L57,56 L57,69 L43,69Z", gold, THIN);
	if (emblem) plaque(pen, emblem, 50, 41, 15);
	else {
		form(pen, disc(50, 40, 11), gold, THIN);
		form(pen, disc(50, 40, 7), ["#ffffff", "#d9e3e6", "#7d8c94"], THIN);
	}
	mark(pen, "M34,20 L43,34 M66,20 L57,34", 2.6, dye[1]);
	twice(pen, () =>
		lamellar(pen, points("30,12 14,16 4,34 8,52 24,48 30,30"), plates, 4),
	);
	form(pen, "M30,12 C40,24 60,24 70,12 L66,9 C58,16 42,16 34,9Z", gold, THIN);
};

/** Small rings, linked row by row, over a coat of silk that is closed crosswise. */
export const mailShirt: Drawing = (pen, tones) => {
	// Rows are 5 apart, from y 10 to 90. A row has 18 arcs of width 6, 108 in all, and an odd row
	// starts 3 further left, half an arc, so its arcs hang between those above. Even so, x 0 to
	// 105 is covered in every row. The rows are joined into one path, so that a single stroke
	// paints them.
	const rings = Array.from({ length: 17 }, (_, row) => {
		const start = row % 2 ? -3 : 0;
		return `M${start},${10 + row * 5} ${"q3,6 6,0 ".repeat(18)}`;
	}).join("");
	form(pen, "M24,70 H76 L88,98 H12Z", redSilk, THIN);
	form(
		pen,
		"M34,7 L17,13 L1,50 L18,60 L27,46 L27,62 L13,90 H47 L50,76 L53,90 H87 L73,62 L73,46 L82,60 L99,50 L83,13 L66,7Z",
		tones,
		{ edge: 3 },
		() => {
			mark(pen, rings, 1.5, fade(tones[2], 0.95));
			twice(pen, () =>
				form(pen, "M-2,43 L24,56 L20,66 L-4,53Z", redSilk, THIN),
			);
		},
	);
	form(pen, "M40,7 H60 L50,24Z", paper, THIN);
	// The second band crosses over this one, and the belt then hides their lower ends, which reach
	// y 56 while the belt begins at 54.
	form(pen, "M60,4 L68,8 L36,56 H28Z", redSilk, THIN);
	form(pen, "M40,4 L32,8 L64,56 H72Z", redSilk, THIN);
	form(pen, "M26,54 H74 V63 H26Z", darkWood, THIN);
	form(pen, "M43,52 H57 V65 H43Z", gold, THIN);
};

export const helmet: Drawing = (pen, tones) => {
	form(
		pen,
		"M50,16 C50,2 66,-2 84,6 C94,12 98,22 96,34 C88,22 74,18 62,20 C58,20 52,20 50,16Z",
		redSilk,
	);
	mark(pen, "M56,14 C70,6 82,12 92,26 M58,17 C68,12 78,14 86,20", 1);
	const plates = [tones[1], tones[2], tones[0]] as const;
	twice(pen, () =>
		lamellar(pen, points("18,54 34,56 38,74 32,94 14,84 12,66"), plates, 4),
	);
	form(
		pen,
		"M16,58 C14,34 28,20 50,18 C72,20 86,34 84,58Z",
		tones,
		{ edge: 3 },
		() =>
			mark(
				pen,
				"M50,18 L50,58 M33,24 C28,36 28,48 29,58 M67,24 C72,36 72,48 71,58",
				1.3,
			),
	);
	// The brim hides the straight lower edge of the bowl at y 58, and the gold socket painted
	// later hides the root of the plume at 50,16.
	form(pen, "M10,52 C30,46 70,46 90,52 L88,64 C70,58 30,58 12,64Z", gold);
	form(pen, "M50,42 L58,53 L50,64 L42,53Z", redSilk);
	form(pen, "M46,8 L54,8 L57,20 L43,20Z", gold, THIN);
};

export const roundShield: Drawing = (pen, tones, { emblem }) => {
	form(pen, "M50,5 a45,45 0 1 0 0.1,0Z", tones, { edge: 4 }, () => {
		form(pen, "M50,17 a33,33 0 1 0 0.1,0Z", redSilk, { edge: 3 });
		// The diagonals start at 27 because 33 divided by the root of 2 is about 23.3, and 50 less
		// 23.3 is 26.7, the edge of the red field. The lines cross in the centre, where the plaque
		// or the boss covers them.
		mark(
			pen,
			"M50,17 V83 M17,50 H83 M27,27 L73,73 M73,27 L27,73",
			1.4,
			gold[1],
		);
	});
	if (emblem) plaque(pen, emblem, 50, 50, 21);
	else {
		form(pen, disc(50, 50, 14), gold, { edge: 3 });
		form(pen, disc(50, 50, 7), tones, THIN);
	}
	for (const [x, y] of around(12, 39)) {
		form(pen, disc(x, y, 2.4), gold, {
			edge: 0,
			line: 0.9,
		});
	}
};

/** The cap of a lord: the band tells his rank. */
export const courtCap: Drawing = (pen, tones, { grade = 1 }) => {
	const gauze: Tones = [
		mix("#6d625b", tones[1], 0.2),
		mix("#3a312c", tones[1], 0.15),
		mix("#1a1310", tones[2], 0.15),
	];
	twice(pen, () => {
		form(pen, "M22,74 C14,72 4,74 0,80 C4,86 14,86 22,84Z", gauze, THIN);
		mark(pen, "M20,80 C20,88 26,92 28,99", 1.6, redSilk[1]);
	});
	form(
		pen,
		"M20,76 C18,52 22,40 30,36 C32,20 44,10 60,10 C74,10 82,24 80,44 L80,76Z",
		gauze,
		{ edge: 3 },
		() =>
			mark(
				pen,
				"M34,40 C36,26 46,18 60,18 M42,42 C44,30 52,24 66,25 M52,44 C54,36 60,32 74,33 M28,44 H82 M26,54 H82",
				1.4,
				fade("#ffffff", 0.28),
			),
	);
	// The higher a rank, the more ridges.
	for (let i = 0; i < grade; i++) {
		// Centres the ridges on x 52 in steps of 13: one ridge stands at 52, two at 45.5 and 58.5,
		// three at 39, 52 and 65, and a grade of 0 paints none. The band goes on afterwards and
		// covers their feet at y 66.
		const x = 52 + (i - (grade - 1) / 2) * 13;
		mark(
			pen,
			`M${x - 8},66 C${x - 8},34 ${x - 2},20 ${x + 8},14`,
			3.4,
			gold[1],
		);
	}
	form(pen, "M17,68 C36,62 64,62 83,68 L83,82 C64,76 36,76 17,82Z", tones);
	form(pen, "M50,44 L60,56 L57,74 H43 L40,56Z", gold, THIN);
	form(pen, "M50,54 a6,6 0 1 0 0.1,0Z", tones, THIN);
};

/** The crown of kings: strings of pearls hang from its board. */
export const crown: Drawing = (pen, tones) => {
	const string = (x: number, top: number) => {
		mark(pen, `M${x},${top} V${top + 34}`, 1, gold[2]);
		// Six pearls of radius 2.6 hang 6 apart, which leaves 0.8 between them. With the top at 22
		// they reach from y 25 to 60.2.
		for (let i = 0; i < 6; i++)
			form(pen, `M${x},${top + 3 + i * 6} a2.6,2.6 0 1 0 0.1,0Z`, paper, {
				edge: 0.8,
				line: 0.9,
			});
	};
	// The strings hang beside the cap and come before the board, whose gold edge from y 20 to 25
	// then covers their upper ends at 22.
	for (const x of [12, 20, 80, 88]) string(x, 22);
	form(pen, "M28,26 H72 V66 H28Z", tones, { edge: 3 }, () =>
		mark(pen, "M39,26 V66 M50,26 V66 M61,26 V66", 1.6, fade("#ffffff", 0.3)),
	);
	form(pen, "M18,70 H82 V74 H18Z", gold, THIN);
	form(pen, "M24,64 C40,60 60,60 76,64 V82 C60,78 40,78 24,82Z", gold);
	form(pen, "M50,64 l7,7 l-7,7 l-7,-7Z", redSilk, THIN);
	twice(pen, () => mark(pen, "M26,82 C24,90 28,94 26,100", 2, redSilk[1]));
	form(pen, "M10,10 L90,10 L96,20 L4,20Z", tones, THIN);
	form(pen, "M4,20 H96 V25 H4Z", gold, THIN);
};

const fur: Tones = ["#ffffff", "#efe6d4", "#b3a58b"];

/** A sign in gold, which stays clear on any colour. */
const embroider = (
	pen: Pen,
	emblem: string,
	x: number,
	y: number,
	size: number,
) =>
	drawGlyph(pen, emblem, x, y, size, [gold[0], gold[1]], {
		outline: 2.6,
		outlineColour: fade(figureInk, 0.85),
	});

export const cloak: Drawing = (pen, tones, { emblem }) => {
	form(
		pen,
		"M32,14 C42,22 58,22 68,14 C78,34 92,62 95,88 C88,84 82,95 73,88 C66,98 58,87 50,95 C42,87 34,98 27,88 C18,95 12,84 5,88 C8,62 22,34 32,14Z",
		tones,
		{ edge: 3 },
		() => {
			form(
				pen,
				"M50,20 L60,100 L40,100Z",
				[tones[2], tones[2], tones[2]],
				BARE,
			);
			mark(
				pen,
				"M36,24 C32,50 26,70 24,94 M64,24 C68,50 74,70 76,94 M28,36 C22,56 16,70 12,90 M72,36 C78,56 84,70 88,90",
				1.6,
				fade(tones[2], 0.9),
			);
			mark(
				pen,
				"M0,80 C14,74 24,86 34,80 M100,80 C86,74 76,86 66,80",
				1.8,
				gold[1],
			);
		},
	);
	if (emblem) embroider(pen, emblem, 50, 56, 34);
	form(
		pen,
		"M26,17 C24,8 36,4 42,10 C46,14 54,14 58,10 C64,4 76,8 74,17 C72,26 62,28 56,24 C52,22 48,22 44,24 C38,28 28,26 26,17Z",
		fur,
		THIN,
	);
	form(pen, "M50,18 a5.5,5.5 0 1 0 0.1,0Z", gold, THIN);
};

export const kiteShield: Drawing = (pen, tones, { emblem }) => {
	const outline =
		"M50,4 C62,12 78,14 90,12 C94,48 82,80 50,97 C18,80 6,48 10,12 C22,14 38,12 50,4Z";
	form(pen, outline, gold, { edge: 3 });
	form(
		pen,
		"M50,13 C62,19 74,21 83,20 C85,50 74,74 50,88 C26,74 15,50 17,20 C26,21 38,19 50,13Z",
		tones,
		{ edge: 4 },
		() => {
			// An emblem replaces the face below. The return leaves this callback alone, not the
			// whole drawing.
			if (emblem) {
				embroider(pen, emblem, 50, 48, 46);
				return;
			}
			// A beast's face to frighten the foe.
			twice(pen, () => {
				mark(
					pen,
					"M20,26 C30,22 40,28 46,38 M48,44 C46,54 40,56 36,52 M28,66 C36,60 44,62 50,64",
					3,
					fade("#24140f", 0.8),
				);
				form(
					pen,
					"M36,38 a5.6,5.6 0 1 0 0.1,0Z",
					["#fff6cf", "#ffd84d", "#c9661f"],
					THIN,
				);
				mark(pen, "M36,42 v4", 3);
				form(pen, "M40,65 l6,0 l-3,10Z", paper, THIN);
			});
			mark(pen, "M50,40 V56", 3);
		},
	);
};

export const scaleArmour: Drawing = (pen, tones, { emblem, dye = redSilk }) => {
	const plates = [tones[1], tones[2], tones[0]] as const;
	const body = "28,16 40,24 60,24 72,16 78,40 74,60 84,94 16,94 26,60 22,40";
	lamellar(pen, points(body), plates, 7);
	twice(pen, () => {
		form(pen, "M32,12 C14,10 2,26 4,46 C14,50 26,44 32,34Z", gold, { edge: 3 });
		mark(pen, "M10,40 C14,28 22,20 30,20 M18,42 C20,34 26,28 31,28", 1.5);
	});
	form(pen, "M50,28 C64,28 66,50 50,58 C34,50 36,28 50,28Z", gold, THIN);
	if (emblem) plaque(pen, emblem, 50, 42, 14);
	else mark(pen, "M42,40 h5 M53,40 h5 M45,48 q5,4 10,0", 2.2);
	form(pen, "M24,60 H76 L77,68 H23Z", dye, THIN);
	form(pen, "M30,10 C40,26 60,26 70,10 L64,6 C58,14 42,14 36,6Z", dye, THIN);
};

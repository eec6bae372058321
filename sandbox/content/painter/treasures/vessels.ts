/*
 * Draws vessels, boxes and a few other treasures by laying flat shapes over one another, from back
 * to front, on a field of about 100 by 100 units. A drawing gets a pen, three tones that run from
 * light to dark, and details such as a title or an emblem, which some drawings ignore. Outlines go
 * to form, and the callback given to form adds the lines and straps that belong on that surface.
 * The order of the calls is the depth of the picture: a later shape hides the joints and loose
 * ends of an earlier one.
 */
import { fade, type Pen } from "../brush";
import { drawGlyph } from "../glyph";
import { write } from "../letters";
import {
	BARE,
	type Drawing,
	disc,
	form,
	gold,
	mark,
	paper,
	plaque,
	redSilk,
	strand,
	THIN,
	type Tones,
	twice,
} from "./form";

/** A few letters on a thing. */
const letter = (
	pen: Pen,
	text: string,
	x: number,
	y: number,
	size: number,
	colour = "#3a1a12",
) => write(pen, text, x, y, { font: "title", size, colour, align: "center" });

/**
 * The third leg comes first, in the darker tones, so that it stands behind. Handles and side legs
 * are given for the left half alone, and twice supplies the other side. The belly then covers the
 * tops of the legs. The rim, from y=23 down, goes last because it hides the feet of the handles,
 * which end at y=27.
 */
export const tripod: Drawing = (pen, tones, { title }) => {
	const leg = "M22,62 L37,66 C35,78 38,88 36,95 L25,95 C22,86 20,74 22,62Z";
	form(pen, "M44,66 L56,66 L55,90 L45,90Z", [tones[1], tones[2], tones[2]]);
	twice(pen, () => {
		form(
			pen,
			"M20,27 L21,9 Q21,4 26,4 L35,4 Q40,4 40,9 L40,27 L34,27 L34,11 L27,11 L27,27Z",
			tones,
			THIN,
		);
		form(pen, leg, tones);
	});
	form(
		pen,
		"M14,32 L86,32 C86,40 88,48 84,58 C78,74 64,78 50,78 C36,78 22,74 16,58 C12,48 14,40 14,32Z",
		tones,
		{ edge: 3.5 },
		() => {
			mark(pen, "M10,37 H90 M10,62 H90", 1.6);
			// The face of the glutton, cast on old bronzes.
			twice(pen, () => {
				mark(
					pen,
					"M47,41 V58 M44,58 H34 M22,56 C18,50 20,42 27,42 C33,42 33,49 28,49 M36,41 H44",
					1.9,
				);
				// An arc whose two ends meet is not drawn at all, so a full circle ends 0.1 beside
				// its start. It begins at the top: from y=46 with radius 4, the eye has its middle
				// at y=50, where the pupil runs from 49 to 51.
				form(pen, "M38,46 a4,4 0 1 0 0.1,0Z", gold, { edge: 0, line: 1.2 });
				mark(pen, "M38,49 v2", 2.2);
			});
			mark(pen, "M26,68 q5,-6 10,0 t10,0 t10,0 t10,0 t10,0", 1.4);
		},
	);
	if (title) {
		// Radius 19 under radius 15.5 leaves a gold ring 3.5 wide around the red field.
		form(pen, disc(50, 55, 19), gold, THIN);
		form(pen, disc(50, 55, 15.5), redSilk, THIN);
		letter(pen, title, 50, 55, 24, "#ffe9b0");
	}
	form(
		pen,
		"M10,25 Q10,23 13,23 L87,23 Q90,23 90,25 L89,33 L11,33Z",
		tones,
		THIN,
	);
};

/** A bowl on feet, with coals or incense in it. */
export const censer: Drawing = (pen, tones) => {
	mark(
		pen,
		"M44,30 C34,20 54,16 44,4 M58,30 C50,22 66,16 58,8",
		3,
		fade("#fff6df", 0.7),
	);
	twice(pen, () => {
		form(pen, "M24,74 L36,80 L34,95 L25,95Z", tones, THIN);
		strand(pen, "M16,46 C2,42 2,62 18,60", 2.4, tones[1]);
	});
	form(
		pen,
		"M14,42 C10,74 30,86 50,86 C70,86 90,74 86,42Z",
		tones,
		{ edge: 3.5 },
		() => {
			mark(pen, "M8,54 H92", 1.5);
			mark(
				pen,
				"M22,66 c6,-8 12,-2 8,2 M42,68 c6,-8 14,-2 9,3 M66,66 c6,-8 12,-2 8,2",
				1.6,
			);
		},
	);
	form(
		pen,
		"M50,32 a40,9 0 1 0 0.1,0Z",
		["#6b4a30", "#4a2f1e", "#2a1810"],
		THIN,
	);
	form(
		pen,
		"M30,40 C36,32 64,32 70,40 C60,44 40,44 30,40Z",
		["#ffd98a", "#e2552f", "#7c2018"],
		BARE,
	);
};

export const wineJar: Drawing = (pen, tones, { emblem, title }) => {
	form(
		pen,
		"M32,28 C4,38 4,82 30,95 L70,95 C96,82 96,38 68,28Z",
		tones,
		{ edge: 5 },
		() => mark(pen, "M8,46 C30,52 70,52 92,46 M12,82 C34,88 66,88 88,82", 1.3),
	);
	form(pen, "M50,42 L69,62 L50,82 L31,62Z", redSilk);
	// A title wins over an emblem. With neither, the character for wine fills the cloth, at size
	// 22 instead of 28.
	if (emblem && !title) drawGlyph(pen, emblem, 50, 62, 21, "#ffe9b0");
	else letter(pen, title ?? "酒", 50, 62, title ? 28 : 22, "#ffe9b0");
	form(
		pen,
		"M27,10 C40,2 60,2 73,10 L75,24 C82,30 84,36 80,42 C72,34 62,38 56,33 C50,40 42,34 38,34 C30,40 24,36 19,41 C16,36 20,29 25,24Z",
		redSilk,
	);
	form(pen, "M24,21 C40,27 60,27 76,21 L76,27 C60,33 40,33 24,27Z", gold, THIN);
};

/**
 * A strap from y=0 to 100, longer than the part it lies on, so it counts on form to cut it at the
 * outline. Body and lid use the same one, which keeps the straps in line across the seam.
 */
const band = "M23,0 H32 V100 H23Z";

export const chest: Drawing = (pen, tones, { emblem }) => {
	// Red fittings go with the one middle tone that equals this string exactly; another shade, or
	// another spelling of the same one, gets gold.
	const metal = tones[1] === "#eebf5a" ? redSilk : gold;
	form(pen, "M10,48 L90,48 L87,93 L13,93Z", tones, { edge: 3 }, () => {
		mark(pen, "M0,62 H100 M0,77 H100", 1.1, fade("#24140f", 0.45));
		twice(pen, () => form(pen, band, metal, THIN));
	});
	form(
		pen,
		"M7,50 L7,40 C7,16 26,9 50,9 C74,9 93,16 93,40 L93,50Z",
		tones,
		{ edge: 4 },
		() => {
			mark(
				pen,
				"M0,36 C20,26 80,26 100,36 M0,24 C20,14 80,14 100,24",
				1.1,
				fade("#24140f", 0.45),
			);
			twice(pen, () => form(pen, band, metal, THIN));
		},
	);
	// The lid reaches down to y=50 and the body up to y=48; this bar, from 46 to 54, hides the
	// overlap.
	form(pen, "M5,46 H95 V54 H5Z", metal, THIN);
	form(pen, "M41,44 H59 V64 Q50,71 41,64Z", metal);
	form(
		pen,
		"M50,50 a3.4,3.4 0 1 1 -0.1,0Z M48.6,54 h2.8 l1,7 h-4.8Z",
		["#24140f", "#24140f", "#24140f"],
		BARE,
	);
	if (emblem) plaque(pen, emblem, 50, 54, 27);
};

export const openChest: Drawing = (pen, tones) => {
	form(
		pen,
		"M12,48 L4,22 C10,6 30,4 50,4 C70,4 90,6 96,22 L88,48Z",
		[tones[1], tones[2], tones[2]],
		{ edge: 3 },
	);
	form(
		pen,
		"M15,47 L10,26 C18,16 34,14 50,14 C66,14 82,16 90,26 L85,47Z",
		["#5a2418", "#3a1510", "#1e0c08"],
		THIN,
	);
	// Coins later in the list lie over earlier ones. The front of the chest is drawn after them
	// all, so that the lowest, around y=48, sink behind its edge.
	for (const [x, y] of [
		[24, 42],
		[76, 42],
		[36, 36],
		[64, 36],
		[50, 32],
		[30, 48],
		[70, 48],
		[44, 46],
		[57, 45],
	] as const) {
		// For the coin at (50,32) the ellipse starts at its top, (50,24), and spans x=41 to 59.
		// The square hole goes from 47.5 to 52.5 across and from 30 to 34 down, around the same
		// middle.
		form(pen, `M${x},${y - 8} a9,8 0 1 0 0.1,0Z`, gold, {
			edge: 1.4,
			line: 1.2,
		});
		mark(pen, `M${x - 2.5},${y - 2} h5 v4 h-5Z`, 1.1);
	}
	form(
		pen,
		"M62,24 L72,20 L78,29 L68,40 L60,33Z",
		["#e8fff2", "#58b58a", "#1d5d46"],
		THIN,
	);
	form(pen, "M10,50 L90,50 L87,94 L13,94Z", tones, { edge: 3 }, () => {
		mark(pen, "M0,64 H100 M0,79 H100", 1.1, fade("#24140f", 0.45));
		twice(pen, () => form(pen, band, gold, THIN));
	});
	form(pen, "M7,48 H93 V56 H7Z", gold, THIN);
	form(pen, "M42,52 H58 V66 Q50,72 42,66Z", gold);
};

export const giftBox: Drawing = (pen, tones, { title }) => {
	const ribbon = tones[1] === "#ea7552" ? gold : redSilk;
	form(pen, "M13,44 L87,44 L84,94 L16,94Z", tones, { edge: 3 }, () => {
		mark(
			pen,
			"M22,70 c6,-9 14,-2 8,3 M70,70 c6,-9 14,-2 8,3 M26,86 c5,-7 11,-2 7,2 M68,86 c5,-7 11,-2 7,2",
			1.4,
			fade("#fff3c4", 0.7),
		);
		form(pen, "M42,30 H58 V100 H42Z", ribbon, THIN);
	});
	form(pen, "M8,32 L92,32 L92,47 L8,47Z", tones, { edge: 2 }, () =>
		form(pen, "M41,20 H59 V60 H41Z", ribbon, THIN),
	);
	// Tails first, then the loops over their upper ends; the knot drawn afterwards hides the place
	// where both sides meet.
	twice(pen, () => {
		form(
			pen,
			"M48,30 C38,32 26,44 22,52 L33,52 C38,44 44,38 50,33Z",
			ribbon,
			THIN,
		);
		form(pen, "M50,31 C42,10 22,2 15,12 C10,22 26,33 50,31Z", ribbon, THIN);
		mark(pen, "M46,28 C38,18 28,14 22,16", 1.2);
	});
	form(pen, "M43,24 Q50,20 57,24 L58,35 Q50,39 42,35Z", ribbon, THIN);
	if (!title) return;
	form(pen, "M27,57 H73 V85 H27Z", paper, THIN);
	letter(pen, title, 50, 71, 25, "#7c2018");
};

export const pouch: Drawing = (pen, tones, { emblem }) => {
	form(
		pen,
		"M34,32 C4,48 2,88 26,94 L74,94 C98,88 96,48 66,32Z",
		tones,
		{ edge: 5 },
		() =>
			mark(
				pen,
				"M40,34 C34,42 30,48 28,56 M60,34 C66,42 70,48 72,56 M50,34 V42",
				1.3,
			),
	);
	form(pen, "M50,48 a18,18 0 1 0 0.1,0Z", gold, THIN);
	form(pen, "M50,51.5 a14.5,14.5 0 1 0 0.1,0Z", redSilk, THIN);
	if (emblem) drawGlyph(pen, emblem, 50, 66, 21, "#ffe9b0");
	else letter(pen, "福", 50, 66, 20, "#ffe9b0");
	form(
		pen,
		"M26,12 C34,18 36,8 43,10 C48,16 52,16 57,10 C64,8 66,18 74,12 C74,22 68,28 64,34 C54,38 46,38 36,34 C32,28 26,22 26,12Z",
		tones,
		{ edge: 3 },
		() => mark(pen, "M36,16 L42,34 M50,16 V36 M64,16 L58,34", 1.2),
	);
	form(pen, "M31,30 C42,36 58,36 69,30 L70,37 C58,43 42,43 30,37Z", gold, THIN);
	// x is where the cord leaves the neck, and tip sets where it ends. With 84 the cord ends at
	// (83,54), and the tassel's upper edge, from 80 to 86, is centred there one unit higher, so
	// that no gap shows.
	for (const [x, tip] of [
		[68, 84],
		[72, 92],
	] as const) {
		strand(
			pen,
			`M${x},36 C${x + 8},42 ${tip - 2},46 ${tip - 1},54`,
			1.2,
			gold[1],
		);
		form(pen, `M${tip - 4},53 h6 l2,13 h-10Z`, redSilk, THIN);
	}
};

export const lantern: Drawing = (pen, tones) => {
	mark(pen, "M50,0 V14", 2.4, gold[2]);
	// Five threads from x=42 to 58. Their sideways shift grows with the distance from the middle,
	// from -1.33 through 0 to 1.33, which spreads the fringe. They start at y=84, one unit inside
	// the lower cap that is drawn over them.
	for (let x = 42; x <= 58; x += 4)
		mark(pen, `M${x},84 l${(x - 50) / 6},15`, 2, redSilk[1]);
	form(
		pen,
		"M50,18 C98,18 98,78 50,78 C2,78 2,18 50,18Z",
		["#fff6cf", tones[1], tones[2]],
		{ edge: 5 },
		() =>
			mark(
				pen,
				"M50,18 V78 M50,18 C30,24 30,72 50,78 M50,18 C70,24 70,72 50,78 M50,18 C10,26 10,70 50,78 M50,18 C90,26 90,70 50,78",
				1.2,
				fade(tones[2], 0.8),
			),
	);
	for (const y of [12, 74])
		form(pen, `M34,${y} H66 L64,${y + 11} H36Z`, gold, THIN);
	letter(pen, "福", 50, 48, 26, "#5a1a12");
};

export const bowl: Drawing = (pen, tones) => {
	mark(
		pen,
		"M40,34 C32,26 48,20 40,8 M58,34 C50,26 66,20 58,8",
		3,
		fade("#fff6df", 0.8),
	);
	form(pen, "M36,80 H64 L68,95 H32Z", tones, THIN);
	form(
		pen,
		"M8,44 C10,74 30,86 50,86 C70,86 90,74 92,44Z",
		tones,
		{ edge: 5 },
		() =>
			mark(
				pen,
				"M10,58 q7,-8 14,0 t14,0 t14,0 t14,0 t14,0 t14,0",
				2,
				fade(tones[2], 0.8),
			),
	);
	// An ellipse around (50,44) from x=8 to 92. These are the upper corners of the body, so the
	// rim closes it without a step.
	form(pen, "M50,34 a42,10 0 1 0 0.1,0Z", [tones[1], tones[2], tones[2]], THIN);
	form(pen, "M50,39 a33,6 0 1 0 0.1,0Z", ["#d9b26a", "#9c6a32", "#6a4222"], {
		edge: 0,
		line: 0.8,
	});
};

/**
 * Fixed tones, whatever the caller passes; the caller's own tones colour the clouds, the bands,
 * the top of the lid and the inside of the cup.
 */
const blackLacquer: Tones = ["#77554c", "#38211d", "#150a08"];

/** A toilet box and a cup with ears: black lacquer with red clouds, red inside. */
export const lacquerware: Drawing = (pen, tones) => {
	const clouds = (y: number) => {
		for (const x of [14, 36, 58])
			mark(
				pen,
				`M${x - 6},${y + 4} c2,-12 14,-12 14,-3 c0,7 -9,6 -8,0 M${x + 8},${y + 3} q5,4 9,-1`,
				2.4,
				tones[1],
			);
	};
	form(pen, "M8,32 H76 V84 Q42,96 8,84Z", blackLacquer, { edge: 3 }, () => {
		clouds(60);
		mark(pen, "M8,45 Q42,55 76,45 M8,76 Q42,88 76,76", 3.4, tones[1]);
	});
	form(pen, "M5,20 H79 V38 Q42,50 5,38Z", blackLacquer, { edge: 2.6 }, () =>
		mark(pen, "M5,33 Q42,45 79,33", 3, tones[1]),
	);
	form(pen, "M42,8 a37,12 0 1 0 0.1,0Z", tones, { edge: 2.4 }, () =>
		mark(
			pen,
			"M42,12 a27,8 0 1 0 0.1,0Z M28,21 c2,-6 12,-5 11,0 c-1,3 -6,2 -5,0 M56,19 c-2,6 -12,5 -11,0 c1,-3 6,-2 5,0",
			1.8,
			"#2a1310",
		),
	);
	form(pen, "M38,74 C28,74 28,62 40,62 H92 C104,62 104,74 94,74Z", gold, THIN);
	form(
		pen,
		"M40,72 C42,90 54,97 66,97 C78,97 90,90 92,72Z",
		blackLacquer,
		THIN,
		() => mark(pen, "M44,82 q5,-6 9,0 t9,0 t9,0 t9,0 t9,0", 2, tones[1]),
	);
	form(pen, "M66,62 a27,10 0 1 0 0.1,0Z", blackLacquer, THIN);
	// The dark tone takes the place of the light one, which makes the inside look hollow.
	form(pen, "M66,65 a22,7 0 1 0 0.1,0Z", [tones[2], tones[1], tones[1]], {
		edge: 0,
		line: 1,
	});
};

/*
 * Paints weapons, many of them by joining a head or blade to a handle. polearm, sword and sabre
 * take a drawing of the metal part, add the shaft or hilt and pass the whole to slanted; in their
 * paths the weapon stands upright on x 0, and a smaller y is nearer the point. Bows, crossbows and
 * the loose things are drawn straight into a field of about 100 units. pair doubles a finished
 * drawing, and crossbowWith lets another drawing add to its own. The details are handed on
 * unchanged, so a head can use the same dye as the handle.
 */
import { fade, type Pen } from "../brush";
import { drawGlyph } from "../glyph";
import {
	BARE,
	type Drawing,
	darkWood,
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

const shaded = ([, colour, dark]: Tones): Tones => [colour, dark, dark];

/** The two faces of a blade that meet in its ridge. */
export const facets = (pen: Pen, left: string, right: string, tones: Tones) => {
	// The left face gets the lighter pair of tones and the right face the darker, and this
	// contrast makes the ridge visible. Both outlines have to share their points on x 0, or a gap
	// opens between them.
	form(pen, left, [tones[0], tones[0], tones[1]], { edge: 0, line: 1.6 });
	form(pen, right, [tones[1], tones[1], tones[2]], { edge: 0, line: 1.6 });
};

/**
 * Hangs from y, with its lowest tip 21 below, and paints the gold band last to cover the knot from
 * 3 above y to 3 below. The default also applies when a caller hands on a dye that is undefined.
 */
export const tassel = (pen: Pen, y: number, dye = redSilk) => {
	form(
		pen,
		`M-5,${y} C-11,${y + 7} -10,${y + 13} -8,${y + 18} L-5,${y + 14} L-2,${y + 21} L0,${y + 16} L3,${y + 20} L5,${y + 14} L8,${y + 17} C10,${y + 11} 10,${y + 6} 5,${y}Z`,
		dye,
		THIN,
	);
	mark(
		pen,
		`M-3,${y + 4} L-5,${y + 12} M0,${y + 4} V${y + 14} M3,${y + 4} L5,${y + 12}`,
		0.9,
	);
	form(pen, `M-6,${y - 3} L6,${y - 3} L6,${y + 3} L-6,${y + 3}Z`, gold, THIN);
};

/** Lacquered wood, bound with cord where it is held, in a round foot of bronze. */
function drawShaft(pen: Pen, shaft: Tones) {
	form(pen, "M-2.1,-30 H2.1 V62 H-2.1Z", shaft, { edge: 0.8, line: 1.4 });
	form(pen, "M-2.8,22 H2.8 V38 H-2.8Z", darkWood, { edge: 0.6, line: 1 }, () =>
		mark(pen, "M-3,27 l6,-3 m-6,7 l6,-3 m-6,7 l6,-3 m-6,7 l6,-3", 1.1, gold[1]),
	);
	form(pen, "M-3,54 H3 V66 Q3,70 0,70 Q-3,70 -3,66Z", gold, THIN);
	form(pen, "M-4,53 h8 v3.4 h-8Z", gold, { edge: 0.6, line: 1 });
}

/** A weapon on a shaft; its head is drawn larger than life, so that it can be told. */
export const polearm = (head: Drawing, size = 1.04) =>
	slanted((pen, tones, details) => {
		drawShaft(pen, details.shaft ?? darkWood);
		// Shifts the head so that a point at y -78 lands on -64 whatever the size, because the
		// scaled 78 cancels out. At 1.04 the shift is 17.12, and a tip at -70 comes to -55.68. The
		// shaft is painted before this, so it keeps its own size and its top disappears behind the
		// head.
		pen.translate(0, 78 * size - 64);
		pen.scale(size, size);
		head(pen, tones, details);
	});

/** A blade that points up from y = 26, on the hilt of a straight sword. */
export const sword = (
	blade: Drawing,
	guard = "M-17,24 C-8,28 -5,22 0,22 C5,22 8,28 17,24 C18,30 12,36 0,35 C-12,36 -18,30 -17,24Z",
) =>
	slanted((pen, tones, details) => {
		const { dye, shaft = darkWood } = details;
		blade(pen, tones, details);
		form(pen, "M-4,34 L4,34 L4,58 L-4,58Z", shaft, THIN);
		mark(
			pen,
			"M-4,39 L4,43 M-4,45 L4,49 M-4,51 L4,55",
			1.8,
			dye?.[1] ?? "#d8452f",
		);
		// The guard covers the joint: the blade ends at y 26 and the grip begins at 34, and both
		// edges lie behind it.
		form(pen, guard, gold, THIN);
		form(pen, "M0,56 C8,56 8,68 0,68 C-8,68 -8,56 0,56Z", gold, THIN);
		form(pen, "M0,28 L2.4,30.5 L0,33 L-2.4,30.5Z", dye ?? redSilk, BARE);
	});

export const plainBlade: Drawing = (pen, tones) => {
	facets(
		pen,
		"M0,-68 L-6.5,-55 L-5.5,26 L0,26Z",
		"M0,-68 L6.5,-55 L5.5,26 L0,26Z",
		tones,
	);
	mark(pen, "M-3,-50 L-2.6,16", 1.2, "#ffffffcc");
};

export const straightSword = sword(plainBlade);

/** The broad blade of a crescent moon, which a dragon spits out; another one coils on it. */
export const crescentGlaive = polearm((pen, tones, { dye }) => {
	form(
		pen,
		"M-6,-16 C-9,-26 -12,-34 -12,-42 L-22,-50 L-12,-54 C-12,-64 -9,-74 -4,-86 C20,-80 36,-62 34,-42 C32,-28 20,-18 7,-14Z",
		tones,
		{ edge: 2.4 },
		() => {
			// This bright strip repeats the outer curve of the blade point for point, so a change
			// to one has to be made in both.
			form(
				pen,
				"M-4,-86 C20,-80 36,-62 34,-42 C32,-28 20,-18 7,-14 C18,-24 25,-34 25,-46 C25,-62 14,-76 -4,-86Z",
				["#ffffff", "#ffffff", tones[1]],
				{ edge: 0, line: 1 },
			);
			drawGlyph(pen, "sea-dragon", 6, -47, 40, ["#7fdcae", "#1f8a5f"], {
				outline: 2,
				outlineColour: "#12382c",
				angle: -0.45,
			});
		},
	);
	tassel(pen, -2, dye);
	form(
		pen,
		"M-11,-19 C-4,-24 5,-24 13,-19 C8,-14 7,-9 6,-3 H-6 C-6,-9 -7,-14 -11,-19Z",
		gold,
		THIN,
	);
	mark(pen, "M-6,-16 C-2,-19 4,-19 8,-16 M-5,-8 H6", 1.4);
}, 0.84);

export const spear = polearm((pen, tones, { dye }) => {
	facets(
		pen,
		"M0,-70 C-7,-58 -9,-48 -7,-40 L-3,-28 L0,-28Z",
		"M0,-70 C7,-58 9,-48 7,-40 L3,-28 L0,-28Z",
		tones,
	);
	tassel(pen, -22, dye);
});

export const halberd = polearm((pen, tones, { dye }) => {
	facets(
		pen,
		"M0,-72 C-6,-62 -7,-54 -5,-46 L-3,-34 L0,-34Z",
		"M0,-72 C6,-62 7,-54 5,-46 L3,-34 L0,-34Z",
		tones,
	);
	form(
		pen,
		"M3,-36 L9,-38 C10,-46 15,-52 23,-56 C19,-44 19,-26 23,-12 C15,-16 10,-22 9,-30 L3,-30Z",
		tones,
	);
	form(
		pen,
		"M-3,-36 L-9,-38 C-10,-46 -15,-52 -23,-56 C-19,-44 -19,-26 -23,-12 C-15,-16 -10,-22 -9,-30 L-3,-30Z",
		tones,
	);
	tassel(pen, -24, dye);
});

/** A blade that points up from y = 24, on a grip with a ring at its end. */
export const sabre = (blade: Drawing) =>
	slanted((pen, tones, details) => {
		pen.scale(0.92, 0.92);
		blade(pen, tones, details);
		form(pen, "M-4,30 L4,30 L5,54 L-4,54Z", details.dye ?? redSilk, THIN);
		mark(pen, "M-4,36 L5,39 M-4,42 L5,45 M-4,48 L5,51", 1.2);
		form(pen, "M-13,22 L13,22 L11,31 L-11,31Z", gold, THIN);
		// The ring is stroked dark at 5 and then gold at 2.6, which leaves a dark rim of 1.2 on
		// both sides of the gold.
		mark(pen, "M0,55 a6,6 0 1 0 0.1,0Z", 5, "#24140f");
		mark(pen, "M0,55 a6,6 0 1 0 0.1,0Z", 2.6, gold[1]);
	});

export const broadsword = sabre((pen, tones) =>
	form(
		pen,
		"M-5,24 C-8,-10 -10,-30 -3,-62 C4,-66 10,-70 14,-70 C14,-40 10,-10 6,24Z",
		tones,
		{ edge: 2 },
		() => {
			form(
				pen,
				"M-5,24 C-8,-10 -10,-30 -3,-62 L1,-64 C-4,-36 -2,-10 0,24Z",
				shaded(tones),
				BARE,
			);
			mark(pen, "M9,-58 C9,-30 6,-10 4,18", 1.4, "#ffffffcc");
		},
	),
);

/** A pair of them, one for each hand. */
export const pair =
	(weapon: Drawing): Drawing =>
	(pen, tones, details) => {
		// Moving by 100 and flipping x turns x into 100 less x, so 20 becomes 80. The pen is
		// restored before the second call, which paints the weapon unflipped on top of its mirror
		// image. This suits drawings laid out in a field 100 wide.
		pen.save();
		pen.translate(100, 0);
		pen.scale(-1, 1);
		weapon(pen, tones, details);
		pen.restore();
		weapon(pen, tones, details);
	};

export const crossedSwords = pair(straightSword);

export const crossedHalberds = pair(halberd);

/** Its blade winds like a snake. */
export const serpentSpear = polearm((pen, tones, { dye }) => {
	form(
		pen,
		"M0,-78 C-7,-70 1,-64 -6,-56 C-12,-48 0,-42 -6,-34 C-8,-31 -6,-28 -3,-26 L3,-26 C7,-28 9,-32 7,-36 C2,-44 14,-50 8,-58 C2,-64 8,-70 0,-78Z",
		tones,
		{ edge: 2 },
		() => mark(pen, "M0,-72 C-2,-64 5,-60 0,-52 C-4,-46 5,-42 0,-30", 1.4),
	);
	tassel(pen, -20, dye);
});

/** A bow with an arrow on its string, which runs down at x = 22; its ends are bound at `bands`. */
export const bow =
	(limbs: string, bands: readonly string[], line = "M22,12 L22,88"): Drawing =>
	(pen, tones, { dye = redSilk, shaft = darkWood }) => {
		// The string goes first so that the limbs cover its ends, and the arrow follows the grip
		// because it lies across it.
		mark(pen, line, 1.2, "#fff6df");
		form(pen, limbs, tones);
		form(pen, "M52,41 L64,41 L64,59 L52,59Z", dye, THIN);
		mark(pen, "M52,46 h12 M52,50 h12 M52,54 h12", 1.1);
		for (const at of bands) form(pen, at, gold, THIN);
		form(pen, "M14,48.6 L84,48.6 L84,51.4 L14,51.4Z", shaft, THIN);
		form(
			pen,
			"M82,43 L97,50 L82,57 L85,50Z",
			["#ffffff", "#c3cfd3", "#6f8088"],
			THIN,
		);
		form(pen, "M4,42 L18,48 L18,52 L4,58 L9,50Z", paper, THIN);
	};

export const warBow = bow(
	"M18,6 C26,8 34,12 44,20 C62,34 66,44 62,50 C66,56 62,66 44,80 C34,88 26,92 18,94 L20,88 C30,84 40,76 46,68 C52,60 54,56 54,50 C54,44 52,40 46,32 C40,24 30,16 20,12Z",
	["M33,13 L39,18 L36,23 L29,17Z", "M33,87 L39,82 L36,77 L29,83Z"],
);

export const axe = polearm((pen, tones, { dye }) => {
	form(pen, "M-5,-62 H5 V-18 H-5Z", darkWood, THIN);
	form(
		pen,
		"M4,-54 C14,-54 20,-60 24,-68 C34,-54 34,-26 24,-12 C20,-20 14,-26 4,-26Z",
		tones,
		{ edge: 2.4 },
		() =>
			form(
				pen,
				"M24,-72 C36,-54 36,-26 24,-8 C30,-26 30,-54 20,-66Z",
				["#ffffff", "#ffffff", tones[1]],
				{ edge: 0, line: 1 },
			),
	);
	form(pen, "M-4,-50 L-17,-56 L-14,-40 L-17,-24 L-4,-30Z", tones);
	form(pen, "M-7,-58 H7 V-50 H-7Z M-7,-30 H7 V-22 H-7Z", gold, THIN);
	form(pen, "M0,-74 L5,-62 H-5Z", tones, THIN);
	tassel(pen, -14, dye);
});

/** A heavy head like a melon, on a short shaft. */
export const mace = polearm((pen, tones) => {
	form(
		pen,
		"M0,-74 C22,-74 30,-60 30,-46 C30,-30 20,-18 0,-18 C-20,-18 -30,-30 -30,-46 C-30,-60 -22,-74 0,-74Z",
		tones,
		{ edge: 3.4 },
		() =>
			mark(
				pen,
				"M0,-74 V-18 M-4,-74 C-20,-62 -20,-30 -4,-18 M4,-74 C20,-62 20,-30 4,-18",
				2,
				fade(tones[2], 0.8),
			),
	);
	form(
		pen,
		"M-30,-50 C-12,-44 12,-44 30,-50 V-42 C12,-36 -12,-36 -30,-42Z",
		gold,
		THIN,
	);
	form(pen, "M-6,-82 H6 L9,-72 H-9Z M-9,-20 H9 V-12 H-9Z", gold, THIN);
	// No dye is handed on, so this tassel keeps the default red silk.
	tassel(pen, -6);
});

/** Aims to the right at y = 50 and is turned upwards as a whole, with what is added to it. */
export const crossbowWith =
	(added?: Drawing): Drawing =>
	(pen, tones, details) => {
		const { dye = redSilk, shaft = darkWood } = details;
		// Moving to 50,50, turning and moving back turns the weapon about the centre, which stays
		// in place. The turn of -0.78 is about 45 degrees upwards, so 100,50 lands near 85.5,14.8.
		pen.save();
		pen.translate(50, 50);
		pen.rotate(-0.78);
		pen.translate(-50, -50);
		mark(pen, "M60,2 L26,50 L60,98", 1.3, "#fff6df");
		form(
			pen,
			"M62,0 C78,16 86,34 86,50 C86,66 78,84 62,100 L58,94 C68,80 74,64 74,50 C74,36 68,20 58,6Z",
			tones,
			{ edge: 2.4 },
		);
		form(pen, "M-4,44 H84 V56 H30 L24,72 H14 L16,56 H-4Z", shaft, { edge: 2 });
		form(pen, "M20,40 H36 V60 H20Z", gold, THIN);
		form(pen, "M22,48 H98 V52 H22Z", paper, THIN);
		form(
			pen,
			"M94,43 L110,50 L94,57Z",
			["#ffffff", "#c3cfd3", "#6f8088"],
			THIN,
		);
		for (const y of [30, 62]) form(pen, `M77,${y} h10 v8 h-10Z`, dye, THIN);
		// Runs before the pen is restored, so an added part uses the same coordinates as the
		// crossbow and turns with it.
		added?.(pen, tones, details);
		pen.restore();
	};

export const crossbow = crossbowWith();

/** Iron thorns that are strewn in the way of horses, strung on a cord. */
export const caltrops: Drawing = (pen) => {
	strand(
		pen,
		"M4,20 C14,8 24,20 30,36 C44,58 60,20 74,38 C92,62 66,66 50,76",
		2.4,
		redSilk[1],
	);
	for (const [x, y] of [
		[29, 40],
		[74, 40],
		[50, 76],
	] as const) {
		pen.save();
		pen.translate(x, y);
		for (const thorn of [
			"M-8,0 L1,-38 L8,0Z",
			"M-5,-7 L-29,17 L3,9Z",
			"M5,-7 L29,15 L-3,9Z",
		])
			form(pen, thorn, iron, { edge: 1.4 });
		// The fourth thorn comes last, over the place where the other three meet.
		form(pen, "M-7,-3 L7,-3 L3,22Z", ["#ffffff", iron[0], iron[1]], THIN);
		pen.restore();
	}
};

/** Thrown needles, tied together with a red thread. */
export const needles: Drawing = (pen, tones) => {
	// The upright needle comes last and lies over the two slanted ones. They turn about 50,62,
	// where the red wrapping hides the crossing; at 0.42 the tip lands near 74.5,7.2.
	for (const angle of [-0.42, 0.42, 0]) {
		pen.save();
		pen.translate(50, 62);
		pen.rotate(angle);
		form(
			pen,
			"M0,-60 L5,-20 L4.4,28 C4,34 -4,34 -4.4,28 L-5,-20Z",
			tones,
			{ edge: 1.4 },
			() => mark(pen, "M0,22 v5", 3),
		);
		pen.restore();
	}
	strand(
		pen,
		"M40,66 C22,70 10,82 20,94 M60,66 C80,72 92,80 82,95",
		2.4,
		redSilk[1],
	);
	form(
		pen,
		"M37,56 C45,60 55,60 63,56 L62,70 C55,74 45,74 38,70Z",
		redSilk,
		THIN,
		() => mark(pen, "M37,61 C45,65 55,65 63,61 M37,66 C45,70 55,70 63,66", 1.2),
	);
};

export const whip: Drawing = (pen, tones) => {
	const lash =
		"M26,88 C4,60 20,14 56,12 C90,12 98,54 70,66 C48,74 34,54 50,44 C60,38 68,48 62,54";
	// One path serves a thick and a thin stroke, which puts a light line along the middle of the
	// lash. The handle follows later and covers the start of the lash at 26,88.
	strand(pen, lash, 6, tones[1]);
	mark(pen, lash, 1.4, tones[0]);
	for (const at of [
		"M16,44 l8,4",
		"M27,22 l6,7",
		"M54,8 v9",
		"M80,20 l-6,7",
		"M91,44 h-9",
	])
		mark(pen, at, 2.4, tones[2]);
	form(pen, "M18,80 L30,74 L46,98 L34,104Z", darkWood);
	form(pen, "M14,78 L28,70 L32,77 L18,85Z", gold, THIN);
};

/*
 * Paints goods, treasures and gear, each as a Drawing that fills a box of 100 by 100 units. A
 * drawing is a stack of form and mark calls painted from back to front, so the order of calls
 * decides what hides what, and many joints are hidden by the next layer. The caller's tones mostly
 * colour the main stuff, while fixed tones such as fur, leaf, gold and redSilk colour trimmings.
 * Lines drawn in a form's callback are cut at its outline; those drawn after it may cross the
 * edge. Nothing is kept between calls, and code that moves the pen restores it afterwards.
 */
import { fade, mix, type Pen, points } from "../brush";
import { drawGlyph } from "../glyph";
import { write } from "../letters";
import { figureInk } from "../palette";
import { lamellar } from "../portrait/sitter";
import {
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

/**
 * Tones are read by position, as light, colour, dark, because form puts them at 0, 0.42 and 1 of
 * its gradient. Another order would turn the light around.
 */
const fur: Tones = ["#ffffff", "#efe6d4", "#b3a58b"];
const leaf: Tones = ["#c9efb4", "#5fa35c", "#2a5c38"];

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

/**
 * The emblem comes after the cloth but before the collar and clasp, so these stay on top of a
 * large sign. An empty emblem counts as none.
 */
export const cloak: Drawing = (pen, tones, { emblem }) => {
	form(
		pen,
		"M32,14 C42,22 58,22 68,14 C78,34 92,62 95,88 C88,84 82,95 73,88 C66,98 58,87 50,95 C42,87 34,98 27,88 C18,95 12,84 5,88 C8,62 22,34 32,14Z",
		tones,
		{ edge: 3 },
		() => {
			// The same dark tone three times makes the gradient flat, and BARE leaves out edge and
			// ink, so this wedge reads as a deep fold. It runs down to y = 100, below the hem, and
			// the clip of the cloak trims it to the scalloped edge.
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
			// These hem lines start at x = 0 and x = 100, outside the cloth, so that the clip ends
			// them exactly at its sides.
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
	// A full circle as one arc: an SVG arc that ends where it starts draws nothing, so it ends 0.1
	// to the right and Z closes the gap. The path starts at the top, so the centre lies one radius
	// lower, here at 18 + 5.5 = 23.5. The same pattern is used for round parts throughout.
	form(pen, "M50,18 a5.5,5.5 0 1 0 0.1,0Z", gold, THIN);
};

/**
 * The dye colours both mane and straps. Without it the mane falls back to browns led by the
 * darkest of the given tones, and the straps to red silk.
 */
export const horse: Drawing = (pen, tones, { emblem, dye }) => {
	const mane: Tones = dye ?? [tones[2], "#4a2f20", "#24140f"];
	// The mane goes behind the head and neck, which cover its inner edge; the forelock is a part
	// of its own, drawn after the head so that it falls over the brow.
	form(
		pen,
		"M46,3 C74,0 99,34 96,98 L84,98 C88,80 82,60 76,48 L72,56 C70,40 60,28 48,20Z",
		mane,
		THIN,
	);
	form(
		pen,
		"M24,97 C26,84 40,72 40,58 C34,62 28,62 24,68 C18,76 6,74 5,66 C4,58 12,46 18,34 C22,22 30,16 38,13 L40,1 L50,12 C72,22 82,52 86,97Z",
		tones,
		{ edge: 3.4 },
		() => {
			mark(pen, "M40,58 C48,54 52,46 52,38", 1.6, fade(tones[2], 0.9));
			mark(pen, "M58,50 C64,64 66,80 66,98", 2, fade(tones[2], 0.5));
		},
	);
	form(
		pen,
		"M38,12 C44,8 52,10 56,18 C50,20 46,26 42,34 C42,24 42,18 38,12Z",
		mane,
		THIN,
	);
	mark(pen, "M33,30 q4,-4 7,0 M34,31 h5", 2.6);
	mark(pen, "M9,62 h2.4 M10,69 q5,1 9,-2", 2);
	const straps =
		"M20,33 C26,42 32,50 34,61 M30,19 C42,30 52,42 55,54 M34,61 C42,60 50,58 55,54";
	// The same path is stroked twice, first broad in ink, then narrower in colour. What remains of
	// the ink is an outline of (4.6 - 2.6) / 2 = 1 unit on each side. Swapping the two calls would
	// hide the colour.
	mark(pen, straps, 4.6);
	mark(pen, straps, 2.6, (dye ?? redSilk)[1]);
	// Gold studs sit over the places where straps meet or end, so they have to follow the straps.
	// If a strap is moved, its stud must move along.
	for (const at of [
		"M34,57 a3.6,3.6 0 1 0 0.1,0Z",
		"M55,50 a3.6,3.6 0 1 0 0.1,0Z",
		"M22,32 a3,3 0 1 0 0.1,0Z",
	])
		form(pen, at, gold, THIN);
	if (emblem) plaque(pen, emblem, 66, 82, 14);
};

/**
 * A silk cord with 0.9 units of ink showing on each side. Callers draw it before the thing that
 * hangs on it, which then hides the lower end of the loop.
 */
const cord = (pen: Pen, line: string) => {
	mark(pen, line, 4);
	mark(pen, line, 2.2, redSilk[1]);
};

export const pendant: Drawing = (pen, tones) => {
	cord(pen, "M50,26 C40,14 44,2 50,2 C56,2 60,14 50,26");
	// Both circles share the centre 50,46, but the inner arc has the other sweep flag and so runs
	// the other way round. Under the nonzero fill rule that makes it a hole, for the fill as well
	// as for the clip. With equal directions the ring would be a solid disc.
	form(
		pen,
		"M50,20 a26,26 0 1 0 0.1,0Z M50,38 a8,8 0 1 1 -0.1,0Z",
		tones,
		{ edge: 3.4 },
		() =>
			mark(
				pen,
				"M34,34 c-6,8 -4,18 4,22 M66,34 c6,8 4,18 -4,22 M44,66 q6,4 12,0",
				1.7,
				fade(tones[2], 0.9),
			),
	);
	// The gold knot spans y = 70 to 80, over the ring's lower rim at 72, and the tassel starts at
	// 79, so the three parts join without a gap.
	form(pen, "M50,70 l6,5 l-6,5 l-6,-5Z", gold, THIN);
	form(
		pen,
		"M44,79 H56 L59,99 L55,96 L52,99 L49,96 L46,99 L41,98Z",
		redSilk,
		THIN,
	);
};

/**
 * As in the pendant, the opposite sweep of the inner arc cuts the hole, here of radius 15 around
 * 50,50. The two engraved circles keep that centre, with radii 39 and 20.
 */
export const jadeDisc: Drawing = (pen, tones) =>
	form(
		pen,
		"M50,5 a45,45 0 1 0 0.1,0Z M50,35 a15,15 0 1 1 -0.1,0Z",
		tones,
		{ edge: 4 },
		() => {
			mark(
				pen,
				"M50,11 a39,39 0 1 0 0.1,0Z M50,30 a20,20 0 1 0 0.1,0Z",
				1.3,
				fade(tones[2], 0.8),
			);
			// Ten curls stand evenly round the ring, since 0.628 is about a tenth of a full turn.
			// Their radius of 30 lies about midway between the engraved circles; the first is at
			// 80,50 and the next ones follow clockwise, as y grows downwards.
			for (let i = 0; i < 10; i++) {
				const [x, y] = [
					50 + 30 * Math.cos(i * 0.628),
					50 + 30 * Math.sin(i * 0.628),
				];
				mark(
					pen,
					`M${x - 4},${y} c0,-6 8,-6 8,0 c0,4 -5,4 -5,1`,
					1.7,
					fade(tones[2], 0.9),
				);
			}
		},
	);

export const necklace: Drawing = (pen, tones) => {
	const line = "M14,6 C10,40 30,56 50,58 C70,56 90,40 86,6";
	mark(pen, line, 2);
	// Thirteen beads follow the string by a formula of their own, not by its path, so both must be
	// changed together. They run from 14,6 through 50,58 to 86,6. The power of 0.7 makes the sides
	// hang fuller: at i = 3 the bead is at about 29,46.8, where a plain sine would give a y of
	// 42.8.
	for (let i = 0; i <= 12; i++) {
		const t = i / 12;
		const [x, y] = [
			14 + 72 * t - Math.sin(t * 6.283) * 3,
			6 + 52 * Math.sin(t * Math.PI) ** 0.7,
		];
		form(pen, disc(x, y, 4.4), gold, {
			edge: 1,
			line: 1.1,
		});
	}
	// The setting comes after the beads and covers most of the middle one. The stone is the one
	// part here made of the caller's tones.
	form(pen, "M50,54 L68,66 L62,88 L50,97 L38,88 L32,66Z", gold, THIN);
	form(pen, "M50,60 L62,68 L58,84 L50,90 L42,84 L38,68Z", tones, THIN);
	mark(
		pen,
		"M50,60 V90 M38,68 L62,68 M42,84 L50,74 L58,84",
		1,
		fade("#ffffff", 0.8),
	);
};

export const kiteShield: Drawing = (pen, tones, { emblem }) => {
	const outline =
		"M50,4 C62,12 78,14 90,12 C94,48 82,80 50,97 C18,80 6,48 10,12 C22,14 38,12 50,4Z";
	// The full outline is filled with gold first, and the smaller face laid on it leaves a rim
	// showing all round.
	form(pen, outline, gold, { edge: 3 });
	form(
		pen,
		"M50,13 C62,19 74,21 83,20 C85,50 74,74 50,88 C26,74 15,50 17,20 C26,21 38,19 50,13Z",
		tones,
		{ edge: 4 },
		() => {
			// An emblem takes the place of the beast's face. The return leaves just this callback;
			// form still restores the pen and inks the outline afterwards.
			if (emblem) {
				embroider(pen, emblem, 50, 48, 46);
				return;
			}
			// A beast's face to frighten the foe.
			twice(pen, () => {
				// Half a face, left of x = 50. The mirrored second pass sends x to 100 - x, so the
				// eye centred at 36,43.6 appears again at 64,43.6. The pupil has to follow the
				// eye, or the eye would cover it.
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
			// The nose lies on the middle line itself, so it is drawn once, outside the mirrored
			// part.
			mark(pen, "M50,40 V56", 3);
		},
	);
};

/** Bread for the road, with its steam. */
export const bun: Drawing = (pen, tones) => {
	// Steam and board are painted before the dough, which then overlaps the top edge of the board
	// and so seems to rest on it.
	mark(
		pen,
		"M38,22 C32,16 44,12 38,4 M60,22 C54,16 66,12 60,4",
		2.6,
		fade("#ffffff", 0.7),
	);
	form(pen, "M8,76 H92 L86,94 H14Z", darkWood, THIN);
	form(
		pen,
		"M6,72 C4,44 28,28 50,26 C72,28 96,44 94,72 C88,84 12,84 6,72Z",
		tones,
		{ edge: 5 },
		() =>
			mark(
				pen,
				"M50,26 C40,34 34,42 32,54 M50,26 C46,36 46,44 47,56 M50,26 C58,34 62,42 64,54 M50,26 C66,32 76,40 80,50 M50,26 C34,32 24,40 20,50",
				1.8,
				fade(tones[2], 0.9),
			),
	);
	// The pleats all start at 50,26, and this knob hides the point where they meet.
	form(pen, "M44,24 C46,18 54,18 56,24 C58,30 42,30 44,24Z", tones, THIN);
};

export const meat: Drawing = (pen, tones) => {
	// The bone goes first so that the meat covers its inner end.
	form(
		pen,
		"M64,62 L84,82 C92,78 98,86 92,91 C92,98 84,98 82,92 L60,70Z",
		paper,
	);
	form(
		pen,
		"M10,40 C6,16 32,2 52,12 C74,22 78,48 68,66 C58,76 44,72 34,66 C20,62 12,54 10,40Z",
		tones,
		{ edge: 5 },
		() => {
			// The scored lines start at or beyond the edge of the meat and are cut by its clip;
			// the white stroke after them is a gloss that lies on top.
			mark(
				pen,
				"M24,18 C34,30 48,40 66,44 M14,32 C28,46 42,54 60,60",
				3,
				fade("#7a2c14", 0.6),
			);
			mark(pen, "M22,28 C26,20 34,16 42,17", 3.4, fade("#ffffff", 0.7));
		},
	);
};

/**
 * One ear on its stalk. The curve's control point moves sideways by only 0.3 of the ear's distance
 * from the middle, for x = 16 to 39.8, so each stalk leaves the foot at 50,92 steeply and bends
 * outwards higher up. The stalk is drawn in box units, before the pen is moved; the kernels use
 * units around the ear's own pivot.
 */
const ear = (pen: Pen, x: number, y: number, lean: number, tones: Tones) => {
	mark(pen, `M50,92 Q${50 + (x - 50) * 0.3},60 ${x},${y + 26}`, 2.8);
	mark(pen, `M50,92 Q${50 + (x - 50) * 0.3},60 ${x},${y + 26}`, 1.4, tones[1]);
	pen.save();
	pen.translate(x, y + 12);
	pen.rotate(lean);
	// Kernels are laid from the bottom up, so each pair overlaps the one below like scales: they
	// are 8 units tall but only 6 apart. The side, -1 or 1, flips the bulge to the left or right.
	for (let i = 4; i >= 0; i--)
		for (const side of [-1, 1])
			form(
				pen,
				`M0,${i * 6 - 8} C${side * 9},${i * 6 - 10} ${side * 9},${i * 6 - 2} 0,${i * 6}Z`,
				tones,
				{ edge: 0.8, line: 1 },
			);
	form(pen, "M0,-16 C4,-12 4,-8 0,-6 C-4,-8 -4,-12 0,-16Z", tones, {
		edge: 0.8,
		line: 1,
	});
	mark(pen, "M0,-14 V-24 M-6,-6 L-11,-16 M6,-6 L11,-16", 0.9, tones[2]);
	pen.restore();
};

export const grain: Drawing = (pen, tones) => {
	// The outer ears come first and the upright one last, which puts it in front. All stalks end
	// at 50,92, behind the sheaf and its red band drawn below.
	for (const [x, y, lean] of [
		[16, 26, -0.5],
		[84, 26, 0.5],
		[34, 16, -0.24],
		[66, 16, 0.24],
		[50, 10, 0],
	] as const)
		ear(pen, x, y, lean, tones);
	form(pen, "M40,72 H60 L66,97 H34Z", tones, THIN);
	mark(pen, "M44,80 L42,96 M50,80 V96 M56,80 L58,96", 1);
	form(pen, "M38,68 H62 V76 H38Z", redSilk, THIN);
};

/** Rough lumps, as they come out of the ground. */
export const ore: Drawing = (pen, tones) => {
	// One lump with its ridges. Each ridge is a broad dark line with a thin white one on it, which
	// looks like a cut edge that catches light. The ridge ends repeat corners of the outline, so
	// the two strings must be changed together.
	const lump = (outline: string, edges: string) =>
		form(pen, outline, tones, { edge: 2.4 }, () => {
			mark(pen, edges, 1.6, fade(tones[2], 0.9));
			mark(pen, edges, 0.7, fade("#ffffff", 0.6));
		});
	// The upper lump goes first, as the two in front overlap its foot.
	lump(
		"M28,50 L34,20 L54,8 L74,18 L80,46 L60,58Z",
		"M34,20 L52,30 L74,18 M52,30 L56,58 M28,50 L52,30 L80,46",
	);
	lump(
		"M4,88 L8,62 L28,46 L50,56 L54,92 L26,96Z",
		"M8,62 L28,68 L50,56 M28,68 L26,96",
	);
	lump(
		"M46,92 L52,62 L74,48 L94,62 L97,88 L72,97Z",
		"M52,62 L72,70 L94,62 M72,70 L72,97",
	);
	mark(pen, "M84,10 v12 M78,16 h12 M18,24 v8 M14,28 h8", 2, "#fffbe8");
};

export const crystals: Drawing = (pen, tones) => {
	// A crystal that stands on the origin and grows towards negative y, so x and y place its foot
	// and lean turns it about that foot. The tip adds 1.4 times the half width: tall 62 and wide
	// 10 give a height of 76.
	const needle = (
		x: number,
		y: number,
		lean: number,
		tall: number,
		wide: number,
	) => {
		pen.save();
		pen.translate(x, y);
		pen.rotate(lean);
		// The two halves meet at x = 0, the left one light and the right one dark, which gives the
		// look of two facets. BARE keeps ink and edge shading off the seam; outline and ridge are
		// drawn once over both.
		form(
			pen,
			`M${-wide},0 V${-tall} L0,${-tall - wide * 1.4} V0Z`,
			[tones[0], tones[0], tones[1]],
			BARE,
		);
		form(
			pen,
			`M${wide},0 V${-tall} L0,${-tall - wide * 1.4} V0Z`,
			[tones[1], tones[2], tones[2]],
			BARE,
		);
		mark(
			pen,
			`M${-wide},0 V${-tall} L0,${-tall - wide * 1.4} L${wide},${-tall} V0Z M0,0 V${-tall - wide * 1.4}`,
			1.6,
			"#24140f",
		);
		pen.restore();
	};
	for (const [x, lean, tall, wide] of [
		[34, -0.5, 42, 8],
		[68, 0.5, 44, 8],
		[42, -0.16, 62, 10],
		[60, 0.2, 54, 9],
	] as const)
		needle(x, 84, lean, tall, wide);
	// A short crystal in front of the others. Its foot at y = 92, like theirs at 84, is hidden by
	// the rock drawn next.
	needle(50, 92, 0.02, 40, 9);
	form(
		pen,
		"M10,90 L24,76 L40,84 L56,78 L76,76 L92,90 L76,97 L24,97Z",
		["#b9aa98", "#85766a", "#4a3d35"],
		THIN,
	);
};

export const clothRoll: Drawing = (pen, tones) => {
	form(
		pen,
		"M14,40 C14,28 26,24 34,28 L90,52 C98,60 92,76 82,74 L26,62 C16,60 14,52 14,40Z",
		tones,
		{ edge: 4 },
		() =>
			mark(
				pen,
				"M44,38 c4,-6 12,0 6,5 M62,46 c4,-6 12,0 6,5 M36,52 c4,-6 12,0 6,5 M54,60 c4,-6 12,0 6,5 M74,62 c4,-6 10,0 5,4",
				1.8,
				gold[1],
			),
	);
	// The open end of the roll starts at the middle tone instead of the light one, so it looks
	// turned away from the light; the spiral in the light tone stays readable on it.
	form(
		pen,
		"M26,26 C40,26 40,62 26,62 C12,62 12,26 26,26Z",
		[tones[1], tones[2], tones[2]],
		THIN,
	);
	mark(
		pen,
		"M26,32 C36,34 34,56 26,56 C18,56 18,38 26,38 C31,39 30,50 26,50",
		1.8,
		tones[0],
	);
	// The loose end is painted last because it falls in front of the roll and covers its lower
	// side.
	form(
		pen,
		"M26,62 C34,62 40,56 40,48 L92,68 C88,78 86,84 92,94 L34,82 C26,78 24,70 26,62Z",
		tones,
		{ edge: 3 },
		() =>
			mark(pen, "M46,68 c4,-6 12,0 6,5 M66,76 c4,-6 12,0 6,5", 1.8, gold[1]),
	);
};

export const herbs: Drawing = (pen, tones) => {
	const blade = "M0,0 C-18,-14 -18,-40 0,-58 C18,-40 18,-14 0,0Z";
	// One leaf shape serves three times. Moving, then turning, then scaling keeps every leaf's
	// foot at 50,78, whatever its angle or size. The scale applies to line widths too. The large
	// middle leaf comes last, to lie over the other two.
	for (const [angle, size] of [
		[-0.95, 0.9],
		[0.95, 0.9],
		[0, 1.15],
	] as const) {
		pen.save();
		pen.translate(50, 78);
		pen.rotate(angle);
		pen.scale(size, size);
		form(pen, blade, tones, { edge: 3 }, () =>
			mark(
				pen,
				"M0,0 V-54 M0,-14 L-10,-24 M0,-14 L10,-24 M0,-28 L-10,-38 M0,-28 L10,-38",
				1.2,
				fade(tones[2], 0.9),
			),
		);
		pen.restore();
	}
	// The stalk starts at y = 76, just above the common foot of the leaves, and so covers their
	// joint.
	mark(pen, "M50,76 C50,86 48,92 44,98", 4.4);
	mark(pen, "M50,76 C50,86 48,92 44,98", 2.4, tones[1]);
};

export const peach: Drawing = (pen, tones) => {
	mark(pen, "M50,24 C50,16 54,10 58,6", 4, "#4a2f1e");
	// An edge of 6 gives the fruit its roundness: shadeEdges strokes 12 units wide, shifted by
	// 0.62 * 6 = 3.72 each way, and the clip keeps the inner part as a broad band of light and
	// shade.
	form(
		pen,
		"M50,96 C14,92 2,64 12,42 C20,24 40,20 50,30 C60,20 80,24 88,42 C98,64 86,92 50,96Z",
		tones,
		{ edge: 6 },
		() => mark(pen, "M50,30 C40,46 40,72 50,94", 2, fade(tones[2], 0.8)),
	);
	form(pen, "M52,26 C60,8 82,6 94,16 C86,30 66,34 52,26Z", leaf, THIN);
	form(pen, "M48,28 C40,14 22,12 10,20 C18,32 36,36 48,28Z", leaf, THIN);
};

/** A ginseng root, which has arms and legs, under its leaves and berries. */
export const root: Drawing = (pen, tones) => {
	// The skin is a step paler than the given tones: their light colour is mixed into the middle,
	// and their middle colour becomes the dark end. Their own dark is left for the wrinkles.
	const pale: Tones = ["#fff0c8", mix(tones[0], "#e9bd78", 0.6), tones[1]];
	mark(pen, "M50,30 C49,20 52,12 50,4", 4.4);
	mark(pen, "M50,30 C49,20 52,12 50,4", 2.4, leaf[1]);
	// The rootlets go under the body, which hides where they grow out of arms and legs.
	for (const line of [
		"M37,46 C24,44 16,50 6,48 M26,46 C20,52 16,56 12,62",
		"M64,46 C76,42 84,48 94,44 M76,45 C82,52 86,54 90,60",
		"M22,84 C16,90 14,94 6,97 M80,84 C86,90 88,94 95,96",
	]) {
		mark(pen, line, 4.6);
		mark(pen, line, 2.6, pale[1]);
	}
	form(
		pen,
		"M42,28 C32,34 32,50 37,60 C30,70 24,78 14,90 C28,88 40,80 46,70 C46,80 44,90 40,98 C50,94 55,82 55,70 C62,80 72,88 87,91 C78,80 69,70 64,60 C70,48 68,34 58,28 C54,25 46,25 42,28Z",
		pale,
		{ edge: 3 },
		() =>
			mark(
				pen,
				"M37,38 q8,3 15,0 M50,46 q8,3 16,-1 M36,53 q7,3 13,0 M32,74 q5,2 8,0 M64,72 q4,3 8,1",
				1.3,
				fade(tones[2], 0.8),
			),
	);
	// The second leaf is the first one mirrored, but written out, so its light still comes from
	// the upper left; twice would flip the gradient as well.
	form(pen, "M48,16 C36,4 20,6 10,16 C22,26 38,26 48,16Z", leaf, THIN);
	form(pen, "M52,16 C64,4 80,6 90,16 C78,26 62,26 52,16Z", leaf, THIN);
	for (const [x, y] of [
		[44, 8],
		[56, 8],
		[50, 3],
	] as const)
		form(pen, `M${x},${y - 4} a4.4,4.4 0 1 0 0.1,0Z`, redSilk, THIN);
};

/** The dark root of a climber, which still hangs on its vine. */
export const tuber: Drawing = (pen) => {
	// The skin is fixed, so the caller's tones have no effect on this drawing.
	const skin: Tones = ["#d79a72", "#8a4b34", "#43201a"];
	mark(pen, "M52,40 C46,22 70,20 64,2", 4.4);
	mark(pen, "M52,40 C46,22 70,20 64,2", 2.4, leaf[1]);
	for (const line of [
		"M20,76 C12,80 8,86 4,94",
		"M82,74 C90,78 92,86 97,92",
		"M50,92 C50,96 46,98 44,100",
	]) {
		mark(pen, line, 4.2);
		mark(pen, line, 2.2, skin[1]);
	}
	// The body comes after vine and rootlets and covers their inner ends.
	form(
		pen,
		"M50,38 C62,30 76,36 78,48 C90,52 94,70 82,78 C76,92 58,86 52,94 C42,98 32,90 30,84 C14,86 8,68 18,60 C16,44 34,34 50,38Z",
		skin,
		{ edge: 4 },
		() =>
			mark(
				pen,
				"M28,56 q10,-8 18,0 M56,50 q10,-4 14,6 M24,72 q8,6 18,2 M50,70 q12,-6 22,4 M40,84 q8,4 14,-2 M50,38 C46,52 52,58 48,70",
				1.7,
				fade(skin[2], 0.9),
			),
	);
	// Its leaves are hearts.
	form(
		pen,
		"M48,26 C46,14 30,8 24,16 C16,14 10,24 16,30 C26,36 40,34 48,26Z",
		leaf,
		THIN,
	);
	form(
		pen,
		"M64,14 C66,4 80,0 86,8 C94,8 98,18 92,24 C82,28 70,24 64,14Z",
		leaf,
		THIN,
	);
	mark(pen, "M48,26 L22,22 M64,14 L90,16", 1, fade(leaf[2], 0.9));
};

/** A fruit that looks like a sleeping child. */
export const childFruit: Drawing = (pen) => {
	// The peel is fixed here too, whatever tones the caller passes.
	const peel: Tones = ["#fffbe6", "#f6d79a", "#d08a52"];
	mark(pen, "M50,22 C50,12 56,8 54,1", 5);
	mark(pen, "M50,22 C50,12 56,8 54,1", 2.8, darkWood[1]);
	form(
		pen,
		"M50,46 C64,46 76,54 80,66 C84,82 70,97 50,97 C30,97 16,82 20,66 C24,54 36,46 50,46Z",
		peel,
		{ edge: 4 },
		() =>
			mark(
				pen,
				"M26,66 C34,64 42,70 48,76 M74,66 C66,64 58,70 52,76 M50,80 V97 M34,88 q6,-6 14,-4 M66,88 q-6,-6 -14,-4",
				1.8,
				fade(peel[2], 0.95),
			),
	);
	// The head is painted over the top of the body and the lower end of the stalk. The face is
	// drawn in its callback, so the clip holds it within the disc.
	form(pen, disc(50, 31, 18), peel, { edge: 3.4 }, () => {
		for (const x of [39, 61]) {
			mark(pen, `M${x - 4},31 q4,4 8,0`, 1.9);
			// The cheek moves outwards by a fifth of the eye's distance from the middle: the eye
			// at 39 gets its cheek at 36.8, the one at 61 at 63.2.
			form(
				pen,
				disc(x - (50 - x) * 0.2, 38, 3.4),
				["#f6a488", "#f2a07e", "#f2a07e"],
				BARE,
			);
		}
		mark(pen, "M46,40 q4,3.4 8,0", 1.7);
	});
	twice(pen, () =>
		form(pen, "M50,20 C42,6 22,4 8,14 C18,26 38,28 50,20Z", leaf, THIN),
	);
};

/** Half a ring of jade, worn on a cord. */
export const jadeArch: Drawing = (pen, tones) => {
	// The cord ends at y = 34, inside the band of jade, which at the middle runs from 24 to 52 and
	// so hides the end.
	cord(pen, "M50,34 C40,20 44,4 50,3 C56,4 60,20 50,34");
	form(
		pen,
		"M4,78 C2,44 24,24 50,24 C76,24 98,44 96,78 L72,80 C72,62 64,52 50,52 C36,52 28,62 28,80Z",
		tones,
		{ edge: 4 },
		() => {
			mark(
				pen,
				"M10,74 C10,46 28,30 50,30 C72,30 90,46 90,74 M22,76 C22,56 34,46 50,46 C66,46 78,56 78,76",
				1.4,
				fade(tones[2], 0.85),
			);
			// The clip set by form stays where it is when twice flips the pen. This works because
			// the arch is symmetrical about x = 50, so mirrored curls fall inside it too.
			twice(pen, () =>
				mark(
					pen,
					"M13,62 c4,-7 11,-3 7,3 M21,46 c5,-6 11,-1 7,5 M35,37 c6,-4 10,2 6,6",
					2,
					fade(tones[2], 0.95),
				),
			);
		},
	);
	twice(pen, () => {
		form(pen, disc(16, 82, 5), gold, THIN);
		form(pen, "M12,87 H20 L22,99 L16,96 L10,99Z", redSilk, THIN);
	});
};

export const pearl: Drawing = (pen, tones) => {
	form(
		pen,
		"M50,52 C16,52 4,34 8,22 C14,24 16,12 26,16 C32,6 42,12 50,6 C58,12 68,6 74,16 C84,12 86,24 92,22 C96,34 84,52 50,52Z",
		tones,
		{ edge: 3 },
		() =>
			mark(
				pen,
				"M50,52 V6 M46,52 L26,16 M54,52 L74,16 M42,52 L8,24 M58,52 L92,24",
				1.3,
				fade(tones[2], 0.9),
			),
	);
	// The lower shell comes second and laps over the upper one. The pearl, centred at 50,50 with
	// radius 16, then covers the middle of both lips.
	form(
		pen,
		"M4,58 C20,48 80,48 96,58 C92,84 74,94 50,94 C26,94 8,84 4,58Z",
		tones,
		{ edge: 4 },
		() =>
			mark(
				pen,
				"M18,60 C24,76 34,86 42,96 M82,60 C76,76 66,86 58,96 M50,60 V96",
				1.3,
				fade(tones[2], 0.9),
			),
	);
	form(pen, "M50,34 a16,16 0 1 0 0.1,0Z", ["#ffffff", "#f6efe6", "#b9b3c4"], {
		edge: 3,
	});
	mark(pen, "M42,46 q2,-5 7,-6", 2.6, "#ffffff");
};

/** Other tallies are worn at the belt; a sign tells whose they are. */
function drawBadge(pen: Pen, tones: Tones, emblem: string) {
	cord(pen, "M50,14 C42,8 44,0 50,0 C56,0 58,8 50,14");
	form(pen, "M41,80 H59 L62,99 L56,96 L50,99 L44,96 L38,99Z", redSilk, THIN);
	// The plate hides the end of the cord at y = 14 and the top of the tassel at y = 80, which is
	// why both are painted before it.
	form(
		pen,
		"M50,8 L64,14 C80,12 90,22 88,38 C96,52 88,68 74,72 L62,84 H38 L26,72 C12,68 4,52 12,38 C10,22 20,12 36,14Z",
		tones,
		{ edge: 4 },
	);
	plaque(pen, emblem, 50, 46, 28);
}

/** A tablet that names its troops in two letters, one below the other. */
function drawTablet(pen: Pen, tones: Tones, title: string) {
	cord(pen, "M50,12 C42,7 44,0 50,0 C56,0 58,7 50,12");
	form(pen, "M41,82 H59 L62,99 L56,96 L50,99 L44,96 L38,99Z", redSilk, THIN);
	form(
		pen,
		"M50,6 C57,6 62,10 64,15 C74,10 88,16 86,28 C85,33 82,35 82,39 V72 C82,82 72,88 60,88 H40 C28,88 18,82 18,72 V39 C18,35 15,33 14,28 C12,16 26,10 36,15 C38,10 43,6 50,6Z",
		tones,
		{ edge: 3.4 },
		() =>
			twice(pen, () =>
				mark(
					pen,
					"M34,21 c-6,-3 -13,0 -12,6 c1,5 8,4 7,0",
					1.6,
					fade(tones[2], 0.9),
				),
			),
	);
	form(pen, "M50,17 L67,25 V76 L60,82 H40 L33,76 V25Z", gold, THIN);
	// The dark panel is set 3 units inside the gold one at the sides, which leaves a gilt frame
	// around the writing.
	form(
		pen,
		"M50,20.5 L64,27 V74.5 L58.5,79 H41.5 L36,74.5 V27Z",
		["#5a2418", "#3a1510", "#24100b"],
		{ edge: 1, line: 1 },
	);
	// Spreading the title splits it by code points, so a letter stored as a surrogate pair stays
	// whole. Letters are placed at y = 39 and 63; a third would come to 87, below the panel, which
	// ends at 79, so a title should have no more than two.
	for (const [i, letter] of [...title].entries())
		write(pen, letter, 50, 39 + 24 * i, {
			font: "title",
			size: 25,
			colour: ["#fffbe8", "#f3cf7c"],
			align: "center",
		});
}

/** Half of a commander's tiger: who holds both halves moves the troops. */
export const tigerTally: Drawing = (pen, tones, { emblem, title }) => {
	// The title goes before the emblem: with both given, the emblem is not shown. The tiger is
	// drawn when neither is given, and an empty string counts as not given.
	if (title) {
		drawTablet(pen, tones, title);
		return;
	}
	if (emblem) {
		drawBadge(pen, tones, emblem);
		return;
	}
	// The tail is drawn before the body, which covers its root.
	mark(pen, "M12,58 C0,50 2,34 12,32 C18,32 18,40 12,40", 6.5);
	mark(pen, "M12,58 C0,50 2,34 12,32 C18,32 18,40 12,40", 3.4, tones[1]);
	form(
		pen,
		"M10,62 C10,46 26,40 44,42 C54,42 58,38 60,30 L62,20 L70,24 L82,22 L88,18 L91,28 C99,34 98,48 92,54 C90,62 86,66 82,68 L88,78 L90,88 H70 L66,76 L40,76 L38,88 H16 L18,78 C12,74 10,68 10,62Z",
		tones,
		{ edge: 3.4 },
		() =>
			mark(
				pen,
				"M24,44 c3,6 3,12 0,18 M34,42 c3,6 3,12 0,18 M44,42 c3,6 3,12 0,18 M54,42 c3,6 3,10 1,16 M70,74 h12 M18,80 h14",
				2.4,
			),
	);
	// Eyes, muzzle and teeth follow the finished body as plain lines without a clip; their places
	// fit the head in the outline above and must move with it.
	mark(pen, "M72,36 h5 M85,35 h4", 3.6);
	mark(pen, "M76,50 q6,5 13,0 M81,42 h4 M82,44 v4 M72,27 h16", 1.8);
	mark(pen, "M78,52 v4 M87,52 v4", 2, "#fff6df");
};

export const bowl: Drawing = (pen, tones) => {
	mark(
		pen,
		"M40,34 C32,26 48,20 40,8 M58,34 C50,26 66,20 58,8",
		3,
		fade("#fff6df", 0.8),
	);
	form(pen, "M36,80 H64 L68,95 H32Z", tones, THIN);
	// The wave goes on with t commands, each of which mirrors the last control point, so crests
	// and troughs alternate. Seven pieces of 14 units run from x = 10 to 108, and the clip ends
	// them at the wall.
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
	// The mouth is an ellipse around 50,44 with a half width of 42, so it meets the corners of the
	// wall at x = 8 and 92. Darker tones make it look hollow, and the smaller ellipse after it is
	// the filling.
	form(pen, "M50,34 a42,10 0 1 0 0.1,0Z", [tones[1], tones[2], tones[2]], THIN);
	form(pen, "M50,39 a33,6 0 1 0 0.1,0Z", ["#d9b26a", "#9c6a32", "#6a4222"], {
		edge: 0,
		line: 0.8,
	});
};

/** A soul's light, held in a cut stone. */
export const soulStone: Drawing = (pen, tones) => {
	// Each white line joins a corner of the stone to the matching corner of the dark window drawn
	// next, for example 86,22 to 74,32. Moving a corner means changing the lines as well.
	form(
		pen,
		"M50,2 L86,22 L94,60 L70,94 L30,94 L6,60 L14,22Z",
		tones,
		{ edge: 4 },
		() =>
			mark(
				pen,
				"M50,2 L50,18 M86,22 L74,32 M94,60 L78,62 M70,94 L62,82 M30,94 L38,82 M6,60 L22,62 M14,22 L26,32",
				1.4,
				fade("#ffffff", 0.8),
			),
	);
	form(
		pen,
		"M50,18 L74,32 L78,62 L62,82 L38,82 L22,62 L26,32Z",
		[tones[2], tones[2], "#24140f"],
		THIN,
	);
	form(
		pen,
		"M50,26 C54,36 66,42 64,58 C62,72 56,76 50,76 C42,76 34,70 36,56 C37,48 44,48 44,40 C48,40 50,34 50,26Z",
		["#ffffff", "#ffe9a8", "#f08a2c"],
		THIN,
	);
	// The core of the flame has no ink or edge, so it melts into the colour around it like a glow.
	form(
		pen,
		"M50,52 C54,58 56,62 54,68 C52,72 48,72 46,68 C44,62 48,58 50,52Z",
		["#ffffff", "#ffffff", "#ffe9a8"],
		BARE,
	);
};

export const scaleArmour: Drawing = (pen, tones, { emblem, dye = redSilk }) => {
	// The tones are handed to lamellar as colour, dark, light, which is not the order of Tones, so
	// they can't be passed on as they are.
	const plates = [tones[1], tones[2], tones[0]] as const;
	const body = "28,16 40,24 60,24 72,16 78,40 74,60 84,94 16,94 26,60 22,40";
	lamellar(pen, points(body), plates, 7);
	// The shoulder guards lie over the plates. Collar and belt come at the very end, to cover the
	// edges of guards and breastplate.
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

export const drum: Drawing = (pen, tones) => {
	form(
		pen,
		"M10,34 C4,60 10,82 16,84 C36,96 64,96 84,84 C90,82 96,60 90,34Z",
		tones,
		{ edge: 5 },
		() =>
			mark(
				pen,
				"M22,40 C18,60 22,78 24,92 M50,44 V96 M78,40 C82,60 78,78 76,92",
				1.3,
				fade(tones[2], 0.8),
			),
	);
	// The skin is an ellipse around 50,33 that spans x = 9 to 91 and so covers the open top of the
	// body. The red ring has the same centre.
	form(pen, "M50,14 a41,19 0 1 0 0.1,0Z", paper, { edge: 3 });
	mark(pen, "M50,21 a26,12 0 1 0 0.1,0Z", 2, redSilk[1]);
	// Nails on the front rim only: the angles run from 0.25 to 2.89, inside half a turn, where the
	// sine is positive and y points down. The fifth, at about 1.57, sits in the middle at 50,58.
	for (let i = 0; i < 9; i++) {
		const angle = 0.25 + i * 0.33;
		const [x, y] = [50 + 42 * Math.cos(angle), 38 + 20 * Math.sin(angle)];
		form(pen, disc(x, y, 2.4), gold, {
			edge: 0,
			line: 1,
		});
	}
	// Both sticks turn about 50,26, one to each side. Their red heads lie near that point, on the
	// skin, and the handles fan out upwards.
	for (const side of [0, 1]) {
		pen.save();
		pen.translate(50, 26);
		pen.rotate(side ? 0.5 : -0.5);
		form(pen, "M-2,-4 H2 V-34 H-2Z", darkWood, THIN);
		form(pen, "M0,-10 a5.5,5.5 0 1 0 0.1,0Z", redSilk, THIN);
		pen.restore();
	}
};

/*
 * Draws tools, instruments and other gear of hall, market and workshop on the same square of 100
 * units. Parts that lean are built around 0,0 and then moved and turned between save and restore,
 * while round dials take their marks from points that around supplies. Bodies mostly wear the
 * material's tones, but wood, silk, gold and ink keep fixed ones, so such parts look alike in each
 * material. Within a drawing the order is from back to front, and grips, knobs and ribbons tend to
 * come last to hide joints.
 */
import { fade, type Pen } from "../brush";
import { drawGlyph } from "../glyph";
import { write } from "../letters";
import {
	around,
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

const WHITE: Tones = ["#ffffff", "#f4eddc", "#b9ab90"];

const DARK_TIP: Tones = ["#7d766c", "#5a534b", "#3a342f"];

const feather = (
	pen: Pen,
	angle: number,
	length: number,
	down: Tones,
	tip: Tones,
) => {
	// The quill's root lies at 0,0, moved to 50,74, and each feather turns about that one point;
	// that is what spreads the fan.
	pen.save();
	pen.translate(50, 74);
	pen.rotate(angle);
	form(
		pen,
		`M0,0 C-10,-20 -12,${-length + 14} -3,${-length} C0,${-length - 3} 6,${-length + 2} 8,${-length + 12} C11,${-length + 30} 8,-20 0,0Z`,
		down,
		{ line: 1.3, edge: 1.6 },
		() => {
			// The patch is wider than the feather, from -14 to 14, and by its own shape would
			// stick out at the sides. It is therefore handed to form as inner drawing, before the
			// quill line goes over it.
			form(
				pen,
				`M-14,${-length - 4} L14,${-length - 4} L12,${-length + 12} C4,${-length + 4} -4,${-length + 6} -12,${-length + 14}Z`,
				tip,
				BARE,
			);
			mark(pen, `M0,-4 C-1,-20 -1,-30 1,${-length + 2}`, 0.9);
		},
	);
	pen.restore();
};

export const featherFan: Drawing = (pen, tones, { dye }) => {
	// Pairs go from the outside in and the middle feather comes last, so each inner feather
	// overlaps its neighbour. Angles reach 0.96 to either side, about 55 degrees, and lengths grow
	// from 54 at the edge to 70 in the middle.
	for (const i of [-4, 4, -3, 3, -2, 2, -1, 1, 0])
		feather(
			pen,
			i * 0.24,
			70 - Math.abs(i) * 4,
			dye ?? WHITE,
			dye ? gold : DARK_TIP,
		);
	form(pen, "M46,70 L54,70 L53,99 L47,99Z", darkWood, THIN);
	// This boss covers the point 50,74 where the quills meet, so it has to follow the feathers.
	form(
		pen,
		"M38,66 C44,58 56,58 62,66 C60,76 54,80 50,80 C46,80 40,76 38,66Z",
		tones,
	);
	form(pen, "M50,65 a4,4 0 1 0 0.1,0Z", redSilk, THIN);
};

/** What a recruit begins with. */
export const staff = slanted((pen, tones) => {
	form(pen, "M-4,-66 C2,-70 6,-66 5,-60 L4,66 L-4,66Z", tones, THIN);
	mark(pen, "M0,-56 V-20 M-1,-8 V24 M1,34 V58", 1.2);
	// The remainder is zero at -40, 0 and 40, which gives gold rings there; 6 and 12 leave a
	// remainder and turn red.
	for (const y of [-40, 0, 6, 12, 40])
		form(pen, `M-5.5,${y} h11 v5 h-11Z`, y % 40 ? redSilk : gold, THIN);
});

export const anvil: Drawing = (pen, tones) => {
	form(pen, "M24,78 H76 L84,96 H16Z", darkWood);
	form(
		pen,
		"M2,44 H28 V38 H94 V50 C82,56 70,58 66,66 L70,78 H30 L34,66 C30,56 14,56 2,44Z",
		tones,
		{ edge: 4 },
		() => mark(pen, "M28,38 V52 M34,66 H66", 1.6),
	);
	// The hammer has its own frame, turned by 0.5, about 29 degrees. Its head follows the handle
	// and overlaps the handle's end by two units, so no gap shows.
	pen.save();
	pen.translate(66, 24);
	pen.rotate(0.5);
	form(pen, "M-3,-4 H3 V-40 H-3Z", darkWood, THIN);
	form(pen, "M-16,-6 H14 V12 H-16Z", tones, { edge: 2.4 });
	pen.restore();
	mark(pen, "M44,30 l-8,-12 M36,34 l-14,-6 M50,28 l0,-14", 2.6, "#ffd66e");
};

/** Hangs from a bar, as before halls and altars. */
export const banner: Drawing = (pen, tones, { emblem }) => {
	form(pen, "M10,10 H90 V16 H10Z", darkWood, THIN);
	for (const x of [6, 88]) form(pen, `M${x},8 h6 v10 h-6Z`, gold, THIN);
	form(pen, "M13,16 H87 V82 L69,75 L50,95 L31,75 L13,82Z", tones, { edge: 3 });
	mark(pen, "M18,20 V73 M82,20 V73", 2.4, gold[1]);
	// With an emblem the drawing ends here; without one, a ring with a curl fills the same place.
	// The outline keeps the pale sign readable on light cloth.
	if (emblem) {
		drawGlyph(pen, emblem, 50, 47, 54, ["#fffbe8", "#f3cf7c"], {
			outline: 2,
			outlineColour: "#3a1510",
		});
		return;
	}
	form(pen, "M50,30 a15,15 0 1 0 0.1,0Z", gold, THIN);
	form(pen, "M50,34 a11,11 0 1 0 0.1,0Z", darkWood, THIN);
	mark(pen, "M44,45 c0,-7 12,-7 12,0 c0,6 -8,6 -8,1", 2, gold[0]);
};

/** A tablet for the belt that tells of merit. */
export const meritTablet: Drawing = (pen, tones) => {
	strand(pen, "M50,16 C34,12 40,0 50,1 C60,0 66,12 50,16", 2.4, redSilk[1]);
	// The three threads start at y 84, above the lower edge of the frame at 88, so the frame drawn
	// next hides where they join.
	for (const x of [43, 50, 57])
		strand(pen, `M50,84 Q${x},88 ${x},99`, 2, redSilk[1]);
	form(
		pen,
		"M22,28 C30,28 34,22 36,14 H64 C66,22 70,28 78,28 V76 C70,76 66,80 64,88 H36 C34,80 30,76 22,76Z",
		gold,
		{ edge: 2.4 },
	);
	form(
		pen,
		"M28,33 C35,32 39,27 41,20 H59 C61,27 65,32 72,33 V71 C65,72 61,76 59,82 H41 C39,76 35,72 28,71Z",
		tones,
		{ edge: 1.6, line: 1.2 },
	);
	write(pen, "功", 50, 53, {
		font: "title",
		size: 36,
		colour: "#fff3c4",
		align: "center",
	});
};

/** What merchants reckon with. */
export const abacus: Drawing = (pen) => {
	// The inner rectangle runs the other way round from the outer one, so the frame stays open and
	// the rods show within it.
	form(pen, "M4,20 H96 V84 H4Z M12,28 V76 H88 V28Z", darkWood, { edge: 2 });
	for (let i = 0; i < 7; i++) {
		const x = 18 + i * 10.7;
		mark(pen, `M${x},28 V76`, 1.6, "#e2b962");
		// The number of beads pushed up changes from rod to rod and runs 0, 1, 2, 3, 0, 1, 2.
		const raised = (i * 5) % 4;
		for (let bead = 0; bead < 5; bead++) {
			// Bead 0 is the single one above the bar, at 31 or 37 by turns. The others stand 5.4
			// apart, and pushed ones move up by 3: on the third rod they lie at 53.4 and 58.8,
			// then 67.2 and 72.6, which leaves a visible gap.
			const y = bead
				? 51 + bead * 5.4 - (bead <= raised ? 3 : 0)
				: 31 + (i % 2) * 6;
			form(pen, `M${x - 4.6},${y} q4.6,-4 9.2,0 q-4.6,4.6 -9.2,0Z`, redSilk, {
				edge: 0.8,
				line: 1,
			});
		}
	}
	// The bar comes after the rods so that they pass behind it.
	form(pen, "M12,44 H88 V48 H12Z", gold, { edge: 0.6, line: 1 });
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
	form(pen, "M50,14 a41,19 0 1 0 0.1,0Z", paper, { edge: 3 });
	mark(pen, "M50,21 a26,12 0 1 0 0.1,0Z", 2, redSilk[1]);
	// Nine studs follow only the near edge of the skin. The angles run from 0.25 to 2.89, almost
	// the same distance from both ends of a half turn, so the row is even to left and right.
	for (let i = 0; i < 9; i++) {
		const angle = 0.25 + i * 0.33;
		const [x, y] = [50 + 42 * Math.cos(angle), 38 + 20 * Math.sin(angle)];
		form(pen, disc(x, y, 2.4), gold, {
			edge: 0,
			line: 1,
		});
	}
	// Both sticks turn about 50,26 in opposite directions, so their heads meet there and the
	// handles spread upwards.
	for (const side of [0, 1]) {
		pen.save();
		pen.translate(50, 26);
		pen.rotate(side ? 0.5 : -0.5);
		form(pen, "M-2,-4 H2 V-34 H-2Z", darkWood, THIN);
		form(pen, "M0,-10 a5.5,5.5 0 1 0 0.1,0Z", redSilk, THIN);
		pen.restore();
	}
};

export const southPointer: Drawing = (pen, tones) => {
	form(pen, "M6,22 L94,22 L94,94 L6,94Z", tones, { edge: 3 });
	form(pen, "M50,28 a30,30 0 1 0 0.1,0Z", gold, { edge: 2 }, () => {
		// With radius 1 around 0,0 the points are plain directions, which are then stretched to
		// run from 22 to 30. Every sixth mark is thicker, which makes four among 24.
		for (const [i, [x, y]] of around(24, 1, 0, 0).entries()) {
			mark(
				pen,
				`M${50 + 22 * x},${58 + 22 * y} L${50 + 30 * x},${58 + 30 * y}`,
				i % 6 ? 0.9 : 2.2,
			);
		}
		mark(pen, "M50,37 a21,21 0 1 0 0.1,0Z", 1);
	});
	for (const [letter, x, y] of [
		["南", 50, 90],
		["北", 50, 26],
		["东", 13, 58],
		["西", 87, 58],
	] as const)
		write(pen, letter, x, y, {
			font: "title",
			size: 9,
			colour: "#fff3c4",
			align: "center",
		});
	form(
		pen,
		"M40,52 C34,64 42,74 52,72 C60,70 62,62 60,56 L82,20 L76,16 L53,48 C48,46 43,47 40,52Z",
		["#ffffff", "#aebbc0", "#58656c"],
		{ edge: 2 },
	);
};

/** A rocket's fire in the night sky over its paper tube. */
export const firework: Drawing = (pen, tones) => {
	for (const [x, y, radius, colour] of [
		[50, 34, 32, "#ffd66e"],
		[24, 64, 18, "#ff9a7a"],
		[80, 62, 16, "#9fe0c0"],
	] as const)
		for (const [u, v] of around(14, 1, 0, 0)) {
			// The ray starts a quarter of the way out and its end sinks by 0.12 of the radius, as
			// if falling. In the large burst, a ray straight to the right would run from 58,34 to
			// 82,37.84.
			const line = `M${x + u * radius * 0.25},${y + v * radius * 0.25} Q${x + u * radius * 0.8},${y + v * radius * 0.7} ${x + u * radius},${y + v * radius + radius * 0.12}`;
			// A broad, dark and half clear stroke goes under the coloured one, so that pale sparks
			// also show on a light ground. The glowing tip repeats the end point of the path and
			// must change with it.
			mark(pen, line, 2.6, fade("#5a1a12", 0.5));
			mark(pen, line, 1.5, colour);
			form(
				pen,
				disc(x + u * radius, y + v * radius + radius * 0.12, 1.8),
				["#ffffff", "#ffffff", colour],
				BARE,
			);
		}
	form(pen, "M40,72 H60 V98 H40Z", tones, THIN);
	form(pen, "M40,78 H60 V83 H40Z", gold, THIN);
	write(pen, "喜", 50, 91, {
		font: "title",
		size: 12,
		colour: "#fff3c4",
		align: "center",
	});
};

export const scales: Drawing = (pen, tones) => {
	form(pen, "M47,10 H53 V84 H47Z", tones, THIN);
	form(pen, "M28,84 C34,78 66,78 72,84 L78,94 H22Z", tones);
	form(pen, "M8,20 C30,12 70,12 92,20 L92,25 C70,18 30,18 8,25Z", tones, THIN);
	form(pen, "M50,4 a7,7 0 1 0 0.1,0Z", gold, THIN);
	// Each side is built from its middle x, so both pans hang level at y 56. The gold heap and the
	// iron weight below are centred on the same 16 and 84 and rest on that line.
	for (const x of [16, 84]) {
		mark(
			pen,
			`M${x},22 L${x - 14},56 M${x},22 L${x + 14},56 M${x},22 V56`,
			1.2,
			"#f6e6bd",
		);
		form(
			pen,
			`M${x - 16},56 H${x + 16} C${x + 14},70 ${x - 14},70 ${x - 16},56Z`,
			tones,
		);
	}
	form(pen, "M8,56 C8,48 24,48 24,56Z", gold, THIN);
	form(pen, "M77,50 h14 v6 h-14Z", iron, THIN);
};

export const sundial: Drawing = (pen, tones) => {
	form(pen, "M30,70 L70,70 L78,95 L22,95Z", darkWood);
	// The same ellipse as the face, set 6 lower and in darker tones; the strip that stays visible
	// is the thickness of the plate.
	form(pen, "M50,14 a44,32 0 1 0 0.1,0Z", [tones[1], tones[2], tones[2]]);
	form(pen, "M50,8 a44,32 0 1 0 0.1,0Z", tones, { edge: 2.5 }, () => {
		// Width and height get different factors, 29 and 21 inside, 39 and 28 outside, so that the
		// marks follow the flattened dial. Every third one is bolder.
		for (const [i, [x, y]] of around(12, 1, 0, 0).entries()) {
			mark(
				pen,
				`M${50 + 29 * x},${40 + 21 * y} L${50 + 39 * x},${40 + 28 * y}`,
				i % 3 ? 1.3 : 2.6,
			);
		}
		mark(pen, "M50,18 a30,22 0 1 0 0.1,0Z", 1.2);
		form(pen, "M50,40 L74,52 L68,57Z", ["#24140f", "#24140f", "#24140f"], BARE);
	});
	// The pointer rises to y 2, above the plate's edge at 8, so it is drawn after the face and not
	// as part of its inner drawing. Its foot hides the root of the shadow.
	form(pen, "M48,42 L53,42 L57,2Z", gold, THIN);
};

/** Its back, which is cast with care; the other side is polished. */
export const bronzeMirror: Drawing = (pen, tones) => {
	form(pen, disc(50, 50, 47), tones, { edge: 4 });
	form(
		pen,
		disc(50, 50, 38),
		[tones[1], tones[2], tones[2]],
		{ edge: 3 },
		() => {
			// Eight curls at radius 29, halfway between the middle boss at 20 and the edge of the
			// sunken band at 38.
			for (const [x, y] of around(8, 29)) {
				mark(
					pen,
					`M${x - 5},${y} c0,-7 10,-7 10,0 c0,5 -6,5 -6,1`,
					2,
					tones[0],
				);
			}
		},
	);
	form(pen, disc(50, 50, 20), tones, { edge: 3 }, () =>
		mark(pen, "M50,30 V70 M30,50 H70 M36,36 L64,64 M64,36 L36,64", 1.2),
	);
	form(pen, disc(50, 50, 8), gold, THIN);
	mark(pen, "M50,50 C66,58 84,74 82,98", 3, redSilk[1]);
};

/** Seven strings over a lacquered board with a waist; silk cords hang from its head. */
export const zither: Drawing = (pen, tones) => {
	const board =
		"M-60,-19 H-45 c2,6 10,6 12,0 H18 c3,7 13,7 16,1 L59,-14 c4,9 4,19 0,28 L34,18 c-3,-6 -13,-6 -16,1 H-33 c-2,-6 -10,-6 -12,0 H-60 c-4,-12 -4,-26 0,-38Z";
	pen.save();
	pen.translate(49, 47);
	pen.rotate(-0.62);
	for (const x of [-55, -49])
		form(pen, `M${x},14 q-4,14 0,26 h5 q-4,-14 0,-26Z`, redSilk, THIN);
	// The board's dark copy is set off by 3,6 to serve as its thickness. The two moves must cancel
	// out, or everything after them would sit beside the board.
	pen.translate(3, 6);
	form(pen, board, darkWood, THIN);
	pen.translate(-3, -6);
	form(pen, board, tones, { edge: 3 });
	form(pen, "M-53,-17 H-47 V17 H-53Z M51,-12 H55 V12 H51Z", darkWood, THIN);
	for (let y = -9; y <= 13; y += 4.4) {
		// The shadow lies 0.9 below and has to precede its string. Multiplying by 0.8 at the right
		// end draws the strings together: one at 8.6 on the left arrives at 6.88.
		mark(pen, `M-50,${y + 0.9} L53,${y * 0.8 + 0.9}`, 1, "rgba(30,14,8,.55)");
		mark(pen, `M-50,${y} L53,${y * 0.8}`, 1.3, "#fff6df");
	}
	// A stroke only 0.1 long shows as a round dot 3.2 across because of round line caps, which
	// drawThing sets before any drawing runs.
	for (let x = -38; x <= 46; x += 10.5)
		mark(pen, `M${x},-13.2 h0.1`, 3.2, "#fffbe8");
	pen.restore();
};

/** Hair in a bamboo shaft, wet with ink. */
export const writingBrush: Drawing = (pen, tones) => {
	pen.save();
	pen.translate(50, 50);
	pen.rotate(0.72);
	form(pen, "M-4,-62 H4 L5,28 H-5Z", tones, THIN);
	mark(pen, "M-4,-30 h8 M-4,0 h8", 1.2);
	form(pen, "M-4.6,-66 H4.6 V-56 H-4.6Z", gold, THIN);
	form(pen, "M-7,26 H7 V35 H-7Z", gold, THIN);
	// The hair is pale at the root, and its ink is an inner shape in fixed black that begins near
	// y 50. Both must stay in this turned frame, ahead of the restore.
	form(
		pen,
		"M-7,35 H7 C12,46 6,58 0,70 C-6,58 -12,46 -7,35Z",
		["#fffaea", "#d8c7a2", "#8a7450"],
		{ edge: 2 },
		() =>
			form(
				pen,
				"M-12,52 C-4,48 4,48 12,52 L6,72 H-6Z",
				["#3a3430", "#1c1815", "#100d0b"],
				BARE,
			),
	);
	pen.restore();
};

/** A bell of a court's chimes, with bosses and a curved mouth. */
export const chime: Drawing = (pen, tones) => {
	form(pen, "M42,4 H58 V28 H42Z", tones, THIN);
	form(pen, disc(50, 20, 10), [tones[1], tones[2], tones[2]], THIN);
	form(
		pen,
		"M28,26 H72 C78,50 84,74 92,96 C76,82 24,82 8,96 C16,74 22,50 28,26Z",
		tones,
		{ edge: 4 },
		() => {
			mark(pen, "M22,60 H78 M50,30 V60 M34,30 L29,60 M66,30 L71,60", 1.7);
			mark(
				pen,
				"M34,74 c0,-8 10,-8 10,-2 c0,5 -7,4 -6,0 M66,74 c0,-8 -10,-8 -10,-2 c0,5 7,4 6,0",
				1.8,
			);
		},
	);
	// Three rows of four bosses; the columns leave the middle free, so the upright line at x 50
	// stays visible between them.
	for (const y of [36, 45, 54])
		for (const x of [39, 45, 55, 61])
			form(pen, disc(x, y, 2.8), gold, { edge: 0.8, line: 1 });
};

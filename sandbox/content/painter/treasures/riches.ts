/*
 * Draws coins, cut stones, jade, jewels and command tallies as vector shapes on a square 100 units
 * wide whose middle is 50,50. An exported drawing takes the pen and three tones, used from light
 * to dark, and some also read details such as grade, emblem or title. Closed bodies go through
 * form and loose lines through mark, from back to front, so the order of the calls decides what
 * covers what. Scale and place come from the caller; code here that moves the pen itself puts it
 * back with save and restore.
 */
import { fade, type Pen, type Point } from "../brush";
import { drawGlyph } from "../glyph";
import { write } from "../letters";
import {
	around,
	BARE,
	type Drawing,
	disc,
	form,
	gold,
	mark,
	plaque,
	redSilk,
	slanted,
	strand,
	THIN,
	type Tones,
	twice,
} from "./form";

/**
 * All shapes are written for a coin of radius 40 around 0,0 and then scaled, so rim, hole and
 * letters keep their proportions. At radius 46 the scale is 1.15, and letters of size 17 come out
 * at about 19.6.
 */
function drawCoin(
	pen: Pen,
	x: number,
	y: number,
	radius: number,
	tones: Tones,
) {
	pen.save();
	pen.translate(x, y);
	pen.scale(radius / 40, radius / 40);
	// The arc ends 0.1 beside its start because an arc that returns to its exact start draws
	// nothing; Z closes the gap. The square runs the opposite way round to the circle, which keeps
	// it an open hole under the nonzero fill rule.
	form(pen, "M0,-40 a40,40 0 1 0 0.1,0Z M-12,-12 H12 V12 H-12Z", tones, {
		edge: 3,
	});
	mark(pen, "M0,-33 a33,33 0 1 0 0.1,0Z", 1.6, fade(tones[2], 0.9));
	mark(pen, "M-14,-14 V14 H14 V-14Z", 3, fade(tones[2], 0.9));
	// The legend reads top, bottom, right, left, which is why the list is not in clockwise order.
	// Each letter sits 23 units from the middle, between the square hole and the rim line at 33.
	for (const [letter, u, v] of [
		["太", 0, -23],
		["平", 0, 23],
		["通", 23, 0],
		["宝", -23, 0],
	] as const)
		write(pen, letter, u, v, {
			font: "title",
			size: 17,
			colour: tones[2],
			align: "center",
		});
	pen.restore();
}

export const coin: Drawing = (pen, tones) => drawCoin(pen, 50, 50, 46, tones);

export const coins: Drawing = (pen, tones) => {
	// The silk goes first so that the coins lie over it and it shows only between and beyond them.
	mark(pen, "M18,4 C10,30 40,20 50,50 C60,80 86,70 84,98", 3.4, redSilk[2]);
	drawCoin(pen, 28, 30, 25, tones);
	// Its lightest tone is replaced by the middle one, so this coin looks duller and falls behind
	// the large one drawn next.
	drawCoin(pen, 74, 32, 22, [tones[1], tones[1], tones[2]]);
	drawCoin(pen, 52, 62, 33, tones);
};

/** A tree of bronze on which coins grow, as they stand in graves. */
export const moneyTree: Drawing = (pen, tones) => {
	form(pen, "M30,96 L38,80 H62 L70,96Z", tones);
	const limbs =
		"M50,84 V10 M50,66 C34,66 22,58 16,46 M50,66 C66,66 78,58 84,46 M50,44 C38,44 30,36 26,24 M50,44 C62,44 70,36 74,24";
	// The same limbs are stroked twice: 7 wide, then 4 wide in the middle tone, which leaves a rim
	// of 1.5 on either side. Swapping the two calls would hide the inner line.
	mark(pen, limbs, 7);
	mark(pen, limbs, 4, tones[1]);
	for (const [x, y] of [
		[16, 50],
		[84, 50],
		[35, 66],
		[65, 66],
		[26, 24],
		[74, 24],
		[50, 12],
	] as const) {
		// Coins are gold whatever the material of the tree. They come after the limbs so that they
		// cover the tips, as at 26,24, where a branch ends exactly in the middle of a coin.
		form(pen, disc(x, y, 11), gold, THIN);
		mark(pen, `M${x - 3},${y - 3} h6 v6 h-6Z`, 2);
	}
};

export const ingot: Drawing = (pen, tones) => {
	form(
		pen,
		"M2,36 C14,50 86,50 98,36 C103,72 78,90 50,90 C22,90 -3,72 2,36Z",
		tones,
		{ edge: 5 },
		() => {
			mark(pen, "M12,62 C20,78 34,83 46,84", 3.4, fade("#ffffff", 0.75));
			mark(pen, "M84,60 C80,70 74,76 66,79", 2, fade(tones[2], 0.7));
		},
	);
	// The upper face shares the corners 2,36 and 98,36 with the body, so a change to one outline
	// needs the same change in the other. The raised middle follows last, because it stands on
	// this face.
	form(
		pen,
		"M2,36 C16,22 84,22 98,36 C86,52 14,52 2,36Z",
		[tones[0], tones[1], tones[1]],
		THIN,
	);
	form(
		pen,
		"M26,38 C26,10 74,10 74,38 C64,47 36,47 26,38Z",
		tones,
		{ edge: 4 },
		() => mark(pen, "M36,24 C42,17 50,16 56,17", 3, fade("#ffffff", 0.85)),
	);
};

/** A cut stone: the finer it is, the more facets it has; from the fifth grade on it is set in gold. */
export const gem: Drawing = (pen, tones, { grade = 4, emblem }) => {
	// Grade 4, the default, gives eight sides and no setting; grade 5 gives nine sides and five
	// gold beads.
	const sides = grade + 4;
	const isSet = grade > 4;
	if (isSet)
		for (let i = 0; i < grade; i++) {
			// Beads are spread evenly from the top, since a quarter turn is taken off. With radius
			// 7 at a distance of 42 they reach 49 from the middle, just inside the square. They
			// are drawn before the stone, which then covers their inner part.
			const angle = (i / grade) * Math.PI * 2 - Math.PI / 2;
			const [x, y] = [50 + 42 * Math.cos(angle), 50 + 42 * Math.sin(angle)];
			form(pen, disc(x, y, 7), gold, THIN);
		}
	// A set stone shrinks from 46 to 41 to leave the beads visible around it.
	const radius = isSet ? 41 : 46;
	const ring = (share: number): Point[] =>
		Array.from({ length: sides }, (_, i): Point => {
			// The half step turns the stone so that a flat side, not a corner, lies at the top.
			// With eight sides the first corner stands at -67.5 degrees, near 68,8.
			const angle = ((i + 0.5) / sides) * Math.PI * 2 - Math.PI / 2;
			return [
				50 + Math.cos(angle) * radius * share,
				50 + Math.sin(angle) * radius * share,
			];
		});
	// Both rings use the same angles, so corner i of the table lies straight inward from corner i
	// of the rim, and the facets between them become even trapezoids.
	const [rim, table] = [ring(1), ring(0.6)];
	// The remainder lets the last facet close onto corner 0: with eight sides, corner 8 is corner
	// 0 again. The middle point is only a fallback for an index that finds no corner.
	const at = (list: readonly Point[], i: number) =>
		(list[i % sides] ?? [50, 50]).join(",");
	for (let i = 0; i < sides; i++) {
		// How far the facet turns to the light.
		const light = Math.cos(((i + 1) / sides) * Math.PI * 2 + Math.PI / 4);
		// Light falls from the upper left. With eight sides, facet 6 faces it fully and gets 1,
		// facet 2 lies opposite and gets -1; in all, three facets turn light, two middling and
		// three dark.
		const tone = light > 0.4 ? tones[0] : light > -0.4 ? tones[1] : tones[2];
		form(
			pen,
			`M${at(rim, i)} L${at(rim, i + 1)} L${at(table, i + 1)} L${at(table, i)}Z`,
			[tone, tone, light > 0 ? tones[1] : tones[2]],
			{ edge: 0, line: 1.3 },
		);
	}
	form(
		pen,
		`M${table.map((point) => point.join(",")).join(" L")}Z`,
		[tones[0], tones[1], tones[1]],
		{ edge: 0, line: 1.3 },
	);
	// An emblem takes the place of the two strokes of shine, so the sign is not crossed by them.
	if (emblem) drawGlyph(pen, emblem, 50, 50, 32, fade(tones[2], 0.95));
	else mark(pen, "M34,42 L46,34 M35,52 L56,36", 2.6, fade("#ffffff", 0.85));
};

/** A tall cut stone, clear as ice. */
export const iceShard: Drawing = (pen) => {
	const [light, colour, dark] = ["#ffffff", "#9fd8f3", "#3d86b8"] as const;
	// Neighbouring facets repeat their shared corners as numbers. The point 38,36, for example,
	// occurs in three of them, and moving it in just one would open a crack. Tones darken from
	// left to right.
	for (const [facet, tones] of [
		["M50,2 L24,28 L38,36 L50,22Z", [light, light, colour]],
		["M50,2 L76,28 L62,36 L50,22Z", [light, colour, colour]],
		["M24,28 L20,60 L37,60 L38,36Z", [light, colour, colour]],
		["M76,28 L80,60 L63,60 L62,36Z", [colour, dark, dark]],
		["M20,60 L50,98 L50,78 L37,60Z", [colour, colour, dark]],
		["M80,60 L50,98 L50,78 L63,60Z", [dark, dark, "#245a82"]],
		["M50,22 L62,36 L63,60 L50,78 L37,60 L38,36Z", [light, colour, colour]],
	] as const)
		form(pen, facet, tones, { edge: 0, line: 1.4 });
	mark(pen, "M44,38 V56 M50,34 V44", 2.4, fade("#ffffff", 0.9));
};

/** A heap of cut stones. */
export const gems: Drawing = (pen, _tones, details) => {
	// Every stone brings its own three tones, so the heap looks the same in any material. Later
	// entries lie over earlier ones, and the last crowns the heap.
	for (const [x, y, size, tones] of [
		[24, 46, 0.44, ["#f0fff4", "#86d3ac", "#2f8062"]],
		[54, 40, 0.46, ["#fbeaff", "#cc93e0", "#7b3f98"]],
		[2, 56, 0.42, ["#ffe2cc", "#ea7552", "#a52c1d"]],
		[34, 54, 0.46, ["#f0fbff", "#83c1de", "#2b6f95"]],
		[66, 54, 0.4, ["#fff6cf", "#eebf5a", "#a8692a"]],
		[30, 12, 0.42, ["#fff6cf", "#eebf5a", "#a8692a"]],
	] as const) {
		pen.save();
		pen.translate(x - 4, y);
		pen.scale(size, size);
		// The grade is written after the details so that it wins over theirs: each stone stays
		// eight-sided and without gold, while an emblem in the details still reaches all six.
		gem(pen, tones, { ...details, grade: 4 });
		pen.restore();
	}
};

const cord = (pen: Pen, line: string) => {
	strand(pen, line, 2.2, redSilk[1]);
};

export const pendant: Drawing = (pen, tones) => {
	// The cord ends at 50,26, within the stone ring that starts at y 20, so the ring drawn next
	// hides its end.
	cord(pen, "M50,26 C40,14 44,2 50,2 C56,2 60,14 50,26");
	// The inner circle sweeps the other way from the outer one, which leaves the hole open.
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
	form(pen, "M50,70 l6,5 l-6,5 l-6,-5Z", gold, THIN);
	form(
		pen,
		"M44,79 H56 L59,99 L55,96 L52,99 L49,96 L46,99 L41,98Z",
		redSilk,
		THIN,
	);
};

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
			// Ten curls on a circle of radius 30, halfway between the hole at 15 and the rim at
			// 45, and so between the two engraved lines at 20 and 39.
			for (const [x, y] of around(10, 30)) {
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
	for (let i = 0; i <= 12; i++) {
		// The beads follow this formula and not the thread's path, so both must be changed
		// together; they agree at the ends and at the lowest point, 50,58. A quarter of the way
		// along, the bead sits at about 29,47. The sine must not go below zero, because a negative
		// number to the power 0.7 is NaN.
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
	form(pen, "M50,54 L68,66 L62,88 L50,97 L38,88 L32,66Z", gold, THIN);
	form(pen, "M50,60 L62,68 L58,84 L50,90 L42,84 L38,68Z", tones, THIN);
	mark(
		pen,
		"M50,60 V90 M38,68 L62,68 M42,84 L50,74 L58,84",
		1,
		fade("#ffffff", 0.8),
	);
};

/** Half a ring of jade, worn on a cord. */
export const jadeArch: Drawing = (pen, tones) => {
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
			// These curls are written for the left half alone, with x up to about 41; the right
			// half is left to twice. The same goes for the gold bead and tassel below.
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
	// The pearl comes after both shells, since it spans y 34 to 66 and overlaps each. Its tones
	// are fixed, so it stays white while the shells take the material.
	form(pen, "M50,34 a16,16 0 1 0 0.1,0Z", ["#ffffff", "#f6efe6", "#b9b3c4"], {
		edge: 3,
	});
	mark(pen, "M42,46 q2,-5 7,-6", 2.6, "#ffffff");
};

/** Other tallies are worn at the belt; a sign tells whose they are. */
function drawBadge(pen: Pen, tones: Tones, emblem: string) {
	cord(pen, "M50,14 C42,8 44,0 50,0 C56,0 58,8 50,14");
	form(pen, "M41,80 H59 L62,99 L56,96 L50,99 L44,96 L38,99Z", redSilk, THIN);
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
	form(
		pen,
		"M50,20.5 L64,27 V74.5 L58.5,79 H41.5 L36,74.5 V27Z",
		["#5a2418", "#3a1510", "#24100b"],
		{ edge: 1, line: 1 },
	);
	// Spreading the title splits it by whole characters, so a rare letter stored as two code units
	// is still one step. Letters stand at y 39 and 63; a third would land at 87, below the dark
	// panel that ends at 79.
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
	// A title wins over an emblem, and the tiger is drawn only when both are absent or empty.
	if (title) {
		drawTablet(pen, tones, title);
		return;
	}
	if (emblem) {
		drawBadge(pen, tones, emblem);
		return;
	}
	// The tail goes first so that the body covers the place where it joins.
	strand(pen, "M12,58 C0,50 2,34 12,32 C18,32 18,40 12,40", 3.4, tones[1]);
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
	mark(pen, "M72,36 h5 M85,35 h4", 3.6);
	mark(pen, "M76,50 q6,5 13,0 M81,42 h4 M82,44 v4 M72,27 h16", 1.8);
	mark(pen, "M78,52 v4 M87,52 v4", 2, "#fff6df");
};

/** A soul's light, held in a cut stone. */
export const soulStone: Drawing = (pen, tones) => {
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
	// The hollow takes the darkest tone of the material for its upper parts, so that the flame,
	// whose colours are fixed, stands out against any stone.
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
	form(
		pen,
		"M50,52 C54,58 56,62 54,68 C52,72 48,72 46,68 C44,62 48,58 50,52Z",
		["#ffffff", "#ffffff", "#ffe9a8"],
		BARE,
	);
};

/** A golden phoenix on two prongs, with beads in its beak. */
export const phoenixPin: Drawing = slanted((pen, tones) => {
	// Coordinates here run around 0,0 rather than 50,50, so the pin depends on slanted to bring it
	// into the square.
	form(pen, "M-7,-18 H-2 L-3,62 L-5,66 L-7,62Z", tones, THIN);
	form(pen, "M2,-18 H7 L7,62 L5,66 L3,62Z", tones, THIN);
	form(
		pen,
		"M-10,-14 C-30,-18 -36,-40 -26,-62 C-24,-50 -18,-44 -12,-40 C-14,-54 -8,-64 4,-66 C-2,-56 2,-48 8,-42 C14,-54 24,-54 28,-46 L36,-42 L27,-38 C26,-24 16,-12 -10,-14Z",
		tones,
		{ edge: 3 },
		() =>
			mark(
				pen,
				"M-24,-52 C-22,-38 -14,-28 -4,-24 M-6,-58 C-8,-44 -2,-34 6,-28",
				1.6,
			),
	);
	form(pen, disc(22, -44, 2), redSilk, BARE);
	mark(pen, "M34,-41 V-16", 1.4, gold[2]);
	// The beads hang on the line at x 34 and must follow it, or it would run across them.
	for (const y of [-32, -23, -13]) form(pen, disc(34, y, 3.6), redSilk, THIN);
});

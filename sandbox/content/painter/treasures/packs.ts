/*
 * Draws packed goods and what carries them, from a cloth bundle to a loaded cart, each in the box
 * of 100 by 100 units. Bundle and hamper are built from forms and marks, while the chests and the
 * cart's load reuse whole drawings of vessels, shrunk into place. Parts are painted from back to
 * front, so later calls hide the joints and lower edges of earlier ones.
 */
import { fade, type Pen } from "../brush";
import {
	BARE,
	type Drawing,
	darkWood,
	disc,
	form,
	gold,
	iron,
	mark,
	plaque,
	redSilk,
	THIN,
	twice,
} from "./form";
import { chest, wineJar } from "./vessels";

/** What goods are carried in, from small to large. */

/** The same thing smaller, its upper left corner at a point. */
function small(
	pen: Pen,
	x: number,
	y: number,
	share: number,
	draw: () => void,
) {
	// Moving before scaling keeps x and y in units of the outer box: with 26, 2 and a share of
	// 0.5, the inner box covers 26,2 to 76,52. Line widths shrink by the same share.
	pen.save();
	pen.translate(x, y);
	pen.scale(share, share);
	draw();
	pen.restore();
}

/** Goods tied up in a cloth. */
export const bundle: Drawing = (pen, tones) => {
	form(
		pen,
		"M6,66 C8,50 30,40 50,40 C70,40 92,50 94,66 C97,82 88,94 74,95 H26 C12,94 3,82 6,66Z",
		tones,
		{ edge: 4 },
		() => {
			for (const [x, y] of [
				[22, 66],
				[78, 66],
				[36, 84],
				[64, 84],
				[50, 68],
			] as const) {
				form(pen, disc(x, y, 5), gold, BARE);
				form(pen, disc(x, y, 2), redSilk, BARE);
			}
			mark(
				pen,
				"M46,42 C34,50 18,56 8,74 M54,42 C66,50 82,56 92,74 M48,42 C44,54 42,60 42,70 M52,42 C56,54 58,60 58,70",
				1.5,
				fade(tones[2], 0.9),
			);
		},
	);
	twice(pen, () =>
		form(
			pen,
			"M50,42 C40,40 16,40 8,26 C4,16 10,8 18,10 C32,12 44,28 50,40Z",
			tones,
			{ edge: 3 },
			() => mark(pen, "M48,40 C36,34 22,26 14,16", 1.4, fade(tones[2], 0.9)),
		),
	);
	// The knot hides the point at 50,42 where both ears of the cloth meet.
	form(
		pen,
		"M38,38 C38,30 62,30 62,38 C64,50 36,50 38,38Z",
		[tones[0], tones[1], tones[1]],
		THIN,
	);
};

/** Boxes on each other in a frame, by whose handle they are carried. */
export const hamper: Drawing = (pen, tones, { emblem = "lotus" }) => {
	form(
		pen,
		"M9,92 V20 Q9,5 24,5 H76 Q91,5 91,20 V92 H82 V22 Q82,14 74,14 H26 Q18,14 18,22 V92Z",
		darkWood,
		THIN,
	);
	// Boxes are 18 units high and 19 apart, so a gap of one unit shows between them.
	for (const y of [36, 55, 74])
		form(pen, `M17,${y} H83 V${y + 18} H17Z`, tones, { edge: 2.4 }, () => {
			mark(pen, `M17,${y + 3} H83`, 1.6, gold[1]);
			twice(pen, () =>
				mark(
					pen,
					`M24,${y + 13} c0,-7 9,-7 8,-1 c-1,4 -6,2 -4,-1`,
					1.5,
					gold[1],
				),
			);
		});
	form(pen, "M20,24 H80 L85,36 H15Z", tones, { edge: 2.4 });
	form(pen, "M43,18 H57 V25 H43Z", gold, THIN);
	form(pen, "M5,91 H95 V97 H5Z", darkWood, THIN);
	// The plaque is centred on the middle box, 55 + 9 = 64, and overlaps its neighbours. An
	// undefined emblem becomes the lotus.
	plaque(pen, emblem, 50, 64, 17);
};

/** More than one chest can hold. */
export const chests: Drawing = (pen, tones) => {
	// The upper chest goes first, as the front two start at y = 45 and overlap its box, which ends
	// at 52.
	small(pen, 26, 2, 0.5, () =>
		chest(pen, ["#ffe2cc", "#d9603c", "#8f2417"], { emblem: "coin" }),
	);
	small(pen, -1, 45, 0.52, () => chest(pen, tones, {}));
	small(pen, 49, 45, 0.52, () =>
		chest(pen, ["#f0fbff", "#6fa9c8", "#23597c"], {}),
	);
};

function drawWheel(pen: Pen, x: number, y: number, radius: number) {
	form(pen, disc(x, y, radius), darkWood, THIN);
	form(pen, disc(x, y, radius * 0.76), ["#3a2419", "#2a1810", "#1a0e09"], {
		edge: 0,
		line: 1.2,
	});
	// Spokes reach 0.78 of the radius, just past the dark disc at 0.76, so they touch the rim. The
	// hub covers their crossing.
	for (let i = 0; i < 8; i++) {
		const angle = (i * Math.PI) / 4 + 0.2;
		mark(
			pen,
			`M${x},${y} L${x + Math.cos(angle) * radius * 0.78},${y + Math.sin(angle) * radius * 0.78}`,
			2.6,
			darkWood[0],
		);
	}
	form(pen, disc(x, y, radius * 0.24), iron, THIN);
}

/** A cart under a high load. */
export const wagon: Drawing = (pen, tones) => {
	mark(pen, "M70,69 L98,84", 5.4);
	mark(pen, "M70,69 L98,84", 3, darkWood[0]);
	mark(pen, "M16,62 V8", 3.4);
	mark(pen, "M16,62 V8", 1.8, darkWood[0]);
	form(pen, "M17,8 L40,11 L34,18 L40,26 L17,24Z", redSilk, THIN);
	small(pen, 50, 9, 0.4, () =>
		chest(pen, ["#ffe2cc", "#d9603c", "#8f2417"], {}),
	);
	small(pen, 19, 24, 0.43, () => chest(pen, tones, {}));
	small(pen, 57, 30, 0.38, () =>
		wineJar(pen, ["#f0fbff", "#83c1de", "#2b6f95"], {}),
	);
	// The cart's body covers the bottoms of the load, whose boxes reach down to y = 68.
	form(pen, "M6,62 H92 L88,73 H10Z", tones, THIN, () =>
		mark(pen, "M24,60 V76 M42,60 V76 M60,60 V76 M78,60 V76", 1.2),
	);
	drawWheel(pen, 40, 77, 20);
};

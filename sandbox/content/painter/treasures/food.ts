/*
 * Paints food, herbs and other produce on a square of about 100 units. Each drawing works from
 * back to front: stalks, rootlets and hidden parts first, then the main body with its creases,
 * then bands, knobs or leaves that cover the joints. Parts that repeat, such as ears, petals and
 * thorns, are described once around their own origin and then moved and turned between a save and
 * a restore. Most take their colours from the tones passed in, but a few carry a palette of their
 * own.
 */
import { fade, mix, type Pen } from "../brush";
import {
	BARE,
	type Drawing,
	darkWood,
	disc,
	form,
	mark,
	paper,
	redSilk,
	strand,
	THIN,
	type Tones,
	twice,
} from "./form";

/**
 * Shared by the hay, the peach, the two roots and the child fruit, so a new green here changes
 * each of them.
 */
const leaf: Tones = ["#c9efb4", "#5fa35c", "#2a5c38"];

/** Bread for the road, with its steam. */
export const bun: Drawing = (pen, tones) => {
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
	// The creases of the dough all start at 50,26. This knob is painted over that point and hides
	// where they run together.
	form(pen, "M44,24 C46,18 54,18 56,24 C58,30 42,30 44,24Z", tones, THIN);
};

export const meat: Drawing = (pen, tones) => {
	// The bone goes first, since its upper end at 64,62 lies inside the outline of the meat and
	// must vanish beneath it.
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

const ear = (pen: Pen, x: number, y: number, lean: number, tones: Tones) => {
	// The stalk is drawn before the pen is moved, as it starts from the common foot at 50,92. Its
	// bend follows the ear by three tenths: for an ear at x 16 the control point is at 39.8.
	strand(
		pen,
		`M50,92 Q${50 + (x - 50) * 0.3},60 ${x},${y + 26}`,
		1.4,
		tones[1],
	);
	pen.save();
	pen.translate(x, y + 12);
	pen.rotate(lean);
	// The grains are laid from the bottom up. Each is 8 high and the next sits 6 above it, so
	// every pair overlaps the one below by 2 units. Counting upwards would turn the overlap round.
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
	// The outer ears come first and the upright one last, so the middle stands in front. The lean
	// is in radians, and its sign tilts each ear away from the middle.
	for (const [x, y, lean] of [
		[16, 26, -0.5],
		[84, 26, 0.5],
		[34, 16, -0.24],
		[66, 16, 0.24],
		[50, 10, 0],
	] as const)
		ear(pen, x, y, lean, tones);
	// The stalks meet at 50,92, and this bundle covers them from 72 down. The red band then hides
	// its upper edge.
	form(pen, "M40,72 H60 L66,97 H34Z", tones, THIN);
	mark(pen, "M44,80 L42,96 M50,80 V96 M56,80 L58,96", 1);
	form(pen, "M38,68 H62 V76 H38Z", redSilk, THIN);
};

/** A sheaf of hay, bound at its waist, on fresh grass. */
export const hay: Drawing = (pen, tones) => {
	// Here the lean is a distance and not an angle: the blade at 12 with a lean of -9 has its tip
	// at x 3.
	for (const [x, lean] of [
		[12, -9],
		[24, -5],
		[76, 5],
		[88, 9],
	] as const)
		form(
			pen,
			`M${x - 6},95 Q${x - 3},78 ${x + lean},66 Q${x + 5},80 ${x + 6},95Z`,
			leaf,
			{ edge: 1, line: 1.2 },
		);
	form(
		pen,
		"M34,50 C30,34 18,24 8,18 L20,17 L17,8 L31,15 L32,3 L43,13 L50,1 L57,13 L68,3 L69,15 L83,8 L80,17 L92,18 C82,24 70,34 66,50 C68,68 78,82 86,95 L74,91 L66,97 L58,91 L50,98 L42,91 L34,97 L26,91 L14,95 C22,82 32,68 34,50Z",
		tones,
		{ edge: 3 },
		() =>
			mark(
				pen,
				"M40,50 C38,34 30,22 21,14 M45,50 C44,32 40,20 34,9 M50,50 V8 M55,50 C56,32 60,20 66,9 M60,50 C62,34 70,22 79,14 M40,54 C38,70 32,82 24,92 M45,54 C44,72 42,82 38,94 M50,54 V94 M55,54 C56,72 58,82 62,94 M60,54 C62,70 68,82 76,92",
				1.5,
				fade(tones[2], 0.9),
			),
	);
	// The lines of the straw start at 50 going up and at 54 going down. The band covers the gap
	// between them, so it must come after the sheaf.
	form(pen, "M32,45 Q50,51 68,45 L68,55 Q50,61 32,55Z", redSilk, THIN);
};

export const herbs: Drawing = (pen, tones) => {
	const blade = "M0,0 C-18,-14 -18,-40 0,-58 C18,-40 18,-14 0,0Z";
	// The leaf has its foot at the origin, so turning it makes a fan around 50,78. The upright
	// leaf is last and lies in front; at 1.15 its 58 units become about 67, and its tip reaches y
	// 11.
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
	strand(pen, "M50,76 C50,86 48,92 44,98", 2.4, tones[1]);
};

export const peach: Drawing = (pen, tones) => {
	mark(pen, "M50,24 C50,16 54,10 58,6", 4, "#4a2f1e");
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
	// The tones move one step towards the light: the middle tone given serves as the darkest here.
	// The creases still use the third tone, so they stay visible on the pale skin.
	const pale: Tones = ["#fff0c8", mix(tones[0], "#e9bd78", 0.6), tones[1]];
	strand(pen, "M50,30 C49,20 52,12 50,4", 2.4, leaf[1]);
	// The rootlets start inside the outline of the body, which is painted after them, so they seem
	// to grow out of it.
	for (const line of [
		"M37,46 C24,44 16,50 6,48 M26,46 C20,52 16,56 12,62",
		"M64,46 C76,42 84,48 94,44 M76,45 C82,52 86,54 90,60",
		"M22,84 C16,90 14,94 6,97 M80,84 C86,90 88,94 95,96",
	])
		strand(pen, line, 2.6, pale[1]);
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
	form(pen, "M48,16 C36,4 20,6 10,16 C22,26 38,26 48,16Z", leaf, THIN);
	form(pen, "M52,16 C64,4 80,6 90,16 C78,26 62,26 52,16Z", leaf, THIN);
	// Each berry is one arc that ends 0.1 from where it began. An arc whose two ends are the same
	// point draws nothing, so that small step is what yields a nearly full circle.
	for (const [x, y] of [
		[44, 8],
		[56, 8],
		[50, 3],
	] as const)
		form(pen, `M${x},${y - 4} a4.4,4.4 0 1 0 0.1,0Z`, redSilk, THIN);
};

/** The dark root of a climber, which still hangs on its vine. */
export const tuber: Drawing = (pen) => {
	// The colours are fixed here, as this drawing takes no tones from its caller. The rootlets,
	// the body and its creases all share them.
	const skin: Tones = ["#d79a72", "#8a4b34", "#43201a"];
	strand(pen, "M52,40 C46,22 70,20 64,2", 2.4, leaf[1]);
	for (const line of [
		"M20,76 C12,80 8,86 4,94",
		"M82,74 C90,78 92,86 97,92",
		"M50,92 C50,96 46,98 44,100",
	])
		strand(pen, line, 2.2, skin[1]);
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
	const peel: Tones = ["#fffbe6", "#f6d79a", "#d08a52"];
	strand(pen, "M50,22 C50,12 56,8 54,1", 2.8, darkWood[1]);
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
	// The head is centred at 31 with a radius of 18, so it reaches down to 49. The body starts at
	// 46, and the head must come second to overlap it.
	form(pen, disc(50, 31, 18), peel, { edge: 3.4 }, () => {
		for (const x of [39, 61]) {
			mark(pen, `M${x - 4},31 q4,4 8,0`, 1.9);
			// The cheeks sit a fifth further from the middle than the eyes: 39 gives 36.8 and 61
			// gives 63.2. One formula serves both sides because the sign of 50 - x changes.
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

const petal = (
	pen: Pen,
	angle: number,
	length: number,
	width: number,
	tones: Tones,
) => {
	pen.save();
	pen.translate(50, 78);
	pen.rotate(angle);
	// The foot is at the origin and the tip at minus the length, so the turn swings the petal
	// about its foot. The width places the control points, and the curve reaches three quarters of
	// it: 16 gives 12 on either side. The middle vein stops 10 short of the tip.
	form(
		pen,
		`M0,0 C${-width},${-length * 0.3} ${-width},${-length * 0.72} 0,${-length} C${width},${-length * 0.72} ${width},${-length * 0.3} 0,0Z`,
		tones,
		{ edge: 2, line: 1.4 },
		() =>
			mark(
				pen,
				`M0,-6 V${-length + 10} M-4,-6 C-8,${-length * 0.4} -6,${-length * 0.7} -3,${-length + 14} M4,-6 C8,${-length * 0.4} 6,${-length * 0.7} 3,${-length + 14}`,
				0.8,
				fade(tones[2], 0.6),
			),
	);
	pen.restore();
};

export const lotus: Drawing = (pen, tones) => {
	form(pen, "M4,82 C20,70 80,70 96,82 C84,98 16,98 4,82Z", [
		"#a9d6b0",
		"#4f8f6c",
		"#245243",
	]);
	// The back petals use the middle tone in place of the lightest, which keeps them darker than
	// the front ones.
	const back: Tones = [tones[1], tones[1], tones[2]];
	// Within each row the widest angles come first and the upright petal last. The back row is
	// longer, 56 and 66 against 52 and 42, so it still shows behind the front.
	for (const angle of [-1.15, 1.15, -0.62, 0.62])
		petal(pen, angle, 56, 16, back);
	petal(pen, 0, 66, 18, back);
	for (const angle of [-0.9, 0.9, -0.34, 0.34])
		petal(pen, angle, 52, 15, tones);
	petal(pen, 0, 42, 15, tones);
};

/** Three heaps of powder in a flat basket, and a star of anise. */
export const spices: Drawing = (pen, tones) => {
	// The middle heap is first and tallest, with its top at 16, and the two lower ones overlap it.
	// Their feet, at 62 and 66, are hidden by the basket painted next.
	for (const [x, y, wide, tall, heap] of [
		[50, 62, 25, 46, ["#fff3bf", "#e3a92f", "#94601a"]],
		[27, 66, 23, 36, tones],
		[74, 66, 22, 34, ["#d7e6a8", "#7f9a45", "#475a20"]],
	] as const)
		form(
			pen,
			`M${x - wide},${y} C${x - wide * 0.5},${y - 10} ${x - 8},${y - tall} ${x},${y - tall} C${x + 8},${y - tall} ${x + wide * 0.5},${y - 10} ${x + wide},${y}Z`,
			heap,
			{ edge: 3 },
		);
	form(
		pen,
		"M2,58 H98 C97,78 82,90 66,92 H34 C18,90 3,78 2,58Z",
		["#f6dfae", "#c79a55", "#7a5526"],
		{ edge: 3 },
		() => {
			// Each t repeats the last curve with its control point reflected, so the wave goes up
			// and down by turns without more numbers.
			for (const y of [68, 76, 84])
				mark(
					pen,
					`M0,${y} q6,-5 12,0 t12,0 t12,0 t12,0 t12,0 t12,0 t12,0 t12,0 t12,0`,
					1.5,
				);
		},
	);
	form(pen, "M0,54 H100 V62 H0Z", darkWood, THIN);
	for (let i = 0; i < 8; i++) {
		pen.save();
		pen.translate(50, 78);
		// Eight arms an eighth of a turn apart make the star. The restore at the end of each pass
		// keeps the turns from adding up.
		pen.rotate((i * Math.PI) / 4);
		form(pen, "M0,0 C5,-5 4,-13 0,-16 C-4,-13 -5,-5 0,0Z", darkWood, {
			edge: 0.8,
			line: 1.2,
		});
		pen.restore();
	}
};

/** Dark and soft, with rows of blunt thorns. */
export const seaCucumber: Drawing = (pen, tones) => {
	// A thorn is described with its blunt foot just below the origin, so x and y say where it
	// stands on the skin, and the turn and size leave that place alone.
	const thorn = (x: number, y: number, lean: number, size: number) => {
		pen.save();
		pen.translate(x, y);
		pen.rotate(lean);
		pen.scale(size, size);
		form(pen, "M-6,4 C-6,-3 -4,-8 0,-8 C4,-8 6,-3 6,4Z", tones, THIN);
		pen.restore();
	};
	// This row comes before the body, which covers the feet and lets only the tips show along the
	// back. The lean grows from -1.1 to 1.2 as the row follows the curve.
	for (const [x, y, lean] of [
		[9, 64, -1.1],
		[19, 49, -0.7],
		[34, 38, -0.4],
		[51, 31, -0.2],
		[69, 26, 0],
		[85, 27, 0.5],
		[94, 40, 1.2],
	] as const)
		thorn(x, y, lean, 1.1);
	form(
		pen,
		"M6,76 C2,58 22,42 46,34 C66,27 88,20 95,34 C101,50 84,58 66,66 C48,74 36,88 20,90 C11,91 7,84 6,76Z",
		tones,
		{ edge: 5 },
		() => mark(pen, "M12,86 C34,80 50,62 96,46", 1.6, fade(tones[2], 0.9)),
	);
	// These come after the body and so lie on the skin. They are smaller, at 0.75 against 1.1, and
	// share one lean.
	for (const [x, y] of [
		[18, 68],
		[33, 57],
		[50, 48],
		[67, 41],
		[83, 37],
		[29, 75],
		[46, 64],
		[64, 56],
	] as const)
		thorn(x, y, -0.3, 0.75);
};

/*
 * Paints beasts and birds from fixed path strings laid out in a field about 100 units wide and
 * high. A drawing gets a pen and three tones, ordered light, middle and dark, and builds the
 * animal from back to front: far legs, tail and other half hidden parts, then the body with its
 * coat marks in a callback, then the face. Later paint covers earlier paint, so the order of the
 * calls decides which joints are hidden. Deer and cats each share one builder, which takes what
 * differs between them as arguments.
 */
import { drawDragonHead } from "../army/monsters";
import { poseOf } from "../army/soldier";
import { fade, type Pen } from "../brush";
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
} from "./form";

/** Ears, paws and beaks. */
const LIMB = { edge: 1.2 };

const ink = "#24140f";

/** The legs of the far side, darker than the rest. */
const farLegs = (pen: Pen, outline: string, [, colour, dark]: Tones) =>
	form(pen, outline, [dark, dark, colour], { edge: 0 });

/**
 * A dark disc with a white glint set 0.6 up and to the left of its centre. The glint keeps its
 * offset and width whatever the size, so even on an eye of 1.7 it starts inside the disc.
 */
function eye(pen: Pen, x: number, y: number, size = 2) {
	form(pen, disc(x, y, size), [ink, ink, ink], BARE);
	mark(pen, `M${x - 0.6},${y - 0.6} h0.1`, 1.1, "#ffffff");
}

const hooves = (pen: Pen, outline: string) =>
	form(pen, outline, ["#5a4436", "#3a2a20", ink], { edge: 0.8, line: 1.2 });

/** Short strokes of fur along the body. */
const fur = (pen: Pen, lines: string, [, , dark]: Tones) =>
	mark(pen, lines, 1.3, fade(dark, 0.75));

export const hare: Drawing = (pen, tones) => {
	// The tail is a circle of radius 8 around 14,74, written from its top point. An arc that ends
	// exactly where it starts is dropped in SVG path syntax, so this one ends 0.1 further right
	// and Z closes the gap. It comes before the body, which covers its inner half.
	form(pen, "M14,66 a8,8 0 1 0 0.1,0Z", paper, LIMB);
	form(
		pen,
		"M78,36 C74,22 74,8 82,4 C88,10 86,24 84,36Z",
		[tones[1], tones[2], tones[2]],
		LIMB,
	);
	form(
		pen,
		"M14,82 C8,58 28,42 48,48 C56,50 60,46 62,42 C66,34 74,30 82,33 C92,36 97,46 93,54 C89,60 80,60 77,64 C80,74 78,82 74,86 L78,95 H62 L60,88 L48,90 L50,95 H22 C16,94 15,88 14,82Z",
		tones,
		{ edge: 3.4 },
		() => {
			mark(pen, "M48,90 C54,76 44,62 30,66", 1.8, fade(tones[2], 0.9));
			fur(
				pen,
				"M24,58 l5,-3 M34,52 l5,-1 M58,62 l3,5 M66,66 l1,6 M24,74 l-3,4",
				tones,
			);
		},
	);
	form(pen, "M70,36 C58,26 52,10 58,3 C68,6 78,20 79,34Z", tones, LIMB);
	mark(pen, "M72,32 C64,24 60,14 61,8", 3, "#e8a58c");
	eye(pen, 82, 44, 2.4);
	mark(pen, "M93,50 l3,-1 M90,54 l7,2", 1);
};

/** Its tail feathers bear eyes, as a peacock's do. */
export const phoenix: Drawing = (pen, tones) => {
	const deep: Tones = [tones[1], tones[2], tones[2]];
	// An entry holds a plume and the centre of its eye, to which the quill runs from the common
	// root at 50,66. Without the const assertion the entries would widen to arrays of string or
	// number, and x and y would no longer count as numbers.
	for (const [plume, x, y] of [
		["M44,60 C28,48 10,50 0,62 C14,69 28,71 46,69Z", 13, 61],
		["M46,64 C28,62 12,72 4,93 C20,91 36,83 51,73Z", 15, 83],
		["M49,68 C36,74 29,86 31,100 C44,95 54,85 58,73Z", 38, 89],
	] as const) {
		form(pen, plume, deep, LIMB, () =>
			mark(pen, `M50,66 L${x},${y}`, 1.2, fade(tones[0], 0.8)),
		);
		form(pen, disc(x, y, 5), gold, { edge: 0, line: 1 });
		form(pen, disc(x, y, 2.4), redSilk, BARE);
	}
	form(
		pen,
		"M56,62 C36,58 14,40 8,12 C15,19 20,21 24,21 C22,14 23,9 23,4 C30,14 35,18 39,19 C39,13 41,9 42,6 C52,20 62,36 64,54Z",
		deep,
		{ edge: 2 },
		() =>
			mark(
				pen,
				"M24,21 C30,34 40,46 52,54 M39,19 C44,32 50,42 58,52 M14,28 C24,42 36,52 48,58",
				1.5,
				fade(tones[0], 0.75),
			),
	);
	// Legs, wing and crest come before the body, so that it hides the places where they join: the
	// first leg starts at 57,76, while the belly reaches down to about 79.
	mark(pen, "M57,76 L54,93 M65,72 L67,90 M48,94 H59 M61,91 H73", 2.6, gold[2]);
	for (const plume of [
		"M73,15 C66,12 62,6 53,6 C57,12 62,18 71,20Z",
		"M76,13 C72,8 72,3 65,-1 C65,7 68,13 74,17Z",
		"M80,13 C79,8 82,4 79,-2 C75,4 74,9 76,15Z",
	])
		form(pen, plume, redSilk, { edge: 1, line: 1.2 });
	form(
		pen,
		"M42,66 C42,55 55,55 63,48 C70,42 71,32 70,22 C71,12 83,11 86,19 C88,25 82,29 81,36 C82,52 77,74 60,79 C49,81 42,75 42,66Z",
		tones,
		{ edge: 3 },
		() =>
			mark(
				pen,
				"M69,38 q3,3 6,0 t6,0 M65,47 q4,4 8,0 t8,0 M54,56 q4,4 8,0 t8,0 t8,0 M48,65 q4,4 8,0 t8,0 t8,0",
				1.5,
				fade(tones[2], 0.9),
			),
	);
	form(pen, "M86,19 C93,19 97,23 97,30 C93,27 89,28 84,28Z", gold, LIMB);
	mark(pen, "M74,19 C77,16 81,17 84,20", 1.6, ink);
	eye(pen, 79, 22, 2);
};

export const pheasant: Drawing = (pen, tones) => {
	for (const end of [
		"M38,58 C20,46 6,50 0,62 C14,60 26,64 40,70Z",
		"M38,62 C22,62 8,74 2,90 C16,78 30,76 44,74Z",
	])
		form(pen, end, ["#e9c27a", "#b97c34", "#6a3d22"], LIMB, () =>
			mark(
				pen,
				"M30,50 v24 M24,50 v28 M18,50 v30 M12,50 v34",
				2,
				fade(ink, 0.6),
			),
		);
	mark(
		pen,
		"M54,76 L52,95 M62,76 L64,95 M46,95 H58 M58,95 H70",
		2.6,
		"#8a5a32",
	);
	// Only the body follows the given tones. Tail, neck, face and beak have colours of their own,
	// so the bird keeps them whatever is passed in.
	form(
		pen,
		"M32,64 C34,46 56,40 70,48 C78,56 76,70 64,76 C50,84 34,78 32,64Z",
		tones,
		{ edge: 3 },
		() =>
			mark(
				pen,
				"M42,56 q4,5 8,0 t8,0 M38,64 q4,5 8,0 t8,0 t8,0 M42,72 q4,5 8,0 t8,0",
				1.6,
				fade(tones[2], 0.9),
			),
	);
	form(
		pen,
		"M64,52 C72,44 72,32 76,24 C80,18 90,18 92,26 C94,36 86,48 76,60Z",
		["#8fd6b4", "#2f8062", "#174a3a"],
		LIMB,
	);
	mark(pen, "M67,46 L82,52", 4, "#fff6df");
	form(pen, "M80,24 a6,6 0 1 0 0.1,0Z", ["#ff9a7a", "#d2402a", "#8a1f14"], {
		edge: 0,
		line: 1,
	});
	form(pen, "M91,25 L100,29 L91,32Z", ["#f6e6bd", "#e0b85a", "#9a6a2a"], LIMB);
	eye(pen, 82, 29, 1.8);
};

/**
 * Builds the drawing for one kind of deer. The antlers are a path in the same coordinates as the
 * body and have to start near 74,20 to meet the top of the head, which is painted after them.
 */
const deerWith =
	(antlers: string, spots: boolean): Drawing =>
	(pen, tones) => {
		farLegs(
			pen,
			"M28,62 L34,78 L33,95 H38 L41,76 L40,62Z M62,62 L60,95 H65 L68,64Z",
			tones,
		);
		strand(pen, antlers, 3, "#c9a26a");
		form(
			pen,
			"M14,50 C18,42 42,46 56,45 C64,42 68,34 70,26 C64,26 60,22 60,18 C66,16 72,18 76,20 C84,18 90,24 98,30 C99,35 94,37 88,36 C84,38 82,40 82,44 C82,54 78,60 74,64 L76,78 L75,95 H69 L67,74 C56,72 44,72 32,68 L26,78 L27,95 H21 L18,76 C12,68 12,58 14,50Z",
			tones,
			{ edge: 3 },
			() => {
				form(pen, "M22,72 C40,66 56,70 76,62 L76,84 L20,84Z", paper, BARE);
				if (spots)
					for (const [x, y] of [
						[24, 52],
						[32, 56],
						[40, 51],
						[48, 56],
						[56, 52],
						[30, 63],
						[42, 62],
					] as const)
						mark(pen, `M${x},${y} h0.1`, 4, "#fff3dc");
			},
		);
		// At the ground the near legs span x 21 to 27 and 69 to 75, and the hooves span 20.6 to 28
		// and 68.6 to 76, so they overlap the leg outlines. If the legs move, these numbers have
		// to move with them.
		hooves(pen, "M20,89 H27.4 L28,95 H20.6Z M68.4,89 H75.6 L76,95 H68.6Z");
		form(pen, "M14,50 C8,50 6,56 8,62 C13,62 16,58 17,54Z", paper, LIMB);
		eye(pen, 82, 27);
		mark(pen, "M97,31 h1", 3);
	};

export const roe = deerWith("M74,20 C72,12 74,8 78,4 M75,12 L82,8", false);

export const stag = deerWith(
	"M74,20 C62,14 56,6 58,0 M66,14 C70,8 70,4 72,1 M61,8 L54,10 M78,20 C78,12 86,8 90,0 M82,12 L94,12",
	true,
);

export const boar: Drawing = (pen, tones) => {
	farLegs(pen, "M34,76 H44 L42,92 H34Z M58,76 H68 L66,92 H58Z", tones);
	mark(pen, "M10,54 C2,52 2,62 8,62", 3.4);
	// The bristles come before the body, so their lower part is covered and the peaks stand out
	// above the back. The back lies near y 36, while the highest peak reaches 24.
	form(
		pen,
		"M12,46 L20,34 L26,38 L32,28 L38,33 L46,24 L50,31 L60,25 L63,34 L74,32 L76,46Z",
		[ink, "#3a2a20", ink],
		LIMB,
	);
	form(
		pen,
		"M8,60 C8,42 28,34 50,36 C62,34 72,38 78,46 C84,52 92,58 97,62 L97,72 L90,74 C84,76 78,78 74,82 L74,95 H62 L60,84 C50,88 38,88 32,84 L32,95 H20 L18,80 C10,76 8,68 8,60Z",
		tones,
		{ edge: 4 },
		() =>
			fur(
				pen,
				"M20,50 l6,3 M30,44 l6,4 M42,42 l6,4 M24,62 l6,3 M36,58 l7,3 M50,54 l6,4 M30,74 l6,2 M46,70 l7,3 M58,44 l6,4",
				tones,
			),
	);
	hooves(pen, "M19,89 H32.6 L33,95 H20Z M61.4,89 H74 L74.6,95 H62Z");
	form(pen, "M62,40 L66,26 L76,40Z", [tones[1], tones[2], tones[2]], LIMB);
	form(pen, "M84,72 C86,64 90,60 94,56 C96,62 94,70 90,75Z", paper, LIMB);
	mark(pen, "M94,64 v4 M78,74 C84,76 88,76 92,74", 2);
	eye(pen, 78, 54);
};

export const wolf: Drawing = (pen, tones) => {
	farLegs(
		pen,
		"M32,66 C38,72 42,76 41,81 C41,85 42,87 44,89 C47,90 49,92 49,95 H37 C36,90 35,86 35,81 C34,76 31,72 30,68Z M57,66 C59,76 59,84 58,95 H70 C70,92 68,90 66,89 C66,80 68,74 68,68Z",
		tones,
	);
	form(pen, "M18,50 C4,52 -2,70 4,88 C14,84 20,72 26,62Z", tones, LIMB, () =>
		fur(pen, "M8,66 l2,10 M14,60 l0,12", tones),
	);
	form(
		pen,
		"M14,52 C18,42 42,46 54,44 C60,38 62,33 64,28 L66,16 L74,24 C76,24 78,24 80,25 L85,18 L86,29 C91,33 97,38 100,43 C99,49 92,51 85,50 C83,56 79,62 75,66 C76,74 76,82 76,88 C80,89 82,91 82,95 H68 C68,86 67,78 64,73 C54,74 42,72 35,67 C34,73 28,76 27,81 C27,85 28,87 30,89 C33,90 35,92 35,95 H22 C20,90 20,84 20,79 C14,73 11,60 14,52Z",
		tones,
		{ edge: 3 },
		() => {
			form(
				pen,
				"M60,66 C70,60 76,52 84,46 L100,46 L90,70 L60,84 L24,78Z",
				paper,
				BARE,
			);
			fur(
				pen,
				"M56,46 l-2,8 M62,42 l-2,9 M50,48 l-4,7 M68,52 l-5,7 M30,50 l6,3 M24,58 l6,3 M40,52 l5,3",
				tones,
			);
		},
	);
	mark(pen, "M85,49 C90,48 94,47 97,46 M99,41 h0.1", 2.4);
	form(pen, "M78,30 L85,33 L78,35Z", ["#fff0a8", "#ffd84d", "#c9861f"], {
		edge: 0,
		line: 1,
	});
};

export const bear: Drawing = (pen, tones) => {
	farLegs(
		pen,
		"M36,70 C43,75 46,81 46,87 C51,88 53,91 53,95 H38Z M54,72 C56,80 56,88 55,95 H72 C72,90 70,86 69,82 L70,72Z",
		tones,
	);
	form(
		pen,
		"M5,58 C5,38 28,29 47,33 C54,26 60,22 66,23 C65,14 77,13 79,22 C85,24 89,28 91,33 C96,34 101,38 101,43 C100,49 93,52 86,51 C85,58 81,62 79,67 C80,76 80,82 81,86 C86,87 89,91 89,95 H67 C65,90 63,85 61,79 C52,83 42,83 36,79 C35,82 36,84 37,86 C42,87 45,91 45,95 H20 C17,89 16,82 15,76 C8,72 5,66 5,58Z",
		tones,
		{ edge: 4.4 },
		() =>
			fur(
				pen,
				"M18,50 l5,4 M28,42 l6,4 M40,40 l5,5 M20,64 l6,3 M34,58 l6,4 M50,50 l5,5 M46,68 l6,3 M62,40 l3,6 M66,60 l2,7 M24,80 l2,6 M72,80 l1,7",
				tones,
			),
	);
	// The muzzle covers the end of the snout and the nose then covers part of the muzzle, so these
	// two have to stay in this order after the body.
	form(
		pen,
		"M89,34 C96,34 100.4,38 100.4,43 C99,48 93,51 87,50 C84,45 85,37 89,34Z",
		[tones[0], "#e3c391", tones[1]],
		{ edge: 1, line: 0 },
	);
	form(
		pen,
		"M95,34 C99,35 102,38 102,41 C98,42 94,39 95,34Z",
		[ink, ink, ink],
		BARE,
	);
	mark(pen, "M98,45 C95,47 92,47 89,46", 1.5);
	mark(pen, "M69,21 a3.4,3.4 0 0 1 6.6,1", 2.4, tones[2]);
	eye(pen, 82, 33);
	mark(pen, "M77,92 v3 M81,92 v3 M85,92 v3 M33,92 v3 M37,92 v3 M41,92 v3", 1.4);
};

/**
 * The one body behind tiger, white tiger and leopard. The tail has its own argument because it is
 * a stroke of a single colour and not a form with three tones.
 */
function drawCat(pen: Pen, coat: Tones, tail: string) {
	farLegs(
		pen,
		"M30,66 C38,72 42,78 41,84 C42,86 43,87 45,88 C48,89 50,92 50,95 H35 C34,86 32,78 28,72Z M55,68 C57,78 57,88 56,95 H70 C70,91 68,89 66,88 L67,68Z",
		coat,
	);
	// The tail is stroked twice along one path, first 8.4 wide in ink and then 5 wide in its
	// colour, which leaves a dark rim of 1.7 on either side. In the other order the ink would bury
	// the colour.
	for (const [width, colour] of [
		[8.4, ink],
		[5, tail],
	] as const)
		mark(pen, "M16,52 C2,50 2,34 10,30 C16,26 20,32 16,36", width, colour);
	form(
		pen,
		"M12,54 C14,42 36,42 54,42 C60,36 62,32 66,28 C64,20 72,18 75,23 C79,21 83,21 87,23 C91,18 98,21 95,28 C100,34 100,46 94,51 C90,56 82,57 78,57 L76,64 C78,74 79,81 80,87 C84,88 87,91 87,95 H69 C67,88 66,80 64,74 C52,76 40,76 33,71 C33,77 28,80 28,84 C28,86 29,87 31,88 C35,89 37,92 37,95 H18 C16,88 15,80 16,74 C11,68 10,62 12,54Z",
		coat,
		{ edge: 3.4 },
		() => {
			form(
				pen,
				"M22,74 C40,68 56,70 70,62 L74,52 L96,44 L96,60 L74,66 L66,82 L22,84Z",
				paper,
				BARE,
			);
			mark(
				pen,
				"M22,44 C24,50 24,56 21,62 M31,42 C33,50 33,56 30,62 M40,42 C42,50 42,54 39,60 M49,42 C51,48 51,54 48,60 M58,40 C61,46 60,52 57,57 M18,80 h10 M69,78 h8 M18,86 h9 M70,85 h9",
				3,
			);
			mark(pen, "M76,22 v5 M81,21 v6 M86,22 v5 M66,36 l5,1 M66,42 l5,0", 2.4);
		},
	);
	eye(pen, 77, 35, 2.3);
	eye(pen, 90, 35, 2.3);
	form(pen, "M80,42 H89 L84.5,47Z", ["#e8a58c", "#a5402c", "#6a2018"], {
		edge: 0,
		line: 1,
	});
	mark(pen, "M84.5,47 v3 M78,51 q3.4,2 6.5,-1 q3.4,3 6.5,1", 1.8);
}

export const tiger: Drawing = (pen, tones) =>
	drawCat(pen, ["#ffd9a0", "#e8913c", "#a5501c"], tones[1]);

/** The guardian of the west. */
export const whiteTiger: Drawing = (pen) =>
	drawCat(pen, ["#ffffff", "#dce5ea", "#8798a3"], "#dce5ea");

/**
 * Coat and tail both follow the given tones, unlike the tigers with their fixed coats.
 */
export const leopard: Drawing = (pen, tones) => drawCat(pen, tones, tones[1]);

/** The guardian of the north: a tortoise with a snake around its shell. */
export const blackTortoise: Drawing = (pen) => {
	const skin: Tones = ["#a3b3ae", "#5d726f", "#2b3b3c"];
	const shell: Tones = ["#8ba0ab", "#40545f", "#17232b"];
	const snake: Tones = ["#d8f5df", "#62b48b", "#23604a"];
	farLegs(pen, "M34,74 H46 L45,88 H34Z M58,74 H69 L68,88 H57Z", skin);
	form(pen, "M14,68 C7,69 3,75 1,83 C9,83 15,80 20,76Z", skin, LIMB);
	form(
		pen,
		"M72,70 C80,68 79,54 84,49 C90,44 99,48 99,56 C99,63 92,66 89,70 C87,77 80,82 72,80Z",
		skin,
		LIMB,
	);
	eye(pen, 91, 54);
	mark(pen, "M98,60 C95,62 92,62 90,61", 1.4);
	form(pen, "M18,74 L15,95 H32 L36,76Z M62,76 L64,95 H81 L77,74Z", skin, LIMB);
	form(
		pen,
		"M9,68 C10,40 28,27 46,27 C66,27 80,42 81,68Z",
		shell,
		{ edge: 3.4 },
		() =>
			mark(
				pen,
				"M36,38 H54 L61,51 L54,64 H36 L29,51Z M36,38 L30,26 M54,38 L62,28 M61,51 H82 M29,51 H8 M36,64 L33,72 M54,64 L58,72",
				1.8,
				fade(shell[0], 0.85),
			),
	);
	// The rim hides the flat lower edge of the shell at y 68 and the tops of the near legs, so it
	// has to follow both.
	form(pen, "M6,65 C28,72 62,72 84,65 L82,75 C62,82 28,82 8,75Z", shell, THIN);
	const body = "M20,80 C8,60 24,46 40,50 C58,55 72,46 64,32 C58,23 44,22 47,11";
	// The snake is one open path, stroked as a thick body and again as a thin light line along its
	// middle. The head is painted over its end at 47,11 afterwards and hides both that end and the
	// root of the tongue.
	strand(pen, body, 7, snake[1]);
	mark(pen, body, 1.6, fade(snake[0], 0.8));
	mark(pen, "M67,8 L76,9 M73,8.6 L77,5", 1.6, redSilk[1]);
	form(
		pen,
		"M43,13 C41,4 50,0 58,2 C65,3 70,6 69,9 C67,13 58,13 52,16Z",
		snake,
		LIMB,
	);
	eye(pen, 57, 6, 1.7);
};

/** A dragon's head, cast for a banner or a badge. */
export const dragon: Drawing = (pen, tones) => {
	// The head is drawn around its own origin, which the move puts at 38,62. Scaling comes after
	// the move, so that it shrinks the head and not the offset: a point at 10,0 lands on 47.4,62.
	// Restoring the pen keeps the shift from reaching whatever is painted next.
	pen.save();
	pen.translate(38, 62);
	pen.scale(0.94, 0.94);
	drawDragonHead(pen, poseOf("idle", 0.2), [tones[2], tones[2], tones[0]]);
	pen.restore();
};

export const horse: Drawing = (pen, tones, { emblem, dye }) => {
	// A dye colours the mane and also the bridle below, which falls back to red silk when no dye
	// is given.
	const mane: Tones = dye ?? [tones[2], "#4a2f20", "#24140f"];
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
	strand(pen, straps, 2.6, (dye ?? redSilk)[1]);
	// The gold rings cover the places where the straps meet or end. The first circle starts at
	// 34,57 with radius 3.6, so its centre is 34,60.6, next to the strap joint at 34,61.
	for (const at of [
		"M34,57 a3.6,3.6 0 1 0 0.1,0Z",
		"M55,50 a3.6,3.6 0 1 0 0.1,0Z",
		"M22,32 a3,3 0 1 0 0.1,0Z",
	])
		form(pen, at, gold, THIN);
	if (emblem) plaque(pen, emblem, 66, 82, 14);
};

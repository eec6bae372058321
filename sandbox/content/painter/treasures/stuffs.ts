/*
 * Draws raw stuffs and cloth: ore, volcanic glass, crystals, a roll of cloth and folded silk. Each
 * drawing defines its shapes on the square of 100 units and stacks them back to front, and most
 * repeat one local helper for a lump, a needle or a bolt. The material's tones colour the main
 * body, but obsidian and the lower bolts of silk bring colours of their own.
 */
import { fade } from "../brush";
import {
	BARE,
	type Drawing,
	disc,
	form,
	gold,
	mark,
	redSilk,
	THIN,
	type Tones,
} from "./form";

/** Rough lumps, as they come out of the ground. */
export const ore: Drawing = (pen, tones) => {
	// Body and edges come as separate paths whose corners must match: the ridges start from points
	// of the outline.
	const lump = (outline: string, edges: string) =>
		form(pen, outline, tones, { edge: 2.4 }, () => {
			// A wide dark stroke lies under a narrow white one on the same path, so each ridge
			// gets a bright crest with a dark border. In the other order the white would vanish.
			mark(pen, edges, 1.6, fade(tones[2], 0.9));
			mark(pen, edges, 0.7, fade("#ffffff", 0.6));
		});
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

/** Black glass of a volcano, broken to sharp shells. */
export const obsidian: Drawing = (pen, tones) => {
	// The glass keeps these tones whatever the material; the tones passed in colour only the
	// curved ripples.
	const glass: Tones = ["#5d6378", "#23222f", "#0b0a12"];
	form(
		pen,
		"M10,60 L26,24 L52,5 L66,22 L90,38 L96,68 L76,92 L40,96 L14,84Z",
		glass,
		{ edge: 2.4 },
		() => {
			// The facets share corners such as 48,40 and 62,48, so these must be moved in every
			// entry that names them.
			for (const [facet, light] of [
				["M26,24 L52,5 L48,40 L24,62 L10,60Z", "#8f9ab8"],
				["M52,5 L66,22 L62,48 L48,40Z", "#d6deee"],
				["M62,48 L90,38 L96,68 L72,70Z", "#5f5a86"],
				["M24,62 L48,40 L62,48 L72,70 L44,80Z", "#30304a"],
				["M44,80 L72,70 L76,92 L40,96Z", "#6f6a9a"],
			] as const)
				form(pen, facet, [light, fade(light, 0.4), glass[1]], {
					edge: 0,
					line: 0.9,
				});
			mark(
				pen,
				"M30,58 Q42,54 50,46 M34,66 Q50,62 60,53 M42,73 Q56,70 66,62",
				1.6,
				fade(tones[0], 0.7),
			);
			mark(pen, "M30,28 L47,13 M56,16 L62,25", 2.4, "#ffffff");
		},
	);
};

export const crystals: Drawing = (pen, tones) => {
	const needle = (
		x: number,
		y: number,
		lean: number,
		tall: number,
		wide: number,
	) => {
		// The needle is built upright with its foot at 0,0 and then turned, so it leans about its
		// foot. A positive lean tips it to the right.
		pen.save();
		pen.translate(x, y);
		pen.rotate(lean);
		// Left half light, right half dark, meeting at the ridge on x 0. The tip rises 1.4 times
		// the half width above the shoulders: 62 tall and 10 wide gives 76 in all. The outline
		// must follow, because the two halves would cover its ridge.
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
	// The two outer needles come first, so the steeper ones in the middle overlap them.
	for (const [x, lean, tall, wide] of [
		[34, -0.5, 42, 8],
		[68, 0.5, 44, 8],
		[42, -0.16, 62, 10],
		[60, 0.2, 54, 9],
	] as const)
		needle(x, 84, lean, tall, wide);
	needle(50, 92, 0.02, 40, 9);
	// The rock is drawn last to hide the feet of the needles, which end in flat cuts at y 84 and
	// 92.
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
	// The loose end comes after the rolled end so that it seems to fall from the front of the
	// roll.
	form(
		pen,
		"M26,62 C34,62 40,56 40,48 L92,68 C88,78 86,84 92,94 L34,82 C26,78 24,70 26,62Z",
		tones,
		{ edge: 3 },
		() =>
			mark(pen, "M46,68 c4,-6 12,0 6,5 M66,76 c4,-6 12,0 6,5", 1.8, gold[1]),
	);
};

/** Silk with woven flowers, folded in bolts. */
export const brocade: Drawing = (pen, tones) => {
	const bolt = (y: number, cloth: Tones) =>
		form(
			pen,
			`M8,${y + 6} Q8,${y} 16,${y} H84 Q94,${y + 1} 94,${y + 12} Q94,${y + 24} 84,${y + 25} H16 Q8,${y + 25} 8,${y + 19}Z`,
			cloth,
			{ edge: 3 },
			() => {
				// Three discs of shrinking size make a flower: gold, then the cloth's own tones,
				// then a gold heart, which leaves a gold ring between 4.6 and 7.4. Its middle lies
				// at half the bolt's height of 25.
				for (const x of [20, 44, 68]) {
					form(pen, disc(x, y + 12.5, 7.4), gold, BARE);
					form(pen, disc(x, y + 12.5, 4.6), cloth, BARE);
					form(pen, disc(x, y + 12.5, 2), gold, BARE);
				}
				mark(pen, `M82,${y + 4} c8,3 8,14 0,17`, 1.6, fade(cloth[0], 0.9));
			},
		);
	// Bolts stand 26 apart and are 25 high, so a narrow gap stays between them. Only the top one
	// takes the material.
	bolt(68, ["#f0fbff", "#5d9dbd", "#22536f"]);
	bolt(42, ["#fff6cf", "#dda94a", "#8a5420"]);
	bolt(16, tones);
	// The ribbon runs from y 12 to 96, past the stack on both ends, and is drawn last so that it
	// ties all three.
	form(pen, "M30,12 H38 V96 H30Z", redSilk, THIN);
};

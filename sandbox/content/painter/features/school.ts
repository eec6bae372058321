/*
 * Paints the pictures of a child's schooling and of what the child becomes later. Each scene is
 * plain data: a sky and ground, and a list of entries that give x, y and what stands there.
 * encounter turns such data and a picture size into a painter. The lesson and the yard are made
 * into painters once, when the module loads, while the career scenes stay data until career picks
 * one by the last word of the path.
 */
import type { Heading } from "../army/townsfolk";
import type { Painter, PictureRule } from "../painters";
import { cloth } from "../palette";
import { stall, stoneLantern, target } from "../places/buildings/streetThings";
import {
	crane,
	type Encounter,
	encounter,
	hall,
	person,
	thing,
	tree,
} from "../places/maps/encounter";
import { UnknownPicture } from "../UnknownPicture";

/**
 * Shared by the lesson, the yard and the graduation, so a change of dress here shows in all three.
 * Each scene passes its own heading and number, from 1.1 to 1.2.
 */
const teacher = {
	robe: cloth.white,
	sash: "#b53424",
	head: "official",
	load: "tablet",
} as const;

/**
 * Fixes the sash and the number 0.86 for pupils, leaving dye, heading and hair to the caller. It
 * takes no load, which is why the spear bearer in the lesson is written out with the same 0.86.
 */
const pupil = (
	dye: keyof typeof cloth,
	heading: Heading,
	head: "topknot" | "bun" = "topknot",
) => person({ robe: cloth[dye], sash: "#e2b962", head }, heading, 0.86);

/** The teacher reads to his pupils, and one of them is at the targets. The speech bubble hides all but the readers on the left. */
const lesson = encounter(
	{
		scene: { sky: "dawn", ground: "grass" },
		standing: [
			[
				430,
				108,
				hall({ width: 6.6, depth: 2.6, platform: 0.5, tiles: "green" }, 16),
			],
			[20, 128, tree("blossom", 130, "spring")],
			[262, 112, tree("blossom", 92, "spring")],
			[590, 104, tree("willow", 84, "spring")],
			[734, 128, tree("blossom", 104, "spring")],
			[672, 130, thing(target, 44)],
			[620, 122, thing(target, 40)],
			[62, 162, person(teacher, "right", 1.12)],
			[126, 150, pupil("azure", "left")],
			[168, 164, pupil("cinnabar", "left", "bun")],
			[210, 152, pupil("malachite", "left")],
			[
				570,
				154,
				person(
					{ robe: cloth.ochre, head: "topknot", load: "spear" },
					"right",
					0.86,
				),
			],
		],
	},
	{ width: 782, height: 174, horizon: 74 },
);

/** A word with boys and girls before the school. */
const yard = encounter(
	{
		scene: { sky: "day", ground: "grass", landmark: "forest" },
		standing: [
			[110, 112, hall({ width: 5, depth: 2.8, platform: 0.5, tiles: "blue" })],
			[420, 130, tree("bamboo", 130)],
			[388, 118, tree("bamboo", 112)],
			[206, 140, thing(stoneLantern, 36)],
			[340, 164, person(teacher, "left", 1.2)],
			[238, 162, pupil("azure", "right")],
			[282, 168, pupil("ochre", "right", "bun")],
		],
	},
	{ width: 442, height: 184, horizon: 80 },
);

/**
 * The robe and sash that hero and young both spread, so the child keeps one dress from graduation
 * to the drills. The governor scene doesn't use it and spells out a cinnabar robe.
 */
const grown = { robe: cloth.azure, sash: "#e2b962" } as const;
const hero = { ...grown, head: "helmet", load: "spear" } as const;
const young = { ...grown, head: "topknot" } as const;
/**
 * Leaves out the tiles, which each scene adds: green at graduation, gold at the awakening's end.
 */
const house = { width: 4, depth: 2.8, platform: 0.5 } as const;

/** What becomes of a grown child. Low windows show only the middle, where the people stand. */
const careers: Readonly<Record<string, Encounter>> = {
	graduation: {
		scene: { sky: "dawn", ground: "grass" },
		standing: [
			[104, 150, hall({ ...house, tiles: "green" })],
			[398, 172, tree("blossom", 130, "spring")],
			[20, 190, tree("blossom", 110, "spring")],
			[294, 206, person(teacher, "left", 1.1)],
			[222, 206, person(young, "right", 1.04)],
		],
	},
	awakening: {
		scene: { sky: "dawn", ground: "grass", landmark: "forest" },
		standing: [
			[52, 178, tree("pine", 130)],
			[410, 180, tree("pine", 150)],
			[338, 150, crane],
			[
				284,
				206,
				person(
					{ robe: cloth.malachite, head: "hood", load: "pack" },
					"left",
					1.1,
				),
			],
			[182, 206, person(young, "right", 1.04)],
		],
	},
	awakened: {
		scene: { sky: "dusk", ground: "grass" },
		standing: [
			[276, 150, hall({ ...house, tiles: "gold" }, 17)],
			[70, 190, tree("blossom", 130, "autumn")],
			[412, 192, tree("pine", 130)],
			[150, 196, thing(stoneLantern, 34)],
			[222, 222, person(hero, "right", 1.16)],
		],
	},
	governor: {
		scene: { sky: "day", ground: "earth", landmark: "city" },
		standing: [
			[74, 186, thing(stall("#c0452f"), 26)],
			[398, 190, thing(stall("#2f6f8f"), 26)],
			[
				224,
				206,
				person(
					{
						robe: cloth.cinnabar,
						sash: "#e2b962",
						head: "official",
						load: "tablet",
					},
					"down",
					1.1,
				),
			],
			[
				312,
				204,
				person(
					{ robe: cloth.ochre, head: "straw", load: "baskets" },
					"left",
					0.96,
				),
			],
			[146, 204, person({ robe: cloth.teal, head: "bun" }, "right", 0.96)],
		],
	},
	drill: {
		scene: { sky: "day", ground: "sand", landmark: "camp" },
		standing: [
			[390, 188, thing(target, 50)],
			[60, 190, tree("pine", 120)],
			[184, 206, person(hero, "right", 1.1)],
			[
				278,
				206,
				person(
					{ robe: cloth.cinnabar, head: "helmet", load: "spear" },
					"left",
					1.1,
				),
			],
		],
	},
	drilled: {
		scene: { sky: "dusk", ground: "earth", landmark: "pass" },
		standing: [
			[46, 188, tree("pine", 130)],
			[404, 188, tree("pine", 120)],
			[224, 206, person(hero, "down", 1.16)],
			...[120, 160, 290, 332].map(
				(x) =>
					[
						x,
						198,
						person(
							{ robe: cloth.cinnabar, head: "helmet", load: "spear" },
							"down",
							0.8,
						),
					] as const,
			),
		],
	},
};

const career: Painter = (path, scale) => {
	// For images/child/career_drill the last part after an underscore is "drill", which is the key
	// in careers. The rule allows only letters after career_, so the word is never cut in two. The
	// empty string only satisfies the type, as split gives at least one part.
	const met = careers[path.split("_").at(-1) ?? ""];
	// The rule matches words that have no scene: career_merchant gets this far, finds no entry and
	// throws instead of painting an empty picture.
	if (!met) throw new UnknownPicture(path);
	// All careers share this size and horizon, so the positions in careers must suit a picture of
	// 448 by 252.
	return encounter(met, { width: 448, height: 252, horizon: 104 })(path, scale);
};

/**
 * Anchored at both ends, no two of these patterns can match the same path, so their order is free.
 */
export const rules: readonly PictureRule[] = [
	[/^images\/child\/career_[a-z]+$/, career],
	[/^images\/child\/lesson$/, lesson],
	[/^images\/child\/school_yard$/, yard],
];

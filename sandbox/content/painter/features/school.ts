import type { PictureRule } from "../painters";
import { cloth } from "../palette";
import type { Heading } from "../places/army/townsfolk";
import { stoneLantern, target } from "../places/buildings/streetThings";
import { encounter, hall, person, thing, tree } from "../places/maps/encounter";

const teacher = {
	robe: cloth.white,
	sash: "#b53424",
	head: "official",
	load: "tablet",
} as const;

const pupil = (
	dye: keyof typeof cloth,
	heading: Heading,
	head: "topknot" | "bun" = "topknot",
) => person({ robe: cloth[dye], sash: "#e2b962", head }, heading, 0.86);

/** The teacher reads to his pupils, and one of them is at the targets. */
const lesson = encounter(
	{
		scene: { sky: "dawn", ground: "grass" },
		standing: [
			[130, 104, hall({ width: 7, depth: 2.6, platform: 0.5, tiles: "green" })],
			[20, 128, tree("blossom", 130, "spring")],
			[268, 112, tree("blossom", 110, "spring")],
			[560, 104, tree("willow", 110, "spring")],
			[764, 128, tree("blossom", 140, "spring")],
			[704, 130, thing(target, 46)],
			[650, 122, thing(target, 42)],
			[300, 162, person(teacher, "right", 1.12)],
			[374, 150, pupil("azure", "left")],
			[418, 164, pupil("cinnabar", "left", "bun")],
			[462, 152, pupil("malachite", "left")],
			[
				586,
				164,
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

/** A word with one of them before the school. */
const yard = encounter(
	{
		scene: { sky: "day", ground: "grass", landmark: "forest" },
		standing: [
			[110, 112, hall({ width: 5, depth: 2.8, platform: 0.5, tiles: "blue" })],
			[420, 130, tree("bamboo", 130)],
			[388, 118, tree("bamboo", 112)],
			[206, 140, thing(stoneLantern, 36)],
			[332, 170, person(teacher, "left", 1.2)],
			[256, 172, pupil("azure", "right")],
		],
	},
	{ width: 442, height: 184, horizon: 80 },
);

export const rules: readonly PictureRule[] = [
	[/^images\/child\/lesson$/, lesson],
	[/^images\/child\/school_yard$/, yard],
];

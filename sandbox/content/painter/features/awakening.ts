/*
 * Paints landscape scenes with figures in them, and square icons cut out of those scenes. The
 * rules at the end pick a painter by path; the scene painter takes what follows event_ as a key
 * into one table and hands the entry to encounter with a shared frame. The icon painter has no
 * drawing of its own: it runs the scene painter and copies a part of the result, so a change to a
 * scene or to the frame shows in both.
 */
import type { Canvas } from "@napi-rs/canvas";
import type { Heading } from "../army/townsfolk";
import { picture } from "../brush";
import type { Painter, PictureRule } from "../painters";
import { cloth } from "../palette";
import type { HallShape } from "../places/buildings/hall";
import {
	lantern,
	stall,
	stoneLantern,
	target,
	tent,
	well,
} from "../places/buildings/streetThings";
import {
	crane,
	type Encounter,
	encounter,
	hall,
	person,
	type Standing,
	thing,
	tree,
} from "../places/maps/encounter";
import type { Scene } from "../places/maps/landscape";

/**
 * The places in the table below are points in this frame, the rightmost at 404 and the lowest at
 * 326, so a smaller frame would cut figures off.
 */
const FRAME = { width: 440, height: 352, horizon: 140, landmark: 0.5 };
const CHILD_SIZE = 1.02;
/** The side of a small one, for cells. */
const ICON = 160;

const pupil = (heading: Heading): Standing =>
	person(
		{ robe: cloth.azure, sash: "#e2b962", head: "topknot" },
		heading,
		CHILD_SIZE,
	);
const scholar = {
	robe: cloth.white,
	head: "official",
	load: "tablet",
} as const;
const hermit = { robe: cloth.malachite, head: "hood", load: "pack" } as const;
const friend = { robe: cloth.ochre, head: "topknot" } as const;
const fighter = {
	robe: cloth.cinnabar,
	head: "helmet",
	load: "spear",
} as const;
const beggar = { robe: cloth.ink, head: "straw" } as const;
const mother = { robe: cloth.teal, head: "bun", load: "basket" } as const;

/**
 * The landmark comes before the ground, so another ground needs the landmark spelled out too, as
 * in "dusk", "hills", "earth".
 */
const land = (
	sky: Scene["sky"],
	landmark: Scene["landmark"] = "hills",
	ground: Scene["ground"] = "grass",
): Scene => ({ sky, ground, landmark });

/**
 * Scenes spread this and then override it, the later key winning: the school keeps depth 3 but
 * widens 4.4 to 6. Tiles are left for each scene to choose.
 */
const house: HallShape = { width: 4.4, depth: 3, platform: 0.4 };

/** What a growing child lives through, by the name of the picture. */
const adventures: Readonly<Record<string, Encounter>> = {
	// A strange encounter
	1: {
		scene: land("dawn", "forest"),
		standing: [
			[70, 210, tree("pine", 170)],
			[392, 230, tree("pine", 200)],
			[300, 232, crane],
			[268, 318, person(hermit, "left")],
			[160, 322, pupil("right")],
		],
	},
	// A visit
	2: {
		scene: land("day"),
		standing: [
			[330, 210, hall({ ...house, tiles: "blue" })],
			[60, 240, tree("willow", 190)],
			[300, 318, person(friend, "left")],
			[190, 324, pupil("right")],
		],
	},
	// A match
	3: {
		scene: land("day", "camp", "sand"),
		standing: [
			[66, 236, thing(tent, 56)],
			[376, 240, thing(target, 56)],
			[290, 318, person(fighter, "left")],
			[160, 322, pupil("right")],
		],
	},
	// School
	4: {
		scene: land("day"),
		standing: [
			[220, 218, hall({ ...house, width: 6, tiles: "green" })],
			[40, 260, tree("bamboo", 180)],
			[404, 262, tree("bamboo", 180)],
			[280, 318, person(scholar, "left")],
			[170, 322, pupil("right")],
		],
	},
	// A good deed
	5: {
		scene: land("dusk", "city"),
		standing: [
			[90, 236, thing(stall("#c0452f"), 60)],
			[384, 250, thing(well, 44)],
			[250, 300, person(mother, "left")],
			[330, 322, person(beggar, "left")],
			[160, 324, pupil("right")],
		],
	},
	// An adventure
	6: {
		scene: land("dusk", "hills", "earth"),
		standing: [
			[330, 206, tree("pine", 130)],
			[392, 250, tree("pine", 200)],
			[60, 270, tree("pine", 230)],
			[200, 326, pupil("right")],
		],
	},
	// A special event
	extra_2: {
		scene: land("night", "hills", "snow"),
		standing: [
			[330, 214, hall({ ...house, tiles: "straw", gable: 1 })],
			[60, 250, tree("pine", 190, "winter")],
			[232, 262, thing(lantern)],
			[300, 322, person(beggar, "left")],
			[170, 324, pupil("right")],
		],
	},
	// A skill
	extra_3: {
		scene: land("dawn"),
		standing: [
			[
				220,
				222,
				hall({
					...house,
					width: 3,
					depth: 3,
					storeys: 3,
					taper: 0.85,
					tiles: "gold",
				}),
			],
			[50, 262, tree("blossom", 180, "spring")],
			[396, 262, tree("blossom", 180, "spring")],
			[120, 290, thing(stoneLantern)],
			[220, 324, pupil("up")],
		],
	},
};

const adventure: Painter = (path, scale) => {
	// The match takes underscores too, so event_extra_2 gives extra_2.
	const name = /event_(\w+)$/.exec(path)?.[1] ?? "";
	// A name without an entry still gives a picture: an empty landscape by day.
	const met = adventures[name] ?? { scene: land("day"), standing: [] };
	return encounter(met, FRAME)(path, scale);
};

/** Its middle, with the people. */
const icon: Painter = (path, scale) =>
	picture(ICON, ICON, scale, (pen) => {
		const { width, height } = FRAME;
		// With _icon left in, the key would be 1_icon and find no scene. The scale stays 1 because
		// the cut below is measured in frame units.
		const whole = adventure(path.replace("_icon", ""), 1);
		// The cut runs from 80 to 360 across and from 72 down to the bottom edge, which takes in
		// the feet of all the people.
		const side = 280;
		pen.drawImage(
			whole as Canvas,
			(width - side) / 2,
			height - side,
			side,
			side,
			0,
			0,
			ICON,
			ICON,
		);
	});

/**
 * Both patterns match event_1_icon, so the narrower one stands first.
 */
export const rules: readonly PictureRule[] = [
	[/^images\/child\/event_\w+_icon$/, icon],
	[/^images\/child\/event_\w+$/, adventure],
];

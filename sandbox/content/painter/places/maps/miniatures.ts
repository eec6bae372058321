/*
 * Holds the recipes for small places as plain data and draws nothing itself. Building shapes are
 * defined first, whole places are made of them, and the table `miniatures` ties places to words in
 * a picture's name. Variants spread a base and replace fields whole: a new `halls` list drops the
 * old halls but keeps the base's trees and wall. The table is searched from the top and the first
 * match wins, so a narrow word must stand before a broad one, as "island_tower" does before
 * "island". `cityGrowth` builds its five stages from the same bases, with roofs in the colour it
 * is given.
 */
import type { Sign } from "../../words";
import type { HallShape } from "../buildings/hall";
import type { Season } from "../nature/seasons";
import type { Tree } from "../nature/trees";

/** A small place on a map: what stands there, in steps of the ground around its middle. */
export interface Miniature {
	/**
	 * Left out, it is drawn as summer. It changes more than the leaves: ground, field and mountain
	 * colours and the snow on roofs come from it as well, so a variant can turn to winter by this
	 * field alone, as the "new_year" entry nearly does.
	 */
	readonly season?: Season;
	/** What is set in an evening landscape stands on "dusk". */
	readonly ground?: "grass" | "sand" | "stone" | "water" | "earth" | "dusk";
	/** Half the side of ground without a wall. */
	readonly reach?: number;
	/** Half the side of a wall around it, with a gate in front. */
	readonly wall?: number;
	/**
	 * Positions count from the middle of the place, and a larger x + y means nearer to the viewer.
	 * The drawing sorts by that sum together with trees, hills and the rest, so the order within
	 * this list matters just for halls of equal depth. Halls cast a shadow of their own only where
	 * the place has no wall, or a wall of 0.
	 */
	readonly halls?: readonly (readonly [
		x: number,
		y: number,
		shape: HallShape,
	])[];
	/**
	 * The position also goes into the drawing call as text, so a tree moved to another spot may
	 * take another form, not merely another place.
	 */
	readonly trees?: readonly (readonly [x: number, y: number, kind: Tree])[];
	/**
	 * The third number is a width in steps, and the height follows as 0.72 of it: 11 becomes 99
	 * wide and about 71 high. Wide hills are pulled towards the middle until their foot fits on
	 * the ground, so `x` is a wish and not a promise. With a wall of 0, even an empty list has a
	 * meaning: the ground becomes a broad clearing instead of the small yard below a gate.
	 */
	readonly hills?: readonly (readonly [x: number, y: number, width: number])[];
	/**
	 * Tents have no size or kind of their own here; they share one size, a little over a ground
	 * step per unit.
	 */
	readonly tents?: readonly (readonly [x: number, y: number])[];
	/**
	 * The cloth's colour is not part of the recipe. It comes from the country in the picture's
	 * name, or is cinnabar for places without one.
	 */
	readonly flags?: readonly (readonly [x: number, y: number])[];
	/**
	 * On water, having this list also changes the island: it becomes flatter and moves back, to
	 * leave open water in front. Boats are therefore best given a large x + y, such as [-0.6,
	 * 3.4], where that water lies.
	 */
	readonly boats?: readonly (readonly [x: number, y: number])[];
	/**
	 * Sorted by depth like the buildings, so a lantern can stand behind a hall or in front of it.
	 */
	readonly lanterns?: readonly (readonly [x: number, y: number])[];
	/**
	 * Four plots at fixed places, from about x -1.4 to 3.1 and y -0.4 to 3.3. They are painted
	 * right after the ground, so whatever stands there covers them; recipes with fields put their
	 * cottage at [-2, -2.2], behind the plots.
	 */
	readonly fields?: boolean;
	/** A dark way into the hill in the middle. */
	readonly cave?: boolean;
	/** Something that stands in front. */
	readonly thing?: Sign;
}

/**
 * Variants often change just the tiles, and then the clay-coloured `wall` given here stays. `as
 * const` keeps words such as "straw" as exact values, which a `HallShape` needs; as a plain string
 * they would not fit its type.
 */
const cottage = {
	width: 2.6,
	depth: 1.8,
	height: 1,
	bays: 1,
	platform: 0.15,
	steps: false,
	tiles: "straw",
	wall: "#d2b483",
} as const;
/**
 * Names no tiles, so a place that uses it as it stands leaves the roof to the hall's own default.
 * Recipes that must show a certain colour have to add it.
 */
const house = { width: 3.4, depth: 2.2, height: 1.2, platform: 0.3 } as const;
/**
 * Carries green tiles from the start, unlike the house. A recipe that spreads it without naming
 * tiles gets green, even under a country with other roofs, which is why `cityGrowth` passes its
 * colour along every time.
 */
const palace = {
	width: 4.8,
	depth: 3,
	storeys: 2,
	platform: 0.8,
	tiles: "green",
} as const;
/**
 * Width and depth are equal, and variants that shrink it change both together, as in 1.7 by 1.7
 * for the capital, to keep the plan square. Storeys, taper and platform stay as they are, so a
 * narrower one looks slimmer.
 */
const pagoda = {
	width: 2.4,
	depth: 2.4,
	height: 1.3,
	storeys: 5,
	gable: 0,
	bays: 1,
	taper: 0.88,
	rise: 1.8,
	platform: 0.6,
	tiles: "green",
} as const;
/**
 * Square like the pagoda, but without tiles, so the entries that use it add a colour. Steps are
 * switched off here, and the altar, which stands on a platform of 2.4, has to switch them on
 * again.
 */
const pavilion = {
	width: 2.2,
	depth: 2.2,
	gable: 0,
	bays: 1,
	rise: 1.6,
	platform: 0.4,
	steps: false,
} as const;

/**
 * Has neither wall nor reach, so its ground takes the default half side of 4.2. The manor and the
 * first two stages of a city replace the halls but keep these two trees at x -3 and 3, so a change
 * to the trees shows in those places too.
 */
const hamlet: Miniature = {
	ground: "grass",
	halls: [
		[-2, -1.4, cottage],
		[1.6, -1.8, { ...cottage, tiles: "grey" }],
		[0.2, 1.8, cottage],
	],
	trees: [
		[-3, 1.6, "round"],
		[3, 1.4, "blossom"],
	],
};

/**
 * The numbers of wall and tree belong together. The tree's x + y is 4, just under the wall's 4.2,
 * so the front wall is drawn after it and hides its foot. A tree further forward would be painted
 * over the wall. A later stage widens the wall to 4.8 and keeps the tree.
 */
const town: Miniature = {
	ground: "earth",
	wall: 4.2,
	halls: [
		[-0.6, -1.2, { ...house, storeys: 2 }],
		[2.2, -2, cottage],
		[-2.4, 1.6, { ...cottage, tiles: "grey" }],
	],
	trees: [[2.2, 1.8, "round"]],
};

/**
 * Base of the richest places, among them the lantern, new year and phoenix entries. The front tree
 * has a depth of 5.2 against a wall of 5.4, so it stays behind the wall; the pine at the back, at
 * -6.8, still comes after both rear walls, at -10.8 and -8.64. `capitalUnder` gives one colour to
 * all three halls, which also overrides the blue of the house and the green of palace and pagoda.
 */
const capital: Miniature = {
	ground: "stone",
	wall: 5.4,
	halls: [
		[-0.6, -1.4, palace],
		[-3.4, 1.6, { ...house, width: 2.4, tiles: "blue" }],
		[2.8, -3.2, { ...pagoda, width: 1.7, depth: 1.7 }],
	],
	trees: [
		[2.8, 2.4, "blossom"],
		[-3.8, -3, "pine"],
	],
};

/** The same under roofs of one colour. */
const capitalUnder = (tiles: HallShape["tiles"]): Miniature => ({
	...capital,
	halls: capital.halls?.map(([x, y, shape]) => [x, y, { ...shape, tiles }]),
});

/**
 * `extra` is spread last, so it wins over the defaults, and an empty object gives the plain
 * mountain. Lists are replaced and not joined: an entry that names `trees` loses both pines, and
 * one that names `hills` must give each hill it wants. With the default reach, the hill of 11
 * steps can stand at most about 8 units off the middle, since its half width of 49.5 nearly fills
 * the 57.5 of the ground.
 */
const mountain = (extra: Miniature): Miniature => ({
	ground: "grass",
	hills: [
		[-1.6, -1.6, 11],
		[1.6, 0, 9],
	],
	trees: [
		[-2.4, 2.4, "pine"],
		[2.8, 1.6, "pine"],
	],
	...extra,
});

/**
 * Two entries share this object. The one for dusk spreads it and changes season and ground, and it
 * has to come before the plain "treasure", whose word its name also contains. Cave and chest are
 * painted after the sorted things, the chest last, to the front of the hill, so neither the hills
 * nor the pines can cover them.
 */
const treasureCave = mountain({
	cave: true,
	thing: { glyph: "locked-chest", material: "gilt" },
});

/** Ground between mountains on which an army has pitched its tents. */
const encampment = (extra: Miniature): Miniature => ({
	ground: "grass",
	hills: [[-1.4, -2.4, 10]],
	tents: [
		[-2.2, 1.4],
		[0.4, 1.2],
		[2.8, 0.4],
	],
	flags: [
		[-3.2, 2.6],
		[1.8, 2.8],
	],
	...extra,
});

/** By a word of the picture's name; the first that stands in it. */
export const miniatures: readonly (readonly [word: RegExp, Miniature])[] = [
	// What areas are known for, by the numbers of their table
	[
		/feature_1$/,
		{
			ground: "water",
			reach: 3.6,
			halls: [[0, -1.6, { ...cottage, width: 2.2 }]],
			trees: [[-1.8, -1.4, "willow"]],
			boats: [
				[-0.6, 3.4],
				[2.8, 1],
			],
		},
	],
	[
		/feature_2$/,
		{
			ground: "stone",
			halls: [
				[-2.2, -1.6, { ...cottage, tiles: "grey" }],
				[1.6, -2.2, { ...house, width: 2.8 }],
			],
			lanterns: [
				[-1.8, 1.6],
				[0.4, 0.4],
			],
			thing: { glyph: "two-coins", material: "gilt" },
		},
	],
	[
		/feature_3$/,
		mountain({ cave: true, thing: { glyph: "anvil", material: "steel" } }),
	],
	[
		/feature_4$/,
		{
			ground: "grass",
			halls: [[-1.8, -1.6, { ...cottage, width: 3.4 }]],
			trees: [[2.8, -2, "round"]],
			thing: { glyph: "horse-head", material: "wood" },
		},
	],
	[
		/feature_5$/,
		{
			ground: "earth",
			tents: [
				[-2.4, -0.6],
				[0.4, -2.6],
			],
			flags: [
				[2.8, -1.4],
				[-2.6, 2],
			],
			thing: { glyph: "crossed-swords", material: "steel" },
		},
	],
	[
		/feature_6$/,
		{
			ground: "grass",
			halls: [[-0.4, -1.2, { ...pavilion, width: 3, depth: 3, tiles: "blue" }]],
			trees: [
				[-3, 1, "bamboo"],
				[2.8, -2, "bamboo"],
			],
			thing: { glyph: "bound-book", material: "azure" },
		},
	],
	[
		/feature_7$/,
		{
			ground: "grass",
			fields: true,
			halls: [[-2, -2.2, cottage]],
			thing: { glyph: "grain-bundle", material: "straw" },
		},
	],
	[
		/feature_8$/,
		{
			ground: "earth",
			hills: [
				[-4.2, 0.2, 9],
				[0.2, -4.2, 9],
			],
			wall: 0,
		},
	],
	[
		/red_cliffs/,
		{
			ground: "water",
			season: "autumn",
			hills: [
				[-2.6, -1.8, 9],
				[0.2, -3, 8],
			],
			boats: [
				[-0.4, 3.6],
				[2, 2],
				[3.6, -0.2],
			],
		},
	],
	[
		/yellow_river|jiangxia|ruxu/,
		{
			ground: "water",
			halls: [[-1.4, -1.6, cottage]],
			trees: [[-2.8, 0.4, "willow"]],
			flags: [[0.8, -2.6]],
			boats: [
				[0.6, 3.4],
				[3.2, 0.8],
			],
		},
	],
	[
		/bowang_slope/,
		encampment({
			trees: [
				[-3.4, -0.2, "round"],
				[2.6, -2.2, "round"],
				[3.6, -0.8, "pine"],
				[-0.8, 2.8, "round"],
			],
		}),
	],
	[
		/yiling/,
		encampment({
			season: "autumn",
			hills: [
				[-2.4, -1.8, 8],
				[1.8, -2.6, 8],
			],
			trees: [
				[-0.8, 2.8, "blossom"],
				[3.6, 1.8, "round"],
			],
		}),
	],
	[/wuzhang_plains/, encampment({ ground: "earth", season: "autumn" })],
	[
		/dingjun_mountain/,
		mountain({
			flags: [
				[-2, 2.6],
				[2.2, 2],
			],
			tents: [[0.4, 2.6]],
		}),
	],
	[/guandu/, encampment({ ground: "earth", hills: [], wall: 0 })],
	[
		/dangyang/,
		{
			ground: "grass",
			fields: true,
			halls: [[-2, -2.2, cottage]],
			trees: [
				[2.8, -2.4, "willow"],
				[-2.8, 2, "willow"],
			],
			flags: [[2.6, 2]],
		},
	],
	[
		/bamboo|zhuli/,
		{
			ground: "grass",
			halls: [[0, -0.4, { ...house, tiles: "straw", gable: 1 }]],
			trees: [
				[-3, -2, "bamboo"],
				[2.8, -2.6, "bamboo"],
				[-2.8, 2, "bamboo"],
				[2.8, 1.6, "bamboo"],
			],
		},
	],
	[
		/bronze_bird|terrace/,
		{
			ground: "stone",
			halls: [
				[-2.9, 1.2, { ...pavilion, platform: 1.6, tiles: "gold" }],
				[0, -1, { ...palace, platform: 2.2, tiles: "gold" }],
				[3, -3.4, { ...pavilion, platform: 1.6, tiles: "gold" }],
			],
		},
	],
	[
		/champion/,
		{
			...capitalUnder("gold"),
			flags: [
				[-4.6, 4.9],
				[4.9, -4.6],
			],
		},
	],
	[
		/desert|market_town/,
		{
			ground: "sand",
			wall: 4,
			halls: [
				[-0.8, -1, { ...house, tiles: "gold", wall: "#cfae7a" }],
				[1.8, 1.4, { ...cottage, gable: 1 }],
			],
			tents: [[-2, 2]],
		},
	],
	[
		/grey_tiles/,
		{
			...town,
			halls: [
				[0, -0.6, { ...house, storeys: 2 }],
				[-2.2, 2, house],
			],
		},
	],
	[
		/iron_fortress|fortress/,
		{
			ground: "earth",
			wall: 4.6,
			halls: [[0, -0.6, { ...palace, tiles: "grey", columns: "#54636a" }]],
			flags: [
				[-3.6, 2.6],
				[2.6, -3.4],
			],
		},
	],
	[
		/island_tower/,
		{
			ground: "water",
			reach: 7.2,
			halls: [
				[-0.6, -2.2, { ...pagoda, tiles: "blue" }],
				[-2.6, 2.2, { ...pavilion, tiles: "green" }],
				[2, 0.6, { ...house, tiles: "blue" }],
			],
			trees: [
				[-4, 0.2, "willow"],
				[0.6, -4.2, "pine"],
				[0.2, 3.4, "blossom"],
				[3.6, -2, "willow"],
			],
		},
	],
	[
		/island|sea|harbour|wharf/,
		{
			ground: "water",
			halls: [[0, -0.4, { ...palace, width: 3.8, depth: 2.6, tiles: "blue" }]],
			trees: [
				[-2.6, -1.6, "pine"],
				[2.6, 1, "willow"],
			],
		},
	],
	[
		/lake|pool|pavilion|wangjiang/,
		{
			ground: "water",
			halls: [
				[-1.6, -0.8, { ...pavilion, tiles: "green" }],
				[1.8, 0.6, { ...pavilion, tiles: "blue" }],
			],
			trees: [[-2.6, 2, "willow"]],
		},
	],
	[
		/lantern/,
		{
			...capital,
			lanterns: [
				[-3, 4.9],
				[-1, 4.9],
				[3, 4.9],
			],
		},
	],
	[
		/camp/,
		{
			ground: "earth",
			tents: [
				[-2.2, -1.6],
				[1.2, -2],
				[-0.4, 1],
				[2.8, 0.6],
			],
			flags: [
				[-3, 1.6],
				[3.2, -2.6],
			],
		},
	],
	[
		/maple/,
		{
			...hamlet,
			season: "autumn",
			halls: [[0, -0.4, { ...house, width: 4 }]],
			trees: [
				[-2.8, -1.8, "blossom"],
				[2.8, -1.6, "round"],
				[-2.2, 2.2, "blossom"],
				[2.4, 2, "blossom"],
			],
		},
	],
	[
		/new_year/,
		{
			...capital,
			season: "winter",
			lanterns: [
				[-3.6, 4.9],
				[3.2, 4.9],
			],
		},
	],
	[
		/phoenix/,
		{
			...capital,
			halls: [[0, -0.8, { ...palace, width: 5.6, tiles: "gold", storeys: 3 }]],
		},
	],
	[
		/snow|frost/,
		{
			season: "winter",
			ground: "stone",
			hills: [
				[-2, -2, 11],
				[2, -1, 8],
			],
			halls: [[0, 1.2, house]],
			trees: [[3, 1.4, "pine"]],
		},
	],
	[
		/tripod/,
		{ ...capitalUnder("blue"), thing: { glyph: "ding", material: "jade" } },
	],
	[
		/xianyang/,
		{
			ground: "earth",
			wall: 5.4,
			halls: [
				[
					-1.2,
					-1.2,
					{
						...palace,
						width: 6,
						depth: 3.6,
						storeys: 3,
						platform: 1.8,
						tiles: "grey",
						columns: "#4a2c26",
					},
				],
				[-3.4, 3, { ...pavilion, tiles: "grey" }],
				[3.4, -3, { ...pavilion, tiles: "grey" }],
			],
			flags: [
				[0.6, 3.4],
				[3.4, 0.6],
			],
		},
	],
	[/ducheng|palace/, capital],
	[
		/obsidian/,
		mountain({
			ground: "stone",
			season: "autumn",
			hills: [
				[-0.8, -1.6, 8],
				[-1.2, 0.2, 9],
			],
			thing: { glyph: "ore", material: "ink" },
		}),
	],
	[
		/crystal/,
		mountain({
			ground: "earth",
			cave: true,
			trees: [[-3.2, 0.6, "round"]],
			thing: { glyph: "minerals", material: "cinnabar" },
		}),
	],
	[
		/jade_peak/,
		mountain({
			hills: [[-0.6, -0.8, 11]],
			trees: [
				[-3, 1.4, "blossom"],
				[-1.2, 3, "pine"],
			],
			thing: { glyph: "emerald", material: "silk" },
		}),
	],
	[
		/peach|grove/,
		{
			ground: "grass",
			halls: [[0.6, -0.8, cottage]],
			trees: [
				[-2.8, -1.6, "blossom"],
				[2.8, -2.6, "blossom"],
				[-1.6, 1.6, "blossom"],
				[1.8, 1.8, "blossom"],
				[3.2, 0.2, "round"],
			],
		},
	],
	[/cave|valley/, mountain({ cave: true })],
	[
		/storey|tower/,
		{
			ground: "stone",
			halls: [[0, 0, pagoda]],
			trees: [
				[-2.6, 1.6, "pine"],
				[2.8, 0.8, "pine"],
			],
		},
	],
	[
		/silver|mine|iron/,
		mountain({ cave: true, thing: { glyph: "minerals", material: "steel" } }),
	],
	[/treasure_at_dusk/, { ...treasureCave, season: "autumn", ground: "dusk" }],
	[/treasure/, treasureCave],
	[/mountain|hill|peak|ridge/, mountain({})],
	[
		/farm|field/,
		{
			ground: "grass",
			fields: true,
			halls: [[-2, -2.2, cottage]],
			trees: [[2.8, -2.4, "round"]],
		},
	],
	[
		/manor/,
		{
			...hamlet,
			halls: [
				[0, -1.2, { ...house, width: 4.2 }],
				[-2.6, 1.6, cottage],
				[2.8, 1, cottage],
			],
		},
	],
	[
		/guan|pass/,
		{
			ground: "earth",
			wall: 0,
			trees: [
				[-3.5, 2.7, "pine"],
				[3.1, -3.1, "pine"],
			],
		},
	],
	[
		/granary/,
		{
			ground: "earth",
			halls: [-2.2, 0.2, 2.6].map(
				(x, i) =>
					[
						x,
						i - 1,
						{ ...pavilion, tiles: "straw", wall: "#cfae7a", platform: 0.3 },
					] as const,
			),
		},
	],
	[
		/temple|qixia/,
		{
			ground: "stone",
			halls: [
				[0.4, 0.6, { ...house, tiles: "gold", width: 4 }],
				[-2.2, -2.6, { ...pagoda, width: 1.8, depth: 1.8 }],
			],
			trees: [[2.8, 1.8, "pine"]],
		},
	],
	[/tomb/, mountain({ hills: [[0, -0.6, 9]], cave: true, season: "autumn" })],
	[
		/altar/,
		{
			ground: "stone",
			reach: 7.2,
			halls: [
				[
					-0.8,
					-0.8,
					{
						...pavilion,
						width: 3.6,
						depth: 3.6,
						storeys: 2,
						platform: 2.4,
						steps: true,
						tiles: "gold",
					},
				],
				[-3.4, 2.6, { ...cottage, width: 2 }],
				[3, -3.2, { ...cottage, width: 2 }],
			],
			trees: [
				[-4.2, 0, "round"],
				[0, -4.4, "round"],
			],
			flags: [
				[0, 3.6],
				[3.6, 0],
			],
		},
	],
	[
		/ruins/,
		{
			ground: "earth",
			season: "autumn",
			halls: [[-1.2, -0.6, { ...house, columns: "#6a5a4c", wall: "#a99a80" }]],
			hills: [[2.4, 0, 5]],
			trees: [
				[-2.8, 2, "pine"],
				[2.8, 2.2, "round"],
			],
		},
	],
	[/village|hamlet|cottage/, hamlet],
	[/yiji/, town],
	[
		/erji|city|cheng/,
		{
			...town,
			halls: [
				[0, -0.6, { ...house, storeys: 2, width: 4, tiles: "blue" }],
				[-2.4, 2, cottage],
			],
		},
	],
];

/** How a lord's city grows, step by step; the roofs tell the country. */
export const cityGrowth = (
	tiles: NonNullable<HallShape["tiles"]>,
): readonly [Miniature, ...Miniature[]] => [
	{
		...hamlet,
		halls: [
			[0, -0.8, { ...house, tiles }],
			[-2.4, 1.6, cottage],
		],
	},
	{
		...hamlet,
		halls: [
			[0, -1.2, { ...house, width: 4, tiles }],
			[-2.6, 1.4, cottage],
			[2.6, 0.8, { ...cottage, tiles: "grey" }],
		],
	},
	{
		...town,
		halls: [
			[0, -0.8, { ...house, tiles, width: 3.8 }],
			[-2.2, 2, cottage],
		],
	},
	{
		...town,
		wall: 4.8,
		halls: [
			[0, -1, { ...palace, tiles, width: 4.2 }],
			[-2.8, 2.2, { ...house, width: 2.2, tiles }],
		],
	},
	{
		...capital,
		halls: [
			[-0.4, -1.2, { ...palace, tiles }],
			[-3.4, 2.2, { ...house, width: 2.4, tiles }],
			[2.8, -3.2, { ...pagoda, width: 1.7, depth: 1.7, tiles }],
		],
	},
];

/*
 * Paints meeting places from a table of gardens, one of which is picked by the number in the
 * picture's name. paintGarden draws the landscape, then a flagstone path on land or islets on
 * water, and on top of these the halls, trees, things and boats from back to front. Most places in
 * the table are fixed; rows of trees come from dice made when the table is built, so they are the
 * same whatever the path.
 */
import { Dice, fade, inked, lerp, type Pen, picture, trace } from "../../brush";
import type { Painter } from "../../painters";
import { numberOf } from "../../words";
import { drawHall, type HallShape } from "../buildings/hall";
import {
	lantern,
	putThing,
	stall,
	stoneLantern,
	type Thing,
} from "../buildings/streetThings";
import { drawBoat } from "../nature/boat";
import { drawIslet } from "../nature/islet";
import type { Season } from "../nature/seasons";
import { drawTree, type Tree } from "../nature/trees";
import { Landscape, type Scene } from "./landscape";

const FRAME = { width: 1334, height: 750, horizon: 280, landmark: 1 };

/** A place to meet somebody: buildings and trees to both sides, room in the middle. */
export interface Garden {
	readonly scene: Scene;
	/**
	 * Reaches the trees of the garden alone. Mountains and a forest on the horizon follow the
	 * scene, which by day on grass means summer even where this says spring.
	 */
	readonly season: Season;
	readonly halls: readonly (readonly [
		x: number,
		y: number,
		shape: HallShape,
	])[];
	readonly trees: readonly (readonly [
		x: number,
		y: number,
		size: number,
		kind: Tree,
	])[];
	readonly things?: readonly (readonly [x: number, y: number, thing: Thing])[];
	readonly boats?: readonly (readonly [x: number, y: number, size: number])[];
	/** The foot of the stairs to which the path leads; without them it runs to the horizon. */
	readonly stairs?: readonly [x: number, y: number];
}

/**
 * A base that gardens spread and then override: keys written after the spread win, as with the
 * blue tiles of the first garden.
 */
const pavilion: HallShape = {
	width: 2.6,
	depth: 2.6,
	gable: 0,
	bays: 1,
	rise: 1.9,
	platform: 0.5,
	height: 1.7,
	tiles: "green",
};
const house: HallShape = { width: 4.4, depth: 2.8, platform: 0.5 };

/**
 * Trees that alternate between the edges, odd ones left and even ones right, reaching at most 330
 * inwards so that the middle stays open. They step evenly towards the viewer: 8 trees stand 47.5
 * apart, from y 340 to 672.5.
 */
const sides = (kind: Tree, count: number) =>
	Array.from({ length: count }, (_, i) => {
		// The seed holds kind and index but not the count, so the first nine of 13 blossoms have
		// the same x and size as in a row of 9; their y differs.
		const dice = new Dice(`${kind} side ${i}`);
		const out = dice.between(-20, 330);
		return [
			i % 2 ? out : FRAME.width - out,
			340 + (i / count) * 380,
			dice.between(120, 210),
			kind,
		] as const;
	});

const onLand = (
	sky: Scene["sky"],
	landmark: Scene["landmark"] = "hills",
): Scene => ({
	sky,
	ground: "grass",
	landmark,
});

/** By the number in the picture's name. */
const gardens: readonly [Garden, ...Garden[]] = [
	{
		scene: { sky: "dawn", ground: "water", landmark: "hills" },
		season: "spring",
		halls: [[1160, 470, { ...pavilion, tiles: "blue" }]],
		trees: [
			[80, 560, 260, "willow"],
			[250, 640, 230, "willow"],
			[1290, 660, 260, "willow"],
		],
		boats: [
			[420, 420, 0.7],
			[820, 390, 0.5],
		],
	},
	{
		scene: { sky: "dusk", ground: "sand", landmark: "city" },
		season: "autumn",
		halls: [
			[150, 430, { ...house, tiles: "gold" }],
			[1180, 430, { ...house, storeys: 2, tiles: "blue" }],
			[60, 640, house],
		],
		trees: [[1290, 690, 200, "round"]],
		things: [
			[330, 560, stall("#c0452f")],
			[1010, 560, stall("#2f6f8f")],
			[390, 470, lantern],
			[950, 470, lantern],
			[250, 690, lantern],
			[1100, 690, lantern],
		],
	},
	{
		scene: onLand("dawn"),
		season: "spring",
		halls: [[1150, 420, { ...house, tiles: "straw", gable: 1 }]],
		trees: sides("blossom", 13),
	},
	{
		scene: onLand("day", "forest"),
		season: "summer",
		halls: [[190, 450, { ...house, tiles: "green", width: 5 }]],
		trees: [...sides("bamboo", 8), [1230, 520, 260, "willow"]],
		things: [
			[330, 600, stoneLantern],
			[1040, 620, stoneLantern],
		],
	},
	{
		scene: onLand("dusk"),
		season: "autumn",
		halls: [
			[1130, 420, { ...house, width: 5.2, storeys: 2, tiles: "gold" }],
			[180, 430, { ...pavilion, storeys: 4, taper: 0.88 }],
		],
		trees: sides("blossom", 9),
		things: [
			[360, 620, stoneLantern],
			[980, 620, stoneLantern],
		],
	},
	{
		scene: { sky: "day", ground: "water", landmark: "fleet" },
		season: "summer",
		halls: [[190, 520, { ...pavilion, width: 3.2, depth: 3.2 }]],
		trees: [
			[1270, 600, 250, "pine"],
			[50, 700, 200, "round"],
		],
	},
	{
		scene: onLand("day", "city"),
		season: "spring",
		halls: [
			[170, 440, { ...house, width: 5.4, tiles: "gold" }],
			[1170, 440, { ...house, width: 5, tiles: "gold" }],
		],
		trees: [
			[60, 660, 200, "blossom"],
			[1280, 660, 200, "blossom"],
		],
		things: [
			[380, 540, stall("#c99a3c")],
			[950, 540, stall("#6b3d6e")],
		],
	},
	{
		scene: onLand("dawn", "forest"),
		season: "summer",
		halls: [
			[1140, 430, { ...house, tiles: "straw", gable: 1, wall: "#d2b483" }],
		],
		trees: sides("bamboo", 16),
		things: [[330, 640, stoneLantern]],
	},
	{
		scene: { sky: "dusk", ground: "sand", landmark: "hills" },
		season: "autumn",
		halls: [
			[200, 430, { ...pavilion, platform: 1.1, tiles: "gold" }],
			[
				1130,
				430,
				{ ...house, width: 5.4, platform: 1.1, storeys: 2, tiles: "gold" },
			],
		],
		trees: [
			[60, 700, 220, "pine"],
			[1290, 700, 220, "pine"],
		],
		things: [
			// Clear of the lady who is met here, and of the plate with her name.
			[250, 560, stoneLantern],
			[880, 470, stoneLantern],
		],
	},
];

/** A path of flagstones that leads to the viewer, in a bend when it begins at stairs. */
function drawPath(pen: Pen, stairs: Garden["stairs"]) {
	// Without stairs the path starts in the middle, 50 below the horizon.
	const [start, top] = stairs ?? [FRAME.width / 2, 330];
	// Half the width at the far end, what it gains on the way, and how far it bends. Without
	// stairs, half the width grows from 52 to 272; with them, from 22 to 192.
	const [narrow, spread, bend] = stairs ? [22, 170, 56] : [52, 220, 0];
	const bottom = FRAME.height;
	// 0 at the far end of the path and 1 at the bottom of the picture; width and middle both
	// follow it.
	const share = (y: number) => (y - top) / (bottom - top);
	const half = (y: number) => narrow + share(y) * spread;
	// Goes from the start to the middle of the picture. The bend to the left vanishes at both
	// ends, so the path still meets the stairs; halfway it is 56 * 1 * 0.5 = 28.
	const middle = (y: number) =>
		lerp(start, FRAME.width / 2, share(y)) -
		bend * Math.sin(share(y) * Math.PI) * (1 - share(y));
	const rows = 11;
	// The power makes rows deeper towards the viewer. From 330 to 750 the first row is about 11
	// high and the last about 56.
	const rowAt = (i: number) => top + (bottom - top) * (i / rows) ** 1.5;
	for (let row = 0; row < rows; row++) {
		const [far, near] = [rowAt(row), rowAt(row + 1)];
		const stones = 4;
		for (let i = 0; i < stones; i++) {
			// Joints in odd rows move aside so that they don't line up with the rows around them,
			// while the outer edges stay: such a row is cut at 0, 0.28, 0.53, 0.78 and 1.
			const shift = row % 2 ? 0.12 : 0;
			const [left, right] = [i, i + 1].map((n) =>
				n % stones ? (n + shift) / stones : n / stones,
			);
			// Maps a share of the width to x: 0 is the left edge at this y, 1 the right one. Far
			// and near corners use their own y, which makes the stones widen towards the viewer.
			const across = (part = 0, y = 0) => middle(y) + (part * 2 - 1) * half(y);
			trace(pen, [
				[across(left, far), far],
				[across(right, far), far],
				[across(right, near), near],
				[across(left, near), near],
			]);
			// Two light stones and two dark ones in a row, moved on by one stone in the next row.
			inked(
				pen,
				(row * 3 + i * 5) % 4 < 2 ? "#e3d5b2" : "#d6c7a1",
				0.8 + row * 0.14,
				fade("#7a6238", 0.65),
			);
		}
	}
}

/**
 * Numbers begin at 1. A number without an entry, such as 0 or 10, gives the first garden.
 */
export const garden: Painter = (path, scale) =>
	paintGarden(gardens[numberOf(path) - 1] ?? gardens[0], path, scale);

export const paintGarden = (
	{ scene, season, halls, trees, things = [], boats = [], stairs }: Garden,
	path: string,
	scale: number,
) =>
	picture(FRAME.width, FRAME.height, scale, (pen) => {
		const view = new Landscape(pen, new Dice(path), scene, FRAME);
		view.draw();
		// The path lies on the ground, so it comes before whatever stands there. On water there is
		// none, and stairs have no effect.
		if (scene.ground !== "water") drawPath(pen, stairs);
		// The y of the foot decides the order across all four lists; the order within a list
		// matters only for equal y.
		const standing = [
			...halls.map(([x, y, shape]) => ({
				y,
				draw: () => drawHall(pen, x, y, shape, { unit: 30 }),
			})),
			...trees.map(([x, y, size, kind]) => ({
				y,
				draw: () => drawTree(pen, x, y, size, kind, season, x),
			})),
			...things.map(([x, y, thing]) => ({
				y,
				draw: () => putThing(pen, [x, y], thing, 44),
			})),
			...boats.map(([x, y, size]) => ({
				y,
				draw: () => drawBoat(pen, x, y, { size }),
			})),
		].sort((a, b) => a.y - b.y);
		// Islets go down before the first standing thing, or the islet of a near tree would cover
		// the foot of a hall behind it. Those of trees grow with them: a willow of 260 gets 130.
		if (scene.ground === "water") {
			for (const [x, y] of halls) drawIslet(pen, x, y + 8, 160);
			for (const [x, y, size] of trees) drawIslet(pen, x, y, size * 0.5);
		}
		for (const { draw } of standing) draw();
	});

import { Dice, filled, type Pen, type Point, picture, trace } from "../brush";
import type { Painter, PictureRule } from "../painters";
import { drawHall, type HallShape } from "../places/buildings/hall";
import { parallel } from "../places/buildings/projection";
import { drawGate, drawWall } from "../places/buildings/ramparts";
import type { Tiles } from "../places/buildings/roof";
import {
	lantern,
	putThing,
	stall,
	type Thing,
	well,
} from "../places/buildings/streetThings";
import { Country } from "../places/maps/country";
import type { Scene } from "../places/maps/landscape";
import type { Sites } from "../places/maps/sites";
import type { Season } from "../places/nature/seasons";
import { drawTree, type Tree } from "../places/nature/trees";

const FRAME = { width: 1334, height: 750, horizon: 214 };
/** The window's large button covers what would stand here. */
const SITES: Sites = {
	half: 110,
	places: [
		[1212, 660],
		[1334, 590],
	],
	roads: [],
};
const UNIT = 16;
/** Lots along each side of the city, and the steps from one to the next. */
const LOTS = 5;
const LOT = 6;
const SIDE = LOTS * LOT;
/** The back corner of the wall. */
const CORNER: Point = [667, 196];

interface City {
	readonly sky: Scene["sky"];
	readonly season: Season;
	/** They stand there in every quarter of the year. */
	readonly trees: readonly Tree[];
	/** Roofs of the houses, the better ones last. */
	readonly tiles: readonly [Tiles, ...Tiles[]];
	readonly palace: HallShape;
}

const palace: HallShape = { width: 5.4, depth: 4, platform: 1, tiles: "green" };

const BLUE: City = {
	sky: "day",
	season: "spring",
	trees: ["willow", "round"],
	tiles: ["straw", "grey", "blue"],
	palace: { ...palace, tiles: "blue" },
};

const CITIES: Readonly<Record<string, City>> = {
	white: {
		sky: "day",
		season: "summer",
		trees: ["round", "pine"],
		tiles: ["straw", "straw", "grey"],
		palace: { ...palace, tiles: "grey", platform: 0.6 },
	},
	blue: BLUE,
	ye: {
		sky: "dawn",
		season: "summer",
		trees: ["willow", "bamboo"],
		tiles: ["grey", "blue", "green"],
		palace: { ...palace, storeys: 3, platform: 1.8 },
	},
	changan: {
		sky: "dusk",
		season: "autumn",
		trees: ["round", "pine"],
		tiles: ["grey", "grey", "green"],
		palace: { ...palace, storeys: 2, platform: 1.8, tiles: "gold" },
	},
	luoyang: {
		sky: "dawn",
		season: "spring",
		trees: ["pine", "pine", "willow"],
		tiles: ["grey", "blue", "gold"],
		palace: { ...palace, storeys: 3, platform: 1.4, tiles: "gold" },
	},
};

const at = parallel(UNIT);

/** A place within the walls, in steps of the ground from their back corner. */
function place(x: number, y: number): Point {
	const [right, up] = at(x, y, 0);
	return [CORNER[0] + right, CORNER[1] + up];
}

function paintArea(
	pen: Pen,
	[x0, y0, x1, y1]: readonly [number, number, number, number],
	colour: string,
) {
	trace(pen, [place(x0, y0), place(x1, y0), place(x1, y1), place(x0, y1)]);
	filled(pen, colour);
}

/** A moat round the walls, and within them lots between streets. */
function drawGround(pen: Pen) {
	paintArea(pen, [-3.4, -3.4, SIDE + 4.4, SIDE + 4.4], "#6fa3a0");
	paintArea(pen, [-2, -2, SIDE + 3, SIDE + 3], "#c3bd85");
	paintArea(pen, [0, 0, SIDE, SIDE], "#dccba0");
	for (let i = 0; i < LOTS; i++)
		for (let j = 0; j < LOTS; j++) {
			const [x, y] = [i * LOT, j * LOT];
			const lot = [x + 0.5, y + 0.5, x + LOT - 0.5, y + LOT - 0.5] as const;
			paintArea(pen, lot, (i + j) % 2 ? "#b9c07e" : "#c6c78b");
		}
	// The road from the front gate to the palace.
	const middle = SIDE / 2;
	paintArea(pen, [middle - 1.2, middle, middle + 1.2, SIDE + 6], "#ead9b4");
}

/** How much of the city is built in each stage. */
const GROWTH = [0.4, 0.7, 1];
const WALL = 1.4;
const STALLS = ["#c0452f", "#2f6f8f", "#c99a3c", "#6b3d6e"] as const;

/** Something that stands on the ground; what is farther in front is drawn later. */
interface Standing {
	readonly depth: number;
	readonly draw: (pen: Pen) => void;
}

const standing = (
	x: number,
	y: number,
	draw: (pen: Pen, u: number, v: number) => void,
): Standing => ({
	depth: x + y,
	draw: (pen) => draw(pen, ...place(x, y)),
});

const tree = (x: number, y: number, kind: Tree, season: Season, size = 46) =>
	standing(x, y, (pen, u, v) =>
		drawTree(pen, u, v, size, kind, season, x * 31 + y),
	);

const thing = (x: number, y: number, what: Thing) =>
	standing(x, y, (pen, u, v) => putThing(pen, [u, v], what, 19));

/** A lot with a house and its garden, or with trees as long as nobody lives there. */
function drawLot(
	[x, y]: Point,
	{ trees, tiles, season }: City,
	dice: Dice,
	growth: number,
): Standing[] {
	const isBuilt = dice.next() < growth;
	const wealth = dice.next() * growth;
	const kinds = [0, 1, 2].map(() => dice.pick(trees) ?? "round");
	const [first = "round", second = "round", third = "round"] = kinds;
	if (!isBuilt)
		return [
			tree(x - 1.4, y - 1.2, first, season),
			tree(x + 1.5, y + 0.4, second, season, 52),
			tree(x - 0.6, y + 1.6, third, season, 40),
		];
	const house: HallShape = {
		width: 3.4,
		depth: 2.2,
		height: 1.3,
		platform: 0.2,
		steps: false,
		storeys: wealth > 0.72 ? 2 : 1,
		tiles: tiles[Math.floor(wealth * tiles.length)] ?? tiles[0],
	};
	return [
		standing(x - 0.2, y - 0.7, (pen, u, v) =>
			drawHall(pen, u, v, house, { unit: UNIT }),
		),
		tree(x + 2, y + 1.8, first, season, 40),
		tree(x - 1.9, y + 1.9, second, season, 34),
	];
}

/** Stalls and lanterns along the road to the palace. */
const drawMarket = (growth: number): Standing[] =>
	[21, 23.5, 26, 28].flatMap((y, i) =>
		i / 4 < growth
			? [
					thing(
						SIDE / 2 - 2.2,
						y,
						i % 2 ? lantern : stall(STALLS[i] ?? STALLS[0]),
					),
					thing(
						SIDE / 2 + 2.2,
						y,
						i % 2 ? stall(STALLS[i] ?? STALLS[0]) : lantern,
					),
				]
			: [],
	);

function drawCity(pen: Pen, name: string, city: City, growth: number) {
	// The same throws in every stage, so that the city grows and is not another one.
	const dice = new Dice(name);
	const middle = Math.floor(LOTS / 2);
	const lots: Standing[] = [];
	for (let i = 0; i < LOTS; i++)
		for (let j = 0; j < LOTS; j++) {
			const at: Point = [(i + 0.5) * LOT, (j + 0.5) * LOT];
			if (i !== middle || j < middle)
				lots.push(...drawLot(at, city, dice, growth));
		}
	const half = SIDE / 2;
	lots.push(
		standing(half, half, (pen, u, v) =>
			drawHall(pen, u, v, city.palace, { unit: UNIT * 1.15 }),
		),
		thing(half + 3.4, half + 4.4, well),
		...drawMarket(growth),
	);
	const wall = (x: number, y: number, along: "x" | "y", length = SIDE) =>
		drawWall(pen, ...place(x, y), UNIT, {
			length,
			along,
			thickness: WALL,
			height: 1.7,
		});
	wall(-WALL, -WALL, "x", SIDE + WALL);
	wall(-WALL, 0, "y");
	for (const { draw } of lots.sort((a, b) => a.depth - b.depth)) draw(pen);
	wall(SIDE, 0, "y");
	wall(0, SIDE, "x", SIDE + WALL);
	drawGate(pen, ...place(half, SIDE + WALL / 2), UNIT, {
		width: 5.4,
		height: 2.4,
		storeys: growth === 1 ? 2 : 1,
	});
}

const paintCity: Painter = (path, scale) => {
	const [, name = "", stage = "1"] = /city([a-z]+)(\d)$/.exec(path) ?? [];
	const city = CITIES[name] ?? BLUE;
	return picture(FRAME.width, FRAME.height, scale, (pen) => {
		const scene = { sky: city.sky, ground: "grass" } as const;
		const view = new Country(pen, new Dice(name), scene, FRAME, SITES);
		view.draw();
		view.drawHillsAndWoods();
		drawGround(pen);
		drawCity(pen, name, city, GROWTH[Number(stage) - 1] ?? 1);
	});
};

export const rules: readonly PictureRule[] = [
	[/^images\/child\/city[a-z]+[1-3]$/, paintCity],
];

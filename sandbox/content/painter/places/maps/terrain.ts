/*
 * Paints a terrain in layers: ground, rivers, sea, roads, then mountains and trees from north to
 * south, and boats on top. Each layer reads the same `Terrain` and works in its points; the caller
 * has already moved or scaled the pen. Chance comes from dice named after a grid cell or a running
 * number, not after the window, so pieces painted one by one show the same country.
 */
import {
	type Colours,
	Dice,
	fade,
	filled,
	lined,
	outward,
	type Pen,
	type Point,
	trace,
	traceOval,
} from "../../brush";
import { drawBoat } from "../nature/boat";
import { drawMountain } from "../nature/mountain";
import { drawTree, type Tree } from "../nature/trees";
import { waves } from "../nature/water";

export interface Region {
	readonly x: number;
	readonly y: number;
	/**
	 * The ground colour fades out at this distance, but scenery follows the region only within 0.8
	 * of it: 656 for a radius of 820.
	 */
	readonly radius: number;
	readonly colour: string;
	/** How likely a mountain stands at a place; else woods may. */
	readonly hills: number;
	readonly woods: number;
	readonly tree: Tree;
}

export interface Road {
	readonly stops: readonly Point[];
	/** Armies go by boat. */
	readonly byWater: boolean;
}

/** A country seen from above, in points of its own. */
export interface Terrain {
	readonly width: number;
	readonly height: number;
	/** The nearest region gives a place its look; far from all of them lie the plains. */
	readonly plains: Region;
	readonly regions: readonly Region[];
	/** From north to south; the sea lies east of it. */
	readonly coast: readonly Point[];
	/**
	 * Each course runs from spring to mouth, since its width grows with the index.
	 */
	readonly rivers: readonly (readonly [
		width: number,
		course: readonly Point[],
	])[];
	readonly roads: readonly Road[];
	readonly cities: readonly Point[];
	readonly boats: readonly Point[];
}

/** A part of a terrain. */
export interface Window {
	readonly left: number;
	readonly top: number;
	readonly width: number;
	readonly height: number;
}

const regionAt = ({ regions, plains }: Terrain, x: number, y: number): Region =>
	regions.find(
		(region) => Math.hypot(x - region.x, y - region.y) < region.radius * 0.8,
	) ?? plains;

const near = (
	x: number,
	y: number,
	places: readonly Point[],
	distance: number,
) => places.some(([u, v]) => Math.hypot(x - u, y - v) < distance);

/**
 * Looks for a stretch of coast that passes the height y and asks whether x lies east of it, or
 * less than 50 west. From 3000, 0 to 3200, 1000 the coast is at 3100 for y = 500, so sea begins at
 * 3050. The last point is paired with itself; `v !== nextV` drops it, as it does level stretches,
 * which would divide by zero.
 */
const inSea = (coast: readonly Point[], x: number, y: number) =>
	coast.some(([u, v], i) => {
		const [nextU, nextV] = coast[i + 1] ?? [u, v];
		const crosses = (v - y) * (nextV - y) <= 0 && v !== nextV;
		return crosses && x > u + ((nextU - u) * (y - v)) / (nextV - v) - 50;
	});

interface Standing {
	readonly x: number;
	readonly y: number;
	readonly draw: (pen: Pen) => void;
}

/** Mountains and woods on a loose grid, never where a city or a river is. */
function* scenery(terrain: Terrain): Generator<Standing> {
	const { width, height, cities, coast } = terrain;
	const ways = terrain.roads.flatMap(({ stops }) => stops);
	const waters = terrain.rivers.flatMap(([, course]) => course);
	for (let row = 0; row * 102 < height; row++)
		for (let column = 0; column * 108 < width + 100; column++) {
			const dice = new Dice(`land ${row} ${column}`);
			const x = column * 108 + dice.between(-44, 44) + 30;
			const y = row * 102 + dice.between(-40, 40) + 40;
			const region = regionAt(terrain, x, y);
			// Both rolls are made for each cell, so a change to `hills` does not shift the roll
			// for woods.
			const hill = dice.next() < region.hills;
			const wood = dice.next() < region.woods;
			if (near(x, y - 20, cities, hill ? 150 : 110) || inSea(coast, x, y))
				continue;
			if (near(x, y - 20, waters, hill ? 86 : 54)) continue;
			if (near(x, y - 20, ways, hill ? 76 : 40)) continue;
			if (hill) {
				const size = dice.between(150, 270);
				yield {
					x,
					y,
					// The second size is rolled only when this runs, from the cell's own dice, so
					// calling it twice would give two different mountains.
					draw: (pen) =>
						drawMountain(
							pen,
							x,
							y + 26,
							size,
							size * dice.between(0.44, 0.6),
							`${x}`,
							{
								peaks: 3,
								colours: ["#3a7a7e", "#6f9f86", region.colour],
								gold: 0.5,
							},
						),
				};
			} else if (wood)
				for (let i = 0; i < 4; i++) {
					const [u, v] = [x + dice.between(-48, 48), y + dice.between(-22, 22)];
					const size = dice.between(40, 58);
					yield {
						x: u,
						y: v,
						draw: (pen) =>
							drawTree(pen, u, v, size, region.tree, "summer", `${u}`),
					};
				}
		}
}

function drawLand(pen: Pen, { width, height, plains, regions }: Terrain) {
	pen.fillStyle = plains.colour;
	pen.fillRect(0, 0, width, height);
	for (const { x, y, radius, colour } of regions) {
		const soft: Colours = [
			[0, colour],
			[0.55, colour],
			[1, fade(colour, 0)],
		];
		pen.fillStyle = outward(pen, x, y, radius, soft);
		pen.fillRect(x - radius, y - radius, radius * 2, radius * 2);
	}
	for (let i = 0; i < 260; i++) {
		const dice = new Dice(`patch ${i}`);
		const size = dice.between(60, 240);
		traceOval(
			pen,
			dice.between(0, width),
			dice.between(0, height),
			size,
			size * 0.3,
		);
		filled(pen, fade(i % 2 ? "#7f9a5c" : "#fff3cf", 0.08));
	}
}

function drawSea(pen: Pen, { width: east, height, coast }: Terrain) {
	// The coast ends in the south, so the southeastern corner must come first; the other way round
	// the outline would cross itself. Both corners lie outside the picture.
	const shore: readonly Point[] = [
		...coast,
		[east + 200, height + 100],
		[east + 200, -100],
	];
	trace(pen, shore);
	const deep = pen.createLinearGradient(east - 1100, 0, east, 300);
	deep.addColorStop(0, "#8fc0bb");
	deep.addColorStop(1, "#3f8491");
	filled(pen, deep);
	// Inside the clip only the seaward half of each surf line shows: 45 of the widest, 90. Waves
	// that fall on land vanish too.
	pen.save();
	trace(pen, shore);
	pen.clip();
	for (const [width, opacity] of [
		[90, 0.16],
		[44, 0.3],
		[14, 0.7],
	] as const) {
		trace(pen, coast, false);
		lined(pen, width, fade("#f4fbf4", opacity));
	}
	for (let i = 0; i < 330; i++) {
		const dice = new Dice(`wave ${i}`);
		const [x, y] = [dice.between(east - 1300, east), dice.between(0, height)];
		const half = dice.between(12, 34);
		waves(pen, x, y, half, 6, 2.6, fade("#f4fbf4", 0.5));
	}
	pen.restore();
	trace(pen, coast, false);
	lined(pen, 3.4, "#7a6238");
}

/** After so many steps of its course a river has left its spring behind. */
const SPRING = 6;

function drawRivers(pen: Pen, { rivers }: Terrain) {
	pen.lineJoin = "round";
	// Each colour is laid for all rivers before the next, so no bank cuts across the water where
	// two courses meet.
	for (const [more, colour] of [
		[7, "#8a7a4c"],
		[3, "#cfe3d8"],
		[0, "#5b9ba3"],
	] as const)
		for (const [width, course] of rivers)
			course.forEach((place, i) => {
				const next = course[i + 1];
				if (!next) return;
				// A river grows on its way.
				const grown = 0.45 + 0.55 * Math.min(1, (i / course.length) * 1.6);
				// For a width of 20 and a course of 40 points, the water starts at 20 * 0.45 *
				// 0.083 = 0.75 and has its full 20 from index 25 on. The banks taper with it, so a
				// spring comes to a point.
				const spring = Math.min(1, (i + 0.5) / SPRING);
				trace(pen, [place, next], false);
				lined(pen, (width * grown + more) * spring, colour);
			});
}

/** Roads; where armies go by boat, a dotted course. */
function drawRoads(pen: Pen, { roads }: Terrain) {
	const draw = (water: boolean, width: number, colour: string) => {
		for (const { stops, byWater } of roads) {
			if (byWater !== water) continue;
			trace(pen, stops, false);
			lined(pen, width, colour);
		}
	};
	draw(false, 13, fade("#8a6a42", 0.55));
	draw(false, 8, "#e6d2a2");
	pen.save();
	pen.setLineDash([2, 20]);
	draw(true, 4, fade("#fffbe8", 0.8));
	pen.restore();
}

/** Draws what lies in the window. */
export function drawTerrain(
	pen: Pen,
	terrain: Terrain,
	{ left, top, width, height }: Window = { left: 0, top: 0, ...terrain },
) {
	// The sea comes after the rivers and covers their mouths. These four layers ignore the window
	// and are drawn whole; without a window, the terrain's own size makes one.
	drawLand(pen, terrain);
	drawRivers(pen, terrain);
	drawSea(pen, terrain);
	drawRoads(pen, terrain);
	// Scenery rises from its y, so what stands up to 190 below the window may still look in, while
	// 20 is enough above it.
	const seen = [...scenery(terrain)].filter(
		({ x, y }) =>
			x > left - 160 &&
			x < left + width + 160 &&
			y > top - 20 &&
			y < top + height + 190,
	);
	// From north to south, so that what stands nearer covers what is behind it.
	seen.sort((a, b) => a.y - b.y);
	for (const { draw } of seen) draw(pen);
	for (const [x, y] of terrain.boats)
		drawBoat(pen, x, y, { size: 0.7, sail: y > 2000 ? "red" : "silk" });
}

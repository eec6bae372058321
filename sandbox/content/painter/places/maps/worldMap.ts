import world from "../../../tables/WorldMap.json";
import { curve, Dice, type Point, picture } from "../../brush";
import type { Painter } from "../../painters";
import { season } from "./seasonMap";
import { drawTerrain, type Region, type Road, type Terrain } from "./terrain";

/** The picture, and the space in which the table places its sites. */
const WIDTH = 2400;
const HEIGHT = 1440;
const SPACE = 1000;
/** Mountains and woods are smaller than on the season map, as the cities are. */
const GRAIN = 0.7;
const STRETCH = WIDTH / SPACE / GRAIN;

/** The season map ends before it. */
const SOUTHERN_SHORE: Point = [3120, 3400];

/** Where a place of the season map lies: both maps show the same country. */
const seen = ([x, y]: Point): Point => [
	((x - 40) / 3.72) * STRETCH,
	((y + 143) / 5.63) * STRETCH,
];

function regionSeen(region: Region): Region {
	const [x, y] = seen([region.x, region.y]);
	return { ...region, x, y, radius: region.radius * 0.8 };
}

const sites = Object.values(world.Object).map(
	({ x, y }): Point => [x * STRETCH, y * STRETCH],
);

/** Neighbours are joined when no third site lies between them. */
function* roads(): Generator<Road> {
	for (const [i, [x, y]] of sites.entries())
		for (const [u, v] of sites.slice(i + 1)) {
			const middle: Point = [(x + u) / 2, (y + v) / 2];
			const reach = Math.hypot(x - u, y - v) / 2;
			const isBetween = ([a, b]: Point) =>
				Math.hypot(a - middle[0], b - middle[1]) < reach - 1;
			if (sites.some(isBetween)) continue;
			const dice = new Dice(`road ${x} ${u}`);
			const bend = () => dice.between(-0.16, 0.16) * reach;
			const stops: Point[] = [
				[x, y],
				[middle[0] + bend(), middle[1] + bend()],
				[u, v],
			];
			yield { stops: curve(stops, 12), byWater: false };
		}
}

const terrain: Terrain = {
	width: WIDTH / GRAIN,
	height: HEIGHT / GRAIN,
	plains: season.plains,
	regions: season.regions.map(regionSeen),
	coast: [...season.coast, SOUTHERN_SHORE].map(seen),
	rivers: season.rivers.map(([width, course]) => [width, course.map(seen)]),
	roads: [...roads()],
	cities: sites,
	boats: season.boats.map(seen),
};

/** The country with its areas, their roads and the great rivers. */
export const worldMap: Painter = (_, scale) =>
	picture(WIDTH, HEIGHT, scale, (pen) => {
		pen.scale(GRAIN, GRAIN);
		drawTerrain(pen, terrain);
	});

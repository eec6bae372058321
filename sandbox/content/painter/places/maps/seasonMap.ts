/*
 * Gathers a country of 4000 by 3000 points and paints it whole or one piece at a time. City places
 * and roads come from the table, coast and rivers from `seasonTerrain`, and the regions are
 * written out here. On loading, all of it goes into `season`, which the painter hands to
 * `drawTerrain` after shrinking or moving the pen.
 */
import seasonCities from "../../../tables/RedLandMap.json";
import { curve, type Point, picture } from "../../brush";
import type { Painter } from "../../painters";
import { numberOf } from "../../words";
import { coast, rivers } from "./seasonTerrain";
import { drawTerrain, type Region, type Road, type Terrain } from "./terrain";

const WIDTH = 4000;
const HEIGHT = 3000;
const PIECE = 1000;

const plains: Region = {
	x: 2300,
	y: 1300,
	radius: 0,
	colour: "#c3c48c",
	hills: 0.1,
	woods: 0.42,
	tree: "round",
};

/**
 * Order counts: the first region that reaches a place decides what grows there, while ground
 * colours are laid on in turn, so a later one covers an earlier.
 */
const regions: readonly Region[] = [
	{
		...plains,
		x: 500,
		y: 500,
		radius: 1000,
		colour: "#dcc488",
		hills: 0.2,
		woods: 0.04,
	},
	{
		...plains,
		x: 1900,
		y: 250,
		radius: 720,
		colour: "#cfc68f",
		hills: 0.16,
		woods: 0.12,
	},
	{
		...plains,
		x: 3000,
		y: 180,
		radius: 620,
		colour: "#b7bd90",
		hills: 0.3,
		woods: 0.5,
		tree: "pine",
	},
	{
		...plains,
		x: 800,
		y: 1500,
		radius: 820,
		colour: "#a8b57c",
		hills: 0.62,
		woods: 0.5,
		tree: "pine",
	},
	{
		...plains,
		x: 500,
		y: 2600,
		radius: 900,
		colour: "#8fae70",
		hills: 0.5,
		woods: 0.7,
		tree: "bamboo",
	},
	{
		...plains,
		x: 1700,
		y: 2500,
		radius: 820,
		colour: "#9ab476",
		hills: 0.4,
		woods: 0.6,
	},
	{
		...plains,
		x: 2900,
		y: 2400,
		radius: 860,
		colour: "#a0b87c",
		hills: 0.42,
		woods: 0.55,
		tree: "pine",
	},
	{
		...plains,
		x: 1650,
		y: 1650,
		radius: 420,
		colour: "#adb883",
		hills: 0.5,
		woods: 0.5,
		tree: "pine",
	},
];

/** Roads from stop to stop: armies may land before they reach a city. */
function* legs(): Generator<Road> {
	for (const { Point: stops, Line } of Object.values(seasonCities.Path)) {
		const isWater = Object.values(Line).map(({ pathType }) => pathType === 1);
		const places = Object.values(stops).map(({ x, y }): Point => [x, y]);
		// A leg goes by water if the entry at either of its ends is marked so, and a run is cut
		// where that changes. With only the third of five stops marked, stops 1 to 2 go by land, 2
		// to 4 by water, 4 to 5 by land; neighbouring runs share a stop.
		let first = 0;
		for (let i = 1; i < places.length; i++) {
			const byWater = isWater[i - 1] || isWater[i] || false;
			const goesOn = (isWater[i] || isWater[i + 1] || false) === byWater;
			if (goesOn && i < places.length - 1) continue;
			yield { stops: places.slice(first, i + 1), byWater };
			first = i;
		}
	}
}

/**
 * The roads become an array because a generator can be walked only once, and `drawTerrain` goes
 * over them several times.
 */
export const season: Terrain = {
	width: WIDTH,
	height: HEIGHT,
	plains,
	regions,
	coast: curve(coast, 3),
	rivers,
	roads: [...legs()],
	cities: Object.values(seasonCities.Object).map(({ x, y }): Point => [x, y]),
	boats: [
		[3560, 420],
		[3700, 1180],
		[3900, 2060],
		[3790, 2600],
	],
};

/** One of the twelve square pieces of the season map, four in a row, or all of it in small. */
export const seasonMap: Painter = (path, scale) => {
	const piece = numberOf(path);
	if (!piece)
		return picture(WIDTH / 10, HEIGHT / 10, scale, (pen) => {
			pen.scale(0.1, 0.1);
			drawTerrain(pen, season);
		});
	const columns = WIDTH / PIECE;
	// Pieces count from 1: for the seventh, 6 % 4 = 2 and floor(6 / 4) = 1, so it starts at 2000,
	// 1000.
	const left = ((piece - 1) % columns) * PIECE;
	const top = Math.floor((piece - 1) / columns) * PIECE;
	return picture(PIECE, PIECE, scale, (pen) => {
		pen.translate(-left, -top);
		drawTerrain(pen, season, { left, top, width: PIECE, height: PIECE });
	});
};

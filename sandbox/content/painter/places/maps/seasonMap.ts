import seasonCities from "../../../tables/RedLandMap.json";
import {
	type Colours,
	curve,
	Dice,
	fade,
	mix,
	outward,
	type Pen,
	type Point,
	picture,
	stroke,
	trace,
	traceOval,
} from "../../brush";
import type { Painter } from "../../painters";
import { drawBoat } from "../nature/boat";
import { drawMountain } from "../nature/mountain";
import { drawTree, type Tree } from "../nature/trees";
import { coast as coastline, rivers } from "./seasonTerrain";

const WIDTH = 4000;
const HEIGHT = 3000;
const PIECE = 1000;

interface Region {
	readonly x: number;
	readonly y: number;
	readonly radius: number;
	readonly colour: string;
	/** How likely a mountain stands at a place; else woods may. */
	readonly hills: number;
	readonly woods: number;
	readonly tree: Tree;
}

const plains: Region = {
	x: 2300,
	y: 1300,
	radius: 0,
	colour: "#c3c48c",
	hills: 0.1,
	woods: 0.42,
	tree: "round",
};

/** The nearest region gives a place its look; far from all of them lie the plains. */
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

const regionAt = (x: number, y: number): Region =>
	regions.find(
		(region) => Math.hypot(x - region.x, y - region.y) < region.radius * 0.8,
	) ?? plains;

const coast = curve(coastline, 3);
const cities = Object.values(seasonCities.Object);

const near = (
	x: number,
	y: number,
	places: readonly Point[],
	distance: number,
) => places.some(([u, v]) => Math.hypot(x - u, y - v) < distance);

const cityPlaces = cities.map(({ x, y }): Point => [x, y]);
const paths = Object.values(seasonCities.Path).map(
	({ Point: stops, Line }) => ({
		stops: Object.values(stops).map(({ x, y }): Point => [x, y]),
		byWater: Object.values(Line).some(({ pathType }) => pathType === 1),
	}),
);
const ways = paths.flatMap(({ stops }) => stops);
const waters = rivers.flatMap(([, course]) => course);

const inSea = (x: number, y: number) =>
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
function* scenery(): Generator<Standing> {
	for (let row = 0; row < 30; row++)
		for (let column = 0; column < 38; column++) {
			const dice = new Dice(`land ${row} ${column}`);
			const x = column * 108 + dice.between(-44, 44) + 30;
			const y = row * 102 + dice.between(-40, 40) + 40;
			const region = regionAt(x, y);
			const hill = dice.next() < region.hills;
			const wood = dice.next() < region.woods;
			if (near(x, y - 20, cityPlaces, hill ? 150 : 110) || inSea(x, y))
				continue;
			if (near(x, y - 20, waters, hill ? 86 : 54)) continue;
			if (near(x, y - 20, ways, hill ? 76 : 40)) continue;
			if (hill) {
				const size = dice.between(150, 270);
				yield {
					x,
					y,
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

function drawLand(pen: Pen) {
	pen.fillStyle = plains.colour;
	pen.fillRect(0, 0, WIDTH, HEIGHT);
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
			dice.between(0, WIDTH),
			dice.between(0, HEIGHT),
			size,
			size * 0.3,
		);
		pen.fillStyle = fade(i % 2 ? "#7f9a5c" : "#fff3cf", 0.08);
		pen.fill();
	}
}

function drawSea(pen: Pen) {
	const shore: readonly Point[] = [
		...coast,
		[WIDTH + 200, HEIGHT + 100],
		[WIDTH + 200, -100],
	];
	trace(pen, shore);
	const deep = pen.createLinearGradient(2900, 0, WIDTH, 300);
	deep.addColorStop(0, "#8fc0bb");
	deep.addColorStop(1, "#3f8491");
	pen.fillStyle = deep;
	pen.fill();
	pen.save();
	trace(pen, shore);
	pen.clip();
	for (const [width, opacity] of [
		[90, 0.16],
		[44, 0.3],
		[14, 0.7],
	] as const) {
		trace(pen, coast, false);
		pen.lineWidth = width;
		pen.strokeStyle = fade("#f4fbf4", opacity);
		pen.stroke();
	}
	for (let i = 0; i < 330; i++) {
		const dice = new Dice(`wave ${i}`);
		const [x, y] = [dice.between(2700, WIDTH), dice.between(0, HEIGHT)];
		const half = dice.between(12, 34);
		stroke(
			pen,
			[
				[x - half, y],
				[x - half * 0.4, y - 6],
				[x, y],
				[x + half * 0.5, y - 6],
				[x + half, y],
			],
			[0.4, 2.6, 0.4],
			fade("#f4fbf4", 0.5),
			4,
		);
	}
	pen.restore();
	trace(pen, coast, false);
	pen.lineWidth = 3.4;
	pen.strokeStyle = "#7a6238";
	pen.stroke();
}

function drawRivers(pen: Pen) {
	pen.lineJoin = "round";
	for (const [more, colour] of [
		[7, "#8a7a4c"],
		[3, "#cfe3d8"],
		[0, "#5b9ba3"],
	] as const)
		for (const [width, course] of rivers)
			course.forEach((place, i) => {
				const next = course[i + 1];
				if (!next) return;
				// a river grows on its way
				const grown = 0.45 + 0.55 * Math.min(1, (i / course.length) * 1.6);
				trace(pen, [place, next], false);
				pen.lineWidth = width * grown + more;
				pen.strokeStyle = colour;
				pen.stroke();
			});
}

/** Roads; where armies go by boat, a dotted course. */
function drawPaths(pen: Pen) {
	const draw = (water: boolean, width: number, colour: string) => {
		for (const { stops, byWater } of paths) {
			if (byWater !== water) continue;
			trace(pen, stops, false);
			pen.lineWidth = width;
			pen.strokeStyle = colour;
			pen.stroke();
		}
	};
	draw(false, 13, fade("#8a6a42", 0.55));
	draw(false, 8, "#e6d2a2");
	pen.save();
	pen.setLineDash([2, 20]);
	draw(true, 4, fade("#fffbe8", 0.8));
	pen.restore();
}

/** What lies in the window, in points of the map. */
function drawMap(
	pen: Pen,
	left: number,
	top: number,
	width: number,
	height: number,
) {
	drawLand(pen);
	drawRivers(pen);
	drawSea(pen);
	drawPaths(pen);
	const seen = [...scenery()].filter(
		({ x, y }) =>
			x > left - 160 &&
			x < left + width + 160 &&
			y > top - 20 &&
			y < top + height + 190,
	);
	seen.sort((a, b) => a.y - b.y);
	for (const { draw } of seen) draw(pen);
	for (const [x, y] of [
		[3560, 420],
		[3700, 1180],
		[3900, 2060],
		[3790, 2600],
	] as const)
		drawBoat(pen, x, y, { size: 0.7, sail: y > 2000 ? "red" : "silk" });
	for (const [x, y] of cityPlaces) {
		traceOval(pen, x, y + 14, 74, 34);
		pen.fillStyle = fade(mix("#e8d3a0", "#fff6df", 0.3), 0.75);
		pen.fill();
	}
}

/** One of the twelve square pieces of the season map, four in a row, or all of it in small. */
export const seasonMap: Painter = (path, scale) => {
	const piece = Number(path.match(/_(\d+)$/)?.[1] ?? 0);
	if (!piece)
		return picture(WIDTH / 10, HEIGHT / 10, scale, (pen) => {
			pen.scale(0.1, 0.1);
			drawMap(pen, 0, 0, WIDTH, HEIGHT);
		});
	const columns = WIDTH / PIECE;
	const left = ((piece - 1) % columns) * PIECE;
	const top = Math.floor((piece - 1) / columns) * PIECE;
	return picture(PIECE, PIECE, scale, (pen) => {
		pen.translate(-left, -top);
		drawMap(pen, left, top, PIECE, PIECE);
	});
};

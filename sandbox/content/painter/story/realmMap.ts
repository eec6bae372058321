/*
 * Paints the map of the realm and, as a second picture of the same size, the dyed land of one
 * country to lie over it. Towns, ranges, woods, rivers and borders are held in points of the
 * season map and pass through seen, which shrinks them; boats and waves are given in units of the
 * picture itself. One curve, shore, bounds both the sea and the land, so that the dye of a country
 * ends where the water of the map begins. realmMap works from back to front, and each layer may
 * cover the ones before it.
 */
import {
	curve,
	Dice,
	downward,
	fade,
	filled,
	lined,
	outward,
	type Pen,
	type Point,
	picture,
	points,
	trace,
	traceCircle,
	traceSoft,
} from "../brush";
import { write } from "../letters";
import type { Painter } from "../painters";
import { figureInk } from "../palette";
import { coast, rivers } from "../places/maps/seasonTerrain";
import { drawBoat } from "../places/nature/boat";
import { drawMountain } from "../places/nature/mountain";
import { drawTree, type Tree } from "../places/nature/trees";
import { waves } from "../places/nature/water";
import { type Country, countryOf, nameOfCountry } from "./countries";

/** The client shows the map at two thirds of this, and nearer when a country is chosen. */
const WIDTH = 1650;
const HEIGHT = 900;

/** The season map's points, seen from so far that land and sea surround the three countries. */
const seen = ([x, y]: Point): Point => [
	WIDTH / 2 + (x - 2000) * 0.315,
	y * 0.3,
];
const course = (text: string) => points(text).map(seen);

/**
 * The extra points at both ends carry the shore out of the picture: the first is seen at about
 * (1707, -48), the last at about (1178, 960), while the map measures 1650 by 900. Sea and mainland
 * can then be closed by corners that also lie outside.
 */
const waterside: readonly Point[] = [[4800, -160], ...coast, [3120, 3200]];
const shore = curve(waterside.map(seen), 2);
/** Everything west of the shore. */
const mainland: readonly Point[] = [...shore, [-60, HEIGHT + 60], [-60, -60]];

/** Land of each country, in points of the season map. */
const lands: Readonly<Record<Country, readonly Point[]>> = {
	wei: course(
		"120,820 300,460 640,240 1050,170 1700,165 2500,190 3300,180 4200,300 4300,900 4000,1300 3640,1440 3200,1560 2760,1660 2300,1690 1950,1720 1620,1570 1250,1430 850,1330 450,1250 200,1100",
	),
	shu: course(
		"430,1300 850,1390 1240,1490 1500,1610 1600,1760 1560,1950 1400,2150 1300,2450 1000,2790 500,2840 170,2600 60,2120 150,1650",
	),
	wu: course(
		"1690,1800 2000,1790 2350,1750 2800,1730 3250,1630 3700,1500 4200,1600 4200,2200 3900,2700 3500,3080 2500,3060 1750,2960 1380,2780 1440,2480 1530,2180 1670,1980",
	),
};

/**
 * Points of the season map. The first town, at (2330, 1330), is seen at 825 + 330 * 0.315 = 929
 * across and 1330 * 0.3 = 399 down.
 */
const places: readonly (readonly [name: string, x: number, y: number])[] = [
	["许昌", 2330, 1330],
	["洛阳", 1960, 1060],
	["长安", 1290, 1150],
	["邺城", 2560, 780],
	["成都", 660, 2010],
	["汉中", 1000, 1560],
	["江陵", 1830, 1960],
	["建业", 3090, 1690],
	["柴桑", 2760, 2120],
	["长沙", 2200, 2480],
];

/** Foot of a range, its width and height. */
const ranges: readonly (readonly [number, number, number, number])[] = [
	[-420, 700, 900, 620],
	[60, 560, 700, 480],
	[420, 330, 620, 330],
	[1350, 300, 620, 330],
	[2300, 250, 700, 330],
	[3300, 270, 620, 330],
	[1720, 800, 420, 300],
	[2960, 900, 360, 260],
	[-450, 1300, 1000, 760],
	[80, 1450, 560, 460],
	[1480, 1440, 700, 320],
	[560, 1540, 420, 250],
	[-380, 2050, 960, 820],
	[1360, 1900, 460, 400],
	[180, 2260, 480, 460],
	[-300, 2800, 900, 760],
	[820, 2700, 560, 430],
	[1900, 2760, 560, 360],
	[2900, 2760, 560, 400],
	[3260, 2300, 420, 330],
	[2420, 1560, 300, 180],
];

const woods: readonly (readonly [x: number, y: number, tree: Tree])[] = [
	[1500, 420, "pine"],
	[2150, 470, "round"],
	[2880, 420, "pine"],
	[1750, 1290, "blossom"],
	[2780, 1260, "willow"],
	[560, 1660, "bamboo"],
	[1180, 2300, "bamboo"],
	[820, 2390, "blossom"],
	[2440, 2130, "willow"],
	[1750, 2330, "round"],
	[3180, 2080, "willow"],
	[2960, 2470, "blossom"],
];

function drawSilk(pen: Pen) {
	pen.fillStyle = downward(pen, 0, HEIGHT, ["#eddcb6", "#e6d1a2", "#dcc38f"]);
	pen.fillRect(0, 0, WIDTH, HEIGHT);
	const dice = new Dice("silk");
	for (let i = 0; i < 60; i++) {
		const [x, y] = [dice.between(0, WIDTH), dice.between(0, HEIGHT)];
		const size = dice.between(60, 200);
		pen.fillStyle = outward(pen, x, y, size, [
			fade(i % 2 ? "#fff4d4" : "#b48f55", 0.16),
			fade(i % 2 ? "#fff4d4" : "#b48f55", 0),
		]);
		// Each spot has faded to nothing at the distance of its size, so the edges of this square
		// do not show.
		pen.fillRect(x - size, y - size, size * 2, size * 2);
	}
}

/** Threads of the silk, over everything that is painted on it. */
function drawThreads(pen: Pen) {
	pen.lineWidth = 0.7;
	pen.strokeStyle = fade("#6d4d24", 0.07);
	pen.beginPath();
	for (let x = 0; x < WIDTH; x += 4) {
		pen.moveTo(x, 0);
		pen.lineTo(x, HEIGHT);
	}
	for (let y = 0; y < HEIGHT; y += 4) {
		pen.moveTo(0, y);
		pen.lineTo(WIDTH, y);
	}
	// All threads are one path with one stroke. Stroked one by one, they would be darker wherever
	// two of them cross.
	pen.stroke();
}

function drawSea(pen: Pen) {
	trace(pen, [...shore, [WIDTH + 90, HEIGHT + 90], [WIDTH + 90, -90]]);
	const deep = pen.createLinearGradient(1230, 0, WIDTH, 0);
	deep.addColorStop(0, "#a7c9bd");
	deep.addColorStop(1, "#4d8b92");
	filled(pen, deep);
	pen.save();
	// Inside this clip the two lines of surf show just their seaward half, 17 and 7.5 wide, and
	// waves of the grid that fall on land are cut away.
	pen.clip();
	for (const [width, strength] of [
		[34, 0.2],
		[15, 0.4],
	] as const) {
		trace(pen, shore, false);
		lined(pen, width, fade("#f6f3df", strength));
	}
	const dice = new Dice("waves");
	for (let y = 20; y < HEIGHT; y += 26)
		for (let x = 1180; x < WIDTH; x += 62) {
			const [u, v] = [x + dice.between(-14, 14), y + dice.between(-6, 6)];
			waves(pen, u, v, 16, 6, 1.7, fade("#f4fbf0", 0.6));
		}
	pen.restore();
	// The ink of the coast waits until the clip is gone, so that it keeps its full width on both
	// sides of the shore.
	trace(pen, shore, false);
	lined(pen, 2.2, fade("#5d4426", 0.8));
}

/**
 * Goes over all rivers in brown and then over all of them in blue. If each river were finished
 * before the next, the bank of one would run across the water of another where they meet.
 */
function drawRivers(pen: Pen) {
	for (const [more, colour] of [
		[2.6, fade("#5d4426", 0.7)],
		[0, "#6fa8a8"],
	] as const)
		for (const [width, way] of rivers) {
			const line = way.map(seen);
			line.forEach((place, i) => {
				const next = line[i + 1];
				if (!next) return;
				trace(pen, [place, next], false);
				// Every piece is a little wider than the one before. A river of width 22 with five
				// points gets 3, 3.8, 4.6 and 5.4; the brown pass adds 2.6, which leaves a bank of
				// 1.3 on each side.
				lined(pen, (width / 22) * (3 + (4 * i) / line.length) + more, colour);
			});
		}
}

function drawCity(pen: Pen, name: string, [x, y]: Point) {
	traceCircle(pen, x, y, 6);
	filled(pen, "#b23a26");
	lined(pen, 2, figureInk);
	write(pen, name, x + 12, y, {
		size: 25,
		colour: figureInk,
		outline: 3,
		outlineColour: "#ecd9b0",
	});
}

/** The realm on old silk: mountains, rivers, the sea, famous cities. */
export const realmMap: Painter = (_, scale) =>
	picture(WIDTH, HEIGHT, scale, (pen) => {
		drawSilk(pen);
		drawRivers(pen);
		// Follows the rivers, to cover whatever part of them runs past the shore.
		drawSea(pen);
		// Sorted by the foot, so that southern ranges stand before northern ones; the copy leaves
		// the list as it is. The index in the name counts this sorted order, so a new range also
		// renames those south of it.
		for (const [i, [x, y, width, height]] of [...ranges]
			.sort((a, b) => a[1] - b[1])
			.entries()) {
			// The listed x is the left end of a range, hence the half width. The first one, from
			// -420 and 900 wide, has its middle at 30.
			const [u, v] = seen([x + width / 2, y]);
			drawMountain(pen, u, v, width * 0.4, height * 0.2, `range ${i}`, {
				colours: ["#3f7f86", "#7ba694", "#d9c999"],
				peaks: width > 600 ? 5 : 3,
			});
		}
		for (const [x, y, tree] of woods) {
			const dice = new Dice(`wood ${x}`);
			for (let i = 0; i < 4; i++) {
				// Trees of a grove go southward by 34, and the dice move each by 10 at most. The
				// next is thus at least 14 further south and is painted over the one behind it.
				const [u, v] = seen([
					x + dice.between(-110, 110),
					y + i * 34 + dice.between(-10, 10),
				]);
				drawTree(pen, u, v, dice.between(24, 34), tree, "spring", `${u}`);
			}
		}
		for (const [x, y, size] of [
			[1500, 250, 0.5],
			[1575, 560, 0.62],
			[1440, 800, 0.5],
		] as const)
			drawBoat(pen, x, y, { size });
		for (const [name, x, y] of places) drawCity(pen, name, seen([x, y]));
		drawThreads(pen);
	});

/** The land of one country, dyed in its colour, to lie on the map. */
export const realmLand: Painter = (path, scale) => {
	const land = lands[nameOfCountry(path)];
	const [colour, shade, light] = countryOf(path).dye;
	return picture(WIDTH, HEIGHT, scale, (pen) => {
		trace(pen, mainland);
		// Borders may be drawn roughly on the seaward side, since nothing is painted beyond the
		// shore.
		pen.clip();
		traceSoft(pen, land);
		filled(pen, fade(colour, 0.26));
		pen.save();
		// Now the border cuts too, and each line shows its inner half: 32, 20 and 9 wide. Their
		// strengths add up, so the dye deepens towards the edge.
		pen.clip();
		for (const [width, strength] of [
			[64, 0.12],
			[40, 0.16],
			[18, 0.24],
		] as const) {
			traceSoft(pen, land);
			lined(pen, width, fade(colour, strength));
		}
		pen.restore();
		// With the inner clip gone, the border line can lie on both sides of the edge, though
		// still not on the sea.
		traceSoft(pen, land);
		lined(pen, 5, shade);
		lined(pen, 1.6, light);
	});
};

/*
 * Paints the ground of the city map for one season, from the sky down to the fields, and leaves
 * the people and other scenery to CityScenery. Places are given in ground steps and pass through
 * onMap, which turns rectangles into slanted areas; sky, mist and cranes use map pixels directly.
 * The order of the layers carries the picture, as each covers what lies before it. Chance comes
 * from Dice with fixed names, because pieces of the map are painted apart and must still join.
 */
import {
	cloudScroll,
	Dice,
	downward,
	fade,
	filled,
	lined,
	mix,
	type Pen,
	type Point,
	stroke,
	trace,
	traceOval,
} from "../../brush";
import { wisp } from "../nature/clouds";
import { drawCrane } from "../nature/crane";
import { drawMountain } from "../nature/mountain";
import { type Land, land, type Season } from "../nature/seasons";
import { waves } from "../nature/water";
import { type Area, CITY_UNIT, onMap } from "./cityBuilding";
import { cityLots } from "./cityLots";
import { CityScenery, drillGrounds } from "./cityScenery";

export const CITY_WIDTH = 2001;
export const CITY_HEIGHT = 1000;

/**
 * A pixel height: onMap puts places with x + y = 14 here, as 98 + 14 * 10 = 238. Streets, water
 * and fields with a smaller sum are cut off.
 */
const HORIZON = 238;

/**
 * Longer than the map on purpose of its slant: the far end lies beyond the right edge and the near
 * end below the bottom, so neither shows.
 */
const WATER: Area = [34, -32, 40.5, 66];

/** Lawns between the streets. */
const gardens: readonly Area[] = [
	[21.5, -7, 30, 4.4],
	[0, 6, 9, 18],
	[21.5, 6, 30, 18.6],
	[0, 20, 9, 31],
	[11, 20, 19, 29],
	[21, 21, 30, 29.5],
	[0, 33, 9, 45],
	[11, 31, 19, 45],
	[21, 31.5, 30, 45],
	[0, 47, 9, 59],
	[11, 47, 19, 59],
	[21, 47, 30, 59],
	[-14, 32.4, -2, 40],
	[-14, 20, -2, 30.2],
	[-14, 42, -2, 54],
];

const PLAZA: Area = [10.6, 5.6, 19.6, 18];
/** The city's ground with all that is no building of its own. */
class CityGround {
	private readonly land: Land;
	constructor(
		private readonly pen: Pen,
		private readonly season: Season,
		private readonly isFree?: (place: Point) => boolean,
	) {
		this.land = land[season];
	}

	draw() {
		// The first veil spans 148 to 346 and hides the hard cut at the horizon. The second
		// follows the scenery so that its far parts fade too, and the cranes come last to stay
		// clear of the mist.
		this.drawSky();
		this.drawLand();
		this.clipBelowHorizon(() => {
			this.drawStreets();
			this.drawWater();
			this.drawFields();
		});
		this.veil(HORIZON - 90, HORIZON + 108, 1);
		new CityScenery(this.pen, this.season, this.isFree).draw();
		this.veil(118, 262, 0.78);
		this.drawCranes();
	}

	private outline([x0, y0, x1, y1]: Area) {
		// Leaves the path on the pen for the caller to fill, stroke or clip. The corners must go
		// round in order, or the sides would cross.
		trace(this.pen, [
			onMap(x0, y0),
			onMap(x1, y0),
			onMap(x1, y1),
			onMap(x0, y1),
		]);
	}

	private area(area: Area, colour: string, line?: string, width = 1.5) {
		// Fill and line share this one path; without a line colour the edge stays bare.
		this.outline(area);
		filled(this.pen, colour);
		if (!line) return;
		lined(this.pen, width, line);
	}

	/** Farther back the ground lies in mist. */
	private clipBelowHorizon(draw: () => void) {
		this.pen.save();
		this.pen.beginPath();
		this.pen.rect(0, HORIZON, CITY_WIDTH, CITY_HEIGHT);
		this.pen.clip();
		draw();
		this.pen.restore();
	}

	/** Mist between two heights. */
	private veil(top: number, bottom: number, strength: number) {
		const { mist } = this.land;
		// The ends are the mist's own colour at no opacity, so the veil fades out without changing
		// hue.
		this.pen.fillStyle = downward(this.pen, top, bottom, [
			fade(mist, 0),
			fade(mist, strength),
			fade(mist, strength * 0.9),
			fade(mist, 0),
		]);
		this.pen.fillRect(0, top, CITY_WIDTH, bottom - top);
	}

	private drawSky() {
		const { pen } = this;
		// Each layer has its own Dice, so a further throw in one does not shift the others. Within
		// a layer every added or reordered throw changes what follows.
		const dice = new Dice("clouds");
		const { sky, mountains, snow, mist } = this.land;
		pen.fillStyle = downward(pen, 0, 320, sky);
		pen.fillRect(0, 0, CITY_WIDTH, CITY_HEIGHT);
		for (let i = 0; i < 12; i++) {
			const [x, y] = [dice.between(0, CITY_WIDTH), dice.between(12, 120)];
			const half = dice.between(90, 260);
			wisp(pen, x, y, half, dice.between(5, 13), fade("#fdf6e2", 0.45));
		}
		const [peak, slope, foot] = mountains;
		// Distance is shown by mixing the far range halfway into the mist; the near range, painted
		// after it and standing lower, keeps its full colours.
		const pale = (colour: string) => mix(colour, mist, 0.5);
		for (const [x, width, height, peaks] of [
			[120, 760, 150, 5],
			[720, 900, 160, 6],
			[1340, 980, 172, 6],
			[1900, 760, 150, 5],
		] as const)
			drawMountain(pen, x, 236, width, height, `far ${x}`, {
				colours: [pale(peak), pale(slope), pale(foot)],
				gold: 0.3,
				snow,
				peaks,
			});
		for (const [x, width, height, peaks] of [
			[190, 560, 172, 4],
			[750, 740, 196, 5],
			[1620, 760, 214, 5],
			[2010, 420, 150, 3],
		] as const)
			drawMountain(pen, x, 272, width, height, `near ${x}`, {
				colours: mountains,
				snow,
				peaks,
			});
		this.veil(160, 320, 0.85);
	}

	private drawLand() {
		const { pen } = this;
		const dice = new Dice("land");
		const { ground, grass } = this.land;
		// The ground fades in from nothing at 226 to solid at 400, so the feet of the mountains
		// sink into it without an edge.
		pen.fillStyle = downward(pen, 226, 400, [fade(ground, 0), ground]);
		pen.fillRect(0, 226, CITY_WIDTH, CITY_HEIGHT);
		for (let i = 0; i < 120; i++) {
			const [x, y] = [dice.between(0, CITY_WIDTH), dice.between(306, 1000)];
			const width = dice.between(50, 200);
			traceOval(pen, x, y, width, width * 0.3);
			filled(
				pen,
				fade(dice.next() < 0.5 ? grass : mix(ground, "#f3e6c2", 0.4), 0.18),
			);
		}
	}

	private drawStreets() {
		const { pen } = this;
		const { road, grass, ground } = this.land;
		const kerb = fade("#8a6a42", 0.5);
		const lawn = mix(grass, ground, 0.35);
		// One large area is laid as road and the lawns go on top, so streets are what the lawns
		// leave free. Lawns ending at x 9 and starting at 11 leave a street two steps wide.
		this.area([-1, -8, 31, 62], road, kerb);
		this.area([-16, 30.4, 0, 32.2], road, kerb);
		this.area([-16, 40, 0, 42], road, kerb);
		for (const garden of gardens) {
			const [x0, y0, x1, y1] = garden;
			this.area(garden, lawn, kerb, 1.6);
			this.outline([x0 + 0.35, y0 + 0.35, x1 - 0.35, y1 - 0.35]);
			lined(pen, 1.4, fade("#fff3cf", 0.28));
		}
		this.pave(PLAZA, 1);
		for (const { x, y, halls } of Object.values(cityLots))
			for (const [dx, dy, { width, depth }] of halls) {
				// Here x is that of the lot, while y includes the hall's own offset.
				if (y + dy < 4 && x < 20) continue;
				// The paving reaches this far beyond the walls on each side: a hall of 4 by 3
				// stands on 6.5 by 5.5.
				const margin = 1.25;
				this.pave(
					[
						x + dx - width / 2 - margin,
						y + dy - depth / 2 - margin,
						x + dx + width / 2 + margin,
						y + dy + depth / 2 + margin,
					],
					0.8,
				);
			}
		for (const ground of drillGrounds)
			this.area(ground, mix(road, "#b98a55", 0.3), kerb, 1.6);
	}

	/** Flagstones in rows, each half a stone off from the one before. */
	private pave(area: Area, stone: number) {
		const { pen } = this;
		const [x0, y0, x1, y1] = area;
		this.area(
			area,
			mix(this.land.road, this.land.snow ? "#f3f3ee" : "#efe2c2", 0.4),
			fade("#8a6a42", 0.55),
			1.4,
		);
		pen.save();
		this.outline(area);
		pen.clip();
		pen.lineWidth = 0.8;
		pen.strokeStyle = fade("#8a6a42", 0.3);
		pen.beginPath();
		// Each turn draws the lower edge of a row and the joints above it. Running one stone past
		// y1 gives a cut-off last row its joints too, and the clip trims what sticks out.
		for (let y = y0 + stone, row = 0; y < y1 + stone; y += stone, row++) {
			pen.moveTo(...onMap(x0, y));
			pen.lineTo(...onMap(x1, y));
			// With stone 1 and x0 10.6 the joints fall at 11.6, 12.6 in even rows and at 11.1,
			// 12.1 in odd ones.
			for (let x = x0 + (row % 2 ? 0.5 : 1) * stone; x < x1; x += stone) {
				pen.moveTo(...onMap(x, y - stone));
				pen.lineTo(...onMap(x, y));
			}
		}
		// A single stroke for the whole path keeps crossings of the half-clear lines from turning
		// darker.
		pen.stroke();
		pen.restore();
	}

	private drawWater() {
		const { pen } = this;
		const dice = new Dice("waves");
		const { water, road } = this.land;
		const [light, deep] = water;
		const [x0, y0, x1, y1] = WATER;
		const bank = fade("#8a6a42", 0.6);
		const start = onMap(x0, 20);
		// The banks run along 2 to 1 on the map, so 0.447, 0.894 is the direction square to them,
		// and one step of x covers 20 * 0.894 = 17.9 pixels in it. The 6.5 steps of water make
		// about 116 pixels, and the colours lie in stripes parallel to the banks.
		const across = (x1 - x0) * CITY_UNIT * 0.894;
		const flow = pen.createLinearGradient(
			start[0],
			start[1],
			start[0] + across * 0.447,
			start[1] + across * 0.894,
		);
		[deep, light, mix(light, deep, 0.4), deep].forEach((colour, i) => {
			flow.addColorStop(i / 3, colour);
		});
		this.outline(WATER);
		filled(pen, flow);
		pen.save();
		this.outline(WATER);
		pen.clip();
		for (let i = 0; i < 210; i++) {
			const [x, y] = onMap(dice.between(34.3, 40.2), dice.between(-14, 62));
			const half = dice.between(8, 20);
			waves(pen, x, y, half, 3, 1.6, fade("#f4fbf4", 0.55));
		}
		// Called inside the clip, so leaves reaching over the bank are cut at the water's edge.
		if (!this.land.snow) this.drawLotus();
		pen.restore();
		// The banks come after the restore, since they lie outside the clipped water.
		this.area([33.3, y0, x0, y1], mix(road, "#8a6a42", 0.25), bank);
		this.area([x1, y0, 41.1, y1], mix(road, "#8a6a42", 0.18), bank);
	}

	/** Leaves near the banks, and flowers in their season. */
	private drawLotus() {
		const { pen } = this;
		const dice = new Dice("lotus");
		for (const y of [-3, 16, 27.5, 39, 47, 55])
			for (let i = 0; i < 9; i++) {
				// Compared with 0 and not 1, because -3 % 2 is -1 and 27.5 % 2 is 1.5; of these
				// rows 16 alone goes to the right bank.
				const left = y % 2 !== 0;
				const [u, v] = onMap(
					left ? dice.between(34.3, 35.4) : dice.between(39.2, 40.2),
					y + dice.between(-2, 2),
				);
				const size = dice.between(5, 10);
				traceOval(pen, u, v, size, size * 0.48);
				filled(pen, dice.pick(["#5f9a63", "#4c8558", "#7bb074"]));
				lined(pen, 0.7, fade("#2c5a3c", 0.7));
				// The leaf has made all its throws by now and flowers make none, so the leaves lie
				// alike in summer and in other seasons. Every third leaf, three in a group, bears
				// a flower.
				if (this.season !== "summer" || i % 3) continue;
				for (const lean of [-0.5, 0, 0.5])
					stroke(
						pen,
						[
							[u, v - 2],
							[u + lean * 6, v - 8],
						],
						[1, 4, 0.6],
						lean ? "#e58aa0" : "#f7c2cd",
						3,
					);
			}
	}

	private drawFields() {
		const { pen } = this;
		const { field, water, snow } = this.land;
		const crops = [
			field,
			mix(field, "#e3c25c", snow ? 0.15 : 0.45),
			mix(field, "#4f7a48", snow ? 0.1 : 0.3),
			this.season === "spring" ? mix(water[0], field, 0.55) : field,
		];
		let count = 0;
		for (let x = 44.5; x < 72; x += 4.6)
			for (let y = 15; y < 47; y += 5.2) {
				// Plots are 4 by 4.6 on steps of 4.6 and 5.2, which leaves a path of 0.6 between
				// them both ways.
				const plot: Area = [x, y, x + 4, y + 4.6];
				// The count runs on from column to column. A column has seven plots, so the next
				// one starts three crops further and neighbours differ.
				const crop = count++ % crops.length;
				this.area(plot, crops[crop] ?? field, "#9c8450", 2.2);
				pen.save();
				this.outline(plot);
				pen.clip();
				// The dashes are set inside save and restore, or later lines would be dashed as
				// well.
				pen.setLineDash([4, 3.3]);
				pen.lineWidth = 2;
				pen.strokeStyle = fade(crop === 1 ? "#a67a2a" : "#3f6a3a", 0.5);
				for (let row = y + 0.45; row < y + 4.6; row += 0.62) {
					trace(pen, [onMap(x, row), onMap(x + 4, row)], false);
					pen.stroke();
				}
				pen.restore();
			}
	}

	private drawCranes() {
		const { pen } = this;
		for (const [x, y, size] of [
			[1560, 236, 13],
			[1604, 214, 11],
			[1640, 242, 10],
			[420, 120, 12],
			[462, 102, 10],
		] as const)
			drawCrane(pen, x, y, size);
		for (const [x, y, size, side] of [
			[250, 70, 34, 1],
			[1130, 54, 38, -1],
			[1800, 66, 32, 1],
		] as const)
			cloudScroll(pen, x, y, size, side, fade("#fffaf0", 0.6), 3);
	}
}

/** The whole map; only what falls on the pen's canvas is kept. People keep to places that are free. */
export const drawCityGround = (
	pen: Pen,
	season: Season,
	isFree?: (place: Point) => boolean,
) => new CityGround(pen, season, isFree).draw();

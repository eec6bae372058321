import {
	cloudScroll,
	Dice,
	downward,
	fade,
	mix,
	type Pen,
	type Point,
	points,
	stroke,
	trace,
	traceOval,
} from "../../brush";
import { cloth } from "../../palette";
import { drawFlag } from "../army/flag";
import { drawSoldier } from "../army/soldier";
import { drawTownsman, type Heading, type Townsman } from "../army/townsfolk";
import { drawBridge } from "../buildings/bridge";
import { block, parallel } from "../buildings/projection";
import { drawGate, drawWall } from "../buildings/ramparts";
import {
	cart,
	goods,
	lantern,
	putThing,
	stall,
	stoneLantern,
	type Thing,
	target,
	tent,
	well,
} from "../buildings/streetThings";
import { drawBoat } from "../nature/boat";
import { wisp } from "../nature/clouds";
import { drawCrane } from "../nature/crane";
import { drawMountain } from "../nature/mountain";
import { type Land, land, type Season } from "../nature/seasons";
import { drawTree, type Tree } from "../nature/trees";
import { waves } from "../nature/water";
import { CITY_UNIT, onMap } from "./cityBuilding";
import { cityLots } from "./cityLots";

export const CITY_WIDTH = 2001;
export const CITY_HEIGHT = 1000;

/** Where the wall stands on the ground's x. */
export const CITY_WALL = 31.6;

const HORIZON = 238;

/** A rectangle of the ground: from the back corner to the front one. */
type Area = readonly [x0: number, y0: number, x1: number, y1: number];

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
const drillGrounds: readonly Area[] = [
	[11.8, 35.6, 18.4, 43.4],
	[22, 51, 29.2, 57.6],
];

const robes = [
	"azure",
	"cinnabar",
	"malachite",
	"ochre",
	"plum",
	"white",
] as const;

/**
 * Buildings are pictures that lie above the ground: what stands in front of one
 * must not reach up into it, or only its foot would be seen.
 */
function behindPicture(x: number, y: number, size: number): boolean {
	const [u, v] = onMap(x, y);
	return Object.values(cityLots).some((lot) =>
		lot.halls.some(([dx, dy, { width, depth }]) => {
			const [middle, base] = onMap(lot.x + dx, lot.y + dy);
			const reach = ((width + depth) / 2 + 1.5) * CITY_UNIT;
			const aside = Math.abs(u - middle);
			if (aside > reach + size * 0.3) return false;
			const lowerEdge = base + Math.max(0, reach - aside) / 2;
			return v > base - 8 && v - size * 0.9 < lowerEdge;
		}),
	);
}

/** The strokes of 汉, within one unit. */
const HAN = [
	"0.1,0.16 0.24,0.3",
	"0.03,0.44 0.17,0.56",
	"0.06,0.94 0.18,0.84 0.3,0.62",
	"0.4,0.24 0.86,0.22 0.72,0.62 0.36,0.96",
	"0.48,0.36 0.66,0.7 1,0.94",
] as const;

/** Written stroke by stroke: a font would cost the city's first picture half a second. */
function drawHanFlag(pen: Pen, [x, y]: Point) {
	const height = 50;
	drawFlag(pen, x, y, height, cloth.cinnabar);
	pen.save();
	pen.translate(x + height * 0.1, y - height * 0.88);
	pen.scale(height * 0.33, height * 0.33);
	for (const line of HAN)
		stroke(pen, points(line), [0.13, 0.15, 0.08], "#fff6df", 5);
	pen.restore();
}

/** The city's ground with all that is no building of its own. */
class CityGround {
	private readonly land: Land;
	private readonly things: { depth: number; draw: () => void }[] = [];

	constructor(
		private readonly pen: Pen,
		private readonly season: Season,
	) {
		this.land = land[season];
	}

	draw() {
		this.drawSky();
		this.drawLand();
		this.clipBelowHorizon(() => {
			this.drawStreets();
			this.drawWater();
			this.drawFields();
		});
		this.veil(HORIZON - 90, HORIZON + 108, 1);
		this.plant();
		this.build();
		this.populate();
		this.things.sort((a, b) => a.depth - b.depth);
		for (const { draw } of this.things) draw();
		this.veil(118, 262, 0.78);
		this.drawCranes();
	}

	private outline([x0, y0, x1, y1]: Area) {
		trace(this.pen, [
			onMap(x0, y0),
			onMap(x1, y0),
			onMap(x1, y1),
			onMap(x0, y1),
		]);
	}

	private area(area: Area, colour: string, line?: string, width = 1.5) {
		this.outline(area);
		this.pen.fillStyle = colour;
		this.pen.fill();
		if (!line) return;
		this.pen.lineWidth = width;
		this.pen.strokeStyle = line;
		this.pen.stroke();
	}

	/** Things farther back are drawn first. */
	private add(x: number, y: number, draw: (at: Point) => void, nearer = 0) {
		this.things.push({
			depth: x + y + nearer,
			draw: () => draw(onMap(x, y)),
		});
	}

	private put(x: number, y: number, thing: Thing, mirrored = false) {
		this.add(x, y, (at) => putThing(this.pen, at, thing, CITY_UNIT, mirrored));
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
		pen.fillStyle = downward(pen, 226, 400, [fade(ground, 0), ground]);
		pen.fillRect(0, 226, CITY_WIDTH, CITY_HEIGHT);
		for (let i = 0; i < 120; i++) {
			const [x, y] = [dice.between(0, CITY_WIDTH), dice.between(306, 1000)];
			const width = dice.between(50, 200);
			traceOval(pen, x, y, width, width * 0.3);
			pen.fillStyle = fade(
				dice.next() < 0.5 ? grass : mix(ground, "#f3e6c2", 0.4),
				0.18,
			);
			pen.fill();
		}
	}

	private drawStreets() {
		const { pen } = this;
		const { road, grass, ground } = this.land;
		const kerb = fade("#8a6a42", 0.5);
		const lawn = mix(grass, ground, 0.35);
		this.area([-1, -8, 31, 62], road, kerb);
		this.area([-16, 30.4, 0, 32.2], road, kerb);
		this.area([-16, 40, 0, 42], road, kerb);
		for (const garden of gardens) {
			const [x0, y0, x1, y1] = garden;
			this.area(garden, lawn, kerb, 1.6);
			this.outline([x0 + 0.35, y0 + 0.35, x1 - 0.35, y1 - 0.35]);
			pen.lineWidth = 1.4;
			pen.strokeStyle = fade("#fff3cf", 0.28);
			pen.stroke();
		}
		this.pave(PLAZA, 1);
		for (const { x, y, halls } of Object.values(cityLots))
			for (const [dx, dy, { width, depth }] of halls) {
				if (y + dy < 4 && x < 20) continue;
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
		for (let y = y0 + stone, row = 0; y < y1 + stone; y += stone, row++) {
			pen.moveTo(...onMap(x0, y));
			pen.lineTo(...onMap(x1, y));
			for (let x = x0 + (row % 2 ? 0.5 : 1) * stone; x < x1; x += stone) {
				pen.moveTo(...onMap(x, y - stone));
				pen.lineTo(...onMap(x, y));
			}
		}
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
		pen.fillStyle = flow;
		pen.fill();
		pen.save();
		this.outline(WATER);
		pen.clip();
		for (let i = 0; i < 210; i++) {
			const [x, y] = onMap(dice.between(34.3, 40.2), dice.between(-14, 62));
			const half = dice.between(8, 20);
			waves(pen, x, y, half, 3, 1.6, fade("#f4fbf4", 0.55));
		}
		if (!this.land.snow) this.drawLotus();
		pen.restore();
		this.area([33.3, y0, x0, y1], mix(road, "#8a6a42", 0.25), bank);
		this.area([x1, y0, 41.1, y1], mix(road, "#8a6a42", 0.18), bank);
	}

	/** Leaves near the banks, and flowers in their season. */
	private drawLotus() {
		const { pen } = this;
		const dice = new Dice("lotus");
		for (const y of [-3, 16, 27.5, 39, 47, 55])
			for (let i = 0; i < 9; i++) {
				const left = y % 2 !== 0;
				const [u, v] = onMap(
					left ? dice.between(34.3, 35.4) : dice.between(39.2, 40.2),
					y + dice.between(-2, 2),
				);
				const size = dice.between(5, 10);
				traceOval(pen, u, v, size, size * 0.48);
				pen.fillStyle = dice.pick(["#5f9a63", "#4c8558", "#7bb074"]);
				pen.fill();
				pen.lineWidth = 0.7;
				pen.strokeStyle = fade("#2c5a3c", 0.7);
				pen.stroke();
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
				const plot: Area = [x, y, x + 4, y + 4.6];
				const crop = count++ % crops.length;
				this.area(plot, crops[crop] ?? field, "#9c8450", 2.2);
				pen.save();
				this.outline(plot);
				pen.clip();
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

	private tree(x: number, y: number, kind: Tree, size = 60) {
		if (onMap(x, y)[1] < 250 || behindPicture(x, y, size)) return;
		this.add(x, y, ([u, v]) =>
			drawTree(this.pen, u, v, size, kind, this.season, `${x} ${y}`),
		);
	}

	private grove(area: Area, count: number, kinds: readonly [Tree, ...Tree[]]) {
		const [x0, y0, x1, y1] = area;
		const dice = new Dice(`grove ${area}`);
		for (let i = 0; i < count; i++)
			this.tree(
				dice.between(x0, x1),
				dice.between(y0, y1),
				dice.pick(kinds),
				dice.between(54, 82),
			);
	}

	private plant() {
		for (const [x, y, kind, size] of [
			[1, 7, "pine"],
			[8, 7.2, "blossom"],
			[8.4, 16.6, "blossom"],
			[1, 17, "round"],
			[7.6, 13.4, "round", 50],
			[10.2, 19, "willow"],
			[20.3, 19.4, "willow"],
			[20.4, 5, "blossom"],
			[10.8, 7, "pine", 53],
			[19, 17.2, "pine", 53],
			[22.4, 7.4, "blossom"],
			[29.4, 8, "round"],
			[22.4, 17.4, "round", 53],
			[29.4, 17.6, "willow"],
			[1, 21, "round"],
			[8, 21.2, "pine", 56],
			[1, 30, "pine"],
			[12, 21, "blossom", 56],
			[18.4, 21.4, "round", 53],
			[12, 28, "round", 53],
			[22, 22, "blossom", 53],
			[29.6, 22, "round", 53],
			[1.6, 35, "round"],
			[8, 35, "willow"],
			[1.6, 43, "pine"],
			[8, 43.6, "blossom"],
			[22, 33, "pine", 56],
			[29.6, 33, "pine", 56],
			[42.6, 17, "willow", 66],
			[42.3, 2, "willow", 75],
			[42.4, 36, "willow", 75],
			[42.6, 44, "willow", 70],
			[42.6, 19.6, "blossom", 61],
			[1.2, 48.4, "blossom"],
			[7.8, 49, "round"],
			[12, 57.4, "pine"],
			[18, 47.8, "willow"],
			[18, 57.6, "blossom"],
			[-12.8, 33.6, "blossom", 54],
			[-3.2, 39, "willow", 60],
		] as const)
			this.tree(x, y, kind, size);
		this.grove([-13.6, 20.6, -2.6, 29.4], 16, ["blossom", "round", "blossom"]);
		this.grove([-13.6, 42.6, -2.6, 53], 14, ["bamboo", "bamboo", "round"]);
		this.grove([0.6, 50, 8.4, 58.6], 10, ["round", "blossom", "pine"]);
		this.grove([48.6, -6, 60, 12.4], 30, ["pine", "pine", "round"]);
		this.grove([1, -5, 19, 4], 14, ["pine", "round", "blossom"]);
		this.grove([44, 48, 58, 58], 12, ["round", "pine", "blossom"]);
		this.grove([-28, 12, -16, 62], 34, ["pine", "round", "bamboo"]);
	}

	private build() {
		const { pen } = this;
		const { snow } = this.land;
		for (let y = -24; y < 66; y += 6)
			if (y !== 18)
				this.add(
					32,
					y + 3,
					() => {
						const [u, v] = onMap(CITY_WALL, y);
						drawWall(pen, u, v, CITY_UNIT, { length: 6, snow });
					},
					-1.5,
				);
		this.add(32.1, 21, ([x, y]) =>
			drawGate(pen, x, y, CITY_UNIT, {
				width: 6.2,
				depth: 2.4,
				height: 2.8,
				storeys: 2,
				mirrored: true,
				snow,
			}),
		);
		this.add(
			33.4,
			19.7,
			([x, y]) => {
				pen.save();
				pen.translate(x, y);
				drawBridge(pen, CITY_UNIT, snow);
				pen.restore();
			},
			5.5,
		);
		this.add(
			38.8,
			7,
			([x, y]) => {
				pen.save();
				pen.translate(x, y);
				this.drawPier();
				pen.restore();
			},
			3,
		);
		for (const [x, y, size, sail] of [
			[36.7, 11, 0.74, "silk"],
			[37.2, -1, 0.61, "silk"],
			[37, 31.5, 0.8, "red"],
			[37.6, 44, 0.72, "silk"],
		] as const)
			this.add(x, y, (at) => drawBoat(pen, ...at, { size, sail }));
		[
			[21.7, 28.4, "#c0452f"],
			[23.9, 28.8, "#2f6f8f"],
			[26.2, 28.8, "#c99a3c"],
			[28.5, 28.8, "#3c7f66"],
		].forEach(([x, y, colour]) => {
			this.put(Number(x), Number(y), stall(String(colour)));
		});
		for (const x of [22.6, 25.2, 27.8]) this.put(x, 41.2, tent);
		for (const [x, y, thing] of [
			[11.4, 17.2, stoneLantern],
			[18.8, 14.6, stoneLantern],
			[11.4, 13.6, stoneLantern],
			[9.9, 24, lantern],
			[9.9, 37, lantern],
			[20.2, 24.5, lantern],
			[20.2, 33, lantern],
			[20.2, 43, lantern],
			[9.9, 50, lantern],
			[20.6, 10, lantern],
			[17.6, 27.6, goods("#c98f52")],
			[2, 24, cart],
			[6.6, 16.6, well],
			[41.9, 11.6, goods("#b98a55")],
			[40, 8.2, goods("#d9bd6c")],
			[43.4, 33.4, goods("#b98a55")],
			[28.8, 52.2, target],
			[28.8, 54.4, target],
			[28.8, 56.6, target],
			[29.2, 14.6, goods("#8f4a32")],
		] as const)
			this.put(x, y, thing);
	}

	private drawPier() {
		const { pen } = this;
		const at = parallel(CITY_UNIT);
		block(
			pen,
			at,
			{ x: 0, y: 0, z: 0.1, width: 3.4, depth: 6.4, height: 0.22 },
			["#b98a55", "#96693b", "#75502c"],
		);
		pen.lineWidth = 0.8;
		pen.strokeStyle = fade("#3a261c", 0.6);
		for (let i = 1; i < 10; i++) {
			trace(pen, [at(0, i * 0.64, 0.32), at(3.4, i * 0.64, 0.32)], false);
			pen.stroke();
		}
	}

	private populate() {
		const { pen } = this;
		const dice = new Dice("people");
		const guard = {
			dye: cloth.cinnabar,
			arms: "spear",
		} as const;
		for (const [x0, y0] of drillGrounds)
			for (let i = 0; i < 9; i++) {
				const [x, y] = [
					x0 + 1.4 + (i % 3) * 1.9,
					y0 + 1.4 + Math.floor(i / 3) * 1.9,
				];
				if (behindPicture(x, y, 34)) continue;
				const time = ((i * 2) % 3) * 0.25;
				this.add(x, y, (at) => {
					pen.save();
					pen.translate(...at);
					pen.scale(0.34, 0.34);
					drawSoldier(pen, guard, "attack", time);
					pen.restore();
				});
			}
		for (const [x, y] of [
			[11.9, 35.8],
			[18.2, 35.8],
			[11.9, 43.2],
			[18.2, 43.2],
			[22.2, 57.4],
			[29, 57.4],
		] as const)
			if (!behindPicture(x, y, 50))
				this.add(x, y, (at) => drawHanFlag(pen, at));
		for (let i = 0; i < 46; i++) {
			const along = dice.next() < 0.5;
			const [x, y] = along
				? [dice.between(0, 30), dice.pick([19, 30.2, 46])]
				: [dice.pick([9.9, 20.2]), dice.between(8, 58)];
			const who: Townsman = {
				robe: cloth[dice.pick(robes)],
				head: dice.pick(["topknot", "bun", "scarf", "straw", "topknot"]),
				load: dice.pick([undefined, undefined, "basket", "baskets", "pack"]),
			};
			const heading = dice.pick<Heading>(["left", "right", "down", "up"]);
			const time = dice.next();
			if (behindPicture(x, y, 30)) continue;
			this.add(x, y, (at) => {
				pen.save();
				pen.translate(...at);
				pen.scale(0.3, 0.3);
				drawTownsman(pen, who, heading, time);
				pen.restore();
			});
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

/** The whole map; only what falls on the pen's canvas is kept. */
export const drawCityGround = (pen: Pen, season: Season) =>
	new CityGround(pen, season).draw();

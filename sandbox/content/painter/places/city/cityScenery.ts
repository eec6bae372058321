/*
 * Fills the city's ground with trees, wall, gate, boats, street things, soldiers and townsfolk.
 * Nothing is painted while it is being placed: planting, building and populating only collect
 * drawing functions with a depth, and draw then sorts them and runs them from back to front.
 * Places are given in steps of the ground and become pixels through onMap. Trees, drilling
 * soldiers, flags and townsfolk are left out where they would reach up into a building's picture;
 * the other things are placed by hand without that test.
 */
import { drawFlag } from "../../army/flag";
import { drawSoldier } from "../../army/soldier";
import {
	drawTownsman,
	type Heading,
	type Townsman,
} from "../../army/townsfolk";
import {
	Dice,
	fade,
	type Pen,
	type Point,
	points,
	stroke,
	trace,
} from "../../brush";
import { write } from "../../letters";
import { cloth } from "../../palette";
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
import { type Land, land, type Season } from "../nature/seasons";
import { drawTree, type Tree } from "../nature/trees";
import { type Area, CITY_UNIT, onMap } from "./cityBuilding";
import { cityLots } from "./cityLots";

/** Where the wall stands on the ground's x. */
export const CITY_WALL = 31.6;

/**
 * Each is x0, y0, x1, y1. The flags and targets on these grounds have places of their own further
 * down, so moving a ground means moving them too.
 */
export const drillGrounds: readonly Area[] = [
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
	// The point where the thing's foot stands, in pixels of the map; size is its height in pixels.
	const [u, v] = onMap(x, y);
	return Object.values(cityLots).some((lot) =>
		lot.halls.some(([dx, dy, { width, depth }]) => {
			const [middle, base] = onMap(lot.x + dx, lot.y + dy);
			// Half the width of the hall's diamond on the map, with 1.5 steps to spare: a hall of
			// 7.6 by 4.4 reaches 6 + 1.5 = 7.5 steps to either side.
			const reach = ((width + depth) / 2 + 1.5) * CITY_UNIT;
			const aside = Math.abs(u - middle);
			// The thing itself is taken to spread 0.3 of its size to each side.
			if (aside > reach + size * 0.3) return false;
			// The diamond's front edge is lowest below the middle and rises half a pixel for each
			// pixel aside; beyond the reach it stays at the base.
			const lowerEdge = base + Math.max(0, reach - aside) / 2;
			// True if the foot is in front of the hall and the top still above that edge. A thing
			// of size 60 right below the middle needs its foot 54 pixels under the edge to pass.
			// What stands farther back may stay, for the picture rightly covers it.
			return v > base - 8 && v - size * 0.9 < lowerEdge;
		}),
	);
}

/** Written with a font where it has more strokes: in the traditional-Chinese edition. */
const HAN = "汉";
/**
 * Spelled as an escape, so exchanging the character in the source text changes HAN alone; the two
 * then differ and the flag is written with a font.
 */
const SIMPLE_HAN = "\u6c49";
/** Its strokes, within one unit. */
const HAN_STROKES = [
	"0.1,0.16 0.24,0.3",
	"0.03,0.44 0.17,0.56",
	"0.06,0.94 0.18,0.84 0.3,0.62",
	"0.4,0.24 0.86,0.22 0.72,0.62 0.36,0.96",
	"0.48,0.36 0.66,0.7 1,0.94",
] as const;

/** Written stroke by stroke: a font would cost the city's first picture half a second. */
function drawHanFlag(pen: Pen, [x, y]: Point) {
	const height = 50;
	const size = height * 0.33;
	const colour = "#fff6df";
	drawFlag(pen, x, y, height, cloth.cinnabar);
	pen.save();
	// The upper left corner of the character: 5 pixels right of the flag's foot and 44 above it.
	pen.translate(x + height * 0.1, y - height * 0.88);
	if (HAN === SIMPLE_HAN) {
		// Strokes and their widths are given within one unit, so this scale makes the character
		// 16.5 pixels large.
		pen.scale(size, size);
		for (const line of HAN_STROKES)
			stroke(pen, points(line), [0.13, 0.15, 0.08], colour, 5);
	} else write(pen, HAN, size / 2, size / 2, { size, colour, align: "center" });
	pen.restore();
}

/** What stands and walks on the city's ground. */
export class CityScenery {
	private readonly land: Land;
	/**
	 * Never emptied: a second call of draw on the same object would collect and paint everything
	 * twice.
	 */
	private readonly things: { depth: number; draw: () => void }[] = [];

	/**
	 * isFree gets a point in pixels of the map, not in steps, and is asked for townsfolk only.
	 */
	constructor(
		private readonly pen: Pen,
		private readonly season: Season,
		private readonly isFree = (_place: Point) => true,
	) {
		this.land = land[season];
	}

	draw() {
		this.plant();
		this.build();
		this.populate();
		// The sort is stable, so things of equal depth keep the order in which they were added.
		this.things.sort((a, b) => a.depth - b.depth);
		for (const { draw } of this.things) draw();
	}

	/** Things farther back are drawn first. */
	private add(x: number, y: number, draw: (at: Point) => void, nearer = 0) {
		// nearer shifts a thing in the order without moving it. The bridge at 33.4, 19.7 gets 5.5
		// more, 58.6 in all, and so is painted after the gate at 53.1.
		this.things.push({
			depth: x + y + nearer,
			draw: () => draw(onMap(x, y)),
		});
	}

	private put(x: number, y: number, thing: Thing, mirrored = false) {
		this.add(x, y, (at) => putThing(this.pen, at, thing, CITY_UNIT, mirrored));
	}

	private tree(x: number, y: number, kind: Tree, size = 60) {
		// Such trees are dropped without a replacement, so a grove may have fewer trees than its
		// count.
		if (onMap(x, y)[1] < 250 || behindPicture(x, y, size)) return;
		this.add(x, y, ([u, v]) =>
			drawTree(this.pen, u, v, size, kind, this.season, `${x} ${y}`),
		);
	}

	private grove(area: Area, count: number, kinds: readonly [Tree, ...Tree[]]) {
		const [x0, y0, x1, y1] = area;
		// The area is part of the text that seeds the dice: changing a corner changes the seed as
		// well as the range.
		const dice = new Dice(`grove ${area}`);
		// Each tree takes its throws in the order place, kind, size, even if it is dropped
		// afterwards; another order would deal the throws out differently.
		for (let i = 0; i < count; i++)
			this.tree(
				dice.between(x0, x1),
				dice.between(y0, y1),
				dice.pick(kinds),
				dice.between(54, 82),
			);
	}

	private plant() {
		// Where the size is missing it is undefined, and tree falls back to 60.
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
		// A kind named twice is picked twice as often: here two blossoms to one round tree.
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
		// Pieces of 6 steps from -24 to 66; the one from 18 to 24 is left out for the gate, whose
		// middle is at 21.
		for (let y = -24; y < 66; y += 6)
			if (y !== 18)
				this.add(
					32,
					y + 3,
					() => {
						// The piece is painted from its end at y, while its depth is taken from
						// its middle, y + 3; hence the point handed over by add is not used.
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
		// Without "as const" each entry is a list of strings or numbers mixed, so Number and
		// String are there to settle the types.
		[
			[21.7, 28.4, "#c0452f"],
			[23.9, 28.8, "#2f6f8f"],
			[26.2, 28.8, "#c99a3c"],
			[28.5, 28.8, "#3c7f66"],
		].forEach(([x, y, colour]) => {
			this.put(Number(x), Number(y), stall(String(colour)));
		});
		for (const x of [22.6, 25.2, 27.8]) this.put(x, 2.4, tent);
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
		// Nine seams part the depth of 6.4 into ten planks of 0.64. They lie at 0.32, the top of
		// the block: 0.1 + 0.22.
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
				// Three rows of three, 1.9 steps apart: on the first ground i = 5 is column 2, row
				// 1, and stands at 17, 38.9.
				const [x, y] = [
					x0 + 1.4 + (i % 3) * 1.9,
					y0 + 1.4 + Math.floor(i / 3) * 1.9,
				];
				if (behindPicture(x, y, 34)) continue;
				// Gives 0, 0.5 and 0.25 across a row and the same in the next, so each file of
				// soldiers is in step with itself but not with its neighbours.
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
			// About half walk on one of three streets along x, the others on one of two along y.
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
			// Asked only after all throws for this person are made, so leaving one out does not
			// change those who follow. 46 is therefore the most, not the exact number.
			if (behindPicture(x, y, 30) || !this.isFree(onMap(x, y))) continue;
			this.add(x, y, (at) => {
				pen.save();
				pen.translate(...at);
				pen.scale(0.3, 0.3);
				drawTownsman(pen, who, heading, time);
				pen.restore();
			});
		}
	}
}

/*
 * Turns a picture's path into a small drawing of a place. The file name chooses a recipe and a
 * dye, and the recipe's coordinates, given in ground steps, go through `flat` to become points on
 * the picture. Ground and fields are painted at once, while buildings, trees, hills and the like
 * are first gathered with a depth, sorted, and then drawn from back to front. A cave mouth and a
 * foreground object come last, over everything else. The origin is the middle of the place
 * throughout, so `miniature` has to move the pen there before drawing.
 */
import { drawFlag } from "../../army/flag";
import type { Dye } from "../../army/troop";
import {
	Dice,
	fade,
	filled,
	inked,
	mix,
	outward,
	type Pen,
	type Point,
	picture,
	trace,
	traceCircle,
	traceOval,
} from "../../brush";
import { lightUp } from "../../kit/shapes";
import type { Painter } from "../../painters";
import { cloth, countryDyes } from "../../palette";
import { drawThing } from "../../treasures/treasure";
import { trimmed } from "../../trimmed";
import { fileOf } from "../../words";
import { drawHall } from "../buildings/hall";
import { parallel } from "../buildings/projection";
import { drawGate, drawWall } from "../buildings/ramparts";
import { lantern, putThing, tent } from "../buildings/streetThings";
import { drawBoat } from "../nature/boat";
import { drawMountain } from "../nature/mountain";
import { land, type Season } from "../nature/seasons";
import { drawTree } from "../nature/trees";
import { cityGrowth, type Miniature, miniatures } from "./miniatures";

const UNIT = 9;
const at = parallel(UNIT);
const flat = (x: number, y: number): Point => at(x, y, 0);

/**
 * What the drawing steps share for one picture, so that pen, season and flag colour travel
 * together.
 */
interface Sheet {
	readonly pen: Pen;
	readonly season: Season;
	readonly dye: Dye;
}

/** Half the side of ground without a wall. */
const REACH = 4.2;
const SHORE = "#d8c48c";
/** Earth as landscapes show it in the evening. */
const DUSK = "#be8857";
/**
 * Measured in ground steps and multiplied by the gate's own unit when drawn, so yard and gate keep
 * the same proportions.
 */
const [GATE_WIDTH, GATE_DEPTH] = [3.6, 1.5];
/** So much larger is a gate without a wall. */
const LONE_GATE = 1.6;

/** Trodden ground that passes into the land around it; roads and rivers of that land show through. */
function drawClearing(pen: Pen, colour: string, reach: number) {
	pen.save();
	// Halving the height turns the circle and its gradient into one flat ellipse, so the fade
	// follows the rim all round. For the default reach the caller passes 75.6: even colour to
	// about 45, gone at 75.6.
	pen.scale(1, 0.5);
	traceCircle(pen, 0, 0, reach);
	filled(
		pen,
		outward(pen, 0, 0, reach, [
			[0, fade(colour, 0.5)],
			[0.6, fade(colour, 0.5)],
			[0.8, fade(colour, 0.18)],
			[1, fade(colour, 0)],
		]),
	);
	pen.restore();
}

/** Trodden ground within a wall, or below a gate, and along its foot; what the land around it bears stays clear. */
function drawYard(pen: Pen, colour: string, half: number, depth = half) {
	// Largest first: each smaller rectangle covers the one before, and the last is opaque. Where
	// the outer two overlap, the opacity is 1 - 0.7 * 0.6 = 0.58, which makes a soft step at the
	// edge.
	for (const [more, share] of [
		[0.5, 0.3],
		[0.3, 0.4],
		[0, 1],
	] as const) {
		const [x, y] = [half + more, depth + more];
		trace(pen, [flat(-x, -y), flat(x, -y), flat(x, y), flat(-x, y)]);
		filled(pen, fade(colour, share));
	}
}

/** Half the width of the ground, in steps of its reach. */
const OPEN = 1.52;

/** Where a hill so wide stands with its whole foot on the ground, as near to `x` as it can. */
function inland(
	{ reach = REACH }: Miniature,
	x: number,
	y: number,
	width: number,
) {
	// The ground is an ellipse half as high as wide, so at height `y` its half width is
	// sqrt(radius² - (2y)²). With the default reach the radius is about 57.5; at y 20 that leaves
	// 41.3, and a hill 72 wide may move 5.3 either way. The inner maximum keeps the root real for
	// a foot beyond the ellipse, and a hill too wide for its place ends at x 0.
	const radius = reach * UNIT * OPEN;
	const shore = Math.sqrt(Math.max(0, radius ** 2 - (2 * y) ** 2));
	const room = Math.max(0, shore - width / 2);
	return Math.min(room, Math.max(-room, x));
}

function drawGround(
	{ pen, season }: Sheet,
	{ ground, wall, hills, reach = REACH, boats }: Miniature,
) {
	if (!ground) return;
	const { grass, road, water, snow } = land[season];
	const colour = {
		grass: mix(grass, "#4f7f45", 0.15),
		sand: "#dcc07f",
		stone: mix(road, "#b6a98a", 0.3),
		earth: snow ? road : "#cdb587",
		dusk: DUSK,
		water: water[0],
	}[ground];
	if (wall) {
		drawYard(pen, colour, wall);
		return;
	}
	// A wall of 0 means a gate alone, and its yard is just 2.88 by 1.2 steps to each side of the
	// middle. Hills need the broad clearing instead, and an empty list of hills counts as having
	// them.
	if (wall === 0 && !hills) {
		drawYard(
			pen,
			colour,
			(LONE_GATE * GATE_WIDTH) / 2,
			(LONE_GATE * GATE_DEPTH) / 2,
		);
		return;
	}
	const half = reach * UNIT;
	if (ground !== "water") {
		drawClearing(pen, colour, half * 2);
		return;
	}
	// The last of the 41 points falls on the first and closes the ring. Five gentle bulges move
	// the rim between 1.44 and 1.6 times `half`, around the mean OPEN that `inland` reckons with.
	const rim = Array.from({ length: 41 }, (_, i): Point => {
		const angle = (i / 40) * Math.PI * 2;
		const reach = half * (OPEN + 0.08 * Math.sin(angle * 5));
		return [Math.cos(angle) * reach, (Math.sin(angle) * reach) / 2];
	});
	// Sand goes down first and reaches twice `half`, past the water's widest bulge, so a strip of
	// beach stays visible around it.
	drawClearing(pen, SHORE, half * 2);
	trace(pen, rim);
	inked(pen, colour, 1.6, "#f4efdc");
	// Boats need open water in front of the island.
	if (boats) traceOval(pen, 0, -9, half * 0.9, half * 0.3);
	else traceOval(pen, 0, 2, half * 0.95, half * 0.5);
	inked(pen, mix(grass, "#4f7f45", 0.15), 1.1, "#f4efdc");
}

function drawFields({ pen, season }: Sheet) {
	const { field } = land[season];
	for (let i = 0; i < 4; i++) {
		// Two columns start at x -1.4 and 1, two rows at y -0.4 and 1.6. Plots of 2.1 by 1.7 thus
		// leave a path of 0.3 between them.
		const [x, y] = [-1.4 + (i % 2) * 2.4, -0.4 + Math.floor(i / 2) * 2];
		trace(pen, [
			flat(x, y),
			flat(x + 2.1, y),
			flat(x + 2.1, y + 1.7),
			flat(x, y + 1.7),
		]);
		// `i % 3` is 0 for the first and last plot, so the two on one diagonal take the riper
		// yellow.
		inked(pen, i % 3 ? field : mix(field, "#e3c25c", 0.5), 1, "#9c8450");
		pen.lineWidth = 0.8;
		pen.strokeStyle = fade("#3f6a3a", 0.5);
		for (let row = 0.35; row < 1.7; row += 0.4) {
			trace(pen, [flat(x, y + row), flat(x + 2.1, y + row)], false);
			pen.stroke();
		}
	}
}

/** Draws a place with its middle at 0, 0. */
function drawMiniature(sheet: Sheet, model: Miniature) {
	const { pen, season, dye } = sheet;
	const { snow } = land[season];
	const things: { depth: number; draw: () => void }[] = [];
	// Queues a drawing for each entry, and nothing for an absent list. Depth is x + y, since both
	// axes run towards the viewer; entries of equal depth keep the order in which they were added.
	const add = <T extends readonly [number, number, ...unknown[]]>(
		list: readonly T[] | undefined,
		draw: (at: Point, thing: T) => void,
	) => {
		for (const thing of list ?? [])
			things.push({
				depth: thing[0] + thing[1],
				draw: () => draw(flat(thing[0], thing[1]), thing),
			});
	};
	drawGround(sheet, model);
	if (model.fields) drawFields(sheet);
	add(model.halls, ([x, y], [, , shape]) =>
		drawHall(pen, x, y, shape, { unit: UNIT, snow, shadow: !model.wall }),
	);
	add(model.trees, ([x, y], [, , kind]) =>
		drawTree(pen, x, y, UNIT * 3.4, kind, season, `${x} ${y}`),
	);
	const [peak, slope, foot] = land[season].mountains;
	const colours = [peak, slope, model.ground === "dusk" ? DUSK : foot] as const;
	add(model.hills, ([x, y], [, , steps]) => {
		// The foot sits 8 below the spot, and `inland` may then shift the hill sideways. Its depth
		// still comes from the recipe's coordinates, not from where it ends up.
		const [width, foot] = [steps * UNIT, y + 8];
		const middle = inland(model, x, foot, width);
		drawMountain(pen, middle, foot, width, width * 0.72, x, {
			peaks: 3,
			snow,
			colours,
			fadesFrom: 0.56,
		});
	});
	add(model.tents, (spot) => putThing(pen, spot, tent, UNIT * 1.1));
	add(model.flags, ([x, y]) => drawFlag(pen, x, y, 34, dye));
	add(model.boats, ([x, y]) => drawBoat(pen, x, y, { size: 0.26 }));
	add(model.lanterns, (spot) => putThing(pen, spot, lantern, UNIT * 1.2));
	// Compared with undefined because 0 is a real value here: it asks for the lone gate.
	if (model.wall !== undefined) things.push(...wallAround(sheet, model.wall));
	things.sort((a, b) => a.depth - b.depth);
	for (const { draw } of things) draw();
	if (model.cave) drawCave(pen);
	if (model.thing) {
		const [x, y] = flat(1.8, 2.8);
		drawThing(pen, model.thing, x, y - 15, 30);
	}
}

/** Four runs of wall with a gate on the left front; without room for them, the gate alone. */
function wallAround({ pen, season }: Sheet, half: number) {
	const { snow } = land[season];
	// Returns a function, so the gate is drawn in its turn after sorting and not when the list is
	// built.
	const gate = (x: number, y: number, size: number) => () => {
		const [u, v] = flat(x, y);
		drawGate(pen, u, v, UNIT * size, {
			width: GATE_WIDTH,
			depth: GATE_DEPTH,
			height: 1.9,
			snow,
		});
	};
	if (!half) return [{ depth: 0, draw: gate(0, 0, LONE_GATE) }];
	// A long wall has no single x + y that suits it, so its depth is given by hand.
	const run = (
		x: number,
		y: number,
		along: "x" | "y",
		length: number,
		depth: number,
	) => ({
		depth,
		draw: () => {
			const [u, v] = flat(x, y);
			drawWall(pen, u, v, UNIT, {
				length,
				along,
				thickness: 0.6,
				height: 1.2,
				snow,
			});
		},
	});
	// For `half` 4.2 the depths are -8.4, -6.72, 4.2, 4.3 and 4.4: back walls, then the buildings,
	// then front walls and gate. A thing inside whose x + y exceeds `half` would be painted over a
	// front wall. The 0.6 taken off is the wall's thickness, which keeps the outer faces at
	// `half`.
	return [
		run(-half, -half, "x", half * 2, -half * 2),
		run(-half, -half, "y", half * 2, -half * 1.6),
		run(half - 0.6, -half, "y", half * 2, half),
		run(-half, half - 0.6, "x", half * 2, half + 0.1),
		{ depth: half + 0.2, draw: gate(0, half - 0.3, 0.8) },
	];
}

function drawCave(pen: Pen) {
	pen.beginPath();
	pen.moveTo(-11, 16);
	pen.quadraticCurveTo(-12, -6, 0, -8);
	pen.quadraticCurveTo(12, -6, 11, 16);
	pen.closePath();
	inked(pen, "#2a1813", 2.2, "#8f7a58");
	pen.lineWidth = 3;
	pen.strokeStyle = "#8a5a32";
	pen.strokeRect(-9, -1, 18, 17);
}

/** By country. */
const roofs = ["grey", "green", "gold", "blue"] as const;

/**
 * Names such as "qycc_2_4" give country and stage: gold roofs and the fourth stage, as stages
 * count from 1 but roofs from 0. A number out of range falls back to grey roofs, the first stage
 * or ochre. Other names take the first matching entry of `miniatures`; failing that, dice seeded
 * with the name pick a stage with grey roofs.
 */
function recipeOf(name: string): { recipe: Miniature; dye: Dye } {
	const [, country, look] = name.match(/^qycc_(\d)_(\d)/) ?? [];
	const growth = cityGrowth(roofs[Number(country)] ?? roofs[0]);
	if (look)
		return {
			recipe: growth[Number(look) - 1] ?? growth[0],
			dye: countryDyes[Number(country)] ?? cloth.ochre,
		};
	const known = miniatures.find(([word]) => word.test(name))?.[1];
	return {
		recipe: known ?? new Dice(name).pick(growth),
		dye: cloth.cinnabar,
	};
}

/** A place on a map, by the words of its name; in "…_2" it shines, for it is pressed. */
export const miniature: Painter = (path, scale) => {
	const name = fileOf(path);
	const { recipe, dye } = recipeOf(name);
	// The ending alone is not enough, because city names can end in "_2" as well; the folder
	// decides.
	const pressed = path.includes("/areaicon/") && /_2$/.test(name);
	return trimmed(
		picture(300, 260, scale, (pen) => {
			pen.translate(150, 160);
			drawMiniature({ pen, season: recipe.season ?? "summer", dye }, recipe);
			// The pen is already shifted by 150 and 160, so the light starts at the negative of
			// both to cover the whole picture.
			if (pressed) lightUp(pen, -150, -160, 300, 260);
		}),
	);
};

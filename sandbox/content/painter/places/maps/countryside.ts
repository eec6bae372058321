/*
 * Paints a wide piece of country at 0.75 of the asked scale. The base landscape lays down sky,
 * ground and horizon; drawLife then adds roads, fields where there is grass, and trees, people,
 * buildings and a cart in the order of their y. drawLight tints what is already painted, so it has
 * to come last. The landscape takes its rolls from dice made with the path, the fields from dice
 * of their own.
 */
import { drawTownsman, type Townsman } from "../../army/townsfolk";
import {
	Dice,
	fade,
	inked,
	mix,
	type Point,
	picture,
	stroke,
	trace,
} from "../../brush";
import type { Painter } from "../../painters";
import { cloth } from "../../palette";
import { drawHall } from "../buildings/hall";
import { parallel } from "../buildings/projection";
import { cart, putThing, tent } from "../buildings/streetThings";
import { land } from "../nature/seasons";
import { drawTree, type Tree } from "../nature/trees";
import { type Frame, Landscape, sceneOf } from "./landscape";

const FRAME: Frame = { width: 1334, height: 750, horizon: 290, landmark: 1 };
/** Windows show it smaller than a battlefield. */
const SHARE = 0.75;
/**
 * Shared by the fields and the farmhouses, so that both keep the same proportions when it changes.
 */
const UNIT = 15;
const at = parallel(UNIT);

/** Where fields lie, in steps of the ground: place, width and depth. */
const FIELDS: readonly (readonly [
	x: number,
	y: number,
	width: number,
	depth: number,
])[] = [
	[360, 352, 6, 4],
	[290, 386, 6, 4],
	[216, 422, 6, 4],
	[980, 352, 4, 6],
	[1050, 386, 4, 6],
	[1124, 422, 4, 6],
	[276, 574, 7, 5],
	[1064, 580, 5, 7],
	[110, 520, 5, 4],
	[1236, 520, 4, 5],
];

/** On the roads, clear of the widest city that windows set in the middle. */
const PEOPLE: readonly (readonly [x: number, y: number, who: Townsman])[] = [
	[196, 592, { robe: cloth.ochre, head: "straw", load: "baskets" }],
	[360, 500, { robe: cloth.azure, head: "scarf" }],
	[1120, 584, { robe: cloth.teal, head: "bun", load: "basket" }],
	[978, 478, { robe: cloth.ink, head: "straw", load: "pack" }],
];

/**
 * The place in this list also decides the kind: entries 0, 3, 6 and 9 become pines, so a tree put
 * in between shifts the kinds of those after it.
 */
const TREES: readonly (readonly [x: number, y: number, size: number])[] = [
	[392, 352, 62],
	[470, 340, 52],
	[878, 342, 54],
	[950, 350, 66],
	[196, 470, 84],
	[1156, 474, 84],
	[356, 664, 96],
	[404, 690, 80],
	[984, 672, 92],
	[66, 600, 120],
	[1276, 606, 120],
];

const FARMS: readonly Point[] = [
	[296, 500],
	[1056, 500],
];
/** Narrow windows show none of them: a tent that is cut off looks like a mere triangle. */
const TENTS: readonly Point[] = [
	[216, 524],
	[1118, 524],
];

/** A wide view with farms to both sides and room for a city in its middle. */
class Countryside extends Landscape {
	drawLife(dice: Dice) {
		const { pen, scene, season } = this;
		// Other grounds get no fields, and tents in place of the farmhouses.
		const isFertile = scene.ground === "grass";
		this.drawRoads();
		if (isFertile) for (const field of FIELDS) this.drawField(field, dice);
		const kind: Tree = season === "spring" ? "blossom" : "round";
		// Things of different kinds share one list of y and draw, so that a person can stand
		// behind a tree and in front of a house.
		const standing = [
			...TREES.map(([x, y, size], i) => ({
				y,
				draw: () => drawTree(pen, x, y, size, i % 3 ? kind : "pine", season, x),
			})),
			...PEOPLE.map(([x, y, who], i) => ({
				y,
				draw: () => {
					// The pen moves to the place first and shrinks afterwards; the other way
					// round, x and y would shrink too. restore keeps this from the things drawn
					// next.
					pen.save();
					pen.translate(x, y);
					pen.scale(0.52, 0.52);
					drawTownsman(pen, who, i % 2 ? "left" : "right");
					pen.restore();
				},
			})),
			...(isFertile ? FARMS : TENTS).map(([x, y]) => ({
				y,
				draw: () =>
					isFertile
						? drawHall(
								pen,
								x,
								y,
								{
									width: 3.4,
									depth: 2.4,
									platform: 0.2,
									steps: false,
									tiles: "straw",
								},
								{ unit: UNIT },
							)
						: putThing(pen, [x, y], tent, 32),
			})),
			{ y: 666, draw: () => putThing(pen, [916, 670], cart, 30) },
		];
		// A smaller y is farther away and is painted first, so nearer things cover it.
		for (const { draw } of standing.sort((a, b) => a.y - b.y)) draw();
	}

	/** One leads from the middle to the viewer, one to each side. */
	private drawRoads() {
		const { pen, season } = this;
		const { road } = land[season];
		const ways: readonly (readonly Point[])[] = [
			[
				[640, 480],
				[600, 620],
				[690, 770],
			],
			[
				[640, 520],
				[380, 540],
				[-40, 650],
			],
			[
				[630, 514],
				[960, 530],
				[1380, 640],
			],
		];
		// Both passes go over the three roads: first the edges, 10 wider, then the surface. With
		// one road finished at a time, the edge of the next would cut across the surface where
		// they meet.
		for (const [wider, colour] of [
			[10, fade("#8f7a4a", 0.45)],
			[0, mix(road, "#f3e4c0", 0.3)],
		] as const)
			for (const way of ways)
				stroke(pen, way, [22 + wider, 34 + wider, 56 + wider], colour, 14);
	}

	private drawField(
		[x, y, width, depth]: readonly [number, number, number, number],
		dice: Dice,
	) {
		const { pen, season } = this;
		const { field } = land[season];
		// Takes steps of the ground, counted from the field's own corner, and gives a point on the
		// canvas.
		const corner = (u: number, v: number): Point => {
			const [right, up] = at(u, v, 0);
			return [x + right, y + up];
		};
		// One roll for a field, so the order of FIELDS decides which field gets which colour.
		const crop = dice.pick([
			field,
			mix(field, "#e3c25c", 0.55),
			mix(field, "#4f7a48", 0.3),
		]);
		trace(pen, [
			corner(0, 0),
			corner(width, 0),
			corner(width, depth),
			corner(0, depth),
		]);
		inked(pen, crop, 1.6, "#9c8450");
		// Furrows lie half a step apart and leave out both edges: a depth of 4 gives seven, from
		// 0.5 to 3.5. They also end 0.15 short of the sides, inside the outline.
		for (let row = 0.5; row < depth; row += 0.5)
			stroke(
				pen,
				[corner(0.15, row), corner(width / 2, row), corner(width - 0.15, row)],
				[1.6, 2.4, 1.6],
				fade(mix(crop, "#3b4a20", 0.5), 0.55),
				3,
			);
	}
}

/** The land round a city, by the same digits as battlefields: "land221". */
export const countryside: Painter = (path, scale) =>
	picture(FRAME.width, FRAME.height, SHARE * scale, (pen) => {
		// sceneOf rolls first and the landscape goes on with the same dice, so an extra roll in
		// between would change what follows.
		const dice = new Dice(path);
		const view = new Countryside(pen, dice, sceneOf(path, dice), FRAME);
		view.draw();
		view.drawLife(new Dice(`${path}farms`));
		view.drawLight();
	});

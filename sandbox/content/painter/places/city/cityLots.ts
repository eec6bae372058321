/*
 * Lays out the buildings of the main city as plain data, keyed by picture name: a sign, a place on
 * the grid, and one or more halls around that place. cityPictures looks lots up by name to paint a
 * building, its portrait and its shadow; cityScenery goes through all of them so that trees and
 * people keep clear of the pictures. Shapes that repeat start from a shared preset, and an entry
 * then adds to it or replaces parts of it.
 */
import type { Cloth } from "../../palette";
import type { HallShape } from "../buildings/hall";

/**
 * Here x and y are steps of the grid counted from the lot's own place, and may be negative: the
 * mansion stands at 4.6, 12, so its hall at -2.4, -3 has its middle at 2.2, 9.
 */
type Hall = readonly [x: number, y: number, shape: HallShape];

/** A building of the main city: where it stands on the grid of the map, and its halls around that place. */
export interface Lot {
	/** What its banner shows, and on which cloth. */
	readonly sign: readonly [glyph: string, cloth: Cloth];
	/**
	 * Also decides on which side of the city wall the lot lies: below CITY_WALL (31.6) cityShadow
	 * cuts the shadow off before the wall.
	 */
	readonly x: number;
	/**
	 * The sum x + y is the lot's depth, larger being nearer. A portrait shows only neighbours more
	 * than 3 behind: for the treasury (30) jz003 (24.4) is painted, the shop (40) is not.
	 */
	readonly y: number;
	/**
	 * The tuple type asks for at least one hall, so an empty list does not compile.
	 */
	readonly halls: readonly [Hall, ...Hall[]];
}

/**
 * Lacks width and depth, which each entry has to add. It is spread first, so later values win: the
 * first granary hall is 1.9 high, not 1.8.
 */
const barn = {
	height: 1.8,
	tiles: "straw",
	gable: 0,
	bays: 1,
	rise: 1.8,
	platform: 0.3,
	steps: false,
	wall: "#cfae7a",
} as const;

/**
 * Sets neither tiles nor wall; the second of the cottages leaves both to the painter of halls. The
 * hunting lodge writes its platform of 0.2 after the spread and so replaces 0.15.
 */
const cottage = {
	bays: 1,
	height: 1,
	platform: 0.15,
	steps: false,
} as const;

/**
 * Gives a height of 1.4 unless the shape brings its own, since the shape is spread last. It must
 * stand above the table, which calls it while the module loads.
 */
const hall = (shape: HallShape): HallShape => ({ height: 1.4, ...shape });

/**
 * By the name of its picture. The sample world's layout table counts on the size of
 * every picture: whoever changes a shape here has to change the table as well.
 */
export const cityLots: Readonly<Record<string, Lot>> = {
	jz003: {
		sign: ["hall", "cinnabar"],
		x: 14.2,
		y: 10.2,
		halls: [
			[
				0,
				0,
				{
					width: 7.6,
					depth: 4.4,
					height: 2,
					storeys: 2,
					tiles: "green",
					bays: 5,
					platform: 1.5,
					overhang: 1,
				},
			],
		],
	},
	treasury: {
		sign: ["ingot", "ochre"],
		x: 13,
		y: 17,
		halls: [
			[
				0,
				0,
				{
					width: 2.8,
					depth: 1.9,
					height: 1.3,
					tiles: "gold",
					bays: 1,
					platform: 0.6,
					wall: "#d8c08e",
				},
			],
		],
	},
	granary: {
		sign: ["grain", "ochre"],
		x: 5,
		y: 27,
		halls: [
			[-0.8, -1.6, { ...barn, width: 2.3, depth: 2.3, height: 1.9 }],
			[-1.9, 1.9, { ...barn, width: 2.2, depth: 2.2 }],
			[2.1, 1.2, { ...barn, width: 2.2, depth: 2.2 }],
		],
	},
	mint: {
		sign: ["coin", "ochre"],
		x: 45.4,
		y: 17,
		halls: [
			[
				0,
				0,
				{
					width: 3.2,
					depth: 2.2,
					height: 1.3,
					tiles: "gold",
					platform: 0.4,
					wall: "#cfae7a",
				},
			],
		],
	},
	navy_camp: {
		sign: ["sailboat", "azure"],
		x: 42.6,
		y: 0.8,
		halls: [[0, 0, hall({ width: 4, depth: 2.6, tiles: "blue" })]],
	},
	cargo_wharf: {
		sign: ["wooden-pier", "azure"],
		x: 42.8,
		y: 29,
		halls: [
			[
				0,
				0,
				{
					width: 2.6,
					depth: 3.4,
					height: 1.2,
					tiles: "blue",
					bays: 1,
					platform: 0.3,
				},
			],
		],
	},
	shop: {
		sign: ["cash", "ochre"],
		x: 23,
		y: 17,
		halls: [
			[
				0,
				0,
				{
					width: 3.4,
					depth: 2.1,
					height: 1.3,
					tiles: "gold",
					platform: 0.4,
					wall: "#eadbb8",
				},
			],
		],
	},
	field_hut: {
		sign: ["wheat", "malachite"],
		x: 52,
		y: 16.8,
		halls: [
			[
				0,
				0,
				{ ...cottage, width: 2.2, depth: 1.6, tiles: "straw", wall: "#d2b483" },
			],
		],
	},
	cottages: {
		sign: ["village", "malachite"],
		x: 6,
		y: 20.4,
		halls: [
			[
				-1.5,
				-1.2,
				{ ...cottage, width: 2.6, depth: 1.8, tiles: "straw", wall: "#d2b483" },
			],
			[1.4, 1.4, { ...cottage, width: 2.8, depth: 1.8 }],
		],
	},
	hunting_lodge: {
		sign: ["forest", "malachite"],
		x: 54,
		y: 11.4,
		halls: [
			[
				0,
				0,
				{
					...cottage,
					width: 2.2,
					depth: 1.6,
					tiles: "straw",
					platform: 0.2,
					wall: "#b98a55",
				},
			],
		],
	},
	muster_stage: {
		sign: ["drum", "cinnabar"],
		x: 15,
		y: 34,
		halls: [
			[
				0,
				0,
				{
					width: 3.4,
					depth: 2.2,
					height: 1.1,
					tiles: "green",
					bays: 1,
					platform: 1.2,
				},
			],
		],
	},
	harbour: {
		sign: ["anchor", "azure"],
		x: 46.2,
		y: 9,
		halls: [[0, 0, hall({ width: 5, depth: 3.2, tiles: "blue", storeys: 2 })]],
	},
	market: {
		sign: ["cash", "cinnabar"],
		x: 26.3,
		y: 25,
		halls: [[0, 0, { width: 4.4, depth: 3, tiles: "gold", wall: "#eadbb8" }]],
	},
	war_office: {
		sign: ["stamper", "plum"],
		x: 9.6,
		y: 36.4,
		halls: [[0, 0, hall({ width: 4.2, depth: 2.8 })]],
	},
	council_hall: {
		sign: ["conversation", "malachite"],
		x: 24.6,
		y: 41.6,
		halls: [[0, 0, hall({ width: 3.8, depth: 2.6, tiles: "green" })]],
	},
	workshop: {
		sign: ["anvil", "ink"],
		x: 15,
		y: 24.4,
		halls: [
			[
				0,
				0,
				hall({ width: 4.8, depth: 3, columns: "#7a3a26", wall: "#d8c08e" }),
			],
		],
	},
	barracks: {
		sign: ["barracks-tent", "cinnabar"],
		x: 27.6,
		y: 35.4,
		halls: [
			[
				0,
				0,
				hall({ width: 4, depth: 2.8, columns: "#54636a", wall: "#d2b98c" }),
			],
		],
	},
	drill_ground: {
		sign: ["archery-target", "cinnabar"],
		x: 25.6,
		y: 49.4,
		halls: [[0, 0, { width: 3.6, depth: 2, height: 1.1, platform: 0.5 }]],
	},
	trial_tower: {
		sign: ["pagoda", "plum"],
		x: 4.6,
		y: 39,
		halls: [
			[
				0,
				0,
				hall({
					width: 2.8,
					depth: 2.8,
					storeys: 5,
					tiles: "green",
					gable: 0,
					bays: 1,
					taper: 0.88,
					rise: 2,
					platform: 0.9,
				}),
			],
		],
	},
	mansion: {
		sign: ["open-gate", "plum"],
		x: 4.6,
		y: 12,
		halls: [
			[
				-2.4,
				-3,
				{ width: 2.6, depth: 2, height: 1, steps: false, platform: 0.2 },
			],
			[0, 0, hall({ width: 4.6, depth: 3 })],
		],
	},
	arena: {
		sign: ["crossed-swords", "cinnabar"],
		x: 14.6,
		y: 50,
		halls: [
			[
				0,
				0,
				hall({
					width: 4.4,
					depth: 2.8,
					tiles: "blue",
					platform: 0.9,
					storeys: 2,
				}),
			],
		],
	},
	tavern: {
		sign: ["covered-jar", "cinnabar"],
		x: 26.6,
		y: 11,
		halls: [
			[0, 0, { width: 4.2, depth: 3, height: 1.35, tiles: "blue", storeys: 2 }],
		],
	},
};

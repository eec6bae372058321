/*
 * Lists the buildings of the main city as plain data: under each picture name a place on the grid
 * and the halls around it, without signs. drawLot in the cityBuilding beside it takes one lot and
 * paints its halls from back to front around the point 0, 0; the lot's own place is left to the
 * caller, who can turn it into pixels with onMap. Shared presets supply what several shapes have
 * in common, and the entries add their own measures.
 */
import type { HallShape } from "./hall";

/** A building of the main city: where it stands on the grid of the map, and its halls around that place. */
export interface Lot {
	/**
	 * A step along x leads right and down on the map, and the value may be negative: the cottages
	 * at -10, 32 lie at 124.5, 318 in pixels.
	 */
	readonly x: number;
	/**
	 * A step along y leads left and down, by the same 20 and 10 pixels as a step along x leads
	 * right and down.
	 */
	readonly y: number;
	/**
	 * Offsets in steps from the lot's place. Their order here does not matter to drawLot, which
	 * sorts a copy by x + y: the granary's halls come out as -2.4, 0 and 3.3. An empty list is
	 * allowed and paints nothing.
	 */
	readonly halls: readonly (readonly [
		x: number,
		y: number,
		shape: HallShape,
	])[];
}

/**
 * Width and depth are missing on purpose of the type: each entry has to give them after the
 * spread. There a repeated key wins, as with the granary's first hall and its height of 1.9.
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
 * Low and without steps. An entry that needs another value writes it behind the spread, as the
 * hunting lodge does with its platform of 0.2.
 */
const cottage = {
	bays: 1,
	height: 1,
	platform: 0.15,
	steps: false,
} as const;

/**
 * Only fills in the height: a shape of 4 by 2.6 comes back 1.4 high, and one with its own height
 * would keep it. The result is a new object.
 */
const hall = (shape: HallShape): HallShape => ({ height: 1.4, ...shape });

/**
 * By the name of its picture. The sample world's layout table counts on the size of
 * every picture: whoever changes a shape here has to change the table as well.
 */
export const cityLots: Readonly<Record<string, Lot>> = {
	jz003: {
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
		x: 5,
		y: 27,
		halls: [
			[-0.8, -1.6, { ...barn, width: 2.3, depth: 2.3, height: 1.9 }],
			[-1.9, 1.9, { ...barn, width: 2.2, depth: 2.2 }],
			[2.1, 1.2, { ...barn, width: 2.2, depth: 2.2 }],
		],
	},
	mint: {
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
		x: 44,
		y: -2.2,
		halls: [[0, 0, hall({ width: 4, depth: 2.6, tiles: "blue" })]],
	},
	cargo_wharf: {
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
		x: 51.4,
		y: 26,
		halls: [
			[
				0,
				0,
				{ ...cottage, width: 2.2, depth: 1.6, tiles: "straw", wall: "#d2b483" },
			],
		],
	},
	cottages: {
		x: -10,
		y: 32,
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
		x: 52.2,
		y: 4.6,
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
		x: 46.2,
		y: 9,
		halls: [[0, 0, hall({ width: 5, depth: 3.2, tiles: "blue", storeys: 2 })]],
	},
	market: {
		x: 26.3,
		y: 25,
		halls: [[0, 0, { width: 4.4, depth: 3, tiles: "gold", wall: "#eadbb8" }]],
	},
	war_office: {
		x: 25.6,
		y: 2.4,
		halls: [[0, 0, hall({ width: 4.2, depth: 2.8 })]],
	},
	council_hall: {
		x: 25.8,
		y: -4,
		halls: [[0, 0, hall({ width: 3.8, depth: 2.6, tiles: "green" })]],
	},
	workshop: {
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
		x: 25.6,
		y: 49.4,
		halls: [[0, 0, { width: 3.6, depth: 2, height: 1.1, platform: 0.5 }]],
	},
	trial_tower: {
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
		x: 26.6,
		y: 11,
		halls: [
			[0, 0, { width: 4.2, depth: 3, height: 1.35, tiles: "blue", storeys: 2 }],
		],
	},
};

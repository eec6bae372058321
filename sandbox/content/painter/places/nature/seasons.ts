/**
 * Keeps the colours of the landscape for each season. The list of names is the single source: the
 * type, the guard and the keys of the table follow from it, so a new name does not compile until
 * it has a full row.
 */
const seasons = ["spring", "summer", "autumn", "winter"] as const;
export type Season = (typeof seasons)[number];

/**
 * Narrows a loose string to a Season with which the table can be read; undefined and names spelt
 * in another case give false.
 */
export const isSeason = (name: string | undefined): name is Season =>
	seasons.some((season) => season === name);

export interface Land {
	/** Colour, shade and light of leaves. */
	readonly leaves: readonly [string, string, string];
	readonly blossom: string;
	readonly ground: string;
	readonly grass: string;
	readonly field: string;
	readonly road: string;
	readonly water: readonly [light: string, deep: string];
	readonly mist: string;
	/** Mountains from the top down. */
	readonly mountains: readonly [string, string, string];
	readonly sky: readonly [string, string, string];
	/**
	 * Pines, bamboo and round trees read this to switch to their snowy tones.
	 */
	readonly snow: boolean;
}

/**
 * The Record type demands every season and every field, so a lookup by Season needs no fallback.
 */
export const land: Readonly<Record<Season, Land>> = {
	spring: {
		leaves: ["#7fa85a", "#4f7f45", "#a9c977"],
		blossom: "#e9a3a0",
		ground: "#b9bf86",
		grass: "#93ab69",
		field: "#8fb257",
		road: "#dcc8a0",
		water: ["#79b0b4", "#4d8b95"],
		mist: "#efe3c2",
		mountains: ["#2f6f86", "#559784", "#b6bf8c"],
		sky: ["#d9c99f", "#ead9b2", "#e9dcb8"],
		snow: false,
	},
	summer: {
		leaves: ["#5b9150", "#336a40", "#86b565"],
		blossom: "#d94f3d",
		ground: "#a9b377",
		grass: "#7b9c59",
		field: "#6fa04b",
		road: "#d8c599",
		water: ["#6fb0b2", "#3f8491"],
		mist: "#ece6c6",
		mountains: ["#256a80", "#458c73", "#a4b67d"],
		sky: ["#c3cfae", "#e2debb", "#e9dfba"],
		snow: false,
	},
	autumn: {
		leaves: ["#cf8a3c", "#a5532b", "#e8b95a"],
		blossom: "#c8442c",
		ground: "#cbb079",
		grass: "#bb9c5a",
		field: "#dcb24e",
		road: "#e0cba2",
		water: ["#82aca8", "#4f828a"],
		mist: "#f0dfba",
		mountains: ["#4a6f78", "#7f8f6b", "#c9ab72"],
		sky: ["#dcbd8a", "#eed3a0", "#efdcb2"],
		snow: false,
	},
	winter: {
		leaves: ["#8fa39a", "#5f7b74", "#dfe8e4"],
		blossom: "#d9536a",
		ground: "#d6d6cb",
		grass: "#c4cbc3",
		field: "#dcdccf",
		road: "#e6e3d8",
		water: ["#b9cdd1", "#9db9c0"],
		mist: "#e9e8dc",
		mountains: ["#6f8d97", "#a3b8b8", "#dfe3dc"],
		sky: ["#c3ccca", "#dcdfd6", "#e6e3d4"],
		snow: true,
	},
};

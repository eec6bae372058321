/** Left, top, right, bottom. */
export type Sides = readonly [
	left: number,
	top: number,
	right: number,
	bottom: number,
];

/** A picture that carries no text and is stretched to the size of what it frames. */
export interface Frame {
	/** Where it is served, without extension; "@2x" behind it gives the double sharpness. */
	readonly path: string;
	/** Natural width and height of the framed box. */
	readonly size: readonly [width: number, height: number];
	/** How far shadows and rims reach beyond the box: the picture is that much larger on each side. */
	readonly bleed: Sides;
	/** Parts of the picture, bleed included, that keep their size when it is stretched; all 0: scale it as a whole. */
	readonly borders: Sides;
	/** How many times as large it is also shown: so many times the pixels its picture has. */
	readonly grows: number;
}

interface Row {
	readonly size: Frame["size"];
	/** Kept parts of the box on each side; one number serves all four. */
	readonly keep?: number | Sides;
	readonly bleed?: Sides;
	/** Only for what is scaled as a whole. */
	readonly grows?: number;
}

const all = (side: number): Sides => [side, side, side, side];

function frame(
	name: string,
	{ size, keep = 0, bleed = all(0), grows = 1 }: Row,
): Frame {
	const kept = typeof keep === "number" ? all(keep) : keep;
	const border = (i: 0 | 1 | 2 | 3) => (kept[i] ? kept[i] + bleed[i] : 0);
	return {
		path: `ui/common/${name}`,
		size,
		bleed,
		borders: [border(0), border(1), border(2), border(3)],
		grows,
	};
}

/** The dark edge below a button. */
const edge: Sides = [1, 1, 1, 5];
const button: Row = { size: [200, 60], keep: 16, bleed: edge };
const smallButton: Row = { size: [100, 40], keep: 13, bleed: edge };
const round: Row = { size: [46, 46], bleed: [2, 2, 2, 4], grows: 1.5 };
const cell: Row = { size: [84, 84], keep: 14 };
const medal: Row = { size: [80, 80], bleed: [2, 2, 2, 5], grows: 2 };
const rank: Row = { size: [44, 44], bleed: [6, 2, 6, 10] };
const fill: Row = { size: [60, 20], keep: [6, 4, 6, 4] };

const rows = {
	/** Lacquer behind a whole screen; so soft that a quarter of the size will do. */
	window_ground: { size: [334, 188] },
	head_bar: { size: [1334, 64] },
	/** The line on which tabs stand. */
	tab_line: { size: [1334, 3] },
	tab_open: { size: [116, 46], keep: 14, bleed: [1, 5, 1, 0] },
	tab_closed: { size: [116, 46], keep: 14, bleed: [1, 1, 1, 0] },

	/** Dims the screen behind a pop-up. */
	dim: { size: [8, 8] },
	popup: { size: [400, 300], keep: 66, bleed: [34, 24, 34, 44] },
	/** Leaves the top right corner to a close button. */
	popup_closable: { size: [400, 300], keep: 66, bleed: [34, 24, 34, 44] },
	/** Right of a pop-up's title; mirrored on its left. */
	title_ornament: { size: [140, 12], keep: [20, 0, 0, 0] },

	panel: { size: [240, 240], keep: 16, bleed: all(1) },
	/** Sunk into a panel: values, costs. */
	well: { size: [154, 84], keep: 12, bleed: all(1) },
	section_diamond: { size: [20, 20] },
	section_line: { size: [240, 2] },
	row: { size: [374, 70], keep: 12, bleed: all(1) },
	row_selected: { size: [374, 70], keep: 12, bleed: all(1) },
	/** Lies on a painting: lord, tasks, chat. */
	card: { size: [284, 62], keep: 14, bleed: all(1) },
	card_quiet: { size: [284, 62], keep: 14, bleed: all(1) },
	/** What somebody says, who stands at its left. */
	paper: { size: [120, 60], keep: [12, 32, 12, 12], bleed: [10, 1, 1, 3] },
	/** The same for the player, who stands at its right. */
	paper_own: { size: [120, 60], keep: [12, 32, 12, 12], bleed: [1, 1, 10, 3] },
	/** Gilt frame around a large picture. */
	picture_frame: { size: [312, 430], keep: 24, bleed: all(2) },

	/** Go on. */
	button_gilt: button,
	button_gilt_pressed: button,
	button_small_gilt: smallButton,
	button_small_gilt_pressed: smallButton,
	/** Another way. */
	button_patina: button,
	button_patina_pressed: button,
	button_small_patina: smallButton,
	button_small_patina_pressed: smallButton,
	/** Care: this takes something away. */
	button_cinnabar: button,
	button_cinnabar_pressed: button,
	button_small_cinnabar: smallButton,
	button_small_cinnabar_pressed: smallButton,
	/** Not now. */
	button_clay: button,
	button_clay_pressed: button,
	button_small_clay: smallButton,
	button_small_clay_pressed: smallButton,

	round: round,
	round_back: round,
	round_next: round,
	round_close: round,
	round_plus: round,
	round_minus: round,
	/** Unfolds a row of medals. */
	handle: { size: [24, 52], bleed: all(1) },

	cell_empty: cell,
	/** The ground behind an item, by quality. */
	cell_1: cell,
	cell_2: cell,
	cell_3: cell,
	cell_4: cell,
	cell_5: cell,
	cell_6: cell,
	cell_7: cell,
	cell_8: cell,
	/** Only the rim, to lie on a portrait. */
	cell_rim_1: cell,
	cell_rim_2: cell,
	cell_rim_3: cell,
	cell_rim_4: cell,
	cell_rim_5: cell,
	cell_rim_6: cell,
	cell_rim_7: cell,
	cell_rim_8: cell,
	/** These lie on a cell. */
	cell_selected: { size: [84, 84], keep: 14, bleed: all(8) },
	cell_locked: { size: [84, 84], grows: 1.5 },
	cell_taken: cell,

	bar_groove: { size: [120, 24], keep: 8, bleed: all(1) },
	/** Stretched to the filled length, not clipped: the pale edge stays at its end. */
	bar_gilt: fill,
	bar_green: fill,
	bar_cinnabar: fill,
	bar_blue: fill,
	bar_purple: fill,

	edit: { size: [208, 48], keep: 12, bleed: all(1) },
	edit_focus: { size: [208, 48], keep: 12, bleed: all(1) },
	check: { size: [32, 32], bleed: all(1) },
	check_on: { size: [32, 32], bleed: all(1) },
	radio: { size: [32, 32], bleed: all(1) },
	radio_on: { size: [32, 32], bleed: all(1) },
	switch: { size: [76, 36], bleed: all(1) },
	switch_on: { size: [76, 36], bleed: all(1) },
	/** A coin: the knob of sliders and switches. */
	knob: { size: [34, 34], bleed: [1, 1, 1, 3], grows: 1.5 },
	slider: { size: [120, 10], keep: [5, 0, 5, 0], bleed: all(1) },
	slider_fill: { size: [60, 6] },
	scroll_groove: { size: [8, 40], keep: [0, 4, 0, 4] },
	scroll_bar: { size: [8, 40], keep: [0, 4, 0, 4] },

	red_point: { size: [18, 18], bleed: all(1) },
	/** Grows with the number in it. */
	red_point_number: { size: [24, 24], keep: [12, 0, 12, 0], bleed: all(1) },
	chip: { size: [168, 40], keep: 12, bleed: all(1) },
	/** At the end of a chip whose resource can be had. */
	plus: { size: [26, 26] },
	tag_gilt: { size: [62, 26], keep: 8 },
	tag_patina: { size: [32, 26], keep: 8 },

	tooltip: { size: [260, 128], keep: 14, bleed: [17, 13, 17, 23] },
	/** Hangs below a tooltip and covers its line; turned upside down above it. */
	tooltip_pointer: { size: [22, 13] },
	toast: { size: [420, 48] },
	toast_warning: { size: [420, 48] },
	marquee: { size: [620, 30] },

	/** Hue tells the group: people and war, places and daily, growth, goods, honours, the rest. */
	medal_cinnabar: medal,
	medal_blue: medal,
	medal_green: medal,
	medal_ochre: medal,
	medal_purple: medal,
	medal_clay: medal,
	/** The way into battle. */
	medal_war: { size: [120, 120], bleed: all(16) },
	/** Around the lord's portrait; the ring inside is free for his experience. */
	lord_ring: { size: [96, 96] },
	/** Lies in the ring: an arc that is its last two fifths, clockwise from the top. */
	lord_exp: { size: [96, 96] },

	/** Name of a building. */
	plate: { size: [90, 28], keep: 8, bleed: all(1) },
	plate_level: { size: [34, 24], keep: 7 },
	/** A building that can grow. */
	plate_arrow: { size: [24, 26], grows: 2 },
	/** Cut in cinnabar, for one to four characters. */
	seal: { size: [40, 40], grows: 2 },
	seal_outline: { size: [40, 40], grows: 3 },
	star: { size: [24, 24], bleed: all(1) },
	star_unlit: { size: [24, 24], bleed: all(1) },
	/** Behind the numbers of the first three ranks. */
	rank_1: rank,
	rank_2: rank,
	rank_3: rank,
	/** Behind the glyph of an empty list. */
	empty: { size: [76, 76] },
	/** Keep labels readable on a painting. */
	scrim_top: { size: [8, 120] },
	scrim_bottom: { size: [8, 130] },
} as const satisfies Record<string, Row>;

/** The corners of "picture_frame" are hollow, and so must be those of what it holds. */
export const PICTURE_NOTCH = 8;

export type FrameName = keyof typeof rows;

/** Every frame of the look by its name, which is also its file name below "ui/common/". */
export const frames = Object.fromEntries(
	Object.entries(rows).map(([name, row]) => [name, frame(name, row)]),
) as Readonly<Record<FrameName, Frame>>;

/** What the first windows and the loading bar are made of. */
export const firstFrames: readonly Frame[] = [
	frames.dim,
	frames.popup,
	frames.title_ornament,
	frames.button_gilt,
	frames.button_patina,
	frames.bar_groove,
	frames.bar_gilt,
];

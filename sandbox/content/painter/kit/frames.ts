/*
 * Holds a drawing for every frame name and paints the one that a path asks for. paintFrame turns
 * the path into a name, takes the box, bleed and growth of that name from the core's frames, and
 * runs the drawing on a picture whose origin is moved inside the bleed. The look of a frame thus
 * lives in drawings and its measures in frames, under the same names. paintRim stands apart: it
 * draws a graded rim at portrait size without either table.
 */
import type { Canvas } from "@napi-rs/canvas";
import { type FrameName, frames } from "#core/look/frames";
import { fade, picture, sideways } from "../brush";
import { bronze, cinnabar, lacquer, material, quality } from "../palette";
import { UnknownPicture } from "../UnknownPicture";
import { fileOf } from "../words";
import { button, handle, metals, plus, round } from "./buttons";
import { cell, emptyCell, rim, selection, veil } from "./cells";
import {
	barFill,
	check,
	coin,
	radio,
	redPoint,
	switchGround,
} from "./controls";
import { rankMedal, star } from "./honours";
import {
	arrow,
	drawSeal,
	emptyDisc,
	lordExp,
	lordRing,
	medal,
	sealOutline,
	warMedal,
} from "./marks";
import {
	band,
	type DrawFrame,
	diamond,
	notched,
	pill,
	plain,
	scrim,
} from "./shapes";
import {
	gildedLine,
	headBar,
	panel,
	paper,
	pictureFrame,
	popup,
	tab,
	titleOrnament,
	tooltip,
	tooltipPointer,
	windowGround,
} from "./windows";

/**
 * The type asks for a drawing for each FrameName, so a name without one does not compile. Calls
 * such as cell(3) run once, when the module loads, and the drawing they answer serves every later
 * picture, so it must keep nothing from one call to the next. Large and small buttons get the same
 * arguments; what tells them apart is their entry in frames.
 */
const drawings: Readonly<Record<FrameName, DrawFrame>> = {
	window_ground: windowGround,
	head_bar: headBar,
	tab_line(pen, w, h) {
		// The same gilding lies on the lower edge of headBar, so a change to gildedLine shows in
		// both.
		pen.fillStyle = sideways(pen, 0, w, gildedLine);
		pen.fillRect(0, 0, w, h);
	},
	tab_open: tab(4, cinnabar.fill, bronze.gilt),
	tab_closed: tab(0, ["#3d2a21", "#2a1c16"], bronze.quiet),
	dim: plain(0, fade("#0d0706", 0.72), fade("#0d0706", 0.72)),
	popup: popup(false),
	popup_closable: popup(true),
	title_ornament: titleOrnament,
	panel,
	well: notched(7, ["#1a110e", "#211612"], bronze.quiet, 1.3),
	// A side of 12 turned by 45 degrees measures about 17 from tip to tip, whatever the size of
	// the box.
	section_diamond: (pen, size) =>
		diamond(pen, size / 2, size / 2, 12, "#c23a28", bronze.gilt),
	section_line(pen, w, h) {
		pen.fillStyle = sideways(pen, 0, w, [
			fade(bronze.gilt, 0.8),
			fade(bronze.gilt, 0),
		]);
		// The lowest quarter of the box stays empty: of a height of 4 units, 3 are painted.
		pen.fillRect(0, 0, w, h * 0.75);
	},
	row: notched(7, lacquer.row, bronze.quiet, 1.2),
	row_selected: notched(
		7,
		["#58221a", "#3f241b", "#35241c"],
		bronze.gilt,
		2,
		true,
	),
	card: notched(8, [fade("#1b100d", 0.84)], bronze.normal, 1.5),
	card_quiet: notched(7, [fade("#120b09", 0.82)], bronze.quiet, 1.2),
	paper: paper(["#f8eed6", "#e9d8b2"], 1),
	paper_own: paper(["#edf0d2", "#d3dcb2"], -1),
	picture_frame: pictureFrame,
	button_gilt: button(metals.gilt),
	button_gilt_pressed: button(metals.gilt, true),
	button_small_gilt: button(metals.gilt),
	button_small_gilt_pressed: button(metals.gilt, true),
	button_patina: button(metals.patina),
	button_patina_pressed: button(metals.patina, true),
	button_small_patina: button(metals.patina),
	button_small_patina_pressed: button(metals.patina, true),
	button_cinnabar: button(metals.cinnabar),
	button_cinnabar_pressed: button(metals.cinnabar, true),
	button_small_cinnabar: button(metals.cinnabar),
	button_small_cinnabar_pressed: button(metals.cinnabar, true),
	button_clay: button(metals.clay),
	button_clay_pressed: button(metals.clay, true),
	button_small_clay: button(metals.clay),
	button_small_clay_pressed: button(metals.clay, true),
	round: round(),
	round_back: round("back"),
	round_next: round("next"),
	round_close: round("close"),
	round_plus: round("plus"),
	round_minus: round("minus"),
	handle,
	cell_empty: emptyCell,
	cell_1: cell(1),
	cell_2: cell(2),
	cell_3: cell(3),
	cell_4: cell(4),
	cell_5: cell(5),
	cell_6: cell(6),
	cell_7: cell(7),
	cell_8: cell(8),
	cell_rim_1: rim(1),
	cell_rim_2: rim(2),
	cell_rim_3: rim(3),
	cell_rim_4: rim(4),
	cell_rim_5: rim(5),
	cell_rim_6: rim(6),
	cell_rim_7: rim(7),
	cell_rim_8: rim(8),
	cell_selected: selection,
	cell_locked: veil(0.55, "padlock"),
	cell_taken: veil(0.76),
	bar_groove: notched(5, [lacquer.groove], bronze.normal, 1.5),
	bar_gilt: barFill("#fff0b0", "#dda83f", "#a8691f"),
	bar_green: barFill("#c5f2b4", "#57ac5f", "#2b6d42"),
	bar_cinnabar: barFill("#ffc2a0", "#dd4d34", "#8f2116"),
	bar_blue: barFill("#bfe8f6", "#4b96b8", "#23607f"),
	bar_purple: barFill("#f4d6ff", "#a963c9", "#6d3290"),
	edit: notched(6, [lacquer.groove], bronze.normal, 1.5),
	edit_focus: notched(6, [lacquer.groove], bronze.gilt, 2),
	check: check(false),
	check_on: check(true),
	radio: radio(false),
	radio_on: radio(true),
	switch: switchGround(false),
	switch_on: switchGround(true),
	knob: coin,
	slider: notched(3, [lacquer.groove], bronze.normal, 1.5),
	slider_fill: plain(0, "#f3d58c", "#b97c34"),
	scroll_groove: pill(fade(lacquer.groove, 0.8)),
	scroll_bar: pill(["#f3d58c", "#a97c3f"]),
	red_point: redPoint,
	red_point_number: redPoint,
	chip: notched(7, [fade("#120b09", 0.78)], bronze.normal, 1.5),
	plus,
	tag_gilt: plain(5, "#fdecb6", "#c98d3c"),
	tag_patina: notched(4, ["#2b564c"], "#86b9a6", 1.2),
	tooltip,
	tooltip_pointer: tooltipPointer,
	toast: band("#1a110e", 0.94, bronze.gilt),
	toast_warning: band("#6d1c14", 0.94, "#ff9c78"),
	marquee: band("#120b09", 0.8),
	medal_cinnabar: medal("cinnabar"),
	medal_blue: medal("blue"),
	medal_green: medal("green"),
	medal_ochre: medal("ochre"),
	medal_purple: medal("purple"),
	medal_clay: medal("clay"),
	medal_war: warMedal,
	lord_ring: lordRing,
	lord_exp: lordExp,
	plate: notched(5, [fade("#1b100d", 0.84)], "#c99a50", 1.4),
	plate_level: plain(4, "#cf4a31", "#8f281b"),
	plate_arrow: arrow,
	seal: drawSeal,
	seal_outline: sealOutline,
	star: star(true),
	star_unlit: star(false),
	rank_1: rankMedal(material.gilt),
	rank_2: rankMedal(material.steel),
	rank_3: rankMedal(material.wood),
	empty: emptyDisc,
	scrim_top: scrim(0.62, 0),
	scrim_bottom: scrim(0, 0.78),
};

/** The rim of a portrait, as large as portraits are. */
export const paintRim = (grade: number, scale: number): Canvas =>
	picture(128, 128, scale, (pen) => {
		// The rim is drawn for a box of 84 and enlarged about 1.52 times to fill 128, so its lines
		// grow with it.
		pen.scale(128 / 84, 128 / 84);
		// A grade of 0 or less draws the first rim, and one above the number of qualities draws
		// the last.
		rim(Math.min(Math.max(grade, 1), quality.length))(pen, 84, 84);
	});

const isFrame = (name: string): name is FrameName => name in drawings;

/** A shared element of the look. */
export function paintFrame(path: string, scale: number): Canvas {
	const name = fileOf(path);
	if (!isFrame(name)) throw new UnknownPicture(`no frame "${name}"`);
	const { size, bleed, grows } = frames[name];
	const [width, height] = size;
	const [left, top, right, bottom] = bleed;
	// Bleed is added around the box: 100 by 40 with a bleed of 4, 6, 8 and 10 gives a picture of
	// 112 by 56. grows multiplies the scale alone and leaves these measures as they are.
	return picture(
		width + left + right,
		height + top + bottom,
		scale * grows,
		(pen) => {
			pen.translate(left, top);
			// The drawing is told the bare box, and a shadow, a flame or a raised tab may pass its
			// edges into the bleed. Some drawings leave a clip, a mirrored pen or a low alpha
			// behind, so anything painted after this call would need a save and restore around it.
			drawings[name](pen, width, height);
		},
	);
}

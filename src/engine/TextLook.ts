import {
	CanvasTextMetrics,
	DOMAdapter,
	FillGradient,
	TextStyle,
	type TextStyleOptions,
} from "pixi.js";

/** How a text looks. Texts of the same look share one style, which makes them fast to draw. */
export interface TextLook {
	font: FontName;
	size: number;
	/** One colour, or two: from top to bottom. */
	color: string | readonly [string, string];
	/** Width of the dark edge round the letters. */
	outline: number;
	outlineColor: string;
	/** Distance of the shadow below the letters. */
	shadow: number;
	/** Additional room between two letters. */
	spacing: number;
	lineHeight: number;
	align: "left" | "center" | "right";
}

export type FontName = "text" | "title";

export const INK = "#150c09";
const LINE_HEIGHT = 1.35;
const SYSTEM_FONT = "sans-serif";

/** Names behind a name are asked when a font lacks a character. */
const FAMILIES: Record<FontName, readonly string[]> = {
	text: ["WenKai"],
	title: ["MaShanZheng", "WenKai"],
};

export const plainLook: Readonly<TextLook> = {
	font: "text",
	size: 22,
	color: "#eadbbe",
	outline: 0,
	outlineColor: INK,
	shadow: 0,
	spacing: 0,
	lineHeight: 0,
	align: "left",
};

const styles = new Map<string, TextStyle>();
const widths = new Map<string, Map<string, number>>();
let pen: { font: string; measureText(text: string): { width: number } } | null =
	null;
const texts = new Set<(letters: RegExp) => void>();
// PixiJS remembers sizes by font name, so a name may not be used before its font is there.
let fontsReady = typeof document === "undefined";

/** Calls back whenever some characters have got another shape; the returned function calls it off. */
export function onFontChange(redraw: (letters: RegExp) => void): () => void {
	texts.add(redraw);
	return () => texts.delete(redraw);
}

/** One more of the game's fonts can be used from now on; every text takes it. */
export function useGameFonts(): void {
	fontsReady = true;
	CanvasTextMetrics.clearMetrics();
	redrawTexts(/^/);
}

/** Draws the texts anew that hold one of these characters. PixiJS remembers pictures by style, so styles are made anew. */
export function redrawTexts(letters: RegExp): void {
	styles.clear();
	widths.clear();
	for (const redraw of [...texts]) redraw(letters);
}

/** Size and families, as a canvas takes them. */
export const fontOf = ({ font, size }: Pick<TextLook, "font" | "size">) =>
	`${size}px ${fontFamily(font).join(",")}`;

/** The step to the next character, without any outline. */
export function characterWidth(font: string, character: string): number {
	let known = widths.get(font);
	if (!known) {
		known = new Map();
		widths.set(font, known);
	}
	let width = known.get(character);
	if (width === undefined) {
		pen ??= DOMAdapter.get().createCanvas(1, 1).getContext("2d");
		if (!pen) return 0;
		pen.font = font;
		width = pen.measureText(character).width;
		known.set(character, width);
	}
	return width;
}

export const fontFamily = (font: FontName): string[] =>
	fontsReady ? [...FAMILIES[font]] : [SYSTEM_FONT];

export const lineHeightOf = ({
	size,
	lineHeight,
}: Pick<TextLook, "size" | "lineHeight">): number =>
	lineHeight || Math.round(size * LINE_HEIGHT);

/** It never changes, so no text has to listen to it: each that came or went would cost time for all others of its look. */
class FixedStyle extends TextStyle {
	override on(): this {
		return this;
	}

	override off(): this {
		return this;
	}
}

export function styleOf(look: Readonly<TextLook>): TextStyle {
	const key = Object.values(look).join("|");
	let style = styles.get(key);
	if (!style) {
		style = new FixedStyle(optionsFor(look));
		styles.set(key, style);
	}
	return style;
}

function optionsFor(look: Readonly<TextLook>): TextStyleOptions {
	return {
		fontFamily: fontFamily(look.font),
		fontSize: look.size,
		fill: typeof look.color === "string" ? look.color : gradient(look.color),
		letterSpacing: look.spacing,
		lineHeight: lineHeightOf(look),
		align: look.align,
		padding: look.shadow + look.outline,
		// Half of the stroke lies under the letters.
		...(look.outline && {
			stroke: {
				color: look.outlineColor,
				width: look.outline * 2,
				join: "round",
			},
		}),
		...(look.shadow && {
			dropShadow: {
				color: look.outlineColor,
				alpha: 0.8,
				angle: Math.PI / 2,
				distance: look.shadow,
				blur: 0,
			},
		}),
	};
}

const gradient = ([top, bottom]: readonly [string, string]) =>
	new FillGradient({
		type: "linear",
		start: { x: 0, y: 0 },
		end: { x: 0, y: 1 },
		textureSpace: "local",
		colorStops: [
			{ offset: 0, color: top },
			{ offset: 1, color: bottom },
		],
	});

import { createRequire } from "node:module";
import { GlobalFonts } from "@napi-rs/canvas";
import { type Colours, downward, fade, type Pen } from "./brush";
import { ink, text as textColour } from "./palette";

const FONTS = {
	body: "WenKai",
	title: "MaShan, WenKai",
} as const;

/** One family name a file: of two files under one name only the last would be used. */
const FONT_FILES = {
	MaShan:
		"@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2",
	WenKai: "@fontsource/lxgw-wenkai/files/lxgw-wenkai-latin-700-normal.woff2",
};
let fontsLoaded = false;

/** Half a second: paid by the first picture that holds a text, not by the start. */
function loadFonts() {
	if (fontsLoaded) return;
	fontsLoaded = true;
	const { resolve } = createRequire(import.meta.url);
	for (const [family, file] of Object.entries(FONT_FILES))
		if (!GlobalFonts.has(family))
			GlobalFonts.registerFromPath(resolve(file), family);
}

export interface Lettering {
	readonly font?: keyof typeof FONTS;
	readonly size?: number;
	/** One colour, or several from top to bottom. */
	readonly colour?: string | Colours;
	readonly align?: "left" | "center" | "right";
	readonly outline?: number;
	readonly outlineColour?: string;
	readonly spacing?: number;
	/** How far a soft copy lies below the letters. */
	readonly shadow?: number;
}

/** Words that stand for themselves: titles, gains. */
export const giltLetters = {
	colour: ["#fff4cf", "#f0bd5a", "#d9822c"],
	outlineColour: "#4a120b",
} as const satisfies Lettering;

function setFont(
	pen: Pen,
	{ font = "body", size = 22, spacing = 0 }: Lettering,
) {
	loadFonts();
	pen.font = `${size}px ${FONTS[font]}`;
	pen.letterSpacing = `${spacing}px`;
}

export function textWidth(
	pen: Pen,
	text: string,
	look: Lettering = {},
): number {
	pen.save();
	setFont(pen, look);
	const { width } = pen.measureText(text);
	pen.restore();
	return width;
}

/** Writes a line whose Chinese letters stand in the middle of `y`. */
export function write(
	pen: Pen,
	text: string,
	x: number,
	y: number,
	look: Lettering = {},
) {
	const {
		size = 22,
		colour = textColour.body,
		align = "left",
		outline = 0,
		outlineColour = ink,
		spacing = 0,
		shadow = 0,
	} = look;
	pen.save();
	setFont(pen, look);
	pen.textAlign = align;
	const sample = pen.measureText("国");
	const base =
		y + (sample.actualBoundingBoxAscent - sample.actualBoundingBoxDescent) / 2;
	const left = align === "center" ? x + spacing / 2 : x;
	if (shadow) {
		pen.fillStyle = fade("#0a0503", 0.75);
		pen.fillText(text, left, base + shadow);
	}
	if (outline) {
		pen.lineJoin = "round";
		pen.miterLimit = 2;
		pen.lineWidth = outline * 2;
		pen.strokeStyle = outlineColour;
		pen.strokeText(text, left, base);
	}
	pen.fillStyle =
		typeof colour === "string"
			? colour
			: downward(pen, base - size * 0.85, base + size * 0.1, colour);
	pen.fillText(text, left, base);
	pen.restore();
}

import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { Path2D } from "@napi-rs/canvas";
import { type Colours, downward, fade, type Pen } from "./brush";
import { ink } from "./palette";

/** Glyphs of our own, on the same field of 512 units as those of the icon package. */
const OWN: Readonly<Record<string, string>> = {
	helm: "M256 24l20 54c84 14 138 76 144 166H92c6-90 60-152 144-166zM76 262h360v50H76zM84 330h84l16 152-56-8c-30-44-42-92-44-144zM428 330h-84l-16 152 56-8c30-44 42-92 44-144z",
	coin: "M256 40a216 216 0 1 1-.1 0zM256 72a184 184 0 1 0 .1 0zM256 90a166 166 0 1 1-.1 0zM190 190v132h132V190z",
	ingot:
		"M168 214c8-62 42-102 88-102s80 40 88 102c-56 20-120 20-176 0zM24 168c34 34 78 56 126 68 66 22 146 22 212 0 48-12 92-34 126-68 4 140-82 232-232 232S20 308 24 168z",
	slips:
		"M48 84h52v344H48zM114 84h52v344h-52zM180 84h52v344h-52zM246 84h52v344h-52zM312 84h52v344h-52zM378 84h52v344h-52zM30 150v26h430v-26zM30 336v26h430v-26z",
	ding: "M128 56h46v70h164V56h46v70h72v56h-30c0 92-34 140-78 158l24 132h-56l-22-116h-76l-22 116h-56l24-132c-44-18-78-66-78-158H56v-56h72z",
	hall: "M256 56c-52 68-140 112-236 118 8 38 44 56 84 48v22h304v-22c40 8 76-10 84-48-96-6-184-50-236-118zM112 262h50v126h-50zM350 262h50v126h-50zM192 262h128v126H192zM64 406h384v50H64z",
	vest: "M148 48h54c8 34 28 50 54 50s46-16 54-50h54l56 84-44 34v22H136v-22l-44-34zM136 206h240v62H136zM136 284h240v62H136zM128 362h256l16 102H112z",
	cap: "M150 300c-14-90-4-190 60-236 60-18 130-6 160 40 20 60 14 130 0 196zM92 318h328v56H92zM24 334h54v24H24zM434 334h54v24h-54z",
};

let packaged: Readonly<Record<string, { body: string }>> | undefined;
const outlines = new Map<string, Path2D>();

/** 4,000 glyphs take a tenth of a second to read: paid by the first picture that holds one. */
function fromPackage(name: string): string[] {
	packaged ??= JSON.parse(
		readFileSync(
			createRequire(import.meta.url).resolve(
				"@iconify-json/game-icons/icons.json",
			),
			"utf8",
		),
	).icons as Record<string, { body: string }>;
	const body = packaged[name]?.body ?? "";
	return [...body.matchAll(/ d="([^"]+)"/g)].map(([, path = ""]) => path);
}

/** Whether there is a glyph of this name. */
export function hasGlyph(name: string): boolean {
	return name in OWN || fromPackage(name).length > 0;
}

function outlineOf(name: string): Path2D {
	const known = outlines.get(name);
	if (known) return known;
	const own = OWN[name];
	const paths = own ? [own] : fromPackage(name);
	if (!paths.length) throw new Error(`no glyph "${name}"`);
	const outline = new Path2D();
	for (const path of paths) outline.addPath(new Path2D(path));
	outlines.set(name, outline);
	return outline;
}

export interface GlyphLook {
	/** Width of the ink line around it. */
	readonly outline?: number;
	readonly outlineColour?: string;
	/** How far its shadow lies below. */
	readonly shadow?: number;
	readonly angle?: number;
	readonly mirrored?: boolean;
}

/** Draws a glyph around a middle point, in one colour or in several from top to bottom. */
export function drawGlyph(
	pen: Pen,
	name: string,
	x: number,
	y: number,
	size: number,
	fill: string | Colours,
	{
		outline = 0,
		outlineColour = ink,
		shadow = 0,
		angle = 0,
		mirrored = false,
	}: GlyphLook = {},
) {
	const shape = outlineOf(name);
	const unit = 512 / size;
	pen.save();
	pen.translate(x, y);
	pen.rotate(angle);
	pen.scale(mirrored ? -1 / unit : 1 / unit, 1 / unit);
	pen.translate(-256, -256);
	if (shadow) {
		pen.save();
		pen.translate(0, shadow * unit);
		pen.fillStyle = fade("#0a0503", 0.6);
		pen.fill(shape);
		pen.restore();
	}
	if (outline) {
		pen.lineWidth = outline * 2 * unit;
		pen.strokeStyle = outlineColour;
		pen.stroke(shape);
	}
	pen.fillStyle =
		typeof fill === "string" ? fill : downward(pen, 30, 480, fill);
	pen.fill(shape);
	pen.restore();
}

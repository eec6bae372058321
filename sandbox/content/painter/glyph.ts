import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { Path2D } from "@napi-rs/canvas";
import { type Colours, downward, fade, type Pen } from "./brush";
import { ownGlyphs } from "./ownGlyphs";
import { ink } from "./palette";
import { UnknownPicture } from "./UnknownPicture";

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
	return name in ownGlyphs || fromPackage(name).length > 0;
}

/** Its shape on a field of 512 units. */
export function outlineOf(name: string): Path2D {
	const known = outlines.get(name);
	if (known) return known;
	const own = ownGlyphs[name];
	const paths = own ? [own] : fromPackage(name);
	if (!paths.length) throw new UnknownPicture(`no glyph "${name}"`);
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

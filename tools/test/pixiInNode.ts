import { createRequire } from "node:module";
import { createCanvas, GlobalFonts } from "@napi-rs/canvas";

/** Lets PixiJS measure and draw texts without a browser, in the fonts that the game uses. */
const fonts = {
	WenKai: "@fontsource/lxgw-wenkai/files/lxgw-wenkai-latin-700-normal.woff2",
	MaShanZheng:
		"@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2",
};

globalThis.navigator ??= { userAgent: "node" } as Navigator;
/**
 * A static import would be evaluated before the navigator above is set.
 */
const { DOMAdapter } = await import("pixi.js");
DOMAdapter.set({
	...DOMAdapter.get(),
	// A missing or zero side becomes 1, so 0 by 20 gives 1 by 20.
	createCanvas: (width?: number, height?: number) =>
		createCanvas(width || 1, height || 1) as never,
	getCanvasRenderingContext2D: () =>
		createCanvas(1, 1).getContext("2d").constructor as never,
});
const { resolve } = createRequire(import.meta.url);
for (const [family, file] of Object.entries(fonts))
	if (!GlobalFonts.has(family))
		GlobalFonts.registerFromPath(resolve(file), family);

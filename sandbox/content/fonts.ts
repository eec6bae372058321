import { readFile } from "node:fs/promises";
import { createRequire } from "node:module";

const { resolve } = createRequire(import.meta.url);

/** Whole fonts, by resource path. Both packages hold slices too, which PixiJS cannot measure with. */
const files = new Map([
	[
		"font/fzysh",
		"@fontsource/lxgw-wenkai/files/lxgw-wenkai-latin-700-normal.woff2",
	],
	[
		"font/title",
		"@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2",
	],
]);

/** The font of a resource path, in either case of letters, with or without extension. */
export async function font(
	path: string,
): Promise<{ body: Buffer; type: string } | undefined> {
	const file = files.get(path.toLowerCase().replace(/\.\w+$/, ""));
	return file
		? { body: await readFile(resolve(file)), type: "font/woff2" }
		: undefined;
}

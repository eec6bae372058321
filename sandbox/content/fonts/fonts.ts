import { createHash } from "node:crypto";
import { readFile } from "node:fs/promises";
import { createRequire } from "node:module";
import { join } from "node:path";
import { settings } from "#config/settings";
import type { FontSlice } from "#core/manager/fonts";
import { ArtFolder, artFolder, cacheFolder, keep } from "../ArtFolder";
import { traditional } from "../traditional";
import { Workshop } from "../Workshop";
import { findLetters, inGroups, type Letters, unicodeRange } from "./letters";
import type { FontJob } from "./worker";

const { resolve } = createRequire(import.meta.url);

interface Font {
	readonly file: string;
	readonly first: keyof Letters["first"];
	/** Characters in each further slice. */
	readonly slice: number;
	/** Characters that it draws like others; the font of texts stands in. */
	readonly unclear?: string;
}

/** By name. A screen shows few titles, so their font comes in small slices. */
const FONTS = new Map<string, Font>([
	[
		"fzysh",
		{
			file: "@fontsource/lxgw-wenkai/files/lxgw-wenkai-latin-700-normal.woff2",
			first: "texts",
			slice: 100,
		},
	],
	[
		"title",
		{
			file: "@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2",
			first: "titles",
			slice: 40,
			// It reads as 科.
			unclear: "料",
		},
	],
]);

const workshop = new Workshop<FontJob, Uint8Array>(
	join(import.meta.dirname, "worker.ts"),
	cacheFolder("fonts"),
	2,
);
interface Slice {
	/** For these characters browsers ask for it, unless an earlier slice has them. */
	readonly range: readonly string[];
	readonly letters: readonly string[];
}

let letters: Letters | undefined;
const slicesByFont = new Map<Font, ReadonlyMap<string, Slice>>();

/** Answers "font/title.json" with the list of a font's slices, and "font/title/…" with one of them. */
export async function font(path: string) {
	const [, name = "", slice] =
		/^font\/(\w+)(?:\.json|\/(\w+)\.woff2)$/.exec(path.toLowerCase()) ?? [];
	const wanted = FONTS.get(name);
	if (!wanted) return undefined;
	if (slice) return cut(wanted, slice);
	return list(
		(await art.find(`font/${name}`, isWhole))
			? whole(name)
			: slicesIn(wanted, name),
	);
}

/** What makes a page outside the game take a font in the same slices. */
export function fontFaces(family: string, name: string): string {
	const font = FONTS.get(name);
	// Of two rules for a character, browsers take the later one.
	return (font ? slicesIn(font, name).toReversed() : [])
		.map(
			({ file, range }) =>
				`@font-face { font-family: ${family}; font-display: swap; src: url(/res/font/${file}); unicode-range: ${range} }`,
		)
		.join("\n");
}

const slicesIn = (font: Font, name: string) =>
	[...slicesOf(font)].map(
		([id, { range }]): FontSlice => ({
			file: `${name}/${id}.woff2`,
			range: unicodeRange(range),
		}),
	);

const list = (slices: readonly FontSlice[]) => ({
	body: Buffer.from(JSON.stringify(slices)),
	type: "application/json",
});

/** A real font that lies in the art folder as one file. */
const art = new ArtFolder(artFolder);
const isWhole = (extension: string) => extension === "";
const whole = (name: string): FontSlice[] => [
	{ file: name, range: "U+0-10ffff" },
];

async function cut(font: Font, id: string) {
	const slice = slicesOf(font).get(id);
	if (!slice) return undefined;
	const file = join((await workshop.bundle).folder, `${id}.woff2`);
	let body: Uint8Array | undefined = await readFile(file).catch(
		() => undefined,
	);
	if (!body) {
		const source = resolve(font.file);
		body = await workshop.order({ source, letters: slice.letters.join("") });
		await keep(file, body);
	}
	return { body, type: "font/woff2" };
}

/** The slices, by an id that follows from their characters. */
function slicesOf(font: Font): ReadonlyMap<string, Slice> {
	const known = slicesByFont.get(font);
	if (known) return known;
	letters ??= findLetters(settings.edition === "tw" ? traditional : String);
	const first = letters.first[font.first];
	const later = letters.used.filter((letter) => !first.includes(letter));
	const common = new Set([...first, ...later]);
	const isClear = (letter: string) => !font.unclear?.includes(letter);
	const slices = new Map(
		[
			...[first, ...inGroups(later, font.slice)].map((range) => ({
				range,
				letters: range,
			})),
			...letters.rare.map((range) => ({
				range,
				letters: range.filter((letter) => !common.has(letter)),
			})),
		].map((slice) => {
			const range = slice.range.filter(isClear);
			const drawn = slice.letters.filter(isClear);
			const hash = createHash("md5").update(font.file + drawn.join(""));
			return [hash.digest("hex").slice(0, 10), { range, letters: drawn }];
		}),
	);
	slicesByFont.set(font, slices);
	return slices;
}

if (import.meta.hot) import.meta.hot.dispose(() => workshop.close());

import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { startTable } from "../pack";

const project = join(import.meta.dirname, "../../..");

const SOURCE = /(?<!\.test)\.(tsx?|json)$/;
const BEYOND_ASCII = /[^\0-~]/gu;
/** Where the words of the screens before the log-in are written. */
const BEFORE_LOGIN =
	/^(src\/(login|core\/look\/opening|prefabs\/scene|(prefabs\/)?modules\/(start|login|register|main|server)\/)|sandbox\/accounts\/(?!pages))/;
/** Besides ASCII: what ends a shortened text, and what PixiJS measures a font with. */
const BASICS = "…ÉÅ";
/** Marks, Greek, Cyrillic, kana, Chinese characters and wide forms. */
const SCRIPTS = [
	[0x80, 0x600],
	[0x2000, 0x2700],
	[0x3000, 0xa000],
	[0xf900, 0xfb00],
	[0xfe00, 0x10000],
] as const;
const RARE_BLOCK = 0x100;

/** The characters of the game, in the order in which a player comes to need them. */
export interface Letters {
	/** Of the screens before the log-in: all that they may say, and what may stand in their titles. */
	readonly first: Readonly<Record<"texts" | "titles", readonly string[]>>;
	/** All in texts, tables and sources; the most frequent ones come first. */
	readonly used: readonly string[];
	/** All that players may write, in blocks of neighbours. */
	readonly rare: readonly (readonly string[])[];
}

/** Reads the sources. `translate` gives a text as the edition shows it. */
export function findLetters(translate: (text: string) => string): Letters {
	const lettersOf = (text: string) =>
		translate((text.match(BEYOND_ASCII) ?? []).join(""));
	const lettersIn = (files: readonly string[]) =>
		lettersOf(
			files.map((file) => readFileSync(join(project, file), "utf8")).join(""),
		);
	const files = ["src", "sandbox"].flatMap(sourcesIn);
	const early = files.filter((file) => BEFORE_LOGIN.test(file));
	const prefabs = early.filter((file) => file.startsWith("src/prefabs/"));
	const sorted = (...letters: string[]) => [...new Set(letters)].sort();
	const first = {
		texts: sorted(
			...span(0x20, 0x7f),
			...BASICS,
			...lettersIn([...early, "index.html"]),
			...lettersOf(startTable()),
		),
		// The brush that writes titles is clumsy with digits and Latin letters: the font of texts stands in.
		titles: sorted(...BASICS, ...lettersIn(prefabs)),
	};
	// Only the game's texts are counted: they seldom change, so slices that were cut stay valid.
	const counts = new Map<string, number>();
	for (const letter of lettersIn(sourcesIn("sandbox/content/texts")))
		counts.set(letter, (counts.get(letter) ?? 0) + 1);
	const used = [...new Set(lettersIn(files))]
		.sort()
		.sort((a, b) => (counts.get(b) ?? 0) - (counts.get(a) ?? 0));
	const rare = SCRIPTS.flatMap(([from, to]) =>
		inGroups(span(from, to), RARE_BLOCK),
	);
	return { first, used, rare };
}

export const inGroups = (letters: readonly string[], size: number) =>
	Array.from({ length: Math.ceil(letters.length / size) }, (_, group) =>
		letters.slice(group * size, (group + 1) * size),
	);

/** As CSS writes it: "U+20-7e,U+4e09". */
export function unicodeRange(letters: readonly string[]): string {
	const codes = new Set(letters.map((letter) => letter.codePointAt(0) ?? 0));
	return [...codes]
		.filter((code) => !codes.has(code - 1))
		.sort((a, b) => a - b)
		.map((from) => {
			let to = from;
			while (codes.has(to + 1)) to++;
			return `U+${from.toString(16)}${to > from ? `-${to.toString(16)}` : ""}`;
		})
		.join();
}

const span = (from: number, to: number) =>
	Array.from({ length: to - from }, (_, i) => String.fromCodePoint(from + i));

const sourcesIn = (folder: string) =>
	readdirSync(join(project, folder), { recursive: true })
		.map((path) => `${folder}/${String(path).replaceAll("\\", "/")}`)
		.filter((path) => SOURCE.test(path));

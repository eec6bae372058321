import { MavoPath } from "#config/MavoPath";
import { settings } from "#config/settings";
import { report } from "#engine/fault";
import { NoSuchFile, resources } from "#engine/Resources";
import { redrawTexts, useGameFonts } from "#engine/TextLook";

/** A file that holds some characters of a font. */
export interface FontSlice {
	/** Below the folder of the fonts. */
	readonly file: string;
	/** Its characters, as CSS writes them: "U+20-7e,U+4e09". */
	readonly range: string;
}

/** The game's fonts: the names that texts use, and those of their files. */
const FONTS = {
	WenKai: "fzysh",
	// It lacks most traditional characters, and titles would mix two hands.
	...(settings.edition === "cn" && { MaShanZheng: "title" }),
};
const ALL_LETTERS = "U+0-10ffff";

/**
 * Loads the first slice of each font; the browser fetches the others when a text
 * needs them. Until then the characters stand in the system's font.
 */
export async function loadFonts(): Promise<void> {
	await Promise.all(
		Object.entries(FONTS).map(([family, name]) =>
			loadFont(family, name).catch((error: unknown) =>
				report(`loading the font ${family}`, error),
			),
		),
	);
}

/**
 * Loads every character of the game's own texts, after `loadFonts`. Machines that
 * run tools often have no Chinese font to measure with until a slice comes.
 */
export async function loadUsedLetters(): Promise<void> {
	// Rare characters come in unbroken ranges.
	const used = [...document.fonts].filter(
		(face) => face.family === "WenKai" && face.unicodeRange.includes(","),
	);
	await Promise.allSettled(used.map((face) => face.load()));
}

async function loadFont(family: string, name: string): Promise<void> {
	const faces = (await slicesOf(name)).map(({ file, range }) => {
		const source = `url("${resources.root}${MavoPath.FONT}${file}")`;
		return new FontFace(family, source, {
			unicodeRange: range,
			display: "swap",
		});
	});
	await faces[0]?.load();
	// Of two slices with the same character, the browser takes the one that was added last.
	for (const face of faces.toReversed()) document.fonts.add(face);
	useGameFonts();
	for (const face of faces.slice(1))
		face.loaded.then(
			() => redrawTexts(lettersOf(face)),
			(error: unknown) => report(`loading a slice of ${family}`, error),
		);
}

/** A font without a list of slices is one whole file. */
async function slicesOf(name: string): Promise<readonly FontSlice[]> {
	try {
		const path = `${resources.root}${MavoPath.FONT}${name}.json`;
		const list = await resources.host.fetch(path);
		return JSON.parse(await list.text());
	} catch (error) {
		if (!(error instanceof NoSuchFile)) report("listing font slices", error);
		return [{ file: name, range: ALL_LETTERS }];
	}
}

function lettersOf({ unicodeRange }: FontFace): RegExp {
	const spans = unicodeRange
		.replace(/[U+, ]+/g, " ")
		.replace(/ ?([0-9a-f]+)/gi, "\\u{$1}");
	return new RegExp(`[${spans}]`, "u");
}

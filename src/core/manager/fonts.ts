import { settings } from "#config/settings";
import { report } from "#engine/fault";
import { useGameFonts } from "#engine/TextLook";

/** The game's fonts by the names that texts use. */
const FONTS = {
	WenKai: "font/fzysh",
	// It lacks most traditional characters, and titles would mix two hands.
	...(settings.edition === "cn" && { MaShanZheng: "font/title" }),
};

/** Loads the fonts whole; until they are there, texts stand in the system's font. */
export async function loadFonts(): Promise<void> {
	try {
		const faces = Object.entries(FONTS).map(([family, path]) =>
			new FontFace(family, `url(${settings.resources}${path})`).load(),
		);
		for (const face of await Promise.all(faces)) document.fonts.add(face);
		useGameFonts();
	} catch (error) {
		report("load fonts", error);
	}
}

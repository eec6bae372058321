import { type Painter, painterOf } from "#sandbox/content/painter/painters";
import {
	paintMedal,
	paintMenuGlyph,
	paintThing,
	paintTile,
} from "#sandbox/content/painter/things";
import { fileOf, signOf } from "#sandbox/content/painter/words";
import { readSources, uses } from "./sources";

/** These show what a word of the file's name means, and anything at all when they know none. */
const bySign = new Set<Painter>([
	paintMedal,
	paintMenuGlyph,
	paintThing,
	paintTile,
]);

/** Whether the sandbox has an idea of what a path shows. */
export function isKnown(path: string): boolean {
	const name = path.toLowerCase().replace(/\.\w+$/, "");
	return !bySign.has(painterOf(name)) || Boolean(signOf(fileOf(name)));
}

/** Pictures that the client names and the sandbox has no idea of. */
export function unknownPictures(): string[] {
	const named = uses(
		readSources("src"),
		/["'`]((?:images|ui)\/[\w/.-]*[a-z0-9])["'`]/gi,
	);
	return named
		.filter(({ name }) => !isKnown(name))
		.map(({ name, place }) => `${place} the painter knows no "${name}"`);
}

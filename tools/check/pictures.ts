import { effect, effects } from "#sandbox/content/painter/effects/effects";
import { type Painter, painterOf } from "#sandbox/content/painter/painters";
import { isPerson } from "#sandbox/content/painter/portrait/people";
import {
	paintLargePortrait,
	paintPortrait,
} from "#sandbox/content/painter/portrait/portrait";
import {
	paintMedal,
	paintMenuGlyph,
	paintThing,
	paintTile,
} from "#sandbox/content/painter/things";
import { fileOf, signOf } from "#sandbox/content/painter/words";
import { isSound } from "#sandbox/content/sound/byName";
import { readContent } from "../resources/content";
import { neededFiles } from "../resources/neededFiles";

/** These paint something for any name, a stranger or a gift; here is how they know a name. */
const knowsName = new Map<Painter, (path: string) => boolean>([
	...[paintMedal, paintMenuGlyph, paintThing, paintTile].map(
		(painter) =>
			[painter, (path: string) => Boolean(signOf(fileOf(path)))] as const,
	),
	[paintPortrait, isPerson],
	[paintLargePortrait, isPerson],
	[effect, (path) => effects.some(([name]) => name.test(path))],
]);

/** Whether the sandbox has an idea of what a path shows. */
export function isKnown(path: string): boolean {
	const name = path.toLowerCase().replace(/\.\w+$/, "");
	return knowsName.get(painterOf(name))?.(name) ?? true;
}

/** Pictures and sounds that the client names and the sandbox has no idea of: real art would lack them too. */
export async function unknownFiles(): Promise<string[]> {
	const { written, sounds } = neededFiles(await readContent());
	return [
		...[...written]
			.filter(([path]) => !isKnown(path))
			.map(([path, file]) => `${file}: nobody knows the picture "${path}"`),
		...[...sounds]
			.filter((name) => !isSound(name.toLowerCase()))
			.map((name) => `nobody knows the sound "${name}"`),
	];
}

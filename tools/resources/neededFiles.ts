import { readModules } from "./Sources";
import { ROOT, SMALL, Tracer, UNKNOWN } from "./Tracer";
import {
	type Content,
	knownNumbers,
	tablePictures,
	tableSounds,
} from "./tablePictures";

/** A name whose beginning the source doesn't tell comes from a table. */
const NAME = /\/\*/;
/** How sounds are asked for. */
const PLAYS = /^(sound\.(loopEffect|playBgm|playEffect)|afterSound)$/;

interface Needed {
	/** Pictures and atlases, without extension and "@2x". */
	readonly pictures: ReadonlySet<string>;
	/** Pictures of numbers that may not occur. */
	readonly guesses: ReadonlySet<string>;
	readonly sounds: ReadonlySet<string>;
	/** What the source names and no table does, with a file that does so. */
	readonly written: ReadonlyMap<string, string>;
}

/** Whether a picture or atlas is among them; other files are always there. */
export function isMade({ pictures, guesses }: Needed, file: string): boolean {
	const path = file.replace(/(@2x)?\.\w+$/, "");
	return (
		!ROOT.test(path) ||
		[file, path].some((name) => pictures.has(name) || guesses.has(name))
	);
}

/** All that the client may ask for, as its source and the tables tell. */
export function neededFiles(content: Content): Needed {
	const modules = readModules("src");
	const tracer = new Tracer(modules);
	const told = tablePictures(content);
	const known = knownNumbers(content);
	const pictures = new Set(told);
	const guesses = new Set<string>();
	const numbersIn = (start: string, end: string) => {
		const [, numbers] = known.find(([first]) => start.startsWith(first)) ?? [];
		const isTold = (path: string) =>
			path.startsWith(start) &&
			path.endsWith(end) &&
			/^\d+$/.test(path.slice(start.length, path.length - end.length));
		return numbers ?? (told.some(isTold) ? [] : SMALL);
	};
	const sounds = new Set(tableSounds(content));
	const written = new Map<string, string>();
	const add = (path: string, file: string) => {
		const [start = "", end, further] = path
			.replace(/(?<=[_-])$/, UNKNOWN)
			.split(UNKNOWN);
		if (end === undefined) {
			const name = path.replace(/\.png$/, "");
			if (!pictures.has(name)) written.set(name, file);
			pictures.add(name);
		} else if (further === undefined && !NAME.test(path))
			for (const number of numbersIn(start, end))
				guesses.add(start + number + end);
	};
	for (const { path, texts, calls } of modules.values()) {
		if (path.startsWith("src/prefabs/gallery/")) continue;
		for (const { node, scope } of texts)
			for (const text of tracer.pathsIn(node, scope)) add(text, path);
		for (const { name = "", on, args, scope } of calls)
			if (
				args[0] &&
				PLAYS.test(on?.type === "Identifier" ? `${on.name}.${name}` : name)
			)
				for (const text of tracer.textsOf(args[0], scope))
					if (text !== UNKNOWN) sounds.add(text.replace(/\.\w+$/, ""));
	}
	for (const path of pictures)
		if (path.startsWith("images/General/"))
			pictures.add(path.replace("General", "GeneralScroll"));
	return { pictures, guesses, sounds, written };
}

import { createHash } from "node:crypto";
import { mkdir, readdir, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { dirname, normalize, relative } from "node:path/posix";
import { gzipSync } from "node:zlib";
import { settings } from "#config/settings";
import type { FontSlice } from "#core/manager/fonts";
import { artFolder } from "#sandbox/content/ArtFolder";
import { tableNames } from "#sandbox/content/pack";
import { getBundleName } from "#utils/bundles";
import { isPacked } from "#utils/unpack";
import { isKnown } from "../check/pictures";
import { find, make, readContent, tableFiles } from "./content";
import { copyArt } from "./copyArt";
import { neededFiles } from "./neededFiles";

/** So many files are made at a time. */
const AT_ONCE = 16;
/** Milliseconds after which whoever waits is told how far it is. */
const TELL_EVERY = 10_000;
/** The client writes titles of the other edition in the font of texts. */
const FONTS = settings.edition === "tw" ? ["fzysh"] : ["fzysh", "title"];
/** Tells whoever has real pictures what the client asks for. */
const LIST = "pictures.csv";
/** Movements, which only play; whatever else is asked for as a still picture. */
const PLAYS = /^(anim|effect|enterEffect)\//;

interface Atlas {
	readonly frames: Readonly<
		Record<string, { readonly frame: Readonly<Record<"w" | "h", number>> }>
	>;
	readonly animations?: Readonly<Record<string, readonly string[]>>;
	readonly meta: { readonly image: string; readonly scale?: string };
}

/** Fills a folder with all that the client asks for below its resource address. */
export async function writeResources(folder: string): Promise<void> {
	const kept = new Set<string>();
	const written = new Set<string>();
	const keep = async (path: string, body: Buffer | string) => {
		kept.add(placeOf(path));
		written.add(normalize(path));
		await mkdir(join(folder, dirname(path)), { recursive: true });
		await writeFile(join(folder, path), body);
	};
	const write = async (path: string): Promise<Buffer> => {
		const body = await make(path);
		await keep(path, body);
		return body;
	};
	const writeFont = async (name: string) => {
		const slices: FontSlice[] = JSON.parse(
			`${await write(`font/${name}.json`)}`,
		);
		for (const { file } of slices) await write(`font/${file}`);
	};

	// A server may name whatever lies there.
	const { files, hidden, lost } = await copyArt(artFolder, folder);
	if (hidden.length)
		console.log(
			`Left out of the art folder, as it begins with a dot: ${hidden.slice(0, 5).join(", ")} …`,
		);
	if (lost.length)
		console.warn(
			`Left out of the art folder, as it can't be read, or is a link to nowhere, into itself or to something hidden: ${lost.join(", ")}`,
		);
	const own = files.filter((file) => /\.\w+$/.test(file)).sort();
	const replaced = new Set(own.map(placeOf));
	const rows = new Set<string>();

	/** Atlases whose pictures are the same, by bundle and picture: apps keep each bundle at an address of its own. */
	const alike = new Map<string, (readonly [path: string, atlas: Atlas])[]>();
	const writePicture = async (path: string) => {
		// Some tables name a picture with its ending, others the same one without.
		const name = path.replace(/\.\w+$/, "");
		const frames = await find(`${name}.json`);
		// The painter knows nothing of some numbers.
		if (!frames) return;
		const atlas: Atlas = JSON.parse(`${frames}`);
		const plays = PLAYS.test(path) || Object.keys(atlas.frames).length > 1;
		const whose = replaced.has(placeOf(`${name}.png`)) ? "yours" : "ours";
		rows.add([name, ...lookOf(atlas, plays), whose].join());
		if (plays) {
			const sheet = await make(sheetOf([path, atlas]));
			const look = createHash("md5").update(sheet).digest("hex");
			const key = `${getBundleName(path)} ${look}`;
			alike.set(key, [...(alike.get(key) ?? []), [path, atlas]]);
			return;
		}
		await write(name === path ? `${path}.png` : path);
		if (path.startsWith("ui/")) await write(`${path}@2x.png`);
	};
	/** Many soldiers and weapons look the same: their atlases name one picture. */
	const writeAtlases = async (
		group: readonly (readonly [path: string, atlas: Atlas])[],
	) => {
		const [sheet = ""] = group.map(sheetOf).sort();
		for (const [path, { meta, ...atlas }] of group) {
			const image = relative(dirname(path), sheet);
			await keep(
				`${path}.json`,
				JSON.stringify({ ...atlas, meta: { ...meta, image } }),
			);
		}
		await write(sheet);
	};

	const { pictures, guesses, sounds } = neededFiles(await readContent());
	await inTurn("tables", tableFiles(), async (path) => {
		const body = await make(path);
		const isPlain = path.endsWith(".json") && !isPacked(body);
		await keep(path, isPlain ? gzipSync(body) : body);
	});
	await Promise.all([
		inTurn("fonts", FONTS, writeFont),
		inTurn("sounds", sounds, (name) => write(`sound/${name}.mp3`)),
		inTurn(
			"pictures",
			new Set([...pictures, ...[...guesses].filter(isKnown)]),
			writePicture,
		),
	]);
	await inTurn("movements", alike.values(), writeAtlases);

	await keep(
		LIST,
		["path,width,height,movements,whose", ...[...rows].sort(), ""].join("\n"),
	);

	for (const name of [...tableNames(), "Text"])
		kept.add(placeOf(`static_data/${settings.edition}/${name}.json`));
	// Servers name them, or their path is misspelt.
	const others = own.filter((file) => !kept.has(placeOf(file)));
	if (others.length)
		console.warn(
			`The client itself asks for none of these ${others.length} files of the art folder; are their paths right? ${others.slice(0, 5).join(", ")} …`,
		);

	const names = await readdir(folder, { recursive: true });
	const there = new Set(names.map((name) => name.replaceAll("\\", "/")));
	const merged = [...written].filter((path) => !there.has(path));
	const folders = [...new Set(merged.map(dirname))];
	if (merged.length)
		console.warn(
			`This disk takes names that differ only in capitals for the same. On a server that doesn't, such as one with Linux, ${merged.length} files will be missing, in ${folders.slice(0, 5).join(", ")} … Build for it on a disk of Linux, of WSL or of a container.`,
		);
}

/** Real files replace ours in either case of letters, in any sharpness and form. */
const placeOf = (path: string) =>
	path.toLowerCase().replace(/(@[12]x)?\.\w+$/, "");

/** Width and height in the client's units, and the movements with their numbers of frames: "idle 8 walk 8". */
function lookOf({ frames, animations, meta }: Atlas, plays: boolean) {
	const [first] = Object.values(frames);
	const sideOf = (side: "w" | "h") =>
		Math.round((first?.frame[side] ?? 0) / Number(meta.scale ?? 1));
	const movements = Object.entries(plays ? (animations ?? {}) : {});
	return [
		sideOf("w"),
		sideOf("h"),
		movements.map(([name, { length }]) => `${name} ${length}`).join(" "),
	];
}

const sheetOf = ([path, { meta }]: readonly [path: string, atlas: Atlas]) =>
	`${dirname(path)}/${meta.image}`;

async function inTurn<T>(
	what: string,
	all: Iterable<T>,
	work: (one: T) => Promise<unknown>,
): Promise<void> {
	const jobs = [...all];
	const left = jobs.values();
	let done = 0;
	const worker = async () => {
		for (const one of left) {
			await work(one);
			done++;
		}
	};
	const tell = () => console.log(`${done} of ${jobs.length} ${what} …`);
	const telling = setInterval(tell, TELL_EVERY);
	try {
		await Promise.all(Array.from({ length: AT_ONCE }, worker));
	} finally {
		clearInterval(telling);
	}
}

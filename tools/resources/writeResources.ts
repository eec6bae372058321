import { cp, mkdir, writeFile } from "node:fs/promises";
import { dirname, join } from "node:path";
import type { FontSlice } from "#core/manager/fonts";
import { artFolder } from "#sandbox/content/ArtFolder";
import { isKnown } from "../check/pictures";
import { make, readContent, tableFiles } from "./content";
import { neededFiles } from "./neededFiles";

/** So many files are made at a time. */
const AT_ONCE = 16;
const FONTS = ["fzysh", "title"];

/** Fills a folder with all that the client asks for below its resource address. */
export async function writeResources(folder: string): Promise<void> {
	const write = async (path: string): Promise<Buffer> => {
		const file = join(folder, path);
		const body = await make(path);
		await mkdir(dirname(file), { recursive: true });
		await writeFile(file, body);
		return body;
	};
	const writeFont = async (name: string) => {
		const slices: FontSlice[] = JSON.parse(
			`${await write(`font/${name}.json`)}`,
		);
		for (const { file } of slices) await write(`font/${file}`);
	};
	const writePicture = async (path: string) => {
		const { frames, meta } = JSON.parse(`${await make(`${path}.json`)}`);
		const isEffect = /^(anim|effect|enterEffect)\//.test(path);
		// Some things among the pictures move as well.
		if (isEffect || Object.keys(frames).length > 1) {
			await write(`${path}.json`);
			await write(`${dirname(path)}/${meta.image}`);
		}
		if (!isEffect) await write(/\.\w+$/.test(path) ? path : `${path}.png`);
		if (path.startsWith("ui/")) await write(`${path}@2x.png`);
	};

	// A server may name whatever else lies there.
	await cp(artFolder, folder, { recursive: true }).catch(() => {});
	const { pictures, guesses, sounds } = neededFiles(await readContent());
	await inTurn(tableFiles(), write);
	await inTurn(FONTS, writeFont);
	await inTurn(sounds, (name) => write(`sound/${name}.mp3`));
	// The painter refuses numbers that mean nothing to it.
	await inTurn([...pictures, ...[...guesses].filter(isKnown)], (path) =>
		writePicture(path).catch(() => {}),
	);
}

async function inTurn<T>(
	all: Iterable<T>,
	work: (one: T) => Promise<unknown>,
): Promise<void> {
	const left = [...all].values();
	const worker = async () => {
		for (const one of left) await work(one);
	};
	await Promise.all(Array.from({ length: AT_ONCE }, worker));
}

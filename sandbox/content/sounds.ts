import { readFile } from "node:fs/promises";
import { extname, join } from "node:path";
import { ArtFolder, artFolder, cacheFolder, keep } from "./ArtFolder";
import { Workshop } from "./Workshop";

const TYPES: Readonly<Record<string, string>> = {
	".mp3": "audio/mpeg",
	".ogg": "audio/ogg",
	".wav": "audio/wav",
	".m4a": "audio/mp4",
};

const art = new ArtFolder(artFolder);
const workshop = new Workshop<string, Uint8Array>(
	join(import.meta.dirname, "sound/worker.ts"),
	cacheFolder("sounds"),
	2,
);

export interface ServedSound {
	readonly body: Uint8Array;
	readonly type: string;
}

/** Whoever asks for a sound that is being made waits for the same one. */
const running = new Map<string, Promise<Uint8Array>>();

async function synthesised(name: string): Promise<Uint8Array> {
	const { folder } = await workshop.bundle;
	const file = join(folder, `${Buffer.from(name).toString("hex")}.mp3`);
	const kept = await readFile(file).catch(() => undefined);
	if (kept) return kept;
	const made = await workshop.order(name);
	await keep(file, made);
	return made;
}

/**
 * The sound of a path ("sound/33-Attack1.mp3"), in either case of letters, with or
 * without extension: the real file, where one lies in the art folder, else one made
 * by its name.
 */
export async function sound(path: string): Promise<ServedSound> {
	const plain = decodeURIComponent(path).replace(/^\/+|\.\w{3,4}$/g, "");
	const file = await art.find(plain, (extension) => extension in TYPES);
	if (file) {
		const type = TYPES[extname(file).toLowerCase()] ?? "";
		return { body: await readFile(file), type };
	}
	const name = plain.slice(plain.lastIndexOf("/") + 1).toLowerCase();
	const making = running.get(name) ?? synthesised(name);
	running.set(name, making);
	try {
		return { body: await making, type: "audio/mpeg" };
	} finally {
		running.delete(name);
	}
}

if (import.meta.hot) import.meta.hot.dispose(() => workshop.close());

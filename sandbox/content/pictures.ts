import { createHash } from "node:crypto";
import { readFile } from "node:fs/promises";
import { extname, join } from "node:path";
import { createCanvas, loadImage } from "@napi-rs/canvas";
import { headPicture } from "#utils/headPicture";
import { ArtFolder, artFolder, cacheFolder, keep } from "./ArtFolder";
import type { PaintedFiles, PictureJob } from "./painter/worker";
import { Workshop } from "./Workshop";

export interface ServedPicture {
	readonly body: Uint8Array;
	readonly type: string;
}

const TYPES: Readonly<Record<string, string>> = {
	".png": "image/png",
	".jpg": "image/jpeg",
	".jpeg": "image/jpeg",
	".webp": "image/webp",
	".json": "application/json",
};

/** A path as the client asks for it: "images/General/guan_yu@2x.png". */
interface Request {
	/** Without extension, in the letters of the request. */
	readonly path: string;
	/** Pixels a unit. */
	readonly scale: number;
	/** The list of an atlas' frames, not its picture. */
	readonly frames: boolean;
}

function read(path: string): Request {
	const [, name = "", scale = "1", extension = ""] =
		/^\/*(.*?)(?:@([12])x)?(\.[a-z]{3,4})?$/i.exec(decodeURIComponent(path)) ??
		[];
	return {
		path: name,
		scale: Number(scale),
		frames: extension.toLowerCase() === ".json",
	};
}

/**
 * Answers every picture path: with the real file, where one has been laid into the
 * art folder, else with a painting that is the same each time. Most paintings are AVIF
 * in spite of their name, ".png": browsers go by what is in a file.
 */
export class Pictures {
	private readonly workshop: Workshop<PictureJob, PaintedFiles | null>;
	private readonly running = new Map<string, Promise<PaintedFiles | null>>();

	private readonly art: ArtFolder;

	constructor(artFolder: string, cacheFolder: string) {
		this.art = new ArtFolder(artFolder);
		this.workshop = new Workshop(
			join(import.meta.dirname, "painter/worker.ts"),
			cacheFolder,
		);
	}

	/** Nothing for a path of which nobody knows what it shows. */
	async get(path: string): Promise<ServedPicture | undefined> {
		const request = read(path);
		const head = headPicture(request.path);
		return (
			(await this.real(request)) ??
			(head ? await this.real({ ...request, path: head }) : undefined) ??
			(await this.painted(request))
		);
	}

	close(): Promise<void> {
		return this.workshop.close();
	}

	private async real(request: Request): Promise<ServedPicture | undefined> {
		const { path, scale, frames } = request;
		const sharp = scale > 1 && (await this.find(`${path}@${scale}x`, frames));
		const file = sharp || (await this.find(path, frames));
		if (!file) return undefined;
		const body = await readFile(file);
		if (scale > 1 && !sharp && !frames)
			return { body: await enlarge(body, scale), type: "image/png" };
		return { body, type: TYPES[extname(file).toLowerCase()] ?? "" };
	}

	private find(path: string, frames: boolean): Promise<string | undefined> {
		return this.art.find(
			path,
			(extension) => extension in TYPES && frames === (extension === ".json"),
		);
	}

	private async painted(request: Request): Promise<ServedPicture | undefined> {
		const { scale, frames } = request;
		const path = request.path.toLowerCase();
		const { folder } = await this.workshop.bundle;
		const name = createHash("md5").update(`${scale} ${path}`).digest("hex");
		const file = join(folder, name);
		const type = frames ? ".json" : ".png";
		const kept = await readFile(file + type).catch(() => undefined);
		const served = (body: Uint8Array) => ({
			body,
			type: TYPES[type] ?? "",
		});
		if (kept) return served(kept);
		const files = await this.paint({ path, scale }, file);
		if (!files) return undefined;
		return served(frames ? Buffer.from(files.json) : files.picture);
	}

	/** Whoever asks for a picture that is being painted waits for the same one. */
	private paint(job: PictureJob, file: string): Promise<PaintedFiles | null> {
		const running = this.running.get(file);
		if (running) return running;
		const painting = this.workshop.order(job).then(async (files) => {
			if (!files) return files;
			await keep(`${file}.png`, files.picture);
			await keep(`${file}.json`, files.json);
			return files;
		});
		this.running.set(file, painting);
		const forget = () => this.running.delete(file);
		painting.then(forget, forget);
		return painting;
	}
}

/** Real art rarely comes in double sharpness, and the client counts on the size it asked for. */
async function enlarge(body: Buffer, scale: number): Promise<Uint8Array> {
	const image = await loadImage(body);
	const canvas = createCanvas(image.width * scale, image.height * scale);
	const pen = canvas.getContext("2d");
	pen.imageSmoothingQuality = "high";
	pen.drawImage(image, 0, 0, canvas.width, canvas.height);
	return canvas.encode("png");
}

const pictures = new Pictures(artFolder, cacheFolder("pictures"));

/** The picture of a path, in either case of letters, with or without extension and "@2x". */
export const picture = (path: string): Promise<ServedPicture | undefined> =>
	pictures.get(path);

if (import.meta.hot) import.meta.hot.dispose(() => pictures.close());

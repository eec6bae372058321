import { Rectangle, Texture } from "pixi.js";
import { clock } from "./clock";
import type { Element } from "./jsx-runtime";
import { PictureSource } from "./PictureSource";

/** Frames of one picture, in their stored order. */
export interface Atlas {
	readonly name: string;
	readonly frames: ReadonlyMap<string, Texture>;
	/** Names of frames, by movement. */
	readonly animations: Readonly<Record<string, readonly string[]>>;
}

interface JsonAsset {
	/** The file's name without folder and extension. */
	readonly name: string;
	readonly json: unknown;
}

/** What each type of asset is once it has been loaded. */
export interface Assets {
	prefab: Element;
	picture: Texture;
	atlas: Atlas;
	json: JsonAsset;
	text: string;
	binary: Uint8Array<ArrayBuffer>;
}
export type AssetType = keyof Assets;

/** Between a host that fetches a file and whoever waits for it. */
export interface Transfer {
	/** Called for each piece that arrives. */
	readonly onPiece: () => void;
	/** Nobody waits any longer: the connection is free for other files. */
	readonly signal: AbortSignal;
}

/** How assets come from the host. Tests put their own in its place. */
export interface AssetHost {
	fetch(path: string, transfer?: Transfer): Promise<Blob>;
	/** `density` pixels of the picture make one unit. */
	decode(file: Blob, density: number): Promise<Texture>;
	prefab(path: string): Promise<Element>;
}

/** The server has answered that it has no such file: asking again is of no use. */
export class NoSuchFile extends Error {}

/** Nothing came for so long that the file counts as lost. */
export class Silence extends Error {}

/** An asset on its way. */
interface Awaited {
	/** A script, whose pieces nobody sees. */
	readonly isScript: boolean;
	/** Seconds without a sign that it is still coming. */
	silence: number;
	readonly giveUp: (error: Error) => void;
}

interface Entry {
	count: number;
	ready: Promise<unknown>;
	asset?: unknown;
}

/** These stay for so many milliseconds after their last use: whoever comes back to a window soon finds it whole. */
const LINGERING: ReadonlySet<AssetType> = new Set(["picture", "atlas"]);
const LINGER = 10_000;
/** After so many seconds of silence an asset counts as lost. */
const PATIENCE = 15;
/** A frame counts for no more: the page may have slept. */
const LONGEST_FRAME = 0.1;
/** Pixels from which a picture is a ground or a landscape, which is never shown small. */
const LARGE = 600 * 600;
/** A whole address in place of a path: it is loaded as it stands. */
const ADDRESS = /^(https?:\/)?\//;
const EXTENSION = /\.[a-z0-9]{2,5}$/i;
const FILE: Partial<Record<AssetType, string>> = {
	picture: ".png",
	atlas: ".json",
	json: ".json",
	text: ".txt",
	binary: ".bin",
};

/** Loads assets by path and counts who uses them; the last user frees them. */
export class Resources {
	host: AssetHost = browserHost;
	/** Where assets lie, with a "/" at the end. */
	root = "/res/";
	/** Another root for paths that lie elsewhere. */
	rootOf: (path: string) => string | undefined = () => undefined;
	/** 2 on dense screens: the look's elements then come in double sharpness. */
	density = 1;
	/** The picture that stands in where the server has none at a path. */
	substituteOf: (path: string) => string | undefined = () => undefined;
	/** Pictures that are never freed once they have come, as the next window shows them again. */
	stays: (path: string) => boolean = () => false;
	/** A file did not come. */
	onMissing: (path: string) => void = () => {};

	private readonly entries = new Map<string, Entry>();
	/** Assets without users, and since when; the first one has been so for longest. */
	private readonly unused = new Map<string, number>();
	/** In the order in which they were asked for. */
	private readonly awaited = new Set<Awaited>();

	constructor() {
		clock.onFrame((seconds) => {
			this.sweep();
			this.watch(seconds);
		});
	}

	/**
	 * Answers exactly once and never inside this call. Each successful answer
	 * is one use, to be ended by `release`.
	 */
	load<T extends AssetType>(
		path: string,
		type: T,
		answer: (error: unknown, asset: Assets[T] | null) => void,
	): void {
		this.take(path, type).then(
			(asset) => clock.soon(() => answer(null, asset)),
			(error: unknown) => clock.soon(() => answer(error, null)),
		);
	}

	/** Loads an asset that will be asked for soon; this counts as a use too. */
	preload(path: string, type: AssetType, answer?: () => void): void {
		this.load(path, type, () => answer?.());
	}

	/** One more use of the asset. */
	take<T extends AssetType>(path: string, type: T): Promise<Assets[T]> {
		const key = keyOf(path, type);
		const entry = this.entries.get(key) ?? this.begin(key, path, type);
		entry.count++;
		this.unused.delete(key);
		return entry.ready as Promise<Assets[T]>;
	}

	/** The asset, if somebody has loaded it already; doesn't count as a use. */
	peek<T extends AssetType>(path: string, type: T): Assets[T] | undefined {
		return this.entries.get(keyOf(path, type))?.asset as Assets[T] | undefined;
	}

	release(path: string, type: AssetType): void {
		const key = keyOf(path, type);
		const entry = this.entries.get(key);
		if (!entry || entry.count === 0 || --entry.count > 0) return;
		if (!LINGERING.has(type)) this.drop(key);
		else if (!this.stays(path)) this.unused.set(key, clock.now);
	}

	/** How many assets are in use, for tests that look for forgotten ones. */
	get size(): number {
		return [...this.entries.values()].filter(({ count }) => count > 0).length;
	}

	/** What has been asked for and is still on its way, for tools that wait for it. */
	get coming(): string[] {
		return [...this.entries]
			.filter(([, { asset }]) => asset === undefined)
			.map(([key]) => key);
	}

	private sweep(): void {
		for (const [key, since] of this.unused) {
			if (clock.now - since < LINGER) break;
			this.unused.delete(key);
			this.drop(key);
		}
	}

	private watch(seconds: number): void {
		for (const asset of this.awaited) {
			asset.silence += Math.min(seconds, LONGEST_FRAME);
			if (asset.silence < PATIENCE) continue;
			this.awaited.delete(asset);
			asset.giveUp(new Silence("nothing comes"));
		}
	}

	/**
	 * On a slow line files wait for each other, so a piece of one is a sign for all. But
	 * scripts are small, and wait only for what was asked for before them: a window that
	 * never comes must not hold up the others for as long as pictures arrive.
	 */
	private hear(from: Awaited): void {
		let isLater = false;
		for (const asset of this.awaited) {
			isLater ||= asset === from;
			if (isLater || !asset.isScript) asset.silence = 0;
		}
	}

	/** The asset, or a failure when nothing comes any more. */
	private inTime(path: string, type: AssetType): Promise<unknown> {
		return new Promise((resolve, reject) => {
			const isScript = type === "prefab";
			const waiting = new AbortController();
			const giveUp = (error: Error) => {
				reject(error);
				waiting.abort();
			};
			const awaited: Awaited = { isScript, silence: 0, giveUp };
			this.awaited.add(awaited);
			const onPiece = () => this.hear(awaited);
			this.fetch(path, type, { onPiece, signal: waiting.signal })
				.then((asset) =>
					this.awaited.has(awaited) ? resolve(asset) : free(asset),
				)
				.catch(reject)
				.finally(() => {
					this.hear(awaited);
					this.awaited.delete(awaited);
				});
		});
	}

	private drop(key: string): void {
		this.entries.get(key)?.ready.then(free, () => {});
		this.entries.delete(key);
	}

	private begin(key: string, path: string, type: AssetType): Entry {
		const ready = this.inTime(path, type);
		const entry: Entry = { count: 0, ready };
		this.entries.set(key, entry);
		entry.ready.then(
			(asset) => {
				entry.asset = asset;
			},
			(error: unknown) => {
				if (this.entries.get(key) === entry) this.entries.delete(key);
				console.error(`load ${type} ${path}:`, error);
				this.onMissing(path);
			},
		);
		return entry;
	}

	private async fetch(
		path: string,
		type: AssetType,
		transfer: Transfer,
	): Promise<unknown> {
		if (type === "prefab") return this.host.prefab(path);
		if (type === "picture") return this.picture(path, transfer);
		const blob = await this.host.fetch(this.file(path, type), transfer);
		if (type === "text") return blob.text();
		if (type === "binary") return new Uint8Array(await blob.arrayBuffer());
		const json: unknown = JSON.parse(await blob.text());
		return type === "atlas"
			? this.atlas(path, json, transfer)
			: { name: base(path), json };
	}

	private file(path: string, type: AssetType): string {
		if (ADDRESS.test(path)) return path;
		const root = this.rootOf(path) ?? this.root;
		return root + (EXTENSION.test(path) ? path : path + FILE[type]);
	}

	private async picture(path: string, transfer: Transfer): Promise<Texture> {
		const density = path.startsWith("ui/") ? this.density : 1;
		const file = this.file(path, "picture");
		const sharp = density > 1 ? file.replace(EXTENSION, "@2x$&") : file;
		try {
			const blob = await this.host.fetch(sharp, transfer);
			return await this.host.decode(blob, density);
		} catch (error) {
			const other = this.substituteOf(path);
			if (other && error instanceof NoSuchFile)
				return this.picture(other, transfer);
			throw error;
		}
	}

	private async atlas(
		path: string,
		json: unknown,
		transfer: Transfer,
	): Promise<Atlas> {
		const sheet = json as AtlasFile;
		const scale = Number(sheet.meta.scale ?? 1);
		const folder = path.slice(0, path.lastIndexOf("/") + 1);
		const file = this.file(folder + sheet.meta.image, "picture");
		const blob = await this.host.fetch(file, transfer);
		const whole = await this.host.decode(blob, scale);
		const frames = new Map<string, Texture>();
		for (const [name, { frame, anchor }] of Object.entries(sheet.frames)) {
			const box = [frame.x, frame.y, frame.w, frame.h].map((n) => n / scale);
			frames.set(
				name,
				new Texture({
					source: whole.source,
					frame: new Rectangle(...box),
					defaultAnchor: anchor,
				}),
			);
		}
		return { name: base(path), frames, animations: sheet.animations ?? {} };
	}
}

interface AtlasFile {
	readonly frames: Readonly<
		Record<
			string,
			{
				readonly frame: { x: number; y: number; w: number; h: number };
				readonly anchor?: { x: number; y: number };
			}
		>
	>;
	readonly animations?: Readonly<Record<string, readonly string[]>>;
	readonly meta: { readonly image: string; readonly scale?: string };
}

const keyOf = (path: string, type: AssetType) =>
	`${type}:${type === "prefab" ? path : path.replace(EXTENSION, "").toLowerCase()}`;

const base = (path: string) =>
	path.slice(path.lastIndexOf("/") + 1).replace(EXTENSION, "");

function free(asset: unknown): void {
	if (asset instanceof Texture) freeTexture(asset);
	else if (isAtlas(asset)) {
		const [first, ...others] = asset.frames.values();
		for (const frame of others) frame.destroy();
		if (first) freeTexture(first);
	}
}

const isAtlas = (asset: unknown): asset is Atlas =>
	typeof asset === "object" && asset !== null && "frames" in asset;

function freeTexture(texture: Texture): void {
	if (texture.source instanceof PictureSource) texture.source.drop();
	texture.destroy(true);
}

const browserHost: AssetHost = {
	async fetch(path, transfer) {
		const answer = await fetch(path, { signal: transfer?.signal ?? null });
		if (answer.status === 404) throw new NoSuchFile(`404 for ${path}`);
		if (!answer.ok) throw new Error(`${answer.status} for ${path}`);
		const pieces: Uint8Array<ArrayBuffer>[] = [];
		const reader = answer.body?.getReader();
		for (;;) {
			const { value } = (await reader?.read()) ?? {};
			if (!value) return new Blob(pieces);
			pieces.push(value);
			transfer?.onPiece();
		}
	},
	async decode(file, density) {
		const source = await PictureSource.read(file, { resolution: density });
		// Otherwise fine lines break up where a picture is shown much smaller.
		source.autoGenerateMipmaps = source.pixelWidth * source.pixelHeight < LARGE;
		return new Texture({ source });
	},
	prefab: (path) => Promise.reject(new Error(`no prefab ${path}`)),
};

export const resources = new Resources();

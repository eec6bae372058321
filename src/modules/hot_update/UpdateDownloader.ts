import { http } from "#framework/HttpRequest";
import type { AppFiles } from "#framework/hosts";
import { sum } from "#utils/sum";
import {
	type Asset,
	compareVersion,
	isPlainPath,
	isWhole,
	type Manifest,
	openSigned,
	readManifest,
	secure,
} from "./manifest";

/** The manifest of the installed update. */
export const INSTALLED = "project.manifest";
const AT_ONCE = 4;
/** Milliseconds for one file. */
const PATIENCE = 300_000;

/** Hears how a download goes. */
export interface DownloadListener {
	progress(): void;
	fileFailed(path: string, error: unknown): void;
}

/**
 * Fetches the files in which the newest version differs from the app's. Each
 * version has a folder of its own, which counts only once all its files are
 * there and proved: until then the old version runs as it is.
 */
export class UpdateDownloader {
	local: Manifest;
	/** The newer version, once the check has found one. */
	remote: Manifest | undefined;
	totalBytes = 0;
	downloadedBytes = 0;

	private remoteBytes: Uint8Array = new Uint8Array();
	private missing: (readonly [path: string, asset: Asset])[] = [];

	constructor(
		private readonly files: AppFiles,
		builtIn: Manifest,
		private readonly storage: string,
	) {
		const installed = this.readInstalled();
		const isOutdated =
			installed && compareVersion(installed.version, builtIn.version) < 0;
		// A newer app has been installed over the update.
		if (isOutdated) files.remove(storage);
		this.local = (!isOutdated && installed) || builtIn;
	}

	/** An earlier run has left some of the files. */
	get isResuming(): boolean {
		return this.downloadedBytes > 0;
	}

	/** Where the installed version's files lie. Folders outside the app's own are passed over. */
	get searchPaths(): string[] {
		const own = this.folderOf(this.local);
		const allowed = [this.storage, this.files.resourceFolder];
		return [...(this.local.searchPaths ?? []), own]
			.map((path) => (path.startsWith("/") ? path : own + path))
			.map((path) => (path.endsWith("/") ? path : `${path}/`))
			.filter(
				(path) =>
					isPlainPath(path) && allowed.some((root) => path.startsWith(root)),
			);
	}

	/** Whether there is a newer version. Fails when its manifest does not come or cannot be trusted. */
	async checkUpdate(): Promise<boolean> {
		const { local } = this;
		const envelope = await http.get(secure(local.remoteManifestUrl));
		const bytes = await openSigned(envelope);
		const remote = readManifest(bytes);
		if (remote.name !== local.name)
			throw new Error("The manifest is that of another app");
		console.log("当前版本", local.version, "远程版本", remote.version);
		if (compareVersion(local.version, remote.version) >= 0) return false;
		this.remote = remote;
		this.remoteBytes = bytes;
		const changed = Object.entries(remote.assets).filter(
			([path, { sha256 }]) => local.assets[path]?.sha256 !== sha256,
		);
		this.missing = changed.filter(([path, asset]) => {
			const known = this.files.read(this.folderOf(remote) + path);
			return !known || !isWhole(known, asset);
		});
		this.totalBytes = sizeOf(changed);
		this.downloadedBytes = this.totalBytes - sizeOf(this.missing);
		return true;
	}

	/** Downloads what is still missing. True when nothing is any more: then the new version is the local one. */
	async update(listener: DownloadListener): Promise<boolean> {
		const { remote } = this;
		if (!remote) return false;
		const waiting = this.missing.splice(0);
		const work = async () => {
			for (let next = waiting.shift(); next; next = waiting.shift())
				try {
					await this.download(remote, ...next);
					listener.progress();
				} catch (error) {
					this.missing.push(next);
					listener.fileFailed(next[0], error);
				}
		};
		await Promise.all(Array.from({ length: AT_ONCE }, work));
		if (this.missing.length) return false;
		this.files.write(this.storage + INSTALLED, this.remoteBytes);
		this.local = remote;
		return true;
	}

	private async download(
		remote: Manifest,
		path: string,
		asset: Asset,
	): Promise<void> {
		const address = secure(remote.packageUrl + path);
		const limits = { patience: PATIENCE, most: asset.size };
		const bytes = await http.bytes(address, limits);
		if (!isWhole(bytes, asset)) throw new Error("The file's digest is wrong");
		this.files.write(this.folderOf(remote) + path, bytes);
		this.downloadedBytes += asset.size;
	}

	private folderOf({ version }: Manifest): string {
		return `${this.storage}${version}/`;
	}

	private readInstalled(): Manifest | undefined {
		const bytes = this.files.read(this.storage + INSTALLED);
		try {
			return bytes && readManifest(bytes);
		} catch {
			return undefined;
		}
	}
}

const sizeOf = (assets: readonly (readonly [string, Asset])[]) =>
	sum(assets, ([, { size }]) => size);

/*
 * Keeps all files in one JSON object under a single storage key. The constructor loads it, reads
 * are answered from memory, and each write or removal stores the whole object again. Folders exist
 * only as beginnings of paths.
 */
import type { AppFiles } from "#framework/hosts";
import type { Device } from "./Device";

const KEY = "app files";

/** An app's files, kept in the device's storage. */
export class StoredFiles implements AppFiles {
	readonly writableFolder = "/data/";
	readonly resourceFolder = "/app/";
	searchPaths: readonly string[] = [this.resourceFolder];

	/** In Base64, by path. */
	private readonly files: Record<string, string>;

	constructor(private readonly storage: Device["storage"]) {
		this.files = JSON.parse(storage.getItem(KEY) ?? "{}");
	}

	read(path: string): Uint8Array | undefined {
		const file = this.files[path];
		if (file === undefined) return undefined;
		return Uint8Array.from(atob(file), (byte) => byte.charCodeAt(0));
	}

	write(path: string, bytes: Uint8Array): void {
		// btoa refuses characters above 255, so each byte becomes one character of the same
		// number; read turns them back.
		const text = Array.from(bytes, (byte) => String.fromCharCode(byte));
		this.files[path] = btoa(text.join(""));
		this.save();
	}

	remove(path: string): void {
		// A trailing slash means everything below that folder.
		for (const file of path.endsWith("/") ? this.list(path) : [path])
			delete this.files[file];
		this.save();
	}

	hasFolder(folder: string): boolean {
		return this.list(folder).length > 0;
	}

	list(folder: string): string[] {
		return Object.keys(this.files).filter((path) => path.startsWith(folder));
	}

	private save(): void {
		this.storage.setItem(KEY, JSON.stringify(this.files));
	}
}

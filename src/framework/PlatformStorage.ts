import { report } from "#engine/fault";

type Box = Pick<Storage, "getItem" | "setItem" | "removeItem">;

/** The platform's raw key-value storage. Where it is missing, full or forbidden, values last for this run. */
export class PlatformStorage {
	private readonly unsaved = new Map<string, string>();

	constructor(private readonly box: Box | undefined = pageStorage()) {}

	get(key: string): string | null {
		return this.unsaved.get(key) ?? this.box?.getItem(key) ?? null;
	}

	set(key: string, text: string): void {
		this.unsaved.set(key, text);
		if (!this.box) return;
		try {
			this.box.setItem(key, text);
			this.unsaved.delete(key);
		} catch (error) {
			report(`saving "${key}"`, error);
		}
	}

	remove(key: string): void {
		this.unsaved.delete(key);
		this.box?.removeItem(key);
	}
}

export const platformStorage = new PlatformStorage();

function pageStorage(): Box | undefined {
	try {
		const box = globalThis.window?.localStorage;
		box?.getItem("");
		return box;
	} catch {
		return undefined; // the browser forbids it to this page, or has lost the file
	}
}

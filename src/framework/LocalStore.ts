import { type PlatformStorage, platformStorage } from "./PlatformStorage";
import { Vault } from "./Vault";

/** Remembers the player's settings and names on this device, and credentials in protected form only. */
export class LocalStore {
	constructor(
		private readonly storage: PlatformStorage = platformStorage,
		private readonly vault = new Vault(),
	) {}

	/** Secrets can be read from then on. */
	open(): Promise<void> {
		return this.vault.open();
	}

	/** The stored value if it is of the fallback's kind, else the fallback. */
	get(key: string, fallback?: string): string;
	get(key: string, fallback: number): number;
	get<T>(key: string, fallback: readonly T[]): T[];
	get(key: string, fallback: unknown = ""): unknown {
		const value = parse(this.storage.get(PREFIX + key));
		return kindOf(value) === kindOf(fallback) ? value : fallback;
	}

	set(key: string, value: string | number | readonly unknown[]): void {
		this.storage.set(PREFIX + key, JSON.stringify(value));
	}

	/** Forgets the value, and the secret of that name. */
	remove(key: string): void {
		this.storage.remove(PREFIX + key);
		void this.setSecret(key, "");
	}

	getSecret(key: string): string {
		return this.vault.get(key);
	}

	/** It can be read at once; the answer comes when it is stored. */
	setSecret(key: string, secret: string): Promise<void> {
		return this.vault.set(key, secret);
	}
}

/** Keeps these values apart from the platform's raw ones of the same name. */
const PREFIX = "store/";

export const localStore = new LocalStore();

function parse(text: string | null): unknown {
	if (text === null) return undefined;
	try {
		return JSON.parse(text);
	} catch {
		return undefined;
	}
}

function kindOf(value: unknown): string {
	return Array.isArray(value) ? "list" : typeof value;
}

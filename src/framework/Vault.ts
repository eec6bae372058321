import { clock } from "#engine/clock";
import { report } from "#engine/fault";

/** Where the vault keeps its key and its content: a place that can hold a key nobody can read. */
export interface Safe {
	get(name: string): Promise<unknown>;
	put(name: string, value: unknown): Promise<void>;
	/** Stores the value unless there is one already; answers the one that is there now. */
	keep(name: string, value: unknown): Promise<unknown>;
}

interface Sealed {
	readonly iv: Uint8Array<ArrayBuffer>;
	readonly data: ArrayBuffer;
}

const CIPHER = "AES-GCM";
/** Milliseconds after which a store that doesn't answer counts as missing; some browsers' never do. */
const PATIENCE = 3000;

/**
 * Remembers credentials. They are stored encrypted under a random key that the browser never hands out;
 * where there can be no such key, they last for this run and are stored nowhere.
 */
export class Vault {
	private readonly secrets = new Map<string, string>();
	private opened: Promise<CryptoKey | undefined> | undefined;
	private saved: Promise<void> = Promise.resolve();

	constructor(private readonly safe = browserSafe()) {}

	/** Brings into memory what was stored before, so that reading needs no waiting. */
	async open(): Promise<void> {
		this.opened ??= Promise.race([this.unlock(), patienceEnds()]);
		await this.opened;
	}

	get(name: string): string {
		return this.secrets.get(name) ?? "";
	}

	/** An empty text forgets the secret. The answer comes when it is stored. */
	set(name: string, secret: string): Promise<void> {
		if (this.secrets.get(name) === secret) return this.saved;
		this.secrets.set(name, secret);
		this.saved = this.saved
			.then(() => this.save())
			.catch((error) => report("storing credentials", error));
		return this.saved;
	}

	private async unlock(): Promise<CryptoKey | undefined> {
		if (!this.safe || !globalThis.crypto?.subtle) return undefined;
		try {
			const fresh = await crypto.subtle.generateKey(
				{ name: CIPHER, length: 256 },
				false,
				["encrypt", "decrypt"],
			);
			const key = (await this.safe.keep("key", fresh)) as CryptoKey;
			await this.load(key).catch((error) =>
				report("reading the stored credentials", error),
			);
			return key;
		} catch (error) {
			report("finding the key of the stored credentials", error);
			return undefined;
		}
	}

	private async load(key: CryptoKey): Promise<void> {
		const sealed = (await this.safe?.get("secrets")) as Sealed | undefined;
		if (!sealed) return;
		const { iv, data } = sealed;
		const plain = await crypto.subtle.decrypt({ name: CIPHER, iv }, key, data);
		const stored = JSON.parse(new TextDecoder().decode(plain));
		for (const [name, secret] of Object.entries<string>(stored))
			if (!this.secrets.has(name)) this.secrets.set(name, secret);
	}

	private async save(): Promise<void> {
		await this.open();
		const key = await this.opened;
		if (!key) return;
		const iv = crypto.getRandomValues(new Uint8Array(12));
		const known = [...this.secrets].filter(([, secret]) => secret);
		const plain = new TextEncoder().encode(
			JSON.stringify(Object.fromEntries(known)),
		);
		const data = await crypto.subtle.encrypt({ name: CIPHER, iv }, key, plain);
		await this.safe?.put("secrets", { iv, data } satisfies Sealed);
	}
}

const patienceEnds = () =>
	new Promise<undefined>((ends) =>
		clock.after(PATIENCE, () => ends(undefined)),
	);

/** IndexedDB can store a key without ever showing it; some pages have none. */
function browserSafe(): Safe | undefined {
	if (!hasDatabases()) return undefined;
	let box: Promise<IDBDatabase> | undefined;
	const open = async (mode: IDBTransactionMode) => {
		box ??= openDatabase();
		return (await box).transaction("vault", mode).objectStore("vault");
	};
	return {
		get: async (name) => answer((await open("readonly")).get(name)),
		async put(name, value) {
			await answer((await open("readwrite")).put(value, name));
		},
		async keep(name, value) {
			const store = await open("readwrite");
			const there = await answer(store.get(name));
			if (there === undefined) await answer(store.put(value, name));
			return there ?? value;
		},
	};
}

function hasDatabases(): boolean {
	try {
		return typeof indexedDB !== "undefined";
	} catch {
		return false; // the browser forbids even the question
	}
}

function openDatabase(): Promise<IDBDatabase> {
	const opening = indexedDB.open("vault", 1);
	opening.onupgradeneeded = () => opening.result.createObjectStore("vault");
	return answer(opening);
}

function answer<T>(request: IDBRequest<T>): Promise<T> {
	return new Promise((resolve, reject) => {
		request.onsuccess = () => resolve(request.result);
		request.onerror = () => reject(request.error);
	});
}

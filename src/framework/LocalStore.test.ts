/*
 * Checks what LocalStore, PlatformStorage and Vault keep across starts, and what they do when the
 * browser refuses or never answers. Device holds the plain texts and the safe in two maps that
 * outlive the stores, so a second start on the same device reads what the first one wrote. Secrets
 * are stored asynchronously: a test awaits the last write before it starts again, and opens the
 * new store before it expects them back.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { HandTime } from "#engine/HandTime";
import { LocalStore } from "./LocalStore";
import { PlatformStorage } from "./PlatformStorage";
import { type Safe, Vault } from "./Vault";

/** A device that remembers: each store made from it is the game after another start. */
class Device {
	readonly texts = new Map<string, string>();
	readonly safe = new Map<string, unknown>();

	start(hasSafe = true): LocalStore {
		const box = {
			getItem: (key: string) => this.texts.get(key) ?? null,
			setItem: (key: string, text: string) => void this.texts.set(key, text),
			removeItem: (key: string) => void this.texts.delete(key),
		};
		const safe: Safe = {
			get: async (name) => this.safe.get(name),
			put: async (name, value) => void this.safe.set(name, value),
			// A name that is taken keeps its value, and the caller gets the stored one back, which
			// may not be its own.
			keep: async (name, value) => {
				if (!this.safe.has(name)) this.safe.set(name, value);
				return this.safe.get(name);
			},
		};
		return new LocalStore(
			new PlatformStorage(box),
			new Vault(hasSafe ? safe : undefined),
		);
	}

	/** Everything that lies on the device, as a thief would read it. */
	get bytes(): string {
		// The entry is missing until a secret has been sealed, and stays so on a start without a
		// safe; an empty list stands in for it then.
		const sealed = this.safe.get("secrets") as { data: ArrayBuffer };
		return [...this.texts, Buffer.from(sealed?.data ?? []).toString()].join();
	}
}

test("values come back in their kind, or the fallback does", () => {
	const device = new Device();
	const store = device.start();
	store.set("volume", 0.5);
	store.set("last", ["7", "3"]);
	store.set("cg", "1");
	// Written past the store, without its prefix: the store's own value lies under "store/cg", so
	// both exist side by side and get must still return "1".
	device.texts.set("cg", "raw");

	const later = device.start();
	expect(later.get("volume", 1)).toBe(0.5);
	expect(later.get("last", [])).toEqual(["7", "3"]);
	expect(later.get("cg")).toBe("1");
	// The stored "1" is a string and the fallback a number, so the fallback 3 is returned; nothing
	// is converted.
	expect(later.get("cg", 3)).toBe(3);
	expect(later.get("missing", [])).toEqual([]);
});

const deny = () => {
	throw new DOMException("denied", "SecurityError");
};

// The first window throws as soon as localStorage is touched, the second only when an item is
// read, so both the access and the use have to be guarded.
test.each([
	[
		"forbids its storage",
		Object.defineProperty({}, "localStorage", { get: deny }),
	],
	["can't read its storage", { localStorage: { getItem: deny } }],
])("a browser that %s keeps values for this run", (_, window) => {
	vi.stubGlobal("window", window);
	onTestFinished(() => void vi.unstubAllGlobals());
	const storage = new PlatformStorage();
	storage.set("name", "关羽");
	expect(storage.get("name")).toBe("关羽");
	expect(storage.get("other")).toBeNull();
});

test("a safe that never answers holds nothing up", async () => {
	const never = () => new Promise<never>(() => {});
	const vault = new Vault({ get: never, put: never, keep: never });
	const time = HandTime.take();
	// Both calls start before time moves and are awaited after it: the safe's promises never
	// settle, so waiting here would hang the test.
	const opened = Promise.all([vault.set("name", "secret"), vault.open()]);
	await time.live(5000, 1000);
	await opened;
	expect(vault.get("name")).toBe("secret");
});

test("a browser that forbids even the question for databases loses no secret in this run", async () => {
	// The getter throws on mere access, before any database is opened. It is configurable so that
	// the property can be deleted again afterwards.
	Object.defineProperty(globalThis, "indexedDB", {
		configurable: true,
		get: deny,
	});
	onTestFinished(() => void Reflect.deleteProperty(globalThis, "indexedDB"));
	const vault = new Vault();
	await vault.set("name", "secret");
	expect(vault.get("name")).toBe("secret");
});

test("secrets come back after a start and lie nowhere in the clear", async () => {
	const device = new Device();
	const store = device.start();
	store.setSecret("other", "forgotten-credential");
	// Removing also sets the secret to an empty string. This write and the ones around it are not
	// awaited, so the last one, which is, must leave the safe with all of them applied in order.
	store.remove("other");
	store.setSecret("userPassword", "old-credential");
	await store.setSecret("userPassword", "my-credential");

	const later = device.start();
	// Before the store is opened a secret reads as empty and does not throw, so a caller can't
	// tell it from one that was never set.
	expect(later.getSecret("userPassword")).toBe("");
	await later.open();
	expect(later.getSecret("userPassword")).toBe("my-credential");
	expect(later.getSecret("other")).toBe("");
	expect(device.bytes).not.toContain("credential");
	const key = device.safe.get("key") as CryptoKey;
	// The key lies in the safe as an object that can be used but not exported, so its raw bytes
	// can't be read out.
	await expect(crypto.subtle.exportKey("raw", key)).rejects.toThrow();
});

test("without a safe place a secret lasts for this run only", async () => {
	const device = new Device();
	const store = device.start(false);
	await store.setSecret("userPassword", "my-credential");
	expect(store.getSecret("userPassword")).toBe("my-credential");
	expect(device.bytes).not.toContain("credential");
	expect(device.start(false).getSecret("userPassword")).toBe("");
});

test("a secret set while the store opens is not overwritten by the old one", async () => {
	const device = new Device();
	const before = device.start();
	await before.setSecret("userPassword", "old");

	const store = device.start();
	// Deliberately not awaited, so that the new secret is set while the old one is still being
	// loaded.
	const opening = store.open();
	store.setSecret("userPassword", "new");
	await opening;
	expect(store.getSecret("userPassword")).toBe("new");
});

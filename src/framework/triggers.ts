/** Keeps callbacks that wait until a scene has been played: rewards shown after the battle. */
export class Triggers {
	private readonly waiting = new Map<string, () => void>();

	/** Keeps the callback under the key; one that waits there already is dropped. */
	saveKey<Args extends readonly unknown[]>(
		key: string,
		callback: (...args: Args) => void,
		...args: Args
	): void {
		this.waiting.set(key, () => callback(...args));
	}

	/** Runs what waits under the key, once. */
	play(key: string): void {
		const run = this.waiting.get(key);
		this.waiting.delete(key);
		run?.();
	}

	/** Drops whatever waits. */
	clear(): void {
		this.waiting.clear();
	}
}

export const triggers = new Triggers();

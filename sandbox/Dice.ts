/** FNV-1a with a final mix, so that names that differ in one digit lie far apart. */
function hash(seed: string): number {
	let h = 2166136261;
	for (let i = 0; i < seed.length; i++)
		h = Math.imul(h ^ seed.charCodeAt(i), 16777619);
	h = Math.imul(h ^ (h >>> 15), 2246822507);
	return (h ^ (h >>> 13)) >>> 0;
}

/** Chance that repeats itself: the same seed always gives the same throws. */
export class Dice {
	private state: number;

	constructor(seed: string | number) {
		this.state = typeof seed === "string" ? hash(seed) : seed >>> 0;
	}

	/** From 0 up to, not including, 1. */
	next(): number {
		this.state = (this.state + 0x6d2b79f5) | 0;
		let t = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state);
		t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
		return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
	}

	between(low: number, high: number): number {
		return low + (high - low) * this.next();
	}

	/** A whole number; both ends are possible. */
	whole(low: number, high: number): number {
		return Math.floor(this.between(low, high + 1));
	}

	/** True with this probability, from 0 to 1. */
	chance(probability: number): boolean {
		return this.next() < probability;
	}

	pick<const T>(list: readonly [T, ...T[]]): T;
	pick<T>(list: readonly T[]): T | undefined;
	pick<T>(list: readonly T[]): T | undefined {
		return list[Math.floor(this.next() * list.length)];
	}

	/** One of the list, each as likely as its weight; nothing if all weigh 0. */
	weighted<T>(list: readonly T[], weightOf: (one: T) => number): T | undefined {
		let left = this.next() * list.reduce((sum, one) => sum + weightOf(one), 0);
		return list.find((one) => {
			left -= weightOf(one);
			return left < 0;
		});
	}

	/** A copy of the list in random order. */
	shuffled<T>(list: readonly T[]): T[] {
		return list
			.map((one) => ({ one, place: this.next() }))
			.sort((a, b) => a.place - b.place)
			.map(({ one }) => one);
	}
}

/** Numbers and choices by chance. */
export class MathUtil {
	/** A whole number from `min` to `max`, both included. */
	static randomRangeInt(min: number, max: number): number {
		return min + Math.floor(Math.random() * (max - min + 1));
	}

	/** One of the list; nothing when it is empty. */
	static pick<T>(list: readonly T[]): T | undefined {
		return list[MathUtil.randomRangeInt(0, list.length - 1)];
	}
}

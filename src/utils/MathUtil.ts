/** Numbers and choices by chance. */
export class MathUtil {
	/** A whole number from `min` to `max`, both included. */
	static randomRangeInt(min: number, max: number): number {
		return min + Math.floor(Math.random() * (max - min + 1));
	}

	/** Rounds to six decimals, which takes away the error of binary fractions: 100 × 0.07 is 7 again. */
	static roundDecimal(value: number): number {
		return Math.round(value * 1e6) / 1e6;
	}

	/** Cuts to a whole number, without the error of binary fractions: 680 × 0.7 is 476, not 475. */
	static cut(value: number): number {
		return Math.trunc(MathUtil.roundDecimal(value));
	}

	/** The value, but no less and no more than this. */
	static clamp(value: number, least: number, most: number): number {
		return Math.min(most, Math.max(least, value));
	}

	/** One of the list; nothing when it is empty. */
	static pick<T>(list: readonly T[]): T | undefined {
		return list[MathUtil.randomRangeInt(0, list.length - 1)];
	}
}

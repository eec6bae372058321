/** Numbers by chance. */
export class MathUtil {
	/** A whole number from `min` to `max`, both included. */
	static randomRangeInt(min: number, max: number): number {
		return min + Math.floor(Math.random() * (max - min + 1));
	}
}

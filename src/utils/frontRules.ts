/** Of the eight troops; the last one is their heart. */
export const FRONTS = 16;

/** A standing front opens when one of those in its condition has fallen, the last one when all others have. */
export function isFrontOpen(
	{ fronts = 0, condition }: { fronts?: number; condition?: string },
	passed: readonly number[],
): boolean {
	const hasFallen = (front: number) => passed.includes(front);
	if (hasFallen(fronts)) return false;
	if (fronts === FRONTS)
		return Array.from({ length: FRONTS - 1 }, (_, i) => i + 1).every(hasFallen);
	return !condition || condition.split("|").map(Number).some(hasFallen);
}

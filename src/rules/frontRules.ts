/** Of the eight troops; the last one is their heart. */
export const FRONTS = 16;

type Front = { fronts?: number; condition?: string };

/** A standing front opens when one of those in its condition has fallen, the last one when all others have. */
export function isFrontOpen(
	{ fronts = 0, condition }: Front,
	passed: readonly number[],
): boolean {
	const hasFallen = (front: number) => passed.includes(front);
	if (hasFallen(fronts)) return false;
	if (fronts === FRONTS)
		return Array.from({ length: FRONTS - 1 }, (_, i) => i + 1).every(hasFallen);
	return !condition || conditionsOf({ condition }).some(hasFallen);
}

/** Whether the fall of one front can open the other. */
export const isCondition = (one: Front, other: Front): boolean =>
	conditionsOf(other).includes(one.fronts ?? 0);

const conditionsOf = ({ condition = "" }: Front) =>
	condition.split("|").map(Number);

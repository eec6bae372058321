/** Ranks of one stage of nobility. */
export const RANKS_A_STAGE = 10;

export const stageOfNobility = (level: number): number =>
	Math.floor(level / RANKS_A_STAGE);

/** By how much the table's experience of a rank is multiplied. */
export function nobilityExpFactor(level: number): number {
	if (level >= 70) return 12;
	return level >= 30 ? 4 : 1;
}

/** 0, 1 or 2: weekly caps and additions change behind the levels 30 and 70. */
const tierOf = (level: number) => Number(level > 30) + Number(level > 70);

export const weeklyExpCap = (level: number): number =>
	1000 * (tierOf(level) + 1);

/** In percent. */
export function fanaticalAddition(level: number, points: number): number {
	const steps = Math.floor(points / 50);
	return (
		300 - 100 * tierOf(level) + (steps && Math.min((steps + 1) * 100, 800))
	);
}

/** The pieces that stand in for those of any drawing, by corner. */
export const COMMON_PIECES: readonly number[] = [9, 10, 11, 12];
export const STONES_A_PIECE = 20;
/** Of exclusive weapons and soul seals alike. */
export const LEVELS_A_RANK = 10;

/** How many loose solo weapons a role of this level may own. */
export const soloCapacity = (level: number): number =>
	100 + 5 * Math.floor(Math.max(0, level - 220) / 5);

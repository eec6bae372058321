/** The pieces that stand in for those of any drawing, by corner. */
export const COMMON_PIECES: readonly number[] = [9, 10, 11, 12];
export const STONES_A_PIECE = 20;
/** Of exclusive weapons and soul seals alike. */
export const LEVELS_A_RANK = 10;

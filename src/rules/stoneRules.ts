/** The lowest stone for critical hits, counter-attacks and less damage. */
export const FIRST_STONES = [1, 8, 15];

const FINE_STONE = 5;
const FINE_ROLE_LEVEL = 230;

/** Whether a role of this level may make stones of that one. */
export const mayMakeStone = (stoneLevel: number, roleLevel: number): boolean =>
	stoneLevel < FINE_STONE || roleLevel >= FINE_ROLE_LEVEL;

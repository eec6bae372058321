/** Morale at which an army uses its skill. */
export const FULL_MORALE = 100;

/** The row of a slot, from 0 at the front: slots 1 to 3 face the enemy. */
export const rowOf = (slot: number): number => Math.floor((slot - 1) / 3);

/** The file of a slot, from 0 at the far edge of the field: slots 1, 4 and 7 stand behind each other. */
export const fileOf = (slot: number): number => (slot - 1) % 3;

/** Soldiers that the shield adds to an army of this full strength. */
export const shieldOf = (maxSoldiers: number): number =>
	Math.min(Math.floor(maxSoldiers * 0.2), 70_000);

/** Duels of a team battle that are fought side by side. */
export const MOST_LANES = 3;

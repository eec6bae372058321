/** Heights on the map of the main city, from the ground up. */
export const SHADOWS = 100;
export const BUILDINGS = 1000;
/** Petals and snow hide no names. */
export const AIR = 8000;
/** Names and levels. */
export const SIGNS = 9000;
export const ABOVE_BUILDINGS = 10_000;

/** Buildings stand at this height less the place of their middle on the ground. */
const FARTHEST = 402;
/** Each change of height sorts the map, so it comes in steps. */
const STEP = 16;

/** The height of somebody whose feet are there, among the buildings. */
export const depthOf = (y: number): number =>
	BUILDINGS + Math.round((FARTHEST - y) / STEP) * STEP;

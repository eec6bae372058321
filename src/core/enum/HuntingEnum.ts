/** Kind of hunt sent to the server: ordinary, then the three paid ones. */
export const HUNTING_GAME_TYPE = {
	NOR: 0,
	ONE: 1,
	TWO: 2,
	THREE: 3,
} as const;
export type HUNTING_GAME_TYPE =
	(typeof HUNTING_GAME_TYPE)[keyof typeof HUNTING_GAME_TYPE];

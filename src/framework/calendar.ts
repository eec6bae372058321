/** The date of the game's world. */
export const calendar = {
	year: 0,
	/** 0 spring, 1 summer, 2 autumn, 3 winter. */
	season: 0,
};

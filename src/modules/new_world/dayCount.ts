/** How much of a day's share is left or used up, such as "2/5"; nothing until the server has told. */
export const dayCount = (count: number | undefined, most: number): string =>
	count === undefined ? "" : `${count}/${most}`;

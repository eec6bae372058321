/** Silver for an investment of a size, by the development that it adds to. */
export const investCost = (size: number, development: number): number =>
	Math.trunc(((size * development) / 10_000) * 3);

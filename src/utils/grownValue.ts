/** What a further effect of an item has grown to. Chances are fractions; of points, a started one counts, so that a first step can be felt. */
export function grownValue(
	{ value, increase }: { readonly value: number; readonly increase: number },
	level: number,
): number {
	const grown = value + increase * (level - 1);
	return Number.isInteger(value) ? Math.ceil(grown) : grown;
}

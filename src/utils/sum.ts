/** Adds up numbers, or what `numberOf` gives for each entry of a list; what is missing counts as 0. */
export function sum(numbers: Iterable<number>): number;
export function sum<T>(
	list: Iterable<T>,
	numberOf: (entry: T) => number | undefined,
): number;
export function sum<T>(
	list: Iterable<T>,
	numberOf: (entry: T) => number | undefined = Number,
): number {
	let total = 0;
	for (const entry of list) total += numberOf(entry) ?? 0;
	return total;
}

export const DIVINATION_PRICE = 2;
export const AUTO_SAIL_PRICE = 5;
export const TOP_BOAT_LEVEL = 10;
/** The arrows in the three clouds while a divination is in force. */
export const CLOUD_ARROWS: readonly number[] = [10_000, 20_000, 50_000];

export const maySailByItself = (vip: number, level: number): boolean =>
	vip >= 8 || level >= 150;

/** A run of ranks that ends with `rank` and admits values from `limitPoints` on. */
export interface Bracket {
	readonly rank: number;
	readonly limitPoints: number;
}

/** The rank of each value, best first: the next free place of the first bracket that admits it; 0 when there is none. */
export function bracketRanks(
	values: readonly number[],
	brackets: readonly Bracket[],
): number[] {
	const runs = brackets.map(({ rank, limitPoints }, i) => ({
		limitPoints,
		next: (brackets[i - 1]?.rank ?? 0) + 1,
		last: i ? rank : 1,
	}));
	return values.map((value) => {
		const run = runs.find(
			({ limitPoints, next, last }) => limitPoints <= value && next <= last,
		);
		return run ? run.next++ : 0;
	});
}

/** The same work done in two ways; `npm run bench` tells how much longer ours takes. */
export interface Comparison {
	readonly name: string;
	/** The most that ours may take, as a multiple of the plain way. */
	readonly limit: number;
	ours(): void;
	plain(): void;
}

export interface Measured {
	readonly name: string;
	readonly limit: number;
	/** Medians of all runs: milliseconds, and how many times as long ours took. */
	readonly ours: number;
	readonly plain: number;
	readonly ratio: number;
}

const WARM_UP = 5;
const RUNS = 9;

/** Runs both ways in turn, so that a busy machine slows both alike. */
export function measure({ name, limit, ours, plain }: Comparison): Measured {
	const pairs: { ours: number; plain: number }[] = [];
	for (let run = -WARM_UP; run < RUNS; run++) {
		const pair = { ours: timeOf(ours), plain: timeOf(plain) };
		if (run >= 0) pairs.push(pair);
	}
	return {
		name,
		limit,
		ours: median(pairs.map((pair) => pair.ours)),
		plain: median(pairs.map((pair) => pair.plain)),
		ratio: median(pairs.map((pair) => pair.ours / pair.plain)),
	};
}

export function timeOf(job: () => void): number {
	const start = performance.now();
	job();
	return performance.now() - start;
}

const median = (times: readonly number[]): number =>
	times.toSorted((a, b) => a - b)[times.length >> 1] ?? 0;

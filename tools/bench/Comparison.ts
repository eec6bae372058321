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
	/** Milliseconds, the median of all runs. */
	readonly ours: number;
	readonly plain: number;
}

const WARM_UP = 5;
const RUNS = 9;

/** Runs both ways in turn, so that a busy machine slows both alike. */
export function measure({ name, limit, ours, plain }: Comparison): Measured {
	const times = { ours: [] as number[], plain: [] as number[] };
	for (let run = -WARM_UP; run < RUNS; run++) {
		const [a, b] = [timeOf(ours), timeOf(plain)];
		if (run < 0) continue;
		times.ours.push(a);
		times.plain.push(b);
	}
	return { name, limit, ours: median(times.ours), plain: median(times.plain) };
}

function timeOf(job: () => void): number {
	const start = performance.now();
	job();
	return performance.now() - start;
}

const median = (times: readonly number[]): number =>
	times.toSorted((a, b) => a - b)[times.length >> 1] ?? 0;

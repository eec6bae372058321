import type { Result } from "./Result";

/** The same work done in two ways; `npm run bench` tells how much longer ours takes. */
export interface Comparison {
	readonly name: string;
	/** The most that ours may take, as a multiple of the plain way. */
	readonly limit: number;
	ours(): void;
	plain(): void;
}

const ROUNDS = 5;
/** Runs of one way before the other has its turn: else the same one would be held up each time that memory is freed. */
const IN_A_ROW = 3;

/** Compares the fastest runs: whatever else the machine does can only add to them. */
export function compare({ name, limit, ours, plain }: Comparison): Result {
	const times = { ours: Infinity, plain: Infinity };
	for (let round = 0; round < ROUNDS; round++) {
		times.ours = Math.min(times.ours, fastest(ours));
		times.plain = Math.min(times.plain, fastest(plain));
	}
	const ratio = times.ours / times.plain;
	const [a, b] = [times.ours, times.plain].map((time) => time.toFixed(2));
	return {
		isWell: ratio <= limit,
		line: `${name}: ${ratio.toFixed(2)} × plain, at most ${limit} (${a} ms, ${b} ms)`,
	};
}

const fastest = (job: () => void) =>
	Math.min(...Array.from({ length: IN_A_ROW }, () => timeOf(job)));

export function timeOf(job: () => void): number {
	const start = performance.now();
	job();
	return performance.now() - start;
}

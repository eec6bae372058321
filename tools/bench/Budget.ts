import type { Result } from "./Result";

const RUNS = 30;

/** Work of the running game that may take only so much script time. */
export interface Budget {
	readonly name: string;
	/** In milliseconds. */
	readonly limit: number;
	/** Does the work once, and returns the milliseconds that it took. */
	run(): Promise<number>;
}

/** Takes the time of the fastest run: whatever else the machine does can only add to it. */
export async function time({ name, limit, run }: Budget): Promise<Result> {
	const times: number[] = [];
	while (times.length < RUNS) times.push(await run());
	return inTime(name, Math.min(...times), limit);
}

export const inTime = (name: string, time: number, limit: number): Result => ({
	isWell: time <= limit,
	line: `${name}: ${time.toFixed(2)} ms, at most ${limit}`,
});

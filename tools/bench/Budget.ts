import { median, RUNS, WARM_UP } from "./Comparison";

/** Work of the running game that may take only so much script time. Unlike a ratio, it needs an idle machine. */
export interface Budget {
	readonly name: string;
	/** In milliseconds. */
	readonly limit: number;
	/** Does the work once, and returns the milliseconds that it took. */
	run(): Promise<number>;
}

export interface Timed extends Omit<Budget, "run"> {
	/** The median of all runs. */
	readonly time: number;
}

export async function time({ name, limit, run }: Budget): Promise<Timed> {
	const times: number[] = [];
	while (times.length < WARM_UP + RUNS) times.push(await run());
	return { name, limit, time: median(times.slice(WARM_UP)) };
}

const RUNS = 30;

/** Work of the running game that may take only so much script time. */
export interface Budget {
	readonly name: string;
	/** In milliseconds. */
	readonly limit: number;
	/** Does the work once, and returns the milliseconds that it took. */
	run(): Promise<number>;
}

export interface Timed extends Omit<Budget, "run"> {
	/** Of the fastest run: whatever else the machine does can only add to it. */
	readonly time: number;
}

export async function time({ name, limit, run }: Budget): Promise<Timed> {
	const times: number[] = [];
	while (times.length < RUNS) times.push(await run());
	return { name, limit, time: Math.min(...times) };
}

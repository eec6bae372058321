import { openGame } from "../../e2e/openGame";
import type { Timed } from "./Budget";
import type { Measured } from "./Comparison";

/** Measures in the browser, where players are. */
export default async function bench(): Promise<void> {
	const comparisons = await resultsOf<Measured>("tools/bench/", "page");
	for (const { name, ours, plain, ratio, limit } of comparisons)
		print(
			ratio <= limit,
			`${name}: ${ratio.toFixed(2)} × plain, at most ${limit} (${ours.toFixed(2)} ms, ${plain.toFixed(2)} ms)`,
		);
	for (const { name, time, limit } of await resultsOf<Timed>("?view=", "game"))
		print(time <= limit, `${name}: ${time.toFixed(2)} ms, at most ${limit}`);
}

/** Opens an address, and runs a module of this folder there. */
async function resultsOf<Result>(path: string, module: string) {
	const game = await openGame({ path });
	try {
		if (path.startsWith("?")) await game.rest();
		return await game.page.evaluate<Result[]>(
			`import("/tools/bench/${module}.ts").then(({ results }) => results)`,
		);
	} finally {
		for (const fault of game.faults) console.log(`  ${fault}`);
		await game.close();
	}
}

function print(isWell: boolean, line: string): void {
	console.log(`${isWell ? "✓" : "✗"} ${line}`);
	if (!isWell) process.exitCode = 1;
}

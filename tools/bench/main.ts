import { openGame } from "../../e2e/openGame";
import type { Measured } from "./Comparison";

/** Measures in the browser, where players are, and prints how our work compares with the plain way. */
export default async function bench(): Promise<void> {
	const { page, faults, close } = await openGame({ path: "tools/bench/" });
	try {
		const results = await page.evaluate<Measured[]>(
			`import("/tools/bench/page.ts").then(({ results }) => results)`,
		);
		for (const { name, ours, plain, ratio, limit } of results) {
			const well = ratio <= limit;
			console.log(
				`${well ? "✓" : "✗"} ${name}: ${ratio.toFixed(2)} × plain, at most ${limit} (${ours.toFixed(2)} ms, ${plain.toFixed(2)} ms)`,
			);
			if (!well) process.exitCode = 1;
		}
	} finally {
		for (const fault of faults) console.log(`  ${fault}`);
		await close();
	}
}

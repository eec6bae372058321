import { openGame } from "../../e2e/openGame";
import { addMeters } from "./meters";
import type { Result } from "./Result";

/** Measures in the browser, where players are. */
export default async function bench(): Promise<void> {
	await run("tools/bench/", "page");
	await run("?view=", "game");
	await run("?view=", "tour");
}

/** Opens an address, runs a module of this folder there, and prints its results. */
async function run(path: string, module: string): Promise<void> {
	const game = await openGame({ path });
	game.page.on("console", (message) => {
		if (message.type() === "info") console.log(message.text());
	});
	try {
		await addMeters(game.page);
		if (path.startsWith("?")) await game.rest();
		const results = await game.page.evaluate<Result[]>(
			`import("/tools/bench/${module}.ts").then(({ results }) => results)`,
		);
		for (const { isWell, line } of results) {
			console.log(`${isWell ? "✓" : "✗"} ${line}`);
			if (!isWell) process.exitCode = 1;
		}
	} finally {
		// What has lost its pictures is measured without them.
		for (const fault of game.faults) {
			console.log(`✗ ${fault}`);
			process.exitCode = 1;
		}
		await game.close();
	}
}

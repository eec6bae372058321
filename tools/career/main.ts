import { runnerImport } from "vite";
import type { Way } from "./career";

/** Plays a new role from level 1 on: `npm run career 30 brief` for 30 days in one of its `WAYS`. */
export default async function main([
	days = "450",
	way = "busy",
]: string[]): Promise<void> {
	// The settings of the sandbox come from the environment in which a module is loaded.
	process.loadEnvFile(".env.development");
	const { module } = await runnerImport<typeof import("./career")>(
		"./tools/career/career.ts",
	);
	if (!(way in module.WAYS)) throw new Error(`No way to play: ${way}`);
	module.play(Number(days), way as Way);
}

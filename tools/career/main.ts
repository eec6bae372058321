import { runnerImport } from "vite";

/** Plays a new role from level 1 on: `npm run career 30` for 30 days. */
export default async function main([days = "450"]: string[]): Promise<void> {
	// The settings of the sandbox come from the environment in which a module is loaded.
	process.loadEnvFile(".env.development");
	const { module } = await runnerImport<typeof import("./career")>(
		"./tools/career/career.ts",
	);
	module.play(Number(days));
}

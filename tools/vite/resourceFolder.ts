import { spawn } from "node:child_process";
import { once } from "node:events";
import { resolve } from "node:path";
import { loadEnv, type Plugin, type ResolvedConfig } from "vite";

/** Puts beside the client what it asks for below its resource address: "res/" in the finished folder. */
export function resourceFolder(): Plugin {
	let config: ResolvedConfig;
	return {
		name: "resource-folder",
		// In the sandbox's own build the sandbox answers.
		apply: (_, { command, mode }) =>
			command === "build" && mode !== "development",
		configResolved(resolved) {
			config = resolved;
		},
		async closeBundle(error) {
			if (error) return;
			const { root, build, env, mode } = config;
			const folder = resolve(root, build.outDir, "res");
			const tool = spawn(
				process.execPath,
				["tools/setup.mjs", "resources", folder],
				{
					cwd: root,
					stdio: "inherit",
					env: {
						...process.env,
						...loadEnv(mode, root, "ART_DIR"),
						MAVO_LANG: env.MAVO_LANG ?? "",
					},
				},
			);
			const [status] = await once(tool, "exit");
			if (status !== 0) this.error("The resources could not be made.");
		},
	};
}

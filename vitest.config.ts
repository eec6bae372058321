import { loadEnv } from "vite";
import {
	defineConfig,
	type Plugin,
	type TestProjectInlineConfiguration,
} from "vitest/config";
import { tableForms } from "./tools/vite/tableForms.ts";

const env = loadEnv("development", ".", ["VITE_", "MAVO_"]);

/** What a glob stands for changes without its file changing; Vitest itself overlooks globs with a type argument. */
const uncachedGlobs: Plugin = {
	name: "uncached-globs",
	configureVitest({ experimental_defineCacheKeyGenerator: defineKey }) {
		defineKey(({ sourceCode }) =>
			sourceCode.includes("import.meta.glob") ? false : undefined,
		);
	},
};

const plugins = [uncachedGlobs, tableForms()];

/** Tests without a browser. */
const inNode = {
	environment: "node",
	testTimeout: 60_000,
	hookTimeout: 60_000,
	// `freshModules.ts` isolates the files at a fraction of the cost.
	isolate: false,
	// Transformed files are kept between runs; `npx vitest --clearCache` drops them.
	experimental: { fsModuleCache: true },
	setupFiles: [
		"tools/test/freshModules.ts",
		"tools/test/pixiInNode.ts",
		"tools/test/failOnFaults.ts",
	],
	// One file in place of its hundreds.
	deps: { optimizer: { ssr: { enabled: true, include: ["pixi.js"] } } },
};

/** The same client with a server that says no more than it must. It joins the others once its list of open tests is whole. */
const quiet: TestProjectInlineConfiguration = {
	plugins,
	test: {
		...inNode,
		name: "quiet",
		env: { ...env, SANDBOX_QUIET: "1" },
		include: [
			"src/{cache,core,modules,windows}/**/*.test.{ts,tsx}",
			"src/monkey.test.ts",
		],
		setupFiles: [...inNode.setupFiles, "tools/test/quietServer.ts"],
	},
};

export default defineConfig({
	test: {
		// What the game logs matters only where a test fails.
		silent: "passed-only",
		projects: [
			{
				plugins,
				test: {
					...inNode,
					name: "node",
					env,
					include: ["{src,sandbox,tools}/**/*.test.{ts,tsx}"],
					// They join once their lists of open views have been tried.
					exclude: process.env.OPEN ? [] : ["src/windows/**"],
				},
			},
			...(process.env.OPEN ? [quiet] : []),
			{
				test: {
					name: "browser",
					include: ["e2e/**/*.test.ts"],
					environment: "node",
					testTimeout: 180_000,
					hookTimeout: 180_000,
					// Each runs a game server of its own: they wait for the others, and take turns.
					sequence: { groupOrder: 1 },
					maxWorkers: 3,
				},
			},
		],
	},
});

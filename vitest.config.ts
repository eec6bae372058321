import { availableParallelism, totalmem } from "node:os";
import { loadEnv } from "vite";
import {
	defineConfig,
	type Plugin,
	type TestProjectInlineConfiguration,
} from "vitest/config";
import { BaseSequencer, type TestSpecification } from "vitest/node";
import { tableForms } from "./tools/vite/tableForms.ts";

// Midnight and the hours of wars come at the same moment wherever the tests run.
process.env.TZ = "Asia/Shanghai";

/** A container may have less than its machine. */
const memory = Math.min(totalmem(), process.constrainedMemory() || Infinity);
/** Each worker takes up to 2 GB; one more is left for Vitest and the system. */
const workers = Math.max(1, Math.floor((memory - 1e9) / 2e9));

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

/** Files that share one test's cases take longest. In a fresh clone Vitest would run these short files last. */
class PartsFirst extends BaseSequencer {
	override async sort(files: TestSpecification[]) {
		const sorted = await super.sort(files);
		const isPart = ({ moduleId }: TestSpecification) =>
			/\/part\d+\./.test(moduleId);
		return [
			...sorted.filter(isPart),
			...sorted.filter((file) => !isPart(file)),
		];
	}
}

const DEPLOY = "e2e/deploy.test.ts";

/** Tests in a real browser. What they share is made before any test begins, and only if it is needed. */
const inBrowser = (
	name: string,
	globalSetup: string,
	files: { include: string[]; exclude?: string[] },
): TestProjectInlineConfiguration => ({
	plugins: [uncachedGlobs, tableForms()],
	test: {
		name,
		globalSetup,
		...files,
		// No world outlives its test.
		env: { ...env, SANDBOX_DIR: "" },
		environment: "node",
		// Files share a browser and the sandbox's modules; each has a world of its own.
		isolate: false,
		experimental: { fsModuleCache: true },
		// Each step has a limit of its own, and busy machines are slow.
		testTimeout: 600_000,
		hookTimeout: 180_000,
		expect: { poll: { timeout: 60_000 } },
		// Each runs a game server of its own: they wait for the others, and take turns.
		sequence: { groupOrder: 1 },
		maxWorkers: Math.min(4, workers),
	},
});

export default defineConfig({
	test: {
		sequence: { sequencer: PartsFirst },
		// What the game logs matters only where a test fails.
		silent: "passed-only",
		// Here it leaves the last word to `--maxWorkers`; a project's own wouldn't.
		maxWorkers: Math.min(availableParallelism(), workers),
		projects: [
			{
				plugins: [uncachedGlobs, tableForms()],
				test: {
					name: "node",
					env,
					include: ["{src,sandbox,tools,guards}/**/*.test.{ts,tsx}"],
					environment: "node",
					testTimeout: 60_000,
					hookTimeout: 60_000,
					expect: { poll: { timeout: 30_000 } },
					// `freshModules.ts` isolates the files at a fraction of the cost.
					isolate: false,
					execArgv: [
						// Code lives for one file only: what is optimised early takes longer than it saves.
						// Newer Nodes refuse the option, and are quicker without it.
						...(process.version.startsWith("v20.")
							? ["--interrupt-budget=660000"]
							: []),
						// A worker needs half of it. With more, Node leaves the garbage of many files lying.
						"--max-old-space-size=1200",
						// Views live shortly: with the usual 16 MB they are copied before they die.
						"--max-semi-space-size=64",
					],
					// Transformed files are kept between runs; `npx vitest --clearCache` drops them.
					experimental: { fsModuleCache: true },
					setupFiles: [
						"tools/test/freshModules.ts",
						"tools/test/pixiInNode.ts",
						"tools/test/failOnFaults.ts",
						"tools/test/holdLogs.ts",
					],
					// One file in place of its hundreds.
					deps: { optimizer: { ssr: { enabled: true, include: ["pixi.js"] } } },
				},
			},
			inBrowser("browser", "e2e/buildClient.ts", {
				include: ["e2e/**/*.test.ts"],
				exclude: [DEPLOY],
			}),
			inBrowser("deploy", "e2e/buildFolder.ts", { include: [DEPLOY] }),
		],
	},
});

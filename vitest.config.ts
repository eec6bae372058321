import { loadEnv } from "vite";
import { defineConfig } from "vitest/config";

const env = loadEnv("development", ".", ["VITE_", "MAVO_"]);

export default defineConfig({
	test: {
		// What the game logs matters only where a test fails.
		silent: "passed-only",
		projects: [
			{
				test: {
					name: "node",
					env,
					include: ["{src,sandbox,tools}/**/*.test.{ts,tsx}"],
					environment: "node",
					testTimeout: 60_000,
					hookTimeout: 60_000,
					setupFiles: [
						"tools/test/pixiInNode.ts",
						"tools/test/failOnFaults.ts",
					],
					// Loading its hundreds of files anew for each test file takes most of the time.
					deps: { optimizer: { ssr: { enabled: true, include: ["pixi.js"] } } },
				},
			},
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

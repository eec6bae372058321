import { defineConfig } from "vitest/config";

export default defineConfig({
	test: {
		projects: [
			{
				test: {
					name: "node",
					include: [
						"src/**/*.test.{ts,tsx}",
						"sandbox/**/*.test.ts",
						"tools/**/*.test.ts",
					],
					environment: "node",
					isolate: false,
					setupFiles: ["tools/test/pixiInNode.ts"],
				},
			},
		],
	},
});

import { mkdtemp, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { build } from "vite";
import type { TestProject } from "vitest/node";
import { standIn } from "../tools/vite/sandboxPlugin";

/** Builds the client once for all tests: a browser loads it in half the time that its single files take. */
export default async function buildClient(project: TestProject) {
	const outDir = await mkdtemp(join(tmpdir(), "client-"));
	await build({
		mode: "development",
		logLevel: "error",
		build: {
			outDir,
			minify: false,
			rolldownOptions: { input: ["index.html", "e2e/widgets/index.html"] },
		},
		plugins: [
			{
				name: "stand-in",
				transformIndexHtml: { order: "pre", handler: () => [standIn] },
			},
		],
	});
	project.provide("client", outDir);
	return () => rm(outDir, { recursive: true });
}

declare module "vitest" {
	interface ProvidedContext {
		/** The folder of the built client. */
		client: string;
	}
}

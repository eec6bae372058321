import { readFileSync } from "node:fs";
import { mkdtemp, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { gzipSync } from "node:zlib";
import { build, type PreviewServer, preview } from "vite";
import { afterAll, beforeAll, expect, onTestFinished, test, vi } from "vitest";
import { addressOf, openGame } from "./openGame";

const options = { mode: "development", logLevel: "error" } as const;
let outDir: string;
let server: PreviewServer;

beforeAll(async () => {
	outDir = await mkdtemp(join(tmpdir(), "build-"));
	vi.stubEnv("NODE_ENV", "production");
	vi.stubEnv("SANDBOX_DIR", "");
	await build({ ...options, build: { outDir } });
	server = await preview({
		...options,
		build: { outDir },
		preview: { port: 0 },
	});
});
afterAll(async () => {
	await server.close();
	await rm(outDir, { recursive: true });
	vi.unstubAllEnvs();
});

test("the finished build starts in the sandbox, with less than 1 MB of script", async () => {
	const { page, faults, close } = await openGame({
		address: addressOf(server),
	});
	onTestFinished(close);

	await page.waitForSelector("canvas");
	await page.waitForLoadState("networkidle");
	const scripts = await page.evaluate(() =>
		performance
			.getEntriesByType("resource")
			.map(({ name }) => new URL(name).pathname)
			.filter((path) => path.endsWith(".js")),
	);
	const sizes = scripts.map(
		(path) => gzipSync(readFileSync(join(outDir, path))).length,
	);

	expect(faults).toEqual([]);
	expect(sizes.reduce((sum, size) => sum + size)).toBeLessThan(1_000_000);
});

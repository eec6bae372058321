import { mkdtemp, readdir, readFile, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { build } from "vite";
import { afterAll, beforeAll, expect, test, vi } from "vitest";

let folder: string;

beforeAll(async () => {
	folder = await mkdtemp(join(tmpdir(), "deploy-"));
	vi.stubEnv("NODE_ENV", "production");
	vi.stubEnv("VITE_LOGIN_SALT", "the-salt");
	vi.stubEnv("MAVO_DB_PASSWORD", "a-secret-of-this-machine");
	await build({ logLevel: "error", build: { outDir: folder } });
});
afterAll(async () => {
	await rm(folder, { recursive: true });
	vi.unstubAllEnvs();
});

test("the scripts hold the client's settings and nothing else of the environment", async () => {
	const files = await readdir(folder, { recursive: true });
	const scripts = await Promise.all(
		files
			.filter((file) => /\.(js|html)$/.test(file))
			.map((file) => readFile(join(folder, file), "utf8")),
	);
	const all = scripts.join("\n");

	expect(all).toContain("the-salt");
	expect(all).not.toMatch(/a-secret-of-this-machine|MAVO_DB_PASSWORD/);
});

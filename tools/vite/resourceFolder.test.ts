/*
 * Runs a real Vite build in a temporary folder, where a small script writes down the `ART_DIR`
 * that the plugin has handed to it.
 */
import { mkdir, mkdtemp, readFile, rm, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { build } from "vite";
import { expect, onTestFinished, test, vi } from "vitest";
import { resourceFolder } from "./resourceFolder";

/** Stands in for the tool that makes the resources. */
const TOOL = `
import { writeFileSync } from "node:fs";
const [, , , folder] = process.argv;
writeFileSync(folder, process.env.ART_DIR ?? "");
`;

test("the art folder may be named where the operator's other settings are", async () => {
	// A value from the shell would win over the one in the file.
	vi.stubEnv("ART_DIR", undefined);
	onTestFinished(() => void vi.unstubAllEnvs());
	const root = await mkdtemp(join(tmpdir(), "operator-"));
	onTestFinished(() => rm(root, { recursive: true }));
	await mkdir(join(root, "tools"));
	await writeFile(join(root, "tools/setup.mjs"), TOOL);
	// Read because a build's mode is "production" unless told otherwise.
	await writeFile(join(root, ".env.production.local"), "ART_DIR=/real/art");
	await writeFile(join(root, "index.html"), "");
	await build({
		root,
		configFile: false,
		logLevel: "error",
		plugins: [resourceFolder()],
	});
	// Here "res" is a file, and it exists by now since the plugin waits for the script to exit.
	expect(await readFile(join(root, "dist/res"), "utf8")).toBe("/real/art");
});

import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtemp, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { TestProject } from "vitest/node";

/** Settings of the client, which its scripts hold, and of the machine, which they must not. */
export const environment = {
	VITE_LOGIN_SALT: "the-salt",
	MAVO_DB_PASSWORD: "a-secret-of-this-machine",
};

/** Makes the folder that an operator uploads. On a new machine every picture is painted for it, before any browser plays. */
export default async function buildFolder(project: TestProject) {
	const folder = await mkdtemp(join(tmpdir(), "deploy-"));
	const args = ["build", "--logLevel", "error", "--outDir", folder];
	const tool = spawn(process.execPath, ["tools/setup.mjs", ...args], {
		stdio: "inherit",
		env: { ...process.env, ...environment, NODE_ENV: "production" },
	});
	const [status] = await once(tool, "exit");
	if (status !== 0) throw new Error("The client could not be built.");
	project.provide("folder", folder);
	return () => rm(folder, { recursive: true });
}

declare module "vitest" {
	interface ProvidedContext {
		/** What an operator uploads. */
		folder: string;
	}
}

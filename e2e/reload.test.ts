/*
 * Tells a Vite server that four source files changed, and checks that the sandbox is replaced by a
 * new one with as many request handlers as before.
 */
import { resolve } from "node:path";
import { setTimeout as pause } from "node:timers/promises";
import { createServer } from "vite";
import { expect, onTestFinished, test } from "vitest";
import { loadSandbox } from "../tools/vite/sandboxPlugin";

/** In milliseconds. */
const BETWEEN = 300;

test("changes of the source take effect in the running sandbox", async () => {
	const server = await createServer({
		logLevel: "error",
		server: { middlewareMode: true, ws: false },
	});
	onTestFinished(() => server.close());
	const host = await loadSandbox(server);
	// Read anew at each call, because a reload puts another object in this place.
	const sandbox = () => Reflect.get(host, "sandbox");
	const before = sandbox();
	const handlers = () => sandbox().gameOf("53").requests.handlers.size;
	const all = handlers();
	// Whoever changes branches changes many files, some of them while others load.
	for (const file of ["Feature", "features/mail", "Role", "features/tasks"]) {
		// Only the event is sent; the files on disk stay as they are.
		server.watcher.emit("change", resolve(`sandbox/server/${file}.ts`));
		await pause(BETWEEN);
	}
	await expect.poll(sandbox).not.toBe(before);
	await expect.poll(handlers).toBe(all);
});

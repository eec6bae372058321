/*
 * Reports a source file as changed to a Vite server and checks that the host loaded earlier then
 * holds a new, working sandbox.
 */
import { resolve } from "node:path";
import { createServer } from "vite";
import { expect, onTestFinished, test, vi } from "vitest";
import { loadSandbox } from "./sandboxPlugin";

/** Busy machines load the sandbox's thousand files slowly. */
const LONGEST = 240_000;

test(
	"changes of the source take effect in the running sandbox",
	async () => {
		vi.stubEnv("SANDBOX_DIR", "");
		// Middleware mode leaves `httpServer` null, so the plugin doesn't load the sandbox and the
		// test does.
		const server = await createServer({
			logLevel: "error",
			server: { middlewareMode: true, ws: false },
		});
		onTestFinished(() => server.close());
		const host = await loadSandbox(server);
		const before = Reflect.get(host, "sandbox");
		// Nothing is written to disk: the event alone sets off the plugin's `hotUpdate`.
		server.watcher.emit("change", resolve("sandbox/server/features/mail.ts"));
		// The reload runs in the background with no promise to await, so the same host is polled
		// until its `sandbox` is another object.
		await expect
			.poll(() => Reflect.get(host, "sandbox"), { timeout: LONGEST })
			.not.toBe(before);
		expect(Reflect.get(host, "sandbox").gameOf("53")).toBeDefined();
	},
	LONGEST,
);

import { resolve } from "node:path";
import { createServer } from "vite";
import { expect, onTestFinished, test } from "vitest";
import { loadSandbox } from "../tools/vite/sandboxPlugin";

test("changes of the source take effect in the running sandbox", async () => {
	const server = await createServer({
		logLevel: "error",
		server: { middlewareMode: true, ws: false },
	});
	onTestFinished(() => server.close());
	const host = await loadSandbox(server);
	const sandbox = () => Reflect.get(host, "sandbox");
	const before = sandbox();
	server.watcher.emit("change", resolve("sandbox/server/features/mail.ts"));
	await expect.poll(sandbox).not.toBe(before);
	expect(sandbox().gameOf("53")).toBeDefined();
});

import { once } from "node:events";
import { createReadStream, existsSync, statSync } from "node:fs";
import { readdir, readFile } from "node:fs/promises";
import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { extname, join } from "node:path";
import { build } from "vite";
import { expect, inject, onTestFinished, test, vi } from "vitest";
import { Sandbox } from "#sandbox/Sandbox";
import { environment } from "./buildFolder";
import { playGame } from "./playGame";

/** Bytes of the whole folder, which an operator uploads. */
const HEAVIEST = 70_000_000;

/** What any file server knows. */
const TYPES: Readonly<Record<string, string>> = {
	".css": "text/css",
	".html": "text/html",
	".js": "text/javascript",
	".json": "application/json",
	".mp3": "audio/mpeg",
	".png": "image/png",
};

/** Nothing from elsewhere, and nothing written into the page; game sockets may lie on any port. */
const STRICT = "default-src 'self'; connect-src 'self' ws:";

const folder = inject("folder");

test("the folder weighs 70 MB at most", async () => {
	const entries = await readdir(folder, { recursive: true });
	const files = entries
		.map((entry) => statSync(join(folder, entry)))
		.filter((entry) => entry.isFile());
	expect(files.reduce((sum, { size }) => sum + size, 0)).toBeLessThan(HEAVIEST);
});

test("the scripts hold the client's settings and nothing else of the environment", async () => {
	const files = await readdir(folder, { recursive: true });
	const scripts = await Promise.all(
		files
			.filter((file) => /\.(js|html)$/.test(file))
			.map((file) => readFile(join(folder, file), "utf8")),
	);
	const all = scripts.join("\n");

	expect(all).toContain(environment.VITE_LOGIN_SALT);
	expect(all).not.toContain(environment.MAVO_DB_PASSWORD);
	expect(all).not.toContain("MAVO_DB_PASSWORD");
});

test("from a plain file server a player sees the city, a window and a battle, and no file is missing", async () => {
	// The same client with the sandbox's settings, and with what tests hold on to.
	vi.stubEnv("NODE_ENV", "production");
	onTestFinished(() => void vi.unstubAllEnvs());
	await build({
		mode: "development",
		logLevel: "error",
		build: { outDir: folder, emptyOutDir: false },
	});
	const server = serve(folder, new Sandbox());
	await once(server.listen(0, "127.0.0.1"), "listening");
	const { port } = server.address() as AddressInfo;
	const address = `http://127.0.0.1:${port}/`;
	const game = await playGame({ address, path: "index.html" });
	onTestFinished(async () => {
		await game.close();
		server.close();
	});
	await game.rest();

	await game.page.goto(`${address}?view=ALL_MAIL_VIEW&role=veteran&over=city`);
	await game.place("写信");
	await game.tap("close_btn");
	await game.place("leftTopBar/task_btn");

	await game.page.goto(`${address}?view=ARENA_VIEW&role=veteran`);
	await game.tap("own/portrait");
	await game.tap("choose_general_ui/confirm");
	await game.tap("message_box_ui/btnConfirm");
	await game.tap("btn_save");
	await game.tap("message_box_ui/btnConfirm");
	await game.tap("rival2/challenge");
	await game.tap("result_btn");
	await game.place("sign_out_btn");
	await game.rest();
	expect(game.faults).toEqual([]);
});

/** Serves the folder; accounts and game sockets are the sandbox's, but none of its resources. */
function serve(root: string, sandbox: Sandbox): Server {
	return createServer((request, response) => {
		const { pathname } = new URL(request.url ?? "/", "http://localhost");
		const path = pathname === "/" ? "/index.html" : decodeURI(pathname);
		// Tests look into the page by means that such a page forbids, so they have one without.
		if (pathname === "/index.html")
			response.setHeader("content-security-policy", STRICT);
		const file = join(root, path);
		const miss = () => response.writeHead(404).end();
		if (existsSync(file) && statSync(file).isFile()) {
			response.setHeader("content-type", TYPES[extname(path)] ?? "");
			createReadStream(file).pipe(response);
		} else if (path.startsWith("/res/")) miss();
		else sandbox.request(request, response, miss);
	}).on("upgrade", (...asked) => sandbox.upgrade(...asked));
}

/*
 * Checks what the server gives to whom, and what the page says when its script fails. Both tests
 * share one server, started while the module loads and closed after the last test; each opens a
 * page of its own.
 */
import { once } from "node:events";
import { mkdir, rm, writeFile } from "node:fs/promises";
import { afterAll, expect, onTestFinished, test } from "vitest";
import { WebSocket } from "ws";
import { addressOf, openGame, startServer } from "./openGame";

const server = await startServer();
const address = addressOf(server);
afterAll(() => server.close());

test("the page opens without an error, and strangers get neither the saved world nor a socket, and pay nothing", async () => {
	const game = await openGame({ address });
	onTestFinished(game.close);
	await game.page.waitForLoadState("networkidle");
	expect(game.faults).toEqual([]);

	const saved = `.sandbox/saved-${process.pid}.json`;
	await mkdir(".sandbox", { recursive: true });
	await writeFile(saved, "{}");
	onTestFinished(() => rm(saved));
	for (const path of [saved, `${saved}?raw`, `@fs/${process.cwd()}/${saved}`])
		expect((await fetch(address + path)).status).toBe(403);

	// Some orders of real money are no posts.
	const order = `${address}operator/vere5/xyxOrder?username=player&serverid=53`;
	const headers = { origin: "http://stranger.example" };
	expect((await fetch(order)).status).toBe(200);
	expect((await fetch(order, { headers })).status).toBe(403);
	// The agreement stands in a frame, which has no origin, and takes its letters from here.
	const resource = `${address}res/images/Item/grain.png`;
	const asked = await fetch(resource, { headers: { origin: "null" } });
	expect(asked.headers.get("access-control-allow-origin")).toBe("*");

	const socket = new WebSocket(address, { origin: "http://stranger.example" });
	// `once` rejects when the socket emits an error instead, whose message holds the status of the
	// refused handshake.
	await expect(once(socket, "open")).rejects.toThrow("403");
});

test("whoever can't read the game's script, or waits for it in vain, is told so", async () => {
	// Starts on a plain picture, since the route below has to stand before the game's script is
	// asked for.
	const game = await openGame({ address, path: "icon.svg" });
	onTestFinished(game.close);
	await game.page.route("**/src/main.ts", (route) =>
		route.fulfill({ contentType: "text/javascript", body: "let 1;" }),
	);
	await game.page.goto(address);
	await game.page.waitForSelector("#too-old:not([hidden])");

	await game.page.unroute("**/src/main.ts");
	// This handler never answers, so the request stays pending; that is why the reload below waits
	// only for the commit and not for the load event.
	await game.page.route("**/src/main.ts", () => {});
	// Installed before the reload, so that the new page's timers run on this clock and 30 seconds
	// pass at once.
	await game.page.clock.install();
	await game.page.reload({ waitUntil: "commit" });
	await game.page.waitForSelector("#turn", { state: "attached" });
	await game.page.clock.fastForward(30_000);
	await game.page.waitForSelector("#start-failed:not([hidden])");
});

/*
 * Builds the client once before the tests and serves it from a temporary folder. The tests that
 * need a page get a new browser context through `open`, so each starts with an empty cache; they
 * measure the bytes transferred, watch which files are requested, and make files fail. The test of
 * changed names opens no page: it builds a second time in memory and compares the file names with
 * those of the first build.
 */
import { mkdtemp, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Route } from "playwright-core";
import { build, type Plugin, type PreviewServer, preview } from "vite";
import { afterAll, beforeAll, expect, onTestFinished, test, vi } from "vitest";
import { addressOf, type OpenGame, openGame } from "./openGame";

const options = { mode: "development", logLevel: "error" } as const;
let outDir: string;
let server: PreviewServer;
/** Of the files that the build has written. */
let names: string[];

const namesIn = (built: Awaited<ReturnType<typeof build>>) =>
	"output" in built ? built.output.map(({ fileName }) => fileName) : [];

beforeAll(async () => {
	outDir = await mkdtemp(join(tmpdir(), "build-"));
	// Both values stay until `afterAll`, so the second build further down runs in the same
	// environment and its names can be compared with these.
	vi.stubEnv("NODE_ENV", "production");
	vi.stubEnv("SANDBOX_DIR", "");
	names = namesIn(await build({ ...options, build: { outDir } }));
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

async function open() {
	const game = await openGame({ address: addressOf(server) });
	onTestFinished(game.close);
	await game.place("btnAccept");
	return game;
}

/** The bytes that have come over the wire so far, music apart. */
async function fetched(game: OpenGame) {
	// A file gets its timing entry when it has arrived, so counting earlier would miss what is
	// still under way.
	await game.rest();
	return game.page.evaluate(() =>
		(performance.getEntries() as PerformanceResourceTiming[])
			.filter((file) => file.transferSize && file.initiatorType !== "audio")
			.reduce((sum, file) => sum + file.transferSize, 0),
	);
}

test("a newcomer loads 1.5 MB at most to the log-in and 4 MB to his city, and nothing twice", async () => {
	const game = await open();
	const { page } = game;
	// Browsers keep 250 resource entries by default and drop further ones, which would make the
	// sum too small.
	await page.evaluate(() => performance.setResourceTimingBufferSize(10_000));
	expect(await fetched(game)).toBeLessThan(1_500_000);

	await game.tap("btnAccept");
	await game.tap("map_node/shu");
	await game.tap("country_select/select");
	await game.tap("enter_game_btn");
	await game.place("leftTopBar/task_btn");
	const city = await fetched(game);
	expect(city).toBeLessThan(4_000_000);

	// The sum must grow here, which shows that the part of the font with this rare sign had not
	// been loaded on the way to the city.
	await page.evaluate(() => document.fonts.load("20px WenKai", "龘"));
	expect(await fetched(game)).toBeGreaterThan(city);

	// The reloaded page starts a new list of entries, and files from the browser's cache count as
	// 0 bytes, so this limit covers the second visit alone.
	await page.reload();
	await game.place("main_ui/start");
	expect(await fetched(game)).toBeLessThan(300_000);
	expect(game.faults).toEqual([]);
});

test("before the game's script is there, the page shows a sign and asks for what the first screen needs", async () => {
	const game = await open();
	const { page } = game;
	const asked: string[] = [];
	page.on("request", (request) => {
		if (request.method() === "GET") asked.push(request.url());
	});
	let letCome = () => {};
	// A promise runs its function at once, so `letCome` already holds the real resolver when the
	// route is set up.
	const comes = new Promise<void>((come) => {
		letCome = come;
	});
	await page.route(/game\.js/, async (route) => {
		await comes;
		await route.continue();
	});
	// Waiting for the load event, as is the default, could block here, since the script is held
	// back until `letCome` is called.
	await page.reload({ waitUntil: "commit" });
	const sign = page.getByRole("status");
	await sign.waitFor();
	const first = [/browserAll/, /main-/, /fzysh\.json/, /PreLoaded/, /scene/];
	// Polls for the patterns that no request has matched yet; the list is empty once each of them
	// has been asked for.
	await expect
		.poll(() => first.filter((file) => !asked.some((url) => file.test(url))))
		.toEqual([]);

	letCome();
	await sign.waitFor({ state: "hidden" });
	const moving = () => page.evaluate(() => document.getAnimations().length);
	await expect.poll(moving).toBe(0);
	await game.place("btnAccept");
	await game.rest();
	// Keeps a URL that occurred earlier in the list: for a, b, a the third has index 2 but is
	// first found at 0, so it remains. Listening began after `open`, so just the reload is
	// counted.
	expect(asked.filter((url, i) => asked.indexOf(url) < i)).toEqual([]);
});

test("a changed word gives a new name to the file that holds it, and to no other", async () => {
	const change: Plugin = {
		name: "change-a-word",
		enforce: "pre",
		transform: (code, id) =>
			id.endsWith("/all_mail_ui.tsx")
				? code.replace("写信", "去信")
				: undefined,
	};
	// With `write: false` the served folder stays as it is for the next test.
	const after = namesIn(
		await build({ ...options, plugins: [change], build: { write: false } }),
	);
	// A second entry would mean that the new name had spread to another file, for instance one
	// that imports it, and players would have to load that again too.
	expect(after.filter((name) => !names.includes(name))).toEqual([
		expect.stringContaining("all_mail_ui"),
	]);
});

test("whichever file fails or never comes at the start, the player is told and can try again", async () => {
	const game = await open();
	const { page } = game;
	const fail = (route: Route) => route.abort();
	// Neither continues nor aborts the request, so it stays pending and the page has to notice by
	// itself that nothing comes.
	const keepSilent = () => {};
	for (const [file, answer] of [
		[/game\.js/, fail],
		[/PreLoaded/, fail],
		[/LoginAgreementUI/, fail],
		[/assets\/main-/, keepSilent],
	] as const) {
		await page.route(file, answer);
		await page.reload();
		const retry = page.getByText("重试", { exact: true });
		await retry.waitFor();
		// The block has to go before the click, or the new try would meet the same failure.
		await page.unroute(file);
		await retry.click();
		await game.place("btnAccept");
	}
});

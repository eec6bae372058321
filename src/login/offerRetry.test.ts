/*
 * Checks offerRetry through three places that use it: the wait for a parent page, the loading of
 * an app's first pictures, and a mini-game host's log-in. Each test starts a TestDevice whose host
 * stays silent, lets simulated time run past the limit, presses the message box's confirm button
 * and looks at which views are open.
 */
import { afterEach, expect, test } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import type { Outcome } from "#framework/hosts";
import { CommonSdk } from "#login/pc/CommonSdk";
import { MinGameEnter } from "#modules/start/MinGameEnter";
import { wechat } from "#sandbox/hosts/miniGames";
import { PhoneApp } from "#sandbox/hosts/PhoneApp";
import { isOpen } from "#utils/ui";
import { TestDevice } from "../../tools/test/TestDevice";
import { Init } from "../modules/start/Init";

/**
 * Just over the 15 seconds that offerRetry waits, so one pass is enough to bring up the message
 * box.
 */
const LONG = 16_000;

let device: TestDevice;
afterEach(() => device.close());

/**
 * The result follows the order of this list, not the order in which the views were opened.
 */
const open = () =>
	[V.MAIN_WAIT_FOR, V.MESSAGE_BOX_VIEW, V.MAIN_VIEW].filter((view) =>
		app.ui.getView(view),
	);

test("whoever waits for the page around the game is told of its silence, and its late answer lets him in", async () => {
	const told: string[] = [];
	device = await TestDevice.start(() => ({
		kind: "browser",
		os: "other",
		parentPage: {
			sendNotice: (_, name) => told.push(name),
			addEventListener() {},
		},
	}));
	const { game } = device;
	app.ui.hideAll();
	await game.open(V.MAIN_WAIT_FOR);
	await game.pass(LONG);
	expect(open()).toEqual([V.MAIN_WAIT_FOR, V.MESSAGE_BOX_VIEW]);
	await game.confirm();
	// The view was opened directly, so the one get_servers notice comes from pressing retry.
	// Pressing it also starts the wait afresh, which is why the box returns after the next pass.
	expect([open(), told]).toEqual([[V.MAIN_WAIT_FOR], ["get_servers"]]);
	await game.pass(LONG);
	expect(open()).toEqual([V.MAIN_WAIT_FOR, V.MESSAGE_BOX_VIEW]);

	const page = new CommonSdk();
	page.receiveServers({ channel: "dovi", servers: [{ id: 1 }] });
	await page.login({ channel: "dovi", login_name: "guan" });
	// Once the answer is in, another long wait must not bring the box back.
	await game.pass(LONG);
	expect(open()).toEqual([V.MAIN_VIEW]);
});

test("an app whose first pictures never come asks for them again when the player wants to", async () => {
	let asked = 0;
	device = await TestDevice.start((it) => {
		const app = new PhoneApp(it, "android", "mavo");
		// The first request never settles; any later one succeeds at once, so getting further
		// proves that the retry has really asked again.
		app.bundles.load = async (name) =>
			asked++ ? { name } : new Promise<never>(() => {});
		return app;
	});
	const { game } = device;
	app.ui.hideAll();
	void new Init(game.screen.scene.need("Canvas/UIRoot")).start();
	await game.pass(LONG);
	expect(open()).toEqual([V.MESSAGE_BOX_VIEW]);
	await game.confirm();
	expect(isOpen(V.LOGIN_AGREEMENT_VIEW)).toBe(true);
});

test("a mini-game's host that says nothing can be asked again, and lets the player in once", async () => {
	const asked: Outcome<{ code?: string }>[] = [];
	device = await TestDevice.start((it) => {
		const host = wechat(it);
		// Keeps each request's callbacks without answering, so that the test can answer them
		// later.
		if (host.wechat) host.wechat.login = (outcome) => asked.push(outcome);
		return host;
	});
	const { game } = device;
	app.ui.hideAll();
	await MinGameEnter.enter();
	void new Init(game.screen.scene.need("Canvas/UIRoot")).start();
	await game.pass(LONG);
	expect(open()).toEqual([V.MESSAGE_BOX_VIEW]);
	await game.confirm();
	await game.pass(LONG);
	// Two requests are pending: the original one and the one from the retry.
	expect([open(), asked.length]).toEqual([[V.MESSAGE_BOX_VIEW], 2]);

	// Whoever is let in goes on to his server by himself; a second log-in would take him out of it.
	for (const { success } of asked) {
		// The older request is answered first and lets the player in. The second answer has to
		// leave the views exactly as they are.
		success?.({ code: "veteran" });
		await game.pass(LONG);
		expect([open(), isOpen(V.NEW_ROLE_VIEW)]).toEqual([[], true]);
	}
});

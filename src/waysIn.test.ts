/*
 * Plays a newcomer's start once for each way into the game, and checks that the guide gets as far
 * as the city. Each row makes a Host from the test device; the test then resets what the rows
 * share in `app`, starts Init, and taps its way forward until the guide stands at POINTING.
 * `device` is kept outside the test so that it is closed after each row, failed ones too.
 */
import { afterEach, expect, test } from "vitest";
import { app } from "#framework/app";
import { type Host, runtime } from "#framework/runtime";
import { CommonSdk } from "#login/pc/CommonSdk";
import { ServerConfig } from "#login/ServerConfig";
import { MinGameEnter } from "#modules/start/MinGameEnter";
import { douyin, wechat } from "#sandbox/hosts/miniGames";
import { PhoneApp } from "#sandbox/hosts/PhoneApp";
import { Portal } from "#sandbox/hosts/Portal";
import { reaches, touchable } from "../tools/test/reachable";
import { TestDevice } from "../tools/test/TestDevice";
import { Init } from "./modules/start/Init";

/** What a newcomer taps wherever it lies before him: consent, log-in, start, his country, the adviser's first words. */
const WAY =
	/\/(btnAccept|btnWX|btnClose|start|shu|select|enter_game_btn|mask|btnGo|new_guide_talk_item\/bg)$/;
/** In the city a finger points at what he shall tap. */
const POINTING = "1-4";
/**
 * With the pause between looks this bounds a row: 50 × 2000 = 100000 of game time, then the final
 * check fails instead of looping on.
 */
const MOST_LOOKS = 50;
const BETWEEN_LOOKS = 2000;

let device: TestDevice;
afterEach(() => device.close());

/** A page as its launcher opens it. */
async function launched(
	device: TestDevice,
	launcher: string,
	parentPage?: Portal,
): Promise<Host> {
	const answer = await device.fetch(launcher);
	// Only the query of the redirect's target is handed on. Without a location header, the empty
	// text makes URL throw, and the row ends here.
	const { search: query } = new URL(answer.headers.get("location") ?? "");
	return { kind: "browser", os: "other", query, parentPage };
}

test.each<[string, (device: TestDevice) => Host | Promise<Host>]>([
	["his own log-in", () => ({ kind: "browser", os: "other" })],
	["a launch record", (it) => launched(it, "/publisher/launch")],
	[
		"the page around the game",
		(it) => launched(it, "/operator/portal", new Portal(it)),
	],
	["an app", (it) => new PhoneApp(it, "android", "mavo")],
	["an app's kit", (it) => new PhoneApp(it, "android", "zaroppo")],
	["WeChat", wechat],
	["Douyin", douyin],
])(
	"nothing lies in the way of a newcomer who has come by %s",
	async (_, hostOf) => {
		device = await TestDevice.start(hostOf);
		const { screen, world } = device.game;
		// What comes by itself may then be there before anybody knows whom to lead.
		world.delay = 3000;
		const root = screen.scene.need("Canvas/UIRoot");
		const { guide, ui } = app;
		ui.hideAll();
		guide.resetGuide();
		app.server = new ServerConfig();
		app.parentPage = new CommonSdk();
		if (runtime.isMiniGame) await MinGameEnter.enter();
		// Not awaited: the loop below must pass time and tap while this is still running.
		void new Init(root).start();
		const isLed = () => guide.isGuideStart && guide.curGuideKey === POINTING;
		for (let looks = 0; looks < MOST_LOOKS && !isLed(); looks++) {
			await device.game.pass(BETWEEN_LOOKS);
			// One tap a look, on the first match; the next look searches afresh, as the tap may
			// have changed the screen.
			const next = touchable(root).find(
				(node) => WAY.test(node.path) && reaches(screen, node),
			);
			if (next) screen.tap(next);
		}
		// One more pause, so that the guide must still be there, with the ground free, after the
		// last tap has taken effect.
		await device.game.pass(BETWEEN_LOOKS);
		expect([guide.curGuideKey, ui.isGroundFree()]).toEqual([POINTING, true]);
	},
);

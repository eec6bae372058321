import { afterEach, expect, test, vi } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { type Host, runtime } from "#framework/runtime";
import { CommonSdk } from "#login/pc/CommonSdk";
import { ServerConfig } from "#login/ServerConfig";
import { Init } from "#modules/start/Init";
import { MinGameEnter } from "#modules/start/MinGameEnter";
import { douyin, wechat } from "#sandbox/hosts/miniGames";
import { PhoneApp } from "#sandbox/hosts/PhoneApp";
import { Portal } from "#sandbox/hosts/Portal";
import { reaches, touchable } from "../tools/test/reachable";
import { TestDevice } from "../tools/test/TestDevice";

/** What a newcomer taps wherever it lies before him: consent, log-in, start, his country, the adviser's first words. */
const WAY =
	/\/(btnAccept|btnWX|btnClose|start|shu|select|enter_game_btn|mask|btnGo|new_guide_talk_item\/bg)$/;
/** In the city a finger points at what he shall tap. */
const POINTING = "1-4";
const MOST_LOOKS = 50;
const BETWEEN_LOOKS = 2000;
/** By then all has come that comes by itself. */
const HESITATION = 30_000;

let device: TestDevice;
afterEach(() => device.close());

/** Whether the tutorial points at something; the step alone stays where the last test has left it. */
const isLed = () =>
	app.guide.isGuideStart && app.guide.curGuideKey === POINTING;

/** A page as its launcher opens it. */
async function launched(
	device: TestDevice,
	launcher: string,
	parentPage?: Portal,
): Promise<Host> {
	const answer = await device.fetch(launcher);
	const { search: query } = new URL(answer.headers.get("location") ?? "");
	return { kind: "browser", os: "other", query, parentPage };
}

/** Goes his way until the tutorial points at something, or he is stuck. */
async function come(
	hostOf: (device: TestDevice) => Host | Promise<Host>,
): Promise<void> {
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
	void new Init(root).start();
	for (let looks = 0; looks < MOST_LOOKS && !isLed(); looks++) {
		await device.game.pass(BETWEEN_LOOKS);
		// Code of its own, such as that of an app's update, comes in the machine's time, not in the game's.
		await vi.dynamicImportSettled();
		const next = touchable(root).find(
			(node) => WAY.test(node.path) && reaches(screen, node),
		);
		if (next) screen.tap(next);
	}
	await device.game.pass(HESITATION);
}

const byLauncher = (it: TestDevice) => launched(it, "/publisher/launch");
const byPortal = (it: TestDevice) =>
	launched(it, "/operator/portal", new Portal(it));

test.each<[string, (device: TestDevice) => Host | Promise<Host>]>([
	["his own log-in", () => ({ kind: "browser", os: "other" })],
	["a launch record", byLauncher],
	["the page around the game", byPortal],
	["an app", (it) => new PhoneApp(it, "android", "mavo")],
	["an app's kit", (it) => new PhoneApp(it, "android", "zaroppo")],
	["WeChat", wechat],
	["Douyin", douyin],
])(
	"nothing lies in the way of a newcomer who has come by %s",
	async (_, hostOf) => {
		await come(hostOf);
		expect([isLed(), app.ui.isGroundFree()]).toEqual([true, true]);
	},
);

test("who has come by a launch record reads the notices once he has been led", async () => {
	await come(byLauncher);
	app.guide.sendForceEnd();
	await device.game.pass(BETWEEN_LOOKS);
	expect(app.ui.getView(V.NOTICE_UI)).toBeDefined();
});

test("the page around the game is told who has just been made", async () => {
	const notice = vi.spyOn(Portal.prototype, "sendNotice");
	await come(byPortal);
	const reports = notice.mock.calls.filter(([, it]) => it === "role_up_report");
	const { accName: role_name } = app.role;
	expect(role_name).not.toBe("");
	expect(reports[0]?.[2]).toMatchObject({ role_name, is_new: true });
	notice.mockRestore();
});

test("a damaged launch link leaves nobody before an empty page", async () => {
	await come(() => ({
		kind: "browser",
		os: "other",
		query: "?platform=&content=x",
	}));
	for (let taps = 0; taps < 2; taps++) await device.game.confirm();
	expect(app.ui.getView(V.MESSAGE_BOX_VIEW)).toBeDefined();
});

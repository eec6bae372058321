/*
 * Runs the mini-game controller against simulated WeChat and Douyin hosts, from loading the
 * packages through login to recording and the contact button. Each test starts a device, acts
 * through the shared controller, lets the device's time pass, and then reads what the host was
 * asked for or showed. The controller is one instance for the whole run, whereas the device is
 * replaced per test.
 */
import { afterEach, expect, test, vi } from "vitest";
import { MIN_GAME_CONTACT_TYPE } from "#core/enum/MinGameEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { type Host, runtime } from "#framework/runtime";
import { MinGameEnter } from "#modules/start/MinGameEnter";
import { douyin, wechat } from "#sandbox/hosts/miniGames";
import { expectFault } from "../../../tools/test/faults";
import { TestDevice } from "../../../tools/test/TestDevice";
import { MinGameCtl } from "./MinGameCtl";

const ctl = MinGameCtl.instance;
let device: TestDevice;
// Each test must assign a device of its own, since this closes whichever one was stored last.
afterEach(() => device.close());

async function start(hostOf: (device: TestDevice) => Host): Promise<void> {
	device = await TestDevice.start(hostOf);
	await MinGameEnter.enter();
}

/**
 * Resolves with whatever the controller hands to its callback, for a refused login as well as for
 * a good one.
 */
const logIn = () => new Promise((done) => ctl.doMinGameLogin(done));

test("the first run brightens the screen, and waits until both packages are there", async () => {
	const asked: string[] = [];
	device = await TestDevice.start((it) => {
		const host = wechat(it);
		// push returns the new length, so just the first call fails and later ones succeed. That
		// is why "scripts" is asked for twice before "resources".
		if (host.wechat)
			host.wechat.loadSubpackage = ({ name, success, fail }) =>
				asked.push(name) === 1 ? fail?.({}) : success?.({});
		return host;
	});
	await ctl.connect();
	const entered = MinGameEnter.enter();
	// Entering is left running while time moves on in steps of 100, until the repeated request and
	// the second package have been asked for.
	while (asked.length < 3) await device.game.pass(100);
	await entered;
	expect(asked).toEqual(["scripts", "scripts", "resources"]);
	// Entering again must not brighten the screen a second time: the list below still holds a
	// single entry, 0.65, which is 1.3 times 0.5.
	await MinGameEnter.enter();
	expect(device.shown).toEqual(["屏幕亮度 0.65"]);
});

test.each([
	["WeChat", wechat, "", "aid=6 channel=zarwx flag=wxminigame"],
	[
		"Douyin",
		douyin,
		"/config/byte_zar",
		"aid=7 channel=zarbyte flag=byteminigame",
	],
])(
	"%s logs in by its code, learns of a review, and checks texts",
	async (_, host, config, edition) => {
		await start(host);
		device.account = "stranger";
		expect(await logIn()).toEqual({ status: 1, info: "登录凭证已失效" });
		expect([ctl.checkIsNew(), ctl.isNowChecking]).toEqual([false, false]);

		device.account = "veteran";
		// Answers the version check alone with 1, which turns on isNowChecking; for other paths it
		// returns undefined and the login still gets its answer.
		device.interfere = (path) =>
			path.includes("checkVersion") ? Response.json({ data: 1 }) : undefined;
		expect(await logIn()).toMatchObject({ data: { username: "veteran" } });
		await device.game.pass(100);
		expect([ctl.checkIsNew(), ctl.isNowChecking]).toEqual([true, true]);
		// Skips the first two requests on record, so that what remains is the veteran's version
		// check followed by his login.
		expect(device.requests.slice(2)).toEqual([
			`GET /operator/vere5/checkVersion/v/108${config}`,
			`GET /operator/vere5/xyxlogin jscode=veteran ${edition}`,
		]);

		expect(await ctl.msgSecCheck("云长")).toBe(true);
		expect(await ctl.msgSecCheck("外挂")).toBe(false);
		// A failed request has to count as a text that did not pass, not as a rejected promise.
		device.interfere = () => new Response("", { status: 500 });
		expect(await ctl.msgSecCheck("云长")).toBe(false);
		expectFault("500");
	},
);

test("Douyin shares the film that has just ended, unless it is too short", async () => {
	await start(douyin);
	// The first click starts a recording and the second ends it; the 1500 afterwards leave time
	// for the film and the share. splice(0) empties the list, so each call returns its own
	// messages only.
	const record = async (ms: number) => {
		ctl.douyinBase?.doClickActivityBtn(() => {});
		await device.game.pass(ms);
		ctl.douyinBase?.doClickActivityBtn(() => {});
		await device.game.pass(1500);
		return device.shown.splice(0);
	};
	expect(await record(4000)).toEqual(["分享 video-1.mp4", "分享成功"]);
	// A battle's recording is still running; its film is not the one.
	ctl.douyinBase?.startDouyinRecord();
	await device.game.pass(4000);
	// The battle's 4000 must not be credited to this film of 2500, which is too short by itself.
	expect(await record(2500)).toEqual(["录制时间过短，分享失败"]);
	// Nor is one that has been stopped, and whose film is still to come.
	ctl.douyinBase?.startDouyinRecord();
	await device.game.pass(2500);
	ctl.douyinBase?.stopDouyinRecord();
	// The number counts recordings: 1 was shared, 2 and 4 were battles, 3 was too short, so this
	// one is 5.
	expect(await record(4000)).toEqual(["分享 video-5.mp4", "分享成功"]);
});

test("Douyin has one contact button at most", async () => {
	await start(douyin);
	// Three requests of two types must leave one button, and a single hide must remove it.
	ctl.showContactBtn(true);
	ctl.showContactBtn(true, MIN_GAME_CONTACT_TYPE.MAIN_CITY);
	ctl.showContactBtn(true, MIN_GAME_CONTACT_TYPE.MAIN_CITY);
	expect(device.buttons).toBe(1);
	ctl.showContactBtn(false);
	expect(device.buttons).toBe(0);
});

test("Douyin's contact button lies beside those of the HUD", async () => {
	await start(douyin);
	// The spy has to be in place before the button is shown, as its style is read from the
	// recorded call.
	const create = vi.spyOn(needed(runtime.douyin), "createContactButton");
	const hud = await device.game.open(V.MENU_VIEW);
	ctl.showContactBtn(true);
	const contact = create.mock.lastCall?.[0].style;
	const grid = hud.need("right_top_bar_ui/topMenuMask/gridLayout").boxInWorld();
	// The right edge of the HUD's grid may touch the button's left edge but not pass it.
	expect(grid.x + grid.width).toBeLessThanOrEqual(Number(contact?.left));
});

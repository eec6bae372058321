/*
 * Runs the channel adapters on a simulated phone and compares the requests that reach its
 * services, then checks what the player sees and what is stored. A request is noted as method,
 * path and parameters in the order sent; parameters such as time, sign and password appear by name
 * only. Each test begins with start, which sets the shared device that the helpers use and that is
 * closed after the test. Time moves on through the game's pass, so waiting for an answer means
 * passing enough of it.
 */
import { afterEach, describe, expect, test, vi } from "vitest";
import { settings } from "#config/settings";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { APPSTORE_LOGIN_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { clock } from "#engine/clock";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { http } from "#framework/HttpRequest";
import { localStore } from "#framework/LocalStore";
import { acceptAgreement } from "#login/agreement";
import { changeAccount } from "#modules/setting/accountActions";
import { Connection } from "#network/Connection";
import { PhoneApp } from "#sandbox/hosts/PhoneApp";
import { md5 } from "#utils/md5";
import { expectFault } from "../../../tools/test/faults";
import { TestDevice } from "../../../tools/test/TestDevice";
import type { ChannelBase } from "./ChannelBase";
import { ChannelFactory } from "./ChannelFactory";

type System = PhoneApp["os"];

/**
 * The TW row builds its Authorization value from this same constant, so what askAll sends and what
 * is expected can't drift apart.
 */
const PASSWORD = md5("veteran");
/**
 * Only these two fields are shared, because idfa comes before them in the registration and after
 * them in the log-in by SMS.
 */
const APPLE = "apple_data=sandbox-ads ad_sign=sandbox-ad-sign";
const sdk = SDKMgr.instance;
/**
 * Kept outside the tests so that afterEach can close it whatever the test's outcome.
 */
let device: TestDevice;

/**
 * Resolves to the adapter that the started app has chosen for itself, so the choice of channel is
 * under test as well.
 */
async function start(os: System, channel: string): Promise<ChannelBase> {
	device = await TestDevice.start((it) => new PhoneApp(it, os, channel));
	return app.server.channelHandler;
}

afterEach(() => {
	device.close();
	// The spies sit on console, the one SDKMgr instance and a prototype, all of which outlive a
	// single test.
	vi.restoreAllMocks();
});

/**
 * The order of these calls is the order of the lines in each expected list. An adapter that has no
 * request for a step adds no line, which is why the lists differ in length.
 */
async function askAll(channel: ChannelBase): Promise<void> {
	await channel.getServerList();
	// Not awaited, like sendEquipmentInfo below; the pass at the end gives both time to finish.
	channel.enterServer({ id: "53" });
	// The address matters to the TW channel, which asks the game server itself: its line goes to
	// /publisher/game:5280. The other rows ask a central service by id.
	await channel.getServerRoles({
		id: "53",
		address: "localhost/publisher/game",
	});
	await channel.getNotice("x");
	// accid is a bigint and is written as accid=5. The call also knows old_rold, which isn't given
	// here and so is missing from the expected line.
	await channel.reportPlayerInfo({ accid: 5n, role: "a", lvl: 3 });
	channel.sendEquipmentInfo();
	await channel.login("veteran", PASSWORD);
	await channel.getSmsCode("138");
	await channel.register("138", "secret", "12");
	await channel.loginBySMS("138", "12");
	await channel.loginByOneKey("138");
	await device.game.pass(100);
}

describe("each service gets its parameters in its order, and accepts their signature", () => {
	// The same for each channel that uses the maker's service unchanged, since entering a server
	// carries the flag h5 whatever the edition.
	const enter =
		"GET /maker/vere5/history appid=1 gameid=1 flag=h5 username=veteran serverid=53 time sign";
	const roles =
		"POST /maker/vere5/getLoginNameByServerid gameid=1 username=veteran serverid=53 time sign";
	// The notice is the one unsigned request here; both lines share the flag of the edition.
	const reports = (flag: string) => [
		`GET /maker/vere5/notice appid=1 gameid=1 flag=${flag} time channel=x`,
		`GET /maker/vere5/syncGameInfo/ appid=1 gameid=1 flag=${flag} serverid=53 username=veteran role=a lvl=3 accid=5 time sign`,
	];
	// For example, servers("vantrix,ios", "vantrix") expects flag=vantrix,ios and agent=vantrix
	// around the same name and time.
	const servers = (flag: string, agent: string) =>
		`GET /maker/vere5/servers appid=1 gameid=1 flag=${flag} username=veteran time agent=${agent} sign`;
	// The aid argument brings its own trailing space: "aid=3 " gives "mobilecode=12 aid=3 sign",
	// and an empty one gives "mobilecode=12 sign" without a double space.
	const maker = (channel: string, aid: string) => [
		servers("mavo,android", channel),
		enter,
		roles,
		...reports("mavoios"),
		`GET /maker/mobileapi/equipment eq_num=sandbox-phone ip=127.0.0.1 gameid=9 apptype=android ad_id=${channel} sign`,
		"POST /maker/vere5/login username=veteran password time sign",
		"GET /maker/vere5/getSmsCode appid=1 gameid=1 flag=release time mobile=138 sign",
		`GET /maker/vere5/register appid=1 gameid=1 flag=release time mobile=138 password mobilecode=12 ${aid}sign`,
	];
	// These lists end after the reports, so the steps of askAll that follow, from the equipment to
	// the one-tap log-in, must send nothing.
	const edition = (flag: string, agent: string) => [
		servers(flag, agent),
		enter,
		roles,
		...reports(flag),
	];

	// Each row holds the channel, the system and the full list of requests. The App Store row
	// mixes two services, because its lookup of roles goes to the maker.
	test.each<[string, System, string[]]>([
		[
			ChannelEnum.MAVO,
			"android",
			[
				...maker("mavo", "aid=3 "),
				"GET /maker/vere5/smsLogin appid=1 gameid=1 flag=mavoios mobile=138 mobilecode=12 time aid=3 sign",
				"GET /maker/vere5/mobileLogin appid=1 gameid=1 flag=mavoios time mobile=138 aid=3 sign",
			],
		],
		[ChannelEnum.MAVOOPPO, "android", maker("zaroppo", "")],
		[ChannelEnum.VTZF_IOS, "ios", edition("vantrix,ios", "vantrix")],
		[ChannelEnum.VT_IOS, "ios", edition("zkvantrix,ios", "mavo")],
		[ChannelEnum.QUORBIN_IOS, "ios", edition("zkquorbin,ios", "mavo")],
		[
			ChannelEnum.DOVI_APPSTORE,
			"ios",
			[
				"GET /operator/vere5/servers username=veteran flag=doviios appid=1 gameid=9 time sign version=3.1.0",
				"GET /operator/vere5/history username=veteran serverid=53 time flag=doviios appid=1 gameid=9 sign",
				"POST /maker/vere5/getLoginNameByServerid gameid=9 username=veteran serverid=53 time sign",
				"GET /operator/vere5/notice appid=1 gameid=9 flag=h5 time channel=x",
				"POST /operator/vere5/login appid=1 username=veteran password time flag=doviios sign",
				"GET /operator/vere5/sendsms appid=1 gameid=9 flag=doviios time mobile=138 aid=2 sign",
				`GET /operator/vere5/register appid=1 gameid=9 flag=doviios time mobile=138 password mobilecode=12 aid=2 idfa=sandbox-idfa ${APPLE} sign`,
				`GET /operator/vere5/smsLogin appid=1 gameid=9 mobile=138 mobilecode=12 time aid=2 ${APPLE} idfa=sandbox-idfa sign`,
				"GET /operator/vere5/mobileLogin appid=1 gameid=9 flag=doviios time mobile=138 aid=2 sign",
			],
		],
		[
			ChannelEnum.TW,
			"ios",
			[
				"GET /publisher/servers timestamp gameCode=zar_hapzorn mobileFrom=android vers=3.1.0",
				"GET /publisher/game:5280/public/account_query/loginname name=veteran",
				"GET /publisher/notices time flag=mavoios channel=x",
				`POST /publisher/login Authorization=${btoa(`veteran:${PASSWORD}`)} gameCode=zar_android timestamp signature`,
			],
		],
	])("%s", async (id, os, expected) => {
		await askAll(await start(os, id));
		// The whole list is compared, so an additional, missing or reordered request fails the
		// row, and so does one sent while the app starts.
		expect(device.requests).toEqual(expected);
	});

	test("an account of the maker in the App Store build", async () => {
		const channel = await start("ios", ChannelEnum.DOVI_APPSTORE);
		// Set when the adapter already exists, so the adapter has to look at the account type when
		// it asks and not when it is created.
		account.loginType = APPSTORE_LOGIN_TYPE.MAVO;
		await askAll(channel);
		// Only lines to the maker are compared, since the SMS, registration and notice requests
		// still go to the operator. The lookup of roles keeps gameid=9 because makerCalls inherits
		// that entry.
		expect(device.requests.filter((line) => line.includes("/maker/"))).toEqual([
			"GET /maker/vere5/servers username=veteran flag=mavo,iosnew1 appid=1 gameid=1 agent=mavo time sign version=3.1.0",
			"GET /maker/vere5/history username=veteran serverid=53 time flag=mavo,iosnew1 appid=1 gameid=1 sign",
			"POST /maker/vere5/getLoginNameByServerid gameid=9 username=veteran serverid=53 time sign",
			"POST /maker/vere5/login appid=1 username=veteran password time flag=mavo,iosnew1 sign",
		]);
	});
});

describe("a log-in through a kit", () => {
	const ads = `adskey=${settings.keys.makerAds}`;
	// The simulated kit reports the account's name as app id and open id too, hence "elder" in
	// both places.
	const tencent = "time txappid=elder txopenid=elder";
	// The log-ins are wrapped in functions because the table is built before any device has been
	// started.
	const kits: [string, System, () => void, string][] = [
		[
			ChannelEnum.MAVO,
			"android",
			() => sdk.wxLogin(),
			`POST /maker/User3part/loginMobCallback uid=elder agent=wx ${tencent} adskey=mavo sign aid=3`,
		],
		[
			ChannelEnum.MAVO,
			"ios",
			() => sdk.qqLogin(),
			`POST /maker/User3part/loginMobCallback uid=elder agent=qq ${tencent} ${ads} openusername=elder sign`,
		],
		[
			ChannelEnum.MAVO,
			"ios",
			() => sdk.sinaLogin(),
			`POST /maker/User3part/loginMobCallback uid=elder agent=sina time ${ads} sign`,
		],
		[
			ChannelEnum.DOVI,
			"ios",
			() => sdk.wxLogin(),
			`GET /operator/mobileapi/openlogin appid=1 openid=elder opentype=wx ${tencent} sign`,
		],
		[
			ChannelEnum.DOVI_APPSTORE,
			"ios",
			() => sdk.wxLogin(),
			`GET /operator/mobileapi/openlogin appid=1 openid=elder opentype=wx ${tencent} flag=doviios sign`,
		],
		[
			ChannelEnum.VTZF_IOS,
			"ios",
			() => sdk.sdkLogin(),
			"POST /maker/mobileapi/vtcheck tokenkey=elder platform=1",
		],
		[
			ChannelEnum.VT_IOS,
			"ios",
			() => sdk.sdkLogin(),
			"POST /maker/mobileapi/vtsycheck tokenkey=elder",
		],
		[
			ChannelEnum.QUORBIN_IOS,
			"ios",
			() => sdk.sdkLogin(),
			"GET /maker/mobileapi/quorbinVerify logintime=elder username=(null) adskey=zarquorbinios sign",
		],
		[
			ChannelEnum.TW,
			"android",
			() => sdk.facebookLogin(),
			"GET /publisher/openlogin loginId=elder timestamp signature",
		],
	];

	// The title takes the channel and the system from the first two columns. The same rows serve
	// the test of failures below.
	test.each(kits)(
		"%s on %s leads to the servers, and logs no credential",
		async (id, os, logIn, request) => {
			await start(os, id);
			// Spied on after the start, so only what the log-in writes is judged.
			const log = vi.spyOn(console, "log");
			// Must come before the log-in, since the kit reports whichever account the device
			// holds at that moment.
			device.account = "elder";
			logIn();
			await device.game.pass(1000);
			// Only the first request belongs to the kit's log-in; those that fetch the servers
			// follow it.
			expect(device.requests[0]).toBe(request);
			expect(account.loginname).toBe("elder");
			expect(app.ui.getView(V.MAIN_VIEW)).toBeDefined();
			// Thirty-two hexadecimal digits are the form of an MD5 text, so this catches a logged
			// password hash or signature.
			expect(JSON.stringify(log.mock.calls)).not.toMatch(/[0-9a-f]{32}/);
		},
	);

	// Fails each log-in in two ways: first the service refuses an unknown account, then the answer
	// is a page that can't be read as JSON.
	test.each(kits)(
		"%s on %s that is refused or lost says so, and keeps nothing",
		async (id, os, logIn) => {
			await start(os, id);
			// An earlier password that has to survive both attempts; finding it unchanged at the
			// end shows that a failure stores nothing.
			void localStore.setSecret("userPassword", "old");
			device.account = "stranger";
			logIn();
			await device.game.pass(500);
			// Answers whatever path is asked, so the second attempt gets no usable reply.
			device.interfere = () => new Response("<html>");
			logIn();
			await device.game.pass(500);
			expectFault("asking the");
			// One message for each attempt: neither failure may stay silent, nor be reported
			// twice.
			expect(device.game.toasts).toHaveLength(2);
			// The account from before the attempts is still the current one.
			expect(account.loginname).toBe("veteran");
			expect(localStore.getSecret("userPassword")).toBe("old");
			expect(app.ui.getView(V.MAIN_VIEW)).toBeUndefined();
		},
	);

	// Plays through a whole change: veteran enters a server, then the kit switches to comrade
	// without the game having asked.
	test("is left at once when the player changes the account in the kit, and the next one finds his own servers", async () => {
		await start("android", ChannelEnum.MAVOOPPO);
		const { game } = device;
		await app.login.goOnAs("veteran");
		await game.pass(1000);
		app.server.entryServer({ id: "53", address: "sandbox", port: 1 });
		await game.pass(5000);
		// The new account has to be in place before the exchange is announced, because the log-in
		// that follows reads it.
		device.account = "comrade";
		SDKMgr.nativeExchangeAccount();
		await game.pass(20_000);
		expect(Connection.get().connected).toBe(false);
		expect(app.ui.getView(V.MAIN_VIEW)).toBeDefined();
		expect(account.loginname).toBe("comrade");
		// Server 5 is comrade's last one. Veteran entered 53, so a list kept from him would show
		// here.
		expect(app.server.servers?.last_servers).toEqual(["5"]);
	});

	test("waits for the player who has left the game by the settings, although he cancels", async () => {
		await start("ios", ChannelEnum.VT_IOS);
		const { game } = device;
		await game.open(V.MAIN_CITY_VIEW);
		// No choice means that the player dismisses the kit's dialog.
		device.choice = undefined;
		changeAccount();
		await game.pass(5000);
		expect(Connection.get().connected).toBe(false);
		// The city must close and the log-in view open even though the kit never delivers an
		// account.
		expect(app.ui.getView(V.MAIN_CITY_VIEW)).toBeUndefined();
		expect(app.ui.getView(V.LOGIN_BY_SDK_VIEW)).toBeDefined();
	});

	test("that comes while a server is being entered leads to the new account alone", async () => {
		await start("android", ChannelEnum.MAVOOPPO);
		const { game } = device;
		// With the world down the connection can't be completed, so entering is still under way
		// when the exchange comes.
		game.world.isDown = true;
		app.server.entryServer({ id: "53", address: "sandbox", port: 1 });
		// Follows the entry with no time passed in between, which is what makes the two overlap.
		SDKMgr.nativeExchangeAccount();
		await game.pass(20_000);
		expect(app.ui.getView(V.MAIN_VIEW)).toBeDefined();
		// The abandoned attempt to enter fails in the meantime, and its error must not cover the
		// new account's view.
		expect(app.ui.getView(V.MESSAGE_BOX_VIEW)).toBeUndefined();
	});

	// The second column says whether the button is to be seen; where it is, the test goes on and
	// logs in with it.
	test.each([
		[ChannelEnum.DOVI, true],
		[ChannelEnum.DOVI1344, true],
		[ChannelEnum.DOVITRY, true],
		[ChannelEnum.SNORVEL_TAPTAP, false],
		[ChannelEnum.TW, false],
	])("by WeChat is offered on %s: %s", async (id, isOffered) => {
		await start("android", id);
		const { game } = device;
		const view = await game.open(V.LOGIN_FIRST_VIEW);
		const button = view.search("btnWX") as typeof view;
		expect(button.activeInTree).toBe(isOffered);
		// A hidden button can't be tapped, so these channels are done here.
		if (!isOffered) return;
		await game.tap(button);
		expect(app.ui.getView(V.MAIN_VIEW)).toBeDefined();
	});

	test("by WeChat is sent once, however often it is tapped while the answer is late", async () => {
		await start("android", ChannelEnum.MAVO);
		const { game } = device;
		// The original is kept so that the replacement can pass requests on to it.
		const { transport } = http;
		// One promise serves all requests: those sent before 3000 wait for it, later ones go
		// straight through.
		const late = new Promise<void>((done) => clock.after(3000, done));
		http.transport = (...asked) => late.then(() => transport(...asked));
		const view = await game.open(V.LOGIN_FIRST_VIEW);
		for (let taps = 0; taps < 3; taps++)
			await game.tap(view.search("btnWX") as typeof view);
		// Longer than the delay of 3000, so a second or third request would have been passed on
		// and counted by now.
		await game.pass(5000);
		// Looks for part of the path /maker/User3part/loginMobCallback, leaving aside the requests
		// that follow the log-in.
		const sent = device.requests.filter((it) => it.includes("loginMobCall"));
		expect(sent).toHaveLength(1);
	});

	test("of a player whose name the second iOS operator doesn't know ends in its own form", async () => {
		await start("ios", ChannelEnum.QUORBIN_IOS);
		const verify = vi.spyOn(sdk, "sdkRealNameAuth");
		const data = {
			userinfo: { username: "a", uid: 1 },
			idInfo: { verifyStatus: 1 },
		};
		// Replaces the answer only for paths that end in "check"; undefined lets the others
		// through to the simulated services.
		device.interfere = (path) =>
			path.endsWith("check") ? Response.json({ status: 1, data }) : undefined;
		sdk.sdkLogin();
		await device.game.pass(500);
		// The kit's own form for real names is opened once, and the account below stays veteran's,
		// with his guid.
		expect(verify).toHaveBeenCalledOnce();
		expect([account.loginname, account.guid]).toEqual([
			"veteran",
			"guid-veteran",
		]);
	});
});

test("an app that tells nothing readable of its advertisement still lets a player in", async () => {
	const channel = await start("ios", ChannelEnum.DOVI_APPSTORE);
	// Replaced after the start, since appleFields asks the SDK anew when the guest log-in is sent.
	vi.spyOn(sdk, "getAppleAdsData").mockReturnValue("<none>");
	expect(await channel.guestLogin()).toMatchObject({ code: 0 });
});

test("the publisher's refusal is no log-in", async () => {
	const channel = await start("android", ChannelEnum.TW);
	void localStore.setSecret("userPassword", "old");
	// The password is chosen to be awkward: btoa alone throws on characters beyond Latin-1, and a
	// colon also separates the name from the password.
	expect(await channel.login("veteran", "错:了")).toMatchObject({
		code: -1,
		msg: "账号或密码不正确",
	});
	// A refusal leaves the stored password alone; only the success below replaces it.
	expect(localStore.getSecret("userPassword")).toBe("old");
	expect(await channel.login("veteran", "veteran")).toMatchObject({ code: 0 });
	expect(localStore.getSecret("userPassword")).toBe("veteran");
});

test("the two lookups differ for three channels, and a parent page replaces both", async () => {
	await start("android", ChannelEnum.DOVI);
	// Gives the class names from both lookups, getChannel first and getChannelHandler second. For
	// DOVI1344 they differ: MavoPlatform and Dovi.
	const adapters = (id: string) =>
		[ChannelFactory.getChannel(id), ChannelFactory.getChannelHandler(id)].map(
			(adapter) => adapter.constructor.name,
		);
	expect(adapters(ChannelEnum.DOVI1344)).toEqual(["MavoPlatform", "Dovi"]);
	expect(adapters("")).toEqual(["MavoPlatform", "MavoPlatform"]);
	// From here on the channel id no longer counts: even TW, which has an adapter of its own, gets
	// CommonSdk twice.
	app.server.inH5Sdk = true;
	expect(adapters(ChannelEnum.TW)).toEqual(["CommonSdk", "CommonSdk"]);
});

test.each([
	ChannelEnum.DOVI,
	ChannelEnum.DOVI1344,
	ChannelEnum.DOVI1344Pre,
	ChannelEnum.DOVITRY,
])("%s logs in by the phone's own number", async (channel) => {
	await start("android", channel);
	acceptAgreement();
	// No number is typed anywhere in this test; a single tap has to lead to the main view.
	const view = await device.game.open(V.LOGIN_BY_ONE_KEY_VIEW);
	await device.game.tap(view.search("btnLogin") as typeof view);
	expect(app.ui.getView(V.MAIN_VIEW)).toBeDefined();
});

test("a one-tap account gets a phone number and then a password, with which it can still pay", async () => {
	const channel = await start("android", ChannelEnum.SNORVEL_TOUTIAO);
	const { game } = device;
	// Spied on through the prototype, because the device has already made its PhoneApp inside
	// start.
	const bridge = vi.spyOn(PhoneApp.prototype, "call");
	account.logIn({
		loginname: (await channel.guestLogin())?.loginName ?? "",
	});
	// The message is compared as text, so the order of its fields counts too: username, then
	// acType.
	expect(bridge).toHaveBeenCalledWith(
		"GameTools",
		"sendExtInfoToServer",
		JSON.stringify({ username: account.loginname, acType: 0 }),
	);
	// Fills in either tab of the account form. Only the password tab has a new password to type,
	// so the argument is optional.
	const submit = async (tab: string, password = "") => {
		const view = await game.open(V.ROLE_ACCOUNT_VIEW);
		const node = (name: string) => view.search(name) as typeof view;
		await game.tap(node(tab));
		game.screen.type(node("mobile"), "13900000000");
		await game.tap(node("btnGetSMS"));
		// The simulated SMS arrives as a toast: the digits after the full-width colon are the
		// code, so "：1234" gives "1234". Without a match the code stays empty.
		const [, code = ""] = /：(\d+)/.exec(game.toasts.at(-1) ?? "") ?? [];
		game.screen.type(node("code"), code);
		if (password) game.screen.type(node("password"), password);
		await game.tap(node("btnOK"));
		// The form closes only after a success, so this is the check that the service accepted the
		// code.
		expect(app.ui.getView(V.ROLE_ACCOUNT_VIEW)).toBeUndefined();
	};
	// The phone number has to be bound first, since the change of password is confirmed by a code
	// sent to it.
	await submit("tabUpgrade");
	await submit("tabPassword", "changed");
	// The pay address is built after both changes, so it must fit the account as it now stands.
	expect((await device.fetch(channel.getPayUrl())).status).toBe(200);
	// A fresh log-in shows that the service knows the new password; the adapter is given its hash,
	// although the form took plain text.
	const again = await channel.login(account.loginname, md5("changed"));
	expect(again?.code).toBe(0);
});

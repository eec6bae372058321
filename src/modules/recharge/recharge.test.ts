/*
 * Tests payments from the tap to the gold, gift or pay page, on a sandboxed device. `start` has to
 * run first: it puts the game on a host, fills the shared `device` and logs in. `pay` then begins
 * a payment and lets game time pass. The player's answers are steered through `device.choice` and
 * `device.choose`, the server's through `device.interfere`, and the tests read what the device has
 * recorded: requests, windows shown and addresses opened.
 */
import { afterEach, describe, expect, test } from "vitest";
import { PAY_ACTIVITY_TYPE } from "#core/enum/ActivityEnum";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { APPSTORE_LOGIN_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { SDKMgr } from "#core/manager/SDKMgr";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Instance } from "#framework/Instance";
import type { Host } from "#framework/runtime";
import { keptReceipts } from "#login/channels/receipts";
import { CommonSdk } from "#login/pc/CommonSdk";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { douyin, wechat } from "#sandbox/hosts/miniGames";
import { PhoneApp } from "#sandbox/hosts/PhoneApp";
import { Portal } from "#sandbox/hosts/Portal";
import { pushGifts } from "#sandbox/server/features/activities/pushGifts";
import { md5 } from "#utils/md5";
import { isOpen } from "#utils/ui";
import { expectFault } from "../../../tools/test/faults";
import { TestDevice } from "../../../tools/test/TestDevice";

/**
 * A host is built from the device, so the tables hold functions that make one rather than finished
 * hosts.
 */
type HostOf = (device: TestDevice) => Host;

const { PAY_PASSPORT, PUSH_GIFT } = PAY_ACTIVITY_TYPE;
const { RECHARGE_VIEW, RECHARGE_APPSTORE_VIEW, RECHARGE_MINGAME_VIEW } = V;
const GIFT = { giftId: 10020, price: 18 };

const phone =
	(os: PhoneApp["os"], channel: string): HostOf =>
	(device) =>
		new PhoneApp(device, os, channel);
/**
 * `more` is spread last, so a test can add to the plain browser or replace a part of it.
 */
const page =
	(more: Partial<Host> = {}): HostOf =>
	(device) => ({
		kind: "browser",
		os: "windows",
		open: (address) => device.open(address),
		...more,
	});
const portal: HostOf = (device) =>
	page({ parentPage: new Portal(device) })(device);

/**
 * Holds only the device started last, so a test that starts two has to close the first itself.
 */
let device: TestDevice;
afterEach(() => device.close());

async function start(hostOf: HostOf): Promise<void> {
	device = await TestDevice.start(hostOf);
	account.guid = "guid";
	app.parentPage = Instance(CommonSdk);
	// Compared by identity: just the `portal` constant itself counts as running inside a parent
	// page.
	app.server.inH5Sdk = hostOf === portal;
	// A mini-game connects to its host before it logs in there; the other hosts log in through the
	// channel with a name and an MD5 hash.
	if (MinGameCtl.instance.isMiniGame) {
		await MinGameCtl.instance.connect();
		await new Promise((done) => MinGameCtl.instance.doMinGameLogin(done));
	} else await app.server.channelHandler.login("veteran", md5("veteran"));
	// The requests of the log-in are dropped, so that a test sees those of its own payments from
	// index 0 on.
	device.requests.length = 0;
}

async function pay(...what: Parameters<typeof app.role.pay.goToPay>) {
	app.role.pay.goToPay(...what);
	// The payment goes on in game time, so 700 ms have to pass before its window or requests can
	// be looked at.
	await device.game.pass(700);
}

const nodeOf = (view: string, path: string): SceneNode =>
	device.game.view(view).node.need(`bg/tiers/${path}`);
/** From the page or app that took the payment. */
const comeBack = () => events.emit(EventEnum.APP_SHOW);
const giftsBought = () => pushGifts.of(device.game.role).bought[GIFT.giftId];

describe("a tier of the list", () => {
	// The request line as the device records it. `guid` brings its own trailing blank, so that an
	// empty one leaves no double blank behind.
	const order = (agent: string, user: string, type: string, guid: string) =>
		`POST /maker/mobilepay/order appid=1 gameid=1 flag=h5 agent=${agent} game=zar server_id=53 username=${user} login_name=veteran trade_no= amount=5.00 paytype=${type} cardtype= cardinfo= ${guid}ios= privatefield= sign client=ios time`;

	// Each row holds the host, the view that must open there, the gold that one purchase of the
	// second tier adds, and the requests expected first.
	test.each<[string, HostOf, string, number, string[]]>([
		[
			"the first iOS operator",
			phone("ios", ChannelEnum.VTZF_IOS),
			RECHARGE_VIEW,
			50,
			[order("vantrix", "veteran", "vtvtdiospay", "guid=guid ")],
		],
		[
			"the second iOS operator",
			phone("ios", ChannelEnum.QUORBIN_IOS),
			RECHARGE_VIEW,
			50,
			[order("zarquorbinios", "guid", "quorbiniospay", "")],
		],
		[
			"the App Store",
			phone("ios", ChannelEnum.DOVI_APPSTORE),
			RECHARGE_APPSTORE_VIEW,
			300,
			[
				"POST /operator/mobilepay/order appid=1 gameid=9 flag=doviios agent=mavo game=zar server_id=53 username=veteran login_name=veteran trade_no= amount=1 describe=apple2 mobile= privatefield version=1.0.0 ios= sign= client=iphone guestuser=0 mac_addr= paytype=apple role_name=tester ext= lbid= time",
			],
		],
		[
			"WeChat",
			wechat,
			RECHARGE_MINGAME_VIEW,
			300,
			[
				"GET /operator/vere5/xyxOrder openid=open-2 productid=38443 lbid=0 username=veteran gameid=9 serverid=53 paytype=ysdkzarh5 ext=",
			],
		],
		[
			"Douyin",
			douyin,
			RECHARGE_MINGAME_VIEW,
			300,
			[
				"GET /operator/vere5/xyxOrder productid=38443 lbid=0 username=veteran gameid=9 serverid=53 paytype=bytezarh5 ext= channel=zarbyte",
			],
		],
		["a parent page", portal, RECHARGE_VIEW, 300, []],
	])(
		"is bought through %s, and not when the player cancels there",
		async (_, host, view, gold, requests) => {
			await start(host);
			const before = app.role.gold;
			await pay();
			// Twice, as a quick finger does.
			device.game.screen.tap(nodeOf(view, "tier1/btnBuy"));
			// Both taps fall into one purchase: were the first not to block the second, the gold
			// checked at the end would be too high by another `gold`.
			await device.game.tap(nodeOf(view, "tier1/btnBuy"));
			// Compares as many requests as the row lists, from the first on; later ones don't
			// matter here.
			expect(device.requests.slice(0, requests.length)).toEqual(requests);
			// No choice means that the player cancels. The third tap must therefore leave the gold
			// at that of the single purchase before it.
			device.choice = undefined;
			await device.game.tap(nodeOf(view, "tier1/btnBuy"));
			const owned = device.game.view(view).node.search("res_value");
			expect(owned?.get(Label)?.text).toBe(String(before + gold));
		},
	);

	test("is bought several times at once, but never less than once", async () => {
		await start(phone("ios", ChannelEnum.VT_IOS));
		await pay();
		// The count begins at 1 and `reduce` can't lower it, so the two additions lead to 3, and
		// three times 10 yuan make the 30 of the window.
		for (const button of ["count/reduce", "count/add", "count/add", "btnBuy"])
			await device.game.tap(nodeOf(RECHARGE_VIEW, `tier2/${button}`));
		expect(device.shown).toEqual(["支付 30 元"]);
	});
});

describe("one order at a time is taken by", () => {
	// Like `comeBack` and `wait`, one of the events that can end an open order.
	const report = () => SDKMgr.nativeLoginResult(JSON.stringify({ code: 3002 }));
	const wait = (seconds: number) => () => device.game.pass(seconds * 1000);

	// The last entry of a row is what must free the button: a report from the app, the return to
	// the game, or time alone, 5 or 30 seconds depending on the host.
	test.each<[string, HostOf, () => unknown]>([
		["an iOS kit", phone("ios", ChannelEnum.VT_IOS), report],
		[
			"an iOS kit that never answers",
			phone("ios", ChannelEnum.QUORBIN_IOS),
			wait(30),
		],
		["the App Store", phone("ios", ChannelEnum.DOVI_APPSTORE), report],
		["the pay page of an iOS app", phone("ios", ChannelEnum.DOVI), comeBack],
		["an Android kit", phone("android", ChannelEnum.MAVOOPPO), comeBack],
		[
			"an Android kit over the game",
			phone("android", ChannelEnum.MAVOOPPO),
			wait(5),
		],
		[
			"the pay page of an Android app",
			phone("android", ChannelEnum.DOVI),
			comeBack,
		],
		["the pay page of a browser", page(), comeBack],
		["a parent page", portal, wait(5)],
		["WeChat", wechat, wait(30)],
		["Douyin", douyin, wait(30)],
	])("%s", async (_, host, end) => {
		await start(host);
		const windows: string[] = [];
		// A window is counted but never answered, so the order stays open until `end` runs.
		device.choose = (title) => {
			windows.push(title);
			return new Promise(() => {});
		};
		// A pay page opened by its address counts as a window too, which lets one check serve all
		// the hosts.
		device.open = (address) => windows.push(address);
		const view = await device.game.open(V.EMPEROR_EDICT_ADVANCE_VIEW);
		const button = view.part("bg/btn_buy", PushButton);
		// Two taps and then a gift's payment are tried within 500 + 2000 + 700 ms. These 3.2
		// seconds are shorter than the shortest wait in the table, so the first order is still
		// open and all three attempts must share one window.
		for (const pause of [500, 2000]) {
			device.game.screen.tap(button.node);
			await device.game.pass(pause);
		}
		await pay(PUSH_GIFT, GIFT);
		expect([windows.length, button.isWaiting]).toEqual([1, true]);

		await end();
		expect(button.isWaiting).toBe(false);
		// A free button alone would not prove that orders are taken again; the second window does.
		await device.game.tap(button.node);
		expect(windows).toHaveLength(2);
	});
});

test.each<[string, () => Response]>([
	["a status of its own", () => Response.json({ status: 2, info: "success" })],
	["no JSON", () => new Response("success")],
])(
	"a receipt that is answered by %s is settled without a word",
	async (_, answer) => {
		await start(phone("ios", ChannelEnum.DOVI_APPSTORE));
		device.interfere = answer;
		const paid = { code: 3000, receipt: "150018017:once" };
		SDKMgr.nativeLoginResult(JSON.stringify(paid));
		await device.game.pass(700);
		// Either answer settles the receipt: the player is asked nothing, and none is kept for
		// another attempt.
		expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(false);
		expect(keptReceipts()).toEqual([]);
	},
);

test.each<[string, HostOf, string]>([
	["an Android kit", phone("android", ChannelEnum.MAVOOPPO), "支付"],
	["an iOS kit", phone("ios", ChannelEnum.VT_IOS), "支付 18 元"],
	["the App Store", phone("ios", ChannelEnum.DOVI_APPSTORE), "购买商品 582018"],
	["WeChat", wechat, "微信支付：180 元宝"],
	["Douyin", douyin, "抖音支付：18 元"],
	["a parent page", portal, "支付 18 元"],
])("a gift is bought through %s", async (_, host, question) => {
	await start(host);
	await pay(PUSH_GIFT, GIFT);
	// The question need not stand alone, as a mini-game shows the outcome after it.
	expect(device.shown).toContain(question);
	expect(giftsBought()).toBe(1);
});

test.each<[string, HostOf, string, RegExp]>([
	[
		"the operator's page",
		page(),
		ChannelEnum.PC,
		/vere5\/pay\/.*lbid\/1001\/ext\/passport$/,
	],
	[
		"the operator's app",
		phone("android", ChannelEnum.DOVI),
		"",
		/lbid\/1001.*dovizar$/,
	],
	[
		"the maker's page",
		page(),
		ChannelEnum.MAVO,
		/game\/zar\/s\/53\/.*lbid\/1809/,
	],
	[
		"the maker's Android app",
		phone("android", ChannelEnum.MAVO),
		"",
		/index\/\/serverid/,
	],
	[
		"the maker's iOS app",
		phone("ios", ChannelEnum.MAVO),
		"",
		/client\/ios.*lbid\/1809/,
	],
])(
	"%s opens a pay page that sells a gift once, whatever the role's name",
	async (_, host, channel, passPage) => {
		await start(host);
		// Set after `start`, so the log-in still runs on the platform of the host. Rows with an
		// empty channel keep that platform.
		if (channel) app.server.platform = channel;
		// The slash, question mark and hash would each break up an address if the name went in
		// unescaped.
		Object.defineProperty(app.role, "accName", { value: "云/长?#" });
		await pay(PAY_PASSPORT);
		// Ends the order of the pass; as one order is taken at a time, the gift's page would not
		// open otherwise.
		comeBack();
		await pay(PUSH_GIFT, GIFT);
		const [pass = "", gift = ""] = device.opened;
		expect(pass).toMatch(passPage);
		const body = new URLSearchParams({ yuan: "18" });
		const buy = () => device.fetch(gift, { method: "POST", body });
		// The same purchase is posted twice: the first is answered by a redirect, the second by a
		// plain 200, and the gift still counts once.
		expect([(await buy()).status, (await buy()).status]).toEqual([303, 200]);
		expect(giftsBought()).toBe(1);
	},
);

test("the publisher's page gets the player's names, and a web view's app the order", async () => {
	const posted: string[] = [];
	// Name and payload arrive as two arguments and are stored one after the other, hence
	// `posted[0]` and `posted[1]`.
	await start(page({ post: (...message) => posted.push(...message) }));
	account.logIn({ loginname: "a&b" });
	app.server.config = {
		platform: ChannelEnum.TW,
		pay_url: "/pay?n={loginname}&s={server_id}",
	};
	await pay();
	// The ampersand of `a&b` has to be escaped, or the parameter `n` would end after `a`.
	expect(device.opened).toEqual(["/pay?n=a%26b&s=53"]);

	comeBack();
	Object.assign(app.server, {
		platform: ChannelEnum.MAVO,
		isSmallEndpoint: true,
	});
	await pay();
	expect(posted[0]).toBe("miniClientPay");
	// The order of the keys is checked along with their names, since they are joined as they come.
	expect(Object.keys(JSON.parse(posted[1] ?? "")).join(" ")).toBe(
		"password url serverid gameid username login_name role_name agent client time sign extent_string key",
	);
});

test("a receipt whose answer was lost is handed in again, and counts once", async () => {
	await start(phone("ios", ChannelEnum.DOVI_APPSTORE));
	account.loginType = APPSTORE_LOGIN_TYPE.MAVO;
	const before = app.role.gold;
	const paid = JSON.stringify({ code: 3000, receipt: "150018017:1" });
	// The receipt is sent, but the game gets a 504 for it and can't know whether it was counted.
	device.interfere = () => new Response("", { status: 504 });
	SDKMgr.nativeLoginResult(paid);
	await device.game.pass(700);
	expectFault("504");
	// Without a reply from here the sandbox server answers itself, so the attempt that the player
	// confirms gets through.
	device.interfere = () => undefined;
	await device.game.confirm();
	expect(app.role.gold).toBe(before + 60);
	// The same receipt once more: the gold must stay 60 above the start, not rise to 120.
	SDKMgr.nativeLoginResult(paid);
	await device.game.pass(700);
	expect(app.role.gold).toBe(before + 60);
	expect(JSON.parse(SDKMgr.getAppleStoreProducts())).toHaveLength(17);
});

test("a receipt is kept until a later log-in, and goes to the role that paid", async () => {
	await start(phone("ios", ChannelEnum.DOVI_APPSTORE));
	const { game } = device;
	const report = (receipt: string) =>
		SDKMgr.nativeLoginResult(JSON.stringify({ code: 3000, receipt }));
	device.interfere = () => new Response("", { status: 504 });
	report("150018017:paid here");
	await game.pass(700);
	expectFault("504");
	// With no role name the game counts as not logged in. The receipt reported now must wait,
	// which is why the log still holds one request.
	app.role.accName = "";
	report("15001801730:reported before the log-in");
	await game.pass(700);
	expect(device.requests).toHaveLength(1);
	device.close();

	// A second device, so both receipts can only come from what was kept when the first was
	// closed.
	await start(phone("ios", ChannelEnum.DOVI_APPSTORE));
	account.logIn({ loginname: "elder" });
	// Two loads of the role must lead to two orders in all, one for each receipt.
	for (const _ of ["next", "and one more"]) {
		send(P.C_2_S_LOAD_CHAR_INFO, {});
		await device.game.pass(700);
	}
	// A line that doesn't match yields an empty array, which `flatMap` drops.
	const payers = device.requests.flatMap(
		(line) => /order .*login_name=(\w+)/.exec(line)?.[1] ?? [],
	);
	// The first receipt keeps the role under which it was reported; the one reported without a
	// role goes to the role that loads next.
	expect(payers).toEqual(["veteran", "elder"]);
});

test("a purchase that the App Store confirms late belongs to the role that has ordered it", async () => {
	await start(phone("ios", ChannelEnum.DOVI_APPSTORE));
	// The App Store never answers here, so the order is still unsettled when another account logs
	// in.
	device.choose = () => new Promise(() => {});
	await pay(PAY_PASSPORT);
	account.logIn({ loginname: "elder" });
	const paid = { code: 3000, receipt: "1500180172335:late", ext: "1809" };
	SDKMgr.nativeLoginResult(JSON.stringify(paid));
	await device.game.pass(700);
	expect(device.requests.at(-1)).toMatch(/order .*login_name=veteran/);
});

test("the App Store sells the pass and gifts by their products", async () => {
	await start(phone("ios", ChannelEnum.DOVI_APPSTORE));
	// Each purchase is cancelled, which frees the way for the next one.
	device.choice = undefined;
	await pay(PAY_PASSPORT);
	await pay(PUSH_GIFT, { giftId: 10014, price: 648 });
	// Three payments are tried but two windows expected: this gift opens none.
	await pay(PUSH_GIFT, { giftId: 99, price: 6 });
	expect(device.shown).toEqual(["购买商品 1500180172335", "购买商品 582648"]);
});

test("a mini-game doubts a payment only when the operator can't be told of it, whatever he answers", async () => {
	await start(wechat);
	const payWith = async (answer: Response) => {
		device.interfere = () => answer;
		await pay(PUSH_GIFT, GIFT);
		await device.game.pass(1000);
		return [device.shown.at(-1), isOpen(V.MESSAGE_BOX_VIEW)];
	};
	// Neither a status of 1 nor a body without JSON makes the game doubt the payment; the HTTP
	// error below does, and brings up a message box as well.
	for (const answer of [Response.json({ status: 1 }), new Response("success")])
		expect(await payWith(answer)).toEqual(["充值成功！", false]);
	expectFault("cannot be read");
	expect(await payWith(new Response("", { status: 500 }))).toEqual([
		"充值失败！",
		true,
	]);
	expectFault("500");
});

test("a mini-game sells nothing on iOS", async () => {
	// WeChat's host with nothing but its system changed, so the refusal can only come from that.
	await start((it) => ({ ...wechat(it), os: "ios" }));
	await pay(PUSH_GIFT, GIFT);
	expect(device.shown).toEqual([]);
	expect(device.game.toasts).toEqual([expect.stringContaining("暂未开放")]);
});

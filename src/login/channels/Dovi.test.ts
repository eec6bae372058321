/*
 * Drives the adapter against a fake transport and checks which parameters it sends, in what order
 * and with what signature, along with pay addresses and the password hash that a log-in stores.
 * Before each test the clock, server configuration and account are set anew, and requests are
 * gathered in one list. Tests that depend on the host pose one before they call the adapter.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { DoViSDKConfig } from "#core/config/DoViSDKConfig";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { HandTime } from "#engine/HandTime";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { http } from "#framework/HttpRequest";
import { localStore } from "#framework/LocalStore";
import { type Host, runtime } from "#framework/runtime";
import { ServerConfig } from "#login/ServerConfig";
import { StaticData } from "#static_data/StaticData";
import { md5 } from "#utils/md5";
import { Dovi } from "./Dovi";

const page: Host = { kind: "browser", os: "windows" };
const phone: Host = { kind: "browser", os: "android", isMobile: true };
const android = (channel: string): Host => ({
	kind: "native",
	os: "android",
	call: (_, method) => (method === "getChannelPlatform" ? channel : method),
});

let before: ServerConfig;
let sent: URLSearchParams[];
let dovi: Dovi;

beforeEach(() => {
	// The 600 milliseconds matter: the pay test expects 1700000001, so the seconds are rounded up,
	// not cut off.
	HandTime.take(1_700_000_000_600);
	before = app.server;
	app.server = new ServerConfig();
	app.role = {} as never;
	app.staticData = StaticData.instance;
	sent = [];
	http.transport = async (address, init) => {
		// Parameters are in the body if there is one, else in the address; the base only lets
		// relative addresses be parsed.
		const query = init?.body ?? new URL(address, "http://x").searchParams;
		sent.push(query as URLSearchParams);
		return Response.json({ status: 0, info: "", data: {} });
	};
	// The slash and question mark in the name test the encoding in the pay address.
	account.logIn({ loginname: "云/长?" }, "7");
	dovi = new Dovi();
});
afterEach(() => {
	app.server = before;
	runtime.pose();
});

const namesOf = (params: URLSearchParams | undefined) => [
	...(params?.keys() ?? []),
];

// Each row holds a title, the call, the names as sent and the names as signed. The two orders
// differ: registration sends the password before the mobile code but signs it after.
test.each<[string, () => unknown, string, string]>([
	[
		"server list",
		() => dovi.getServerList(),
		"appid gameid flag username time sign",
		"appid gameid username time",
	],
	[
		"server entry",
		() => dovi.enterServer({ id: "7" }),
		"appid gameid flag username serverid time sign aid",
		"appid gameid username serverid time",
	],
	[
		"registration",
		() => dovi.register("138", "secret", "12"),
		"appid gameid flag time mobile password mobilecode aid sign",
		"appid mobile mobilecode password time",
	],
	[
		"role report",
		() => dovi.reportPlayerInfo({ accid: 5n, role: "a", lvl: 3 }),
		"appid gameid flag serverid username role lvl accid time sign",
		"appid username gameid serverid time",
	],
	[
		"new password",
		() => dovi.updatepassword("new", "12"),
		"appid gameid flag username mobilecode time newpwd sign",
		"appid username mobilecode newpwd time",
	],
])(
	"the %s is written and signed in the order that the service expects",
	async (_, ask, order, signed) => {
		runtime.pose(page);
		app.ui = { showHyperText() {} } as never;
		await ask();
		// Entering a server returns nothing to wait for, so its request must be recorded by the
		// time the await above resumes.
		const [params] = sent;
		expect(namesOf(params).join(" ")).toBe(order);
		const values = signed.split(" ").map((name) => params?.get(name));
		// The signed values are read back from the request and joined without a separator, with
		// the key last.
		expect(params?.get("sign")).toBe(
			md5(values.join("") + DoViSDKConfig.APP_KEY),
		);
		expect(params?.toString()).not.toContain("secret");
	},
);

// A mini-game and the test channel override the list that the server names: both rows set "gray"
// and expect something else.
test.each<[string, Host, string, string | undefined, string]>([
	["a page", page, ChannelEnum.PC, undefined, "release"],
	["a server that names its list", page, ChannelEnum.DOVI, "gray", "gray"],
	["a server with an empty name", page, ChannelEnum.DOVI, "", "release"],
	["the test channel", page, ChannelEnum.TEST, "gray", ""],
	[
		"a mini-game",
		{ kind: "minigame", os: "ios" },
		"dovi",
		"gray",
		"wxminigame",
	],
])("the list of %s", async (_, host, channel, flag, expected) => {
	runtime.pose(host);
	app.server.config = { platform: channel, flag };
	// Makes sure that the posed host has taken effect before the flag is judged by it.
	expect(MinGameCtl.instance.isMiniGame).toBe(host.kind === "minigame");
	await dovi.getServerList();
	expect(sent[0]?.get("flag")).toBe(expected);
});

test("Android apps tell of the device, and none of it is signed", async () => {
	runtime.pose(android(ChannelEnum.DOVI));
	await dovi.guestLogin();
	expect(namesOf(sent[0]).slice(-5)).toEqual([
		"sign",
		"ptype",
		"imei",
		"oaid",
		"androidVersion",
	]);
});

test.each([
	["of a service that tells the password", { password: "geheim" }],
	["of one that doesn't", {}],
])(
	"a log-in %s leaves its MD5 for pay pages and later log-ins",
	async (_, told) => {
		localStore.setSecret("userPassword", "that of another account");
		http.transport = async () =>
			Response.json({
				status: 0,
				data: { uid: 7, username: "player", ...told },
			});
		// The password is handed over already hashed. A plain one from the service must be hashed,
		// but without it the given hash must be kept as it is, not hashed twice.
		await dovi.login("player", md5("geheim"));
		expect(localStore.getSecret("userPassword")).toBe(md5("geheim"));
	},
);

test("a pay address holds each name as one piece, whatever it is made of", () => {
	localStore.setSecret("userPassword", "hash");
	// The signature takes the name unencoded; 971700000001 is game 9, server 7 and the time run
	// together.
	const sign = md5(`1云/长?hash971700000001${DoViSDKConfig.APP_KEY}`);
	// Names and values alternate as path segments, so a bare slash in the name would shift all
	// later pairs.
	const order =
		"appid/1/username/%E4%BA%91%2F%E9%95%BF%3F/password/hash/gameid/9/serverid/7" +
		`/comment/snorvel,android/time/1700000001/sign/${sign}/lbid/3`;

	runtime.pose(page);
	app.server.platform = ChannelEnum.PC;
	expect(dovi.getPayUrl("/lbid/3")).toBe(DoViSDKConfig.PC_PAY_URL + order);
	runtime.pose(phone);
	// The phone's address ends in an aid under the same signature, so neither that nor the suffix
	// is signed.
	expect(dovi.getPayUrl("/lbid/3")).toBe(
		`${DoViSDKConfig.MOBILE_PAY_URL}${order}/aid/${DoViSDKConfig.AID}`,
	);
	app.server.isSmallEndpoint = true;
	// Here the order is JSON, so the name stays unencoded and the suffix travels whole in a field.
	expect(JSON.parse(dovi.getPayUrl("/lbid/3"))).toMatchObject({
		username: "云/长?",
		time: 1700000001,
		extent_string: "/lbid/3",
	});
});

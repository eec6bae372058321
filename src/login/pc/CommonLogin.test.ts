/*
 * Checks how CommonLogin reads the way a browser page was opened. The first tests seal launch
 * records as a launcher would, open a page with them and see which callback checkParams calls and
 * what reaches app.server and account. The last two put a parent page around the game and play its
 * side of the conversation: notices sent by the game are collected, and replies go to the
 * listeners it has registered.
 */
import { createCipheriv } from "node:crypto";
import {
	afterEach,
	beforeEach,
	expect,
	onTestFinished,
	test,
	vi,
} from "vitest";
import { settings } from "#config/settings";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { clock } from "#engine/clock";
import { HandTime } from "#engine/HandTime";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { Instance } from "#framework/Instance";
import { runtime } from "#framework/runtime";
import { Login } from "#login/Login";
import { ServerConfig } from "#login/ServerConfig";
import { CommonLogin } from "./CommonLogin";
import { CommonSdk } from "./CommonSdk";

/** What a launcher puts into the page's address. */
function seal(text: string, header = ""): string {
	// ECB takes no initialisation vector, hence null. The cipher pads the text to whole blocks of
	// 16 bytes, and the reader removes that padding.
	const cipher = createCipheriv("aes-256-ecb", settings.keys.launch, null);
	return Buffer.concat([
		Buffer.from(header),
		cipher.update(text),
		cipher.final(),
	]).toString("base64");
}

function open(params: Record<string, string>, parentPage?: object) {
	// The platform is blank unless a test names one, because later entries override earlier ones.
	const query = new URLSearchParams({ platform: "", ...params }).toString();
	runtime.pose({
		kind: "browser",
		os: "other",
		query,
		parentPage: parentPage as never,
	});
	const login = new CommonLogin();
	const ok = vi.fn();
	const fail = vi.fn();
	// checkParams has already run once when a test gets the callbacks, so a further call in the
	// test counts as the second.
	login.checkParams(ok, fail);
	return { login, ok, fail };
}

/**
 * Covers the conversions: the id 12 becomes "12", the port "80" becomes 80, the title serves as
 * the name, and the unknown field `odd` is dropped.
 */
const record = {
	request: { accname: "刘备", account_unique_id: "77", bid: "b1" },
	config: {
		id: 12,
		address: "game.example",
		port: "80",
		title: "虎牢关",
		odd: 1,
	},
};

let before: ServerConfig;
beforeEach(() => {
	before = app.server;
	app.server = new ServerConfig();
});
afterEach(() => {
	// The server configuration and the posed host are shared by the whole process, so both are put
	// back.
	app.server = before;
	runtime.pose();
});

test.each([
	["plain", seal(JSON.stringify(record))],
	["padded with zeros", seal(`${JSON.stringify(record)}\0\0\0`)],
	["behind a salt header", seal(JSON.stringify(record), "Salted__12345678")],
])("a launch record names player and server: %s", (_, content) => {
	const { login, ok, fail } = open({ content, bid: "page" });
	const server = {
		id: "12",
		address: "game.example",
		port: 80,
		name: "虎牢关",
	};
	expect(ok).toHaveBeenCalledWith(expect.objectContaining(server));
	expect(fail).not.toHaveBeenCalled();
	expect(app.server.config).toMatchObject(server);
	expect(app.server.config).not.toHaveProperty("odd");
	expect(account.loginname).toBe("刘备");
	// The record's request replaces the page's parameters as a whole, so "b1" wins over the page's
	// own "page".
	expect(login.requestParams.bid).toBe("b1");
});

test("a player whom the launcher knows by his name alone has it for an id", () => {
	const request = { accname: "刘备" };
	open({ content: seal(JSON.stringify({ ...record, request })) });
	expect(account.accountUniqueId).toBe("刘备");
});

test("what a launch record leaves out stays as it was", () => {
	const { name, platform } = app.server;
	const { title, ...config } = record.config;
	// The small endpoint names no platform of its own, so the current one stays; without a title
	// the server keeps its name too.
	const launch = { ...record, config, is_small_endpoint: 1 };
	open({ content: seal(JSON.stringify(launch)) });
	expect(app.server.config).toMatchObject({ id: "12", name, platform });
});

// Each case stops at another point: no content, a failed decryption, a missing config, a missing
// player, and valid JSON that is not a record.
test.each([
	["nothing", {}],
	["no cipher text", { content: "hello" }],
	["no server", { content: seal('{"request":{"accname":"x"}}') }],
	["no player", { content: seal('{"config":{}}') }],
	["no record", { content: seal("7") }],
])("a page with %s does not go on", (_, params) => {
	const { login, ok, fail } = open(params);
	// The second call does not read the record again. It relies on the remembered result and has
	// to fail in the same way.
	login.checkParams(ok, fail);
	expect(fail).toHaveBeenCalledTimes(2);
	expect(ok).not.toHaveBeenCalled();
});

test("the page of the PC channel goes its own way", () => {
	const { fail } = open({ platform: "pc" });
	expect(fail).toHaveBeenCalled();
	// The platform is set even though there is no record to read and the check fails.
	expect(app.server.platform).toBe(ChannelEnum.PC);
	const content = seal(JSON.stringify(record));
	// With a readable record the PC page gets null, and the server named in that record is left
	// aside.
	expect(open({ platform: "pc", content }).ok).toHaveBeenCalledWith(null);
});

/** What the page around the game is told, the views that open, and the page's own notices. */
function openInParentPage() {
	const told: unknown[][] = [];
	const shown: string[] = [];
	const listeners: Record<string, (data: unknown) => void>[] = [];
	const tell = (notice: string, data: unknown) => {
		for (const listener of listeners) {
			// A listener publishes which of its methods handles which notice. The lookup goes
			// through that table, as the parent page's would, and a notice without a handler is
			// skipped.
			const names = listener.eventTypes as unknown as Record<string, string>;
			listener[names[notice] ?? ""]?.(data);
		}
	};
	app.ui = {
		show: (view: string) => shown.push(view),
		hide() {},
		showHyperText() {},
	} as never;
	app.login = Login.instance;
	const page = {
		sendNotice: (...notice: unknown[]) => told.push(notice.slice(1)),
		addEventListener: (one: never) => listeners.push(one),
	};
	const { login, ok } = open({ content: seal('{"in_sdk":true}') }, page);
	return { login, ok, told, shown, tell };
}

test("a parent page logs in, lists its servers and takes orders, in whatever order it speaks", () => {
	const { ok, told, shown, tell } = openInParentPage();
	app.role = {
		level: 10,
		accId: 2n ** 53n,
		accName: "云长",
		gold: 3,
		vipLevel: 0,
	} as never;
	expect(ok).toHaveBeenCalledWith(false);
	expect(told).toEqual([["get_servers", undefined]]);

	const channel = "dovi";
	tell("login", {
		channel,
		unique_account_id: 9,
		login_name: "guan",
		last_servers: [2, 8],
	});
	// A log-in alone opens nothing; the player goes on once the server list has come as well.
	expect(shown).toEqual([]);
	tell("server_list", { channel, servers: [{ id: 1 }, { id: 2 }] });
	expect(shown).toHaveLength(1);
	expect(account.loginname).toBe("guan");
	// The page names servers 2 and 8 as the last ones, but 8 is not in its list and is left out.
	expect(app.server.servers?.login_history_list).toEqual([{ id: "2" }]);

	Instance(CommonSdk).goToPay(68, "", 1001);
	const order = {
		goods_name: "礼包: 1001",
		cash: 68,
		gift_id: 1001,
		role_id: "9007199254740992",
		balance: 3,
	};
	expect(told.at(-1)).toEqual(["create_order", expect.objectContaining(order)]);
});

test("a parent page that tells its servers late leaves the player in the game, until he logs in anew", async () => {
	const time = HandTime.take();
	// The clock is shared, so it has to run by itself again for the tests that follow.
	onTestFinished(() => clock.follow());
	const { login, shown, tell } = openInParentPage();
	const answer = () => {
		tell("server_list", { channel: "dovi", servers: [{ id: 1 }] });
		tell("login", { channel: "dovi", login_name: "guan" });
	};
	answer();
	expect(shown).toHaveLength(1);

	const sdk = Instance(CommonSdk);
	// The first question gets no answer within five seconds and ends as undefined. The second is
	// asked afterwards and receives the list.
	const questions = [sdk.getServerList()];
	await time.live(5000);
	questions.push(sdk.getServerList());
	answer();
	await time.live(100);
	// Nobody is waiting for this repeated answer, and it must not open the main view over a
	// running game.
	answer();
	expect(await Promise.all(questions)).toEqual([
		undefined,
		expect.objectContaining({ servers: [{ id: "1" }] }),
	]);
	expect(shown).toHaveLength(1);

	// This question is still open when checkParams starts anew. The next answer has to lead the
	// player in again all the same, not merely settle the question.
	void sdk.getServerList();
	login.checkParams(vi.fn(), vi.fn());
	answer();
	expect(shown.length).toBeGreaterThan(1);
});

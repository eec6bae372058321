/*
 * Plays the way from the first page to the game server inside a sandbox. Requests to the account
 * service go through http.transport to `accounts`, sockets are dialled through a World that plays
 * the game server, and a Screen records the views and texts that would be shown. Tests drive
 * app.login and app.server, move world.time by hand and then read the screen. Since look() empties
 * the record, an expectation covers just what came after the previous look. World, screen and
 * server configuration are new for each test, while `accounts` serves the whole file.
 */
import {
	beforeAll,
	beforeEach,
	describe,
	expect,
	onTestFinished,
	test,
} from "vitest";
import { ChannelEnum, ServerStateEnum } from "#core/enum/ChannelEnum";
import { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { http } from "#framework/HttpRequest";
import { localStore } from "#framework/LocalStore";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Accounts } from "#sandbox/accounts/Accounts";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { loginOf, SandboxWorld } from "#sandbox/server/SandboxWorld";
import type { Guest } from "#sandbox/server/Session";
import { md5 } from "#utils/md5";
import { expectFault } from "../../tools/test/faults";
import { acceptAgreement } from "./agreement";
import { Login } from "./Login";
import { ServerConfig } from "./ServerConfig";

/**
 * beforeEach does not replace it, so an account that one test registers is still there for the
 * tests after it.
 */
const accounts = new Accounts();

/** The sandbox with its account service, which tells the game server whom to let in. */
class World extends SandboxWorld {
	readonly addresses: string[] = [];
	/** Log-in records that have arrived. */
	readonly logIns: string[] = [];

	readonly connection = new Connection(
		(address, events) => {
			// Noted before dialling, so an attempt that fails counts too. The length of the list
			// tells how often the client has tried to connect.
			this.addresses.push(address);
			return this.dial(address, events);
		},
		() => {},
	);

	override guest(loginname: string, uniqueId = "") {
		// Noted before the account service is asked, so a log-in that it refuses shows up as well.
		// An empty list means that no record has reached the server.
		this.logIns.push(loginname);
		return accounts.guest(loginname, uniqueId) as Guest;
	}
}

/** What the player sees: the views that were opened, toasts, and the message box on top. */
class Screen {
	readonly shown: string[] = [];
	box: { content: string; success?: () => void } | undefined;

	show(view: string, _type?: unknown, _loading?: unknown, option?: unknown) {
		this.shown.push(nameOf(view));
		// Keeps the options of the latest message box, so that a test can read its text and press
		// its button through `success`. Neither hide() nor look() clears it.
		if (view === V.MESSAGE_BOX_VIEW) this.box = option as never;
	}

	showHyperText(text: string) {
		this.shown.push(text);
	}

	/**
	 * Views are recorded but not created: whoever asks for an open one gets undefined.
	 */
	getView() {}
	hide() {}
	showReconnectView() {}
	showLoadingRing() {}
	hideLoadingRing() {}

	/** What was shown since the last look. */
	look(): string[] {
		// splice(0) hands out the entries and empties the list in one step; a second look straight
		// after the first returns [].
		return this.shown.splice(0);
	}
}

/**
 * Turns a view's path back into its key in ViewModule, such as "MAIN_VIEW", to keep expectations
 * readable. Toast texts match no path and stay as they are.
 */
const nameOf = (view: string) =>
	Object.entries(V).find(([, path]) => path === view)?.[0] ?? view;

let world: World;
let screen: Screen;

beforeAll(() => loadTestTables());

beforeEach(() => {
	world = new World();
	screen = new Screen();
	Connection.use(world.connection);
	// The client asks for relative addresses, but a Request outside a browser needs an absolute
	// one, hence the base URL. The answer comes straight from `accounts`, without a network.
	http.transport = (address, init) =>
		accounts.answer(
			new Request(new URL(address, "http://localhost:5173"), init),
		);
	app.ui = screen as never;
	const role = {
		isRelogin: false,
		resetVars() {},
		clearFightLastRoleValue() {},
		// After a reconnect the role starts the log-in again: it marks itself and hands control
		// back to Login, which reads the mark through app.role.
		reLogin() {
			role.isRelogin = true;
			app.login.onConnectOpen();
		},
	};
	app.role = role as never;
	// Saved accounts and the accepted agreement outlive a test in local storage. Left there, they
	// would let the next test skip the agreement or log in with somebody else's account.
	for (const { uid } of account.getLoginAccountList())
		account.removeAccountData(uid);
	for (const key of ["agreement_key2", "notice_key2"]) localStore.remove(key);
	account.needAutoLogin = true;
	app.login = Login.instance;
	app.server = new ServerConfig();
	app.server.platform = ChannelEnum.PC;
});

/** Answers of the account service take their time. */
const seen = (view: string) =>
	expect.poll(() => screen.shown).toContainEqual(view);

/** Logs in and enters the server that is offered first. */
async function enter(name = "player"): Promise<void> {
	// The sandbox's accounts open with the MD5 of their own name, so the name is all a test has to
	// give.
	const ret = await app.server.channelHandler.login(name, md5(name));
	await app.login.loginResult(ret, LOGIN_TYPE.ACCOUNT);
	// Drops what the log-in itself has shown, so that a test's first look begins with entering the
	// server.
	screen.look();
	app.server.entryServer((await app.server.getFirstServer()) || {});
	// The account service hears of it before the loading screen is ready.
	await world.time.live(1);
	// The game server lets in whom the account service knows. Waiting for the guest to be known
	// keeps a following loginServer() from arriving too early.
	await expect.poll(() => accounts.guest(name, uid())).toBeDefined();
}

const uid = () => String(account.accountUniqueId);

describe("the way into the game", () => {
	test("leads from a bare page with two taps to a server that lets the player in", async () => {
		await app.login.showGameLogin();
		expect(screen.look()).toEqual(["LOGIN_AGREEMENT_VIEW"]);
		acceptAgreement();
		app.login.gotoLogin();
		// Each poll empties the record, so this compares the last view since the previous poll;
		// views that came before MAIN_VIEW are dropped on the way.
		await expect.poll(() => screen.look().at(-1)).toBe("MAIN_VIEW");

		const server = await app.server.getFirstServer();
		expect(server).toMatchObject({ name: "双线53服 五丈秋原" });
		app.server.entryServer(server || {});
		world.settle();
		expect(world.addresses).toEqual(["ws://localhost:5173"]);
		// Entering a server opens the socket and the loading screen, but no log-in is sent yet.
		// That takes loginServer(), which the test calls below.
		expect(screen.look()).toEqual(["LOADING_RES_UI"]);
		app.login.loginServer();
		world.settle();
		expect(world.logIns).toEqual(["player"]);
		expect(screen.look()).toEqual(["NEW_ROLE_VIEW"]);
		expect(account.randName).not.toBe("");
	});

	test("refuses a log-in name that overruns its field", () => {
		// Twenty-one characters, which are 63 bytes in UTF-8.
		app.login.start("名".repeat(21), "1", 0, { server: "localhost", port: 1 });
		world.settle();
		app.login.loginServer();
		world.settle();
		// The name is turned down before anything is sent: the server has heard nothing, yet the
		// player gets a message box.
		expect(world.logIns).toEqual([]);
		expect(screen.box).toBeDefined();
	});

	test("passes the agreement only once the player has accepted it that day", async () => {
		await app.login.showGameLogin();
		// Asked twice without an acceptance, the page has to show the agreement twice; having seen
		// it is not enough.
		await app.login.showGameLogin();
		expect(
			screen.look().filter((v) => v === "LOGIN_AGREEMENT_VIEW"),
		).toHaveLength(2);
		acceptAgreement();
		await app.login.showGameLogin();
		expect(screen.look()).not.toContain("LOGIN_AGREEMENT_VIEW");
		// A full day later the acceptance has lapsed, and the agreement is shown again.
		world.time.pass(24 * 3600_000, 3600_000);
		await app.login.showGameLogin();
		expect(screen.look()).toContain("LOGIN_AGREEMENT_VIEW");
	});

	test("goes on with the account that played last, and shows the log-in after a change of account", async () => {
		const { channelHandler } = app.server;
		await app.login.loginResult(
			await channelHandler.guestLogin(),
			LOGIN_TYPE.GUEST,
		);
		const guest = account.loginname;
		expect(guest).toMatch(/^游客/);
		// Empties the current name, so that gotoLogin() can get the guest's name back just from
		// the saved accounts.
		account.logIn({ loginname: "" });
		acceptAgreement();

		app.login.gotoLogin();
		screen.look();
		await seen("MAIN_VIEW");
		expect(account.loginname).toBe(guest);

		screen.look();
		app.login.changeAccount();
		// Gives an automatic log-in the time to answer. If the change of account still allowed
		// one, MAIN_VIEW would turn up here beside the account list.
		await world.time.live(100);
		expect(screen.look()).toEqual(["LOGIN_ACCOUNT_LIST_VIEW"]);
	});
});

describe("an account", () => {
	test("is made with the code that was sent, and its password opens it", async () => {
		const { channelHandler } = app.server;
		// The sandbox sends no text message; the code is the last four characters of the answer's
		// info.
		const code = (await channelHandler.getSmsCode("13800000000"))?.info.slice(
			-4,
		);
		const wrong = await channelHandler.register(
			"13800000000",
			"geheim",
			"0000",
		);
		expect(wrong).toMatchObject({ msg: "验证码不正确", loginName: "" });
		// The failed attempt above has not used up the code: the one that was sent still works.
		const made = await channelHandler.register(
			"13800000000",
			"geheim",
			code ?? "",
		);
		expect(made).toMatchObject({ code: 0, loginName: "13800000000" });
		// Registering takes the password as typed, logging in takes its MD5. The same unique id
		// shows that both lead to one account.
		const again = await channelHandler.login("13800000000", md5("geheim"));
		expect(again?.accountUniqueId).toBe(made?.accountUniqueId);
	});

	test("stays closed for a wrong password, and nothing is kept of it", async () => {
		// A value that no log-in in this test would write, so any overwriting by the failed
		// attempt becomes visible.
		localStore.setSecret("userPassword", "the old one");
		const ret = await app.server.channelHandler.login("player", md5("wrong"));
		await app.login.loginResult(ret, LOGIN_TYPE.ACCOUNT);
		expect(screen.look()).toEqual(["账号或密码不正确"]);
		expect(localStore.getSecret("userPassword")).toBe("the old one");
		expect(account.getLoginAccountList()).toEqual([]);
	});

	test("keeps its own credential when another one played in between", async () => {
		const { channelHandler } = app.server;
		const logIn = async (name: string) =>
			app.login.loginResult(
				await channelHandler.login(name, md5(name)),
				LOGIN_TYPE.ACCOUNT,
			);
		await logIn("veteran");
		const veteran = account.getCurAccountData();
		world.time.pass(1000);
		await logIn("player");
		// The secret "userPassword" is a single slot shared by all accounts. Going back to the
		// veteran must use the password saved with his own data, not whatever the player's log-in
		// left in that slot.
		await app.login.logInSaved(veteran);
		expect(account.getCurAccountData()?.password).toBe(veteran?.password);
		expect(account.loginname).toBe("veteran");
	});
});

describe("a server list", () => {
	test.each([
		["cannot be reached", () => Promise.reject(new Error("offline"))],
		[
			"answers with an error page",
			async () => new Response("", { status: 502 }),
		],
		["answers nonsense", async () => new Response("<html>")],
	])(
		"that %s leaves the player where he is, and may be asked for again",
		async (_, broken) => {
			const service = http.transport;
			// The log-in is done while the service still works, so the broken transport hits just
			// the request for the server list that loginResult() makes.
			const ret = await app.server.channelHandler.login(
				"player",
				md5("player"),
			);
			http.transport = broken;
			await app.login.loginResult(ret, LOGIN_TYPE.ACCOUNT);
			expect(screen.look()).toEqual(["登录失败，请重试"]);
			expectFault("asking for the server list");
			http.transport = service;
			// The same log-in result is used again: after a failed list the player need not log in
			// anew, and the failure is not remembered as an answer.
			await app.login.loginResult(ret, LOGIN_TYPE.ACCOUNT);
			expect(screen.look()).toEqual(["MAIN_VIEW"]);
		},
	);

	test("that is broken counts as none and is asked for again", async () => {
		const service = http.transport;
		// The status reports success, but the servers are a text instead of a list. That yields
		// false, and the next call asks the service again rather than reusing it.
		http.transport = async () =>
			Response.json({ status: 0, data: { servers: "soon" } });
		expect(await app.server.getFirstServer()).toBe(false);
		http.transport = service;
		expect(await app.server.getFirstServer()).toMatchObject({ id: "53" });
	});

	test("that nobody keeps leaves the server for which a launcher has opened the page", async () => {
		app.server.updateConfig({ id: "1", address: "game.example", port: 9000 });
		// A 404 means that nobody keeps a list here, so the server from the page's own
		// configuration is offered, where a 502 above counts as a failure.
		http.transport = async () => new Response("", { status: 404 });
		expect(await app.server.getFirstServer()).toMatchObject({ id: "1" });
	});

	/** The service doesn't tell where anybody has played, and this server takes nobody new. */
	function keepLastServersSecret(closed = ""): void {
		const service = http.transport;
		// Wraps the transport that is in place and alters each answer on its way back. Answers
		// without servers pass the loop untouched, thanks to the fallback to an empty list.
		http.transport = async (...asked) => {
			const list = await (await service(...asked)).json();
			for (const server of list.data?.servers ?? [])
				if (server.id === closed) server.isnoreg = 1;
			return Response.json({
				...list,
				data: { ...list.data, last_servers: [] },
			});
		};
	}

	test("offers nobody the server of another account, nor one that takes nobody new", async () => {
		await enter("veteran");
		app.server.entryServer({ id: "1" });
		await enter("player");
		// Throws away the list that was already fetched; otherwise the altered transport below
		// would not be asked.
		app.server.clearServers();
		keepLastServersSecret("53");
		account.logIn({ loginname: "newcomer" });
		// Server 1 was the veteran's choice and 53 takes nobody new, so the newcomer is offered
		// 51.
		expect(await app.server.getFirstServer()).toMatchObject({ id: "51" });
	});

	test("offers the last server also to whoever played before it was kept by account", async () => {
		await enter("player");
		keepLastServersSecret();
		// The older form of the memory: a list of server ids under one key, not tied to an
		// account.
		localStore.set("last_login_server", ["51"]);
		// beforeEach does not remove this key, so it would decide the offered server in later
		// tests too.
		onTestFinished(() => localStore.remove("last_login_server"));
		account.logIn({ loginname: "regular" });
		expect(await app.server.isFirstLogin()).toBe(true);
		expect(await app.server.getFirstServer()).toMatchObject({ id: "51" });
		// From here on the choice is kept for this account, and it wins over the old key, which
		// still says 51.
		app.server.entryServer({ id: "53" });
		app.server.clearServers();
		expect(await app.server.getFirstServer()).toMatchObject({ id: "53" });
	});

	test.each(["1", "4"])(
		"offers nobody server %s, which he has tried in vain, unless he plays there",
		async (id) => {
			await enter("player");
			app.server.entryServer({ id });
			app.server.clearServers();
			expect(await app.server.getFirstServer()).toMatchObject({ id: "53" });
		},
	);

	test("on its way for one account is not taken for that of the next", async () => {
		const { channelHandler } = app.server;
		const veteran = await channelHandler.login("veteran", md5("veteran"));
		const player = await channelHandler.login("player", md5("player"));
		// Not awaited on purpose: the veteran's list is still on its way when the player logs in.
		// Awaiting it afterwards makes sure that the late answer has arrived before the list is
		// examined.
		const first = app.login.loginResult(veteran, LOGIN_TYPE.ACCOUNT);
		await app.login.loginResult(player, LOGIN_TYPE.ACCOUNT);
		await first;
		const { servers } = await app.server.getServers();
		// The player has no role anywhere, so a server with a role level could only come from the
		// veteran's list.
		expect(servers.filter((s) => s.role_level)).toEqual([]);
	});
});

describe("the game server", () => {
	test("lets a known role in", async () => {
		await enter("veteran");
		// An open connection is not a log-in yet: the flag turns true with the server's welcome
		// and false again when the socket closes.
		expect(app.login.loginSuc).toBe(false);
		app.login.loginServer();
		world.settle();
		expect(app.login.loginSuc).toBe(true);
		world.connection.closeSocket();
		world.settle();
		expect(app.login.loginSuc).toBe(false);
	});

	test("has those with several roles choose one", async () => {
		await enter("veteran");
		// Rewrites the server's answer: with is_new 2 the client has to open the choice of roles
		// instead of going into the game. Sending C_2_S_ENTER_GAME with a name then completes the
		// log-in.
		world.distort(P.S_2_C_LOGIN_RESULT, {
			result: 0,
			is_new: 2,
			name: "",
		});
		app.login.loginServer();
		world.settle();
		expect(screen.look()).toEqual(["LOADING_RES_UI", "CHOOSE_ACCOUNT_VIEW"]);
		world.connection.send(P.C_2_S_ENTER_GAME, { name: "百战老将" });
		world.settle();
		expect(app.login.loginSuc).toBe(true);
	});

	test.each([
		["full", 5, "该服务器已停止注册，请选择其他服务器"],
		["unwilling", 1, "登录服务器失败，请重新登录"],
	])("that is %s leads back to the server choice", async (_, result, text) => {
		await enter();
		world.distort(P.S_2_C_LOGIN_RESULT, { result, is_new: 0, name: "" });
		app.login.loginServer();
		// A minute is ample time for an automatic reconnect. The single address below shows that a
		// refusal does not start one.
		world.time.pass(60_000, 1000);
		expect(screen.look()).toEqual(["LOADING_RES_UI", "MESSAGE_BOX_VIEW"]);
		expect(screen.box?.content).toBe(text);
		expect(world.addresses).toHaveLength(1);
		screen.box?.success?.();
		expect(screen.look()).toEqual(["MAIN_VIEW"]);
	});

	test("that has closed since the list was told is offered no more", async () => {
		await enter();
		const service = http.transport;
		http.transport = async (...asked) => {
			const list = await (await service(...asked)).json();
			// The list changes after the player has entered. The refusal has to make the client
			// fetch it again, or it would go on offering 53.
			for (const server of list.data?.servers ?? [])
				if (server.id === "53") server.state = ServerStateEnum.MAINTAIN;
			return Response.json(list);
		};
		world.distort(P.S_2_C_LOGIN_RESULT, { result: 1, is_new: 0, name: "" });
		app.login.loginServer();
		world.settle();
		await expect
			.poll(() => app.server.getFirstServer())
			.toMatchObject({ id: "51" });
	});

	test("that welcomes a role twice doesn't lead it out of the game", async () => {
		await enter("veteran");
		app.login.loginServer();
		world.settle();
		world.distort(P.S_2_C_LOGIN_RESULT, { result: 0, is_new: 0, name: "" });
		world.connection.send(P.C_2_S_LOGIN, loginOf("veteran"));
		world.settle();
		// The one view comes from entering the server; the second welcome adds none.
		expect(screen.look()).toEqual(["LOADING_RES_UI"]);
	});

	test.each([
		["whose account has come from elsewhere", 1, "您的账号已在别处登录。"],
		["for a reason of its own", 9, "服务器已结束本次登录，请重新登录。"],
	])("that sends a role away %s says so", async (_, result, text) => {
		await enter("veteran");
		app.login.loginServer();
		world.settle();
		// Before the role is in, result 1 means a failed log-in, as tested above. Once it is in,
		// the same number says that the account is in use elsewhere.
		world.distort(P.S_2_C_LOGIN_RESULT, { result, is_new: 0, name: "" });
		world.connection.send(P.C_2_S_LOGIN, loginOf("veteran"));
		world.settle();
		expect(screen.box?.content).toBe(text);
	});

	test("that cannot be reached says so, once", async () => {
		// Set before entering, so the very first attempt fails. The minute that follows must bring
		// neither another attempt nor a second message box.
		world.isDown = true;
		await enter();
		world.time.pass(60_000, 1000);
		expect(screen.look()).toEqual(["MESSAGE_BOX_VIEW"]);
		expect(world.addresses).toHaveLength(1);
	});

	test("hears one log-in on every socket, however often the old one breaks", async () => {
		let back = 0;
		events.on("RELOGIN_SUCCESS", () => back++, world);
		const logInTwice = () => {
			// Two requests for the same socket have to end in one log-in record.
			app.login.loginServer();
			app.login.loginServer();
			world.settle();
		};
		await enter("veteran");
		world.cut();
		world.time.pass(2000);
		logInTwice();
		world.cut();
		world.time.pass(3000);
		logInTwice();
		// The first socket breaks before any log-in, the second and third hear one each: three
		// addresses, two log-ins and two RELOGIN_SUCCESS events.
		expect(world.addresses).toHaveLength(3);
		expect(world.logIns).toEqual(["veteran", "veteran"]);
		expect(back).toBe(2);
	});

	test("is left by logging out, also when the connection is lost already", async () => {
		const done: string[] = [];
		await enter("veteran");
		app.login.logOut(() => done.push("open"));
		world.settle();
		await enter("veteran");
		world.cut();
		app.login.logOut(() => done.push("lost"));
		world.time.pass(60_000, 1000);
		await enter("veteran");
		// The socket stays open but the server no longer answers, so logging out has to finish by
		// itself once some time has passed.
		world.isSilent = true;
		app.login.logOut(() => done.push("dead"));
		world.time.pass(10_000, 1000);
		world.time.pass(60_000, 1000);
		expect(done).toEqual(["open", "lost", "dead"]);
		// One address for each enter(): after logging out, even a lost connection is not dialled
		// again.
		expect(world.addresses).toHaveLength(3);
	});
});

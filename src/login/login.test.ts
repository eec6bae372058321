import { beforeAll, beforeEach, describe, expect, test } from "vitest";
import { settings } from "#config/settings";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { HandTime } from "#engine/HandTime";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { http } from "#framework/HttpRequest";
import { localStore } from "#framework/LocalStore";
import { ByteBuffer } from "#network/ByteBuffer";
import {
	Connection,
	type MessageId,
	type MessageValues,
} from "#network/Connection";
import { FrameStream, frame } from "#network/FrameStream";
import { PacketCipher } from "#network/PacketCipher";
import { PROTOCOL_STRUCTS, Protocol } from "#network/protocol/ProtocolBase";
import { decode, encode } from "#network/RecordCodec";
import type { Dial, TransportEvents } from "#network/Transport";
import { Accounts } from "#sandbox/accounts/Accounts";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { md5 } from "#utils/md5";
import { acceptAgreement } from "./agreement";
import "./Login";
import "./ServerConfig";

/** A game server that says only what a test tells it to. */
class GameServer {
	readonly addresses: string[] = [];
	/** Ids of the messages that have come, by socket. */
	readonly heard: number[][] = [];
	lastRecord: object = {};

	private readonly cipher = new PacketCipher(settings.sessionKey);
	private events: TransportEvents | undefined;

	readonly dial: Dial = (address, told) => {
		const ids: number[] = [];
		const stream = new FrameStream();
		const socket = {
			readyState: 0,
			send: (bytes: Uint8Array) => {
				stream.append(bytes);
				for (let seal = stream.next(); seal; seal = stream.next())
					ids.push(this.read(this.cipher.open(seal)));
			},
			close: () => {
				if (socket.readyState === 3) return;
				socket.readyState = 3;
				told.close(1000, "", true);
			},
		};
		this.addresses.push(address);
		this.heard.push(ids);
		this.events = {
			...told,
			open: () => {
				socket.readyState = 1;
				told.open();
			},
			close: () => socket.close(),
		};
		return socket;
	};

	open(): void {
		this.events?.open();
	}

	close(): void {
		this.events?.close(1006, "", false);
	}

	tell<Id extends MessageId>(id: Id, values: MessageValues<Id>): void {
		const packet = new ByteBuffer();
		packet.writeInt(id);
		const declaration = PROTOCOL_STRUCTS.get(id);
		if (declaration) encode(declaration, values, packet);
		this.events?.message(frame(this.cipher.seal(packet.rest)));
		time.settle();
	}

	private read(plain: Uint8Array): number {
		const packet = new ByteBuffer();
		packet.writeBytes(plain.subarray(20));
		const id = packet.readInt();
		const declaration = PROTOCOL_STRUCTS.get(id);
		if (declaration) this.lastRecord = decode(declaration, packet);
		return id;
	}
}

/** What the player sees: the views that were opened, toasts, and the message box on top. */
class Screen {
	readonly shown: string[] = [];
	box: { content: string; success?: () => void } | undefined;

	show(view: string, _type?: unknown, _loading?: unknown, option?: unknown) {
		this.shown.push(nameOf(view));
		if (view === ViewModule.MESSAGE_BOX_VIEW) this.box = option as never;
	}

	showHyperText(text: string) {
		this.shown.push(text);
	}

	showReconnectView() {}

	/** What was shown since the last look. */
	get news(): string[] {
		return this.shown.splice(0);
	}
}

const nameOf = (view: string) =>
	Object.entries(ViewModule).find(([, path]) => path === view)?.[0] ?? view;

let time: HandTime;
let game: GameServer;
let screen: Screen;

beforeAll(() => loadTestTables());

beforeEach(() => {
	time = HandTime.take();
	game = new GameServer();
	screen = new Screen();
	Connection.use(new Connection(game.dial, () => {}));
	const accounts = new Accounts();
	http.transport = (address, init) =>
		accounts.answer(
			new Request(new URL(address, "http://localhost:5173"), init),
		);
	app.ui = screen as never;
	const role = {
		isRelogin: false,
		resetVars() {},
		clearFightLastRoleValue() {},
		reLogin() {
			role.isRelogin = true;
			app.login.onConnectOpen();
		},
	};
	app.role = role as never;
	for (const { uid } of account.getLoginAccountList())
		account.removeAccountData(uid);
	for (const key of ["agreement_key2", "notice_key2", "last_login_server"])
		localStore.remove(key);
	account.needAutoLogin = true;
	app.server.clearServers();
	app.server.platform = ChannelEnum.PC;
});

/** Answers of the account service take their time. */
const seen = (view: string) =>
	expect.poll(() => screen.shown).toContainEqual(view);

/** Enters a server as the ready account and lets the socket open. */
async function connect(): Promise<void> {
	acceptAgreement();
	app.login.gotoLogin();
	await seen("MAIN_VIEW");
	const server = await app.server.getFirstServer();
	app.server.entryServer(server || {});
	game.open();
	app.login.loginServer();
	screen.news;
}

describe("the way into the game", () => {
	test("leads from a bare page with two taps to a server that lets the player in", async () => {
		await app.login.showGameLogin();
		expect(screen.news).toEqual(["LOGIN_AGREEMENT_VIEW", "NOTICE_UI"]);
		acceptAgreement();
		app.login.gotoLogin();
		await expect.poll(() => screen.news.at(-1)).toBe("MAIN_VIEW");

		const server = await app.server.getFirstServer();
		expect(server).toMatchObject({ name: "双线53服 五丈秋原" });
		app.server.entryServer(server || {});
		expect(game.addresses).toEqual(["ws://localhost:5173"]);
		game.open();
		expect(screen.news).toEqual(["LOADING_RES_UI"]);
		app.login.loginServer();
		app.login.loginServer();
		expect(game.heard).toEqual([[Protocol.C_2_S_LOGIN]]);

		const { loginname, timestamp, ticket, unique_id } = game.lastRecord as {
			loginname: string;
			timestamp: number;
			ticket: number[];
			unique_id: string;
		};
		expect(loginname).toBe("player");
		expect(unique_id).toBe(account.accountUniqueId);
		expect(String.fromCharCode(...ticket)).toBe(
			md5(`0player0${timestamp}1${settings.loginSalt}`),
		);
		expect(app.login.loginSuc).toBe(false);
		game.tell(Protocol.S_2_C_LOGIN_RESULT, { result: 0, is_new: 1, name: "" });
		expect(app.login.loginSuc).toBe(true);
	});

	test("passes the agreement only once the player has accepted it that day", async () => {
		await app.login.showGameLogin();
		await app.login.showGameLogin();
		expect(
			screen.news.filter((v) => v === "LOGIN_AGREEMENT_VIEW"),
		).toHaveLength(2);
		acceptAgreement();
		await app.login.showGameLogin();
		expect(screen.news).not.toContain("LOGIN_AGREEMENT_VIEW");
		time.pass(24 * 3600_000, 3600_000);
		await app.login.showGameLogin();
		expect(screen.news).toContain("LOGIN_AGREEMENT_VIEW");
	});

	test("goes on with the account that played last, and shows the log-in after a change of account", async () => {
		const { channelHandler } = app.server;
		await app.login.loginResult(
			await channelHandler.guestLogin(),
			LOGIN_TYPE.GUEST,
		);
		const guest = account.loginname;
		expect(guest).toMatch(/^游客/);
		account.loginname = "";
		acceptAgreement();

		app.login.gotoLogin();
		screen.news;
		await seen("MAIN_VIEW");
		expect(account.loginname).toBe(guest);

		screen.news;
		app.login.changeAccount();
		await time.live(100);
		expect(screen.news).toEqual(["LOGIN_ACCOUNT_LIST_VIEW"]);
	});
});

describe("an account", () => {
	test("is made with the code that was sent, and its password opens it", async () => {
		const { channelHandler } = app.server;
		const code = (await channelHandler.getSmsCode("13800000000"))?.info.slice(
			-4,
		);
		const wrong = await channelHandler.register(
			"13800000000",
			"geheim",
			"0000",
		);
		expect(wrong).toMatchObject({ msg: "验证码不正确", loginName: "" });
		const made = await channelHandler.register(
			"13800000000",
			"geheim",
			code ?? "",
		);
		expect(made).toMatchObject({ code: 0, loginName: "13800000000" });
		const again = await channelHandler.login("13800000000", md5("geheim"));
		expect(again?.accountUniqueId).toBe(made?.accountUniqueId);
	});

	test("stays closed for a wrong password, and nothing is kept of it", async () => {
		localStore.setSecret("userPassword", "the old one");
		const ret = await app.server.channelHandler.login("player", md5("wrong"));
		await app.login.loginResult(ret, LOGIN_TYPE.ACCOUNT);
		expect(screen.news).toEqual(["账号或密码不正确"]);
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
		time.pass(1000);
		await logIn("player");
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
			const ret = await app.server.channelHandler.login(
				"player",
				md5("player"),
			);
			http.transport = broken;
			await app.login.loginResult(ret, LOGIN_TYPE.ACCOUNT);
			expect(screen.news).toEqual(["登录失败，请重试"]);
			http.transport = service;
			await app.login.loginResult(ret, LOGIN_TYPE.ACCOUNT);
			expect(screen.news).toEqual(["MAIN_VIEW"]);
		},
	);

	test("that is broken counts as none and is asked for again", async () => {
		const service = http.transport;
		http.transport = async () =>
			Response.json({ status: 0, data: { servers: "soon" } });
		expect(await app.server.getFirstServer()).toBe(false);
		http.transport = service;
		expect(await app.server.getFirstServer()).toMatchObject({ id: "53" });
	});

	test("on its way for one account is not taken for that of the next", async () => {
		const { channelHandler } = app.server;
		const veteran = await channelHandler.login("veteran", md5("veteran"));
		const player = await channelHandler.login("player", md5("player"));
		const first = app.login.loginResult(veteran, LOGIN_TYPE.ACCOUNT);
		await app.login.loginResult(player, LOGIN_TYPE.ACCOUNT);
		await first;
		const { servers } = await app.server.getServers();
		expect(servers.filter((s) => s.role_level)).toEqual([]);
	});
});

describe("the game server", () => {
	test.each([
		[{ result: 5, is_new: 0 }, "该服务器已停止注册，请选择其他服务器"],
		[{ result: 1, is_new: 1 }, "登录服务器失败，请重新登录"],
	])(
		"that refuses with %o leads back to the server choice",
		async (answer, text) => {
			await connect();
			game.tell(Protocol.S_2_C_LOGIN_RESULT, { ...answer, name: "" });
			expect(screen.news).toEqual(["MESSAGE_BOX_VIEW"]);
			expect(screen.box?.content).toBe(text);
			time.pass(60_000, 1000);
			expect(game.addresses).toHaveLength(1);
			screen.box?.success?.();
			expect(screen.news).toEqual(["MAIN_VIEW"]);
		},
	);

	test("that cannot be reached says so", async () => {
		acceptAgreement();
		app.server.entryServer({ id: "3", address: "localhost", port: 1 });
		game.close();
		time.pass(60_000, 1000);
		expect(screen.news).toEqual(["MESSAGE_BOX_VIEW"]);
		expect(game.addresses).toHaveLength(1);
	});

	test("leads new players to role creation and those with several roles to their choice", async () => {
		await connect();
		game.tell(Protocol.S_2_C_LOGIN_RESULT, {
			result: 0,
			is_new: 0,
			name: "云长",
		});
		expect(screen.news).toEqual(["NEW_ROLE_VIEW"]);
		expect(account.randName).toBe("云长");
		game.tell(Protocol.S_2_C_LOGIN_RESULT, { result: 0, is_new: 2, name: "" });
		expect(screen.news).toEqual(["CHOOSE_ACCOUNT_VIEW"]);
		expect(app.login.loginSuc).toBe(false);
		game.tell(Protocol.S_2_C_ENTER_GAME, { ret: 0 });
		expect(app.login.loginSuc).toBe(true);
	});

	test("is logged in to again, once, on every socket that replaces a lost one", async () => {
		let back = 0;
		events.on("RELOGIN_SUCCESS", () => back++, game);
		await connect();
		game.close();
		time.pass(1500);
		expect(game.addresses).toHaveLength(2);
		game.open();
		app.login.loginServer();
		app.login.loginServer();
		game.tell(Protocol.S_2_C_LOGIN_RESULT, { result: 0, is_new: 1, name: "" });
		expect(game.heard).toEqual([
			[Protocol.C_2_S_LOGIN],
			[Protocol.C_2_S_LOGIN, Protocol.C_2_S_LOAD_CHAR_INFO],
		]);
		expect(back).toBe(1);
	});

	test("is left by logging out, also when the connection is lost already", async () => {
		await connect();
		const done: string[] = [];
		app.login.logOut(() => done.push("asked"));
		expect(game.heard[0]).toContain(Protocol.C_2_S_LOGOUT);
		game.close();
		await connect();
		game.close();
		app.login.logOut(() => done.push("lost"));
		time.pass(60_000, 1000);
		expect(done).toEqual(["asked", "lost"]);
		expect(game.addresses).toHaveLength(2);
	});
});

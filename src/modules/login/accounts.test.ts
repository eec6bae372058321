/*
 * Plays the log-in screens through a simulated game, from taps and typing to the view or toast
 * that results. Requests go to an account service inside the process, and their paths are noted in
 * asked, so a test can tell a tap that reached the service from one that was held back. The set-up
 * before each test replaces the log-in state and forgets saved accounts, so no test builds on
 * another.
 */
import { beforeEach, expect, test } from "vitest";
import { ChannelEnum, LoginAccountType } from "#core/enum/ChannelEnum";
import { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { frames } from "#core/look/frames";
import { PushButton } from "#core/look/PushButton";
import { resources } from "#engine/Resources";
import type { SceneNode } from "#engine/SceneNode";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { http } from "#framework/HttpRequest";
import { localStore } from "#framework/LocalStore";
import { acceptAgreement } from "#login/agreement";
import { Login } from "#login/Login";
import { ServerConfig } from "#login/ServerConfig";
import { Accounts } from "#sandbox/accounts/Accounts";
import { isOpen } from "#utils/ui";
import { TestGame } from "../../../tools/test/TestGame";

const {
	LOGIN_ACCOUNT_LIST_VIEW,
	LOGIN_BY_ACCOUNT_VIEW,
	LOGIN_BY_ONE_KEY_VIEW,
	LOGIN_GUEST_TIPS_VIEW,
	MAIN_VIEW,
	REGISTER_VIEW,
} = V;
const accounts = new Accounts();

let game: TestGame;
/** Log-ins that have reached the account service. */
let asked: string[];

beforeEach(async () => {
	game = await TestGame.enter();
	asked = [];
	// The base address only serves to make a full URL of a relative address; just the path is
	// recorded.
	http.transport = (address, init) => {
		asked.push(new URL(address, "http://localhost").pathname);
		return accounts.answer(
			new Request(new URL(address, "http://localhost"), init),
		);
	};
	localStore.set("notice_key2", "notice");
	app.login = new Login();
	app.server = new ServerConfig();
	app.server.platform = ChannelEnum.PC;
	// The guest test expects an empty list at its end, which an account left by an earlier test
	// would spoil.
	for (const { uid } of account.getLoginAccountList())
		account.removeAccountData(uid);
});

test("the ground of a refusal is there before the line can break", async () => {
	await game.open(LOGIN_BY_ACCOUNT_VIEW);
	const { path } = frames.toast_warning;
	// peek is to find the picture without a request, since a warning about a lost line could no
	// longer fetch it.
	expect(resources.peek(path, "picture")).toBeDefined();
});

const find = (root: SceneNode, name: string): SceneNode => {
	const node = root.search(name);
	if (!node) throw new Error(`no ${name}`);
	return node;
};

test("a newcomer registers with the code that he is sent, once he has agreed", async () => {
	// Without this an agreement given earlier would tick the box on load, and the refusal below
	// would not come.
	localStore.remove("agreement_key2");
	const view = await game.open(REGISTER_VIEW);
	const tap = (name: string) => game.tap(find(view, name));
	game.screen.type(find(view, "mobile"), "13900000000");
	await tap("btnGetSMS");
	const [told = ""] = game.toasts;
	// The toast ends in the four characters of the code, so the test reads it as a player would.
	game.screen.type(find(view, "code"), told.slice(-4));
	game.screen.type(find(view, "password"), "secret");
	await tap("btnRegister");
	// The button isn't ready yet, but it still takes the tap; that is how the player learns what
	// holds him up.
	expect(game.toasts.at(-1)).toBe("请先阅读并同意用户协议与隐私协议");
	const register = find(view, "btnRegister").get(PushButton);
	expect(register?.isReady).toBe(false);
	await tap("toggle_choose");
	expect(register?.isReady).toBe(true);
	await tap("btnRegister");
	expect(isOpen(MAIN_VIEW)).toBe(true);
	expect(account.getCurAccountData()).toMatchObject({
		type: LOGIN_TYPE.ACCOUNT,
		loginName: "13900000000",
	});
});

test("the log-in button takes one tap in five seconds", async () => {
	acceptAgreement();
	const panel = (
		await game.open(LOGIN_BY_ACCOUNT_VIEW, LoginAccountType.PWD)
	).search("nodePSWLogin") as SceneNode;
	game.screen.type(find(panel, "account"), "player");
	game.screen.type(find(panel, "password"), "wrong");
	const button = find(panel, "btnLogin");
	game.screen.tap(button);
	// The button rests for 5000 ms: the tap at 4980 must be swallowed, and the one at 5000 goes
	// through as the second request.
	await game.pass(4980);
	game.screen.tap(button);
	await game.pass(20);
	expect(asked).toEqual(["/operator/vere5/login"]);
	game.screen.tap(button);
	await game.pass(100);
	expect(asked).toHaveLength(2);
});

test("a guest goes on with his account, until he has the device forget it", async () => {
	const tips = await game.open(LOGIN_GUEST_TIPS_VIEW);
	await game.tap(find(tips, "btnOK"));
	expect(isOpen(MAIN_VIEW)).toBe(true);
	const guest = account.loginname;

	app.login.changeAccount();
	await game.pass(1000);
	const list = game.view(LOGIN_ACCOUNT_LIST_VIEW).node;
	await game.tap(find(list, "btnLogin"));
	expect([isOpen(MAIN_VIEW), account.loginname]).toEqual([true, guest]);

	app.login.changeAccount();
	await game.pass(1000);
	const again = game.view(LOGIN_ACCOUNT_LIST_VIEW).node;
	await game.tap(find(again, "btnOpenList"));
	await game.tap(find(again, "btnDel"));
	await game.confirm();
	// The guest's was the only account, so forgetting it leads to the first log-in view instead of
	// a shorter list.
	expect(isOpen(V.LOGIN_FIRST_VIEW)).toBe(true);
	expect(account.getLoginAccountList()).toEqual([]);
});

test("a device that doesn't know its number says so instead of logging in", async () => {
	const view = await game.open(LOGIN_BY_ONE_KEY_VIEW);
	await game.tap(find(view, "btnLogin"));
	expect(game.toasts).toEqual(["无法识别本机号码，请使用其他手机号"]);
	// The refusal comes before any request to the account service.
	expect(asked).toEqual([]);
});

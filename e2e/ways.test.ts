/*
 * Plays the game in a browser along its different ways in: the portal, the channels' apps and a
 * publisher's launcher. Each test opens a page of its own, which is closed after it, while the
 * server and its world are shared by all. The helpers take the steps that several tests need, from
 * the log-in to a purchase, and work on whatever page `game` holds at the time. Each test ends by
 * checking that its page has met no faults.
 */
import type { Duplex } from "node:stream";
import { afterEach, beforeAll, expect, test } from "vitest";
import { ServerStateEnum } from "#core/enum/ChannelEnum";
import { FcmResult } from "#core/enum/FcmEnum";
import { addressOf, type OpenGame } from "./openGame";
import { playGame, serveClient } from "./playGame";

/** All of them play in one world: it has closed and maintained servers, and roles with names of their own. */
let address: string;
let game: OpenGame;
/**
 * Gathers the raw socket of each upgrade and drops none by itself, so it also holds those of
 * earlier tests until it is cleared.
 */
const sockets = new Set<Duplex>();
beforeAll(async () => {
	const server = await serveClient();
	address = addressOf(server);
	server.httpServer.on("upgrade", (_, socket) => sockets.add(socket));
	// Vitest runs the returned function after all tests of the file.
	return () => server.close();
});
afterEach(() => game.close());

async function open(path: string): Promise<void> {
	// Replaces the shared `game`. A test that called this twice would leave its first page open,
	// as `afterEach` closes only the latest.
	game = await playGame({ path, address });
}

/** Presses a button of the stand-in's own windows. */
const press = (name: string) =>
	game.page.getByRole("button", { name, exact: true }).click();

/** Logs in at another service, which the stand-in plays. */
async function logInBy(button: "btnWX" | "btnQQ"): Promise<void> {
	await game.tap(button);
	await press("确认");
}

/** Sends a request without the window that offers it: for what has to be so before the player does anything. */
async function send(name: string, values: object = {}): Promise<void> {
	// The name goes into the code as it stands, so it has to be a key of `P`; the values go in as
	// JSON, which is a valid literal there.
	await game.page.evaluate(
		`__game.send(__game.P.${name}, ${JSON.stringify(values)})`,
	);
}

/** Opens the game and goes as far as the start screen, through the log-in at another service if the channel asks for it. */
async function openStart(
	path: string,
	service?: "btnWX" | "btnQQ",
): Promise<void> {
	await open(path);
	await game.tap("btnAccept");
	if (service) await logInBy(service);
	await game.tap("notice_ui/btnClose");
}

/** Opens the list of the one server where the player has roles of other names. */
async function lookAtOtherServer(): Promise<void> {
	await game.tap("双线 0-49服");
	await game.tap("双线3服 官渡烽火");
}

/** Buys gold on the page that opens for it, whose address names the payer. */
async function buyGold(payer = /./): Promise<void> {
	const gold = () => game.page.evaluate<number>("__game.app.role.gold");
	const before = await gold();
	// The wait for the new page begins before the call that opens it; begun afterwards, it could
	// miss the page.
	const [page] = await Promise.all([
		game.page.context().waitForEvent("page"),
		game.page.evaluate("__game.app.role.pay.goToPay()"),
	]);
	const offer = page.getByText("30元");
	await offer.waitFor();
	expect(page.url()).toMatch(payer);
	await offer.click();
	// The offer of 30 yuan brings 300 gold: 200 before has to become 500.
	await expect.poll(gold).toBe(before + 300);
}

test("the page around the game lets a player into his own role where nobody new may enter, once the maintenance is over", async () => {
	await open("operator/portal?account=elder");
	let isMaintained = true;
	// Changes only the answer on its way to the page; the states on the server stay as they are.
	// The flag is read for each answer, so once it is false, the next list shows the real states.
	await game.page.route(/\/portal\/player/, async (route) => {
		const answer = await route.fetch();
		const player = await answer.json();
		for (const server of player.list.servers)
			if (isMaintained) server.state = ServerStateEnum.MAINTAIN;
		await route.fulfill({ response: answer, json: player });
	});
	await game.tap("btnAccept");
	await game.tap("start");
	await game.tap("message_box_ui/btnConfirm");
	isMaintained = false;
	await game.tap("main_ui/server");
	await game.place("0-49服");
	await game.tap("server_ui/btnClose");
	await game.tap("start");
	await game.place("main_city_ui");
	expect(game.faults).toEqual([]);
});

test("who only looks at other servers stays who he is, also when he pays and when the connection breaks", async () => {
	await openStart("?as=android&channel=mavo", "btnWX");
	await game.tap("main_ui/server");
	await lookAtOtherServer();
	await game.tap("choose_role_for_mavo_ui/btnClose");
	await game.tap("server_ui/btnClose");
	await game.tap("start");
	await game.tap("vip_butler/btnClose");

	await game.tap("player_icon_node");
	await game.tap("btn_system");
	await game.tap("account_panel/btn_server");
	await lookAtOtherServer();
	await game.tap("choose_role_for_mavo_ui/btnClose");
	await game.tap("双线1服 桃园结义");
	await game.tap("message_box_ui/btnCancel");
	// Listening starts before the sockets are cut, as the game may connect again at once.
	const again = game.page.waitForEvent("websocket");
	for (const socket of sockets) socket.destroy();
	await again;
	// `%40` is an encoded `@`. The payer has to be the veteran of server 53 still, although the
	// other server's roles were looked at twice.
	await buyGold(/serverid\/53\/.*login_name\/veteran%4053\.1/);
	expect(game.faults).toEqual([]);
});

test("who changes his account in the kit's menu finds his own servers, and is not thrown back", async () => {
	await openStart("?as=android&channel=zaroppo");
	await game.tap("start");
	await game.place("main_city_ui");
	// Forgets the connections made so far, so that the size below counts only those opened since
	// the change of account.
	sockets.clear();
	await press("账号");
	await press("comrade");
	await game.place("双线5服 赤壁东风");
	await game.tap("start");
	await game.place("main_city_ui");
	const name = await game.page.evaluate("__game.app.role.accName");
	expect(name).toBe("生死之交");
	// A second one would have come from the former game, which wants its connection back.
	expect(sockets.size).toBe(1);
	expect(game.faults).toEqual([]);
});

test("who pays for a VIP level has its limits at once", async () => {
	await openStart("?as=android&channel=mavo&account=elder", "btnWX");
	await game.tap("main_ui/server");
	await lookAtOtherServer();
	await game.tap("choose_role_for_mavo_ui/洛阳公子");
	await game.tap("choose_role_for_mavo_ui/entry");
	await game.tap("start");
	await game.place("main_city_ui");
	const foe = { instance_id: 201, npc_id: 20101 };
	// Three attacks, a reset, then three more without one. This uses up the day's purchases of
	// military orders and the single reset that the level allows, which the two messages below
	// confirm.
	for (const reset of [true, false]) {
		for (let attack = 0; attack < 3; attack++) {
			await send("C_2_S_BUY_MILITARY_ORDERS");
			await send("C_2_S_REQUEST_BATTLE_HARD_PVE", { ...foe, is_auto: 1 });
		}
		if (reset) await send("C_2_S_LOOKUP_INSTANCE_NPC_RESET", foe);
	}

	await game.tap("military_node");
	await game.place("今日购买军令的次数已用完");
	await game.page.evaluate(
		`__game.app.role.campaign.enterInstance(${foe.instance_id}, 4, true)`,
	);
	await game.tap(`campaign/${foe.npc_id}`);
	await game.tap("reset_btn");
	await game.tap("message_box_ui/btnConfirm");
	await game.place("当前VIP等级最多可重置1次");

	// After the payment the same taps get through: the reset leads to the window before the fight,
	// and the orders to a message box instead of the refusal.
	await buyGold();
	await game.tap("reset_btn");
	await game.tap("message_box_ui/btnConfirm");
	await game.place("mop_up_btn");
	await game.tap("pre_fight_ui/btnClose");
	await game.tap("military_node");
	await game.place("message_box_ui");
	expect(game.faults).toEqual([]);
});

test("an Android app of the operator lets players in by QQ and WeChat", async () => {
	await openStart("?as=android&channel=dovi", "btnQQ");
	await game.tap("change_account");
	await logInBy("btnWX");
	await game.tap("start");
	await game.place("main_city_ui");
	expect(game.faults).toEqual([]);
});

test("an App Store build lets guests in, whatever its app tells of advertisements", async () => {
	await open("?as=ios&channel=doviappstore");
	// Wraps the host's `call` and answers one method itself. The others reach the real function,
	// which `bind` keeps tied to `gameHost`.
	await game.page.evaluate(`{
		const call = gameHost.call.bind(gameHost);
		gameHost.call = (name, method, ...texts) =>
			method === "getAppleADS" ? "<none>" : call(name, method, ...texts);
	}`);
	await game.tap("btnAccept");
	await game.tap("btnGuest");
	await game.tap("LoginGuestTipsUI/btnOK");
	await game.place("main_ui/start");
	expect(game.faults).toEqual([]);
});

test("whose launcher tells nonsense is asked for his name himself, when he pays and when he comes back", async () => {
	// `%25` decodes to a lone percent sign, which is no identity number.
	await open("publisher/launch?id_card_name=关羽&id_card_number=%25");
	await game.place("main_city_ui");
	await send("C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY", { giftTicket: "NAME" });
	// The request is repeated at each poll, as its answer may come later than the result is read.
	await expect
		.poll(async () => {
			await send("C_2_S_EXTERNAL_ACCOUNT_FCM_INFO");
			return game.page.evaluate("__game.app.role.fcm.result");
		})
		.toBe(FcmResult.UN_VERIFY);
	await game.page.evaluate("__game.app.role.pay.goToPay()");
	await game.place("fcm_verify_view");
	await game.page.reload();

	await game.tap("fcm_verify_view/name");
	await game.page.keyboard.type("关羽");
	await game.tap("fcm_verify_view/idNumber");
	await game.page.keyboard.type("11010119900307299X");
	await game.tap("fcm_verify_view/btnConfirm");
	await game.place("main_city_ui");
	await buyGold();
	expect(game.faults).toEqual([]);
});

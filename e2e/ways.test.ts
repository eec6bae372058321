import { afterEach, beforeAll, expect, test } from "vitest";
import { ServerStateEnum } from "#core/enum/ChannelEnum";
import { addressOf, type OpenGame, openGame, startServer } from "./openGame";

/** All of them play in one world: it has closed and maintained servers, and roles with names of their own. */
let address: string;
let game: OpenGame;
beforeAll(async () => {
	const server = await startServer();
	address = addressOf(server);
	return () => server.close();
});
afterEach(() => game.close());

async function open(path: string): Promise<void> {
	game = await openGame({ path, address });
}

/** Presses a button of the stand-in's own windows. */
const press = (name: string) =>
	game.page.getByRole("button", { name, exact: true }).click();

test("the page around the game lets a player into his own role where nobody new may enter, once the maintenance is over", async () => {
	await open("operator/portal?account=elder");
	let isMaintained = true;
	await game.page.route(/\/portal\/player/, async (route) => {
		const answer = await route.fetch();
		const player = await answer.json();
		for (const server of player.list.servers)
			if (isMaintained) server.state = ServerStateEnum.MAINTAIN;
		await route.fulfill({ response: answer, json: player });
	});
	await game.tap("btnAccept");
	await game.tap("notice_ui/bg/btnClose");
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

test("who only looks at another server stays who he is", async () => {
	await open("?as=android&channel=mavo");
	await game.tap("btnAccept");
	await game.tap("btnWX");
	await press("确认");
	await game.tap("notice_ui/bg/btnClose");
	await game.tap("main_ui/server");
	await game.tap("双线 0-49服");
	await game.tap("双线3服 官渡烽火");
	await game.tap("choose_role_for_mavo_ui/btnClose");
	await game.tap("server_ui/btnClose");
	await game.tap("start");
	await game.place("main_city_ui");
	const [pay] = await Promise.all([
		game.page.context().waitForEvent("page"),
		game.page.evaluate("__game.app.role.pay.goToPay()"),
	]);
	await pay.waitForURL(/serverid\/53\/.*login_name\/veteran%4053\.1/);
	expect(game.faults).toEqual([]);
});

test("who changes his account in the kit's menu finds his own servers, and is not thrown back", async () => {
	await open("?as=android&channel=zaroppo");
	await game.tap("btnAccept");
	await game.tap("notice_ui/bg/btnClose");
	await game.tap("start");
	await game.place("main_city_ui");
	await press("账号");
	await press("comrade");
	await game.place("双线5服 赤壁东风");
	await game.tap("start");
	await game.place("main_city_ui");
	const name = await game.page.evaluate("__game.app.role.accName");
	expect(name).toBe("生死之交");
	expect(game.faults).toEqual([]);
});

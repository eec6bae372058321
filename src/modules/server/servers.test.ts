import { beforeEach, expect, test } from "vitest";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { UIManager } from "#core/manager/UIManager";
import { partOf } from "#core/view/forms";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { http } from "#framework/HttpRequest";
import { Login } from "#login/Login";
import { ServerConfig } from "#login/ServerConfig";
import { Connection } from "#network/Connection";
import { Accounts } from "#sandbox/accounts/Accounts";
import { md5 } from "#utils/md5";
import { TestGame } from "../../../tools/test/TestGame";

const { LOADING_RES_UI, MAIN_CITY_VIEW, MAIN_VIEW, SERVER_VIEW } = ViewModule;
const accounts = new Accounts();

let game: TestGame;

beforeEach(async () => {
	game = await TestGame.enter({ level: 30 });
	http.transport = (address, init) =>
		accounts.answer(new Request(new URL(address, "http://localhost"), init));
	app.login = new Login();
	app.server = new ServerConfig();
	app.server.platform = ChannelEnum.PC;
	const ret = await app.server.channelHandler.login("player", md5("player"));
	account.loginname = account.username = ret?.loginName ?? "";
	account.accountUniqueId = ret?.accountUniqueId ?? "";
	return () => game.close();
});

/** The row of the server whose name holds this text, in whichever tab it stands. */
async function row(name: string): Promise<SceneNode> {
	const window = game.view(SERVER_VIEW).node;
	for (const tab of window.need("bg/server_group/content").nodes) {
		await game.tap(tab);
		const rows = window.need("bg/server_list/rows/content").nodes;
		const found = rows.find((row) => texts(row).includes(name));
		if (found) return found;
	}
	throw new Error(`no server ${name}`);
}

const texts = (node: SceneNode) =>
	node
		.all(Label)
		.map(({ text }) => text)
		.join("|");

const isOpen = (view: string) => Boolean(UIManager.instance.getView(view));

test("the start view offers the server that the player chooses, and explains those that are closed", async () => {
	const start = await game.open(MAIN_VIEW);
	expect(texts(start)).toContain("双线53服 五丈秋原");
	UIManager.instance.hide(ViewModule.NOTICE_UI);
	await game.tap(partOf(start, "server", Button).node);

	await game.tap(await row("白帝城头"));
	await game.answer();
	await game.tap(await row("桃园结义"));
	expect(game.toasts).toEqual(["该服务器已停止注册，请选择其他服务器"]);
	await game.tap(await row("官渡烽火"));
	expect(isOpen(SERVER_VIEW)).toBe(false);
	expect(texts(start)).toContain("双线3服 官渡烽火");
});

test("a player in the game leaves his server for another one", async () => {
	await game.open(MAIN_CITY_VIEW);
	await game.open(SERVER_VIEW);
	const before = Connection.get().address;
	await game.tap(await row("官渡烽火"));
	await game.answer();
	await game.pass(2000);
	expect([before, Connection.get().address]).toEqual([
		"sandbox",
		"ws://localhost:80",
	]);
	expect(isOpen(LOADING_RES_UI) || isOpen(MAIN_CITY_VIEW)).toBe(true);
	expect(app.server.name).toBe("双线3服 官渡烽火");
});

import { afterEach, beforeAll, expect, test } from "vitest";
import { type OpenGame, openGame } from "./openGame";

/** All of them play in one world: it has closed and maintained servers, and roles with names of their own. */
let world: OpenGame;
let game: OpenGame;
beforeAll(async () => {
	world = await openGame();
	return world.close;
}, 120_000);
afterEach(() => game.close());

async function open(path: string): Promise<void> {
	game = await openGame({ path, address: new URL("/", world.page.url()).href });
	await game.tap("btnAccept");
}

/** Presses a button of the stand-in's own windows. */
const press = (name: string) =>
	game.page.getByRole("button", { name, exact: true }).click();

/** The address of the pay page that the game opens: it names the server and the role. */
async function payPage(): Promise<string> {
	const [page] = await Promise.all([
		game.page.context().waitForEvent("page"),
		game.page.evaluate("__game.app.role.pay.goToPay()"),
	]);
	await page.close();
	return decodeURIComponent(page.url());
}

test("the page around the game lets a player into his own role where nobody new may enter", async () => {
	await open("operator/portal?account=elder");
	await game.tap("notice_ui/bg/btnClose");
	await game.place("双线5服 赤壁东风");
	await game.tap("main_ui/server");
	await game.tap("group1");
	await game.tap("双线1服 桃园结义");
	await game.place("该服务器已停止注册，请选择其他服务器");
	await game.tap("server_ui/btnClose");
	await game.tap("start");
	await game.place("main_city_ui");
	expect(game.faults).toEqual([]);
}, 120_000);

test("who only looks at another server stays who he is", async () => {
	await open("?as=android&channel=mavo");
	await game.tap("btnWX");
	await press("确认");
	await game.tap("notice_ui/bg/btnClose");
	await game.tap("main_ui/server");
	await game.tap("双线3服 官渡烽火");
	await game.tap("choose_role_for_mavo_ui/btnClose");
	await game.tap("server_ui/btnClose");
	await game.tap("start");
	await game.place("main_city_ui");
	expect(await payPage()).toMatch(/serverid\/53\/.*login_name\/veteran@53\.1/);
	expect(game.faults).toEqual([]);
}, 120_000);

test("who changes his account in the kit's menu finds his own servers, and is not thrown back", async () => {
	await open("?as=android&channel=zaroppo");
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
}, 120_000);

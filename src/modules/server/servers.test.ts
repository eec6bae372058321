/*
 * Follows a player from the start view to a server and into the game: choosing and changing
 * servers, maintenance, failing requests and the choice among roles. Before each test a fresh game
 * gets new login and server objects, and an account logs in through the channel, with HTTP
 * answered in process. Tests that need a failure replace the transport or mock one call, then read
 * what the player is told from toasts, message boxes and labels.
 */
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { ChannelEnum, ServerStateEnum } from "#core/enum/ChannelEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { partOf } from "#core/view/lookup";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { http } from "#framework/HttpRequest";
import { Login } from "#login/Login";
import { ServerConfig } from "#login/ServerConfig";
import { MainView } from "#modules/main/MainView";
import { RoleRow } from "#modules/main/RoleRow";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Accounts } from "#sandbox/accounts/Accounts";
import { lang } from "#static_data/lang";
import { md5 } from "#utils/md5";
import { isOpen } from "#utils/ui";
import { expectFault } from "../../../tools/test/faults";
import { TestGame } from "../../../tools/test/TestGame";

const { LOADING_RES_UI, MAIN_CITY_VIEW, MAIN_VIEW, SERVER_VIEW } = V;

let game: TestGame;

beforeEach(async () => {
	game = await TestGame.enter({ level: 30 });
	const accounts = new Accounts();
	http.transport = (address, init) =>
		accounts.answer(new Request(new URL(address, "http://localhost"), init));
	app.login = new Login();
	app.server = new ServerConfig();
	app.server.platform = ChannelEnum.PC;
	const ret = await app.server.channelHandler.login("player", md5("player"));
	const { loginName: loginname = "", accountUniqueId } = ret ?? {};
	account.logIn({ loginname, accountUniqueId });
});

/** The row of the server whose name holds this text, in whichever tab it stands. */
async function row(name: string): Promise<SceneNode> {
	const window = game.view(SERVER_VIEW).node;
	// Rows belong to the tab chosen last, so they are read anew after each tap.
	for (const tab of window.need("bg/server_group/content").nodes) {
		await game.tap(tab);
		const rows = window.need("bg/server_list/rows/content").nodes;
		const found = rows.find((row) => texts(row).includes(name));
		if (found) return found;
	}
	throw new Error(`no server ${name}`);
}

/**
 * The bar between the texts keeps a search from matching across two neighbouring labels.
 */
const texts = (node: SceneNode) =>
	node
		.all(Label)
		.map(({ text }) => text)
		.join("|");

test("the start view offers the server that the player chooses, and explains those that are closed", async () => {
	const start = await game.open(MAIN_VIEW);
	expect(texts(start)).toContain("双线53服 五丈秋原");
	app.ui.hide(V.NOTICE_UI);
	await game.tap(partOf(start, "server", Button).node);

	// The first server is refused in a message box, the second by a toast, and the window stays
	// open for the next tap both times. Only the third choice is taken, which closes the window
	// and changes the offer.
	await game.tap(await row("白帝城头"));
	await game.confirm();
	await game.tap(await row("桃园结义"));
	expect(game.toasts).toEqual(["该服务器已停止注册，请选择其他服务器"]);
	await game.tap(await row("官渡烽火"));
	expect(isOpen(SERVER_VIEW)).toBe(false);
	expect(texts(start)).toContain("双线3服 官渡烽火");
});

test("a server that can't be reached since it has closed says so when the player tries again", async () => {
	const start = await game.open(MAIN_VIEW);
	app.ui.hide(V.NOTICE_UI);
	// The old transport is taken out first, because the new one calls it; reading http.transport
	// inside the new one would make it call itself without end.
	const { transport } = http;
	http.transport = async (...asked) => {
		const list = await (await transport(...asked)).json();
		// Replies without a server list pass through with their content unchanged.
		for (const server of list.data?.servers ?? [])
			server.state = ServerStateEnum.MAINTAIN;
		return Response.json(list);
	};
	game.world.isDown = true;
	const told: string[] = [];
	// The first try gets as far as the game server, which is down, and tells of a failed log-in.
	// The second is stopped by the state MAINTAIN and gives the same text as a tap on such a
	// server in the list.
	for (let tries = 0; tries < 2; tries++) {
		await game.tap(partOf(start, "start", Button).node);
		told.push(game.view(V.MESSAGE_BOX_VIEW).contentStr);
		await game.confirm();
	}
	expect(told).toEqual([
		lang("server.login.fail"),
		lang("server.choose.error.text1"),
	]);
	expect(texts(start)).toContain("维护");
});

// The last two rows differ only in isSmallEndpoint, so that flag alone decides the offer where the
// platform is empty.
test.each([
	["its own page", { platform: ChannelEnum.PC }, true],
	["a launcher's page, which would log him in again", { platform: "" }, false],
	["the page of an app", { platform: "", isSmallEndpoint: true }, true],
])(
	"the start view of %s lets the player change the account: %j %s",
	async (_, page, isOffered) => {
		Object.assign(app.server, page);
		const start = await game.open(MAIN_VIEW);
		// A node that is not found gives undefined, which fails against false as well as true; the
		// button has to exist even where it is hidden.
		expect(start.search("change_account")?.activeInTree).toBe(isOffered);
	},
);

test("a player in the game leaves his server for another one", async () => {
	await game.open(MAIN_CITY_VIEW);
	await game.open(SERVER_VIEW);
	// Read before the change, since afterwards the connection has the chosen server's address.
	const before = Connection.get().address;
	await game.tap(await row("官渡烽火"));
	await game.confirm();
	await game.pass(2000);
	expect([before, Connection.get().address]).toEqual([
		"sandbox",
		"ws://localhost:80",
	]);
	// Loading may or may not be over after this time, so either view will do.
	expect(isOpen(LOADING_RES_UI) || isOpen(MAIN_CITY_VIEW)).toBe(true);
	expect(app.server.name).toBe("双线3服 官渡烽火");
});

test("after a kit's log-in, a server list that fails can be asked for again", async () => {
	const kit = vi.spyOn(SDKMgr.instance, "isFromSdk").mockReturnValue(true);
	// The set-up makes app.server anew but does not replace SDKMgr.instance, so this mock has to
	// be taken back by hand.
	onTestFinished(() => kit.mockRestore());
	// Only the first call fails. The one after the confirmation runs the real method, which lets
	// the start view open.
	vi.spyOn(app.server, "isFirstLogin").mockRejectedValueOnce(new Error("down"));
	await app.login.showServers();
	await game.pass(700);
	expectFault("asking for the server list");
	await game.confirm();
	expect(isOpen(MAIN_VIEW)).toBe(true);
});

test("a role query that fails is not taken for a closed registration", async () => {
	const start = await game.open(MAIN_VIEW);
	app.ui.hide(V.NOTICE_UI);
	const { servers } = await app.server.getServers();
	const server = servers.find(({ isnoreg }) => isnoreg === 1);
	if (server) await start.get(MainView)?.onServerChoose({ server });
	// Replaced only after the choice, so that the choice still gets proper answers and the start
	// alone meets a reply it cannot use.
	http.transport = async () => Response.json("nonsense");
	await game.tap(partOf(start, "start", Button).node);
	expect(game.toasts).toEqual([lang("sdk.login.lbl.tips0")]);
	expectFault("answers nonsense");
});

/** Opens the choice among eight roles, as the game server lists them. */
async function chooseRole(favourite?: number): Promise<SceneNode> {
	const view = await game.open(V.CHOOSE_ACCOUNT_VIEW);
	// Without an argument favourite is undefined and equals no index, so none of the eight roles
	// is marked; with 7 it is the last one, 主公7.
	game.role.send(P.S_2_C_ACCOUNT_MULTI_INFO, {
		account_info: Array.from({ length: 8 }, (_, i) => ({
			server_id: "0",
			acc_id: i,
			country_id: 1,
			level: 1,
			soul: 0,
			prestige: 0,
			vip_level: 0,
			gold: 0,
			power: 0,
			name: `主公${i}`,
			is_default: i === favourite,
		})),
	});
	await game.pass(100);
	return view;
}

test("a player enters with his first role where the server marks none", async () => {
	const view = await chooseRole();
	const send = vi.spyOn(Connection.get(), "send");
	await game.tap(partOf(view, "btnEnter", Button).node);
	expect(send).toHaveBeenCalledWith(P.C_2_S_ENTER_GAME, { name: "主公0" });
});

test("the first and the last of eight roles can be reached", async () => {
	const row = (await chooseRole(7)).part("bg/roles", RoleRow);
	// A card counts as seen only when it lies wholly inside: at x 1200 with a width of 150 it ends
	// at 1350, past 1334, and is not seen.
	const isSeen = (place: number) => {
		const card = row.content.nodes[place]?.boxInWorld();
		return card && card.x > 0 && card.x + card.width < 1334;
	};
	// The row opens with the marked role in sight, here the last. The drag of 600 to the right
	// then brings back the first and moves the last out.
	expect([isSeen(0), isSeen(7)]).toEqual([false, true]);
	game.screen.drag(row.node, 600, 0);
	await game.pass(2000);
	expect([isSeen(0), isSeen(7)]).toEqual([true, false]);
});

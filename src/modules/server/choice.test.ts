/*
 * Plays through the choice of a server on a channel whose roles log in under names of their own,
 * and checks under which names the game server is asked. Each test gets a fresh game, login and
 * server configuration, with HTTP requests answered in process by the sandbox's accounts. The
 * helpers tap through the views as a player would, while a spy collects the names in order, so an
 * expected array fixes the number of entries as well as who entered.
 */
import { beforeEach, expect, type Mock, test, vi } from "vitest";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { partOf } from "#core/view/lookup";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { http } from "#framework/HttpRequest";
import { localStore } from "#framework/LocalStore";
import { Login } from "#login/Login";
import { ServerConfig } from "#login/ServerConfig";
import { Accounts } from "#sandbox/accounts/Accounts";
import { isOpen } from "#utils/ui";
import { TestGame } from "../../../tools/test/TestGame";

/** The maker's roles have names of their own; on server 3 the player has two. */
const [FIRST_ON_3, SECOND_ON_3] = ["veteran@3.1", "veteran@3.2"];
const ON_53 = "veteran@53.1";

let game: TestGame;
/** Under which names the game server has been asked for entry. */
let logIns: Mock;

beforeEach(async () => {
	localStore.set("notice_key2", "notice");
	game = await TestGame.enter({ level: 30 });
	logIns = vi.spyOn(game.world, "guest");
	const accounts = new Accounts();
	// Request needs a full address, so a relative one is completed with the local base; a full one
	// keeps its own host.
	http.transport = (address, init) =>
		accounts.answer(new Request(new URL(address, "http://localhost"), init));
	app.login = new Login();
	app.server = new ServerConfig();
	app.server.platform = ChannelEnum.MAVO;
	account.logIn({ loginname: "veteran", accountUniqueId: "2" });
});

const namesAsked = () => logIns.mock.calls.map(([name]) => name);

async function choose(name: string): Promise<void> {
	const window = game.view(V.SERVER_VIEW).node;
	const bears = (row: SceneNode) =>
		row.all(Label).some(({ text }) => text.includes(name));
	// A tab's rows are filled only once it is chosen, so the tabs are tapped in turn until a row
	// bears the name. The error makes a missing server fail here and not at some later
	// expectation.
	for (const tab of window.need("bg/server_group/content").nodes) {
		await game.tap(tab);
		const row = window.need("bg/server_list/rows/content").nodes.find(bears);
		if (row) return game.tap(row);
	}
	throw new Error(`no server ${name}`);
}

const closeRoles = () => game.tapIn(V.CHOOSE_ROLE_FOR_MAVO_VIEW, "bg/btnClose");
const enterAsSecond = async () => {
	const { node } = game.view(V.CHOOSE_ROLE_FOR_MAVO_VIEW);
	// The row must be tapped before the entry button: without it the first role enters, as the end
	// of the test on paying shows.
	await game.tap(node.need("bg/container/roles/content").nodes[1] as SceneNode);
	await game.tap(node.need("bg/container/entry"));
};

/** Starts the game from the start view, and waits until the game server has been asked. */
async function start(): Promise<void> {
	await game.tap(partOf(game.view(V.MAIN_VIEW).node, "start", Button).node);
	await game.pass(5000);
}

test("looking at a server's roles leaves the offered server and its role in place", async () => {
	const view = await game.open(V.MAIN_VIEW);
	await game.tap(partOf(view, "server", Button).node);
	await choose("官渡烽火");
	// The account has two roles on this server, so the role window opens before the start view is
	// told; closing it must leave the start view's offer as it was.
	await closeRoles();
	app.ui.hide(V.SERVER_VIEW);
	expect(partOf(view, "server_name", Label).text).toContain("53服");
	await start();
	expect(namesAsked()).toEqual([ON_53]);
});

test("the chosen one of several roles enters, also when the player comes back by the start view", async () => {
	const view = await game.open(V.MAIN_VIEW);
	await game.tap(partOf(view, "server", Button).node);
	await choose("官渡烽火");
	await enterAsSecond();
	expect(isOpen(V.SERVER_VIEW)).toBe(false);
	await start();
	const { servers } = await app.server.getServers();
	// The list is cut down in place, so whoever holds this same array finds only server 3 in it.
	servers.splice(0, servers.length, ...servers.filter(({ id }) => id === "3"));
	app.login.backToServers();
	await game.pass(1000);
	await start();
	expect(namesAsked()).toEqual([SECOND_ON_3, SECOND_ON_3]);
});

test("a player who thinks better of changing the server pays and reconnects as before", async () => {
	await game.open(V.MAIN_VIEW);
	await start();
	const payPage = app.server.channelHandler.getPayUrl();
	expect(payPage).toContain(`/s/53/loginname/${encodeURIComponent(ON_53)}`);

	await game.open(V.SERVER_VIEW);
	await choose("官渡烽火");
	// The change is broken off in two places: here at the choice of a role, below at the question
	// that comes before the log-out.
	await closeRoles();
	await choose("桃园结义");
	await game.cancel();
	expect(app.server.channelHandler.getPayUrl()).toBe(payPage);
	game.world.cut();
	await game.pass(5000);
	expect(namesAsked()).toEqual([ON_53, ON_53]);

	// The window has to be opened again, since it disposes of itself before it asks whether to
	// change.
	await game.open(V.SERVER_VIEW);
	await choose("官渡烽火");
	await game.tapIn(V.CHOOSE_ROLE_FOR_MAVO_VIEW, "bg/container/entry");
	await game.pass(5000);
	expect(namesAsked().at(-1)).toBe(FIRST_ON_3);
});

test("the roles of a store's players have names too, although the store writes accounts in small letters", async () => {
	app.server.platform = ChannelEnum.MAVOVIVO;
	// ownNames compares both names in small letters, so "Veteran" still finds the rows of
	// "veteran".
	account.logIn({ loginname: "Veteran" });
	await game.open(V.MAIN_VIEW);
	await start();
	expect(namesAsked()).toEqual([ON_53]);
});

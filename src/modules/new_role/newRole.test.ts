/*
 * Plays the newcomer's way through the view with taps and typed names against a simulated server.
 * Before each test a fresh game is entered and the opening is passed, so every test starts at the
 * open map. `choose` goes from the map to the name dialog and `create` fills in and sends the
 * name. The results are read from the server's roles, from the countries that arrived at the
 * client, and from the toasts.
 */
import { beforeEach, expect, test } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { EditBox } from "#engine/EditBox";
import type { SceneNode } from "#engine/SceneNode";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { Login } from "#login/Login";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { REFUSED, UNCONFIRMED, WAIT } from "#utils/refusal";
import { TestGame } from "../../../tools/test/TestGame";
import { CountryArea } from "./CountryArea";

const NEWCOMER = "newcomer";
/**
 * Must outlast the verses, the unrolling and the appearance of all three countries, or the first
 * taps would miss.
 */
const OPENING = 12_000;

let game: TestGame;
let view: SceneNode;
/** Countries of the roles that came into the game. */
let arrivals: number[];

beforeEach(async () => {
	// This player already holds the name that the first test tries in vain.
	game = await TestGame.enter({ name: "曹操" });
	arrivals = [];
	game.world
		.connect(NEWCOMER)
		.on(
			P.S_2_C_CHAR_INFO,
			({ country_id }) => arrivals.push(country_id),
			"test",
		);
	app.login = new Login();
	// The dialog fills its box with this name, which lets the tests tell it from one sent by the
	// server.
	account.randName = "云中客";
	view = await game.open(V.NEW_ROLE_VIEW);
	await game.pass(OPENING);
});

const roles = () => game.world.game.rolesOf(NEWCOMER);
/**
 * Looked up at each call, since every dialog is a new node.
 */
const nameBox = () => view.need("country_show/bg/role_name_txt");

async function create(name: string): Promise<void> {
	game.screen.type(nameBox(), name);
	await game.tap(view.need("country_show/bg/enter_game_btn"));
}

async function choose(country: string): Promise<void> {
	await game.tap(view.need(`next_view/map_node/${country}`));
	// Gives the map and the panel time to come to rest before the next tap.
	await game.pass(1000);
	await game.tap(view.need("round_country/country_select/select"));
	await game.pass(1000);
}

test("a newcomer who chose the wrong country goes back, takes another one and gets his role there", async () => {
	await choose("shu");
	await game.tap(view.need("country_show/bg/close_btn"));
	await game.pass(1000);
	await choose("wei");
	const lands = view.need("next_view/map_node").all(CountryArea);
	// One land stays visible, that of the second choice; nothing is left of the first.
	expect(lands.map(({ node }) => node.opacity)).toEqual([0, 255, 0]);
	expect(nameBox().get(EditBox)?.text).toBe("云中客");

	await create("曹操");
	expect(view.need("country_show/bg/name_dup_txt").active).toBe(true);
	await create("夏侯小将");
	// Wei is country 3, and the refused name has left no role behind.
	expect(roles()).toMatchObject([{ name: "夏侯小将", country: 3 }]);
	expect(arrivals).toEqual([3]);
	expect(app.ui.getView(V.NEW_ROLE_VIEW)).toBeUndefined();
});

test("each banner on the map leads to its country, from foot to top", () => {
	for (const { node } of view.need("next_view/map_node").all(CountryArea))
		for (const y of [5, 160])
			expect(
				node.coversWorld(node.need("flag").toWorld({ x: 0, y })),
				`${node.label} at ${y}`,
			).toBe(true);
});

test("who leaves his country to chance gets one from the server", async () => {
	// The random button appears once the tapped bubble has faded.
	await game.tap(view.need("next_view/npc_say_node"));
	await game.tap(view.need("next_view/rand_cuntory"));
	await game.pass(1000);
	await game.tap(view.need("country_show/bg/rand_name_btn"));
	const name = nameBox().get(EditBox)?.text ?? "";
	expect(name).not.toBe("云中客");
	await create(name);
	expect(roles()).toHaveLength(1);
	// The dialog sent 0, so a number from 1 to 3 shows that the server made the choice.
	expect([1, 2, 3]).toContain(roles()[0]?.country);
});

test("who gets no role is told, whether the server refuses or keeps silent", async () => {
	await choose("shu");
	// 0 is neither `DONE` nor `NAME_TAKEN`, so the dialog reports a refusal.
	game.world.distort(P.S_2_C_ACCOUNT_CREATE, { ret: 0, country_id: 0 });
	await create("夏侯小将");
	expect(game.toasts).toEqual([REFUSED]);
	game.world.withhold(P.S_2_C_ACCOUNT_CREATE);
	await create("夏侯小将");
	// No answer comes at all this time, and the message appears when the waiting time is over.
	await game.pass(PATIENCE);
	expect(game.toasts).toContain(UNCONFIRMED);
});

test("a role that the server creates late is asked for once, and enters the game also when the player has closed the dialog", async () => {
	await choose("shu");
	game.world.delay = 3000;
	await create("夏侯小将");
	// The first request is still on its way, so the second brings a message to wait and no second
	// role.
	await create("夏侯小将");
	expect(game.toasts).toEqual([WAIT]);
	await game.tap(view.need("country_show/bg/close_btn"));
	// The dialog is gone when the answer arrives; the view's own subscription takes the player in.
	await game.pass(8000);
	expect(arrivals).toEqual([1]);
	expect(app.ui.getView(V.NEW_ROLE_VIEW)).toBeUndefined();
});

// The last value is the number of toasts: a forbidden name is answered with one, blanks are
// ignored silently.
test.each([
	["a refused word", "大傻逼", 1],
	["a character that no name may hold", "曹操😀", 1],
	["nothing but blanks", "  ", 0],
])("a name with %s creates no role", async (_, name, toasts) => {
	await choose("wu");
	await create(name);
	expect(roles()).toEqual([]);
	expect(game.toasts).toHaveLength(toasts);
});

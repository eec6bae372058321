/*
 * Plays the warehouse and resource tabs against a sandbox server and compares what the player sees
 * with what the server holds. A test first enters a game, which fills the shared `game` and `tab`;
 * the helpers read both when called, so they work only after that. Items go straight into the
 * server's role, taps go through the nodes of the views, and results are read from the server's
 * items, from the client's `app.role` or from the toasts. Time moves only as a test passes or
 * skips it, which lets expiry, slow answers and lost answers be played out.
 */
import { expect, it } from "vitest";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { BoundList } from "#engine/BoundList";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import type { Item } from "#sandbox/server/bag/Item";
import {
	createItem,
	items,
	spareOf,
	usedCells,
} from "#sandbox/server/features/items";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { UNCONFIRMED } from "#utils/refusal";
import { expectSameBags, openTab, own } from "../../../tools/test/bag";
import { TestGame } from "../../../tools/test/TestGame";
import type { Shelf } from "./resources/categories";
import type { StoreEntry } from "./StoreItemLogic";

const [SWORD, LUCKY_BAG, LEVEL_BOX, TROOP_RESET] = [31, 324, 721, 350];

let game: TestGame;
let tab: SceneNode;

const grid = () => tab.part("left/body", BoundList<StoreEntry>);
/**
 * The view is looked up at each call, so the path is resolved in the dialog that is open at that
 * moment.
 */
const dialog = (path: string) =>
	game.view(V.COMMON_DIALOG_VIEW).node.need(`bg/${path}`);

async function enter(level = 70): Promise<void> {
	game = await TestGame.enter({ level });
	tab = await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_WAREHOUSE);
}

/**
 * Finds the entry by the item's id, or the first locked cell, and taps its row. Entries that are
 * strings stand for no item and are compared as they are. The scroll must come first: the list
 * makes rows for visible cells only, so a node further down would not exist yet.
 */
async function tapCell(item: Item | "locked"): Promise<void> {
	const index = grid().data.findIndex((entry) =>
		typeof entry === "string"
			? entry === item
			: item !== "locked" && entry.dbId === item.id,
	);
	grid().scrollToItem(index);
	await game.tap(grid().node.need(`content/listItem${index}`));
}

/**
 * The expected label is worked out from the server's role, for example "12/50" for 12 used of 50
 * cells, so a client that counts for itself and drifts away is noticed.
 */
function expectInStep(): void {
	expectSameBags(game);
	expect(tab.part("left/item_count_text", Label).text).toBe(
		`${usedCells(game.role)}/${items.of(game.role).cells}`,
	);
}

it("keeps what finds no room for a while, and collects it into cells that are opened or freed", async () => {
	await enter();
	const { role } = game;
	const bag = items.of(role);
	// One cell stays free for `spare`. The three swords gained after it find the bag full, and
	// each gets an `expiresAt` instead of a cell.
	while (usedCells(role) < bag.cells - 1) createItem(role, SWORD);
	const spare = await own(game, SWORD);
	role.gain({ type: Kind.EQUIPMENT, id: SWORD, num: 3 });
	await game.tap(tab.need("left/oneKeyGetAll"));
	expect(game.toasts).toContain(lang("eq.utensils.notice4"));

	// Gold only earns the cell; the next tap opens it.
	const [gold, cells] = [role.amount(Kind.GOLD), bag.cells];
	// The first round pays 10 gold and leaves the number of cells alone (`cells + 0`); the second
	// adds the cell while the gold stays at `gold - 10`.
	for (const opened of [0, 1]) {
		await tapCell("locked");
		await game.confirm();
		expect([bag.cells, role.amount(Kind.GOLD)]).toEqual([
			cells + opened,
			gold - 10,
		]);
	}
	await tapCell(spare);
	await game.tap(tab.need("left/saleBtn"));
	await game.confirm();
	expectInStep();

	// Two cells are free by now, the opened one and the one that `spare` left. Two of the three
	// waiting swords move in, so exactly one keeps its `expiresAt`.
	await game.tap(tab.need("left/oneKeyGetAll"));
	expect(bag.list.filter(({ expiresAt }) => expiresAt)).toHaveLength(1);
	expectInStep();

	// `skip` takes milliseconds, whereas `expiresAt` counts seconds. The last sword's time runs
	// out within these 25 hours.
	await game.skip(25 * 3600_000);
	expect(bag.list.some(({ expiresAt }) => expiresAt)).toBe(false);
	expectInStep();
});

it("collects many items over a slow line without calling their answers lost", async () => {
	await enter();
	const expiresAt = clock.serverUTCTime + 3600;
	for (let i = 0; i < 8; i++) await own(game, SWORD, { expiresAt });
	// Set after the items are in place, so that it slows the collecting and not the preparation.
	game.world.delay = 700;
	await game.tap(tab.need("left/oneKeyGetAll"));
	await game.pass(PATIENCE + 700);
	// The whole list is compared: one message for eight items, and no notice of a lost answer
	// beside it.
	expect(game.toasts).toEqual([lang("dialog.storage.text2")]);
	expectInStep();
});

it("collects all others though the server has never told that one of them is collected", async () => {
	await enter();
	const expiresAt = clock.serverUTCTime + 3600;
	for (let i = 0; i < 4; i++) await own(game, SWORD, { expiresAt });
	// `withhold` returns the function that ends it. The first round has to get past a missing
	// answer during twice the patience, and the second tap then collects whatever is left.
	const release = game.world.withhold(P.S_2_C_DRAW_EQUIPMENT);
	await game.tap(tab.need("left/oneKeyGetAll"));
	await game.pass(2 * PATIENCE);
	release();
	await game.tap(tab.need("left/oneKeyGetAll"));
	await game.pass(1000);
	expect(items.of(game.role).list.some((one) => one.expiresAt)).toBe(false);
});

it("collects what would be lost first, when there is room for one thing only", async () => {
	await enter();
	const { role } = game;
	const now = clock.serverUTCTime;
	while (usedCells(role) < items.of(role).cells - 1) createItem(role, SWORD);
	// The item that expires soonest is neither the first nor the last to arrive, so taking them in
	// order of arrival, forwards or backwards, would fail.
	for (const hours of [3, 1, 2])
		await own(game, SWORD, { expiresAt: now + hours * 3600 });
	await game.tap(tab.need("left/oneKeyGetAll"));
	// `|| []` drops items without an expiry time. Of 3, 1 and 2 hours, the one-hour sword took the
	// free cell, which leaves [2, 3].
	const left = items.of(role).list.flatMap(({ expiresAt }) => expiresAt || []);
	expect(left.map((time) => (time - now) / 3600).sort()).toEqual([2, 3]);
	expectInStep();
});

it("collects all others though the server hasn't told that one of them is lost", async () => {
	await enter();
	const now = clock.serverUTCTime;
	// The first sword expires after 30 seconds, within the minute that passes below. As the news
	// of its deletion is withheld, the client must tell from the time alone that it can't be
	// collected.
	for (const seconds of [30, 3600, 3600])
		await own(game, SWORD, { expiresAt: now + seconds });
	game.world.withhold(P.S_2_C_EQUIPMENT_DELETE);
	await game.pass(60_000);
	await game.tap(tab.need("left/oneKeyGetAll"));
	expect(items.of(game.role).list.some((one) => one.expiresAt)).toBe(false);
	expect(game.toasts).toEqual([lang("dialog.storage.text2")]);
	// A second tap finds nothing to collect, though the client was never told that the expired
	// sword is gone.
	await game.tap(tab.need("left/oneKeyGetAll"));
	expect(game.toasts).toContain(lang("store.temporary.item.nothing"));
});

it("opens a cell for nothing after enough time online", async () => {
	await enter();
	const [gold, cells] = [app.role.gold, app.role.warehouseNum];
	// Just over five minutes, enough for the next cell to be earned; the gold must therefore stay
	// the same.
	await game.pass(301_000);
	await tapCell("locked");
	await game.confirm();
	expect([app.role.gold, app.role.warehouseNum]).toEqual([gold, cells + 1]);
	expectInStep();
});

// Each row gives the name of the case, the values that block the sale and the id of the refusal's
// text. One stamp above 0 is enough, wherever it stands.
it.each([
	["a locked item", { lock: 1 }, "eq.locking.error1"],
	["an item with a stamp", { stamps: [0, 2, 0] }, "stote.item.cant.sell1"],
] satisfies [string, Partial<Item>, string][])(
	"doesn't sell %s",
	async (_, values, refusal) => {
		await enter();
		await tapCell(await own(game, SWORD, values));
		await game.tap(tab.need("left/saleBtn"));
		expect(game.toasts).toContain(lang(refusal));
	},
);

it("sells and opens as many of a stack as were chosen, once on a double tap", async () => {
	await enter();
	const stack = await own(game, LUCKY_BAG, { count: 9 });
	// One tap on "add" raises the choice to two, so the stack goes from 9 to 7 by the sale and
	// from 7 to 5 by the use.
	for (const [button, left] of [
		["saleBtn", 7],
		["useBtn", 5],
	] as const) {
		await tapCell(stack);
		await game.tap(tab.need(`left/${button}`));
		await game.tap(dialog("body/on_key_use_and_open_ui/quantity/picker/add"));
		// Not awaited, so the second tap follows before the first has had its effect. Were both to
		// count, four would be gone instead of two.
		game.screen.tap(dialog("bottom/btnConfirm"));
		await game.tap(dialog("bottom/btnConfirm"));
		expect(stack.count).toBe(left);
		expect(app.ui.getView(V.COMMON_DIALOG_VIEW)).toBeFalsy();
		expectInStep();
	}
});

it("demotes a strengthened item before it can be sold, and says when the answer is lost", async () => {
	await enter();
	const sword = await own(game, SWORD, { level: 8 });
	await tapCell(sword);
	await game.tap(tab.need("left/oneKeyDownLevel"));
	await game.confirm();
	expect(sword.level).toBe(1);

	// With both answers held back, nothing tells the client that the sale went through, and after
	// `PATIENCE` it has to say so.
	game.world.withhold(P.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE);
	game.world.withhold(P.S_2_C_UPDATE_BENEFIT);
	await game.tap(tab.need("left/saleBtn"));
	await game.confirm();
	await game.pass(PATIENCE);
	expect(game.toasts).toContain(UNCONFIRMED);
});

it("opens every kind of box for what was picked", async () => {
	await enter();
	// Each row holds the box, the place of the card to pick, and the type and id of the goods
	// expected. The pick -1 matches no row, so that box is confirmed without a choice.
	for (const [kind, pick, type, id] of [
		[LEVEL_BOX, -1, Kind.FOOD, 0],
		[331, 0, Kind.SOLDIER_SKIN, 192],
		[336, 0, Kind.MAJESTY_HEAD, 41],
		[341, 1, Kind.ATTSTONE, 8],
		[342, 2, Kind.CITYFACADE, 4],
		[343, 1, Kind.TOKEN, 54],
		[348, 2, Kind.MATERIAL, 103],
		[347, 1, Kind.GENERAL, 2503],
		[345, 1, Kind.GENERAL_SKIN, 20003],
	] as const) {
		const box = await own(game, kind);
		const before = game.role.amount(type, id);
		await tapCell(box);
		await game.tap(tab.need("left/useBtn"));
		const card = dialog("body").all(BoundList)[0]?.rows.get(pick);
		if (card) await game.tap(card);
		await game.tap(dialog("bottom/btnConfirm"));
		expect(game.role.amount(type, id), `box ${kind}`).toBeGreaterThan(before);
		app.ui.hide(V.GENERAL_GOT_NEW_VIEW);
		expectInStep();
	}
});

it("picks nothing for the player where a box leaves him the choice", async () => {
	await enter();
	const box = await own(game, 341);
	await tapCell(box);
	await game.tap(tab.need("left/useBtn"));
	await game.tap(dialog("bottom/btnConfirm"));
	expect(game.toasts).toEqual(["请先点选一项"]);
	// The refusal must also leave the box unspent.
	expect(spareOf(game.role, 341)).toEqual([box]);
});

it("spends the item that resets an elite troop", async () => {
	game = await TestGame.enter(ELDER);
	tab = await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_WAREHOUSE);
	// The ready role already owns this item, so none is created; the empty list at the end shows
	// that its only one was spent.
	await tapCell(needed(spareOf(game.role, TROOP_RESET)[0]));
	await game.tap(tab.need("left/useBtn"));
	const view = game.view(V.ElITE_TROOPS_RESET_VIEW).node;
	await game.tap(view.need("bg/body/buttons/btnConfirm"));
	await game.confirm();
	expect(game.toasts).toEqual([lang("command.tip22")]);
	expect(spareOf(game.role, TROOP_RESET)).toEqual([]);
	expectInStep();
});

it("makes only the visible cells of a large warehouse", async () => {
	await enter();
	for (let i = 0; i < 500; i++) createItem(game.role, SWORD);
	await own(game, SWORD);
	// `data` has an entry for every item, while `rows` has only those that were given a node.
	expect(grid().data.length).toBeGreaterThan(500);
	expect(grid().rows.size).toBeLessThanOrEqual(48);
});

it("merges keepsakes into their general once, and sells the rest", async () => {
	const KEEPSAKE = 20;
	game = await TestGame.enter({ level: ELDER.level, country: 1 });
	game.role.gain({ type: Kind.TOKEN, id: KEEPSAKE, num: 23 });
	tab = await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_RESOURCE);
	const list = tab.part("left/list", RecyclingList<Shelf>);
	// The shelf is found by the type of its first goods, not by a fixed place in the list.
	const line = list.data.findIndex(
		({ goods }) => goods[0]?.type === Kind.TOKEN,
	);
	await game.tap(list.node.need(`content/listItem${line}/cells/cell0`));
	// Whether another form of him stands in the way, the server decides.
	const other = app.staticData.general.rows.find(
		({ nextId }) => nextId === 2205,
	);
	const { general } = app.role;
	// The other form is in the client's list only while "merge" is tapped and is gone before the
	// confirmation. The tap must lead to the question all the same.
	general.addRecruit(needed(other).ident, 1);
	await game.tap(tab.need("info/btnBox/merge"));
	general.recruitList.delete(needed(other).ident);
	await game.confirm();
	app.ui.hide(V.GENERAL_GOT_NEW_VIEW);
	expect(app.role.general.recruitList.has(2205)).toBe(true);
	// With the general recruited, the keepsakes left over can't be merged again, only sold.
	expect(tab.need("info/btnBox/merge").active).toBe(false);

	await game.tap(tab.need("info/btnBox/sell"));
	const sale = game.view(V.TOKEN_BOX_SELL_VIEW).node.need("bg/body");
	await game.tap(sale.need("quantity/max"));
	await game.tap(sale.need("buttons/btnConfirm"));
	expect(game.role.amount(Kind.TOKEN, KEEPSAKE)).toBe(0);
	expect(tab.need("info/goods").active).toBe(false);
});

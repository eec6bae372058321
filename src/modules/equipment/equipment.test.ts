/*
 * Plays the equipment tabs through a test game, by taps on the real views against the sandbox
 * server. Each test enters anew as the same role, gives it the items that it needs, and then
 * checks the server's bag, the client's role or the texts on screen. Time passes only as far as
 * the tests move it, which lets them place an answer before or after another step. After each test
 * the bags of both sides are compared, so a test that withholds answers must bring them together
 * again.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { EquipHandleList } from "#modules/intensify/EquipHandleList";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { Formula } from "#rules/Formula";
import { rowOf } from "#sandbox/server/bag/Item";
import {
	createItem,
	items,
	loadOf,
	wornBy,
} from "#sandbox/server/features/items";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { expectSameBags, openTab, own } from "../../../tools/test/bag";
import { TestGame } from "../../../tools/test/TestGame";

let game: TestGame;

beforeEach(async () => {
	game = await TestGame.enter(ELDER);
});
afterEach(() => expectSameBags(game));

/**
 * Counts what the server's role holds, not what the client believes.
 */
const held = (kind: number) => game.role.amount(Kind.EQUIPMENT, kind);

test("a worn item is cast once for a double tap, stays worn, and returns the jade of its lost levels", async () => {
	const general = app.role.general.allGenerals.at(-1)?.id ?? 0;
	const source = await own(game, 137, { general, level: 270 });
	const tab = await openTab(game, MOUDLE_TYPE.MODULE_EQUIP_CAST, source);
	const { orangeJade } = app.role;
	const button = tab.need("nodeCast/contentBox/btnCast");
	// Not awaited, so the second tap follows 100 ms later, as in a double tap.
	game.screen.tap(button);
	await game.pass(100);
	await game.tap(button);
	expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toContain("270级");
	await game.confirm();
	// Exactly one item is worn afterwards: a second cast, or a cast that took the item off, would
	// show here.
	expect(wornBy(game.role, general)).toMatchObject([{ kind: 147, level: 243 }]);
	expect(held(307)).toBe(4);
	// The cast costs 600 jade and returns 6455, a gain of 5855 in all.
	expect(app.role.orangeJade).toBe(orangeJade - 600 + 6455);
	expect(game.toasts).toContain(lang("etched.zhuzao.text14", 6455));
	expect(tab.part("equipment_detail/card/head/name", Label).text).toMatch(
		/Lv243$/,
	);

	// After the change of tab the selection must still name the item that the general wears now.
	const window = game.view(V.COMMON_VIEW).node;
	await game.tap(window.need("btn_group/content/btn_3"));
	expect(EquipHandleList.selItemId).toBe(wornBy(game.role, general)[0]?.id);
});

test("a late cast leaves the item that was selected meanwhile", async () => {
	const [source, other] = [await own(game, 137), await own(game, 137)];
	const tab = await openTab(game, MOUDLE_TYPE.MODULE_EQUIP_CAST, source);
	// The answer takes a second, which leaves time to select the other item before it arrives.
	game.world.delay = 1000;
	await game.tap(tab.need("nodeCast/contentBox/btnCast"));
	EquipHandleList.selItemId = other.id;
	await game.pass(2000);
	// Of the two items one was cast, so the answer did come, yet the selection stayed.
	expect(held(137)).toBe(1);
	expect(EquipHandleList.selItemId).toBe(other.id);
});

test("a change of the bag ends the filter for what can be cast now", async () => {
	const source = await own(game, 137);
	const tab = await openTab(game, MOUDLE_TYPE.MODULE_EQUIP_CAST, source);
	const filter = tab.part("nodeEquip/filter", ToggleGroup);
	await game.tap(filter.node.need("sel0"));
	expect(filter.index).toBe(0);
	await game.tap(tab.need("nodeCast/contentBox/btnCast"));
	// Index 0 was the filter set by the tap; the cast changes the bag and moves it to 1.
	expect(filter.index).toBe(1);
});

test("a missing material refuses the cast until it is bought", async () => {
	const tab = await openTab(
		game,
		MOUDLE_TYPE.MODULE_EQUIP_CAST,
		await own(game, 71),
	);
	const box = tab.need("nodeCast/contentBox");
	await game.tap(box.need("btnCast"));
	expect(game.toasts).toContain(lang("etched.zhuzao.text11"));

	await game.tap(box.need("slots/slot3/getNode"));
	const ways = game.view(V.ITEM_WAY_VIEW);
	// Several labels can carry this text; the last one is taken.
	const buy = ways.node
		.all(Label)
		.findLast(({ text }) => text === lang("itemWay.btn1"));
	await game.tap(buy?.node ?? ways.node);
	await game.confirm();
	app.ui.hide(V.ITEM_WAY_VIEW);
	await game.pass(500);
	await game.tap(box.need("btnCast"));
	// The source is used up, one item of kind 81 has been made, and the bought material is spent.
	expect([held(71), held(81), held(310)]).toEqual([0, 1, 0]);
});

test("jewellery is refined twice, then rolled anew beside its locked attribute", async () => {
	const ring = await own(game, 117, { level: 130 });
	const tab = await openTab(game, MOUDLE_TYPE.MODULE_EQUIP_REFINE, ring);
	const tap = (path: string) =>
		game.tap(tab.need(`nodeRefine/contentBox/${path}`));
	// The first two rolls fill both places. The third is refused, because neither attribute is
	// locked yet.
	for (let times = 0; times < 3; times++) await tap("roll/btnRefin");
	expect(game.toasts).toContain(lang("equip.refine.10"));
	expect(held(313)).toBe(36);

	// No lock is set so far, so the tap locks place 1 and the next roll is offered for place 2.
	await tap("attribute1/mark");
	await tap("roll/btnRefin");
	// Read before the replacement, which sets the offered value back to 0.
	const { first, offered } = ring.refined ?? {};
	expect(tab.need("nodeRefine/contentBox/attribute2/offer").active).toBe(true);
	await tap("choice/btnReplace");
	expect(ring.refined).toEqual({
		first,
		second: offered,
		offered: 0,
		locked: 1,
	});
	expect(app.role.equipment.equipList.get(ring.id)?.attrId2).toBe(offered);

	// On a new day all items are loaded anew.
	await game.skip(86_400_000);
	// The row must still be drawn from the item objects that the reload brought.
	expect(tab.need("nodeRefine/contentBox/attribute2").active).toBe(true);
});

test("a roll that stays unanswered isn't paid once more unasked", async () => {
	const ring = await own(game, 117, { level: 130 });
	const tab = await openTab(game, MOUDLE_TYPE.MODULE_EQUIP_REFINE, ring);
	const roll = tab.need("nodeRefine/contentBox/roll/btnRefin");
	const before = held(313);
	// The server takes the payment, but its answers don't reach the client.
	game.world.withhold(P.S_2_C_EQUIPMENT_EXTRA_ENCHANTING);
	game.world.withhold(P.S_2_C_EQUIPMENT_EXTRA_WASHING_ITEMS);
	await game.tap(roll);
	await game.pass(PATIENCE + 1000);
	const paid = before - held(313);
	// This tap only raises a question: the amount paid stays the same until the confirmation,
	// which then doubles it.
	await game.tap(roll);
	expect(paid).toBeGreaterThan(0);
	expect(before - held(313)).toBe(paid);
	await game.confirm();
	expect(before - held(313)).toBe(2 * paid);
	// The client missed the withheld answers; a full load makes its bag equal to the server's for
	// the comparison that follows.
	game.role.sendAll(loadOf(game.role));
	await game.pass(100);
});

test("whether refining takes materials that expire is left to the server", async () => {
	const ring = await own(game, 117, { level: 130 });
	// All the material gets an expiry on the server, and the load passes it on to the client.
	for (const item of items.of(game.role).list)
		if (item.kind === 313) item.expiresAt = clock.serverUTCTime + 86_400;
	game.role.sendAll(loadOf(game.role));
	const tab = await openTab(game, MOUDLE_TYPE.MODULE_EQUIP_REFINE, ring);
	await game.tap(tab.need("nodeRefine/contentBox/roll/btnRefin"));
	// Had the client left out expiring goods from its count, it would have refused the roll with
	// this text.
	expect(game.toasts).not.toContain(lang("equip.refine.9"));
});

test("flags are composed, sold, and claimed as far as there is room", async () => {
	const spare = () =>
		items
			.of(game.role)
			.list.filter(
				(item) => rowOf(item).type === ITEM_TYPE.ITEM_FLAG && !item.general,
			);
	const capacity = Formula.maxFlagNum();
	// Stops one short of the capacity, so the flag added next fills the bag.
	for (let count = spare().length; count < capacity - 1; count++)
		createItem(game.role, 401);
	// In floating point 0.07 * 100 and 0.29 * 100 both miss the whole number slightly, so the
	// texts +7% and +29% also check the rounding.
	const flagEffects = [0.07, 0.29].map((effect_value) => ({
		effect_type: 1,
		effect_value,
	}));
	await own(game, 415, { level: 2, flagEffects });
	const tab = await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_WAR_FLAG);
	const card = tab
		.need("nodeInfo/card")
		.all(RichText)
		.map(({ text }) => text)
		.join();
	expect(card).toMatch(/\+7%.*\+29%/);

	await game.tap(tab.need("nodeList/btnCompose"));
	const compose = game.view(V.EQUIP_FLAG_COMPOSE_VIEW).node;
	// Both flags find the bag full and have to wait to be claimed.
	for (let times = 0; times < 2; times++) {
		await game.tap(compose.need("bg/body/action/compose_btn"));
		await game.confirm();
	}
	await game.tap(compose.need("bg/btnClose"));
	await game.tap(tab.need("nodeList/btnOneKeyGet"));
	expect(game.toasts).toContain(lang("eq.utensils.notice4"));

	const { cloth } = app.role;
	await game.tap(tab.need("nodeList/btnSell"));
	await game.confirm();
	expect(app.role.cloth).toBe(cloth + 1200);
	await game.tap(tab.need("nodeList/btnOneKeyGet"));
	// The sale freed one place, so one of the two waiting flags moved in and the other still has
	// its expiry.
	expect(spare().filter(({ expiresAt }) => expiresAt)).toHaveLength(1);
	expect(tab.part("nodeList/lbVal1", Label).text).toBe(
		`${capacity}/${capacity}`,
	);
});

test("of the flags that found no room the one that is lost first is claimed first", async () => {
	const flag = { type: Kind.EQUIPMENT, id: 401, num: 1 };
	const waiting = () =>
		items.of(game.role).list.filter(({ expiresAt }) => expiresAt);
	// Flags are gained until one finds no room; the pause after it gives the next flag a later
	// expiry.
	while (!waiting().length) game.role.gain(flag);
	await game.pass(5000);
	game.role.gain(flag);
	await game.pass(700);
	const tab = await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_WAR_FLAG);
	// Skips the older flag; the newer one must be all that still waits after a single place became
	// free.
	const [, newest] = waiting();
	await game.tap(tab.need("nodeList/btnSell"));
	await game.confirm();
	await game.tap(tab.need("nodeList/btnOneKeyGet"));
	expect(waiting()).toEqual([newest]);
});

test("lookups of drop sources that overlap list each source once", async () => {
	const lookUp = () =>
		app.role.equipment.getEquipmentsTypeById(ITEM_TYPE.ITEM_WEAPON);
	// The second lookup starts before the first has its answer.
	const both = Promise.all([lookUp(), lookUp()]);
	await game.pass(1000);
	const [sources] = await both;
	const keys = sources.map(({ npcId, equipId }) => `${npcId} ${equipId}`);
	// An empty list would pass the comparison below without proving anything.
	expect(keys.length).toBeGreaterThan(0);
	// A Set drops repeated keys, so a source listed twice would make the two arrays differ.
	expect(keys).toEqual([...new Set(keys)]);
});

/*
 * Plays the equipment tab through a `TestGame` with a sandbox server, mostly by tapping nodes as a
 * player would. The tests cover dressing by key and by double tap, strengthening under delayed
 * answers, exchanges between generals and the flag filter. Each test assigns `game` first; the
 * helpers then read it together with `body`, which `open` sets.
 */
import { afterEach, expect, test } from "vitest";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { powerOf } from "#sandbox/server/features/generals/power";
import { items, wornBy } from "#sandbox/server/features/items";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { expectSameBags, openTab, own } from "../../../../tools/test/bag";
import { amend, textOf } from "../../../../tools/test/generals";
import { TestGame } from "../../../../tools/test/TestGame";
import { putOn } from "./dressing";
import { GeneralEquipDressItem } from "./GeneralEquipDressItem";
import { GeneralEquipItem } from "./GeneralEquipItem";

/** A general whom the role doesn't have. */
const STRANGER = 9999;

let game: TestGame;
let body: SceneNode;

// Runs after every test on the shared `game`, so a mismatch fails a test even if its own
// expectations hold.
afterEach(() => expectSameBags(game));

async function open(): Promise<void> {
	body = (await openTab(game, MOUDLE_TYPE.MOUDLE_GENERAL_EQUIPMENT)).need(
		"body",
	);
}

const dress = (path: string) => body.need(`nodeGeneralEquipInfo/${path}`);
/**
 * The list is looked up anew on each call, so no stale rows are kept between steps.
 */
const bag = () =>
	dress("nodeEquip").part("svlList", RecyclingList).of(GeneralEquipItem);
/**
 * The default is evaluated at each call and so follows the selection. The ids come from the
 * server's role, which shows that a request was really carried out.
 */
const worn = (general = app.role.general.selGeneralId) =>
	wornBy(game.role, general).map(({ id }) => id);

/**
 * The first tap isn't awaited, so that `pause` alone sets the time until the second.
 */
async function doubleTap(node: SceneNode, pause = 100): Promise<void> {
	game.screen.tap(node);
	await game.pass(pause);
	await game.tap(node);
}

test("one key puts on the best that the role may wear, and the power follows", async () => {
	game = await TestGame.enter({ level: 12 });
	// Two items of the same kind differ only in level, and the one with level 3 has to win.
	const best = await own(game, 21, { level: 3 });
	await own(game, 21, { level: 2 });
	await own(game, 31);
	await open();
	const before = powerOf(game.role);
	await game.tap(dress("nodeBase/btnEquip"));
	expect(worn()).toEqual([2, best.id]);
	// The key is tapped again at once and once more after 3 seconds, and a different text is
	// expected each time.
	await game.tap(dress("nodeBase/btnEquip"));
	expect(game.toasts).toContain(lang("general.equip.tip.6"));
	await game.pass(3000);
	await game.tap(dress("nodeBase/btnEquip"));
	expect(game.toasts).toContain(lang("general.equip.tip.5"));
	// The client's total must equal the one computed from the server's role, and must have grown
	// through the new items.
	expect(app.role.fightForce).toBe(powerOf(game.role));
	expect(app.role.fightForce).toBeGreaterThan(before);

	// The level changes while the tab is open, and the title has to follow without reopening it.
	await amend(game, app.role.general.selGeneralId, { level: 13 });
	expect(textOf(body, "nodeBody/layTitle/lbLv")).toBe("13级");
});

test("double taps put on and take off, a single tap compares, and another general's items stay out of the slots", async () => {
	game = await TestGame.enter({ level: 12 });
	const better = await own(game, 21, { level: 2 });
	await open();
	const slot = body.part("nodeBody/1", GeneralEquipDressItem);
	// A function, because the first row shows another item after each change of dress.
	const first = () => bag().rows.get(0)?.need("cell") as SceneNode;
	await doubleTap(first());
	expect(worn()).toEqual([better.id]);

	// The pause separates this tap from the pair before it, so that it counts as a single one.
	await game.pass(1000);
	await game.tap(first());
	const detail = game.view(V.GENERAL_EQUIP_DETAIL_VIEW).node;
	// The slot is filled, so the bag item stands in the right panel, and its button swaps the two
	// items.
	await game.tap(
		detail.need("bg/body/panels/nodeEquipDetailRight/buttons/btnEquip"),
	);
	expect(worn()).toEqual([1]);

	const other = app.role.general.allGenerals[1]?.id ?? 0;
	for (const item of app.role.equipment.getEquipsByType(1).values())
		putOn(item, other);
	// `putOn` returns before the server has answered. Afterwards the other general must wear the
	// better item while the slot still shows item 1.
	await game.pass(500);
	expect([worn(other), slot.itemData?.dbId]).toEqual([[better.id], 1]);

	// Taking off must show on both sides: the server lists nothing worn and the slot holds null.
	await doubleTap(slot.node.need("cell"));
	expect([worn(), slot.itemData]).toEqual([[], null]);
});

// With a delay of 200 ms, the second tap falls before the answer at 100 ms and after it at 250 ms.
// The last row keeps the answer away for 6 seconds.
test.each([
	[200, 100],
	[200, 250],
	[6000, 100],
])(
	"strengthens several items once, and closes on an answer after %i ms, when tapped again after %i",
	async (delay, pause) => {
		game = await TestGame.enter({ level: 30 });
		await open();
		await game.tap(dress("nodeBase/btnEquip"));
		await game.tap(dress("nodeBase/btnIntensify"));
		const view = game.view(V.GENERAL_EQUIPMENT_INTENSIFY_VIEW).node;
		// Two levels go to the first row and one to the second.
		for (const row of [0, 0, 1])
			await game.tap(view.need(`bg/sv/content/listItem${row}/addBtn`));
		// The delay is set only after the choice is made, so that it holds back the answers to the
		// purchase and not the steps before it.
		game.world.delay = delay;
		await doubleTap(view.need("bg/equipBtn"), pause);
		game.world.delay = 0;
		await game.pass(delay);
		expect(app.ui.getView(V.GENERAL_EQUIPMENT_INTENSIFY_VIEW)).toBeFalsy();
		// Both items started at level 1. If the second tap had bought again, the levels would be 5
		// and 3.
		expect(items.of(game.role).list.map(({ level }) => level)).toEqual([3, 2]);
		expect(game.toasts).toContain(lang("general.Reinforced.sucess"));
		// The second tap must not be answered as if nothing had been chosen.
		expect(game.toasts).not.toContain(lang("general.equip.tip.10"));
	},
);

test("the most levels of one item after another are never more than the silver pays", async () => {
	game = await TestGame.enter({ level: 30 });
	const type = Kind.COIN;
	// Pays away everything but 40 silver, so that the levels soon exceed the means.
	game.role.pay({ type, num: game.role.amount(type) - 40 });
	await open();
	await game.tap(dress("nodeBase/btnEquip"));
	await game.tap(dress("nodeBase/btnIntensify"));
	const { node } = game.view(V.GENERAL_EQUIPMENT_INTENSIFY_VIEW);
	// Row 1 takes its most first, and row 0 has to make do with the rest. The message about the
	// shortage shows that the first choice was counted.
	for (const row of [1, 0])
		await game.tap(node.need(`bg/sv/content/listItem${row}/maxBtn`));
	expect(game.toasts).toContain(lang("dialog.intensify.error2"));
	// What remains chosen must still be payable, so the purchase goes through.
	await game.tap(node.need("bg/equipBtn"));
	expect(game.toasts).toContain(lang("general.Reinforced.sucess"));
});

test("two generals exchange what they wear, their flags only on request; flags can be filtered", async () => {
	game = await TestGame.enter(ELDER);
	await open();
	const [left = 0, right = 0] = app.role.general.allGenerals.map(
		({ id }) => id,
	);
	const owners = () =>
		[ITEM_TYPE.ITEM_WEAPON, ITEM_TYPE.ITEM_FLAG].map(
			(type) => mine?.get(type)?.generalId,
		);
	// A copy keeps the original set of items although the cache regroups them after an exchange;
	// their `generalId` is then read from the same objects.
	const mine = new Map(app.role.equipment.getEquipsByGeneralID(left));
	await game.tap(dress("nodeBase/btnExchange"));
	const view = game.view(V.GENERAL_EXCHANGE_VIEW).node;
	await game.tap(view.need("bg/btnExchange"));
	// The toggle is off, so the weapon changes hands and the flag stays with the left general.
	expect(owners()).toEqual([right, left]);
	await game.tap(view.need("bg/togFlag"));
	await game.tap(view.need("bg/btnExchange"));
	// With the toggle on both items cross over: the weapon returns to the left and the flag goes
	// to the right.
	expect(owners()).toEqual([left, right]);
	await game.tap(view.need("bg/btnClose"));

	await game.tap(body.need("nodeBody/11/cell"));
	// A single tap on the slot also opens the detail window, which is closed before the filter is
	// used.
	await game.tapIn(V.GENERAL_EQUIP_DETAIL_VIEW, "bg/btnClose");
	await game.tap(dress("nodeEquip/btnFlagChoose"));
	const filter = game.view(V.GENERAL_FLAG_FILTER_UI).node.need("bg/body");
	// The third button is taken in both groups, so neither part of the filter is left at 0.
	for (const group of ["soldiers", "attributes"])
		await game.tap(
			filter.part(group, ToggleGroup).toggles[2]?.node as SceneNode,
		);
	await game.tap(filter.need("buttons/btnConfirm"));
	expect(bag().data.map(({ equip }) => equip.name)).toEqual(["骑军破阵旗"]);
});

test("applies each of two exchanges to its own generals, also when the second is refused", async () => {
	game = await TestGame.enter(ELDER);
	const [left = 0, right = 0, other = 0] = app.role.general.allGenerals.map(
		({ id }) => id,
	);
	const ask = (exchangeGeneralId1: number, exchangeGeneralId2: number) =>
		app.role.equipment.askExchange({
			exchangeGeneralId1,
			exchangeGeneralId2,
			exchangeFlag: 1,
		});
	// The delay lets the second request go out before the first is answered, so two exchanges are
	// pending together.
	game.world.delay = 1000;
	ask(left, right);
	// This one names a general whom the role lacks and is refused; it must not undo or alter the
	// first.
	ask(other, STRANGER);
	await game.pass(3000);
	expectSameBags(game);
});

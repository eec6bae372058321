/*
 * Plays the strengthening and stone tabs against a sandbox server whose clock and delays the tests
 * control. A test usually gives the role an item, opens a tab, taps or holds buttons and lets time
 * pass, then compares levels, goods and toasts. Many cases delay the answers on purpose, since
 * prices, repeats and messages have to hold while requests are still open. The game is entered
 * anew for each test, and the bags are compared after it.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { TabButton } from "#core/common/TabButton";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { BoundList } from "#engine/BoundList";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { levelCap } from "#modules/equipment/strengthening";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { CUT_OFF, UNCONFIRMED } from "#utils/refusal";
import {
	expectSameBags,
	expectSameGoods,
	openTab,
	own,
} from "../../../tools/test/bag";
import { TestGame } from "../../../tools/test/TestGame";
import { EquipHandleList } from "./EquipHandleList";
import { EquipmentDetail } from "./EquipmentDetail";
import { EquipmentItem } from "./EquipmentItem";

const SPEAR = 111;
const FLAG = 401;

let game: TestGame;

beforeEach(async () => {
	game = await TestGame.enter(ELDER);
});
// Also fails a test whose own expectations hold but which leaves the bags unequal.
afterEach(() => expectSameBags(game));

/**
 * Read from the sandbox's role, not from the client's app.role.
 */
const silver = () => game.role.amount(Kind.COIN);

/**
 * The button belongs to the panel for ordinary equipment, so the flag test looks up its own.
 */
async function strengthen(kind: number, level: number) {
	const item = await own(game, kind, { level });
	const tab = await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY, item);
	return { item, tab, button: tab.need("middle/equipment/btn_intensify") };
}

/** Goes to another tab of the window, and returns the window. */
async function turnTo(name: string): Promise<SceneNode> {
	const { node } = game.view(V.COMMON_VIEW);
	const tab = node
		.all(TabButton)
		.find((one) => one.node.part("text", Label).text === name);
	await game.tap(tab?.node ?? node);
	return node;
}

/**
 * The time between press and release drives the repeats, and the 2000 ms afterwards let the
 * answers come in.
 */
async function hold(button: SceneNode, ms: number): Promise<void> {
	game.screen.press(button);
	game.world.time.pass(ms);
	game.screen.release(button);
	await game.pass(2000);
}

test("a held button strengthens until it is released, and demoting returns the silver", async () => {
	const { item, tab, button } = await strengthen(SPEAR, 1);
	// Taken at level 1, so demoting back to 1 has to return exactly what the steps have cost.
	const before = silver();
	await hold(button, 900);
	// Holding for 900 ms makes five steps, from 1 to 6.
	expect(item.level).toBe(6);
	expect(tab.part("middle/equipment/level/next", Label).text).toBe("7");

	await game.tap(tab.need("middle/equipment/btn_one_key_down"));
	await game.tap(tab.need("middle/demote/choices/tg_one_key_down/toggle"));
	await game.tap(tab.need("middle/demote/buttons/btnConfirm"));
	await game.confirm();
	expect([item.level, silver()]).toEqual([1, before]);
});

test("a held button spends no jade unasked, however late the answers come", async () => {
	const { item, button } = await strengthen(SPEAR, 198);
	const jade = game.role.amount(Kind.ORANGE_JADE);
	// With answers 700 ms late, the panel must count its own open requests to notice that level
	// 200 is reached.
	game.world.delay = 700;
	await hold(button, 1500);
	// Two steps go through unasked, 198 to 200. The next one costs jade, so it waits for the
	// question.
	expect([item.level, game.role.amount(Kind.ORANGE_JADE)]).toEqual([200, jade]);
	await game.confirm();
	await game.pass(4000);
	// Only the confirmed step from 200 to 201 takes the 40 jade.
	expect([item.level, app.role.orangeJade]).toEqual([201, jade - 40]);
});

test("the list stays where the player has scrolled to while another item arrives", async () => {
	const { tab } = await strengthen(SPEAR, 1);
	const list = tab.all(BoundList)[0] as BoundList;
	const start = list.scrollY;
	// Scrolls to whichever end the list is not at, so that the position really changes.
	list.scrollToItem(start ? 0 : list.data.length - 1);
	const { scrollY } = list;
	await own(game, SPEAR, { level: 1 });
	await game.pass(200);
	// The first value proves that the list had moved, the second that the new item left it there.
	expect([scrollY === start, list.scrollY]).toEqual([false, scrollY]);
});

test("a window opened anew counts the step that isn't answered yet", async () => {
	const { item, button } = await strengthen(SPEAR, 199);
	const jade = game.role.amount(Kind.ORANGE_JADE);
	// Long enough for the answer to be still open when the window is closed and opened again.
	game.world.delay = 5000;
	await game.tap(button);
	game.view(V.COMMON_VIEW).disposeSelf();
	const tab = await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY, item);
	// Silver alone would be the price of the step before.
	expect(tab.need("middle/equipment/cost").nodes).toHaveLength(2);
	// The step from 199 to 200 is pending, so this tap is priced from 200 and raises the question.
	// It is never confirmed, so the level ends at 200 with the jade untouched.
	await game.tap(tab.need("middle/equipment/btn_intensify"));
	await game.pass(15_000);
	expect([item.level, game.role.amount(Kind.ORANGE_JADE)]).toEqual([200, jade]);
});

test("the details beside it tell the new level as soon as the step is answered", async () => {
	const { tab, button } = await strengthen(SPEAR, 5);
	game.world.delay = 3000;
	await game.tap(button);
	await game.pass(3000);
	const name = tab.part("equipment_detail/card/head/name", Label);
	// The item started at level 5, and the name in the details carries the level.
	expect(name.text).toBe("惊雷枪 Lv6");
});

test("each tap counts while the answers are late, and a broken connection is told once", async () => {
	await game.logInByPage();
	app.ui.hideAll();
	await game.pass(1000);
	const { item, button } = await strengthen(SPEAR, 5);
	game.world.delay = 3000;
	// The three taps take 750 ms, well below the delay of 3000, so none is answered when the
	// connection drops.
	for (let taps = 0; taps < 3; taps++) {
		game.screen.tap(button);
		await game.pass(250);
	}
	Connection.get().drop("test");
	game.world.delay = 0;
	await game.pass(3000);
	// Three open requests, but one message.
	expect(game.toasts).toEqual([CUT_OFF]);
	expect(game.role.amount(Kind.COIN)).toBe(app.role.money);
	// All three taps have counted: 5 + 3 = 8.
	expect(item.level).toBe(8);
});

test("one key strengthens up to the cap, and no further, whatever jade is left", async () => {
	// Three levels below the cap, so one key has exactly three to add.
	const { item, tab, button } = await strengthen(SPEAR, levelCap() - 3);
	await game.tap(tab.need("middle/equipment/btn_one_key"));
	await game.confirm();
	expect(item.level).toBe(levelCap());
	const jade = Kind.ORANGE_JADE;
	// Takes all jade away, so the tap shows that the cap is told before a lack of jade.
	game.role.pay({ type: jade, num: game.role.amount(jade) });
	await game.pass(100);
	await game.tap(button);
	expect(game.toasts).toContain(lang("dialog.intensify.error5"));
});

test("a locked item is not demoted until its lock has opened", async () => {
	const { item, tab } = await strengthen(SPEAR, 5);
	const turnLock = async () => {
		await game.tap(tab.need("equipment_detail/card/head/lock/btnLock"));
		const { node } = game.view(V.GENERAL_LOCK_VIEW);
		await game.tap(node.need("bg/body/buttons/btnConfirm"));
	};
	const demote = () => game.tap(tab.need("middle/demote/buttons/btnConfirm"));
	await turnLock();
	expect(tab.need("middle/showcase").search("lock")?.active).toBe(true);
	// The second turn only starts the opening, so the demotion that follows is still refused.
	await turnLock();
	await game.tap(tab.need("middle/equipment/btn_one_key_down"));
	await demote();
	expect(game.toasts).toContain(lang("eq.locking.error1"));
	// After 601 seconds the same demotion goes through, by one level from 5 to 4.
	await game.skip(601_000);
	await demote();
	expect(item.level).toBe(4);
});

test("a double tap raises a flag once, and a missing answer leaves the button usable", async () => {
	const { item, tab } = await strengthen(FLAG, 0);
	const button = tab.need("middle/flag/offer/btn_upgrade");
	// Keeps the role's real pay method, which is put back below.
	const refuse = game.role.pay;
	game.role.pay = () => false;
	const give = game.world.withhold(P.S_2_C_BATTLE_FLAG_UPGRADE);
	await game.tap(button);
	// Waits as long as a request is given to be answered, after which the button has to work
	// again.
	await game.pass(PATIENCE);
	give();
	game.role.pay = refuse;
	expect(item.level).toBe(0);

	const cloth = game.role.amount(Kind.CLOTH);
	// Two taps 100 ms apart must lead to a single upgrade, from 0 to 1 for 300 cloth.
	game.screen.tap(button);
	game.world.time.pass(100);
	await game.tap(button);
	await game.confirm();
	expect([item.level, app.role.cloth]).toEqual([1, cloth - 300]);
});

test("the warehouse's window can be left while it shows strengthening", async () => {
	await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_WAR_FLAG);
	const window = await turnTo("强化");
	expect(window.need("container/5").active).toBe(true);
	game.view(V.COMMON_VIEW).disposeSelf();
	// Looks the window up by the tab it was opened with, not by the one it was left on.
	expect(
		app.ui.getView(V.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_EQUIP_WAR_FLAG),
	).toBeFalsy();
});

test("a step that is answered in another tab shows in that tab's list, too", async () => {
	const { item, button } = await strengthen(SPEAR, 5);
	game.world.delay = 3000;
	await game.tap(button);
	// Leaves the tab before the delayed answer, so the list of the other tab has to take up the
	// change.
	const window = await turnTo("宝石");
	await game.pass(10_000);
	const row = window
		.need("container/100")
		.all(EquipmentItem)
		.find(
			({ itemData }) => itemData === app.role.equipment.equipList.get(item.id),
		);
	// The row is found by its item, and one of its labels must read +6.
	const texts = row?.node.all(Label).map(({ text }) => text);
	expect([item.level, texts]).toEqual([6, expect.arrayContaining(["+6"])]);
});

test("a flag whose step is answered in the tab of the flags shows it there", async () => {
	const flag = await own(game, FLAG, { level: 0 });
	await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_WAR_FLAG);
	// Set before turning, so that the strengthening tab works on this flag.
	EquipHandleList.selItemId = flag.id;
	const window = await turnTo("强化");
	game.world.delay = 3000;
	await game.tap(window.need("container/5/middle/flag/offer/btn_upgrade"));
	await turnTo("战旗");
	const levels = () =>
		window
			.need(`container/${MOUDLE_TYPE.MOUDLE_EQUIP_WAR_FLAG}/nodeList`)
			.all(EquipmentCell)
			.map(({ node }) => node.part("level", Label).text)
			.sort();
	const before = levels();
	await game.pass(10_000);
	expect(flag.level).toBe(1);
	// Exactly one flag goes from +0 to +1. Replacing the last +0 of the sorted labels keeps them
	// sorted, so both lists can be compared directly.
	expect(levels()).toEqual(before.with(before.lastIndexOf("+0"), "+1"));
});

test("at most two rates can be ticked", async () => {
	// The window doesn't offer this tab now.
	const tab = await game.open("prefabs/modules/intensify/intensify_rebuild_ui");
	const boxes = tab.need("equipment_detail").all(Toggle);
	// Taps all three boxes in turn, and the third has to stay off.
	for (const { node } of boxes) await game.tap(node);
	expect(boxes.map(({ isOn }) => isOn)).toEqual([true, true, false]);
	expect(tab.part("equipment_detail", EquipmentDetail).selectCount).toBe(2);
});

test("tells of a combined stone however late it comes, and takes no other stone for a refusal", async () => {
	const view = await game.open(V.STONE_SYNTHESIS_VIEW);
	const box = view.need("bg/body/stoneSynthesis");
	// The stone comes after one and a half times the patience, so silence is told first.
	game.world.deedDelay = 1.5 * PATIENCE;
	await game.tap(box.need("line1/btnHc"));
	await game.tap(box.need("hcBox/buttons/btnConfirm"));
	// Another stone brings new counts while the request is open. They don't raise the awaited
	// stone, so no toast may appear.
	game.role.gain({ type: Kind.ATTSTONE, id: 9, num: 1 });
	await game.pass(1000);
	expect(game.toasts).toEqual([]);
	await game.pass(PATIENCE);
	expect(game.toasts).toEqual([UNCONFIRMED]);
	await game.pass(0.5 * PATIENCE);
	// The stone in making outlives the message of silence, so its late arrival is still announced.
	expect(game.toasts).toEqual(["二级锐锋石*1"]);
});

test("combines as many stones as the chosen ones make", async () => {
	const owned = (id: number) => game.role.amount(Kind.ATTSTONE, id);
	const view = await game.open(V.STONE_SYNTHESIS_VIEW);
	const box = view.need("bg/body/stoneSynthesis");
	await game.tap(box.need("line1/btn_select"));
	// The second entry of the menu is the stone with id 2.
	await game.tap(box.need("selectMenu/entries").nodes[1] as SceneNode);
	await game.tap(box.need("line1/btnHc"));
	await game.tap(box.need("hcBox/max"));
	expect([owned(2), owned(3)]).toEqual([7, 0]);
	await game.tap(box.need("hcBox/buttons/btnConfirm"));
	// Three stones make one: from 7, two are made out of 6 and 1 is left.
	expect([owned(2), owned(3)]).toEqual([1, 2]);
	expect(game.toasts).toContain("三级锐锋石*2");
	expectSameGoods(game);
	// The new counts have redrawn the line with the first stone of its kind.
	expect(box.part("line1/stone/name", Label).text).toBe("一级锐锋石");
});

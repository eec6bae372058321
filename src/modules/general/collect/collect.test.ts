/*
 * Plays through the skin window against the sandbox server: wearing skins, turning pages and
 * receiving a new skin while the general's window is open. Each test enters its own game with the
 * same prepared role, then checks both what the window shows and what the server holds.
 */
import { expect, it } from "vitest";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { app } from "#framework/app";
import { GeneralInfoUI } from "#modules/general/info/GeneralInfoUI";
import { collectSkin } from "#sandbox/server/features/generalSkins";
import { powerOf } from "#sandbox/server/features/generals/power";
import { memberOf } from "#sandbox/server/features/generals/roster";
import { ELDER } from "#sandbox/server/readyRoles";
import { expectSamePower, textOf } from "../../../../tools/test/generals";
import { TestGame } from "../../../../tools/test/TestGame";

it("puts a collected skin on and the own one back; values and power follow", async () => {
	const game = await TestGame.enter(ELDER);
	const view = (await game.open(V.GENERAL_COLLECTION_VIEW, 2017)).need("bg");
	const power = powerOf(game.role);
	const use = (card: number) =>
		game.tap(needed(view.need("cards").nodes[card]).need("card/btnUse"));
	// Card 0 is the general's own skin and card 1 a collected one.
	await use(1);
	await expectSamePower(game);
	expect(textOf(view, "details/name")).toBe("关羽·单刀赴会");
	expect(powerOf(game.role)).toBeGreaterThan(power);
	await use(0);
	await expectSamePower(game);
	// The own skin is stored as 0, and the power must return to exactly its first value, so no
	// bonus may linger.
	expect([memberOf(game.role, 2017)?.skin, powerOf(game.role)]).toEqual([
		0,
		power,
	]);
	// The total must list effects even though the general wears his own skin again.
	await game.tap(view.need("btnAddition"));
	expect(
		game.view(V.GENERAL_COLLECTION_ADDITION_VIEW).node.need("bg/all/none")
			.active,
	).toBe(false);
});

it("turns to the second page and back, and keeps what is on show", async () => {
	const game = await TestGame.enter(ELDER);
	const view = (await game.open(V.GENERAL_COLLECTION_VIEW, 2017)).need("bg");
	const arrows = () =>
		["btnLeft", "btnRight"].map((name) => view.need(name).active);
	const names = () =>
		view
			.need("cards")
			.nodes.filter((card) => card.need("card").active)
			.map((card) => textOf(card, "card/name"));
	// Five skins make a first page of three and a second of two.
	expect([names().length, arrows()]).toEqual([3, [false, true]]);
	await game.tap(view.need("btnRight"));
	expect([names(), arrows()]).toEqual([
		["关羽·水淹七军", "关羽·夜读春秋"],
		[true, false],
	]);
	// The worn skin is not on this page, so the details keep the choice from the first.
	expect(textOf(view, "details/name")).toBe("关羽");
	await game.tap(view.need("btnLeft"));
	expect(names()[0]).toBe("关羽");
});

it("offers a skin that comes while its general's window is open", async () => {
	const game = await TestGame.enter(ELDER);
	const id = 2037;
	app.role.general.selGeneralId = id;
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL);
	const [info] = tab.all(GeneralInfoUI);
	const door = needed(info).node.need("headNode/offers/collectBtn");
	// The way into the collection is closed at first; the skin given on the server below must open
	// it.
	expect(door.active).toBe(false);
	collectSkin(game.role, 20002);
	await game.pass(1000);
	// The window that announces the new skin is put away before the tap.
	app.ui.hide(V.COLLECTED_GENERAL_EFFECT_VIEW);
	await game.tap(door);
	const card = needed(
		game.view(V.GENERAL_COLLECTION_VIEW).node.need("bg/cards").nodes[1],
	);
	await game.tap(card.need("card/btnUse"));
	expect(memberOf(game.role, id)?.skin).toBe(20002);
});

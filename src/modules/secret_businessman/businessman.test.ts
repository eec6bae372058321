/*
 * Tests the businessman's shop and exchanges against the sandbox server, from the taps to the
 * goods the role ends up with. Several tests close the window, hold an answer back or delay it,
 * because counts and notices must not depend on an open window or a prompt answer.
 */
import { expect, it } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { RowFrame } from "#core/look/RowFrame";
import { needed } from "#core/view/samples";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { TestGame } from "../../../tools/test/TestGame";
import { expectKnownWithoutWindow } from "../../../tools/test/withoutWindow";
import { goodsOfOffer } from "./TimeLimitItem";

/** Is exchanged for stones, and kept in stacks. */
const GEM_BOX = 341;

it("counts what was bought also when its window has closed", async () => {
	const game = await TestGame.enter({ level: 80 });
	const { offers } = app.staticData.timeLimitShop;
	const ident = offers[2]?.ident ?? 0;
	await expectKnownWithoutWindow(
		game,
		() => send(P.C_2_S_TIME_LIMIT_SHOP_BUY, { ident }),
		() => send(P.C_2_S_TIME_LIMIT_SHOP_INFO, {}),
	);
	// Only the third offer was bought, so the count must rise there and nowhere else.
	expect(offers.map(({ buyNum }) => buyNum).slice(0, 3)).toEqual([0, 0, 1]);
});

it("sells an offer up to its limit, and exchanges stones", async () => {
	const game = await TestGame.enter({ level: 80 });
	game.role.gain({ type: Kind.STONE, id: 62, num: 7 });
	game.role.gain({ type: Kind.EQUIPMENT, id: GEM_BOX, num: 40 });
	const body = (await game.open(V.SECRET_BUSINESSMAN_VIEW)).need("screen/body");
	const button = body.need("right/btn_exchange");
	await game.tap(body.need("left/offers/content/listItem2"));
	// The first row was chosen when the window opened; the tap must move the mark, not add a
	// second one.
	expect(
		[0, 2].map(
			(i) => body.part(`left/offers/content/listItem${i}`, RowFrame).isChosen,
		),
	).toEqual([false, true]);
	// Two purchases reach the limit of this offer, so the third tap only gives the reason.
	for (let times = 0; times < 2; times++) {
		await game.tap(button);
		await game.confirm();
	}
	await game.tap(button);
	expect(game.toasts).toContain("今日兑换次数已用完");
	expect([app.role.gold, app.role.militaryOrder]).toEqual([420, 120]);

	await game.tap(body.need("btn_group/tab2"));
	await game.tap(button);
	const dialog = game.view(V.EXCHANGE_VIEW).node.need("bg/body");
	await game.tap(dialog.need("number/btn_max"));
	// Of 7 stones at 3:1, two exchanges are the most: they use 6 and leave 1.
	expect(dialog.part("tip", Label).text).toBe("消耗6个星神石，兑换2个月神石");
	await game.tap(dialog.need("buttons/btnConfirm"));
	expect(game.toasts).toContain("月神石*2");
	expect(app.ui.getView(V.EXCHANGE_VIEW)).toBeFalsy();
	expect([62, 61].map((id) => game.role.amount(Kind.STONE, id))).toEqual([
		1, 2,
	]);
	const owned = (side: string) =>
		body.part(`left/exchanges/content/${side}/owned`, Label).text;
	// The list behind the dialog must follow the exchange too. The 40 boxes lie in stacks, and the
	// row shows their sum.
	expect(owned("listItem0/left")).toBe("拥有 *1");
	expect(owned("listItem2/right")).toBe("拥有 *40");
});

it("counts a purchase without an answer also when the window has opened on another tab", async () => {
	const game = await TestGame.enter({ level: 80 });
	// Opened on the stones, so the offers are reached by a tap on their tab.
	const view = await game.open(V.SECRET_BUSINESSMAN_VIEW, 2);
	const body = view.need("screen/body");
	await game.tap(body.need("btn_group/tab0"));
	game.world.withhold(P.S_2_C_TIME_LIMIT_SHOP_BUY);
	await game.tap(body.need("right/btn_exchange"));
	await game.confirm();
	await game.pass(PATIENCE);
	// The purchase answer never came, so this 1 stems from the counts asked for after the wait.
	expect(app.staticData.timeLimitShop.offers[0]?.buyNum).toBe(1);
});

it("tells what was bought also when its window has closed", async () => {
	const game = await TestGame.enter({ level: 80 });
	const view = await game.open(V.SECRET_BUSINESSMAN_VIEW);
	game.world.deedDelay = 1500;
	await game.tap(view.need("screen/body/right/btn_exchange"));
	await game.confirm();
	// Closed while the purchase is still under way; its notice must come regardless.
	app.ui.hideAll();
	await game.pass(1500);
	const [offer] = app.staticData.timeLimitShop.offers;
	const { name, num } = goodsOfOffer(needed(offer));
	expect(game.toasts).toContain(`${name}*${num}`);
});

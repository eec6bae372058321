/*
 * Tests the purchase of military orders in a whole game, above all when answers are late or when
 * orders arrive that nobody asked for. `game.role` is the server's role and `app.role` the
 * client's. `buyOrders` lets the server make a purchase by itself, whose messages the client must
 * count but not take for the answer to its own request.
 */
import { expect, test, vi } from "vitest";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { buyOrders, ORDERS_AT_ONCE } from "#sandbox/server/features/orders";
import { CommonLogic } from "#utils/CommonLogic";
import { MAY_BE_DONE } from "#utils/spend";
import { refuse } from "../../tools/test/refuse";
import { TestGame } from "../../tools/test/TestGame";

test("a double tap buys military orders once, and those that the server adds by itself count as bought", async () => {
	const game = await TestGame.enter({ level: 30 });
	const { role } = app;
	const before = role.militaryOrder;
	// Agreed to beforehand, so that no question comes between the two taps.
	role.tipSetting.setResult(ConsumeTipEnum.BUY_ARMY_TOKEN, true);
	// The second tap comes after 100 ms, while the answer to the first is still on its way.
	game.world.delay = 500;
	for (const _ of [1, 2]) {
		CommonLogic.instance.buyOrder();
		await game.pass(100);
	}
	await game.pass(2000);
	expect(role.militaryOrder).toBe(before + ORDERS_AT_ONCE);

	const bought = role.charInfo?.buy_military_times ?? 0;
	game.role.sendAll(buyOrders(game.role));
	await game.pass(2000);
	expect(role.charInfo?.buy_military_times).toBe(bought + 1);
});

test("a question about free orders doesn't buy dear ones", async () => {
	const game = await TestGame.enter({ level: 30 });
	const question = () => game.view(V.MESSAGE_BOX_VIEW).contentStr;
	CommonLogic.instance.buyOrder();
	await game.pass(1000);
	expect(question()).toContain("免费");

	// This uses up the free purchase while the question about it is still open.
	game.role.sendAll(buyOrders(game.role));
	await game.pass(1000);
	const { gold, militaryOrder } = app.role;
	// Agrees to the old question: no gold may go, and a new question with the price must follow.
	await game.confirm();
	// A question without a number gives NaN, which fails the next check.
	const price = Number(question().match(/\d+/)?.[0]);
	expect(price).toBeGreaterThan(0);
	expect(app.role.gold).toBe(gold);

	await game.confirm();
	expect(app.role.gold).toBe(gold - price);
	expect(app.role.militaryOrder).toBe(militaryOrder + ORDERS_AT_ONCE);
});

test("orders that the server adds by itself don't go on with a purchase that it has passed over", async () => {
	const game = await TestGame.enter({ level: 30 });
	const attack = vi.fn();
	const agree = refuse(game, P.C_2_S_BUY_MILITARY_ORDERS);
	app.role.militaryOrders.buy(attack);
	// Longer than the client waits, so the purchase has been given up when the orders arrive.
	await game.pass(PATIENCE + 1000);
	agree();
	game.role.sendAll(buyOrders(game.role));
	await game.pass(1000);
	expect(attack).not.toHaveBeenCalled();

	app.role.militaryOrders.buy(attack);
	await game.pass(1000);
	// Once, not twice: the new purchase goes on to the attack, and the one given up doesn't come
	// back with it.
	expect(attack).toHaveBeenCalledOnce();
});

test("orders for an attack aren't bought on top of those that the server still owes without a word about them", async () => {
	const game = await TestGame.enter({ level: 30 });
	const { gold } = app.role;
	// The server acts only after the client has stopped waiting, so the outcome of the first
	// purchase is open when the second is asked for.
	game.world.deedDelay = 1.5 * PATIENCE;
	CommonLogic.instance.buyOrder();
	await game.pass(1000);
	await game.confirm();
	await game.pass(PATIENCE);
	CommonLogic.instance.buyOrder(undefined, (price) => `进攻：${price}`);
	await game.pass(1000);
	const tips = "bg/body/layout/tips";
	const { node } = game.view(V.MESSAGE_BOX_VIEW);
	expect(node.part(tips, RichText).text).toContain(MAY_BE_DONE);
	await game.pass(PATIENCE);
	// By now the late purchase is through as well. It was a free one, and the second was never
	// confirmed, so no gold is gone.
	expect(app.role.gold).toBe(gold);
});

/*
 * Plays the shop in a test game with the sandbox's server, after two direct checks of the rules
 * for price and renewal. openShop gives each scenario a game with the shop's tab open, in which it
 * taps, confirms and lets time pass. Some scenarios delay or withhold the server's answers, to
 * check what the player is told and how often the client asks.
 */
import { expect, it, vi } from "vitest";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { BoundList } from "#engine/BoundList";
import { clock } from "#engine/clock";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { discountedPrice, secondsToRenewal } from "#rules/storeRules";
import { shop } from "#sandbox/server/features/store/shop";
import { VETERAN } from "#sandbox/server/readyRoles";
import { expectSameBags, openTab } from "../../../../tools/test/bag";
import { TestGame } from "../../../../tools/test/TestGame";
import type { ShopEntry } from "./ShopEntry";

/**
 * Hands out the list and not its data, as a scenario reads shelf.data again after the offer has
 * changed.
 */
async function openShop() {
	const game = await TestGame.enter(VETERAN);
	const tab = await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_SHOPPING_MALL);
	return { game, tab, shelf: tab.part("left/container", BoundList<ShopEntry>) };
}

// In binary fractions 1 - 0.8 is a little less than 0.2, so a price that is simply cut to a whole
// number would be 199.
it("cuts a discounted price without the error of binary fractions", () => {
	expect(discountedPrice(1000, 0.8)).toBe(200);
});

// One second before 12:30:30 the wait is 1. At that very moment the following renewal counts, not
// 0: 23,400 seconds are 6 h 30 min and lead to 19:00:30. From 23:00:00, 37,830 seconds lead across
// midnight to 9:30:30.
it.each([
	[12, 30, 29, 1],
	[12, 30, 30, 23_400],
	[23, 0, 0, 37_830],
])(
	"at %i:%i:%i the next offer is %i seconds away",
	(hour, minute, second, left) => {
		expect(secondsToRenewal(new Date(2026, 0, 5, hour, minute, second))).toBe(
			left,
		);
	},
);

it("sells the discounted entry once, for the price and amount that it shows", async () => {
	const { game, tab, shelf } = await openShop();
	// Only the entry under the offer's discount gets a badge, so this finds it without knowing its
	// id.
	const index = shelf.data.findIndex(({ badge }) => badge !== undefined);
	const { currency, price, fullPrice, goods } = shelf.data[index] as ShopEntry;
	const amounts = () =>
		[
			game.role.amount(currency),
			game.role.amount(goods.type, goods.ident),
		] as const;
	const [money, owned] = amounts();
	await game.tap(shelf.node.need(`content/listItem${index}`));
	await game.tap(tab.need("right/buttons/buy"));
	await game.confirm();
	// A second try on the same entry. If it went through, the amounts below would be off by
	// another price and another lot of goods.
	await game.tap(tab.need("right/buttons/buy"));
	expect(price).toBeLessThan(fullPrice);
	expect(amounts()).toEqual([money - price, owned + goods.num]);
	expect(game.toasts).toContain("该商品已售罄");
	expectSameBags(game);
});

it("tells the player what he has bought also when he has left the shop, or entered it anew", async () => {
	const { game, shelf } = await openShop();
	const index = shelf.data.findIndex(({ badge }) => badge !== undefined);
	const { goods } = shelf.data[index] as ShopEntry;
	await game.tap(shelf.node.need(`content/listItem${index}`));
	// Long enough for the shop to be left and entered again before the answer arrives.
	game.world.deedDelay = 1500;
	await game.tap(game.view(V.COMMON_VIEW).node.search("buy") as SceneNode);
	await game.confirm();
	app.ui.hideAll();
	// The shop entered anew gets no offer and knows no entries, so the toast can take its goods
	// only from those remembered when ordering.
	game.world.withhold(P.S_2_C_SHOP_ITEM_INFO);
	await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_SHOPPING_MALL);
	await game.pass(1000);
	expect(game.toasts.join()).toContain(`${goods.name}*${goods.num}`);
});

it("tells of a purchase also when another one was made before its late answer", async () => {
	const { game, tab, shelf } = await openShop();
	const told = vi.spyOn(app.ui, "showHyperText");
	// Each answer takes twice PATIENCE, but only one PATIENCE is waited after an order, so the
	// second purchase is sent before the first is answered.
	game.world.deedDelay = 2 * PATIENCE;
	for (const index of [0, 1]) {
		await game.tap(shelf.node.need(`content/listItem${index}`));
		await game.tap(tab.need("right/buttons/buy"));
		await game.confirm();
		await game.pass(PATIENCE);
	}
	await game.pass(2 * PATIENCE);
	// Both must be told, each with its own goods, which would fail if just the last order were
	// remembered.
	for (const { goods } of shelf.data.slice(0, 2))
		expect(told.mock.calls.join()).toContain(`${goods.name}*${goods.num}`);
});

it("renews the offer for a rising price, and for nothing when its time has come", async () => {
	const { game, tab, shelf } = await openShop();
	// In some time zones the next one is due at once.
	await game.skip(60_000);
	const offered = () => shelf.data.map(({ id }) => id);
	const gold = game.role.amount(Kind.GOLD);
	// These are the sums paid so far, not the single prices: the first renewal costs 10 and the
	// second 20, which makes 30.
	for (const paid of [10, 30]) {
		await game.tap(tab.need("right/buttons/refresh"));
		await game.confirm();
		expect(game.role.amount(Kind.GOLD)).toBe(gold - paid);
	}
	const before = offered();
	await game.skip(secondsToRenewal() * 1000);
	await game.pass(2000);
	expect(offered()).not.toEqual(before);
	// The ids on the shelf must be those that the server holds for the role, in the same order.
	expect(offered()).toEqual(shop.of(game.role).offered);
});

it("asks once for an offer that is due, though none comes", async () => {
	const { game } = await openShop();
	await game.skip(60_000);
	// Withheld only now, as the first offer is needed to start the countdown. With no further
	// offer the countdown is not set again.
	game.world.withhold(P.S_2_C_SHOP_ITEM_INFO);
	// Watched from here on, so the request made when the shop was opened does not count.
	const sending = vi.spyOn(Connection.get(), "send");
	await game.skip(secondsToRenewal() * 1000);
	await game.pass(3 * PATIENCE);
	const asked = sending.mock.calls.filter(
		([id]) => id === P.C_2_S_SHOP_ITEM_INFO,
	);
	expect(asked).toHaveLength(1);
});

it("asks for the first price of the day when midnight has passed", async () => {
	const { game, tab } = await openShop();
	// Opens the question for a refresh and returns its text. The price is part of it, so another
	// text stands for another price.
	const question = async () => {
		await game.tap(tab.need("right/buttons/refresh"));
		return game.view(V.MESSAGE_BOX_VIEW).node.all(RichText)[0]?.text;
	};
	const first = await question();
	await game.confirm();
	expect(await question()).not.toBe(first);
	await game.cancel();
	// Hour 24 is 0:00 of the next day, and setHours returns that moment in milliseconds.
	const midnight = new Date(clock.serverDate).setHours(24, 0, 0, 0);
	await game.skip(midnight - clock.serverDate.getTime());
	// The count of paid refreshes has started again, so the text is that of the first question.
	expect(await question()).toBe(first);
});

/*
 * Tests the gifts that come with recharging in a sandboxed game: the two for first recharges, and
 * those offered by level or by rule. `pay` lets the sandbox server deliver gold, and a gift if an
 * id is given, then passes 700 ms for the client to catch up. It works on the shared `game`, so a
 * test has to enter its game before paying.
 */
import { expect, it } from "vitest";
import { PUSH_GIFT_TYPE } from "#core/enum/ActivityEnum";
import {
	RechargeGiftEnum as Gift,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { activityButtons } from "#modules/menu/activityButtons";
import { PushGiftInfoUI } from "#modules/push_gift/PushGiftInfoUI";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { deliver } from "#sandbox/server/features/payments";
import { TestGame } from "../../../tools/test/TestGame";

const HOUR = 3_600_000;

let game: TestGame;

async function pay(gold: number, gift?: number): Promise<void> {
	deliver(game.role, { gold, gift });
	await game.pass(700);
}

// Both rows pay 600 gold in total. Paid at once, the second gift is due as soon as the first is
// drawn, hence the other state in between.
it.each([
	["one after the other", 60, 540, Gift.FIRST_GIFT_REWARD],
	["at once", 600, 0, Gift.SUPER_GIFT],
])(
	"gives each recharge gift once when their tiers are passed %s",
	async (_, first, second, between) => {
		game = await TestGame.enter({ level: 20 });
		const view = await game.open(V.RECHARGE_GIFT_VIEW);
		const claim = () => game.tap(view.need("bg/reward_btn"));
		const marks = () =>
			[0, 1].map((i) => view.need(`bg/tier${i}/finish_icon`).active);
		const silver = game.role.amount(Kind.COIN);
		// Claimed before anything is paid: this must give nothing, or the silver would not add up
		// at the end.
		await claim();
		await pay(first);
		await claim();
		expect(game.toasts.join()).toContain("银币*50000");
		expect([app.role.activity.firstPayReward, ...marks()]).toEqual([
			between,
			true,
			false,
		]);
		if (second) await pay(second);
		await claim();
		// One claim more than there are gifts. The sum must stay at 350,000: the 50,000 of the
		// first toast and 300,000 from the second gift.
		await claim();
		expect(marks()).toEqual([true, true]);
		expect(game.role.amount(Kind.COIN) - silver).toBe(350_000);
		expect(activityButtons.btnRechargeGift.shows?.()).toBe(false);
	},
);

it("pages through level gifts; a bought one shows its goods and is gone, an old one expires", async () => {
	game = await TestGame.enter({ level: 30 });
	const view = await game.open(V.PUSH_GIFT_VIEW);
	await game.tap(view.need("bg/btnRight"));
	expect(view.part("bg/page", Label).text).toBe("2 / 2");
	await pay(180, 10020);
	expect(app.ui.getView(V.COMMON_REWARD_UI)).toBeDefined();
	expect(app.role.payAllGold).toBe(180);
	const panels = view.all(PushGiftInfoUI);
	// Of the two pages the bought gift's is gone, which leaves one panel.
	expect(panels.map(({ giftData }) => giftData?.giftId)).toEqual([10007]);

	const button = panels[0]?.node.part("btnBuy", PushButton);
	expect([button?.text, button?.node.opacity]).toEqual(["￥6", 255]);
	// The clock jumps a whole day, and the 20 ms after it let the button notice that its offer has
	// run out.
	game.world.time.skip(24 * HOUR);
	game.world.time.pass(20);
	expect([button?.text, button?.isReady]).toEqual(["已过期", false]);
	send(P.C_2_S_ACTIVITY_PUSH_GIFT_INFO, {});
	await game.pass(100);
	expect(game.toasts).toContain("该礼包的优惠已结束");
	expect(app.ui.getView(V.PUSH_GIFT_VIEW)).toBeUndefined();
});

it("offers a rule gift by its name when the orders run out", async () => {
	game = await TestGame.enter({ level: 30 });
	// Pays exactly the orders that the role owns, which leaves 0 and brings up the offer.
	game.role.pay({ type: Kind.ORDERS, num: game.role.amount(Kind.ORDERS) });
	await game.skip(5000);
	// Who comes back to the city from his fights sees it.
	app.ui.hide(V.MENU_VIEW);
	await game.open(V.MENU_VIEW);
	const view = await game.open(V.SUPREMACY_PUSH_GIFT_VIEW);
	expect(view.all(PushGiftInfoUI)[0]?.node.part("name", Label).text).toBe(
		"军令告急",
	);
	await pay(60, 10019);
	// After the purchase the list for this type is empty but still there, and the view has closed
	// itself.
	expect(app.role.activity.curPushGiftMap.get(PUSH_GIFT_TYPE.RULE)).toEqual([]);
	expect(app.ui.getView(V.SUPREMACY_PUSH_GIFT_VIEW)).toBeUndefined();
});

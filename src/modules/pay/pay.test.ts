/*
 * Plays the VIP page, and windows that depend on the VIP level, in a whole test game: the role is
 * credited, nodes are tapped, and labels, toasts and role data are compared. Every test enters a
 * game of its own, and the shared variable holds the latest one.
 */
import { expect, test } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { credit } from "#sandbox/server/features/character";
import { lang } from "#static_data/lang";
import { TestGame } from "../../../tools/test/TestGame";

let game: TestGame;

test("the VIP page sells each level's gift once, to those who have reached the level", async () => {
	game = await TestGame.enter({ level: 30 });
	credit(game.role, 1000);
	const page = await game.open(V.PAY_VIEW);
	const body = page.need("screen/body");
	const gift = body.need("gift");
	const sum = () => body.part("header/bar/lab_pay_info", Label).text;
	const level = app.role.vipLevel;
	// The credit of 1000 has lifted the role to level 3, whose page is the one shown first.
	expect([level, sum()]).toEqual([3, "1000/2000"]);

	const gold = app.role.gold;
	await game.tap(gift.need("buy_node/btnBuy"));
	await game.confirm();
	const price = Number(app.staticData.vipShopGift.findItem(level)?.nowCost);
	expect(app.role.gold).toBe(gold - price);
	// The gift is a piece of equipment numbered by its level, here 703.
	expect(game.role.amount(Kind.EQUIPMENT, 700 + level)).toBe(1);
	expect(gift.need("buyed").active).toBe(true);

	await game.tap(body.need("rights/btnNext"));
	// This is the page of level 4, which is not reached: its gift is unsold, yet tapping must not
	// even open the confirmation.
	expect(gift.need("buyed").active).toBe(false);
	await game.tap(gift.need("buy_node/btnBuy"));
	expect(app.ui.getView(V.MESSAGE_BOX_VIEW)).toBeUndefined();

	// Four taps lead from page 4 back to page 0, which has no gift.
	for (let i = 0; i <= level; i++)
		await game.tap(body.need("rights/btnPrevious"));
	expect(gift.active).toBe(false);
	await game.tap(body.need("header/btnEye"));
	expect([sum(), body.part("header/way", RichText).text]).toEqual([
		"*".repeat(21),
		"*".repeat(38),
	]);
});

test("windows that stay open offer what a new VIP level has opened", async () => {
	game = await TestGame.enter({ level: 120 });
	const [general] = app.role.general.allGenerals;
	if (!general) throw new Error("The role has no general.");
	// All four windows open before the credit, so they can only pass by updating themselves.
	const soldiers = await game.open(V.GENERAL_SOLDIER_RESET_VIEW, general);
	const tavern = await game.open(V.TAVERN_VIEW);
	const login = await game.open(V.LOGIN_REWARD_VIEW);
	const hud = await game.open(V.MENU_VIEW);
	const offers = () => [
		soldiers.need("bg/leftNode/lockTc").active,
		tavern.part("screen/body/btnOneKeyDrink", PushButton).isReady,
		login.part("bg/body/layout/reward3/btnGet", PushButton).isReady,
		hud.search("btnVipReward")?.active,
	];
	expect(offers()).toEqual([false, false, false, false]);
	credit(game.role, 50_000);
	await game.pass(500);
	expect(offers()).toEqual([true, true, true, true]);
});

test("a gift that arrives late is named, not the one whose page is open by then", async () => {
	game = await TestGame.enter({ level: 30 });
	credit(game.role, 1000);
	const page = await game.open(V.PAY_VIEW);
	const body = page.need("screen/body");
	const buy = async () => {
		await game.tap(body.need("gift/buy_node/btnBuy"));
		await game.confirm();
	};
	await buy();
	const first = game.toasts.at(-1);
	await game.tap(body.need("rights/btnPrevious"));
	// The delay starts after the first purchase, so only the second answer comes late.
	game.world.deedDelay = 1000;
	await buy();
	await game.tap(body.need("rights/btnNext"));
	await game.pass(1500);
	// By now the first gift's page is open again; the new toast must still differ from that
	// gift's.
	expect(game.toasts.at(-1)).toContain(lang("vippay.text02"));
	expect(game.toasts.at(-1)).not.toBe(first);
});

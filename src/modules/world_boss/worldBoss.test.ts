/*
 * Plays the boss views against the sandbox server and compares what they show with what that
 * server has stored. Each test enters a game of its own and opens the main view; most then tap
 * buttons as a player would and read labels, toasts or the server's state.
 */
import { expect, it, vi } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { BOSS_ATTACK_PRICES, damageGoal } from "#rules/worldBossRules";
import { dailyRecord } from "#sandbox/server/features/daily/record";
import { worldBoss } from "#sandbox/server/features/worldBoss";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { textOf } from "../../../tools/test/generals";
import { TestGame } from "../../../tools/test/TestGame";
import { damageText } from "./WorldBossRankInfoView";

it("counts attacks, purchases and the sweep as the server does, and pays a reward once", async () => {
	const game = await TestGame.enter(ELDER);
	const view = await game.open(V.WORLD_BOSS_VIEW, 5, 1);
	const state = worldBoss.of(game.role);
	const left = () => view.part("body/bottom_right/time_lb", Label).text;
	const gold = app.role.gold;

	// No damage has been done yet, so this sweep is refused and the real one further down is still
	// to be had.
	await game.tap(view.need("body/bottom_right/btn_mop_up"));
	expect(game.toasts).toContain(lang("world.boss.battle.text61"));
	for (const _ of BOSS_ATTACK_PRICES) {
		await game.tap(view.need("body/bottom_right/btn_add"));
		await game.confirm();
	}
	await game.tap(view.need("body/bottom_right/btn_add"));
	expect(game.toasts).toContain(lang("world.boss.tip.4"));
	// Two purchases of 5 attacks each on top of the first 5 make 15, and their prices add up to 70
	// gold.
	expect([left(), gold - app.role.gold]).toEqual(["15", 70]);

	// The replay is kept from running; only the call to it counts.
	const replay = vi.spyOn(app.role.battle, "showBattle").mockReturnValue();
	await game.tap(view.need("body/bottom_right/btn_fight"));
	expect(replay).toHaveBeenCalledOnce();
	expect(left()).toBe("14");
	await game.tap(view.need("body/bottom_right/btn_mop_up"));
	expect(left()).toBe("14");
	expect(view.part("body/rank/own", Label).text).toMatch(/排名：\d/);

	const coin = game.role.amount(Kind.COIN);
	await game.tap(view.need("body/menu/btn_reward"));
	await game.tapIn(
		V.WORLD_BOSS_OFFER_REWARD_VIEW,
		"bg/body/list/content/listItem0/btn_take",
	);
	// Asks again past the window's button, so that the server itself must refuse the second
	// payment.
	send(P.C_2_S_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD, { ident: 1 });
	await game.pass(500);
	expect(state.drawn).toEqual([1]);
	expect(game.role.amount(Kind.COIN) - coin).toBe(50_000);
});

it("strikes the boss in a sweep also behind the day's last attack", async () => {
	const game = await TestGame.enter(ELDER);
	const state = worldBoss.of(game.role);
	// A sweep needs earlier damage, so 1 is set, and any more than that proves the strike.
	Object.assign(state, { left: 0, hurt: 1 });
	const view = await game.open(V.WORLD_BOSS_VIEW, 0, 1);
	await game.tap(view.need("body/bottom_right/btn_mop_up"));
	expect(state.hurt).toBeGreaterThan(1);
	expect(state.left).toBe(0);
});

it("counts bought attacks once, also where the server tells the day's counts before its answer", async () => {
	const game = await TestGame.enter(ELDER);
	const view = await game.open(V.WORLD_BOSS_VIEW, 5, 1);
	const state = worldBoss.of(game.role);
	game.world.deedDelay = 1000;
	await game.tap(view.need("body/bottom_right/btn_add"));
	await game.confirm();
	// The record is made while the count stands at 10, as if the purchase were already entered;
	// the count then goes back to 5 for the delayed purchase itself.
	state.left = 10;
	game.role.sendAll([dailyRecord(game.role)]);
	state.left = 5;
	await game.pass(100);
	// No later daily record may put the label right by chance.
	game.world.withhold(P.S_2_C_SHOW_DAILY_INFO);
	await game.pass(1000);
	// Had the early record been counted too, 10 and 5 would show 15.
	expect(textOf(view, "body/bottom_right/time_lb")).toBe("10");
});

it("tells whoever hasn't the gold for more attacks, and asks the server for none", async () => {
	const game = await TestGame.enter(ELDER);
	game.role.pay({ type: Kind.GOLD, num: game.role.amount(Kind.GOLD) });
	// With 0 attacks left the fight button leads to the purchase.
	const view = await game.open(V.WORLD_BOSS_VIEW, 0, 1);
	expect(app.role.gold).toBe(0);
	const sent = vi.spyOn(Connection.get(), "send");
	await game.tap(view.need("body/bottom_right/btn_fight"));
	await game.confirm();
	expect(game.toasts).toEqual([lang("dialog.ancientCity.text67")]);
	expect(sent).not.toHaveBeenCalledWith(
		P.C_2_S_CROSS_SERVER_WORLD_BOSS_BUY_TIMES,
		{},
	);
});

it("measures rewards by the boss of the new day", async () => {
	const game = await TestGame.enter(ELDER);
	await game.open(V.WORLD_BOSS_VIEW, 5, 1);
	const [row] = app.staticData.worldBossAchieveReward.achieveRewards;
	const weak = 1;
	const view = await game.open(V.WORLD_BOSS_OFFER_REWARD_VIEW, 0, weak, []);
	// A whole day in milliseconds, after which the server is expected to tell of a boss of level
	// 3.
	await game.skip(86_400_000);
	expect(textOf(view, "bg/body/list/content/listItem0/title")).toContain(
		damageText(damageGoal(needed(row), 3)),
	);
});

it("saves the line-up on a server that says nothing to it", async () => {
	const game = await TestGame.enter(ELDER);
	const view = await game.open(V.WORLD_BOSS_VIEW, 5, 1);
	game.world.withhold(P.S_2_C_CROSS_SERVER_WORLD_BOSS_SAVE);
	await game.tap(view.need("body/menu/btn_save"));
	expect(game.toasts).toEqual([lang("dialog.competition.text69")]);
	expect(worldBoss.of(game.role).saved).not.toBeNull();
	// Long enough for a missing answer to be noticed; no toast may come of it.
	await game.pass(2 * PATIENCE);
	expect(game.toasts).toEqual([]);
});

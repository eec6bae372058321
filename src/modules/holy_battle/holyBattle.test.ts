/*
 * Plays the guard battle through a test game, from taps on the map to the reward, with the clock
 * moved on to see which guards return. The second test sends the attack itself and watches the red
 * point of the reward button.
 */
import { expect, it, vi } from "vitest";
import { EHolyBattleDayWeek } from "#core/enum/HolyBattleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { endOfWeek } from "#rules/tournamentRules";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { TestGame } from "../../../tools/test/TestGame";

const DAY = 24 * 3600 * 1000;
/**
 * The day of the week counts from Sunday as 0. On a Sunday the test first moves on to Monday, or
 * the next day would already open a new week and bring guard 7 back too early.
 */
const SUNDAY = 0;

it("beats guards, pays a task once, and has the day's guards back the next day, and the week's on Monday", async () => {
	const game = await TestGame.enter(ELDER);
	vi.spyOn(app.role.battle, "showBattle").mockReturnValue();
	// Both days lie in one week.
	if (clock.date.getDay() === SUNDAY) await game.skip(DAY);
	const view = await game.open(V.HOLY_BATTLE_VIEW);
	// Guard 1 returns daily and guard 7 weekly, so the pair reads [1, 0] on the next day and [1,
	// 1] in the next week.
	const alive = () =>
		[1, 7].map((ident) => app.role.holyBattle.guardAt({ ident })?.alive);
	// He can be tapped himself, or his name.
	for (const [tab, part] of ["nodeEnemy1", "nodeEnemy7/plate"].entries()) {
		// The map turns to the first guard of a kind.
		await game.tap(view.need(`body/spLeftPanel/btn_group/tab${tab}`));
		await game.tap(view.need("body/spLeftPanel/list/content/listItem0"));
		await game.pass(500);
		await game.tap(view.need(`map/content/${part}`));
		await game.tapIn(V.HOLY_BATTLE_ENEMY_INFO_VIEW, "bg/body/foe/btn_attack");
	}
	expect(alive()).toEqual([0, 0]);
	await game.tap(view.need("map/content/nodeEnemy7"));
	expect(game.toasts).toContain(lang("holybattle.lbl.text16"));

	const coin = game.role.amount(Kind.COIN);
	await game.tap(view.need("body/menu/btnReward"));
	await game.tapIn(
		V.HOLY_BATTLE_TASK_VIEW,
		"bg/body/list/content/listItem0/btn_take",
	);
	// The same task is claimed again, past the button. The gain of exactly 50,000 below shows that
	// the second claim pays nothing.
	send(P.C_2_S_HOLY_BATTLE_GET_REWARD, { rewardType: 0, ident: 1 });
	await game.pass(500);
	expect(game.role.amount(Kind.COIN) - coin).toBe(50_000);
	expect(view.need("body/menu/btnReward/red_point").active).toBe(false);

	await game.skip(DAY);
	await game.pass(500);
	expect(alive()).toEqual([1, 0]);

	// The skip is what remains of the week at this moment, as the clock has already moved on by a
	// day or more.
	await game.skip(endOfWeek(clock.date) - clock.date.getTime());
	await game.pass(500);
	expect(alive()).toEqual([1, 1]);
});

it("shows at once what a fallen guard brings", async () => {
	const game = await TestGame.enter(ELDER);
	game.world.game.isQuiet = true;
	vi.spyOn(app.role.battle, "showBattle").mockReturnValue();
	const view = await game.open(V.HOLY_BATTLE_VIEW);
	const reward = view.need("body/menu/btnReward/red_point");
	expect(reward.active).toBe(false);
	send(P.C_2_S_HOLY_BATTLE_ATTACK_GUARD, {
		dayWeek: EHolyBattleDayWeek.DAY,
		index: 0,
		isDouble: 0,
	});
	await game.pass(500);
	expect(reward.active).toBe(true);

	// A server may tell the tasks only once.
	game.world.withhold(P.S_2_C_HOLY_BATTLE_TASK_INFO);
	// With the task info withheld, the reopened view can light the red point only from what the
	// client has kept since the attack.
	app.ui.hide(V.HOLY_BATTLE_VIEW);
	const again = await game.open(V.HOLY_BATTLE_VIEW);
	expect(again.need("body/menu/btnReward/red_point").active).toBe(true);
});

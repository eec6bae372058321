/*
 * Plays the tower through taps on the real views and compares what they show with the state that
 * the sandbox server keeps. A test usually enters as a role, sets how many floors it has passed,
 * opens the tab and climbs, then lets game time pass until fights and answers are through. Two
 * sides are read on purpose: `game.role`, `tower.of` and `souls.of` are the server's, `app.role`
 * is the client's. Late answers are made with the delays of `game.world`, which are set just
 * before the step they should affect.
 */
import { expect, it, vi } from "vitest";
import { GoodsItem } from "#core/common/GoodsItem";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { listen } from "#core/view/subscriptions";
import { DataScrollList } from "#engine/DataScrollList";
import { EditBox } from "#engine/EditBox";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { SOUL_NAMES } from "#rules/soulRules";
import { cardsFor } from "#rules/towerRules";
import { knowsGeneral } from "#sandbox/server/features/generals/changes";
import { powerOf } from "#sandbox/server/features/generals/power";
import { souls } from "#sandbox/server/features/tower/souls";
import { tower } from "#sandbox/server/features/tower/tower";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { sum } from "#utils/sum";
import { isOpen } from "#utils/ui";
import { TestGame } from "../../../tools/test/TestGame";
import { TowerFinishedFailView } from "./TowerFinishedFailView";

/**
 * In milliseconds, like every span given to `pass` and `skip` here; it covers a fight together
 * with its answer.
 */
const FIGHT = 3000;
const DAY = 86_400_000;

/**
 * Without `passed` the role keeps the progress it came with. 0 is a real setting, a role at the
 * foot of the tower, hence the comparison with undefined.
 */
async function enter(
	who: Parameters<typeof TestGame.enter>[0],
	passed?: number,
) {
	const game = await TestGame.enter(who);
	if (passed !== undefined) tower.of(game.role).passed = passed;
	return game;
}

/**
 * Returns the tab as well as the floor, because the tab's label is what tells the next floor once
 * the fight view is gone.
 */
async function climb(game: TestGame) {
	const tab = await game.openTab(18);
	await game.tap(tab.need("body/enter_tower"));
	await game.pass(FIGHT);
	return { tab, floor: game.view(V.TOWER_FIGHT_VIEW).node };
}

/**
 * Looks every 500 ms and gives up after 100 looks, which is 50 seconds of game time. The extra 500
 * ms let a view that has just appeared settle before it is tapped.
 */
async function waitFor(game: TestGame, view: string) {
	for (let i = 0; i < 100 && !app.ui.getView(view); i++) await game.pass(500);
	await game.pass(500);
	return game.view<string>(view).node;
}

it("leaves the price of an inspiration to the server, but for a purse without gold", async () => {
	const game = await enter(ELDER, 0);
	const { floor } = await climb(game);
	const button = floor.need("body/report_bg/gold_praise");
	// Paying all but one leaves exactly 1 of each kind: a purse of 500 pays 499. That is too
	// little for an inspiration, yet not empty.
	for (const kind of [Kind.GOLD, Kind.MILITARY])
		game.role.pay({ type: kind, num: game.role.amount(kind) - 1 });
	await game.pass(FIGHT);
	for (const one of [button, floor.need("body/report_bg/normal_praise")]) {
		await game.tap(one);
		expect(game.toasts).toEqual([lang("tower.enter.notice9")]);
		// The next round expects a list of exactly one toast, so the old one has to fade first.
		while (game.toasts.length) await game.pass(FIGHT);
	}
	// With the last gold gone the purse holds 0, the one case that is answered by a different
	// toast.
	game.role.pay({ type: Kind.GOLD, num: 1 });
	await game.pass(FIGHT);
	await game.tap(button);
	expect(game.toasts.at(-1)).toBe(lang("seatrade.nogold"));
});

it("beats guards in their order, pays the floor once and goes on by auto-fight", async () => {
	const game = await enter(ELDER, 0);
	const { tab, floor } = await climb(game);
	const soul = game.role.amount(Kind.SOULWILL);
	await game.tap(floor.need("body/report_bg/gold_praise"));
	const state = tower.of(game.role);
	// An inspiration may raise either attack or defence, so the sum of both is checked instead of
	// one of them.
	expect((state.climb?.atkVal ?? 0) + (state.climb?.defVal ?? 0)).toBe(1);

	// The third guard is tapped while the first still stands; the count of beaten guards has to
	// stay 0.
	await game.tap(floor.need("body/fight/2"));
	await game.pass(FIGHT);
	expect(state.climb?.beaten).toBe(0);

	await game.tap(floor.need("body/fight/0"));
	await game.pass(FIGHT);
	expect(state.climb?.beaten).toBe(1);

	await game.tap(floor.need("body/report_bg/auto_fight"));
	await waitFor(game, V.TOWER_FINISHED_VIEW);
	expect(
		floor.part("body/report_bg/report_list", DataScrollList).data,
	).toHaveLength(6);
	// Time for the finished view to lead on by itself. That the second floor already has a beaten
	// guard shows that auto-fight went along.
	await game.pass(2 * FIGHT);
	// The floor pays 22; paid twice, the difference would be 44. The amount before came from the
	// server's role, the amount after is the client's.
	expect(app.role.weaponSoul).toBe(soul + 22);
	expect(state.climb?.floor).toBe(2);
	expect(state.climb?.beaten).toBeGreaterThan(0);
	expect(tab.part("body/lb_floor", Label).text).toBe("第2层");
});

it("fights each guard once, however late the server answers and whatever it calls the reports", async () => {
	const game = await enter(ELDER, 0);
	const { floor } = await climb(game);
	const attacks = vi.spyOn(Connection.get(), "send");
	// An answer with an empty report name must still count as a fight that took place.
	game.world.distort(P.S_2_C_ATTACK_TRIALS_TOWER_NPC, {
		ret: 0,
		battleReport: "",
	});
	// Counted in PATIENCE, guard 0 is tapped at 0 and 1.5 and answered at 2, guard 1 is tapped at
	// 3 and 4.5 and answered at 5. Each second tap therefore falls into the wait for an answer,
	// after the client's patience has run out.
	game.world.deedDelay = 2 * PATIENCE;
	for (const guard of [0, 1]) {
		for (let tap = 0; tap < 2; tap++) {
			await game.tap(floor.need(`body/fight/${guard}`));
			await game.pass(1.5 * PATIENCE);
		}
	}
	// Other messages go over the same connection, so the payloads of attacks are picked out. One
	// for each guard must remain, though each was tapped twice.
	expect(
		attacks.mock.calls.flatMap(([id, values]) =>
			id === P.C_2_S_ATTACK_TRIALS_TOWER_NPC ? [values] : [],
		),
	).toEqual([
		{ layerId: 1, npcId: 101 },
		{ layerId: 1, npcId: 102 },
	]);
});

it("sends an amount of weapon soul as it was typed, and leaves the rest to the server", async () => {
	const game = await enter(ELDER);
	const view = await game.open(V.TOWER_INJECT_SOUL_VIEW);
	// One unit costs 5 weapon soul, so this is more than the role can pay: 1003 soul gives 200 + 7
	// = 207 units, which would cost 1035. The client must send it unchanged all the same.
	const value = Math.floor(app.role.weaponSoul / 5) + 7;
	const sent = vi.spyOn(Connection.get(), "send");
	view.part("bg/body/amount/editbox", EditBox).text = value;
	await game.tap(view.need("bg/body/buttons/btnConfirm"));
	expect(sent).toHaveBeenCalledWith(P.C_2_S_GENERAL_SOUL_LEVELUP, { value });
});

it("charges from the fourth continue on", async () => {
	// At level 30 the role is far too weak for the floor after the 300th, so the first guard
	// defeats it every time.
	const game = await enter({ level: 30 }, 300);
	game.role.gain({ type: Kind.GOLD, num: 100 });
	const { floor } = await climb(game);
	const gold = game.role.amount(Kind.GOLD);
	// The number shown is what is left before the tap: the continues at 3, 2 and 1 are free, the
	// one at 0 opens a question about the price.
	for (const free of ["3", "2", "1", "0"]) {
		await game.tap(floor.need("body/fight/0"));
		const result = await waitFor(game, V.TOWER_FINISHED_FAIL_VIEW);
		expect(result.part("bg/body/failed/lb_free_times_val", Label).text).toBe(
			free,
		);
		const button = result.need("bg/body/buttons/btnConfirm");
		game.screen.tap(button);
		// Short enough for the next tap to count as the second half of a double tap.
		await game.pass(150);
		// The question lies over the button, and a double tap is no answer to it.
		if (free === "0") await game.tap(button);
	}
	// Neither the free continues nor the double tap may have cost gold; the 20 are taken when the
	// question is confirmed.
	expect(app.role.gold).toBe(gold);
	await game.confirm();
	expect(app.role.gold).toBe(gold - 20);
	expect(app.ui.getView(V.TOWER_FINISHED_FAIL_VIEW)).toBeFalsy();
});

it("leads to the next floor when the last guard falls while the player leaves", async () => {
	const game = await enter(ELDER, 0);
	const { tab, floor } = await climb(game);
	const state = tower.of(game.role);
	await game.tap(floor.need("body/report_bg/auto_fight"));
	// Steps of 100 ms stop close to the moment when nine guards are beaten, before the last one
	// falls. The bound of 400 steps keeps a stuck fight from looping forever.
	for (let i = 0; i < 400 && (state.climb?.beaten ?? 0) < 9; i++)
		await game.pass(100);
	// From here on answers take a second. The server marks the floor as passed, the loop below
	// notices within 100 ms, and the player leaves while the client still waits to hear of the
	// win.
	game.world.delay = 1000;
	for (let i = 0; i < 100 && !state.passed; i++) await game.pass(100);
	await game.tap(floor.need("body/btn_exit"));
	await game.confirm();
	// Lets the delayed answer arrive after the view has been left; the tab has to show the second
	// floor nevertheless.
	await game.pass(3000);
	expect(app.ui.getView(V.TOWER_FIGHT_VIEW)).toBeFalsy();
	expect(tab.part("body/lb_floor", Label).text).toBe("第2层");
});

it("does not go on after the top floor", async () => {
	const game = await enter(ELDER);
	const goOn = vi.fn();
	const result = await game.open(
		V.TOWER_FINISHED_VIEW,
		true,
		{ layReward: [] },
		0,
		true,
		400,
	);
	listen(
		result.ensure(TowerFinishedFailView),
		EventEnum.TOWER_ENTER_NEXT_FLOOR,
		goOn,
	);
	// In the auto-fight test the next floor is well under way after the same span, so silence here
	// isn't mere impatience.
	await game.pass(2 * FIGHT);
	expect(goOn).not.toHaveBeenCalled();
});

it.each([20, 400])(
	"pays a rush through all %i passed floors as the tab shows it, once a day",
	async (passed) => {
		const game = await enter(ELDER, passed);
		const tab = await game.openTab(18);
		// Read before the rush, since this is the promise that the payment is measured against.
		const shown = tab
			.need("body/reward_box")
			.all(GoodsItem)
			.find(({ goods }) => goods?.type === Kind.SOULWILL);
		const soul = app.role.weaponSoul;
		await game.tap(tab.need("body/refresh_tower"));
		const offer = game.view(V.TOWER_REFRESH_VIEW).node;
		expect(offer.part("bg/body/question", Label).text).toContain(
			`至${passed}层`,
		);
		await game.tap(offer.need("bg/body/buttons/btnConfirm"));
		const rush = tab.part("body/refresh_tower", PushButton);
		expect(rush.isReady).toBe(false);
		// Sent past the button, which is no longer ready, straight to the server. If this second
		// rush were paid too, the gain would exceed the amount shown.
		send(P.C_2_S_AUTORUSH_TOWER_EXCHANGE, { layerId: passed });
		await game.pass(FIGHT);
		expect(app.role.weaponSoul - soul).toBe(shown?.goods?.num);
		await game.skip(DAY);
		expect(rush.isReady).toBe(true);
	},
);

it("pays a rush, and offers no other, also when its window has closed before the answer", async () => {
	const game = await enter(ELDER, 20);
	const tab = await game.openTab(18);
	await game.tap(tab.need("body/refresh_tower"));
	// Set once the offer is open, so that the delay hits the rush itself. The window is hidden
	// while the answer is on its way, hence the tab must take in the answer without it.
	game.world.deedDelay = 1500;
	await game.tapIn(V.TOWER_REFRESH_VIEW, "bg/body/buttons/btnConfirm");
	app.ui.hide(V.TOWER_REFRESH_VIEW);
	await game.pass(1500);
	expect([
		tab.part("body/refresh_tower", PushButton).isReady,
		isOpen(V.COMMON_REWARD_UI),
	]).toEqual([false, true]);
});

it("recruits the cards of the role's country strictly in their order", async () => {
	const game = await enter({ level: 30 }, 20);
	game.role.gain({ type: Kind.SOULWILL, num: 2000 });
	const panel = (await game.openTab(20)).need("body/choose_bg");
	const soul = app.role.weaponSoul;
	// The second card is chosen although the first isn't recruited yet. The information asked for
	// next arrives between choice and button, and the refusal has to hold after it too.
	await game.tap(panel.need("svlist/content/listItem1"));
	send(P.C_2_S_LOAD_TOWER_RECRUIT_INFO, {});
	await game.pass(100);
	await game.tap(panel.need("btn_choose"));
	expect(game.toasts).toContain(lang("tower.generalChoose.notice4"));

	await game.tap(panel.need("svlist/content/listItem0"));
	// A recruit's own answer says which card is next.
	game.world.withhold(P.S_2_C_LOAD_TOWER_RECRUIT_INFO);
	// Just the first card is chosen by hand. With the separate information withheld, the panel can
	// move on to the second and third by the recruit's answer alone.
	for (let card = 0; card < 3; card++) await game.tap(panel.need("btn_choose"));
	const [, , third] = cardsFor(
		game.role.country,
		app.staticData.generalCard.rows,
	);
	// Knowing the third general shows how far the row of cards went, and the price of 100 + 300 +
	// 800 = 1200 that each of the three was paid for once.
	expect(knowsGeneral(game.role, third?.generalId ?? 0)).toBe(true);
	expect(soul - app.role.weaponSoul).toBe(100 + 300 + 800);
});

it("pours weapon soul into the souls, which raises the power", async () => {
	const game = await enter(ELDER);
	game.role.gain({ type: Kind.SOULWILL, num: 500_000 });
	// The units may spread over several souls in any way, so their sum is compared.
	const total = () => sum(Object.values(souls.of(game.role)));
	const [before, power] = [total(), powerOf(game.role)];
	const view = await game.open(V.TOWER_WEAPON_SOUL_VIEW);
	// 500,003 weapon soul would make 100,000 units and leave 3. The rest of such a division is
	// below 5, which is what the check after the pouring relies on.
	const units = Math.floor(app.role.weaponSoul / 5);
	await game.tap(view.need("bg/body/foot/btn_inject"));
	const inject = game.view(V.TOWER_INJECT_SOUL_VIEW).node;
	await game.tap(inject.need("bg/body/amount/maxBtn"));
	await game.tap(inject.need("bg/body/buttons/btnConfirm"));
	expect(total() - before).toBe(units);
	expect(app.role.weaponSoul).toBeLessThan(5);
	expect(powerOf(game.role)).toBeGreaterThan(power);
	expect(app.ui.getView(V.TOWER_RESULT_SOUL_VIEW)).toBeTruthy();
});

it("takes no weapon soul once all five souls are full", async () => {
	const game = await enter(ELDER);
	const view = await game.open(V.TOWER_WEAPON_SOUL_VIEW);
	const inject = view.part("bg/body/foot/btn_inject", PushButton);
	const seen = [];
	// The first round leaves one soul open, the second fills that one as well, so the two rounds
	// differ in nothing but the last soul.
	for (const full of [SOUL_NAMES.slice(1), SOUL_NAMES]) {
		for (const soul of full) souls.of(game.role)[soul] = 1_000_000;
		// The values were written on the server's side; the client learns of them by asking.
		send(P.C_2_S_GENERAL_SOUL_INFO, {});
		await game.pass(100);
		await game.tap(inject.node);
		seen.push([inject.isReady, isOpen(V.TOWER_INJECT_SOUL_VIEW)]);
		// Closed again so that the second round can't find the window still open from the first.
		app.ui.hide(V.TOWER_INJECT_SOUL_VIEW);
	}
	expect(seen).toEqual([
		[true, true],
		[false, false],
	]);
	// One toast in all: the round with an open soul must not complain.
	expect(game.toasts).toEqual(["五魂皆已满级"]);
});

it("begins a floor anew, whatever the answer to the climb before tells", async () => {
	const game = await enter(ELDER, 0);
	const { tab, floor } = await climb(game);
	// The answer takes 3000 ms. After 1900 the server has counted the guard, as the next check
	// shows, but the client hasn't heard of it when the player leaves and enters again.
	game.world.delay = FIGHT;
	game.screen.tap(floor.need("body/fight/0"));
	await game.pass(1900);
	expect(tower.of(game.role).climb?.beaten).toBe(1);
	await game.tap(floor.need("body/btn_exit"));
	await game.confirm();
	await game.tap(tab.need("body/enter_tower"));
	// Long enough for the old answer to arrive in the middle of the new climb. Were it counted
	// there, the client would take the first guard for beaten.
	await game.pass(2 * FIGHT);
	game.world.delay = 0;
	for (const guard of [0, 1]) {
		// Looked up anew, since the node from the first climb belongs to a view that was left.
		const again = game.view(V.TOWER_FIGHT_VIEW).node;
		await game.tap(again.need(`body/fight/${guard}`));
		await game.pass(FIGHT);
		expect(tower.of(game.role).climb?.beaten).toBe(guard + 1);
	}
});

it("leaves the tower once when a lost connection is back", async () => {
	const game = await enter(ELDER, 0);
	await game.logInByPage();
	await climb(game);
	// The first cut comes during a climb and must send one leave, the second comes after it and
	// must send none; `Number` turns the flag into that 1 or 0.
	for (const climbs of [true, false]) {
		expect(Boolean(tower.of(game.role).climb)).toBe(climbs);
		// A fresh spy in each round counts the leaves of that cut alone.
		const sent = vi.spyOn(Connection.get(), "send");
		game.world.cut();
		await game.pass(3 * FIGHT);
		const leaves = sent.mock.calls.filter(
			([id]) => id === P.C_2_S_LEAVE_TRIALS_TOWER,
		);
		expect(leaves).toHaveLength(Number(climbs));
		sent.mockRestore();
	}
	expect(app.ui.getView(V.TOWER_FIGHT_VIEW)).toBeFalsy();
});

it("doesn't stay on a floor that was passed by a late answer", async () => {
	const game = await enter(ELDER, 0);
	const { tab } = await climb(game);
	await game.tapIn(V.TOWER_FIGHT_VIEW, "body/btn_exit");
	game.world.delay = 1000;
	await game.confirm();
	// Stands for a win that the server counted late. It is written directly into the server's
	// state, with no message to the client, so the tap below may still ask for the first floor.
	tower.of(game.role).passed = 1;
	await game.tap(tab.need("body/enter_tower"));
	await game.pass(FIGHT);
	expect(app.ui.getView(V.TOWER_FIGHT_VIEW)).toBeFalsy();
	expect(tab.part("body/lb_floor", Label).text).toBe("第2层");
});

/*
 * Tests the daily tasks end to end: the tab is opened in a sandbox game, buttons are tapped, and
 * the result is read both from the labels and from the server's liveness state. Most tests set
 * that state directly before the tab opens, because opening it loads the record the window is
 * drawn from. Others distort or withhold a message to see that nothing is booked unconfirmed or
 * counted twice. The last ones follow vitalityJumps into the features where tasks are done.
 */
import { expect, it } from "vitest";
import { VITALITY_TYPE as Task } from "#core/enum/DailyEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { RowFrame } from "#core/look/RowFrame";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { vitalityJumps } from "#modules/vitality/vitalityJumps";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { liveness } from "#sandbox/server/features/daily/liveness";
import { lands } from "#sandbox/server/features/season/lands";
import { presence } from "#sandbox/server/features/season/presence";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { REFUSED, WAIT } from "#utils/refusal";
import { TestGame } from "../../../tools/test/TestGame";

async function openTasks() {
	const game = await TestGame.enter(VETERAN);
	// Makes the hunting task due beside the one for logging in, so the list begins with two
	// rewards to claim.
	game.role.did("hunt");
	// Starts the check-in at its first day, which the labels and the count of days below rely on.
	liveness.of(game.role).checkinDays = 0;
	const body = (await game.openTab(MOUDLE_TYPE.MODULE_VITALITY)).need("body");
	return { game, body };
}

it("doubles a claim for gold, takes all that is due, and begins anew the next day", async () => {
	const { game, body } = await openTasks();
	const gold = game.role.amount(Kind.GOLD);
	await game.tap(body.need("double"));
	await game.tap(body.need("tasks/content/listItem0/get"));
	// The reward of 5 gold is doubled and the doubling costs 20, so the role ends with 10 less
	// than before.
	expect(game.role.amount(Kind.GOLD) - gold).toBe(2 * 5 - 20);
	expect(body.part("credit", Label).text).toBe("10");

	// Takes the other due task, which lifts the credit from 10 to 20, and the check-in. The first
	// chest opens only through these points, so it is tapped on its own afterwards.
	await game.tap(body.need("oneKey"));
	expect(body.part("credit", Label).text).toBe("20");
	await game.tap(body.need("livenessList/item0/getStatus"));
	expect(liveness.of(game.role)).toMatchObject({
		credit: 20,
		rewardTaken: 1,
		checkinDays: 1,
	});
	expect(body.need("livenessList/item0/open").active).toBe(true);

	// One day in milliseconds. The short wait after it lets the new day's record arrive, which
	// closes the chest, ends the doubling and makes the check-in due again.
	await game.skip(86_400_000);
	await game.pass(100);
	expect(body.need("livenessList/item0/open").active).toBe(false);
	expect(body.part("double", Toggle).isOn).toBe(false);
	expect(body.need("checkin/btn/due").active).toBe(true);
});

it("checks in through the box, and leads from a task to its feature", async () => {
	const { game, body } = await openTasks();
	const silver = game.role.amount(Kind.COIN);
	const days = () =>
		["current_day", "next_day"].map(
			(name) => body.part(`checkin/${name}`, Label).text,
		);
	// No check-in yet: the left box carries the label of the first day and the right one that of
	// today.
	expect(days()).toEqual(["首日", "今日"]);
	await game.tap(body.need("checkin/btn"));
	const box = game.view(V.VITALITY_SIGNBOX).node;
	await game.tap(box.need("bg/body/btn"));
	expect(game.role.amount(Kind.COIN) - silver).toBe(300 * 120);
	expect(app.role.vitailtyInfo?.needCheckin).toBe(0);
	expect(days()).toEqual(["今日", "明日"]);
	// The first day stays marked after its check-in, although the count has moved on to 1.
	const marks = box.need("bg/body/days").all(RowFrame);
	expect(marks.findIndex(({ isChosen }) => isChosen)).toBe(0);
	await game.tap(box.need("bg/btnClose"));
	// Rows 0 and 1 are the due tasks, so row 2 is the first that shows the button leading to its
	// feature.
	await game.tap(body.need("tasks/content/listItem2/goto"));
	expect(app.ui.getView(V.COMMON_VIEW)).toBeFalsy();
	expect(app.ui.getView(V.COPY_VIEW)).toBeTruthy();
});

it("teaches the lord through its chests", async () => {
	const game = await TestGame.enter({ level: 60 });
	// Copies the number before the chest is opened, for comparison with the master's later value.
	const { exp } = app.role.master;
	liveness.of(game.role).credit = 120;
	const body = (await game.openTab(MOUDLE_TYPE.MODULE_VITALITY)).need("body");
	await game.tap(body.need("livenessList/item2/getStatus"));
	expect(app.role.master.exp).toBeGreaterThan(exp);
});

it("books no check-in that the server does not confirm, and counts a task once whose answer is late", async () => {
	const { game, body } = await openTasks();
	// While this holds, the client is told its old record each time, so the check-in appears not
	// to have happened and claim() reports a refusal instead of gains.
	const agree = game.world.distort(
		P.S_2_C_VITALITY_INFO,
		needed(app.role.vitailtyInfo),
	);
	await game.tap(body.need("checkin/btn"));
	await game.tapIn(V.VITALITY_SIGNBOX, "bg/body/btn");
	agree();
	expect(game.toasts).toEqual([REFUSED]);
	expect(body.need("checkin/btn/due").active).toBe(true);
	await game.tapIn(V.VITALITY_SIGNBOX, "bg/btnClose");

	// Only the task's own answer is held back. The record that claim() asks for behind it still
	// arrives and already counts the 10 points.
	const answer = game.world.withhold(P.S_2_C_VITALITY_TASK_REWARD);
	await game.tap(body.need("tasks/content/listItem0/get"));
	await game.pass(5000);
	expect(body.part("credit", Label).text).toBe("10");
	// The late answer finds the task claimed in the record and must add nothing, and neither may
	// the further one sent next.
	answer();
	game.role.send(P.S_2_C_VITALITY_TASK_REWARD, { ident: Task.LOGIN });
	await game.pass(100);
	expect(body.part("credit", Label).text).toBe("10");
});

it("names the gold for all that is due when rewards are still doubled since an earlier day", async () => {
	const game = await TestGame.enter(VETERAN);
	const state = liveness.of(game.role);
	state.selectDouble = 1;
	// Together with the task for logging in, three tasks are due, so doubling costs 3 * 20 = 60.
	// The \D in the pattern keeps a number such as 160 from passing.
	Object.assign(state.progress, { [Task.HUNT]: 1, [Task.FARM]: 3 });
	const tab = await game.openTab(MOUDLE_TYPE.MODULE_VITALITY);
	expect(tab.part("body/price", RichText).text).toMatch(/\D60$/);
	await game.tap(tab.need("body/oneKey"));
	// With nothing left to double, the price no longer ends in a number.
	expect(tab.part("body/price", RichText).text).not.toMatch(/\d$/);
});

it("has tasks and chests of its own for those who live on the season map", async () => {
	const game = await TestGame.enter(ELDER);
	// Set before the tab opens, since being on the season map decides which tasks and chests the
	// record is for.
	presence.of(game.role).isOnMap = true;
	game.role.did("send a spy");
	game.role.did("attack a lord");
	const body = (await game.openTab(MOUDLE_TYPE.MODULE_VITALITY)).need("body");
	await game.tap(body.need("oneKey"));
	const { progress } = liveness.of(game.role);
	// The spy task was claimed and is marked with -1, while the attack left no progress for
	// Task.WAR at all.
	expect([progress[Task.SPY], progress[Task.WAR]]).toEqual([-1, undefined]);
});

it("leads to the season's lands by way of the season", async () => {
	const game = await TestGame.enter(ELDER);
	const visit = async () => {
		vitalityJumps.get(Task.DEV_FARM)?.();
		await game.pass(5000);
	};
	// The role is not on the season map yet, so the jump goes through the entrance to the season,
	// which answers with a message box.
	await visit();
	expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toBe(lang("newworld.tip.4"));

	const restsUntil = clock.serverUTCTime + 600;
	presence.of(game.role).isOnMap = true;
	lands.of(game.role).forcesAt = restsUntil;
	// The client learns of the changed presence and resting time by logging in again; the same
	// jump then opens the lands.
	await game.logInAgain();
	await visit();
	expect(app.ui.getView(V.NEW_WORLD_RESOURCE_VIEW)).toBeTruthy();
	expect(app.role.newWorld.resAttackTime).toBe(restsUntil);
});

it("leads to a farm that can be harvested whatever the barn holds, once at a time", async () => {
	const { game } = await openTasks();
	// Gives far more food than is needed, so that a full barn would show if it blocked the
	// harvest.
	game.role.gain({ type: Kind.FOOD, num: 1_000_000_000 });
	vitalityJumps.get(Task.FARM)?.();
	await game.pass(1000);
	const { node } = game.view(V.BUILD_LEVEL_UP_VIEW);
	// Keeps the first harvest unanswered during the second tap, which must only bring the request
	// to wait.
	game.world.delay = 1500;
	await game.tap(node.need("bg/functions/func_btn_1"));
	await game.tap(node.need("bg/functions/func_btn_1"));
	expect(game.toasts).toEqual([WAIT]);
	await game.pass(3000);
	await game.tap(node.need("bg/functions/func_btn_1"));
	expect(game.toasts).toContain(lang("maincity.dialog.error7"));
	// The three taps make one harvest: the second came too early and the third found nothing ripe.
	expect(liveness.of(game.role).progress[Task.FARM]).toBe(1);
});

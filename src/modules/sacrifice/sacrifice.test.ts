/*
 * Plays the sacrifice through its windows in a simulated game, with the same role entering anew in
 * each case. One helper opens the activity's panel, the other fills in a count and confirms it.
 * Several cases then disturb the world by delaying or withholding answers, cutting the connection
 * or moving the clock, and check what the player sees afterwards.
 */
import { expect, it } from "vitest";
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { NumberPicker } from "#core/look/NumberPicker";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { sacrificeRanking } from "#sandbox/server/features/daily/sacrifice";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { UNCONFIRMED } from "#utils/refusal";
import { isOpen } from "#utils/ui";
import { openPanel } from "../../../tools/test/activities";
import { TestGame } from "../../../tools/test/TestGame";

const openSacrifice = (game: TestGame) =>
	openPanel(game, V.COLORFUL_ACTIVITY_VIEW, ACTIVITY_TYPE.SACRIFICE);

/**
 * Serves the donation and the exchange window alike, since both keep picker and button at the same
 * paths. The window must be open already.
 */
async function choose(game: TestGame, view: string, count: number) {
	const body = game.view(view).node.need("bg/body");
	body.part("choice/picker", NumberPicker).value = count;
	await game.tap(body.need("buttons/btnConfirm"));
}

it("counts a donation, opens a country box once and sells no more than the points allow", async () => {
	const game = await TestGame.enter(ELDER);
	const panel = await openSacrifice(game);
	// Read anew at each call, while the number before the donation stays fixed.
	const total = () => Number(panel.part("country/total", Label).text);
	const before = total();
	await game.tap(panel.need("strip/content/listItem6/btn"));
	await choose(game, V.SACRIFICE_DONATE_VIEW, 5);
	expect(panel.part("value", Label).text).toBe("我的祭天值：50");
	// The role's own value rises at once, but the country's total only with a later refresh. The
	// lower bound leaves room for gains beyond the role's own 50.
	expect(total()).toBe(before);
	await game.pass(10_000);
	expect(total()).toBeGreaterThanOrEqual(before + 50);

	// Taken after the donation, so that its cost stays out of the difference.
	const silver = game.role.amount(Kind.COIN);
	await game.tap(panel.need("country/boxes/boxItem0/getStatus"));
	// Asks for a box past the panel, which would no longer offer it. A second payout would show in
	// the silver below.
	send(P.C_2_S_SACRIFICE_HEAVEN_REWARD_BOX, { box: 20_000 });
	await game.tap(panel.need("btnExchange"));
	await game.tapIn(
		V.SACRIFICE_EXCHANGE_VIEW,
		"bg/body/list/content/listItem0/btn",
	);
	await choose(game, V.SACRIFICE_ONE_KEY_EXCHANGE_VIEW, 12);
	// Twelve lots were chosen, yet the sum has room for one box and two lots only. Of the 50
	// points, 40 are spent and 10 remain.
	expect(game.role.amount(Kind.COIN) - silver).toBe(600_000 + 2 * 150_000);
	expect(app.role.sacrifice.sacrificeNum).toBe(10);
});

it("offers no country box that was opened without an answer", async () => {
	const game = await TestGame.enter(ELDER);
	const panel = await openSacrifice(game);
	const box = panel.need("country/boxes/boxItem0");
	// The answer is never released, so the claim stays open until the game gives up waiting.
	game.world.withhold(P.S_2_C_SACRIFICE_HEAVEN_COUNTRY_REWARD_BOX);
	await game.tap(box.need("getStatus"));
	// One second more than the patience, so that the request has surely run out.
	await game.pass(PATIENCE + 1000);
	expect(box.need("getStatus").active).toBe(false);
});

it("asks about the goods that were tapped last, though an answer comes for those of a closed window", async () => {
	const game = await TestGame.enter(ELDER);
	// Taps without waiting for the outcome, so that the test can go on while the answer is still
	// under way.
	const ask = (panel: SceneNode, row: number) =>
		game.screen.tap(panel.need(`strip/content/listItem${row}/btn`));
	const former = await openSacrifice(game);
	game.world.delay = 3000;
	ask(former, 0);
	await game.pass(100);
	// Only 100 ms after the tap, so the answer for row 0 comes when its panel is gone.
	app.ui.hide(V.COLORFUL_ACTIVITY_VIEW);
	ask(await openSacrifice(game), 6);
	// Twice the delay, enough for both answers to arrive.
	await game.pass(6000);
	const { resourceType, value, num } = needed(
		app.role.sacrifice.donateItemDatas[6],
	);
	// Whole lots that the role can pay for: 95 owned at 10 a lot make 9. The note must fit row 6,
	// not the late row 0.
	const lots = Math.floor(game.role.amount(resourceType, value) / num);
	const { node } = game.view(V.SACRIFICE_DONATE_VIEW);
	expect(node.part("bg/body/choice/note", Label).text).toBe(`可捐献${lots}份`);
});

it("mails the rank's reward once, also after the next round has begun", async () => {
	const game = await TestGame.enter(ELDER);
	sacrificeRanking.add(game.role, 99_999);
	await game.skip(9 * 86_400_000);
	await game.skip(60_000);
	// Searches everything saved for the role, so a second mail would make the count 2.
	expect(
		JSON.stringify(game.role.saved).match(/祭天大典排名奖励/g),
	).toHaveLength(1);
	expect(sacrificeRanking.scoreOf(game.role)).toBe(0);
});

it("counts a donation whose answer was lost", async () => {
	const game = await TestGame.enter(ELDER);
	const panel = await openSacrifice(game);
	const release = game.world.withhold(P.S_2_C_SACRIFICE_HEAVEN_DONATE);
	// Held back for good, so that the value can't reach the panel by this message instead.
	game.world.withhold(P.S_2_C_UPDATE_BENEFIT);
	await game.tap(panel.need("strip/content/listItem6/btn"));
	await choose(game, V.SACRIFICE_DONATE_VIEW, 5);
	await game.pass(PATIENCE);
	// The answer comes only after the patience has run out, when the toast has already called the
	// donation unconfirmed.
	release();
	expect(game.toasts).toContain(UNCONFIRMED);
	expect(panel.part("value", Label).text).toBe("我的祭天值：50");
});

it("asks before the same is donated once more after a lost connection", async () => {
	const game = await TestGame.enter(ELDER);
	await game.logInByPage();
	const donate = async () => {
		const panel = await openSacrifice(game);
		await game.tap(panel.need("strip/content/listItem6/btn"));
		await choose(game, V.SACRIFICE_DONATE_VIEW, 5);
	};
	game.world.deedDelay = PATIENCE;
	await donate();
	// The cut comes while the first donation is still unanswered, so its outcome is unknown when
	// the same choice is made again.
	game.world.cut();
	await game.pass(PATIENCE);
	await donate();
	expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(true);
});

it("refuses a donation that was chosen before donations ended", async () => {
	const game = await TestGame.enter(ELDER);
	const panel = await openSacrifice(game);
	await game.tap(panel.need("strip/content/listItem6/btn"));
	const { donationEnd } = app.role.sacrifice;
	// Seconds become milliseconds, and five more put the clock past the end while the window stays
	// open.
	await game.skip((donationEnd - clock.serverUTCTime + 5) * 1000);
	await choose(game, V.SACRIFICE_DONATE_VIEW, 5);
	// Compares the whole list of toasts, so a message of success beside the refusal would fail
	// too.
	expect(game.toasts).toEqual([lang("colorful.activity.82")]);
});

it("isn't called ended before its times have come", async () => {
	const game = await TestGame.enter(ELDER);
	game.world.delay = 3000;
	const panel = await openSacrifice(game);
	// The times are still under way here, so the text has to be empty rather than tell of an end.
	expect(panel.part("time", Countdown).text).toBe("");
	await game.pass(9000);
	expect(panel.part("time", Countdown).text).toContain("剩余时间");
});

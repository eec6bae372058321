/*
 * Plays the boat activity through its panel against the sandbox server, and checks the ranking
 * rule on plain numbers. The game tests open the panel, tap its buttons and pass time, then
 * compare labels and toasts with the state that the server holds. VETERAN sails by hand, as
 * automatic sailing is refused to him; ELDER makes the automatic runs.
 */
import { expect, it } from "vitest";
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { bracketRanks } from "#rules/boatRules";
import { boat } from "#sandbox/server/features/daily/boat";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { UNCONFIRMED } from "#utils/refusal";
import { openPanel } from "../../../tools/test/activities";
import { TestGame } from "../../../tools/test/TestGame";

async function openBoat(who = VETERAN) {
	const game = await TestGame.enter(who);
	return {
		game,
		panel: await openPanel(
			game,
			V.COLORFUL_ACTIVITY_VIEW,
			ACTIVITY_TYPE.CHEATING_BOAT,
		),
	};
}

/**
 * Needs the number pop-up to be open already, since game.view looks it up by its name.
 */
async function pick(game: TestGame, count: number) {
	const body = game.view(V.ADJUST_NUM_UI1).node.need("bg/body");
	body.part("number/picker", NumberPicker).value = count;
	await game.tap(body.need("buttons/btnConfirm"));
}

it("leaves ranks empty whose floor nobody reaches", () => {
	const brackets = [
		{ rank: 1, limitPoints: 5000 },
		{ rank: 3, limitPoints: 3000 },
		{ rank: 10, limitPoints: 50 },
	];
	// 4000 misses the 5000 asked for rank 1, so that rank stays empty and he becomes 2nd. 3500
	// takes rank 3, which fills the second bracket, and 3200 falls to rank 4 although he passes
	// its floor. 10 is below the last floor and gets 0, no rank.
	expect(bracketRanks([4000, 3500, 3200, 100, 10], brackets)).toEqual([
		2, 3, 4, 5, 0,
	]);
});

it("sails into the divined cloud, reports when it is home, and exchanges the points", async () => {
	const { game, panel } = await openBoat();
	await game.tap(panel.need("btnAuto"));
	expect(game.toasts.join()).toContain("方可自动出航");
	const { gold } = app.role;
	await game.tap(panel.need("btnDivine"));
	await game.confirm();
	expect(gold - app.role.gold).toBe(2);
	await game.tap(panel.need("scene/clouds/cloud2"));
	// This tap comes while the boat is out and must not start a second sail: later 9 sails are
	// left, not 8.
	await game.tap(panel.need("scene/clouds/cloud0"));
	// The points are held back until the boat is home, so the label does not give the result away
	// early.
	expect(panel.part("facts/points/value", Label).text).toBe("0");
	await game.pass(5100);
	expect(boat.of(game.role).leftSailNum).toBe(9);
	expect(panel.part("facts/points/value", Label).text).toBe("100");
	await game.tap(panel.need("btnLog"));
	expect(
		panel.part("log/list/content/listItem0/text", RichText).text,
	).toContain("超载而归");

	const silver = game.role.amount(Kind.COIN);
	await game.tap(panel.need("btnShop"));
	await game.tapIn(
		V.BORROW_ARROW_EXCHANGE_VIEW,
		"bg/body/list/content/listItem0/btn",
	);
	await pick(game, 9);
	expect(game.role.amount(Kind.COIN) - silver).toBe(100_000);
	expect(panel.part("facts/points/value", Label).text).toBe("0");
});

it.each([
	[10, 15],
	[2, 10],
])(
	"sails three times by itself, or until the %i sails left are used",
	async (left, price) => {
		// A sail costs 5 gold. With 10 left the three picked ones cost 15; with 2 left the run
		// stops after two and costs 10.
		const { game, panel } = await openBoat(ELDER);
		boat.of(game.role).leftSailNum = left;
		// The count was changed on the server alone, so the client has to ask before it can stop
		// at the right sail.
		app.role.borrowArrow.infoReq();
		await game.pass(100);
		const gold = game.role.amount(Kind.GOLD);
		await game.tap(panel.need("skip"));
		await game.tap(panel.need("btnAuto"));
		await pick(game, 3);
		await game.pass(500);
		expect(gold - game.role.amount(Kind.GOLD)).toBe(price);
		expect(panel.part("btnAuto", PushButton).text).toBe("自动出航");
	},
);

it("sails on when the boat's state comes between two sails", async () => {
	const { game, panel } = await openBoat(ELDER);
	game.world.delay = 300;
	await game.tap(panel.need("skip"));
	await game.tap(panel.need("btnAuto"));
	await pick(game, 3);
	// This answer arrives in the middle of the run and must neither end it nor make it sail twice:
	// 10 less 3 leaves 7.
	app.role.borrowArrow.infoReq();
	await game.pass(1500);
	expect(boat.of(game.role).leftSailNum).toBe(7);
});

it("ends a run whose sail gets no answer, renews its sails at midnight and shuts on the last day", async () => {
	const { game, panel } = await openBoat(ELDER);
	const times = () => panel.part("facts/times/value", Label).text;
	// All three messages are held back, so that none of them can tell the client how the sail
	// went.
	const releases = [
		game.world.withhold(P.S_2_C_BORROW_ARROWS_SAIL),
		game.world.withhold(P.S_2_C_BORROW_ARROWS_BACK),
		game.world.withhold(P.S_2_C_UPDATE_BENEFIT),
	];
	const gold = game.role.amount(Kind.GOLD);
	await game.tap(panel.need("skip"));
	await game.tap(panel.need("btnAuto"));
	await pick(game, 3);
	await game.pass(PATIENCE);
	// The late answers still count: the one sail is booked with 5 gold and 9 sails left, but the
	// run does not start again.
	for (const release of releases) release();
	expect(game.toasts).toContain(UNCONFIRMED);
	expect(panel.part("btnAuto", PushButton).text).toBe("自动出航");
	expect(gold - game.role.amount(Kind.GOLD)).toBe(5);
	expect(times()).toBe("9");

	await game.skip(86_400_000);
	expect(times()).toBe("10");
	await game.skip(6 * 86_400_000);
	await game.pass(1000);
	expect(panel.need("closed").active).toBe(true);
	await game.tap(panel.need("btnAuto"));
	expect(game.toasts).toContain("活动已结束");
});

it.each([0, 1500])(
	"tells what the boat has brought when the window closes before it is home, with answers after %i ms",
	async (delay) => {
		const { game, panel } = await openBoat();
		game.world.delay = delay;
		await game.tap(panel.need("scene/clouds/cloud0"));
		// With no window left, the toast has to come without the panel's help.
		app.ui.hideAll();
		await game.pass(1300);
		expect(game.toasts.join()).toMatch(/借得箭矢.*而归/);
	},
);

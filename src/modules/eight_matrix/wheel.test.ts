/*
 * Plays the wheel in a test game with a sandbox server: each case enters a ready role, opens the
 * window, taps, lets time pass and then reads the nodes or the toasts. Together they cover a full
 * turn, an answer that stays out, a question overtaken by a new state, and a window closed in
 * mid-turn.
 */
import { expect, it, vi } from "vitest";
import { GoodsItem } from "#core/common/GoodsItem";
import { MATRIX_STATE } from "#core/enum/ActivityEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { wheel } from "#sandbox/server/features/daily/wheel";
import { VETERAN } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { UNCONFIRMED } from "#utils/refusal";
import { CHANGED } from "#utils/spend";
import { TestGame } from "../../../tools/test/TestGame";

it("turns to the last cell, pays sector and great reward, and allows one draw a day", async () => {
	const game = await TestGame.enter(VETERAN);
	// Cells 2 to 16 are already drawn, which leaves only cell 1. The result is therefore certain,
	// and it completes both sector 1 and the board.
	wheel.of(game.role).cells = Array.from({ length: 15 }, (_, i) => i + 2);
	const view = await game.open(V.EIGHT_MATRIX_VIEW);
	const prizes = view.need("bg/matrixSpr/cells").all(GoodsItem);
	expect(prizes.map(({ goods }) => goods?.desc).join(" ")).toBe(
		"银币*120000 包子*50 军令*10 铁矿*30 粮食*120000 烤肉*50 福袋*1 皮革*30 军功*1500 美酒*50 将魂*100 丝绢*30 通用技能书*5 徽章*30 点将令*3 犒军礼包*1",
	);
	// Taken before the draw, so that the difference further down is just what the draw paid.
	const gold = game.role.amount(Kind.GOLD);
	await game.tap(view.need("bg/btnOpen"));
	expect(view.part("bg/btnOpen", Button).interactable).toBe(false);
	// The button is already off, but the great reward must stay hidden while the hand turns.
	expect(view.need("bg/bigReward").active).toBe(false);
	// Exactly the five seconds of the turn, in milliseconds.
	await game.pass(5000);
	// Cell 1 lies in sector 1: -45 * (2 * 8 + 1 - 1) = -720, two full turns.
	expect(view.need("bg/matrixSpr/effNode").angle).toBeCloseTo(-720);
	expect(view.need("bg/bigReward").active).toBe(true);
	expect(view.part("bg/matrixSpr/reward1/reward", Sprite).path).toMatch(/_2$/);
	expect(game.role.amount(Kind.GOLD) - gold).toBe(600);
	// A further recharge on the same day must not enable the button again.
	game.role.did("recharge", 60);
	await game.pass(100);
	expect(view.part("bg/btnOpen", Button).interactable).toBe(false);
});

it("shows the cell of a draw whose answer was lost", async () => {
	const game = await TestGame.enter(VETERAN);
	const view = await game.open(V.EIGHT_MATRIX_VIEW);
	const release = game.world.withhold(
		P.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_DRAW,
	);
	await game.tap(view.need("bg/btnOpen"));
	// Lets the request's patience run out while its answer is held back.
	await game.pass(PATIENCE);
	release();
	expect(game.toasts).toContain(UNCONFIRMED);
	expect(view.part("bg/progress/label", Label).text).toBe("2/16");
	expect(view.part("bg/btnOpen", Button).interactable).toBe(false);
});

it("leads nobody to a recharge who has a draw by the time he confirms", async () => {
	const game = await TestGame.enter(VETERAN);
	const view = await game.open(V.EIGHT_MATRIX_VIEW);
	const tell = (drawState: number) =>
		game.role.send(P.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO, {
			drawState,
			greatReward: 0,
			cell: [],
			bigCell: [],
		});
	// Puts the role back to needing a recharge, so that the tap opens the question instead of
	// drawing.
	tell(MATRIX_STATE.TO_CHARGE);
	await game.pass(100);
	await game.tap(view.need("bg/btnOpen"));
	// The state changes while the question is still open; the confirmation must notice it and not
	// go to the payment.
	tell(MATRIX_STATE.TO_GET);
	await game.pass(100);
	const pay = vi.spyOn(app.role.pay, "goToPay");
	await game.confirm();
	expect(pay).not.toHaveBeenCalled();
	expect(game.toasts).toContain(CHANGED);
});

it.each([0, 1500])(
	"tells what was won when the window closes before the wheel stands, with answers after %i ms",
	async (delay) => {
		const game = await TestGame.enter(VETERAN);
		const view = await game.open(V.EIGHT_MATRIX_VIEW);
		game.world.delay = delay;
		await game.tap(view.need("bg/btnOpen"));
		game.view(V.EIGHT_MATRIX_VIEW).disposeSelf();
		// Far shorter than the five-second turn, so the toast cannot come from the wheel reaching
		// its end.
		await game.pass(1300);
		expect(game.toasts.join()).toContain(lang("chargereward.get"));
	},
);

/*
 * Plays the draws through taps on the tab and compares the outcome with a sandbox server. In enter
 * a game starts with gold to spend, a test may change the server's draw state, and the tab opens.
 * Tests about the time before the first answer do these steps themselves, because the delay has to
 * be set before the tab opens. The server's side is read through game.role and draws.of, the
 * client's through app.role, and the two may differ while an answer is on its way.
 */
import { afterEach, expect, it, vi } from "vitest";
import { CommonConfig } from "#core/config/CommonConfig";
import { AppointType } from "#core/enum/AppointEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { draws } from "#sandbox/server/features/store/draws";
import { lang } from "#static_data/lang";
import { Pictures } from "#utils/Pictures";
import { CUT_OFF, REFUSED, WAIT } from "#utils/refusal";
import { CLOSED, MAY_BE_DONE } from "#utils/spend";
import { expectSameBags, openTab } from "../../../tools/test/bag";
import { TestGame } from "../../../tools/test/TestGame";

const { BT_SILVER, BT_GOLD, BT_FINAL } = AppointType;

let game: TestGame;
let tab: SceneNode;
// Spies on shared objects such as Pictures and app.ui would otherwise last into the next test.
afterEach(() => vi.restoreAllMocks());

async function enter(
	prepare?: (state: ReturnType<typeof draws.of>) => void,
): Promise<void> {
	game = await TestGame.enter({ level: 250 });
	game.role.gain({ type: Kind.GOLD, num: 9000 });
	// This comes before the tab opens, because opening it makes the client ask for this state.
	prepare?.(draws.of(game.role));
	tab = await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED);
}

// The pair holds the prices of the first and the second ten. For gold they differ, so 360 + 480 =
// 840 are paid in the end, for 1 + 10 + 10 = 21 draws.
it.each([
	["silver", Kind.COIN, [9500, 9500]],
	["gold", Kind.GOLD, [360, 480]],
	["final", Kind.GOLD, [1800, 1800]],
])(
	"draws once for free in the %s tier, then ten times, then ten more",
	async (tier, kind, [first = 0, second = 0]) => {
		await enter();
		const before = game.role.amount(kind);
		const paid = () => before - game.role.amount(kind);
		game.screen.tap(tab.need(`appoint_${tier}/one/button`));
		game.world.time.pass(100);
		await game.tap(tab.need(`appoint_${tier}/one/button`));
		// Two taps in quick succession make one draw, and the free one costs nothing.
		expect([game.role.count("draw"), paid()]).toEqual([1, 0]);
		// The gold tier has one free draw, so the second tap has asked for money.
		app.ui.hide(V.MESSAGE_BOX_VIEW);
		await game.pass(500);

		await game.tap(tab.need(`appoint_${tier}/ten/button`));
		await game.confirm();
		await game.pass(600);
		expect(paid()).toBe(first);
		// The first ten are still being revealed.
		const ten = game.view(V.APPOINT_TEN).node.need("bg");
		await game.tap(ten.need("continue"));
		await game.confirm();
		await game.pass(4000);
		// The second ten replace the first in the grid, so there are 10 rows and not 20, though
		// the first were still being revealed.
		expect(ten.part("list", DataScrollList).rows).toHaveLength(10);
		expect([game.role.count("draw"), paid()]).toEqual([21, first + second]);
		expectSameBags(game);
	},
);

it("draws for free when a draw that was asked about costs nothing any more", async () => {
	await enter();
	const button = tab.need("appoint_gold/one/button");
	await game.tap(button);
	await game.pass(500);
	await game.tap(button);
	// These milliseconds are 24 hours, which bring back the free draw while the question about the
	// paid one is still open. Confirming then has to leave the gold untouched.
	await game.skip(86_400_000);
	const gold = game.role.amount(Kind.GOLD);
	await game.confirm();
	expect([game.role.count("draw"), game.role.amount(Kind.GOLD)]).toEqual([
		2,
		gold,
	]);
});

it.each([
	["silver", Kind.COIN, 1000],
	["gold", Kind.GOLD, 60],
	["final", Kind.GOLD, 200],
])(
	"takes the price of a single draw in the %s tier once none is free",
	async (tier, kind, price) => {
		await enter(({ freeUsed }) => {
			// With 99 marked as used in each tier, the very first tap has to ask for payment.
			for (const used of Object.keys(freeUsed))
				Object.assign(freeUsed, { [used]: 99 });
		});
		const before = game.role.amount(kind);
		await game.tap(tab.need(`appoint_${tier}/one/button`));
		await game.confirm();
		expect(before - game.role.amount(kind)).toBe(price);
	},
);

it("takes no draw for free before the server has told how many are left", async () => {
	game = await TestGame.enter({ level: 250 });
	game.role.gain({ type: Kind.GOLD, num: 9000 });
	draws.of(game.role).freeUsed[BT_GOLD] = 1;
	// The delay starts before the tab opens, so the first tap meets unknown counts and gets the
	// message to wait.
	game.world.delay = 2000;
	tab = await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED);
	const button = tab.need("appoint_gold/one/button");
	await game.tap(button);
	expect(game.toasts).toContain(WAIT);
	await game.pass(3000);
	// A tap that was told to wait is not made up for when the counts arrive; the player has to tap
	// again.
	expect(game.role.count("draw")).toBe(0);
	await game.tap(button);
	await game.confirm();
	expect(game.role.count("draw")).toBe(1);
});

it("believes no counts of a refused draw, and asks for them", async () => {
	await enter((state) => {
		// The final tier stands at its cap, so the server refuses ten more draws.
		state.finals = CommonConfig.FINAL_APPOINT_MAX_NUM;
		state.freeUsed[BT_GOLD] = 1;
	});
	const { appoint } = app.role;
	const { finals } = draws.of(game.role);
	// The client's count is set wrong and the request is made on the role itself, past the checks
	// of the panel. The right numbers afterwards can then only have come from the server.
	appoint.appointTimes = 0;
	appoint.appointItemReq(BT_FINAL, 1);
	await game.pass(500);
	expect(game.toasts).toContain(REFUSED);
	expect([appoint.appointTimes, appoint.leftFreeNum(BT_GOLD)]).toEqual([
		finals,
		0,
	]);
});

it("changes no wish before the server has told of it", async () => {
	game = await TestGame.enter({ level: 250 });
	const { wishes } = draws.of(game.role);
	Object.assign(wishes, { [BT_SILVER]: 2, [BT_GOLD]: 2 });
	game.world.delay = 5000;
	tab = await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED);
	await game.tap(tab.need("appoint_silver/stand/left"));
	await game.tap(tab.need("appoint_gold/stand/sup"));
	expect(game.toasts).toContain(WAIT);
	expect(app.ui.getView(V.APPOINT_GOLD_CHOOSE_VIEW)).toBeUndefined();
	await game.pass(10_000);
	expect(wishes).toMatchObject({ [BT_SILVER]: 2, [BT_GOLD]: 2 });
	await game.tap(tab.need("appoint_silver/stand/left"));
	await game.pass(10_000);
	// One step left of the told wish 2 is 1. Counted from the panel's initial choice 0 it would be
	// 2, so this proves that the step starts from the server's wish.
	expect(wishes[BT_SILVER]).toBe(1);
});

it("keeps showing a wish that was changed while a draw was under way", async () => {
	await enter();
	const shown = () => tab.part("appoint_silver/stand/wish", Label).text;
	const seen = [shown()];
	game.world.delay = 2000;
	for (const path of ["one/button", "stand/right", "stand/right"]) {
		await game.tap(tab.need(`appoint_silver/${path}`));
		seen.push(shown());
	}
	// The answers to the draw and to both wishes.
	for (let i = 0; i < 3; i++) {
		await game.pass(700);
		seen.push(shown());
	}
	// A set keeps the order in which values were added, so these are the wish at the start, after
	// one step and after two.
	const [first, second, third] = [...new Set(seen)];
	// The seven readings are one at the start, one after each of three taps and one after each of
	// three waits. Once the third name shows it has to stay; an earlier name coming back would
	// mean that an older answer had overwritten the newer wish.
	expect(seen).toEqual([first, first, second, third, third, third, third]);
});

it("lets tokens pass the cap of the final tier, but not gold", async () => {
	await enter((state) => {
		state.finals = 300;
		state.freeUsed[BT_FINAL] = 3;
	});
	game.role.gain({ type: Kind.EX_APPOINT_TICKET, num: 1 });
	await game.pass(100);
	// The first tap spends the only token. The second and the one for ten would need gold, so
	// neither adds a draw.
	for (const button of ["one", "one", "ten"])
		await game.tap(tab.need(`appoint_final/${button}/button`));
	expect(game.role.count("draw")).toBe(1);
	expect(game.toasts).toContain(lang("skill.upgrade.text22"));
});

it("names the gold for ten more draws where the server counts the spent tokens behind its answer", async () => {
	await enter();
	game.world.game.isQuiet = true;
	// Ten of the 15 tokens pay for the first draws. The 5 left are too few for another ten, so the
	// button must name 1800 gold, even while the client has yet to hear of the new token count.
	game.role.gain({ type: Kind.EX_APPOINT_TICKET, num: 15 });
	await game.pass(500);
	await game.tap(tab.need("appoint_final/ten/button"));
	await game.pass(1000);
	expect(game.role.amount(Kind.EX_APPOINT_TICKET)).toBe(5);
	const { node } = game.view(V.APPOINT_TEN);
	const cost = node.part("bg/continue/cost/goods0", RichText);
	expect(cost.text).toContain("/1800");
});

it("asks a server that keeps to an unknown wish once to drop it", async () => {
	await enter();
	const send = vi.spyOn(Connection.get(), "send");
	game.world.distort(P.S_2_C_APPOINT_EXWEAPON_GENERAL, {
		costType: BT_FINAL,
		value: 12_345,
	});
	game.role.send(P.S_2_C_APPOINT_EXWEAPON_GENERAL, {
		costType: BT_FINAL,
		value: 0,
	});
	await game.pass(5000);
	// A single request means that the client doesn't ask again when the unknown wish comes back.
	// Without that limit the two sides could go on answering each other without end.
	expect(send.mock.calls.map(([id]) => id)).toEqual([
		P.C_2_S_EXCLUSIVE_WEAPON_APPOINT,
	]);
});

it("shows a wish that the server has taken after a long silence", async () => {
	await enter();
	const wish = () => tab.part("appoint_silver/stand/wish", Label).text;
	const before = wish();
	// The server acts 2000 after the client has stopped waiting. The panel therefore goes back to
	// the old wish first, and must still take the new one when the server tells of it.
	game.world.deedDelay = PATIENCE + 2000;
	await game.tap(tab.need("appoint_silver/stand/left"));
	await game.pass(PATIENCE);
	expect(wish()).toBe(before);
	await game.pass(3000);
	expect(wish()).not.toBe(before);
});

it("brings the wishes when luck is full", async () => {
	await enter(({ luck }) => {
		// At this luck the next draw has to bring the wish, which makes its result certain enough
		// to test.
		luck[BT_GOLD] = luck[BT_FINAL] = 99;
	});
	await game.tap(tab.need("appoint_silver/stand/left"));
	// A step left from the first wish wraps round to the last of three, index 2.
	expect(app.role.appoint.wishReward).toBe(2);

	await game.tap(tab.need("appoint_gold/stand/sup"));
	const stones = game.view(V.APPOINT_GOLD_CHOOSE_VIEW).node.need("bg/body");
	await game.tap(stones.need("choices/content/listItem1"));
	await game.tap(stones.need("buttons/btnConfirm"));
	await game.tap(tab.need("appoint_gold/one/button"));
	// The picked card stands for stone 13, and the one draw puts a single such stone into the bag.
	expect(game.role.amount(Kind.ATTSTONE, 13)).toBe(1);

	await game.tap(tab.need("appoint_final/stand/sup"));
	const weapons = game.view(V.APPOINT_FINAL_CHOOSE_POP);
	for (const path of ["heads/list/content/listItem1", "sup"])
		await game.tap(weapons.node.need(`bg/${path}`));
	expect(weapons.node.need("bg/give_up").active).toBe(true);
	weapons.disposeSelf();
	await game.pass(500);
	await game.tap(tab.need("appoint_final/one/button"));
	const drawing = app.staticData.exclusiveWeapon.myWeaponsMap[1]?.drawingId;
	// The drawn item is the drawing of the wished weapon, so the log is compared by drawingId.
	expect(app.role.appoint.weaponLogs).toMatchObject([{ item_id: drawing }]);
});

it("draws again after an answer was lost with the connection", async () => {
	await enter();
	await game.logInByPage();
	app.ui.hideAll();
	tab = await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED);
	game.world.withhold(P.S_2_C_APPOINT_ITEM);
	await game.tap(tab.need("appoint_silver/one/button"));
	await game.tap(tab.need("appoint_gold/one/button"));
	// The silver draw was made but its answer is withheld, so the tap on gold must not send
	// another while that one is open.
	expect(game.role.count("draw")).toBe(1);

	// Losing the connection has to end the wait for the withheld answer, or the tab would refuse
	// draws from then on.
	game.world.cut();
	await game.pass(6000);
	tab = await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED);
	await game.tap(tab.need("appoint_gold/one/button"));
	expect(game.role.count("draw")).toBe(2);
});

it("tells the player to look when the connection breaks before ten draws are answered", async () => {
	await enter();
	await game.logInByPage();
	app.ui.hideAll();
	tab = await openTab(game, MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED);
	await game.tap(tab.need("appoint_gold/ten/button"));
	// The delay holds back the answer until the connection is dropped, and is lifted afterwards so
	// that it doesn't slow what follows.
	game.world.delay = 2000;
	await game.confirm();
	Connection.get().drop("test");
	game.world.delay = 0;
	await game.pass(3000);
	expect(game.toasts).toEqual([CUT_OFF]);
	await game.pass(5000);
	// The server did make the ten draws, which the client could not know when it lost the
	// connection. That is why the toast speaks of the break and not of a failed draw.
	expect(game.role.count("draw")).toBe(10);
});

it("draws only what was asked for when the chest comes late", async () => {
	await enter();
	const gold = game.role.amount(Kind.GOLD);
	// The mock keeps the callback of the picture, so the chest doesn't land until the test calls
	// it.
	const show = vi.spyOn(Pictures, "showAsyncImage").mockReturnValue();
	await game.tap(tab.need("appoint_gold/ten/button"));
	await game.confirm();
	await game.tapIn(V.APPOINT_TEN, "bg/continue");
	await game.confirm();
	// The chest lands after ten draws were already made through the continue button. As isOpening
	// is false by then, it must not send again: 10 draws for 360 gold, not 20.
	for (const [, , shown] of show.mock.calls) shown?.();
	await game.pass(1000);
	expect([game.role.count("draw"), gold - game.role.amount(Kind.GOLD)]).toEqual(
		[10, 360],
	);
});

it("warns that ten draws may still be made before they are paid for again", async () => {
	await enter();
	// The server takes 4000 longer than the client waits, so at the second tap nobody can tell
	// whether the first ten will still be made. The new question has to say so.
	game.world.deedDelay = PATIENCE + 4000;
	const ten = tab.need("appoint_gold/ten/button");
	await game.tap(ten);
	await game.confirm();
	await game.pass(PATIENCE + 500);
	app.ui.hide(V.APPOINT_TEN);
	await game.tap(ten);
	const { node } = game.view(V.MESSAGE_BOX_VIEW);
	const tips = node.part("bg/body/layout/tips", RichText);
	expect(tips.text).toContain(MAY_BE_DONE);
});

it("says so when its window closes before the ten draws are made", async () => {
	await enter();
	// The chest never lands here, so closing finds the request unsent: no draw on the server, and
	// one toast that says so.
	vi.spyOn(Pictures, "showAsyncImage").mockReturnValue();
	await game.tap(tab.need("appoint_gold/ten/button"));
	await game.confirm();
	await game.tapIn(V.APPOINT_TEN, "bg/confirm");
	expect([game.role.count("draw"), game.toasts]).toEqual([0, [CLOSED]]);
});

// The numbers are the delay of the answer and the pause before closing. In the first case the
// window closes while the answer is under way, in the second it has come and the reveal has begun.
it.each([
	["before the answer", 1000, 0],
	["while they are revealed", 0, 1000],
])(
	"tells what ten draws have brought when their window closes %s",
	async (_, delay, pause) => {
		await enter();
		const toast = vi.spyOn(app.ui, "showHyperText");
		await game.tap(tab.need("appoint_silver/ten/button"));
		game.world.delay = delay;
		await game.confirm();
		await game.pass(pause);
		game.view(V.APPOINT_TEN).disposeSelf();
		await game.pass(delay);
		// Ten calls and no more: a reward announced during the reveal must not be announced again
		// on closing.
		expect(toast).toHaveBeenCalledTimes(10);
	},
);

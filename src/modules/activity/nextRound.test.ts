/*
 * Holds a purchase window open across the end of an activity's round and checks that it is gone
 * once the next round has come with other goods. openOverTheEnd does the whole passage; the two
 * tests differ in the activity, the button and the window they look for.
 */
import { expect, it } from "vitest";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { ELDER } from "#sandbox/server/readyRoles";
import { openPanel } from "../../../tools/test/activities";
import { exchangeGoods } from "../../../tools/test/otherGoods";
import { TestGame } from "../../../tools/test/TestGame";

/** Seconds. */
const [BEFORE, AFTER] = [20, 12];

/** Opens what an activity offers shortly before its round ends, and lets time pass until the server has told of the next one, which offers other goods. */
async function openOverTheEnd(type: number, button: string): Promise<void> {
	const game = await TestGame.enter(ELDER);
	const panel = await openPanel(game, V.COLORFUL_ACTIVITY_VIEW, type);
	const { endTime = 0 } = app.role.activity.getActivityDayInfo(type) ?? {};
	// With an end at 1000 and a server time of 400, this skips 580 seconds, to 20 before the end.
	game.world.skip((endTime - BEFORE - clock.serverUTCTime) * 1000);
	await game.pass(700);
	await game.tap(panel.search(button) ?? panel);
	expect(
		app.ui.getView(V.MESSAGE_BOX_VIEW) ?? app.ui.getView(V.LATERN_SELECT_VIEW),
	).toBeTruthy();
	exchangeGoods();
	// The clock is read again: at 19 seconds before the end, this passes 31.
	await game.pass((endTime + AFTER - clock.serverUTCTime) * 1000);
}

it("a pack of the last round can't be bought when the next one's prices have come", async () => {
	await openOverTheEnd(ACTIVITY_TYPE.REBATE_SHOP, "btn_buy");
	expect(app.ui.getView(V.MESSAGE_BOX_VIEW)).toBeUndefined();
});

it("a wish can't be made by the last round's list", async () => {
	await openOverTheEnd(ACTIVITY_TYPE.LATERN, "btn");
	expect(app.ui.getView(V.LATERN_SELECT_VIEW)).toBeFalsy();
});

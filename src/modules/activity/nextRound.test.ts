import { expect, it } from "vitest";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { ELDER } from "#sandbox/server/readyRoles";
import { openPanel } from "../../../tools/test/activities";
import { exchangeGoods } from "../../../tools/test/otherGoods";
import { TestGame } from "../../../tools/test/TestGame";

const BEFORE = 20;

/** Opens what an activity offers shortly before its round ends, and lets time pass until so many seconds after it. The next round offers other goods; the client may not have been told yet. */
async function openOverTheEnd(
	type: number,
	button: string,
	seconds: number,
	isTold = true,
): Promise<TestGame> {
	const game = await TestGame.enter(ELDER);
	const panel = await openPanel(game, V.COLORFUL_ACTIVITY_VIEW, type);
	const { endTime = 0 } = app.role.activity.getActivityDayInfo(type) ?? {};
	game.world.skip((endTime - BEFORE - clock.serverUTCTime) * 1000);
	await game.pass(700);
	await game.tap(panel.search(button) ?? panel);
	expect(
		app.ui.getView(V.MESSAGE_BOX_VIEW) ?? app.ui.getView(V.LATERN_SELECT_VIEW),
	).toBeTruthy();
	exchangeGoods();
	if (!isTold) game.world.withhold(P.S_2_C_ACTIVITY_DAY);
	await game.pass((endTime + seconds - clock.serverUTCTime) * 1000);
	return game;
}

it.each([
	["when the next one's prices have come", 12, true],
	["before they are known", 2, false],
])(
	"a pack of the last round can't be bought %s",
	async (_, seconds, isTold) => {
		await openOverTheEnd(ACTIVITY_TYPE.REBATE_SHOP, "btn_buy", seconds, isTold);
		expect(app.ui.getView(V.MESSAGE_BOX_VIEW)).toBeUndefined();
	},
);

it("a wish can't be made by the last round's list", async () => {
	await openOverTheEnd(ACTIVITY_TYPE.LATERN, "btn", 2, false);
	expect(app.ui.getView(V.LATERN_SELECT_VIEW)).toBeFalsy();
});

import { expect, it, vi } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { ELDER } from "#sandbox/server/readyRoles";
import { TestGame } from "../../../tools/test/TestGame";

it("asks at a calm pace, not below another screen, and at once when that has gone", async () => {
	const game = await TestGame.enter(ELDER);
	await game.open(V.ARENA_VIEW);
	const sending = vi.spyOn(Connection.get(), "send");
	const questionsIn = async (ms: number) => {
		sending.mockClear();
		await game.pass(ms);
		return sending.mock.calls.filter(([id]) => id === P.C_2_S_ENTER_ATHLETICS)
			.length;
	};
	expect(await questionsIn(60_000)).toBeGreaterThan(9);
	expect(await questionsIn(60_000)).toBeLessThan(13);
	await game.open(V.ALL_MAIL_VIEW);
	expect(await questionsIn(20_000)).toBe(0);
	app.ui.hide(V.ALL_MAIL_VIEW);
	expect(await questionsIn(1500)).toBe(1);
});

/*
 * Counts the team number requests that an open tower view sends by itself over simulated minutes.
 */
import { expect, it, vi } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { ELDER } from "#sandbox/server/readyRoles";
import { TestGame } from "../../../tools/test/TestGame";

it("asks once a minute, whatever the player taps, and not below another screen", async () => {
	const game = await TestGame.enter(ELDER);
	const view = await game.open(V.KNIGHT_TOWER_VIEW);
	// Spying begins after the view has opened, so requests sent on opening are not counted.
	const sending = vi.spyOn(Connection.get(), "send");
	const requestsIn = async (ms: number) => {
		sending.mockClear();
		await game.pass(ms);
		return sending.mock.calls.filter(
			([id]) => id === P.C_2_S_KNIGHT_TOWER_TEAM_NUM,
		).length;
	};
	game.screen.tap(view);
	expect(await requestsIn(50_000)).toBe(0);
	// The two spans add up to 120 seconds, which hold two requests, one per minute; the tap before
	// them adds none.
	expect(await requestsIn(70_000)).toBe(2);
	await game.open(V.ALL_MAIL_VIEW);
	expect(await requestsIn(120_000)).toBe(0);
});

/*
 * Checks that red points follow what is left to do, with prepared roles on the sandbox server.
 * Each test first sees the mark lit, uses up what lit it, and then expects it gone.
 */
import { expect, it } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { JARS } from "#rules/jarRules";
import { explorations } from "#sandbox/server/features/ancient/explorations";
import { elite } from "#sandbox/server/features/campaigns/elite";
import { jars } from "#sandbox/server/features/daily/jars";
import { worldBoss } from "#sandbox/server/features/worldBoss";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { TestGame } from "../../../tools/test/TestGame";

it("marks the daily hub and its entries while something is left to do today", async () => {
	const game = await TestGame.enter(ELDER);
	const { role } = game;
	const hud = await game.open(V.MENU_VIEW);
	/** The marked entries, and whether the button in the city is. */
	const marks = async () => {
		// The hub is opened afresh for each reading, and closed again before the button in the
		// city is read.
		const hub = await game.open(V.DAILY_ACTIVITY_VIEW);
		await game.pass(300);
		const entries = hub
			.need("screen/body/entries")
			.nodes.filter((entry) => entry.need("bg/red_point").active)
			.map(({ label }) => label);
		await game.tap(hub.need("screen/common_head_ui/close_btn"));
		const button = needed(hud.search("btnDaily"));
		return [entries.join(), button.need("red_point").active];
	};
	expect(await marks()).toEqual(["boss,ancient,elite,jars", true]);

	// Changes the server's records directly, which stands for a day's play. The jars are played
	// through requests instead.
	elite.of(role).left = 0;
	worldBoss.of(role).left = 0;
	explorations.of(role).used = 9;
	// The hits left are asked for anew at each position, so no request goes out once they are used
	// up.
	for (let pos = 0; pos < JARS; pos++)
		if (jars.of(role).hitCount) send(P.C_2_S_PLAY_JAR_HIT, { pos, jarType: 0 });
	await game.pass(300);
	expect(await marks()).toEqual(["", false]);
});

it("marks the stable while a place is free there and a horse could take it", async () => {
	const game = await TestGame.enter(VETERAN);
	const mansion = await game.open(V.MANSION_VIEW);
	// The node is kept while the stable opens, so the mark has to go out without the mansion being
	// opened again.
	const mark = needed(mansion.search("redPoint"));
	expect(mark.active).toBe(true);
	await game.tap(needed(mansion.search("btnHorse")));
	const stable = game.view(V.STABLE_VIEW).node.need("screen/body");
	// A horse is chosen first, and training then takes the place that lit the mark.
	await game.tap(stable.need("btnHorse"));
	await game.tap(stable.need("actions/startTrainBtn"));
	expect(mark.active).toBe(false);
});

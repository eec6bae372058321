import { expect, it } from "vitest";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { TestGame } from "../../tools/test/TestGame";

it("loads the role once when the day changes and the server says nothing by itself", async () => {
	const game = await TestGame.enter({ level: 60 });
	const told: number[] = [];
	Connection.get().on(
		P.S_2_C_CHAR_INFO,
		({ buy_military_times }) => told.push(buy_military_times),
		"test",
	);
	const { role } = app;
	if (role.charInfo) role.charInfo.buy_military_times = 7;
	await game.pass(10_000);
	expect(told).toEqual([]);
	game.world.game.isQuiet = true;
	game.world.time.skip(86_400_000);
	await game.pass(10_000);
	expect(told).toHaveLength(1);
	await game.pass(10_000);
	expect(told).toHaveLength(1);
	expect(app.role.charInfo?.buy_military_times).toBe(0);
});

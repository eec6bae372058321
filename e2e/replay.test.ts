/*
 * Opens an address that carries a battle's `bid`, replays it from the result, and waits for the
 * result again.
 */
import { expect, onTestFinished, test } from "vitest";
import { playGame } from "./playGame";

test("a shared address replays a battle without a log-in", async () => {
	const game = await playGame({ path: "maker/h5/?bid=1001010000001" });
	onTestFinished(game.close);
	await game.tap("result_btn");
	await game.tap("replay_btn");
	await game.place("result_btn");
	expect(game.faults).toEqual([]);
});

import { expect, onTestFinished, test } from "vitest";
import { openGame } from "./openGame";

test("the page opens without an error", async () => {
	const game = await openGame();
	onTestFinished(game.close);

	await game.page.waitForLoadState("networkidle");

	expect(game.faults).toEqual([]);
});

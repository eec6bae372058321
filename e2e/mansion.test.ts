/*
 * Chooses a beauty in the mansion, then logs in again with the same role and waits for her
 * greeting.
 */
import { expect, it, onTestFinished } from "vitest";
import { playGame } from "./playGame";

it("lets the beauty who is chosen in the mansion greet the player at his next log-in", async () => {
	const game = await playGame({ path: "?view=MANSION_VIEW&role=elder" });
	onTestFinished(() => game.close());
	for (const node of [
		"btnConfidant",
		"heads/listItem0",
		"welcomeSetBtn",
		"ConfidantWelcomeSetUI/btnSure",
	])
		await game.tap(node);
	await game.rest();

	// Keeps the origin, so the same server and world answer, but drops the view from the query.
	await game.page.goto(new URL("?role=elder", game.page.url()).href);
	await game.place("ConfidantWelcomeUI/greeting");
	expect(game.faults).toEqual([]);
});

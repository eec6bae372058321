import { vi } from "vitest";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import type { NewRole } from "#sandbox/server/Game";
import { ELDER } from "#sandbox/server/readyRoles";
import { TestGame } from "./TestGame";

/** Begins a game for a guard that goes through all views: chance is the same each time, and long frames save time. */
export async function enterForGuard(
	who: Partial<NewRole> = ELDER,
): Promise<TestGame> {
	vi.spyOn(Math, "random").mockReturnValue(0.4);
	await loadTestTables();
	const game = await TestGame.enter(who);
	game.frame = 250;
	return game;
}

import { expect } from "vitest";
import { HeldState } from "./HeldState";
import type { TestGame } from "./TestGame";

/** Longer than an answer, and what it asks for, takes. */
const ANSWERS = 3000;

/** Does something that no window follows, and checks that the client then knows all that a new log-in would tell. */
export async function expectKnownWithoutWindow(
	game: TestGame,
	act: () => void,
	/** What the window has asked for before. */
	ask?: () => void,
): Promise<void> {
	const state = new HeldState(game);
	ask?.();
	await game.pass(ANSWERS);
	state.deeds.clear();
	act();
	await game.pass(ANSWERS);
	expect(state.deeds.size).toBeGreaterThan(0);
	expect([...state.compare()]).toEqual([]);
}

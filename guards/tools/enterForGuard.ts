import { expect, vi } from "vitest";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import type { NewRole } from "#sandbox/server/Game";
import { ELDER } from "#sandbox/server/readyRoles";
import { type LoneView, loneViews } from "../../src/devViews";
import { TestGame } from "../../tools/test/TestGame";

/** The feature that `npm test mail` names: then guards go through its windows alone. */
const { FEATURE } = process.env;

/** For their titles: by these `npm test` finds them. */
export const WINDOW = FEATURE ? `window of modules/${FEATURE}/` : "window";

/** The views that a guard goes through. */
export const guardedViews = (
	isWanted: (view: LoneView) => boolean = () => true,
): Promise<LoneView[]> =>
	loneViews(
		(view) =>
			(!FEATURE || view.prefab.includes(`/modules/${FEATURE}/`)) &&
			isWanted(view),
	);

/** A guard that meets nothing to look at guards nothing; in a single feature that may be so. */
export function expectSome(met: number): void {
	if (!FEATURE) expect(met).toBeGreaterThan(0);
}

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

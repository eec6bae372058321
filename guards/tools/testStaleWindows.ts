import { expect, it, vi } from "vitest";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { loneViews } from "../../src/devViews";
import { takeFaults } from "../../tools/test/faults";
import { TestGame } from "../../tools/test/TestGame";
import { dealt } from "./dealt";
import { overtakenWindows, staleWindows } from "./staleWindows";
import { unseenAnswers } from "./unseenAnswers";

/** So many test files share the views, to run side by side. */
const PARTS = 6;

const FRAME = 250;
const LONGEST = 300_000;

/** They lead an exploration, a contest, a hunt or a battle on, or found a team, so no two openings are alike. */
const RESTLESS =
	/^((CHALLENGE|COMPETITION)_VIEW\..*|ANCIENT_CITY_ONEKEY|CHILD_(SCHOOL_VIEW\.cities|PURPLE_VIEW\.(first|finished))|BATTLE_VIEW|HUNTING_VIEW\.playing|TROOP_TEAM_VIEW\.own)$/;

const IS_QUIET = process.env.SANDBOX_QUIET === "1";
/** The veteran meets what still opens or isn't paid for. He plays every third view, and others with the quiet server than without it. */
const VETERANS_TURN = IS_QUIET ? 1 : 3;

/** Features in which the player is alone with what he owns. */
const PRIVATE =
	/modules\/(ancient_city|appoint|assistant|child|command|common|common_activity|confidant|equipment|equipment_handle|general|login|military_book|new_guide|role_attr|stable|store|tavern|technology|tower)\//;

/** Tests one part of all views and tabs. */
export async function testStaleWindows(part: number): Promise<void> {
	vi.spyOn(Math, "random").mockReturnValue(0.4);
	await loadTestTables();
	const views = (
		await loneViews(({ name }) => dealt(name, PARTS) === part)
	).filter(({ name }) => !RESTLESS.test(name));

	const cases = views.flatMap((view) =>
		(dealt(`${view.name} of veteran`, 3) === VETERANS_TURN
			? [ELDER, VETERAN]
			: [ELDER]
		).map((who) => [view.name, view.prefab, who.name, who, view] as const),
	);
	// Any other server tells at least as much of them.
	const shared = views.filter(({ prefab }) => !PRIVATE.test(prefab));
	if (IS_QUIET)
		it.each(shared.map((view) => [view.name, view.prefab, view] as const))(
			"%s (%s) follows what another player does",
			async (_view, _prefab, view) => {
				const game = await TestGame.enter(ELDER);
				game.frame = FRAME;
				const old = await overtakenWindows(game, view);
				takeFaults();
				expect(old).toEqual([]);
			},
			LONGEST,
		);
	it.each(cases)(
		"%s (%s) of %s books what comes after it has closed, and never grows old",
		async (_view, _prefab, _name, who, view) => {
			const game = await TestGame.enter(who);
			game.frame = FRAME;
			const answers = await unseenAnswers(game, view);
			// Now the role has used up what it may do in a day.
			const stale = await staleWindows(game, view);
			// A sample that needs a state which the role has left says so.
			takeFaults();
			expect([...answers, ...stale]).toEqual([]);
		},
		LONGEST,
	);
}

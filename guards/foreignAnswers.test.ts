/*
 * Takes the guarded views one after another through a single game, once with late answers to
 * questions and once with late answers to deeds, and gathers the faults in a list that must end up
 * empty. The looking is done by foreignAnswers and foreignDeeds; the tests also hand expectSome
 * the number of cases that were really tried.
 */
import { expect, it } from "vitest";
import { CHILD_SECTION } from "#core/enum/ChildEnum";
import { needed } from "#core/view/samples";
import { careerOf, newTerm } from "#sandbox/server/features/children/cities";
import { childAt } from "#sandbox/server/features/confidants/offspring";
import { takeFaults } from "../tools/test/faults";
import type { TestGame } from "../tools/test/TestGame";
import {
	enterForGuard,
	expectSome,
	guardedViews,
	WINDOW,
} from "./tools/enterForGuard";
import { foreignAnswers } from "./tools/foreignAnswers";
import { foreignDeeds } from "./tools/foreignDeeds";

const LONGEST = 600_000;

it(
	`no ${WINDOW} shows a late answer to what another one has asked`,
	async () => {
		const game = await enterForGuard();
		const found: string[] = [];
		let compared = 0;
		for (const view of await guardedViews()) {
			const foreign = await foreignAnswers(game, view);
			// An empty array counts as compared, being truthy; a view without a result adds
			// neither to the count nor to the faults.
			if (foreign) compared++;
			found.push(...(foreign ?? []));
			// A sample that needs a state which the role has left says so. A broken connection would hide all that follows.
			const broken = takeFaults().filter((fault) => /frame/.test(fault));
			found.push(...broken.map((fault) => `${view.name}: ${fault}`));
		}
		expectSome(compared);
		expect(found).toEqual([]);
	},
	LONGEST,
);

it(
	`no late answer to a deed disturbs another ${WINDOW}`,
	async () => {
		const game = await enterForGuard();
		await shareCities(game);
		// One set serves all views, so its size at the end covers the whole run.
		const tried = new Set<string>();
		const found: string[] = [];
		for (const view of await guardedViews())
			found.push(...(await foreignDeeds(game, view, tried)));
		takeFaults();
		expectSome(tried.size);
		expect(found).toEqual([]);
	},
	LONGEST,
);

/** Two children govern cities, in the midst of their terms. */
async function shareCities(game: TestGame): Promise<void> {
	const [GOVERNOR, BROTHER] = [2, 3];
	Object.assign(needed(childAt(game.role, BROTHER)), {
		stage: CHILD_SECTION.ELEVEN,
		awakening: null,
	});
	// Only the brother gets a new term; the governor must have one already, since the loop below
	// needs both.
	careerOf(game.role, BROTHER).term = newTerm(game.role, 24);
	for (const pos of [GOVERNOR, BROTHER])
		Object.assign(needed(careerOf(game.role, pos).term), { quarter: 3 });
	await game.logInAgain();
}

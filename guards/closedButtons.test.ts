import { expect, it } from "vitest";
import { PushButton } from "#core/look/PushButton";
import { app } from "#framework/app";
import { takeFaults } from "../tools/test/faults";
import {
	enterForGuard,
	expectSome,
	guardedViews,
	WINDOW,
} from "./tools/enterForGuard";
import { OUTSIDE, standAlone } from "./tools/openAlone";
import { tapAll } from "./tools/tapAll";

const LONGEST = 600_000;
const FRAME = 250;
const OPENING = 1500;
/** For samples that get their view by several answers. */
const LONGEST_OPENING = 5000;

/** A refusal for a level that the player hasn't reached. */
const TOO_LOW = /VIP|级/;
/** They are held down, choose the most that is chosen already, or belong to a book that the sample makes up. */
const LEFT_OUT = /^btnSure$|max(_btn)?$|MilitaryBook_RankUp/i;

it(
	`what the player's level closes in a ${WINDOW} looks closed, and each closed button says why`,
	async () => {
		const game = await enterForGuard({ level: 100 });
		const found: string[] = [];
		let explained = 0;
		for (const view of await guardedViews(
			({ prefab }) => !OUTSIDE.test(prefab),
		)) {
			const root = await standAlone(game, view, LONGEST_OPENING);
			await game.pass(OPENING);
			for (const tap of root?.activeInTree ? await tapAll(game, root) : []) {
				const { button, isOffered, refusal, faults } = tap;
				const { label, path } = button.node;
				if (!(button instanceof PushButton)) continue;
				if (LEFT_OUT.test(label) || LEFT_OUT.test(path)) continue;
				if (isOffered) {
					if (TOO_LOW.test(refusal))
						found.push(
							`${view.name}: looks open, but says "${refusal}": ${path}`,
						);
				} else if (faults.length)
					found.push(`${view.name}: says nothing: ${path}`);
				else explained++;
			}
			app.ui.hideAll();
			await game.pass(FRAME);
			// A sample that needs a higher level says so.
			takeFaults();
		}
		expectSome(explained);
		expect(found).toEqual([]);
	},
	LONGEST,
);

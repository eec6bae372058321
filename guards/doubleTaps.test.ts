import { expect, it, vi } from "vitest";
import { middleOf } from "#engine/boxes";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { ELDER } from "#sandbox/server/readyRoles";
import { loneViews } from "../src/devViews";
import { isDeed } from "../tools/test/refuse";
import { TestGame } from "../tools/test/TestGame";
import { buttonsOf } from "./tools/onScreen";
import { openAlone } from "./tools/openAlone";

/** Milliseconds between both halves of a double tap; by then a quick server has answered. */
const HALF = 100;
const OPENING = 900;

/** In these the next reward moves up below the finger: in the same row, or with a row of its own. */
const LISTS = [
	"COMMON_ACTIVITY_VIEW.level",
	"COLORFUL_ACTIVITY_VIEW.rebels",
	"NEW_TASK_VIEW",
];

await loadTestTables();
const views = await loneViews(({ name }) => LISTS.includes(name));

it.each(views.map((view) => [view.name, view] as const))(
	"a double tap on the first row of %s takes one reward, and a later tap the next",
	async (_, view) => {
		const game = await TestGame.enter(ELDER);
		game.world.deedDelay = 0;
		await openAlone(game, view);
		await game.pass(OPENING);
		const [, button] =
			[...buttonsOf(game, view)].find(([place]) =>
				/listItem0\/.*(btn|btnDraw)$/.test(place),
			) ?? [];
		if (!button) throw new Error("there is no reward");
		const handlerOf = vi.spyOn(game.world.game.requests, "handlerOf");
		const place = middleOf(button.boxInWorld());
		const rewards: number[] = [];
		for (const pause of [HALF, OPENING, OPENING]) {
			game.screen.tap(place);
			await game.pass(pause);
			rewards.push(handlerOf.mock.calls.filter(([id]) => isDeed(id)).length);
		}
		expect(rewards).toEqual([1, 1, 2]);
	},
);

import { expect, it, vi } from "vitest";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { ELDER } from "#sandbox/server/readyRoles";
import { takeFaults } from "../tools/test/faults";
import { foreignAnswers } from "../tools/test/foreignAnswers";
import { TestGame } from "../tools/test/TestGame";
import { loneViews } from "./devViews";

const LONGEST = 600_000;

it(
	"no window shows a late answer to what another one has asked",
	async () => {
		vi.spyOn(Math, "random").mockReturnValue(0.4);
		await loadTestTables();
		const game = await TestGame.enter(ELDER);
		game.frame = 250;
		const found: string[] = [];
		let compared = 0;
		for (const view of await loneViews()) {
			const foreign = await foreignAnswers(game, view);
			if (foreign) compared++;
			found.push(...(foreign ?? []));
			// A sample that needs a state which the role has left says so. A broken connection would hide all that follows.
			const broken = takeFaults().filter((fault) => /frame/.test(fault));
			found.push(...broken.map((fault) => `${view.name}: ${fault}`));
		}
		expect(compared).toBeGreaterThan(0);
		expect(found).toEqual([]);
	},
	LONGEST,
);

import { expect, it } from "vitest";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { type LoneView, loneViews } from "../../src/devViews";
import { takeFaults } from "../../tools/test/faults";
import { dealt } from "./dealt";
import { OUTSIDE } from "./openAlone";
import { Refuser } from "./Refuser";

/** So many test files share the features, to run side by side. */
const PARTS = 3;
const LONGEST = 600_000;

/** Their samples make up what the client holds. After a refusal the server puts that right. */
const MADE_UP =
	/^(ChildPurpleDigPopUI\/bg\/digBtn|ChildPurpleUI\/screen\/body\/\/btnOut|ChildSchoolUI\/.*\/btn(Choose|Other|Awake|ReStudy)|world_boss_offer_reward_ui\/.*\/btn_take) /;

const UNTOLD = /says nothing|tells "/;

const featureOf = ({ prefab }: LoneView) => prefab.split("/")[2] ?? "";

/** Tests one part of all features. */
export async function testRefusals(part: number): Promise<void> {
	await loadTestTables();
	const views = await loneViews(
		(view) =>
			!OUTSIDE.test(view.prefab) && dealt(featureOf(view), PARTS) === part,
	);
	it.each([...new Set(views.map(featureOf))])(
		"modules/%s/ tells what the server refuses",
		async (feature) => {
			let player: Refuser | undefined;
			const found: string[] = [];
			for (const view of views.filter((one) => featureOf(one) === feature)) {
				// What is done in one window may close the buttons of the next.
				player = await Refuser.enter(player);
				for (const fault of await player.visit(view))
					if (!MADE_UP.test(fault) || UNTOLD.test(fault)) found.push(fault);
				// A sample that needs a state which the role has left says so.
				takeFaults();
				await player.end();
			}
			const impatient = await Refuser.enter();
			if (player) found.push(...(await impatient.hurry(player)));
			takeFaults();
			expect(found).toEqual([]);
		},
		LONGEST,
	);
}

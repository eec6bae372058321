import { dirname } from "node:path";
import { expect, it, vi } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Frame } from "#core/look/Frame";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { ELDER } from "#sandbox/server/readyRoles";
import { audit, isOfPicture } from "../tools/shot/audit";
import { arrive } from "../tools/test/arrive";
import { takeFaults } from "../tools/test/faults";
import { OUTSIDE, shownNodes, standAlone } from "../tools/test/openAlone";
import { TestGame } from "../tools/test/TestGame";
import { vainTaps } from "../tools/test/vainTaps";
import { loneViews } from "./devViews";

const LONGEST = 600_000;
const FRAME = 250;
/** Milliseconds that every answer takes, and in which a window moves in. */
const [LATE, OPENING] = [3000, 1250];
/** A sample may need several answers before it can open its view. */
const LONGEST_OPENING = 5 * LATE;

/** What they lead to may be there already, and a tip shows only while its button is held. */
const IDLE = /^(btnSearch|btnMax|goBtn|btn_tips)$/;

it(
	"no window shows or offers what it can't know before its first answers",
	async () => {
		vi.spyOn(Math, "random").mockReturnValue(0.4);
		await loadTestTables();
		const game = await TestGame.enter(ELDER);
		const { world } = game;
		game.frame = FRAME;
		const found: string[] = [];
		let feature = "";
		for (const view of await loneViews(({ prefab }) => !OUTSIDE.test(prefab))) {
			// Only a player who has just arrived has had none of the answers.
			if (dirname(view.prefab) !== feature)
				await arrive(world, { account: game.role.saved.account });
			feature = dirname(view.prefab);
			world.delay = LATE;
			const root = await standAlone(game, view, LONGEST_OPENING);
			await game.pass(OPENING);
			if (root?.activeInTree) {
				const faults = audit(game.screen.scene);
				const vain = (await vainTaps(game, root))
					.filter(({ button }) => !IDLE.test(button.node.label))
					.map(
						({ button: { text, node }, fault }) =>
							`"${text}" ${fault}: ${node.path}`,
					);
				const empty = shownNodes(root).filter(isEmptyState);
				const places = empty.map(({ path }) => path);
				await game.pass(LATE);
				const wrong = empty.flatMap((node, i) =>
					root.activeInTree && !node.activeInTree
						? `something is there after all: ${places[i]}`
						: [],
				);
				found.push(
					...[
						...faults.filter((fault) => !isOfPicture(fault)),
						...vain,
						...wrong,
					].map((fault) => `${view.name}: ${fault}`),
				);
			}
			world.delay = 0;
			app.ui.hideAll();
			await game.pass(FRAME);
			// A sample that needs a state which the role has left says so.
			takeFaults();
		}
		expect(found).toEqual([]);
	},
	LONGEST,
);

/** One whose text ends with dots says itself that the answer is awaited. */
const isEmptyState = (node: SceneNode) =>
	node.get(Frame)?.frame === "empty" &&
	!node.parentNode?.need("text").get(Label)?.text.endsWith("…");

it("names no amounts and ranks before they are known", async () => {
	const game = await TestGame.enter(ELDER);
	for (const [view, place] of [
		[V.STONE_SYNTHESIS_VIEW, "haveValue"],
		[V.CROSSBATTLE_CREATE_TEAM_VIEW, "passed"],
		[V.BORROW_ARROW_RANK_VIEW, "list"],
		[V.BORROW_ARROW_RANK_VIEW, "own"],
		[V.EIGHTTROOPS_RANK_VIEW, "own"],
	] as const) {
		game.world.delay = LATE;
		const node = (await game.open(view)).search(place);
		const tells = () =>
			Boolean(node?.opacity) &&
			shownNodes(node as SceneNode).some((one) =>
				one.components.some((part) => "text" in part && part.text !== ""),
			);
		expect(tells(), `${view} ${place}`).toBe(false);
		await game.pass(2 * LATE);
		expect(tells(), `${view} ${place}`).toBe(true);
		game.world.delay = 0;
		app.ui.hideAll();
		await game.pass(FRAME);
	}
});

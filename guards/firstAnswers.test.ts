import { expect, it } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { ELDER } from "#sandbox/server/readyRoles";
import { audit, isOfPicture } from "../tools/shot/audit";
import { arrive } from "../tools/test/arrive";
import { takeFaults } from "../tools/test/faults";
import { TestGame } from "../tools/test/TestGame";
import { enterForGuard, guardedViews, WINDOW } from "./tools/enterForGuard";
import { OUTSIDE, shownNodes, standAlone } from "./tools/openAlone";
import { type Tap, tapAll } from "./tools/tapAll";

const LONGEST = 600_000;
const FRAME = 250;
/** Milliseconds that every answer takes, and in which a window moves in. */
const [LATE, OPENING] = [3000, 1250];
/** A sample may need several answers before it can open its view. */
const LONGEST_OPENING = 5 * LATE;

/** What they lead to may be there already, a tip shows only while its button is held, and nothing has been written to send. */
const IDLE = /^(btnSearch|btnMax|goBtn|btn_tips|btn_send)$/;

/** Warnings that are true before the answers: that they are awaited. */
const TRUE_AT_ONCE = /稍候|稍后/;

it(
	`no ${WINDOW} shows or offers what it can't know before its first answers`,
	async () => {
		const game = await enterForGuard();
		const { world } = game;
		const found: string[] = [];
		let prefab = "";
		for (const view of await guardedViews(
			({ prefab }) => !OUTSIDE.test(prefab),
		)) {
			// Only a player who has just arrived has had none of the answers.
			if (view.prefab !== prefab)
				await arrive(world, { account: game.role.saved.account });
			prefab = view.prefab;
			world.delay = LATE;
			const root = await standAlone(game, view, LONGEST_OPENING);
			await game.pass(OPENING);
			if (root?.activeInTree) {
				const faults = audit(game.screen.scene);
				const taps = await tapAll(game, root);
				const vain = taps
					.filter((tap) => tap.isOffered && !IDLE.test(tap.button.node.label))
					.flatMap(({ button: { node }, faults }) =>
						faults.map((fault) => `a tap ${fault}: ${node.path}`),
					);
				const later = [
					emptyStates(shownNodes(root)),
					...taps.flatMap(({ opened }) => [emptyStates(opened), blank(opened)]),
					refusals(game, root, taps),
				];
				await game.pass(LATE);
				const wrong = root.activeInTree
					? (await Promise.all(later.map((look) => look()))).flat()
					: [];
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

/** Looks again once the answers have come, and returns what was wrong before. */
type SecondLook = () => string[] | Promise<string[]>;

/** Lists that were said to be empty. */
function emptyStates(shown: readonly SceneNode[]): SecondLook {
	const empty = shown.filter(isEmptyState);
	const places = empty.map(({ path }) => path);
	// What was opened is closed by now, but would still show it.
	const isOff = (node: SceneNode): boolean => {
		const { parentNode: parent } = node;
		if (!parent || !shown.includes(parent)) return false;
		return !node.active || isOff(parent);
	};
	return () =>
		empty.flatMap((node, i) =>
			isOff(node) ? [`something is there after all: ${places[i]}`] : [],
		);
}

/** Panels that were opened without a text. */
function blank(opened: readonly SceneNode[]): SecondLook {
	const hasText = (node: SceneNode): boolean =>
		Boolean(node.get(Label)?.text || node.get(RichText)?.text) ||
		node.nodes.some(hasText);
	if (opened.some(hasText)) return () => [];
	return () =>
		opened
			.filter(hasText)
			.slice(0, 1)
			.map(({ path }) => `opens before its content: ${path}`);
}

/** Warnings that a button gives no more, and those that asked for a choice before there was one. */
function refusals(
	game: TestGame,
	root: SceneNode,
	taps: readonly Tap[],
): SecondLook {
	const refused = taps
		.filter(({ refusal }) => refusal && !TRUE_AT_ONCE.test(refusal))
		.map((tap) => ({ ...tap, place: tap.button.node.path }));
	const countButtons = () =>
		shownNodes(root).filter((node) => node.get(Button)).length;
	const choices = countButtons();
	return async () => {
		const buttons = refused.map(({ button }) => button);
		const hasMore = countButtons() > choices;
		const late = await tapAll(game, root, buttons);
		return refused.flatMap(({ button, refusal, place }) => {
			const now = late.find((tap) => tap.button === button);
			// The taps in between have chosen something.
			const isFalse = /^请先点?选/.test(refusal)
				? hasMore
				: now?.refusal !== refusal;
			return now && isFalse
				? [`says "${refusal}" before it can know: ${place}`]
				: [];
		});
	};
}

/** One whose text ends with dots says itself that the answer is awaited. */
const isEmptyState = (node: SceneNode) =>
	node.get(Frame)?.frame === "empty" &&
	!node.parentNode?.need("text").get(Label)?.text.endsWith("…");

it("names no amounts and ranks before they are known", async () => {
	const game = await TestGame.enter(ELDER);
	// The window before the ranking asks for the difficulty.
	await game.open(V.EIGHTTROOPS_ENTER_VIEW);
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

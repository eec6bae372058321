import { ConfirmRow } from "#core/look/ConfirmRow";
import { ViewBase } from "#core/view/ViewBase";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { QUESTION_VIEWS } from "#utils/spend";
import type { LoneView } from "../../src/devViews";
import { reaches, touchable } from "../../tools/test/reachable";
import type { TestGame } from "../../tools/test/TestGame";

/** Until a tap has led to its request or question. */
export const REACTION = 250;
/** On many screens, and the same everywhere. */
const SHARED = /\/common_head_ui\/|^MenuUI\/|^chatBtn/;

/** The ids of all windows, but for those that don't count. */
export const windowsOf = (
	{ screen }: TestGame,
	but: readonly string[] = [],
): string =>
	screen.scene
		.all(ViewBase)
		.filter(({ node }) => node.activeInTree)
		.map(({ viewModule }) => viewModule)
		.filter((id) => !but.includes(id))
		.join();

/** What can be tapped now, by its place; of the rows of a list only the first. */
export function buttonsOf(
	{ screen }: TestGame,
	{ prefab }: LoneView,
): Map<string, SceneNode> {
	const buttons = new Map<string, SceneNode>();
	for (const node of touchable(screen.scene)) {
		const place = node.path.replace(
			/^.*UIRoot\/\w+\/|\/\d+(?=\/|$)/g,
			(part) => (part.startsWith("/") ? "/*" : ""),
		);
		const isShared = SHARED.test(place) && !/MenuUI/.test(prefab);
		if (!isShared && !buttons.has(place) && reaches(screen, node))
			buttons.set(place, node);
	}
	return buttons;
}

/** The box in which the game asks the player something now, if any. */
export const questionBox = () =>
	QUESTION_VIEWS.flatMap((id) => app.ui.getView(id) ?? [])[0];

/** Says yes to whatever the game asks back. */
export async function confirm(game: TestGame): Promise<void> {
	const question = game.screen.scene
		.all(ConfirmRow)
		.filter(({ node }) => node.activeInTree)
		.map((row) => row.confirm.node)
		.findLast((node) => reaches(game.screen, node));
	if (!question) return;
	game.screen.tap(question);
	await game.pass(REACTION);
}

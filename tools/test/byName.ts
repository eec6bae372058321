import { ConfirmRow } from "#core/look/ConfirmRow";
import { needed } from "#core/view/samples";
import type { SceneNode } from "#engine/SceneNode";
import type { TestGame } from "./TestGame";

/** A second tap within this time may count as a slip of the finger. */
const TAP_PAUSE = 600;

/** The visible node of the view at the end of these names, whatever lies between them. */
export function seen(
	game: TestGame,
	view: string,
	...names: readonly string[]
): SceneNode | undefined {
	const find = (node: SceneNode, name: string): SceneNode[] =>
		node.nodes
			.filter(({ active }) => active)
			.flatMap((one) => (one.label === name ? [one] : find(one, name)));
	return names.reduce(
		(nodes, name) => nodes.flatMap((node) => find(node, name)),
		[game.view(view).node],
	)[0];
}

export async function tapSeen(
	game: TestGame,
	view: string,
	...names: readonly string[]
): Promise<void> {
	await game.pass(TAP_PAUSE);
	await game.tap(needed(seen(game, view, ...names)));
}

/** Taps what can't be undone, and confirms it. */
export async function decideSeen(
	game: TestGame,
	view: string,
	...names: readonly string[]
): Promise<void> {
	await tapSeen(game, view, ...names);
	await game.confirm();
}

/** Confirms a pop-up with a `ConfirmRow`. */
export async function confirmView(game: TestGame, view: string): Promise<void> {
	const [row] = game.view(view).node.all(ConfirmRow);
	await game.tap(needed(row).confirm.node);
}

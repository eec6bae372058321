import { vi } from "vitest";
import { ViewModule as V, type ViewShowType } from "#core/enum/ViewModule";
import { giveUp } from "#core/view/samples";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import type { LoneView } from "../../src/devViews";
import { loadPrefab } from "../../src/prefabs";
import type { TestGame } from "../../tools/test/TestGame";

/** Prefabs of views some of which can't do without an app, a channel or a log-in. */
export const OUTSIDE =
	/modules\/(fcm|hot_update|loading|login|main|new_guide|new_role|recharge|register|server|start)\//;

/** Opens a view once all others have closed. Its sample may need a state that has ended; then nothing opens. */
export async function openAlone(
	game: TestGame,
	view: LoneView,
	closing = game.frame,
): Promise<void> {
	giveUp();
	app.ui.hideAll();
	await game.pass(closing);
	new Promise((done) => done(view.open())).catch(() => {});
}

/** What `app.ui.show` takes to open a window again. */
export type Opening = readonly [
	id: string,
	type: ViewShowType | null,
	parent: string | null,
	...params: unknown[],
];

/** Runs what opens a view, and returns how the view, or the common window around it, was opened. */
export async function openingsOf(
	view: LoneView,
	open: () => Promise<void>,
): Promise<readonly Opening[]> {
	const showing = vi.spyOn(app.ui, "show");
	await open();
	const calls = showing.mock.calls as unknown as readonly Opening[];
	const openings = calls.filter(([id]) =>
		[view.prefab, V.COMMON_VIEW].includes(id),
	);
	showing.mockRestore();
	return openings;
}

/** Opens a view alone, and returns its node once that is on the screen; nothing if it takes too many ms. */
export async function standAlone(
	game: TestGame,
	view: LoneView,
	patience: number,
): Promise<SceneNode | undefined> {
	const prefab = await loadPrefab(view.prefab);
	await openAlone(game, view);
	const find = () =>
		shownNodes(game.screen.scene).find(({ source }) => source === prefab);
	for (let ms = 0; ms < patience && !find(); ms += game.frame)
		await game.pass(game.frame);
	return find();
}

/** The node and all below it that are switched on. */
export const shownNodes = (node: SceneNode): SceneNode[] =>
	node.activeInTree ? [node, ...node.nodes.flatMap(shownNodes)] : [];

import { PushButton } from "#core/look/PushButton";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { ActivityWindow } from "#modules/activity/ActivityWindow";
import type { TestGame } from "./TestGame";

/** Opens an activity window on one of its panels. */
export async function openPanel(
	game: TestGame,
	view: string,
	type: number,
): Promise<SceneNode> {
	return selectPanel(game, await game.open(view), type);
}

export async function selectPanel(
	game: TestGame,
	window: SceneNode,
	type: number,
): Promise<SceneNode> {
	window.get(ActivityWindow)?.changeActivity(type);
	await game.pass(300);
	return window.need(`screen/body/rightView/panel${type}`);
}

export const rowOf = (panel: SceneNode, index: number): SceneNode =>
	panel.need(`reward/body/content/listItem${index}`);

export const buttonOf = (panel: SceneNode, index: number): PushButton =>
	rowOf(panel, index).part("operation/btn", PushButton);

/** The rows in sight, each as its title and what it offers: a mark, or whether its button is ready. */
export function rowsOf(panel: SceneNode): string[] {
	const { rows } = panel.part("reward/body", RecyclingList);
	return [...rows.keys()].sort().map((index) => {
		const row = rowOf(panel, index);
		const mark = ["ing", "got"].find(
			(name) => row.need("operation").need(name).active,
		);
		const offer = buttonOf(panel, index).isReady ? "ready" : "unready";
		return `${row.part("title", Label).text} ${mark ?? offer}`;
	});
}

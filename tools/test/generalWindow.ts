import { ViewModule } from "#core/enum/ViewModule";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { GeneralListPanel } from "#modules/general/list/GeneralListPanel";
import type { TestGame } from "./TestGame";

/** Opens the general window, and returns the body of the tab. */
export async function openTab(
	game: TestGame,
	menuId: number,
	...params: unknown[]
): Promise<SceneNode> {
	const window = await game.open(ViewModule.COMMON_VIEW, menuId, "", ...params);
	await game.pass(700);
	return window.need(`container/${menuId}/body`);
}

/** Scrolls the tab's list to a general, and returns his row. */
export function rowOf(tab: SceneNode, id: number): SceneNode {
	const list = tab.getBelow(GeneralListPanel)?.svGeneralList;
	const index = app.role.general.allGenerals.findIndex((one) => one.id === id);
	list?.scrollToItem(index);
	const row = list?.rows.get(index);
	if (!row) throw new Error(`general ${id} is not listed`);
	return row.need("general");
}

export const textOf = (node: SceneNode, path: string): string =>
	node.part(path, Label).text;

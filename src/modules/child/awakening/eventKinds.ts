import { MavoPath } from "#config/MavoPath";
import { PortraitCell } from "#core/look/PortraitCell";
import { partOf } from "#core/view/lookup";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";

/** The painting of a kind of events. */
export const sceneOf = (kind: number | string): string =>
	`${MavoPath.CHILD_UI}event_${kind}`;

/** A step of a run: the painting in a cell, its kind below. */
export function showStep(node: SceneNode, kind: number, isDone: boolean): void {
	node.ensure(PortraitCell).setFields({
		picture: `${sceneOf(kind)}_icon`,
		quality: isDone ? 4 : 1,
		state: isDone ? "selected" : "normal",
	});
	partOf(node, "name", Label).text =
		app.staticData.types.getEventTypeName(kind);
}

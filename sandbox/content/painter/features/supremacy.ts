/*
 * Hands paths that begin with ui_a_3043_ in the supremacy folder to stageView.
 */
import type { PictureRule } from "../painters";
import { stageView } from "../places/maps/poster";

export const rules: readonly PictureRule[] = [
	[/^images\/modules\/supremacy\/ui_a_3043_/, stageView],
];

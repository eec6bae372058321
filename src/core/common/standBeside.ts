/*
 * Measures both nodes, with their points in the coordinates of the tip's parent, lets `placeTip`
 * choose a point, and moves the tip there.
 */
import { TIPS_POS_TYPE } from "#core/enum/TipsPathEnum";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { placeTip } from "./tipPlace";

/** Puts a small window beside the node that it belongs to, inside the screen. */
export function standBeside(
	tip: SceneNode,
	owner: SceneNode,
	posType: TIPS_POS_TYPE = TIPS_POS_TYPE.NORMAL,
	fixed: { readonly x: number; readonly y: number } = { x: 0, y: 0 },
): void {
	const { parentNode: layer, anchorX, anchorY, scale } = tip;
	// The tip must already hang in the tree; without a parent it stays where it is.
	if (!layer) return;
	const box = owner.boxInWorld();
	const { x, y } = layer.fromWorld(box);
	tip.position.copyFrom(
		placeTip(posType, {
			owner: { ...box, x, y },
			anchor: layer.fromWorld(owner.toWorld({ x: 0, y: 0 })),
			tip: {
				width: tip.width * scale.x,
				height: tip.height * scale.y,
				anchorX,
				anchorY,
			},
			screen: { width: app.ui.realWidth, height: app.ui.realHeight },
			fixed,
		}),
	);
}

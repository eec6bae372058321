import type { SceneNode } from "#engine/SceneNode";

const FAINT = 110;

/** Things and people that can't be used now are faint. */
export function showFaint(node: SceneNode, isFaint = true): void {
	node.opacity = isFaint ? FAINT : 255;
}

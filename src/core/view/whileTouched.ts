import type { SceneNode } from "#engine/SceneNode";

/** Tells when a finger comes to rest on the node, and when it is gone. */
export function whileTouched(
	node: SceneNode,
	tell: (isTouched: boolean) => void,
): void {
	node.onTouch("start", () => tell(true));
	node.onTouch("end", () => tell(false));
	node.onTouch("cancel", () => tell(false));
}

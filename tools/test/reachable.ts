import { middleOf } from "#engine/boxes";
import type { SceneNode } from "#engine/SceneNode";
import type { TestScreen } from "#engine/testing";

/** Nodes that take touches, whether or not something lies over them. */
export const touchable = (root: SceneNode): SceneNode[] =>
	root.active
		? [
				...(root.touchListeners.length ? [root] : []),
				...root.nodes.flatMap(touchable),
			]
		: [];

/** Whether a tap on the middle of the node is the node's. */
export function reaches({ scene, touches }: TestScreen, node: SceneNode) {
	const middle = middleOf(node.boxInWorld());
	return scene.coversWorld(middle) && touches.pathAt(middle).includes(node);
}

import { Point } from "pixi.js";
import type { Box, SceneNode } from "#engine/SceneNode";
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
	const { x, y, width, height } = node.boxInWorld();
	const middle = new Point(x + width / 2, y + height / 2);
	return scene.coversWorld(middle) && touches.pathAt(middle).includes(node);
}

/** Whether two boxes cover each other by more than `rim`. */
export const overlap = (a: Box, b: Box, rim = 0): boolean =>
	a.x + rim < b.x + b.width &&
	b.x + rim < a.x + a.width &&
	a.y + rim < b.y + b.height &&
	b.y + rim < a.y + a.height;

import type { SceneNode } from "./SceneNode";

/** The room that a node takes beside its neighbours: its box with its scale, not turned. */
export const widthOf = (n: SceneNode) => n.width * Math.abs(n.scale.x);
export const heightOf = (n: SceneNode) => n.height * Math.abs(n.scale.y);

/** From the left edge of that room to the node's position; mirroring turns the node round it. */
export const leftPart = (n: SceneNode) =>
	widthOf(n) * (n.scale.x < 0 ? 1 - n.anchorX : n.anchorX);

/** From the lower edge of that room up to the node's position. */
export const lowerPart = (n: SceneNode) =>
	heightOf(n) * (n.scale.y < 0 ? 1 - n.anchorY : n.anchorY);

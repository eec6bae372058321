import { Point } from "pixi.js";
import { middleOf } from "#engine/boxes";
import type { SceneNode } from "#engine/SceneNode";
import type { TestScreen } from "#engine/testing";
import { reaches, touchable } from "./reachable";

/** Screen units for one point of a phone's page. */
const UNIT = 2;
/** A finger lands so far from the middle of what it aims at. */
const OFF = 21 * UNIT;
/** What is smaller, in width or height, may be a neighbour that keeps its taps. */
const NEIGHBOUR = 300;

/** What a finger misses on a phone, though it hits nothing else that is as small. */
export function missedTaps(screen: TestScreen, view?: SceneNode): string[] {
	if (!view) return [];
	const { scene, touches } = screen;
	const isNeighbour = ({ width, height }: SceneNode) =>
		Math.min(width, height) < NEIGHBOUR;
	const isMissedAt = (node: SceneNode, point: Point) => {
		if (!scene.coversWorld(point) || node.coversWorld(point)) return false;
		const path = touches.pathAt(touches.aim(point));
		return !path.includes(node) && !(path[0] && isNeighbour(path[0]));
	};
	touches.unit = UNIT;
	const missed = touchable(view)
		.filter((node) => node.isTapped && isNeighbour(node))
		.filter((node) => reaches(screen, node))
		.filter((node) => {
			const { x, y } = middleOf(node.boxInWorld());
			return [-OFF, OFF].some(
				(off) =>
					isMissedAt(node, new Point(x + off, y)) ||
					isMissedAt(node, new Point(x, y + off)),
			);
		});
	touches.unit = 1;
	return missed.map(({ path }) => path);
}

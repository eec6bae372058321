import { Point } from "pixi.js";
import { common, middleOf } from "#engine/boxes";
import type { SceneNode } from "#engine/SceneNode";
import type { TestScreen } from "#engine/testing";
import { reaches, touchable } from "./reachable";

/** Screen units for one point of a phone's page. */
const UNIT = 2;
/** A finger lands so far from the middle of what it aims at. */
const OFF = 21 * UNIT;
/** What is smaller, in width or height, is small. */
const NEIGHBOUR = 300;

/** What a finger misses on a phone, though there is nothing else as small around it. */
export function missedTaps(screen: TestScreen, view?: SceneNode): string[] {
	if (!view) return [];
	const { scene, touches } = screen;
	const small = touchable(scene)
		.filter(({ isTapped, width, height }) => {
			return isTapped && Math.min(width, height) < NEIGHBOUR;
		})
		.filter((node) => reaches(screen, node));
	const isMissedAt = (node: SceneNode, x: number, y: number) => {
		const point = new Point(x, y);
		const finger = { x: x - OFF, y: y - OFF, width: 2 * OFF, height: 2 * OFF };
		return (
			scene.coversWorld(point) &&
			!touches.pathAt(touches.aim(point)).includes(node) &&
			!small.some(
				(other) => other !== node && common(other.boxInWorld(), finger),
			)
		);
	};
	touches.unit = UNIT;
	const missed = small.filter((node) => {
		const { x, y } = middleOf(node.boxInWorld());
		return [-OFF, OFF].some(
			(off) => isMissedAt(node, x + off, y) || isMissedAt(node, x, y + off),
		);
	});
	touches.unit = 1;
	return missed.map(({ path }) => path);
}

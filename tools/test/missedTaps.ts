import { Point } from "pixi.js";
import { common, middleOf } from "#engine/boxes";
import type { SceneNode } from "#engine/SceneNode";
import type { TestScreen } from "#engine/testing";
import { reaches, touchable } from "./reachable";

/** Screen units for one point of a phone's page. */
const UNIT = 2;
const FINGER = 44 * UNIT;
/** A finger lands so far from the middle of what it aims at. */
const OFF = 21 * UNIT;
/** What is smaller, in width or height, is small. */
const SMALL = 300;

const SIDES = [
	[1, 0],
	[-1, 0],
	[0, 1],
	[0, -1],
] as const;

/** What a finger misses on a phone, though there is nothing else to tap around it. */
export function missedTaps(screen: TestScreen, view?: SceneNode): string[] {
	if (!view) return [];
	const { scene, touches } = screen;
	const all = touchable(scene).filter(({ isTapped }) => isTapped);
	const isSmall = (node: SceneNode) => {
		const { width, height } = node.boxInWorld();
		return Math.min(width, height) < SMALL;
	};
	const isMissedAt = (node: SceneNode, x: number, y: number) => {
		const point = new Point(x, y);
		const finger = {
			x: x - FINGER / 2,
			y: y - FINGER / 2,
			width: FINGER,
			height: FINGER,
		};
		return (
			scene.coversWorld(point) &&
			!touches.pathAt(touches.aim(point)).includes(node) &&
			!all.some(
				(other) =>
					other !== node &&
					common(other.boxInWorld(), finger) &&
					(isSmall(other) || !other.coversWorld(middleOf(node.boxInWorld()))),
			)
		);
	};
	touches.unit = UNIT;
	const missed = all.filter((node) => {
		if (!isSmall(node) || !reaches(screen, node)) return false;
		const box = node.boxInWorld();
		const { x, y } = middleOf(box);
		return SIDES.some(([right, up]) => {
			const edge = new Point(
				x + right * (box.width / 2 - 1),
				y + up * (box.height / 2 - 1),
			);
			const isSeen = touches.pathAt(edge).includes(node);
			return isSeen && isMissedAt(node, x + right * OFF, y + up * OFF);
		});
	});
	touches.unit = 1;
	return missed.map(({ path }) => path);
}

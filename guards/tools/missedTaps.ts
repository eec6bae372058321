import { Point } from "pixi.js";
import { middleOf } from "#engine/boxes";
import type { SceneNode } from "#engine/SceneNode";
import type { TestScreen } from "#engine/testing";

/** Screen units for one point of a phone's page. */
const UNIT = 2;
/** So far from its middle a finger hits a small thing. */
const REACH = 22 * UNIT;
/** Whatever is wider and higher may leave its rim to what lies on it. */
const LARGE = 132 * UNIT;
/** Screen units from one tapped place to the next. Distances are known no better. */
const STEP = 20;
/** A finger that is nearly as far from something else may hit nothing. */
const CLEARLY = 1.5;

/** The places around one, in steps, the nearest first. */
const steps = Math.ceil(REACH / STEP);
const sides = Array.from({ length: 2 * steps + 1 }, (_, i) => i - steps);
const around = sides
	.flatMap((right) =>
		sides.map((up) => ({ right, up, length: STEP * Math.hypot(right, up) })),
	)
	.toSorted((a, b) => a.length - b.length);

/** Taps all over the screen of a phone, and tells where that hits anything but the nearest thing. */
export function missedTaps({ scene, touches }: TestScreen): string[] {
	const columns = Math.floor(scene.width / STEP);
	const rows = Math.floor(scene.height / STEP);
	const pointAt = (column: number, row: number) =>
		new Point((column + 0.5) * STEP, (row + 0.5) * STEP);
	const tappedAt = (point: Point) =>
		touches.pathAt(point).find(({ isTapped }) => isTapped);
	const things = Array.from({ length: columns }, (_, column) =>
		Array.from({ length: rows }, (_, row) => tappedAt(pointAt(column, row))),
	);
	const faultAt = (x: number, y: number) => {
		const point = pointAt(x, y);
		const below = things[x]?.[y];
		const near = around.flatMap(({ right, up, length }) => {
			const node = things[x + right]?.[y + up];
			return node ? { node, length } : [];
		});
		const [nearest] = near;
		if (!nearest || (!below && isPart(nearest.node))) return [];
		const meant = touches.aim(point);
		const hit = meant === point ? below : tappedAt(meant);
		const lengthTo = (isMeant: (node: SceneNode) => boolean) =>
			near.find(({ node }) => isMeant(node))?.length;
		const hitLength = lengthTo((node) => node === hit) ?? 0;
		const nextLength = lengthTo((node) => node !== nearest.node) ?? Infinity;
		const isRight = () => {
			if (below && hit !== below)
				return hit && isLarge(below) && liesOn(hit, below);
			if (hit) return hitLength <= nearest.length + 1.5 * STEP;
			return (
				nextLength <= CLEARLY * nearest.length + STEP ||
				!isBeside(nearest.node, point)
			);
		};
		return isRight()
			? []
			: `a finger hits ${hit?.path ?? "nothing"} instead of ${nearest.node.path}`;
	};
	touches.unit = UNIT;
	const faults = things.flatMap((column, x) =>
		column.flatMap((_, y) => faultAt(x, y)),
	);
	touches.unit = 1;
	return [...new Set(faults)];
}

function isLarge(node: SceneNode): boolean {
	const { width, height } = node.boxInWorld();
	return Math.min(width, height) >= LARGE;
}

/** Around it lies something else to tap, of which the steps may have seen nothing. */
function isPart({ parentNode }: SceneNode): boolean {
	return parentNode !== null && (parentNode.isTapped || isPart(parentNode));
}

const liesOn = (node: SceneNode, ground: SceneNode) =>
	ground.coversWorld(middleOf(node.boxInWorld()));

/** The finger is beside what is seen of the node, but surely on it if that is made as wide and high as a finger. */
function isBeside(node: SceneNode, { x, y }: Point): boolean {
	const box = node.seenBoxInWorld();
	if (!box) return false;
	const middle = middleOf(box);
	const [right, up] = [Math.abs(x - middle.x), Math.abs(y - middle.y)];
	const isIn = (least: number) =>
		right < Math.max(least, box.width / 2) &&
		up < Math.max(least, box.height / 2);
	return isIn(REACH - 1) && !isIn(0);
}

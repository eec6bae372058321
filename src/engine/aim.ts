import { Point, type PointData } from "pixi.js";
import { middleOf } from "./boxes";
import { type Box, SceneNode } from "./SceneNode";

/** In points of the page: so wide and high is what a finger hits. */
const TAP_AREA = 44;
/** Whatever is wider and higher has room enough to leave some to the small things on it. */
const LARGE = 132;
/** The nearest edge means a point so far inside the box, in screen units: on its border a tap might miss. */
const RIM = 1;
/**
 * Points of a box that are tried in turn, as parts of the way from its nearest edge to its middle. The first one where a
 * tap reaches the thing counts: its edge may be transparent, or something else may lie over it.
 */
const INWARDS = [0, 0.1, 0.2, 0.35, 0.5];

/**
 * The point that a finger means: one on a small thing, if it lies beside that and on nothing else to tap.
 * `unit` screen units are one point of the page, and `tappedAt` tells what a tap somewhere would reach.
 */
export function aim(
	point: Point,
	scene: SceneNode,
	unit: number,
	tappedAt: (point: Point) => SceneNode | undefined,
): Point {
	const reach = (TAP_AREA / 2) * unit;
	const owner = tappedAt(point);
	if (owner && !isLarge(owner.boxInWorld(), LARGE * unit)) return point;
	const [nearest, ...others] = [...beside(scene, point, reach)]
		.filter(
			(node) =>
				node !== owner &&
				(!owner || owner.coversWorld(middleOf(node.boxInWorld()))),
		)
		.flatMap((node) => wayTo(node, point, tappedAt) ?? [])
		.toSorted((a, b) => a.length - b.length);
	const isMeant =
		nearest &&
		isInTapArea(nearest.box, point, reach) &&
		!others.some((other) => isBetween(nearest, other));
	return isMeant ? nearest.goal : point;
}

/** From a finger to the nearest point of a thing. */
interface Way {
	/** What is seen of the thing. */
	readonly box: Box;
	readonly goal: Point;
	readonly x: number;
	readonly y: number;
	readonly length: number;
}

/** None leads to what is hidden. */
function wayTo(
	node: SceneNode,
	from: PointData,
	tappedAt: (point: Point) => SceneNode | undefined,
): Way | undefined {
	const box = node.seenBoxInWorld();
	if (!box) return undefined;
	const [edge, middle] = [nearestIn(box, from), middleOf(box)];
	const goal = INWARDS.map(
		(part) =>
			new Point(
				edge.x + (middle.x - edge.x) * part,
				edge.y + (middle.y - edge.y) * part,
			),
	).find((point) => tappedAt(point) === node);
	if (!goal) return undefined;
	const [x, y] = [goal.x - from.x, goal.y - from.y];
	return { box, goal, x, y, length: Math.hypot(x, y) };
}

function nearestIn(box: Box, { x, y }: PointData): Point {
	const clamp = (at: number, start: number, size: number) => {
		const rim = Math.min(RIM, size / 2);
		return Math.min(start + size - rim, Math.max(start + rim, at));
	};
	return new Point(clamp(x, box.x, box.width), clamp(y, box.y, box.height));
}

/** The finger has come down between the two, and not clearly beside the nearest one. */
function isBetween(nearest: Way, other: Way): boolean {
	const opposed = -(nearest.x * other.x + nearest.y * other.y);
	return (
		opposed > (nearest.length * other.length) / 2 &&
		other.length < 1.5 * nearest.length
	);
}

const isLarge = ({ width, height }: Box, least: number) =>
	Math.min(width, height) >= least;

/** The box, made as wide and high as a finger, covers the point. */
function isInTapArea(box: Box, point: PointData, reach: number): boolean {
	const middle = middleOf(box);
	return (
		Math.abs(point.x - middle.x) <= Math.max(reach, box.width / 2) &&
		Math.abs(point.y - middle.y) <= Math.max(reach, box.height / 2)
	);
}

/** What can be tapped and lies beside this point of the parent's units, but no further off than that. */
function* beside(
	parent: SceneNode,
	point: Point,
	reach: number,
): Generator<SceneNode> {
	for (const node of parent.children) {
		if (!(node instanceof SceneNode) || !node.active || !node.isTouchable)
			continue;
		node.updateLocalTransform();
		const at = node.localTransform.applyInverse(point, new Point());
		const ownReach = reach / Math.abs(node.scaleX);
		const { x, y, width, height } = node.ownBox();
		const gap = Math.hypot(
			Math.max(x - at.x, 0, at.x - x - width),
			Math.max(y - at.y, 0, at.y - y - height),
		);
		if (!node.clips || gap < ownReach) yield* beside(node, at, ownReach);
		if (node.isTapped && gap < ownReach) yield node;
	}
}

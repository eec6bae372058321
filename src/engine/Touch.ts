import { Point, type PointData } from "pixi.js";
import { middleOf } from "./boxes";
import { clock } from "./clock";
import { guard } from "./fault";
import { type Box, SceneNode } from "./SceneNode";
import { DOUBLE_TAP } from "./tap";

/** A mouse that isn't pressed only enters and leaves. */
export type TouchPhase =
	"start" | "move" | "end" | "cancel" | "wheel" | "enter" | "leave";

/** In points of the page: so far a finger rolls during a tap, and so wide and high is what it hits. */
const ROLL = 8;
const TAP_AREA = 44;
/** In screen units: so deep a finger that lands beside a thing is taken to lie on it. */
const RIM = 1;
/** Whatever is wider and higher has room enough to leave some to the small things on it. */
const LARGE = 132;

/** One finger from its first to its last contact, in screen units from the lower left. */
export class Touch {
	readonly point: Point;
	readonly previous: Point;
	readonly first: Point;
	scrollY = 0;
	/** Milliseconds for which its start or end has waited to be handled, as on a busy device. */
	delay = 0;
	/** Once it has moved this far it drags and no longer taps. */
	roll = ROLL;
	/** From the finger to the point that it means. */
	aside: PointData = { x: 0, y: 0 };
	/** The component that this touch clicks, should it end as a tap. */
	answeredBy: object | null = null;

	/** The nodes where it began, the topmost first; each but the last has let it pass. */
	readonly targets: SceneNode[] = [];
	/** One path a target, the deepest node first. */
	readonly paths: SceneNode[][] = [];
	/** The node whose listener is being called. */
	current: SceneNode | null = null;
	/** What lies below the latest of them may have this touch too. */
	passed = false;
	private stopped = false;

	constructor(
		readonly id: number,
		x: number,
		y: number,
		/** All fingers that are down now. */
		readonly all: ReadonlyMap<number, Touch>,
	) {
		this.point = new Point(x, y);
		this.previous = new Point(x, y);
		this.first = new Point(x, y);
	}

	/** The node where the touch began, below all that let it pass. */
	get target(): SceneNode | null {
		return this.targets.at(-1) ?? null;
	}

	/** How far the finger has moved since the last event. */
	get delta(): Point {
		return new Point(
			this.point.x - this.previous.x,
			this.point.y - this.previous.y,
		);
	}

	/** How far the finger is from where it began. */
	get distance(): number {
		return Math.hypot(this.point.x - this.first.x, this.point.y - this.first.y);
	}

	/** The finger rests on a node where it began: it may roll off its edge. */
	isOn(node: SceneNode): boolean {
		return this.distance < this.roll || node.coversWorld(this.point);
	}

	/** No further node gets this event. */
	stop(): void {
		this.stopped = true;
	}

	/**
	 * The node goes on alone: everything below it gets a cancel that ends
	 * there, and its ancestors get nothing more of this touch.
	 */
	take(node: SceneNode): void {
		for (const path of this.paths) {
			const at = path.indexOf(node);
			if (at < 0) continue;
			const lost = path.slice(0, at);
			path.splice(0, path.length, node);
			this.send("cancel", lost);
		}
	}

	moveTo(x: number, y: number): void {
		this.previous.copyFrom(this.point);
		this.point.set(x + this.aside.x, y + this.aside.y);
	}

	/** Capture from the root down, then up again; `path` begins with the deepest node. */
	send(phase: TouchPhase, path: readonly SceneNode[]): void {
		const outer = this.stopped;
		this.stopped = false;
		const nodes = [...path];
		// A listener may take the touch over: then the rest of the path has left it.
		for (const node of nodes.toReversed())
			if (path.includes(node)) this.tell(node, phase, true);
		for (const node of nodes)
			if (path.includes(node)) this.tell(node, phase, false);
		this.stopped = outer;
	}

	private tell(node: SceneNode, phase: TouchPhase, capture: boolean): void {
		if (this.stopped || !node.activeInTree) return;
		this.current = node;
		for (const listener of [...node.touchListeners])
			if (listener.phase === phase && listener.capture === capture)
				guard(
					() => `touch ${phase} on ${node.path}`,
					() => listener.hear(this),
				);
	}
}

/** Screen units within which both halves of a double tap lie. */
const NEAR = 24;

/** Sends every event of a finger to the node where it began. */
export class TouchRouter {
	/** Screen units for one point of the page. */
	unit = 1;
	/** The latest touch, and when it was made. */
	private last: { readonly touch: Touch; readonly at: number } | null = null;
	private readonly touches = new Map<number, Touch>();
	private readonly paused = new Set<SceneNode>();
	private only: SceneNode | null = null;
	/** The path below the mouse. */
	private hovered: SceneNode[] = [];

	constructor(
		private readonly scene: SceneNode,
		/** Called for every touch that begins, whoever gets it. */
		private readonly onStart?: (touch: Touch) => void,
	) {}

	/** Lets touches reach this subtree alone; null opens everything again. */
	restrictTo(node: SceneNode | null): void {
		this.only = node;
	}

	pause(node: SceneNode): void {
		this.paused.add(node);
	}

	resume(node: SceneNode): void {
		this.paused.delete(node);
	}

	start(id: number, x: number, y: number, delay = 0): void {
		const aim = this.aim(new Point(x, y));
		const touch = new Touch(id, aim.x, aim.y, this.touches);
		touch.aside = { x: aim.x - x, y: aim.y - y };
		touch.roll = ROLL * this.unit;
		touch.delay = delay;
		this.touches.set(id, touch);
		this.last = { touch, at: clock.now - delay };
		this.onStart?.(touch);
		const heard = new Set<SceneNode>();
		for (const node of hits(this.scene, touch.point)) {
			if (heard.has(node) || !this.reaches(node)) continue;
			const path = upwards(node).filter((n) => !heard.has(n));
			for (const n of path) heard.add(n);
			touch.targets.push(node);
			touch.paths.push(path);
			touch.passed = node.letsThrough(touch.point);
			touch.send("start", path);
			if (!touch.passed) break;
		}
	}

	/** Whether a touch there is the second half of a double tap whose first one has put something else there. */
	isLeftOver(x: number, y: number, at: number): boolean {
		if (!this.last) return false;
		const { touch, at: before } = this.last;
		const point = new Point(x + touch.aside.x, y + touch.aside.y);
		const isSecondHalf =
			at - before < DOUBLE_TAP &&
			touch.distance < NEAR &&
			Math.hypot(point.x - touch.point.x, point.y - touch.point.y) < NEAR;
		if (!isSecondHalf) return false;
		// A cover that let the first one pass may still lie there.
		if (!touch.target?.activeInTree) return true;
		const [target] = this.pathAt(point);
		return !target || !touch.targets.includes(target);
	}

	/** A touch that no node gets. */
	ignore(id: number, x: number, y: number): void {
		this.touches.set(id, new Touch(id, x, y, this.touches));
	}

	move(id: number, x: number, y: number): void {
		const touch = this.touches.get(id);
		if (!touch) {
			this.hover(x, y);
			return;
		}
		touch.moveTo(x, y);
		for (const path of [...touch.paths]) touch.send("move", path);
	}

	end(id: number, x: number, y: number, delay = 0): void {
		const touch = this.touches.get(id);
		if (!touch) return;
		touch.delay = delay;
		touch.moveTo(x, y);
		this.finish(touch, (begun) =>
			begun?.activeInTree && touch.isOn(begun) ? "end" : "cancel",
		);
	}

	/** The host took the finger away. */
	cancel(id: number): void {
		const touch = this.touches.get(id);
		if (touch) this.finish(touch, () => "cancel");
	}

	wheel(x: number, y: number, scrollY: number): void {
		const touch = new Touch(-1, x, y, this.touches);
		touch.scrollY = scrollY;
		touch.send("wheel", this.pathAt(touch.point));
	}

	private hover(x: number, y: number): void {
		const touch = new Touch(-1, x, y, this.touches);
		const before = this.hovered;
		const now = this.pathAt(touch.point);
		this.hovered = now;
		const without = (path: SceneNode[], other: SceneNode[]) =>
			path.filter((node) => !other.includes(node));
		touch.send("leave", without(before, now));
		touch.send("enter", without(now, before));
	}

	/** What a finger at this point means: a point on a small thing, if it lies beside that and on nothing else to tap. */
	aim(point: Point): Point {
		const reach = (TAP_AREA / 2) * this.unit;
		const owner = this.tappedAt(point);
		if (owner && !isLarge(owner.boxInWorld(), LARGE * this.unit)) return point;
		const near = [...beside(this.scene, point, reach)]
			.filter(
				(node) => !owner || owner.coversWorld(middleOf(node.boxInWorld())),
			)
			.map((node) => ({ node, ...wayTo(node.boxInWorld(), point) }))
			.toSorted((a, b) => a.length - b.length);
		const isThere = ({ node, goal }: Way & { node: SceneNode }) =>
			this.tappedAt(goal) === node;
		const nearest = near.find(isThere);
		const isMeant =
			nearest &&
			isInTapArea(nearest.node.boxInWorld(), point, reach) &&
			!near.some((other) => isBetween(nearest, other) && isThere(other));
		return isMeant ? nearest.goal : point;
	}

	private tappedAt(point: Point): SceneNode | undefined {
		return this.pathAt(point).find(({ isTapped }) => isTapped);
	}

	/** The nodes that a touch there would reach, the deepest first. */
	pathAt(point: Point): SceneNode[] {
		for (const node of hits(this.scene, point))
			if (!node.letsThrough(point) && this.reaches(node)) return upwards(node);
		return [];
	}

	private finish(
		touch: Touch,
		phaseFor: (begun: SceneNode | undefined) => TouchPhase,
	): void {
		this.touches.delete(touch.id);
		for (const path of touch.paths) touch.send(phaseFor(path[0]), path);
	}

	private reaches(node: SceneNode): boolean {
		const path = upwards(node);
		if (this.only && !path.includes(this.only)) return false;
		return !path.some((n) => this.paused.has(n));
	}
}

function upwards(node: SceneNode): SceneNode[] {
	const path: SceneNode[] = [];
	for (let at: SceneNode | null = node; at; at = at.parentNode) path.push(at);
	return path;
}

/** Nodes that listen to touches under a point of the parent's units, topmost first. */
function* hits(node: SceneNode, point: Point): Generator<SceneNode> {
	if (!node.active || (node.clips && !node.covers(point))) return;
	node.sortChildren();
	for (const child of node.children.toReversed()) {
		if (!(child instanceof SceneNode)) continue;
		child.updateLocalTransform();
		yield* hits(child, child.localTransform.applyInverse(point, new Point()));
	}
	if (node.touchListeners.length && node.covers(point)) yield node;
}

/** From a finger to the nearest point of something. */
interface Way {
	readonly goal: Point;
	readonly x: number;
	readonly y: number;
	readonly length: number;
}

function wayTo(box: Box, from: PointData): Way {
	const clamp = (at: number, start: number, size: number) => {
		const rim = Math.min(RIM, size / 2);
		return Math.min(start + size - rim, Math.max(start + rim, at));
	};
	const goal = new Point(
		clamp(from.x, box.x, box.width),
		clamp(from.y, box.y, box.height),
	);
	const [x, y] = [goal.x - from.x, goal.y - from.y];
	return { goal, x, y, length: Math.hypot(x, y) };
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
		if (!(node instanceof SceneNode) || !node.active) continue;
		node.updateLocalTransform();
		const at = node.localTransform.applyInverse(point, new Point());
		const ownReach = reach / Math.abs(node.scaleX);
		const { x, y, width, height } = node.ownBox();
		const gap = Math.hypot(
			Math.max(x - at.x, 0, at.x - x - width),
			Math.max(y - at.y, 0, at.y - y - height),
		);
		if (!node.clips || gap < ownReach) yield* beside(node, at, ownReach);
		if (node.isTapped && gap > 0 && gap < ownReach) yield node;
	}
}

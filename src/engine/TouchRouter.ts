import { Point } from "pixi.js";
import { aim } from "./aim";
import { clock } from "./clock";
import { SceneNode } from "./SceneNode";
import { Touch, type TouchPhase } from "./Touch";
import { asWished } from "./wishes";

/** In points of the page: so far a finger rolls during a tap. */
const ROLL = 8;
/** A second tap within so many milliseconds isn't meant for what the first one has opened: nobody reads so fast. */
const UNSEEN = 300;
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
		if (this.isLeftOver(x, y, clock.now - delay)) {
			// A finger that no node gets isn't a mouse that hovers.
			this.touches.set(id, new Touch(id, x, y, this.touches));
			return;
		}
		const goal = this.aim(new Point(x, y));
		const touch = new Touch(id, goal.x, goal.y, this.touches);
		touch.aside = { x: goal.x - x, y: goal.y - y };
		touch.delay = delay;
		this.last = { touch, at: clock.now - delay };
		this.onStart?.(touch);
		this.begin(touch);
	}

	private begin(touch: Touch): void {
		touch.roll = ROLL * this.unit;
		this.touches.set(touch.id, touch);
		const heard = new Set<SceneNode>();
		hit(this.scene, touch.point, (node) => {
			if (heard.has(node) || !this.reaches(node)) return false;
			const path = upwards(node).filter((n) => !heard.has(n));
			for (const n of path) heard.add(n);
			touch.targets.push(node);
			touch.paths.push(path);
			touch.passed = node.letsThrough(touch.point);
			touch.send("start", path);
			return !touch.passed;
		});
	}

	/** Whether a touch there is the second half of a double tap whose first one has put something else there. */
	isLeftOver(x: number, y: number, at: number): boolean {
		if (!this.last) return false;
		const { touch, at: before } = this.last;
		const point = new Point(x + touch.aside.x, y + touch.aside.y);
		const isSecondHalf =
			at - before < UNSEEN &&
			touch.distance < NEAR &&
			Math.hypot(point.x - touch.point.x, point.y - touch.point.y) < NEAR;
		if (!isSecondHalf) return false;
		// A cover that let the first one pass may still lie there.
		if (!touch.target?.activeInTree) return true;
		const [target] = this.pathAt(point);
		return !target || !touch.targets.includes(target);
	}

	move(id: number, x: number, y: number): void {
		const touch = this.touches.get(id);
		if (!touch) {
			this.hover(x, y);
			return;
		}
		touch.moveTo(x, y);
		const ground = this.groundOf(touch);
		if (ground) {
			this.cancel(id);
			this.begin(ground);
			ground.moveTo(x, y);
		}
		const moved = ground ?? touch;
		for (const path of [...moved.paths]) moved.send("move", path);
	}

	/** A finger that drags means what it lies on, if that moves, and not the small thing beside it. */
	private groundOf(touch: Touch): Touch | undefined {
		const { first, aside } = touch;
		if (touch.distance < touch.roll || !Math.hypot(aside.x, aside.y)) return;
		const point = new Point(first.x - aside.x, first.y - aside.y);
		const isMoved = this.pathAt(point).some(
			(node) =>
				node.touchListeners.some(({ phase }) => phase === "move") &&
				!touch.paths.flat().includes(node),
		);
		if (isMoved) return new Touch(touch.id, point.x, point.y, this.touches);
	}

	end(id: number, x: number, y: number, delay = 0): void {
		const touch = this.touches.get(id);
		if (!touch) return;
		touch.delay = delay;
		touch.moveTo(x, y);
		// A drop or a double tap asks for something as a button does.
		asWished(() =>
			this.finish(touch, (begun) =>
				begun?.activeInTree && touch.isOn(begun) ? "end" : "cancel",
			),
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

	/** The point that a finger there means. */
	aim(point: Point): Point {
		return aim(point, this.scene, this.unit, (at) => this.tappedAt(at));
	}

	private tappedAt(point: Point): SceneNode | undefined {
		// Beyond the edge no window covers what lies below it.
		if (!this.scene.covers(point)) return undefined;
		return this.pathAt(point).find(({ isTapped }) => isTapped);
	}

	/** The nodes that a touch there would reach, the deepest first. */
	pathAt(point: Point): SceneNode[] {
		const node = hit(
			this.scene,
			point,
			(node) => !node.letsThrough(point) && this.reaches(node),
		);
		return node ? upwards(node) : [];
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

/** The topmost node that listens to touches under a point of the parent's units, and takes this one. */
function hit(
	node: SceneNode,
	point: Point,
	takes: (node: SceneNode) => boolean,
): SceneNode | undefined {
	if (node.clips && !node.covers(point)) return undefined;
	node.sortChildren();
	for (const child of node.children.toReversed()) {
		if (!(child instanceof SceneNode) || !child.active || !child.isTouchable)
			continue;
		child.updateLocalTransform();
		const at = child.localTransform.applyInverse(point, new Point());
		const taker = hit(child, at, takes);
		if (taker) return taker;
	}
	const isTaken =
		node.touchListeners.length > 0 && node.covers(point) && takes(node);
	return isTaken ? node : undefined;
}

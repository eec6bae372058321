import { Point, type PointData } from "pixi.js";
import { guard } from "./fault";
import type { SceneNode } from "./SceneNode";

/** A mouse that isn't pressed only enters and leaves. */
export type TouchPhase =
	"start" | "move" | "end" | "cancel" | "wheel" | "enter" | "leave";

/** One finger from its first to its last contact, in screen units from the lower left. */
export class Touch {
	readonly point: Point;
	readonly previous: Point;
	readonly first: Point;
	scrollY = 0;
	/** Milliseconds for which its start or end has waited to be handled, as on a busy device. */
	delay = 0;
	/** Once it has moved this far it drags and no longer taps. */
	roll = 0;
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

import type { PointData } from "pixi.js";
import { Component } from "./Component";
import type { SceneNode } from "./SceneNode";
import type { Touch } from "./Touch";

const ABOVE_ALL = 1e6;

/** What is dragged and where it may go. */
export interface Drag {
	/** Makes the node that follows the finger; null refuses the drag. */
	ghost(): SceneNode | null;
	/** The nodes on which it can be dropped. */
	targets(): readonly SceneNode[];
	/** The finger has come over another target, or over none. */
	onOver?(target: SceneNode | null, ghost: SceneNode): void;
	/** The finger has left at this point of the screen; not called back over the dragged node. */
	onDrop(target: SceneNode | null, point: PointData): void;
	/** The drag is over, with or without a drop. */
	onEnd?(): void;
}

/** Lets a finger carry a stand-in of its node to another node. No click follows a drag. */
export class Draggable extends Component {
	/** The direction in which a drag begins; the other one is left to a list around the node. */
	axis: "x" | "y" | "both" = "both";

	private drag: Drag | null = null;
	private finger: Touch | null = null;
	/** The list around the node, and the touch that scrolls it by this node. */
	private tray: SceneNode | null = null;
	private scrolling: Touch | null = null;
	private carried: { drag: Drag; ghost: SceneNode } | null = null;
	private target: SceneNode | null = null;

	override onAdd(): void {
		this.node.onTouch("start", (touch) => {
			if (this.isActive) this.finger ??= touch;
		});
		this.node.onTouch("move", (touch) => this.move(touch));
		this.node.onTouch("end", (touch) => this.release(touch));
		this.node.onTouch("cancel", (touch) => {
			if (touch === this.finger && !this.carried) this.scrolling = touch;
			this.release(touch);
		});
	}

	override onDisable(): void {
		this.scrolling = null;
		this.finish();
	}

	/** A finger that has begun to scroll this list still drags the node once it leaves a row upwards, or a column to the right. */
	liftOutOf(tray: SceneNode): void {
		if (tray === this.tray) return;
		this.tray = tray;
		// Heard before the list itself, which then stays where it is.
		tray.onTouch("move", (touch) => this.lift(touch, tray), true);
		for (const phase of ["end", "cancel"] as const)
			tray.onTouch(phase, (touch) => {
				if (touch !== this.scrolling) return;
				this.scrolling = null;
				this.release(touch);
			});
	}

	/** Takes the place of an earlier drag; null lets nothing be dragged. */
	offer(drag: Drag | null): void {
		this.drag = drag;
	}

	private lift(touch: Touch, tray: SceneNode): void {
		if (touch !== this.scrolling) return;
		const { point, first } = touch;
		const hasLeft =
			this.axis === "x"
				? point.x > first.x && !tray.coversWorld({ x: point.x, y: first.y })
				: point.y > first.y && !tray.coversWorld({ x: first.x, y: point.y });
		if (!this.carried && hasLeft) {
			this.finger = touch;
			this.begin(touch);
		}
		this.carry(touch);
	}

	private move(touch: Touch): void {
		if (touch !== this.finger) return;
		if (!this.carried && this.wants(touch)) this.begin(touch);
		this.carry(touch);
	}

	private carry(touch: Touch): void {
		if (!this.carried) return;
		// A list around the node must not scroll meanwhile.
		touch.stop();
		const { drag, ghost } = this.carried;
		ghost.position.copyFrom(touch.point);
		const target = targetAt(drag, touch.point);
		if (target === this.target) return;
		this.target = target;
		drag.onOver?.(target, ghost);
	}

	private wants({ point, first, distance, roll }: Touch): boolean {
		const isAcross = Math.abs(point.x - first.x) > Math.abs(point.y - first.y);
		const fits = this.axis === "both" || (this.axis === "x") === isAcross;
		return fits && distance >= roll;
	}

	private begin(touch: Touch): void {
		const { drag } = this;
		const ghost = drag?.ghost();
		if (!drag || !ghost) {
			this.finger = null;
			return;
		}
		touch.answeredBy = this;
		ghost.zIndex = ABOVE_ALL;
		rootOf(this.node).addChild(ghost);
		this.carried = { drag, ghost };
	}

	private release(touch: Touch): void {
		if (touch !== this.finger) return;
		const drag = this.carried?.drag;
		const { point } = touch;
		const isDrop = drag && !this.node.coversWorld(point);
		this.finish();
		if (isDrop) drag.onDrop(targetAt(drag, point), point);
	}

	private finish(): void {
		const { carried } = this;
		this.finger = this.carried = this.target = null;
		carried?.ghost.destroy();
		carried?.drag.onEnd?.();
	}
}

const targetAt = (drag: Drag, point: PointData): SceneNode | null =>
	drag.targets().find((node) => node.activeInTree && node.coversWorld(point)) ??
	null;

const rootOf = (node: SceneNode): SceneNode =>
	node.parentNode ? rootOf(node.parentNode) : node;

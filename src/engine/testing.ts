import type { PointData } from "pixi.js";
import { HandTime } from "./HandTime";
import { type Element, instantiate } from "./jsx-runtime";
import { Scene, SceneNode } from "./SceneNode";
import { TouchRouter } from "./Touch";

const FRAME = 16;

/** A screen without a picture, for tests: nodes, fingers, and a clock that a test turns by hand. */
export class TestScreen {
	readonly time = HandTime.take();
	readonly scene: Scene;
	readonly touches: TouchRouter;

	constructor(width = 1334, height = 750) {
		this.scene = new Scene(width, height);
		this.touches = new TouchRouter(this.scene);
	}

	/** Puts a tree into the middle of the screen. */
	show(element: Element): SceneNode {
		const node = instantiate(element);
		node.x += this.scene.width / 2;
		node.y += this.scene.height / 2;
		return this.scene.addChild(node);
	}

	/** A finger comes down, on the middle of a node or at a point. */
	press(at: SceneNode | PointData, finger = 1): void {
		const { x, y } = pointOf(at);
		this.touches.start(finger, x, y);
	}

	move(at: SceneNode | PointData, finger = 1): void {
		const { x, y } = pointOf(at);
		this.touches.move(finger, x, y);
	}

	release(at: SceneNode | PointData, finger = 1): void {
		const { x, y } = pointOf(at);
		this.touches.end(finger, x, y);
	}

	tap(at: SceneNode | PointData): void {
		this.press(at);
		this.release(at);
	}

	/** Moves a finger by this much within four frames. */
	drag(from: SceneNode | PointData, x: number, y: number): void {
		const start = pointOf(from);
		const way = (part: number) => ({
			x: start.x + x * part,
			y: start.y + y * part,
		});
		this.press(start);
		for (const part of [0.25, 0.5, 0.75, 1]) {
			this.time.pass(FRAME);
			this.move(way(part));
		}
		this.release(way(1));
	}

	close(): void {
		this.scene.destroy();
		this.time.pass(FRAME);
	}
}

function pointOf(at: SceneNode | PointData): PointData {
	if (!(at instanceof SceneNode)) return at;
	const { x, y, width, height } = at.boxInWorld();
	return { x: x + width / 2, y: y + height / 2 };
}

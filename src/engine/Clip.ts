/*
 * Draws a white shape over the node's box and sets it as the node's mask. Size changes and a new
 * notch both redraw it through `cut`.
 */
import { Graphics } from "pixi.js";
import { Component } from "./Component";
import { SceneNode } from "./SceneNode";

/** Hides whatever lies outside the node's box, from eyes and fingers. */
export class Clip extends Component {
	private shape!: Graphics;
	private hollow = 0;

	override onAdd(): void {
		this.shape = this.node.draw(new Graphics());
		this.shape.scale.y = 1;
		this.node.mask = this.shape;
		this.node.clips = true;
		this.node.on(SceneNode.SIZE_CHANGED, this.cut);
		this.cut();
	}

	/** Radius of the hollow that is cut out of each corner, as frames have it. */
	set notch(radius: number) {
		this.hollow = radius;
		this.cut();
	}

	override onDestroy(): void {
		this.node.mask = null;
		this.node.clips = false;
	}

	private readonly cut = () => {
		// The size listener stays on the node, which can outlive this component.
		if (!this.isValid) return;
		const { width, height, anchorX, anchorY } = this.node;
		// The anchor is the origin: width 100 with anchorX 0.5 spans -50 to 50.
		const x = -anchorX * width;
		const y = -anchorY * height;
		this.shape.clear();
		if (this.hollow) this.traceNotched(x, y, x + width, y + height);
		else this.shape.rect(x, y, width, height);
		this.shape.fill("#ffffff");
	};

	/**
	 * Arcs centred on the corners run anticlockwise, so they bend into the box; with radius 10, a
	 * top edge from 0 to 100 keeps 10 to 90.
	 */
	private traceNotched(x: number, y: number, right: number, end: number) {
		const { shape, hollow } = this;
		const quarter = Math.PI / 2;
		shape
			.moveTo(x + hollow, y)
			.arc(right, y, hollow, Math.PI, quarter, true)
			.arc(right, end, hollow, -quarter, Math.PI, true)
			.arc(x, end, hollow, 0, -quarter, true)
			.arc(x, y, hollow, quarter, 0, true)
			.closePath();
	}
}

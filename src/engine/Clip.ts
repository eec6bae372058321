import { Graphics } from "pixi.js";
import { Component } from "./Component";
import { SceneNode } from "./SceneNode";

/** Hides whatever lies outside the node's box, from eyes and fingers. */
export class Clip extends Component {
	private shape!: Graphics;

	override onAdd(): void {
		this.shape = this.node.draw(new Graphics());
		this.shape.scale.y = 1;
		this.node.mask = this.shape;
		this.node.clips = true;
		this.node.on(SceneNode.SIZE_CHANGED, this.cut);
		this.cut();
	}

	override onDestroy(): void {
		this.node.mask = null;
		this.node.clips = false;
	}

	private readonly cut = () => {
		if (!this.isValid) return;
		const { width, height, anchorX, anchorY } = this.node;
		this.shape
			.clear()
			.rect(-anchorX * width, -anchorY * height, width, height)
			.fill("#ffffff");
	};
}

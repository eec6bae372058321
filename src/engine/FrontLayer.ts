import { RenderLayer } from "pixi.js";
import { Component } from "./Component";
import type { SceneNode } from "./SceneNode";

/**
 * Draws some of the nodes below its own at one height among the children, wherever
 * they stand: names on a map that no neighbour may hide.
 */
export class FrontLayer extends Component {
	private readonly layer = new RenderLayer();

	override onAdd(): void {
		this.node.addChild(this.layer);
	}

	/** The height, as of a child. */
	get height(): number {
		return this.layer.zIndex;
	}

	set height(height: number) {
		this.layer.zIndex = height;
	}

	lift(...nodes: readonly SceneNode[]): void {
		this.layer.attach(...nodes);
	}
}

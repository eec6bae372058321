import { Component } from "#engine/Component";
import { SceneNode } from "#engine/SceneNode";

/** Keeps its node as high as its child "body". */
export class Hug extends Component {
	override onAdd(): void {
		this.node.on(SceneNode.CONTENT_CHANGED, () => {
			const body = this.node.find("body");
			if (body) this.node.height = body.height;
		});
	}
}

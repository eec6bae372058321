import { Component } from "./Component";
import { Sprite } from "./Sprite";

/** A large picture that is seldom seen: loaded when its node is shown, and freed when it is hidden. */
export class PictureOnDemand extends Component {
	path = "";

	override onAdd(): void {
		this.node.ensure(Sprite);
	}

	override onEnable(): void {
		this.node.ensure(Sprite).path = this.path;
	}

	override onDisable(): void {
		const sprite = this.node.get(Sprite);
		if (sprite) sprite.path = "";
	}
}

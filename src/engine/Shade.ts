/*
 * Redraws one half-transparent sheet with a hole in it whenever the node's size or the hole's
 * shape changes.
 */
import { Graphics } from "pixi.js";
import { Component } from "./Component";
import { SceneNode } from "./SceneNode";

/** Farther than any screen reaches. */
const FAR = 4000;
const CORNER = 12;

/** Darkens everything but an opening of its node's size. */
export class Shade extends Component {
	private readonly dark = new Graphics();
	private round = false;

	override onAdd(): void {
		this.node.draw(this.dark);
		this.dark.scale.y = 1;
		this.node.on(SceneNode.SIZE_CHANGED, this.cut);
		this.cut();
	}

	/** The opening is an oval. */
	get isRound(): boolean {
		return this.round;
	}

	set isRound(isRound: boolean) {
		this.round = isRound;
		this.cut();
	}

	private readonly cut = () => {
		// The shape setter stores its value before it calls this, so a choice made while nothing
		// can be drawn still counts at the next redraw.
		if (!this.isValid) return;
		const { x, y, width, height } = this.node.ownBox();
		const { dark } = this;
		dark
			.clear()
			.rect(-FAR, -FAR, FAR * 2, FAR * 2)
			.fill({ color: "#0d0706", alpha: 0.5 });
		if (this.round)
			dark.ellipse(x + width / 2, y + height / 2, width / 2, height / 2);
		else dark.roundRect(x, y, width, height, CORNER);
		// Turns the outline just added into a hole in the last fill, so the sheet has to be filled
		// first.
		dark.cut();
	};
}

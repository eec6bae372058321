import { Component } from "#engine/Component";
import { stage } from "#engine/Stage";

/** Screens that are lower than so many points are held in the hand. */
const PHONE_HEIGHT = 500;

/** Lets its node grow on phones, so that a finger hits it. */
export class Fingertip extends Component {
	growth = 1.4;
	/** The point of the parent that nodes beside each other grow away from; without it the node keeps its place. */
	from: readonly [x: number, y: number] | null = null;

	override onLoad(): void {
		if (stage.frame.height >= PHONE_HEIGHT) return;
		const { node, growth, from } = this;
		node.scale.set(growth);
		if (!from) return;
		const [x, y] = from;
		node.position.set(x + (node.x - x) * growth, y + (node.y - y) * growth);
	}
}

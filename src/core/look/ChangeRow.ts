import { Component } from "#engine/Component";
import { Label } from "#engine/Label";

/** From the middle of the arrow to the values on its sides. */
export const BESIDE_ARROW = 20;
/** From the row's edges to its texts. */
export const MARGIN = 12;

/** A value as it is now, and as it will be. */
export class ChangeRow extends Component {
	/** For a row whose title the prefab doesn't know. */
	titled(title: string): this {
		this.node.part("title", Label).text = title;
		return this;
	}

	/** Without a next value, the present one stands alone at the right edge. */
	show(now: string | number, next: string | number = ""): void {
		const { node } = this;
		const arrow = node.need("arrow");
		arrow.active = next !== "";
		const value = node.part("now", Label);
		value.text = now;
		value.node.x = arrow.active
			? arrow.x - BESIDE_ARROW
			: node.width / 2 - MARGIN;
		node.part("next", Label).text = next;
	}
}

import { Component } from "#engine/Component";
import { Label } from "#engine/Label";

/** A value as it is now, and as it will be. */
export class ChangeRow extends Component {
	/** For a row whose title the prefab doesn't know. */
	titled(title: string): this {
		this.node.part("title", Label).text = title;
		return this;
	}

	/** Without a next value, only the present one is shown. */
	show(now: string | number, next: string | number = ""): void {
		this.node.part("now", Label).text = now;
		this.node.part("next", Label).text = next;
		this.node.need("arrow").active = next !== "";
	}
}

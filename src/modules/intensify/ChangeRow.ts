import { Component } from "#engine/Component";
import { Label } from "#engine/Label";

/** A value as it is now, and as it will be. */
export class ChangeRow extends Component {
	show(title: string, now: number | string, next: number | string): void {
		this.node.part("title", Label).text = title;
		this.node.part("now", Label).text = now;
		this.node.part("next", Label).text = next;
		this.node.need("arrow").active = next !== "";
	}
}

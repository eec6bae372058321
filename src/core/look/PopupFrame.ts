import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";

/** The frame of a pop-up: its title, and the way out of it. */
export class PopupFrame extends Component {
	override onAdd(): void {
		this.node.on("childAdded", this.bind);
	}

	get title(): string {
		return this.node.part("title", Label).text;
	}

	set title(title: string) {
		this.node.part("title", Label).text = title;
	}

	get closable(): boolean {
		return this.node.need("btnClose").active;
	}

	set closable(closable: boolean) {
		this.node.need("btnClose").active = closable;
	}

	/** What the close button does; without this it closes the window around it. */
	onClose(handler: () => void): void {
		this.node.part("btnClose", Button).onClick(handler);
	}

	private readonly bind = () => {
		if (!this.node.find("btnClose")) return;
		this.node.off("childAdded", this.bind);
		this.onClose(() => this.node.getAbove(ViewBase)?.disposeSelf());
	};
}

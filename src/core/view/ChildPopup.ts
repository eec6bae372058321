import { PopupFrame } from "#core/look/PopupFrame";
import { Component } from "#engine/Component";
import { Backdrop } from "./Backdrop";

/** A pop-up that lies in the prefab of its screen. Closing only hides it. */
export class ChildPopup extends Component {
	override onAdd(): void {
		this.node.add(Backdrop);
	}

	override onEnable(): void {
		this.node.part("bg", PopupFrame).onClose(() => this.hide());
	}

	show(): void {
		this.node.active = true;
	}

	hide(): void {
		this.node.active = false;
	}
}

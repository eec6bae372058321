import { Component } from "#engine/Component";
import { PopupFrame } from "./PopupFrame";

/** While it is active, the pop-up around it is only so large. */
export class SmallFrame extends Component {
	width = 0;
	/** 0: the pop-up is as high as its content. */
	height = 0;
	private whole?: readonly [width: number, height: number];

	override onEnable(): void {
		const frame = this.node.getAbove(PopupFrame)?.node;
		if (!frame) return;
		this.whole = [frame.width, frame.height];
		frame.width = this.width;
		if (this.height) frame.height = this.height;
	}

	override onDisable(): void {
		const frame = this.node.getAbove(PopupFrame)?.node;
		if (!frame || !this.whole) return;
		const [width, height] = this.whole;
		frame.width = width;
		if (this.height) frame.height = height;
	}
}

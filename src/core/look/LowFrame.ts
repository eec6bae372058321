import { Component } from "#engine/Component";

/** While it is active, the window's frame around it is only this high. */
export class LowFrame extends Component {
	height = 0;
	private fullHeight = 0;

	override onEnable(): void {
		const frame = this.node.parentNode;
		if (!frame) return;
		this.fullHeight = frame.height;
		frame.height = this.height;
	}

	override onDisable(): void {
		const frame = this.node.parentNode;
		if (frame && this.fullHeight) frame.height = this.fullHeight;
	}
}

import { Component } from "./Component";

/** Keeps touches from whatever lies below its node. */
export class InputBlocker extends Component {
	private unblock: (() => void) | null = null;

	override onAdd(): void {
		this.node.isGround = true;
	}

	override onEnable(): void {
		// A node that listens is where the touch ends.
		this.unblock = this.node.onTouch("start", () => {});
	}

	override onDisable(): void {
		this.unblock?.();
		this.unblock = null;
	}
}

import { Component } from "#engine/Component";
import { stopTweens, tween } from "#engine/Tween";
import { HyperTextItem } from "./HyperTextItem";

const FADE = 0.1;
const shown = new Set<ToastPlace>();

/** Toasts take the place of its node while something else needs the middle of a map. */
export class ToastPlace extends Component {
	/** As wide as their rows may be. */
	room = 0;

	private isTaken = false;

	/** The one on the screen, which a window may cover. */
	static get current(): ToastPlace | undefined {
		return [...shown].at(-1);
	}

	override onEnable(): void {
		shown.add(this);
	}

	override onDisable(): void {
		shown.delete(this);
	}

	override update(): void {
		const { node } = this;
		const isTaken = [...HyperTextItem.shown].some((toast) =>
			node.coversWorld(toast.node.toWorld({ x: 0, y: 0 })),
		);
		if (isTaken === this.isTaken) return;
		this.isTaken = isTaken;
		stopTweens(node);
		tween(node)
			.to(FADE, { opacity: isTaken ? 0 : 255 })
			.start();
	}
}

import { Component } from "#engine/Component";
import type { SceneNode } from "#engine/SceneNode";
import { stopTweens, tween } from "#engine/Tween";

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

	/** Fades out whatever toasts stand on, until they have gone. */
	static clearFor(toasts: readonly SceneNode[]): void {
		for (const place of shown)
			place.fade(
				toasts.some((toast) =>
					place.node.coversWorld(toast.toWorld({ x: 0, y: 0 })),
				),
			);
	}

	override onEnable(): void {
		shown.add(this);
	}

	override onDisable(): void {
		shown.delete(this);
		this.isTaken = false;
		stopTweens(this.node);
		this.node.opacity = 255;
	}

	private fade(isTaken: boolean): void {
		if (isTaken === this.isTaken) return;
		this.isTaken = isTaken;
		stopTweens(this.node);
		tween(this.node)
			.to(FADE, { opacity: isTaken ? 0 : 255 })
			.start();
	}
}

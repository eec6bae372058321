import { Component } from "#engine/Component";
import { stopTweens, tween } from "#engine/Tween";
import { onTap } from "#engine/tap";

const FADE = 0.8;
const STAY = 3.2;
/** While it is seen, a picture comes this much closer. */
const NEARER = 1.08;

/** Shows its children one after the other, as a picture book; a tap ends it. */
export class OpeningStory extends Component {
	/** The last page was turned, or the player has seen enough. */
	onEnd: () => void = () => {};

	override onLoad(): void {
		onTap(this.node, () => this.onEnd());
	}

	override onEnable(): void {
		for (const page of this.node.nodes) {
			page.opacity = 0;
			page.scale.set(1);
		}
		this.show(0);
	}

	override onDisable(): void {
		for (const page of this.node.nodes) stopTweens(page);
	}

	private show(index: number): void {
		const page = this.node.nodes[index];
		if (!page) {
			this.onEnd();
			return;
		}
		tween(page)
			.to(FADE + STAY + FADE, { scale: NEARER })
			.start();
		tween(page)
			.to(FADE, { opacity: 255 })
			.delay(STAY)
			.to(FADE, { opacity: 0 })
			.call(() => this.show(index + 1))
			.start();
	}
}

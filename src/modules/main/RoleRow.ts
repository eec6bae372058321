import { PopupFrame } from "#core/look/PopupFrame";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import type { SceneNode } from "#engine/SceneNode";
import { ScrollView } from "#engine/ScrollView";

/** Four cards, and the edge of a fifth that tells of more. */
const WIDEST = 1040;
/** Of the window, so that its title and buttons have room beside few cards. */
const LEAST_WINDOW = 640;
const PADDING = 108;
/** Beside the scene behind the cards. */
const MARGINS = 76;

/** Cards of roles side by side, in a window as wide as they need: many scroll. */
export class RoleRow extends ScrollView {
	override horizontal = true;
	override vertical = false;

	addCard(prefab: Element): SceneNode {
		const card = this.content.addChild(instantiate(prefab));
		this.content.get(Layout)?.updateNow();
		this.node.width = Math.min(WIDEST, this.content.width);
		const window = this.node.getAbove(PopupFrame)?.node;
		const width = Math.max(LEAST_WINDOW, this.node.width + PADDING);
		if (window) window.width = width;
		const scene = this.node.parentNode?.find("scene");
		if (scene) scene.width = width - MARGINS;
		return card;
	}

	/** Scrolls the card into the middle, as far as the row reaches. */
	reveal(card: SceneNode): void {
		this.scrollTo({ x: card.x - this.node.width / 2 });
	}
}

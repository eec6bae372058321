import { SDKMgr } from "#core/manager/SDKMgr";
import { onTaps, partOf } from "#core/view/lookup";
import { ViewBase } from "#core/view/ViewBase";
import { Component } from "#engine/Component";
import type { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { hasAgreed } from "#login/agreement";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";

/** The row in which the player agrees to the terms, with the ways to read them. */
export class NodeAgreement extends Component {
	/** The row of the view that the node is a part of. */
	static of(node: SceneNode): NodeAgreement {
		const view = node.getAbove(ViewBase)?.node ?? node;
		return partOf(view, "layout3", NodeAgreement);
	}

	override onLoad(): void {
		// Whoever has agreed today need not do it again.
		this.box.isOn = hasAgreed();
		onTaps(this.node, {
			button_agreement: () => SDKMgr.instance.showAgreement(),
			button_privacy: () => SDKMgr.instance.showPrivacy(),
		});
	}

	isChooseAgreement(): boolean {
		return this.box.isOn;
	}

	/** Several forms share the row, and each adds its own handler. They all end with the view. */
	onChoose(handler: () => void): void {
		this.box.node.on(Toggle.TOGGLED, handler);
	}

	/** Whether the player has agreed; if not, he is told that he must. */
	ask(): boolean {
		const hasChosen = this.isChooseAgreement();
		if (!hasChosen) warn(lang("game.privacy.tip"));
		return hasChosen;
	}

	private get box(): Toggle {
		return partOf(this.node, "toggle_choose", Toggle);
	}
}

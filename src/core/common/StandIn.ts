import { PopupFrame } from "#core/look/PopupFrame";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import type { SceneNode } from "#engine/SceneNode";
import { openTab } from "#utils/ui";

/** While it is active it takes the place of the pop-up's frame "bg", under the same title. */
export class StandIn extends Component {
	/** The tab to which its button leads; 0: the button only closes the window. */
	tab = 0;

	override onLoad(): void {
		this.node.part("bg/body/lead", Button).onClick(() => {
			this.node.getAbove(ViewBase)?.disposeSelf();
			if (this.tab) openTab(this.tab);
		});
	}

	override onEnable(): void {
		const { frame } = this;
		if (!frame) return;
		this.node.part("bg", PopupFrame).title = frame.ensure(PopupFrame).title;
		frame.active = false;
	}

	override onDisable(): void {
		const { frame } = this;
		if (frame) frame.active = true;
	}

	private get frame(): SceneNode | null {
		return this.node.parentNode?.find("bg") ?? null;
	}
}

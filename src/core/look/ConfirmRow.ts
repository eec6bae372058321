import { fixSureAndCancelPos } from "#core/manager/ui/ScreenFit";
import { ViewBase } from "#core/view/ViewBase";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { SceneNode } from "#engine/SceneNode";
import type { Touch } from "#engine/Touch";
import { PushButton } from "./PushButton";

const SIZE = [480, 60] as const;
/** Of the row's width, each button takes this part. */
const BUTTON_PART = 200 / 480;
/** Milliseconds in which nobody can read what it confirms: a tap then was meant for what lay there before. */
const READING = 250;

/** Confirm and cancel, on the sides that the player chose in the settings. */
export class ConfirmRow extends Component {
	private buttons!: readonly [confirm: PushButton, cancel: PushButton];
	private shownAt = 0;

	override onAdd(): void {
		if (!this.node.width) this.node.resize(...SIZE);
		this.buttons = [this.addButton("btnConfirm"), this.addButton("btnCancel")];
		this.confirm.setFields({ kind: "gilt", text: "#8#" });
		this.cancel.setFields({ kind: "patina", text: "#9#" });
		const close = () => this.node.getAbove(ViewBase)?.disposeSelf();
		this.onConfirm(close).onCancel(close);
		this.arrange();
	}

	override onEnable(): void {
		this.arrange();
		this.shownAt = clock.now;
	}

	get confirm(): PushButton {
		return this.buttons[0];
	}

	get cancel(): PushButton {
		return this.buttons[1];
	}

	set confirmText(text: string) {
		this.confirm.text = text;
	}

	set cancelText(text: string) {
		this.cancel.text = text;
	}

	/** Confirming takes something away. */
	set danger(danger: boolean) {
		this.confirm.kind = danger ? "cinnabar" : "gilt";
	}

	/** Confirm stands alone in the middle. */
	set single(single: boolean) {
		this.cancel.node.active = !single;
		this.arrange();
	}

	/** Without handlers, both buttons close the window. */
	onConfirm(handler: () => void): this {
		this.confirm.onClick(handler);
		return this;
	}

	onCancel(handler: () => void): this {
		this.cancel.onClick(handler);
		return this;
	}

	private addButton(name: string): PushButton {
		const button = this.node.addChild(new SceneNode(name)).add(PushButton);
		button.node.resize(this.node.width * BUTTON_PART, this.node.height);
		const check = (touch: Touch) => {
			const touchedAt = clock.now - touch.delay;
			if (touchedAt - this.shownAt < READING) touch.stop();
		};
		button.node.onTouch("start", check, true);
		return button;
	}

	private arrange(): void {
		const [confirm, cancel] = [this.confirm.node, this.cancel.node];
		cancel.x = (this.node.width - cancel.width) / 2;
		confirm.x = cancel.active ? -cancel.x : 0;
		if (cancel.active) fixSureAndCancelPos(confirm, cancel);
	}
}

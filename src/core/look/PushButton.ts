import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { SceneNode } from "#engine/SceneNode";
import { colors } from "./colors";
import { Frame } from "./Frame";
import { type FrameName, frames } from "./frames";

/** Gilt: go on; patina: another way; cinnabar: care. */
export type ButtonKind = "gilt" | "patina" | "cinnabar";

const SMALL_BELOW = 50;
const TEXT_SIZE = 26;
const SMALL_TEXT_SIZE = 20;
/** Of a high button's height. */
const TEXT_PART = 0.4;
const PADDING = 12;
const WAITING = "请稍候";
/** Of the text, by the ground below it. */
const TEXT_COLORS: Readonly<Record<ButtonKind | "clay", string>> = {
	gilt: colors.onGilt,
	patina: colors.onPatina,
	cinnabar: colors.onPatina,
	clay: "#b3a593",
};

/** A button of the look with a text on it. */
export class PushButton extends Button {
	private metal: ButtonKind = "patina";
	private ready = true;
	/** Its own text while it waits. */
	private hiddenText = "";
	private label!: Label;

	override onAdd(): void {
		super.onAdd();
		this.node.ensure(Frame);
		const text = new SceneNode("text");
		this.node.addChild(text);
		this.label = text.add(Label);
		this.label.align = "center";
		this.label.overflow = "shrink";
		this.node.on(SceneNode.SIZE_CHANGED, this.dress);
	}

	get kind(): ButtonKind {
		return this.metal;
	}

	set kind(kind: ButtonKind) {
		this.metal = kind;
		this.dress();
	}

	/** Not ready, it is clay, but still answers a tap, which tells why. */
	get isReady(): boolean {
		return this.ready;
	}

	set isReady(isReady: boolean) {
		this.ready = isReady;
		this.dress();
	}

	override get interactable(): boolean {
		return super.interactable;
	}

	/** Off, it is clay, too. */
	override set interactable(isOn: boolean) {
		super.interactable = isOn;
		this.dress();
	}

	get text(): string {
		return this.isWaiting ? this.hiddenText : this.label.text;
	}

	set text(text: string | number) {
		if (this.isWaiting) this.hiddenText = String(text);
		else this.label.text = text;
	}

	override get isWaiting(): boolean {
		return super.isWaiting;
	}

	override set isWaiting(waits: boolean) {
		if (waits === super.isWaiting) return;
		const { text } = this;
		super.isWaiting = waits;
		this.text = text;
		if (waits) this.label.text = WAITING;
	}

	protected readonly dress = () => {
		const { node, label } = this;
		const metal = this.interactable && this.isReady ? this.metal : "clay";
		const isSmall = node.height < SMALL_BELOW;
		const name: FrameName = isSmall
			? `button_small_${metal}`
			: `button_${metal}`;
		const frame = node.ensure(Frame);
		frame.frame = name;
		this.looks = {
			normal: frames[name].path,
			pressed: frames[`${name}_pressed`].path,
		};
		label.fontSize = isSmall
			? SMALL_TEXT_SIZE
			: Math.max(TEXT_SIZE, node.height * TEXT_PART);
		label.color = TEXT_COLORS[metal];
		label.node.resize(node.width - PADDING * 2, node.height);
	};
}

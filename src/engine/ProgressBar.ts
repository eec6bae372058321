import { Component } from "./Component";
import { Label } from "./Label";
import { SceneNode } from "./SceneNode";
import { Sprite } from "./Sprite";

/** Fills its child "bar", a sprite, as far as something has come. */
export class ProgressBar extends Component {
	private part = 0;

	override onAdd(): void {
		this.node.on(SceneNode.SIZE_CHANGED, () => this.draw());
	}

	override setFields(fields: Readonly<Record<string, unknown>>): void {
		super.setFields(fields);
		this.draw();
	}

	/** 0 to 1. Nothing of nothing, which is no number, is full. */
	get progress(): number {
		return this.part;
	}

	set progress(part: number) {
		this.part = Number.isNaN(part) ? 1 : Math.min(1, Math.max(0, part));
		this.draw();
	}

	/** Shows `value` of `most`, also as a text on the child "label". */
	show(value: number, most: number): void {
		this.progress = value / most;
		const label = this.node.find("label")?.get(Label);
		if (label) label.text = `${value}/${most}`;
	}

	protected draw(): void {
		const bar = this.node.find("bar")?.get(Sprite);
		if (bar) bar.fill = this.part;
	}
}

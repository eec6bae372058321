import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { SceneNode } from "#engine/SceneNode";
import { Frame } from "./Frame";

const MANY = 99;

/** Tells that something waits here; with a number, how much. */
export class RedPoint extends Component {
	private label: Label | null = null;

	override onAdd(): void {
		this.node.ensure(Frame).frame = "red_point";
		this.node.zIndex = 10;
	}

	/** Shows the point, without a number. */
	set shown(shown: boolean) {
		this.node.active = shown;
		if (shown) this.write(0);
	}

	/** Shows the number; none takes the point away. */
	set count(count: number) {
		this.node.active = count > 0;
		this.write(count);
	}

	private write(count: number): void {
		const frame = this.node.ensure(Frame);
		frame.frame = count ? "red_point_number" : "red_point";
		const text = count > MANY ? `${MANY}+` : String(count || "");
		this.node.resize(
			count ? Math.max(24, 12 + text.length * 10) : 18,
			count ? 24 : 18,
		);
		if (!this.label && !count) return;
		this.label ??= this.makeLabel();
		this.label.text = text;
	}

	private makeLabel(): Label {
		const node = new SceneNode("count");
		this.node.addChild(node);
		const label = node.add(Label);
		label.fontSize = 15;
		label.color = "#ffffff";
		return label;
	}
}

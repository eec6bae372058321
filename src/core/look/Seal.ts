import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { SceneNode } from "#engine/SceneNode";
import { Frame } from "./Frame";

const PALE = "#f9ead0";
const CINNABAR = "#d8412c";
const TILT = 9;
/** Size of the characters by their count, as a part of the seal. */
const ONE = 0.72;
const MORE = 0.39;

/** One to four characters, cut into a cinnabar seal or stamped with one. */
export class Seal extends Component {
	private label!: Label;
	private words = "";
	private isStamp = false;

	override onAdd(): void {
		const node = new SceneNode("text");
		this.node.addChild(node);
		this.label = node.add(Label);
		this.label.setFields({ font: "title", align: "center", color: PALE });
		this.node.ensure(Frame).frame = "seal";
		this.node.on(SceneNode.SIZE_CHANGED, this.fit);
	}

	get text(): string {
		return this.words;
	}

	set text(text: string) {
		this.words = text;
		this.fit();
	}

	/** The mark that the seal leaves: slanted, on nothing. */
	get stamped(): boolean {
		return this.isStamp;
	}

	set stamped(stamped: boolean) {
		this.isStamp = stamped;
		this.node.ensure(Frame).frame = stamped ? "seal_outline" : "seal";
		this.node.angle = stamped ? TILT : 0;
		this.label.color = stamped ? CINNABAR : PALE;
	}

	private readonly fit = () => {
		const characters = [...this.words];
		const size = this.node.width * (characters.length > 1 ? MORE : ONE);
		this.label.setFields({
			text: arranged(characters),
			fontSize: size,
			lineHeight: size,
		});
	};
}

/** Read from top to bottom and from right to left, as seals are. */
function arranged([
	first = "",
	second,
	third,
	fourth = "　",
]: string[]): string {
	if (!second) return first;
	return third ? `${third}${first}\n${fourth}${second}` : `${first}\n${second}`;
}

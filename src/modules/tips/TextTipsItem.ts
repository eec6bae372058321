import { Component } from "#engine/Component";
import { RichText } from "#engine/RichText";

/** A tip of a few words. */
export class TextTipsItem extends Component {
	init(...lines: readonly string[]): void {
		this.node.part("des", RichText).text = lines.join("\n");
	}
}

import { faceName } from "#cache/chat/chatText";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { FACES } from "./speech";

/** Offers the faces that can be put into a text. */
export class EmojiView extends Component {
	/** Emitted on the node with the name of a face. */
	static readonly PICKED = "face-picked";

	override onLoad(): void {
		for (const id of FACES)
			this.node
				.part(`faces/face_${id}`, Button)
				.onClick(() => this.node.emit(EmojiView.PICKED, faceName(id)));
	}

	onPick(handler: (name: string) => void): this {
		return this.handle(EmojiView.PICKED, handler);
	}
}

import { CommonTips } from "#core/common/CommonTips";
import { Component } from "#engine/Component";
import { RichText } from "#engine/RichText";
import type { ChatMsgBase } from "./ChatMsgBase";

/** The text of a chat line, whose links can be tapped. */
export class ChatItem extends Component {
	private row: ChatMsgBase | null = null;

	override onAdd(): void {
		const { node } = this;
		// The links hear a tap before the tip does, which explains what they have found.
		node.get(RichText)?.onLink("_chatItemClick", (parameter) => {
			const tip = this.row?.chatItemClick(parameter);
			if (!tip) return;
			tips.pfbFun = () => tip.path;
			tips.paramFun = () => tip.params;
		});
		const tips = node.add(CommonTips);
		node.onTouch("start", () => {
			tips.pfbFun = null;
		});
	}

	/** The row answers the taps. */
	initData(row: ChatMsgBase): void {
		this.row = row;
	}
}

/*
 * Shows a line of the system as a single rich text led by its channel's icon, and makes the row as
 * high as that text needs.
 */
import type { ChatMessage } from "#cache/ChatMgr";
import { RichText } from "#engine/RichText";
import { ChatItem } from "./ChatItem";
import { ChatMsgBase } from "./ChatMsgBase";

const MARGIN = 8;

/** What the game itself tells. */
export class ChatMsgSystemItem extends ChatMsgBase {
	override setData(message: ChatMessage): void {
		super.setData(message);
		const { node } = this;
		node.part("text", ChatItem).initData(this);
		const icon = `<img src='${100 + message.msg_type}' width=24 height=24/> `;
		const text = node.part("text", RichText);
		text.text = icon + message.show_content;
		// Counts the margin above and below: a text 40 high gives 56.
		node.height = text.node.height + 2 * MARGIN;
	}

	override showMsgTxt(isShown: boolean): void {
		this.node.need("text").active = isShown;
	}
}

import type { ChatMessage } from "#cache/ChatMgr";
import { ChatItemType } from "#core/enum/ChatEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { followLink, type LinkTip } from "./chatLinks";

/** A line of the chat window. Its node is as high as what is said. */
export class ChatMsgBase extends ListItem<ChatMessage> {
	msg: ChatMessage | null = null;
	msgType: ChatItemType = ChatItemType.SYSTEM;
	/** The fields of the link that was tapped last. */
	chatStrs: readonly string[] = [];

	override setData(message: ChatMessage): void {
		this.msg = message;
	}

	/** Whoever has said this shall get a private answer. */
	msgTouch(): void {
		if (this.msg) events.emit(EventEnum.CHAT_PRIVATE, this.msg);
	}

	/** The text may come later than its row. */
	showMsgTxt(_isShown: boolean): void {}

	/** Follows a link of the text; what can't be opened is explained by the tip that comes back. */
	chatItemClick(parameter: string): LinkTip | undefined {
		const fields = parameter.split(",");
		this.chatStrs = app.role.chatMgr.chatStrs = fields;
		return followLink(fields, this);
	}
}

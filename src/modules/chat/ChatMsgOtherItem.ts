import { Button } from "#engine/Button";
import { ChatMsgPlayerItem } from "./ChatMsgPlayerItem";

/** What another player has said; a tap on his portrait begins a private answer. */
export class ChatMsgOtherItem extends ChatMsgPlayerItem {
	override onLoad(): void {
		this.node.part("portrait", Button).onClick(() => this.msgTouch());
	}
}

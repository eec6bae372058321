import type { ChatMessage } from "#cache/ChatMgr";
import { plainWords } from "#cache/chat/chatText";
import { ChatMsgType as Channel, ChatItemType } from "#core/enum/ChatEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { RichText } from "#engine/RichText";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { langById } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { openView } from "#utils/ui";

const LINES = 2;
const NAME = 0xf0cf86;
/** Bytes that fit into a line, three for each Chinese character. */
const LINE = 45;

/** Number of the name, and colour, of each channel; others are the game's own. */
const CHANNELS: Readonly<Record<number, readonly [number, number | string]>> = {
	[Channel.CHAT_ALL]: [2013, colors.link],
	[Channel.CHAT_COUNTRY]: [2014, 0xf0cf86],
	[Channel.CHAT_CROPS]: [2015, 0x8fdc9a],
	[Channel.CHAT_AREA]: [2016, 0xd9c193],
	[Channel.CHAT_PRIVATE]: [2017, 0xd9a0e8],
};

/** What was said last, in short. A tap opens the chat. */
export class NewChatLines extends Component {
	override onLoad(): void {
		this.node.ensure(Button).onClick(() => openView(V.CHAT_VIEW));
		listen(this, EventEnum.ON_CHAT_MESSAGE, () => this.draw());
		this.draw();
	}

	private draw(): void {
		const said = app.role.chatMgr.getMsgByChannel(Channel.CHAT_ALL);
		const lines = said.slice(-LINES).map(lineOf);
		this.node.part("lines", RichText).text = lines.join("<br/>");
	}
}

function lineOf(message: ChatMessage): string {
	const { msg_type, show_content } = message;
	const { accName, chatMgr } = app.role;
	// The role's own private message names the one who gets it.
	const isOwn = chatMgr.getItemType(message) === ChatItemType.MY_SELF;
	const playerName = isOwn ? accName : message.playerName;
	const [name, color] = CHANNELS[msg_type] ?? [];
	const channel = name ? `[${langById(name)}]` : "";
	const who = playerName ? `${playerName}：` : "";
	const room = LINE - StringUtil.stringUTFLen(channel + who);
	const said = StringUtil.strEllipsis(plainWords(show_content), room);
	return (
		(color ? StringUtil.rich(channel, color) : "") +
		StringUtil.rich(escapeMarkup(who), NAME) +
		said
	);
}

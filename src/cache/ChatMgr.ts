import { Cache } from "#cache/Cache";
import { ChatItemType, ChatMsgType } from "#core/enum/ChatEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

type Received = ReceivedRecord<typeof P.S_2_C_CHAT_MSG>;

/** A line that the game writes itself: its channel, a `ChatMsgType`, and its rich text. */
export interface LocalMessage {
	readonly msg_type: number;
	readonly playerNameLen?: number;
	readonly s_msg_type?: number;
	readonly s_content: string;
}

/** One line of the chat. Lines of the game itself have no player. */
export interface ChatMessage extends Partial<Received> {
	readonly msg_type: number;
	readonly content: string;
	/** The rich text that is shown. */
	readonly show_content: string;
}

/** Older lines of a channel are forgotten. */
const MOST_LINES = 200;

/** What players and the game say to one another. */
export class ChatMgr extends Cache {
	private readonly channels = new Map<number, ChatMessage[]>();

	constructor() {
		super("ChatMgr");
		this.on(P.S_2_C_CHAT_MSG, (record) =>
			this.receive({ ...record, show_content: escapeMarkup(record.content) }),
		);
		this.on(P.S_2_C_BROAD_MSG, ({ msg_type, s_content }) =>
			this.receive({ msg_type, content: s_content, show_content: s_content }),
		);
	}

	/** Adds a line that the game writes itself. */
	appendMsg({ msg_type, s_content }: LocalMessage): void {
		this.add({ msg_type, content: s_content, show_content: s_content });
	}

	/** The lines of a channel, oldest first. */
	getMsgByChannel(channel: number): readonly ChatMessage[] {
		return this.channels.get(channel) ?? [];
	}

	getItemType({ acc_id }: ChatMessage): ChatItemType {
		if (acc_id === undefined) return ChatItemType.SYSTEM;
		return acc_id === app.role.accId
			? ChatItemType.MY_SELF
			: ChatItemType.OTHER;
	}

	private receive(message: ChatMessage): void {
		this.add(message);
		events.emit(EventEnum.ON_CHAT_MESSAGE, message);
	}

	/** The channel of the whole server shows everything. */
	private add(message: ChatMessage): void {
		for (const channel of new Set([message.msg_type, ChatMsgType.CHAT_ALL])) {
			const lines = this.channels.get(channel) ?? [];
			this.channels.set(channel, [...lines.slice(1 - MOST_LINES), message]);
		}
	}
}

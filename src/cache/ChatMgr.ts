import { Cache } from "#cache/Cache";
import {
	ChatMsgType as Channel,
	ChatItemType,
	PrivateMsgType,
} from "#core/enum/ChatEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { shownText } from "./chat/chatText";
import { refusalOf } from "./chat/mayTalk";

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
	/** When it was said, as it is shown. */
	readonly time: string;
}

/** Older lines of a channel are forgotten. */
const MOST_LINES = 200;

/** What players and the game say to one another. */
export class ChatMgr extends Cache {
	/** The fields of the link that was tapped last. */
	chatStrs: readonly string[] = [];
	readonly refusalOf = refusalOf;

	private readonly channels = new Map<number, readonly ChatMessage[]>();

	constructor() {
		super("ChatMgr");
		this.on(P.S_2_C_CHAT_MSG, (record) => this.take(record));
		this.on(P.S_2_C_CHAT_MSG_BOSOM_FRIEND, (record) => this.take(record));
		this.on(P.S_2_C_BROAD_MSG, (line) => {
			const message = messageOf(line);
			this.add(message);
			events.emit(EventEnum.ON_CHAT_MESSAGE, message);
		});
	}

	/** Adds a line that the game writes itself. */
	appendMsg(line: LocalMessage): void {
		this.add(messageOf(line));
	}

	/** The lines of a channel, oldest first. */
	getMsgByChannel(channel: number): readonly ChatMessage[] {
		return this.channels.get(channel) ?? [];
	}

	getItemType({ acc_id, playerName, ...said }: ChatMessage): ChatItemType {
		if (!playerName) return ChatItemType.SYSTEM;
		return acc_id === app.role.accId || isToOther(said)
			? ChatItemType.MY_SELF
			: ChatItemType.OTHER;
	}

	private take({ pp: _, ...record }: Received): void {
		if (this.knows(record)) return;
		const { type, content, send_time, playerName } = record;
		const time = timeOf(send_time);
		const message = {
			...record,
			show_content: shownText(type, content),
			time: isToOther(record) ? `致 ${playerName}  ${time}` : time,
		};
		this.add(message);
		events.emit(EventEnum.ON_CHAT_MESSAGE, message);
	}

	/** After a lost connection the server sends again what was said before. */
	private knows(record: Omit<Received, "pp">): boolean {
		return this.getMsgByChannel(record.msg_type).some(
			({ acc_id, send_time, content }) =>
				acc_id === record.acc_id &&
				send_time === record.send_time &&
				content === record.content,
		);
	}

	/** The channel of the whole server shows everything. */
	private add(message: ChatMessage): void {
		for (const channel of new Set([message.msg_type, Channel.CHAT_ALL])) {
			const lines = this.getMsgByChannel(channel);
			this.channels.set(channel, [...lines.slice(1 - MOST_LINES), message]);
		}
	}
}

const messageOf = ({ msg_type, s_content }: LocalMessage): ChatMessage => ({
	msg_type,
	content: s_content,
	show_content: s_content,
	time: timeOf(clock.serverUTCTime),
});

/** A private message of the role, which names the one who gets it. */
const isToOther = ({ msg_type, playerType }: Partial<Received>): boolean =>
	msg_type === Channel.CHAT_PRIVATE && playerType === PrivateMsgType.YOU_SAY;

/** Hour and minute, with the day before them unless it is today. */
function timeOf(seconds: number): string {
	const at = new Date(seconds * 1000);
	const isToday = at.toDateString() === clock.serverDate.toDateString();
	const day = isToday ? "" : `${at.getMonth() + 1}-${at.getDate()} `;
	return day + DateTimeUtil.hourAndMinute(seconds);
}

declare module "#framework/events" {
	interface EventPayloads {
		/** Missing where the game itself has written the line. */
		[EventEnum.ON_CHAT_MESSAGE]: ChatMessage | undefined;
	}
}

import { Cache } from "#cache/Cache";

/** What players and the game say to one another. */
export class ChatMgr extends Cache {
	constructor() {
		super("ChatMgr");
	}

	/** Adds a line that the game writes itself. */
	appendMsg(_message: LocalMessage): void {}
}

/** A line that the game writes itself: its channel, a `ChatMsgType`, and its text. */
export interface LocalMessage {
	readonly msg_type: number;
	readonly playerNameLen: number;
	readonly s_msg_type?: number;
	readonly s_content: string;
}

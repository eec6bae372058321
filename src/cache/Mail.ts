import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** The role's mail box. */
export class Mail extends Cache {
	allMailList: ReceivedRecord<typeof P.S_2_C_MAILLIST_ID>["mailList"] = [];
	/** Mail has come that the player has not looked at. */
	isHasNewMail = false;
	private hasList = false;

	constructor() {
		super("Mail");
		this.on(P.S_2_C_MAILLIST_ID, ({ mailList }) => {
			this.allMailList = mailList;
			// What lies unread when the player arrives is news to him.
			if (!this.hasList && mailList.some(({ state }) => !state))
				this.announce();
			this.hasList = true;
			events.emit(EventEnum.NEW_MAIL);
		});
		this.on(P.S_2_C_NEW_MAIL, () => this.announce());
	}

	private announce(): void {
		this.isHasNewMail = true;
		events.emit(EventEnum.NEW_MAIL_TIPS);
	}
}

import { Cache } from "#cache/Cache";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

type Info = ReceivedRecord<typeof P.S_2_C_MILITARY_BOOK_INFO>;

/** The role's military books. */
export class MilitaryBook extends Cache {
	/** What the books add to power. As long as it is 0, the server's own sums count. */
	forceValue = 0;
	forceRate = 0;
	/** The book that is shown, and the one in use, 0 for none. */
	chooseBookId = 1;
	curBookId = 0;
	haveBookInfo: Info["books"] = [];

	constructor() {
		super("MilitaryBook");
		this.on(P.S_2_C_MILITARY_BOOK_INFO, (record) => {
			this.haveBookInfo = record.books;
			this.curBookId = record.bookId;
			if (record.bookId) this.chooseBookId = record.bookId;
			events.emit(EventEnum.MILITARY_S2C_BOOK_INFO, record);
			app.role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_BOOK);
		});
	}

	get haveBookNum(): number {
		return this.haveBookInfo.length;
	}

	/** Null when the role doesn't have the book. */
	curBookInfo(bookId: number): Info["books"][number] | null {
		return this.haveBookInfo.find((book) => book.bookId === bookId) ?? null;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.MILITARY_S2C_BOOK_INFO]: ReceivedRecord<
			typeof P.S_2_C_MILITARY_BOOK_INFO
		>;
	}
}

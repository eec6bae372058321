import { Cache } from "#cache/Cache";
import { RolePower } from "#cache/role/RolePower";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { bookForce } from "#rules/bookRules";
import { lang } from "#static_data/lang";
import { openView, toast, warn } from "#utils/ui";

type Info = ReceivedRecord<typeof P.S_2_C_MILITARY_BOOK_INFO>;

const SET_REFUSED = -1;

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
			// It also comes when the role is loaded anew; the player may look at another one by then.
			if (record.bookId && record.bookId !== this.curBookId)
				this.chooseBookId = record.bookId;
			this.curBookId = record.bookId;
			events.emit(EventEnum.MILITARY_S2C_BOOK_INFO, record);
			app.role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_BOOK);
		});
		this.on(P.S_2_C_MILITARY_BOOK_SET, ({ bookId }) => {
			if (bookId === SET_REFUSED) return warn(lang("military.set.failure"));
			this.curBookId = bookId;
			toast(lang(bookId ? "military.setup.sucess" : "military.setdown.sucess"));
			events.emit(EventEnum.MILITARY_BOOK_ITEM_CHOOSE);
		});
		this.on(P.S_2_C_MILITARY_BOOK_LEVEL_UP, (record) => {
			const book = this.curBookInfo(record.bookId);
			if (book && book.level !== record.level)
				toast(lang("military.levelup.sucess"));
			if (book) Object.assign(book, record);
			events.emit(EventEnum.MILITARY_BOOK_ITEM_CHOOSE);
			this.getForceValue();
		});
		this.on(P.S_2_C_MILITARY_BOOK_RANK_UP, (record) => {
			const book = this.curBookInfo(record.bookId);
			if (book) {
				toast(lang("military.rankup.sucess"));
				Object.assign(book, record);
			} else {
				openView(V.MILITARYBOOK_GET, record.bookId);
				this.haveBookInfo = [...this.haveBookInfo, { ...record }];
			}
			events.emit(EventEnum.MILITARY_BOOK_ITEM_CHOOSE);
			this.getForceValue();
		});
		this.on(P.S_2_C_MILITARY_BOOK_EXCHANGE, () => {
			toast(lang("military.exchange.sucess"));
			events.emit(EventEnum.MILITARY_BOOK_ITEM_CHOOSE);
		});
	}

	/** Adds the books up anew, and has the power worked out if a sum that the server counts too has changed. */
	getForceValue(): void {
		const { militaryBook: table } = app.staticData;
		const force = bookForce(
			this.haveBookInfo.flatMap(
				({ bookId, rank, level }) =>
					table.getBookInfoByBookIdWithLevel(bookId, rank, level)?.Attr ?? [],
			),
		);
		const { bookVal = 0, bookRate = 0 } =
			app.role.general.fightForceAttrs ?? {};
		const hasChanged =
			(bookVal > 0 && force.forceValue !== this.forceValue) ||
			(bookRate > 0 && force.forceRate !== this.forceRate);
		Object.assign(this, force);
		if (hasChanged) RolePower.instance.computeTotalPower();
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

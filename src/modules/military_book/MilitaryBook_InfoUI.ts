/*
 * Shows the book that the role holds as chosen and sets up its buttons for the state that book is
 * in. The owner calls updateData after the choice has changed; it reads the book from the role and
 * passes the id on to the setting and growth buttons. A book that is not opened has no info, and
 * stands as rank 1, level 0.
 */
import { PayButton } from "#core/common/PayButton";
import { ViewModule as V } from "#core/enum/ViewModule";
import { FactRows } from "#core/look/FactRows";
import { Flash } from "#core/look/Flash";
import { PushButton } from "#core/look/PushButton";
import { receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { BOOK_TOP_LEVEL, BOOK_TOP_RANK } from "#rules/bookRules";
import { lang, langById } from "#static_data/lang";
import { openView, warn } from "#utils/ui";
import { bookFacts, bookRow, drawBook, fragmentPrice } from "./books";

/** The chosen book, with all that can be done with it. */
export class MilitaryBook_InfoUI extends Component {
	override onLoad(): void {
		receive(this, P.S_2_C_MILITARY_BOOK_LEVEL_UP, ({ bookId }) => {
			// An answer may concern a book that is no longer the chosen one, and then the card on
			// show must not flash.
			if (bookId === app.role.militaryBook.chooseBookId)
				this.node.part("card/stand/flash", Flash).play();
		});
	}

	updateData(): void {
		const { node } = this;
		const { militaryBook } = app.role;
		const { chooseBookId: bookId } = militaryBook;
		const book = militaryBook.curBookInfo(bookId);
		const { rank = 1, level = 0 } = book ?? {};
		drawBook(node.need("card"), bookId, rank, level);
		node.part("attrTitle/title", Label).text = book
			? langById(7307)
			: "开启后属性";
		// A book not yet opened has the facts of level 1 listed, under a title that says they hold
		// after opening, while its card above is drawn at level 0.
		node
			.part("facts", FactRows)
			.show(bookFacts(bookRow(bookId, rank, book ? level : 1)));
		node
			.part("btnSkill", Button)
			.onClick(() => openView(V.MILITARYBOOK_SKILL, bookId, rank));
		node
			.part("btnExchange", Button)
			.onClick(() => openView(V.MILITARYBOOK_EXCHANGE, bookId));
		this.offerSetting(bookId);
		this.offerGrowth(bookId);
	}

	private offerSetting(bookId: number): void {
		const { militaryBook } = app.role;
		const isOwned = militaryBook.curBookInfo(bookId) !== null;
		const isSet = militaryBook.curBookId === bookId;
		const set = this.node.part("btnSet", PushButton);
		set.setFields({
			text: lang(isSet ? "military.setdown" : "military.setup"),
			isReady: isOwned,
		});
		set.onClick(() => {
			// Setting book 0 takes the current book out of use.
			if (!isOwned) warn("尚未开启该兵书");
			else send(P.C_2_S_MILITARY_BOOK_SET, { bookId: isSet ? 0 : bookId });
		});
	}

	/** Opens the book at first, then raises its level, and its rank after the last level. */
	private offerGrowth(bookId: number): void {
		// Null for a book that is not opened. The offer below keeps this value, so the button's
		// action follows the state at the last updateData.
		const book = app.role.militaryBook.curBookInfo(bookId);
		const { rank = 1, level = 0 } = book ?? {};
		const isTop = rank >= BOOK_TOP_RANK && level >= BOOK_TOP_LEVEL;
		// Below the top level an opened book gains levels; at the top level the same button turns
		// to the rank.
		const levels = !!book && level < BOOK_TOP_LEVEL;
		const main = this.node.part("btnMain", PayButton);
		this.node.need("top").active = isTop;
		main.node.active = !isTop;
		main.text = lang(
			!book ? "military.open" : levels ? "military.levelup" : "military.rankup",
		);
		// Levels cost nothing at this button, as the window takes the experience items. Opening
		// and ranking up carry the fragment price of the row for the current rank and level, so a
		// rank-up is priced here before its window opens.
		main.offer(() => ({
			price: levels
				? []
				: fragmentPrice(bookId, bookRow(bookId, rank, level)?.fragment ?? 0),
			// The windows ask for themselves.
			target: book ? "a window" : bookId,
			run: () => {
				// Opening uses the rank-up request as well, without a window in between.
				if (!book) send(P.C_2_S_MILITARY_BOOK_RANK_UP, { bookId });
				else if (levels) openView(V.MILITARYBOOK_LEVELUP, bookId);
				else openView(V.MILITARYBOOK_RANKUP, bookId, rank);
			},
		}));
	}
}

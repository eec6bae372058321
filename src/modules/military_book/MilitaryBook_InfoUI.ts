import { PayButton } from "#core/common/PayButton";
import { ViewModule } from "#core/enum/ViewModule";
import { FactRows } from "#core/look/FactRows";
import { Flash } from "#core/look/Flash";
import { PushButton } from "#core/look/PushButton";
import { SingleRequest } from "#core/view/SingleRequest";
import { receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang, langById } from "#static_data/lang";
import { BOOK_TOP_LEVEL, BOOK_TOP_RANK } from "#utils/bookRules";
import { openView, warn } from "#utils/ui";
import {
	bookFacts,
	bookRow,
	drawBook,
	fragmentPrice,
	reloadBooks,
} from "./books";

/** The chosen book, with all that can be done with it. */
export class MilitaryBook_InfoUI extends Component {
	private readonly request = new SingleRequest(this, reloadBooks);

	override onLoad(): void {
		receive(this, P.S_2_C_MILITARY_BOOK_SET, () => this.request.answered());
		receive(this, P.S_2_C_MILITARY_BOOK_LEVEL_UP, ({ bookId }) => {
			if (bookId === app.role.militaryBook.chooseBookId)
				this.node.part("card/stand/flash", Flash).play();
		});
	}

	updateData(): void {
		const { node, request } = this;
		const { militaryBook } = app.role;
		const { chooseBookId: bookId, curBookId } = militaryBook;
		const book = militaryBook.curBookInfo(bookId);
		const { rank = 1, level = 0 } = book ?? {};
		const row = bookRow(bookId, rank, level);
		const isTop = rank >= BOOK_TOP_RANK && level >= BOOK_TOP_LEVEL;
		drawBook(node.need("card"), bookId, rank, level);
		node.part("attrTitle/title", Label).text = book
			? langById(7307)
			: "开启后属性";
		node
			.part("facts", FactRows)
			.show(bookFacts(book ? row : bookRow(bookId, 1, 1)));
		node
			.part("btnSkill", Button)
			.onClick(() => openView(ViewModule.MILITARYBOOK_SKILL, bookId, rank));
		node
			.part("btnExchange", Button)
			.onClick(() => openView(ViewModule.MILITARYBOOK_EXCHANGE, bookId));
		const set = node.part("btnSet", PushButton);
		set.setFields({
			text: lang(curBookId === bookId ? "military.setdown" : "military.setup"),
			isReady: !!book,
		});
		set.onClick(() => {
			if (!book) warn("尚未开启该兵书");
			else
				request.run(() =>
					send(P.C_2_S_MILITARY_BOOK_SET, {
						bookId: curBookId === bookId ? 0 : bookId,
					}),
				);
		});
		node.need("top").active = isTop;
		const main = node.part("btnMain", PayButton);
		const levels = !!book && level < BOOK_TOP_LEVEL;
		main.node.active = !isTop;
		main.text = lang(
			!book ? "military.open" : levels ? "military.levelup" : "military.rankup",
		);
		main.offer(() => ({
			price: levels ? [] : fragmentPrice(bookId, row?.fragment ?? 0),
			target: bookId,
			run: () => {
				if (!book) send(P.C_2_S_MILITARY_BOOK_RANK_UP, { bookId });
				else if (levels) openView(ViewModule.MILITARYBOOK_LEVELUP, bookId);
				else openView(ViewModule.MILITARYBOOK_RANKUP, bookId, rank);
			},
		}));
	}
}

/*
 * Shows a book at its top level beside the same book one rank higher, and offers the step for
 * fragments. The window stands for one rank alone: once the role's book has another rank, the
 * offer is null.
 */
import { PayButton } from "#core/common/PayButton";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { endWithout } from "#core/view/endWithout";
import { PopView } from "#core/view/PopView";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { BOOK_TOP_LEVEL } from "#rules/bookRules";
import { bookRow, drawBook, fragmentPrice } from "./books";

/** A book now and at its next rank. */
export class MilitaryBook_RankUp extends PopView {
	override init(bookId: number, rank: number): void {
		drawBook(this.node.need("bg/now"), bookId, rank, BOOK_TOP_LEVEL);
		// A new rank begins again at level 1. The rank passed in has to be below the top one for
		// this side to have a row.
		drawBook(this.node.need("bg/next"), bookId, rank + 1, 1);
		// Also false when the role has no such book, as undefined differs from the rank.
		const isPresent = () =>
			app.role.militaryBook.curBookInfo(bookId)?.rank === rank;
		endWithout(this, isPresent, EventEnum.MILITARY_BOOK_ITEM_CHOOSE);
		this.node.part("bg/btnConfirm", PayButton).offer(() =>
			isPresent()
				? {
						price: fragmentPrice(
							bookId,
							bookRow(bookId, rank, BOOK_TOP_LEVEL)?.fragment ?? 0,
						),
						target: bookId,
						// Closes right after sending, without waiting for the answer.
						run: () => {
							send(P.C_2_S_MILITARY_BOOK_RANK_UP, { bookId });
							this.disposeSelf();
						},
					}
				: null,
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.MILITARYBOOK_RANKUP]: MilitaryBook_RankUp;
	}
}

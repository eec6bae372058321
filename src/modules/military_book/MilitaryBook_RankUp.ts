import { PayButton } from "#core/common/PayButton";
import { ViewModule } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import type { SingleRequest } from "#core/view/SingleRequest";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { BOOK_TOP_LEVEL } from "#utils/bookRules";
import { bookRow, drawBook, fragmentPrice } from "./books";

/** A book now and at its next rank. */
export class MilitaryBook_RankUp extends PopView {
	/** The view closes at once; the request is that of the panel which waits for the answer. */
	override init(bookId: number, rank: number, request: SingleRequest): void {
		drawBook(this.node.need("bg/now"), bookId, rank, BOOK_TOP_LEVEL);
		drawBook(this.node.need("bg/next"), bookId, rank + 1, 1);
		this.node.part("bg/btnConfirm", PayButton).offer(() => ({
			price: fragmentPrice(
				bookId,
				bookRow(bookId, rank, BOOK_TOP_LEVEL)?.fragment ?? 0,
			),
			run: () =>
				request.run(() => {
					send(P.C_2_S_MILITARY_BOOK_RANK_UP, { bookId });
					this.disposeSelf();
				}),
		}));
	}
}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.MILITARYBOOK_RANKUP]: MilitaryBook_RankUp;
	}
}

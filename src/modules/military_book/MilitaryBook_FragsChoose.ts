/*
 * Lists the books that can pay in an exchange, with the fragments held of each, and marks the one
 * in use. A pick is not returned to the opener directly: it goes out as an event that the exchange
 * window listens for, and then this window closes.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ItemCell } from "#core/look/ItemCell";
import { RowFrame } from "#core/look/RowFrame";
import { PopView } from "#core/view/PopView";
import { onGoodsChange } from "#core/view/subscriptions";
import { BoundList } from "#engine/BoundList";
import { Label } from "#engine/Label";
import { events } from "#framework/events";
import { lang } from "#static_data/lang";
import { fragmentCount, fragments } from "./books";
import { otherBooks } from "./MilitaryBook_Exchange";

/** Picks the book whose fragments pay in an exchange. */
export class MilitaryBook_FragsChoose extends PopView {
	override init(bookId: number, chosen: number): void {
		const list = this.node.part("bg/body/list", BoundList<number>);
		list.onRow((row, id) => {
			const { name, icon } = fragments(id);
			// Compared with the choice at the time of opening, which stays the same here because a
			// pick closes the window.
			row.ensure(RowFrame).isChosen = id === chosen;
			row.part("cell", ItemCell).picture = icon;
			row.part("name", Label).text = name;
			row.part("held", Label).text =
				lang("soulseal.txt.20134") + fragmentCount(id);
		});
		list.setData(otherBooks(bookId));
		// Asks for the books again instead of redrawing the old list, because their order follows
		// the fragment counts.
		onGoodsChange(this, () => list.setData(otherBooks(bookId)));
		list.onSelect((_index, _row, id) => {
			events.emit(EventEnum.MILITARY_BOOK_EXCHANGE_CHOOSE, id);
			this.disposeSelf();
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.MilitaryBook_FRAGSCHOOSE]: MilitaryBook_FragsChoose;
	}
}

/**
 * Types the event's payload as the picked book's id.
 */
declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.MILITARY_BOOK_EXCHANGE_CHOOSE]: number;
	}
}

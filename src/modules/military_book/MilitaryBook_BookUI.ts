/*
 * Fills the book list and keeps its marks current by redrawing on book info, on a book choice and
 * on goods changes. A pick is stored in the role as chooseBookId, and the info panel beside the
 * list reads it back from there.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { PickList } from "#core/look/PickList";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";
import type { MilitaryBookRow } from "#static_data/Tables";
import { MilitaryBook_InfoUI } from "./MilitaryBook_InfoUI";

/** The military books, and the chosen one beside them. */
export class MilitaryBook_BookUI extends ViewBase {
	override onLoad(): void {
		const list = this.node.part("body/books/list", PickList<MilitaryBookRow>);
		const info = this.node.part("body/info", MilitaryBook_InfoUI);
		const draw = () =>
			list.show(
				app.staticData.militaryBook.getTypeOfBooks(),
				({ bookId }) => bookId === app.role.militaryBook.chooseBookId,
			);
		list.onSelect(() => {
			// Must be set before updateData, which takes the book from the role and not as an
			// argument; with nothing picked it is book 1.
			app.role.militaryBook.chooseBookId = list.picked?.bookId ?? 1;
			info.updateData();
		});
		for (const event of [
			EventEnum.MILITARY_S2C_BOOK_INFO,
			EventEnum.MILITARY_BOOK_ITEM_CHOOSE,
		] as const)
			listen(this, event, draw);
		onGoodsChange(this, draw);
		draw();
	}
}

/*
 * Draws one row of the book list from its static row and the role's info on that book. A book
 * without info is not opened: it gets quality 0, a quiet name, no level text and the closed mark.
 */
import { MavoPath } from "#config/MavoPath";
import { QUALITY_TYPE } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { Stars } from "#core/look/Stars";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { MilitaryBookRow } from "#static_data/Tables";
import { withoutExtension } from "#utils/withoutExtension";

/** A book in the list of all books. */
export class MilitaryBook_Item extends ListItem<MilitaryBookRow> {
	override setData({ bookId, icon, name }: MilitaryBookRow): void {
		const { militaryBook } = app.role;
		const book = militaryBook.curBookInfo(bookId);
		this.node.part("cell", ItemCell).setFields({
			quality: book ? QUALITY_TYPE.QUALITY_7 : 0,
			picture: MavoPath.ITEMS_UI + withoutExtension(icon),
			level: book ? book.level + lang("eq.lvl") : "",
		});
		this.node
			.part("name", Label)
			.setFields({ text: name, color: book ? colors.title : colors.quiet });
		// The rank is passed for both numbers, where drawBook gives the top rank as the second.
		this.node.part("stars", Stars).show(book?.rank ?? 0, book?.rank ?? 0);
		this.node.need("closed").active = !book;
		// Marks the book that is set for use, which need not be the one chosen in the list.
		this.node.need("inUse").active = militaryBook.curBookId === bookId;
	}
}

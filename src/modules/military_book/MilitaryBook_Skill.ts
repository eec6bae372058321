/*
 * Shows a book's name and picture over a list with one entry for each rank up to BOOK_TOP_RANK.
 * The caller passes the book's current rank, which decides the entries that count as in force.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopupFrame } from "#core/look/PopupFrame";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { Sprite } from "#engine/Sprite";
import { RankSkillRow } from "#modules/general/RankSkillRow";
import { BOOK_TOP_RANK } from "#rules/bookRules";
import { lang } from "#static_data/lang";
import { bookPicture, bookRow, skillText } from "./books";

/** A book's skill at each rank. */
export class MilitaryBook_Skill extends PopView {
	override init(bookId: number, rank: number): void {
		// The name is read from the row of rank 1 and level 0, the defaults of bookRow.
		this.node.part("bg", PopupFrame).title = bookRow(bookId)?.name ?? "";
		const book = this.node.need("bg/body/book");
		book.part("stand/picture", Sprite).path = bookPicture(bookId);
		// Entry i stands for rank i + 1, so i < rank marks the ranks reached: at rank 2 these are
		// the first two entries.
		book
			.part("list", ShortList)
			.of(RankSkillRow)
			.setData(
				Array.from({ length: BOOK_TOP_RANK }, (_, i) => ({
					title: lang("military.new.skill.title", i + 1),
					note: "",
					desc: skillText(bookRow(bookId, i + 1, rank)),
					isInForce: i < rank,
				})),
			);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.MILITARYBOOK_SKILL]: MilitaryBook_Skill;
	}
}

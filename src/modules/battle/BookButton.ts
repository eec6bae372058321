/*
 * Fills in one side's book in the title bar and opens or closes its description on a tap.
 * BattleView calls show once the battle has started, and hideDescription when a touch lands
 * elsewhere.
 */
import { Stars } from "#core/look/Stars";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import type { BattleSide } from "#utils/BattleSide";
import { picturePath } from "#utils/picturePath";
import { StringUtil } from "#utils/StringUtil";

const RANK_COLOR = 0xffc445;
const SKILL_COLOR = 0xf3f3da;

/** A side's military book; a tap shows or hides what it does. */
export class BookButton extends Component {
	show({ bookId, bookRank, bookLevel }: BattleSide): void {
		const { node } = this;
		const { militaryBook, skill } = app.staticData;
		// A bookId of 0 means no lookup, and a book missing from the table ends the same way: the
		// whole button is hidden.
		const book =
			bookId > 0 &&
			militaryBook.getBookInfoByBookIdWithLevel(bookId, bookRank, bookLevel);
		node.active = Boolean(book);
		if (!book) return;
		const description = node.need("description");
		node.part("button/picture", Sprite).path = picturePath(book.icon);
		node.part("button", Button).onClick(() => {
			description.active = !description.active;
		});
		description.part("book_name", Label).text = `${book.name}  Lv${bookLevel}`;
		description.part("stars", Stars).show(bookRank);
		// The number here is the rank, while the one after the name is the level: rank 3 at level
		// 20 gives "Lv3:" here and "Lv20" there.
		description.part("skill", RichText).text =
			StringUtil.rich(`Lv${bookRank}:`, RANK_COLOR) +
			StringUtil.rich(
				skill.getSkillById(book.skillId)?.tooltip ?? "",
				SKILL_COLOR,
			);
	}

	hideDescription(): void {
		this.node.need("description").active = false;
	}
}

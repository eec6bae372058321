/*
 * Feeds experience items to a book and previews the result before anything is sent. The chosen
 * item and the picker's count are the inputs; draw turns them into experience, looks up the level
 * that this reaches and sets the picker's limit. Confirming sends item and count, and the window
 * stays open through answers that bring no new level, so that more can be given.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ChangeRow } from "#core/look/ChangeRow";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { ItemCell } from "#core/look/ItemCell";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { RowFrame } from "#core/look/RowFrame";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange, receiveOwn } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { LongPress } from "#engine/LongPress";
import { ProgressBar } from "#engine/ProgressBar";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { BOOK_EXP_ITEMS, BOOK_TOP_LEVEL } from "#rules/bookRules";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { spend } from "#utils/spend";
import { warn } from "#utils/ui";
import { bookRow } from "./books";

/**
 * Time between two steps while the minus is held down.
 */
const REPEAT_SECONDS = 0.5;

const held = (item: number) =>
	app.role.material.getMaterialCountByMaterialId(item);

/** Gives a book experience, until it has gained a level. */
export class MilitaryBook_LevelUp extends PopView {
	private bookId = 0;
	/**
	 * The last of the experience items is chosen at first; a click in drawItem changes it.
	 */
	private item = BOOK_EXP_ITEMS.at(-1) ?? 0;

	override init(bookId: number): void {
		this.bookId = bookId;
	}

	override onLoad(): void {
		// The bookId is copied here and used by the handlers below, so init has to come first.
		const { picker, bookId } = this;
		const body = this.node.need("bg/body");
		picker.value = 1;
		picker.onChange(() => this.draw());
		const press = body.need("count/picker/reduce").ensure(LongPress);
		press.interval = REPEAT_SECONDS;
		press.onRepeat(() => {
			picker.value--;
			this.draw();
		});
		picker.leadToMost(body.part("count/btnMax", PushButton));
		body.part("buttons", ConfirmRow).onConfirm(() => {
			// Taken at the press, so a later change of item or count does not reach the request.
			const book = { bookId, itemType: this.item, itemNum: picker.value };
			// The server decides all the same.
			if (!book.itemNum) warn(lang("etched.zhuzao.text11"));
			spend(() => ({
				target: `experience for book ${bookId}`,
				run: () => send(P.C_2_S_MILITARY_BOOK_LEVEL_UP, book),
			}));
		});
		const levelOf = () => app.role.militaryBook.curBookInfo(bookId)?.level;
		// The level at opening, kept for as long as the window lives.
		const before = levelOf();
		receiveOwn(this, P.S_2_C_MILITARY_BOOK_LEVEL_UP, () => {
			// Compares the role's level with the one at opening, so the role must have taken in
			// the new level by the time this runs. An answer that only adds experience leaves the
			// window open.
			if (levelOf() !== before) this.disposeSelf();
		});
		listen(this, EventEnum.MILITARY_BOOK_ITEM_CHOOSE, () => this.draw());
		listen(this, EventEnum.MILITARY_S2C_BOOK_INFO, () => this.draw());
		onGoodsChange(this, () => this.draw());
		this.draw();
	}

	private get picker() {
		return this.node.part("bg/body/count/picker", NumberPicker);
	}

	private draw(): void {
		const { militaryBook: table, types } = app.staticData;
		const { picker, bookId } = this;
		const {
			rank = 1,
			level = 1,
			exp = 0,
		} = app.role.militaryBook.curBookInfo(bookId) ?? {};
		const body = this.node.need("bg/body");
		const worth = types.getMilitaryBooksByIdent(this.item);
		// Both figures are counts of items: those held, and those the book can still use at this
		// item's worth. With 30 held and room for 12, the limit is 12.
		const most = Math.min(
			held(this.item),
			table.getMaxBookExpByBookId(bookId, rank, level, exp, worth),
		);
		// Set before picker.value is read, since the added experience below rests on it.
		picker.max = most;
		const added = picker.value * worth;
		// Counts from the experience the book already has, so a few items can be enough for a
		// level.
		const reached = table.getLevelByExpvalue(bookId, rank, level, exp + added);
		// The last level shows the full bar of the one before it.
		const needed =
			bookRow(bookId, rank, Math.min(reached, BOOK_TOP_LEVEL - 1))?.exp ?? 0;
		// At the top level the whole of needed is added, to fill the bar. If the top level is 10
		// and the row of level 9 asks 500, a remainder of 0 becomes 500 of 500.
		const left =
			table.getLeftExpByExpvalue(bookId, rank, level, exp + added) +
			(reached < BOOK_TOP_LEVEL ? 0 : needed);
		// Without a gain in level the second value stays blank.
		body.part("level", ChangeRow).show(level, reached > level ? reached : "");
		body.part("exp/progress", ProgressBar).show(left, needed);
		body.part("exp/added", Label).text = `+${added}`;
		for (const [i, item] of BOOK_EXP_ITEMS.entries())
			this.drawItem(body.need(`items/item${i}`), item);
	}

	private drawItem(node: SceneNode, item: number): void {
		const { name, icon } = Goods.getCostInfo(Kind.MILITARY_BOOK_EXP, item);
		node.ensure(RowFrame).isChosen = item === this.item;
		node.part("cell", ItemCell).setFields({
			quality: Goods.getQualityByType(Kind.MILITARY_BOOK_EXP, item),
			picture: icon,
			count: held(item),
		});
		node.part("name", Label).text = name;
		node.part("worth", Label).text =
			`经验 +${app.staticData.types.getMilitaryBooksByIdent(item)}`;
		node.ensure(Button).onClick(() => {
			// The items differ in worth and in the number held, so draw works out the limit and
			// the preview again.
			this.item = item;
			this.draw();
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.MILITARYBOOK_LEVELUP]: MilitaryBook_LevelUp;
	}
}

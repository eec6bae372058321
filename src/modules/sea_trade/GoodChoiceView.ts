/*
 * Lets the player pick one of the wharf's goods for a slot of the ship. A tapped row looks for its
 * window above it in the node tree and hands over its goods, which the window remembers and
 * frames. Confirming only emits the slot and the goods as an event and closes the window; storing
 * them is left to the listener.
 */
import { offeredGoods } from "#cache/sea_trade/cargo";
import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { PushButton } from "#core/look/PushButton";
import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { RichText } from "#engine/RichText";
import { events } from "#framework/events";
import { goodsCount } from "#rules/seaTradeRules";
import { lang } from "#static_data/lang";
import type { SeaTradeGoodsRow } from "#static_data/Tables";
import { Goods } from "#utils/Goods";
import { picturePath } from "#utils/picturePath";
import { warn } from "#utils/ui";
import { followWharf } from "./port";

/** Goods of the wharf, with what one step of them costs and brings. */
export class GoodChoiceItem extends ListItem<SeaTradeGoodsRow> {
	override setData(goods: SeaTradeGoodsRow): void {
		const { node } = this;
		node.part("cell", ItemCell).picture = picturePath(goods.icon);
		node.part("name", Label).text = goods.name;
		node
			.part("cost", GoodsLine)
			.show([Goods.getCostInfo(goods.costType, goods.costValue)]);
		// The amount for a single step, whatever load the slot has.
		node
			.part("reward", GoodsLine)
			.show([Goods.getCostInfo(goods.toType, goods.toValue, goodsCount(1))]);
		node
			.ensure(Button)
			.onClick(() => node.getAbove(GoodChoiceView)?.select(goods));
	}
}

/** Lets the player choose the goods of one slot. */
export class GoodChoiceView extends PopView {
	private chosen?: SeaTradeGoodsRow;

	override init(index = 0): void {
		this.node.part("bg/body/btnSure", Button).onClick(() => {
			// A press without a choice warns and leaves the window open.
			if (!this.chosen) return warn(lang("seatrade.nogoods"));
			const { ident } = this.chosen;
			events.emit(EventEnum.SEA_CHOOSE_GOOD_ITEM, { index, ident });
			this.disposeSelf();
		});
		// Runs at once and after each change of the wharf. The choice is marked again after
		// filling, since a row may now stand for other goods.
		followWharf(this, () => {
			this.list.setData(offeredGoods());
			this.select(this.chosen);
		});
	}

	/**
	 * Undefined is a valid choice: it takes the frame from each row and shows 0/1, as when the
	 * window opens.
	 */
	select(goods: SeaTradeGoodsRow | undefined): void {
		const { list } = this;
		this.chosen = goods;
		// Rows and data go by the same index. Goods are compared by identity, so a copy of a table
		// row would not be framed.
		for (const [i, row] of list.rows.entries())
			row.ensure(RowFrame).isChosen = list.data[i] === goods;
		this.node.part("bg/body/count", RichText).text =
			`<color=#ffffdd>${lang("seatrade.select.num")}</c><color=${colors.good}>${goods ? 1 : 0}/1</color>`;
		this.node.part("bg/body/btnSure", PushButton).isReady = !!goods;
	}

	private get list() {
		return this.node.part("bg/body/list", ShortList).of(GoodChoiceItem);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.AUTO_SEA_GOOD_CHOOSE]: GoodChoiceView;
	}
}

/**
 * Gives sender and listener one payload type, so that a changed field fails to compile on both
 * sides.
 */
declare module "#framework/events" {
	interface EventPayloads {
		/** The slot, and the goods that it shall carry. */
		[EventEnum.SEA_CHOOSE_GOOD_ITEM]: { index: number; ident: number };
	}
}

import type { ViewModule as V } from "#core/enum/ViewModule";
import { ownedOfNeeded } from "#core/look/amounts";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Goods } from "#utils/Goods";
import { GoodsItem } from "./GoodsItem";
import { MessageBoxView } from "./MessageBoxView";

/** From one cell to the next, where there is room: "owned/needed" is wider than its cell. */
const STEP = 170;

/** A question that also lists the goods which the action needs. */
export class MessageBoxWithItemsView extends MessageBoxView {
	/** Prefab of one kind of goods. */
	_itemPrefab: Element | null = null;

	protected override write(): void {
		const list = this.node.need("bg/body/layout/items");
		for (const { type, ident, num0, num1 } of this.option.items) {
			if (!this._itemPrefab) break;
			const row = instantiate(this._itemPrefab);
			row.get(GoodsItem)?.loadData(Goods.getCostInfo(type, ident));
			row.part("cost", RichText).text = ownedOfNeeded(num0, num1);
			list.addChild(row);
		}
		list.active = this.option.items.length > 0;
		const layout = list.ensure(Layout);
		const step = Math.min(STEP, list.width / this.option.items.length);
		layout.gap = step - (list.nodes[0]?.width ?? 0);
		layout.updateNow();
		super.write();
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.MESSAGE_BOX_WITH_ITEMS_VIEW]: MessageBoxWithItemsView;
	}
}

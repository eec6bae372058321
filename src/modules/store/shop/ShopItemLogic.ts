/*
 * Draws one entry of the shop with its icon, name, price and discount. Count, state and the
 * discount's node are set in either case, so a row that is given another entry shows nothing of
 * the one before.
 */
import { MavoPath } from "#config/MavoPath";
import { drawGoods } from "#core/common/drawGoods";
import { GoodsLine } from "#core/common/GoodsLine";
import { shortAmount } from "#core/look/amounts";
import { colorText } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { Goods } from "#utils/Goods";
import type { ShopEntry } from "./ShopEntry";

/** One thing on the shop's shelf. */
export class ShopItemLogic extends ListItem<ShopEntry> {
	override setData(entry: ShopEntry): void {
		const { node } = this;
		const { goods, badge, isBought } = entry;
		const cell = node.part("icon", ItemCell);
		drawGoods(cell, goods);
		// A single piece goes without a number; the amount is written from 2 on.
		cell.count = goods.num > 1 ? `*${shortAmount(goods.num)}` : "";
		cell.state = isBought ? "taken" : "normal";
		node
			.part("name", Label)
			.setFields({ text: goods.name, color: colorText(goods.color) });
		node
			.part("tag/price", GoodsLine)
			.show([Goods.getCostInfo(entry.currency, entry.price)]);
		// Both are checked, because a purchase marks the existing entry as bought and leaves its
		// badge in place. The badge is compared with undefined, as 0 is the number of a picture
		// too.
		const hasBadge = badge !== undefined && !isBought;
		node.need("discount").active = hasBadge;
		if (hasBadge)
			node
				.part("discount/picture", Sprite)
				.replaceBy(`${MavoPath.UI}common/d/ui_d_3031_${badge}`);
	}
}

import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { amount, GoodsTipsItem } from "./GoodsTipsItem";

/** Tells of materials, by what their own table says. */
export class MaterialTipsItem extends GoodsTipsItem {
	override init(kind: number, ident: number, num = 0): void {
		const goods = Goods.getCostInfo(kind, ident);
		const row = app.staticData.material.getItemById(ident);
		this.drawHead(goods);
		this.describe(row?.Content?.[0]?.content || goods.name);
		this.write("count", lang("dialog.attStone.text2") + amount(num));
	}
}

import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { ItemsRow } from "#static_data/Tables";
import { Goods } from "#utils/Goods";
import { amount, GoodsTipsItem } from "./GoodsTipsItem";

/** Tells of boxes, and of whatever else lies in the warehouse without being worn. */
export class BoxTipsItem extends GoodsTipsItem {
	override init(_kind: number, ident: number, num = 0): void {
		const row = app.staticData.equipment.getItemById(ident);
		this.drawHead(Goods.getCostInfo(Kind.EQUIPMENT, ident));
		if (row) this.level = levelLine(row);
		this.describe(row?.Content?.[0]?.content ?? "");
		this.write("count", `${lang("cailiao1.text2")} : ${amount(num)}`);
	}
}

/** The level of an item, or the one that opens a box. */
function levelLine({ boxType, level, needLevel }: ItemsRow): string {
	if (boxType === 0) return level > 0 ? `${lang("jq2")}  ${level}` : "";
	if (needLevel <= 1) return "";
	const city = lang("lvl.gift.text8", needLevel);
	return `${lang("baoxiang.text5")}  ${city}`;
}

import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { StringUtil } from "#utils/StringUtil";
import { HeadedTipsItem } from "./HeadedTipsItem";

/** What a tip tells of goods: picture, name, what they are good for, how many there are. */
export class GoodsTipsItem extends HeadedTipsItem {
	init(kind: number, ident: number, num = 0): void {
		const goods = Goods.getCostInfo(kind, ident);
		this.drawHead(goods);
		this.describe(this.contentOf(goods) || goods.name);
		this.write("count", lang("dialog.attStone.text2") + amount(num));
	}

	protected contentOf({ content }: CostInfoData): string | null {
		return content;
	}
}

export const amount = (num: number) => StringUtil.toLocalNumeric(num, 2);

import { GoodsItem } from "#core/common/GoodsItem";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import type { CostInfoData } from "#utils/CostInfoData";

export interface SignDay {
	/** Of the month, from 1. */
	readonly day: number;
	readonly goods: CostInfoData;
	/** From this VIP level on the goods come twice. */
	readonly vipLv: number;
	readonly isSigned: boolean;
	readonly isToday: boolean;
	/** Gone by without a signature. */
	readonly isMissed: boolean;
}

/** Of goods that have been missed. */
const FADED = 115;

/** A day of the month with its reward. */
export class MonthSignInItem extends ListItem<SignDay> {
	private date = "";

	override setData(data: SignDay): void {
		const { day, goods, vipLv, isSigned, isToday, isMissed } = data;
		const { node } = this;
		node.part("goods", GoodsItem).setData(goods);
		node.part("vip", Label).text = `V${vipLv}双倍`;
		this.date = isToday ? "今日" : `${day}日`;
		const color = isToday ? colors.gain : colors.quiet;
		node.part("day", Label).setFields({ text: this.date, color });
		if (isSigned) this.setSignState();
		if (!isMissed) return;
		node.part("day", Label).text = `${day} 漏签`;
		node.need("goods").opacity = FADED;
	}

	showBorder(isOn: boolean): void {
		this.node.need("border").active = isOn;
	}

	/** A missed day may be made up. */
	setSignState(): void {
		const goods = this.node.need("goods");
		goods.ensure(ItemCell).setFields({ sealText: "已签", state: "taken" });
		goods.opacity = 255;
		this.node.part("day", Label).text = this.date;
	}
}

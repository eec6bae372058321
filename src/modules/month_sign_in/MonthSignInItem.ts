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
}

/** A day of the month with its reward. */
export class MonthSignInItem extends ListItem<SignDay> {
	override setData({ day, goods, vipLv, isSigned, isToday }: SignDay): void {
		const { node } = this;
		node.part("goods", GoodsItem).setData(goods);
		node.part("day", Label).setFields({
			text: isToday ? "今日" : `${day}日`,
			color: isToday ? colors.gain : colors.quiet,
		});
		node.part("vip", Label).text = `V${vipLv}双倍`;
		if (isSigned) this.setSignState();
	}

	showBorder(isOn: boolean): void {
		this.node.need("border").active = isOn;
	}

	setSignState(): void {
		this.node
			.need("goods")
			.ensure(ItemCell)
			.setFields({ sealText: "已签", state: "taken" });
	}
}

import { GoodsItem } from "#core/common/GoodsItem";
import { ItemCell } from "#core/look/ItemCell";
import type { CostInfoData } from "#utils/CostInfoData";
import { StringUtil } from "#utils/StringUtil";

const MOST_DIGITS = 6;

/** Lists of activities write amounts in full as long as they fit a cell. */
export const amountText = (amount: number): string =>
	String(amount).length > MOST_DIGITS
		? StringUtil.toLocalNumeric(amount)
		: String(amount);

/** The cell of a reward in an activity's list. */
export class RewardCell extends GoodsItem {
	override setData(info: CostInfoData): void {
		super.setData(info);
		this.node.ensure(ItemCell).count = amountText(info.num);
	}
}

/*
 * Looks up the goods by kind and value, sets the reward's own count on them and shows them.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { Goods } from "#utils/Goods";

/** One reward of a stage. */
export class SupremacyRewardItem extends GoodsItem {
	init(kind: number, value: number, count: number): void {
		const info = Goods.getCostInfo(kind, value);
		info.num = count;
		this.setData(info);
	}
}

import { GoodsItem } from "#core/common/GoodsItem";
import type { CostInfoData } from "#utils/CostInfoData";

/** One reward of the tutorial. */
export class GuideRewardItem extends GoodsItem {
	initData(info: CostInfoData): void {
		this.setData(info);
	}
}

import { GoodsItem } from "#core/common/GoodsItem";
import { ListItem } from "#engine/ListItem";
import type { CostInfoData } from "#utils/CostInfoData";

/** The place of one reward of a ten-draw; its child "goods" flies in. */
export class AppointTenItem extends ListItem<CostInfoData> {
	override setData(reward: CostInfoData): void {
		this.node.part("goods", GoodsItem).setData(reward);
	}
}

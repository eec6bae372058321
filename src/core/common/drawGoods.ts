import type { ItemCell } from "#core/look/ItemCell";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";

/** Puts goods into a cell, without their amount and without a tip. */
export function drawGoods(cell: ItemCell, goods: CostInfoData): void {
	cell.quality = Goods.getQualityByType(goods.type, goods.ident);
	cell.picture = goods.icon;
}

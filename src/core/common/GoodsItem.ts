import { drawGoods } from "#core/common/drawGoods";
import { cellAmount } from "#core/look/amounts";
import { colorText } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import type { CostInfoData } from "#utils/CostInfoData";
import { StaticDataUtil } from "#utils/StaticDataUtil";

/** A cell with goods in it, and their name below if it has a label "name". A tap explains them. */
export class GoodsItem extends ListItem<CostInfoData> {
	private info: CostInfoData | null = null;

	/** What the cell shows. */
	get goods(): CostInfoData | null {
		return this.info;
	}

	override setData(info: CostInfoData): void {
		this.info = info;
		StaticDataUtil.registTipsByCostInfo(info, this.node);
		const cell = this.node.ensure(ItemCell);
		drawGoods(cell, info);
		cell.count = info.num > 1 ? cellAmount(info.num) : "";
		const name = this.node.find("name")?.get(Label);
		if (!name) return;
		name.text = info.name;
		name.color = colorText(info.color);
	}

	/** The same, by the name that reward windows use. */
	loadData(info: CostInfoData): void {
		this.setData(info);
	}
}

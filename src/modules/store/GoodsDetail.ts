/*
 * Draws one piece of `CostInfoData` as a cell, a colored name, fact rows and a description.
 * `asGoods` brings a warehouse item into that same shape, with the pieces left as its amount, so
 * one drawing path serves both.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { drawGoods } from "#core/common/drawGoods";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { colorText } from "#core/look/colors";
import { type Fact, FactRows } from "#core/look/FactRows";
import { ItemCell } from "#core/look/ItemCell";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";

/** Some goods, large, with a few facts and their description. */
export class GoodsDetail extends Component {
	/** Without goods it is hidden. */
	show(goods: CostInfoData | null, facts: readonly Fact[] = []): void {
		const { node } = this;
		node.active = goods !== null;
		// The node is hidden by now, so its children may keep what they showed last.
		if (!goods) return;
		drawGoods(node.part("stand/cell", ItemCell), goods);
		node
			.part("stand/name", Label)
			.setFields({ text: goods.name, color: colorText(goods.color) });
		node.part("facts", FactRows).show(facts);
		const description = descriptionOf(goods);
		node.need("about").active = description !== "";
		node.part("about/desc", RichText).text = description;
	}
}

/** An item of the warehouse as goods. */
export const asGoods = ({ id, leftNum }: EquipmentData): CostInfoData =>
	Goods.getCostInfoNew(Kind.EQUIPMENT, id, leftNum);

/**
 * `??` passes over null and undefined alone: an empty `desc` wins over `content`, and the
 * description block is then hidden.
 */
const descriptionOf = ({ type, ident, content }: CostInfoData) =>
	Goods.getSimpleData(type, ident)?.desc ?? content ?? "";

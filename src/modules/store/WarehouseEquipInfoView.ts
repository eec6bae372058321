/*
 * Splits the selected item between two displays: the equipment card for what can be worn, the
 * goods panel for everything else. Both are called each time, one of them with null, so the
 * display of the previous item doesn't stay behind.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { isEquipment } from "#core/enum/itemKinds";
import type { Fact } from "#core/look/FactRows";
import { Component } from "#engine/Component";
import { EquipmentCard } from "#modules/equipment/EquipmentCard";
import { langById } from "#static_data/lang";
import { asGoods, GoodsDetail } from "./GoodsDetail";

/** The details of the item that is selected in the warehouse. */
export class WarehouseEquipInfoView extends Component {
	show(item: EquipmentData | null): void {
		const equipment = item && isEquipment(item) ? item : null;
		const other = equipment ? null : item;
		this.node.part("card", EquipmentCard).show(equipment);
		this.node
			.part("goods", GoodsDetail)
			.show(other && asGoods(other), other ? factsOf(other) : []);
		this.node.need("empty").active = !item;
	}
}

function factsOf({ leftNum, needLvl }: EquipmentData): Fact[] {
	const facts: Fact[] = [["拥有数量", leftNum]];
	// A required level of 1 or less is left out, since it would tell the player nothing.
	if (needLvl > 1) facts.push(["使用等级", needLvl + langById(54)]);
	return facts;
}

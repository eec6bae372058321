/*
 * Fills one row of an equipment list. The item handed to setData is kept in itemData, so that a
 * row can be found by its item, and is drawn into the cell and the wearer's label.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { wearerOf } from "#modules/equipment/itemTexts";

/** An item in a list, with the name of its wearer. */
export class EquipmentItem extends ListItem<EquipmentData> {
	itemData: EquipmentData | null = null;

	override setData(item: EquipmentData, isSelected = false): void {
		this.itemData = item;
		this.node.part("cell", EquipmentCell).show(item, isSelected);
		this.node.part("ownName", Label).setFields(wearerOf(item));
	}
}

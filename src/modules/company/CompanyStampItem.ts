import type { StampData } from "#cache/EtchedHouse";
import { CommonConfig } from "#core/config/CommonConfig";
import { ItemCell } from "#core/look/ItemCell";
import { RowFrame } from "#core/look/RowFrame";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { drawStamp } from "#modules/equipment/EquipmentCard";
import { wearerOf } from "#modules/equipment/itemTexts";
import { langById } from "#static_data/lang";

const { STAMP_TEXT_VAL_INDEX, STAMP_TEXT_QUALITY } = CommonConfig;

export const stampTitle = ({
	slot,
	stamp_json: { level, quality },
}: StampData): string =>
	level +
	langById(STAMP_TEXT_VAL_INDEX + slot + (quality - 1) * STAMP_TEXT_QUALITY);

/** A stamp in the list, with the item that carries it or the number of loose ones. */
export class CompanyStampItem extends ListItem<StampData> {
	override setData(stamp: StampData, isSelected = false): void {
		const item = app.role.equipment.equipList.get(stamp.equip_id);
		this.node.ensure(RowFrame).isChosen = isSelected;
		drawStamp(this.node.part("cell", ItemCell), stamp.stamp_json);
		this.node.part("name", Label).text = stampTitle(stamp);
		this.node.part("place", Label).text = item
			? `${item.name} · ${wearerOf(item).text}`
			: `未镶嵌 ×${stamp.num}`;
	}
}

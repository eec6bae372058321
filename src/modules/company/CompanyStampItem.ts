import type { StampData } from "#cache/EtchedHouse";
import { ItemCell } from "#core/look/ItemCell";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { wearerOf } from "#modules/equipment/itemTexts";
import { drawStamp, stampTitle } from "#modules/equipment/stamps";

/** A stamp in the list, with the item that carries it or the number of loose ones. */
export class CompanyStampItem extends ListItem<StampData> {
	override setData(stamp: StampData): void {
		const item = app.role.equipment.equipList.get(stamp.equip_id);
		drawStamp(this.node.part("cell", ItemCell), stamp.stamp_json);
		this.node.part("name", Label).text = stampTitle(
			stamp.slot,
			stamp.stamp_json,
		);
		this.node.part("place", Label).text = item
			? `${item.name} · ${wearerOf(item).text}`
			: `未镶嵌 ×${stamp.num}`;
	}
}

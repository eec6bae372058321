/*
 * Draws one bag row and turns its taps into events or a request to wear the item. Selection and
 * single taps are emitted under `GENERAL_EQUIP` for the panels of the tab, and a double tap calls
 * `putOn` for the general named in the row's data.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { EventEnum } from "#core/enum/EventEnum";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { DoubleTap } from "#engine/DoubleTap";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { events } from "#framework/events";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { qualityColor } from "#utils/qualityColor";
import { putOn } from "./dressing";

const { GENERAL_EQUIP } = HEAD_MODULE_TYPE;

export interface BagCell {
	readonly equip: EquipmentData;
	/** Who would wear it; 0 while nobody is selected. */
	readonly generalId: number;
	readonly select: boolean;
}

/** An item of the bag. A tap shows it, a double tap puts it on. */
export class GeneralEquipItem extends ListItem<BagCell> {
	/**
	 * The handlers close over the values of this call, so a newly selected general reaches the
	 * double tap only through another `setData`.
	 */
	override setData({ equip, generalId, select }: BagCell): void {
		const { node } = this;
		node.part("cell", EquipmentCell).show(equip, select);
		node
			.part("name", Label)
			.setFields({ text: equip.name, color: qualityColor(equip.qualityType) });
		node
			.part("cell", DoubleTap)
			.onClick(() =>
				events.emit(
					EventEnum.GENERAL_BAG_END_SELECT_EQUIP,
					{ itemData: equip },
					GENERAL_EQUIP,
				),
			)
			.onSingle(() =>
				events.emit(
					EventEnum.GENERAL_EQUIP_ITEM_END_CLICK,
					{ equipData: equip, isEquip: false },
					GENERAL_EQUIP,
				),
			)
			.onDouble(() => {
				// A `generalId` of 0 means there is no wearer, so the double tap sends nothing.
				if (generalId) putOn(equip, generalId);
			});
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.GENERAL_BAG_END_SELECT_EQUIP]: {
			readonly itemData: EquipmentData;
		};
	}
}

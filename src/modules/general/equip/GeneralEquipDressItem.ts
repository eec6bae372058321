/*
 * Wires a slot's cell and add button once in `onLoad`, and lets `updateItem` swap the item
 * afterwards. The tap handlers read `itemData` when they run, so they follow the swap without
 * being bound again. Selection and single taps leave as events under `GENERAL_EQUIP`, while a
 * double tap goes straight to `takeOff`.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { EventEnum } from "#core/enum/EventEnum";
import { HEAD_MODULE_TYPE, ITEM_TYPE } from "#core/enum/ItemEnum";
import { SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { DoubleTap } from "#engine/DoubleTap";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { openView } from "#utils/ui";
import { hasSlot, SLOT_TYPES, takeOff } from "./dressing";

const { GENERAL_EQUIP } = HEAD_MODULE_TYPE;

/** A general's slot for one type of item. A tap shows the item, a double tap takes it off. */
export class GeneralEquipDressItem extends Component {
	/** An `ITEM_TYPE`. */
	type = 0;
	itemData: EquipmentData | null = null;

	override onLoad(): void {
		// `type` is captured here for the label and the add button, so it has to be set before
		// `onLoad` runs.
		const { node, type } = this;
		node.part("kind", Label).text =
			app.staticData.types.getItemType(type).name ?? "";
		node
			.part("cell", DoubleTap)
			.onClick(() => this.select())
			.onSingle(() =>
				events.emit(
					EventEnum.GENERAL_EQUIP_ITEM_END_CLICK,
					{ equipData: this.itemData, isEquip: true },
					GENERAL_EQUIP,
				),
			)
			.onDouble(() => {
				// An empty slot has nothing to take off. A single tap on it still emits, with
				// `equipData` null.
				if (this.itemData) takeOff(this.itemData);
			});
		node
			.part("btnAdd", Button)
			.onClick(() =>
				openView(
					V.ITEM_WAY_VIEW,
					SLOT_TYPES.indexOf(type),
					SWEEP_POP_TYPE.NEW_EQUIPMENT,
				),
			);
	}

	set interactable(interactable: boolean) {
		this.node.part("cell", DoubleTap).interactable = interactable;
	}

	updateItem(item: EquipmentData | null, isSelected = false): void {
		const { node, type } = this;
		this.itemData = item;
		node.active = hasSlot(type);
		node.part("cell", EquipmentCell).show(item, isSelected);
		node.need("sign").active = !item;
		// A flag slot gets no add button, so when empty it shows just the sign.
		node.need("btnAdd").active = !item && type !== ITEM_TYPE.ITEM_FLAG;
	}

	/** Shows that an item has just been put into the slot. */
	receive(): void {
		// A hidden slot, such as the flag slot below its opening level, neither flashes nor
		// becomes selected.
		if (!this.node.active) return;
		this.node.part("flash", EffectNode).play();
		this.select();
	}

	private select(): void {
		// The payload is the component itself, so a listener can read both `type` and the current
		// `itemData`.
		events.emit(EventEnum.GENERAL_DRESS_SELECT_EQUIP, this, GENERAL_EQUIP);
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.GENERAL_DRESS_SELECT_EQUIP]: GeneralEquipDressItem;
	}
}

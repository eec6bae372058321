/*
 * Draws an item's cell and its name in the colour of its quality. The last item shown is
 * remembered, so that the picture can be refreshed without a new selection.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { qualityColor } from "#utils/qualityColor";

/** The item that is being worked on, large. */
export class Showcase extends Component {
	private item: EquipmentData | null = null;

	override onLoad(): void {
		// The callback takes no item from the event, so the remembered one is drawn again. Before
		// the first show that is null, which gives an empty name.
		listen(this, EventEnum.EQUIP_BIND_EQUIPMENT, () => this.show(this.item));
	}

	show(item: EquipmentData | null): void {
		this.item = item;
		this.node.part("cell", EquipmentCell).show(item);
		this.node.part("name", Label).setFields({
			text: item?.name ?? "",
			color: qualityColor(item?.qualityType ?? 0),
		});
	}

	/** Shows that the work has succeeded. */
	flash(): void {
		this.node.part("flash", EffectNode).play();
	}
}

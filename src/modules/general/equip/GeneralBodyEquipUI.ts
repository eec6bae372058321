import type { GeneralData } from "#cache/general/GeneralData";
import { generalColor } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { EventEnum } from "#core/enum/EventEnum";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { listen, onItemsChange } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { onGeneralSelected } from "#modules/general/list/onGeneralSelected";
import { lang } from "#static_data/lang";
import { wornItem } from "./dressing";
import { GeneralEquipDressItem } from "./GeneralEquipDressItem";

/** The general who is selected in the list of the same `moduleType`, with what he wears. */
export class GeneralBodyEquipUI extends Component {
	/** Only in the equipment tab do the slots take taps. */
	moduleType: HEAD_MODULE_TYPE = HEAD_MODULE_TYPE.GENERAL_EQUIP;

	private general: GeneralData | null = null;
	private selected: GeneralEquipDressItem | null = null;

	override onLoad(): void {
		const { moduleType } = this;
		const isTab = moduleType === HEAD_MODULE_TYPE.GENERAL_EQUIP;
		for (const slot of this.slots) slot.interactable = isTab;
		onGeneralSelected(this, moduleType, (general) => this.show(general));
		onItemsChange(this, () => this.draw());
		listen(this, EventEnum.GENERAL_UPDATE, () => this.draw());
		listen(
			this,
			EventEnum.GENERAL_DRESS_SELECT_EQUIP,
			(slot) => {
				this.selected = slot;
				this.draw();
			},
			moduleType,
		);
		listen(this, EventEnum.EQUIP_INSTALL_EQUIPMENT, ({ type, general_id }) => {
			if (isTab && general_id === this.general?.id)
				this.slots.find((slot) => slot.type === type)?.receive();
		});
	}

	/** He may have been drilled on another tab. */
	override onEnable(): void {
		this.draw();
	}

	private get slots(): GeneralEquipDressItem[] {
		return this.node.all(GeneralEquipDressItem);
	}

	private show(general: GeneralData): void {
		this.general = general;
		this.selected = null;
		this.draw();
	}

	private draw(): void {
		const { node, general, selected } = this;
		if (!general) return;
		node.part("portrait", GeneralPortrait).show(general);
		node.part("layTitle/lbName", Label).setFields({
			text: general.name,
			color: generalColor(general.quality_type),
		});
		node.part("layTitle/lbLv", Label).text = general.level + lang("eq.lvl");
		for (const slot of this.slots)
			slot.updateItem(wornItem(general.id, slot.type), slot === selected);
	}
}

import { CommonConfig } from "#core/config/CommonConfig";
import type { ViewModule } from "#core/enum/ViewModule";
import { ItemCell } from "#core/look/ItemCell";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { langById } from "#static_data/lang";
import { drawStamp, type Stamp } from "./EquipmentCard";
import { itemColor } from "./EquipmentCell";

/** The texts of a stamp's attribute and name follow these numbers, by its slot. */
const { STAMP_TEXT_LVL_INDEX: ATTRIBUTES, STAMP_TEXT_VAL_INDEX: NAMES } =
	CommonConfig;

/** Shows what a stamp on an item gives. */
export class GeneralStampPopView extends PopView {
	override init(shown: { stamp_data: Stamp; stamp_type: number }): void {
		const { stamp_data: stamp, stamp_type: slot } = shown;
		drawStamp(this.node.part("bg/body/cell", ItemCell), stamp);
		this.node.part("bg/body/name", Label).setFields({
			text: stamp.level + langById(NAMES + slot),
			color: itemColor(stamp.quality),
		});
		this.node.part("bg/body/value", Label).text =
			`${langById(ATTRIBUTES + slot)} +${stamp.value}`;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.GENERAL_STAMP_VIEW]: GeneralStampPopView;
	}
}

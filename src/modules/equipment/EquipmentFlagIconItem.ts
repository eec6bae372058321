import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { Countdown } from "#core/look/Countdown";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { qualityColor } from "#utils/qualityColor";
import { EquipmentCell } from "./EquipmentCell";

/** A place in the flag bag. A flag that waits to be claimed shows its time left in place of its name. */
export class EquipmentFlagIconItem extends ListItem<EquipmentData | null> {
	override setData(flag: EquipmentData | null, isSelected = false): void {
		const { node } = this;
		node.part("cell", EquipmentCell).show(flag, isSelected);
		node.need("newSp").active = flag?.isNew ?? false;
		node.part("name", Label).setFields({
			text: flag && !flag.isTemporary ? flag.name : "",
			color: qualityColor(flag?.qualityType ?? 0),
		});
		const time = node.part("time_lable", Countdown);
		if (flag?.isTemporary) time.until(flag.lostAt);
		else time.stop();
	}
}

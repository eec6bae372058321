/*
 * Forms one entry of the equipment list, a cell with a name below it that is held to the entry's
 * width.
 */
import { NoteText } from "#look/texts";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { EquipmentItem } from "#modules/intensify/EquipmentItem";

export default (
	<EquipmentItem size={[104, 112]}>
		<EquipmentCell name="cell" size={[84, 84]} y={12} />
		<NoteText name="ownName" room={102} y={-44} />
	</EquipmentItem>
);

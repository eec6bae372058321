/*
 * Lays out the popup that asks about locking a piece of equipment: its cell, a centred question
 * and a confirm row.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { RichText } from "#engine/RichText";
import { Popup } from "#look/windows";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { GeneralLockPopView } from "#modules/equipment/GeneralLockPopView";

/**
 * The question has no text here and wraps at 560.
 */
export default (
	<GeneralLockPopView name="GeneralLockPopUI">
		<Popup title="装备锁定" gap={22}>
			<EquipmentCell name="cell" size={[98, 98]} />
			<RichText name="question" fontSize={22} maxWidth={560} align="center" />
			<ConfirmRow name="buttons" />
		</Popup>
	</GeneralLockPopView>
);

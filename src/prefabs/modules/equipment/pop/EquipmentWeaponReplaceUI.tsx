/*
 * Shows one item on a stand, with a text and confirm buttons below, to ask before a weapon is
 * replaced.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { RichText } from "#engine/RichText";
import { Stand } from "#look/facts";
import { Popup } from "#look/windows";
import { EquipmentWeaponReplaceUI } from "#modules/equipment/weapon/EquipmentWeaponReplaceUI";

/**
 * The cell starts with quality 3 and no item; info starts without text.
 */
export default (
	<EquipmentWeaponReplaceUI name="EquipmentWeaponReplaceUI">
		<Popup title="#5197#">
			<Stand cloth="goods" size={[564, 170]}>
				<ItemCell name="cell" size={[110, 110]} quality={3} />
			</Stand>
			<RichText name="info" fontSize={22} color={colors.body} />
			<ConfirmRow name="buttons" />
		</Popup>
	</EquipmentWeaponReplaceUI>
);

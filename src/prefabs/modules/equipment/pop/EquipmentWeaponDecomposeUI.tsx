/*
 * Stacks a quantity picker, an explaining text and a row of confirm buttons in a popup for
 * breaking down weapons.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { RichText } from "#engine/RichText";
import { Popup } from "#look/windows";
import { EquipmentWeaponDecomposeUI } from "#modules/equipment/weapon/EquipmentWeaponDecomposeUI";
import { Quantity } from "../../store/parts";

/**
 * The info text starts empty and wraps at 560.
 */
export default (
	<EquipmentWeaponDecomposeUI name="EquipmentWeaponDecomposeUI">
		<Popup title="#70001#">
			<Quantity />
			<RichText name="info" fontSize={22} color={colors.body} maxWidth={560} />
			<ConfirmRow name="buttons" />
		</Popup>
	</EquipmentWeaponDecomposeUI>
);

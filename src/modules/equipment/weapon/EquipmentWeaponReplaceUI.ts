/*
 * Shows a question with a picture of the common piece and hands the decision back to the caller
 * through `action`.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { ItemCell } from "#core/look/ItemCell";
import { PopView } from "#core/view/PopView";
import { RichText } from "#engine/RichText";
import { picturePath } from "#utils/picturePath";

/** Asks whether a common piece shall stand in for a missing one. */
export class EquipmentWeaponReplaceUI extends PopView {
	override init(text: string, icon: string, action: () => void): void {
		this.node.part("bg/body/info", RichText).text = text;
		this.node.part("bg/body/stand/cell", ItemCell).picture = picturePath(icon);
		// The action runs first, then the window closes. Until the player confirms, nothing is
		// called and the caller's state stays as it was.
		this.node.part("bg/body/buttons", ConfirmRow).onConfirm(() => {
			action();
			this.disposeSelf();
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.EQUIP_WEAPON_REPLACE]: EquipmentWeaponReplaceUI;
	}
}

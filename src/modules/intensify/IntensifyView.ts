/*
 * Wires two buttons of the tab: one leads to dressing, the other opens the batch window with the
 * role's equipment list. Strengthening a single item is not handled here but in
 * IntensifyMiddleBox.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { Button } from "#engine/Button";
import { app } from "#framework/app";
import { openDressing } from "#modules/equipment/openTabs";
import { openView } from "#utils/ui";
import { EquipHandleView } from "./EquipHandleView";

/** The tab in which equipment and flags are strengthened. */
export class IntensifyView extends EquipHandleView {
	override onLoad(): void {
		this.node
			.part("nodeEquip/btn_wear_equipment", Button)
			.onClick(() => openDressing(this));
		this.node
			.part("nodeEquip/btn_batch", Button)
			.onClick(() =>
				openView(
					V.GENERAL_EQUIPMENT_INTENSIFY_VIEW,
					app.role.equipment.equipList,
				),
			);
	}
}

/*
 * Brings the solo weapons on screen with the composing slots chosen. The toggle belongs to the
 * view, so the sample first opens the tab and waits until the view is found in the common window.
 */
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { type Samples, until } from "#core/view/samples";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { openTabIfAllowed } from "#utils/ui";
import { EquipmentSoloWeaponUI } from "./EquipmentSoloWeaponUI";

export default {
	"tab4.composing": async () => {
		openTabIfAllowed(MOUDLE_TYPE.MOUDLE_EQUIP_SOLO_EQUIPMENT);
		const tab = await until(() =>
			app.ui.getView(V.COMMON_VIEW)?.node.getBelow(EquipmentSoloWeaponUI),
		);
		tab.node.part("body/midNode/btn_group/tab1", Toggle).check();
	},
} satisfies Samples;

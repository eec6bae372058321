/*
 * Wraps the shared weapon info box in a titled window, shifted down by 27.
 */
import { PopupWindow } from "#look/windows";
import { WeaponInfoPopView } from "#modules/general/weapon/WeaponInfoPopView";
import { WeaponInfo } from "../weapon/weaponInfoBox";

export default (
	<WeaponInfoPopView name="WeaponInfoPopUI">
		<PopupWindow title="#7682#" size={[560, 640]}>
			<WeaponInfo y={-27} />
		</PopupWindow>
	</WeaponInfoPopView>
);

/*
 * Shows a weapon in an info box whose Type is left at its default, so no next step appears; given
 * undefined, the box is empty.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import type { ExclusiveWeaponData } from "#static_data/ExclusiveWeaponData";
import { WeaponInfoBox } from "./WeaponInfoBox";

/** Shows one exclusive weapon. */
export class WeaponInfoPopView extends PopView {
	override init(weapon: ExclusiveWeaponData | undefined): void {
		this.node.part("bg/weaponInfoBox", WeaponInfoBox).setData(weapon);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_PURPLE_WEAPON_INFO_VIEW]: WeaponInfoPopView;
	}
}

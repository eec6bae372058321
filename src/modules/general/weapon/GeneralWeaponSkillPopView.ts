import { ViewModule } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import type { ExclusiveWeaponData } from "#static_data/ExclusiveWeaponData";
import { GeneralWeaponSkillItem } from "./GeneralWeaponSkillItem";
import { WeaponSkillSwitch } from "./WeaponSkillSwitch";
/** The skills of one of a weapon's two places, and its switch. */
export class GeneralWeaponSkillPopView extends PopView {
	override init(weapon: ExclusiveWeaponData, position: number): void {
		const skills = position === 1 ? weapon.skillArr1 : weapon.skillArr2;
		this.node.part("bg/body/skill", WeaponSkillSwitch).show(weapon, position);
		for (const [i, row] of this.node
			.need("bg/body")
			.all(GeneralWeaponSkillItem)
			.entries())
			row.setData(skills[i], weapon);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.GENERAL_WEAPON_SKILL_DESC]: GeneralWeaponSkillPopView;
	}
}

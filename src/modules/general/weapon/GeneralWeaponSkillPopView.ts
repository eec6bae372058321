/*
 * Opens on a weapon and one of its two places, 1 or 2. The switch on top gets both values and
 * keeps itself up to date, while the list below is drawn once, from the weapon as it is at
 * opening.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { app } from "#framework/app";
import { RankSkillRow } from "#modules/general/RankSkillRow";
import type { ExclusiveWeaponData } from "#static_data/ExclusiveWeaponData";
import { lang } from "#static_data/lang";
import { WeaponSkillSwitch } from "./WeaponSkillSwitch";

/** The skills of one of a weapon's two places, and its switch. */
export class GeneralWeaponSkillPopView extends PopView {
	override init(weapon: ExclusiveWeaponData, position: number): void {
		const { skill: table } = app.staticData;
		// Any position other than 1 reads the second array.
		const skills = position === 1 ? weapon.skillArr1 : weapon.skillArr2;
		this.node.part("bg/body/skill", WeaponSkillSwitch).show(weapon, position);
		this.node
			.part("bg/body/list", ShortList)
			.of(RankSkillRow)
			.setData(
				skills.slice(0, 2).map((skill) => ({
					title: table.getSkillNameById(skill.skillId),
					note: lang(`exWeapon.label.rank${skill.rank}`),
					desc: table.getSkillDescById(skill.skillId, 1),
					isInForce: skill === weapon.getCurrentSkillData(position),
				})),
			);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_WEAPON_SKILL_DESC]: GeneralWeaponSkillPopView;
	}
}

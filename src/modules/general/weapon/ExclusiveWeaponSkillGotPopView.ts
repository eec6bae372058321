/*
 * Fills a pop-up with one weapon skill: the shared drawSkill draws its cell, and the description
 * is looked up by skillId. GeneralWeaponUI opens it after an upgrade, with the skill that
 * hasNewSkill returned.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { ItemCell } from "#core/look/ItemCell";
import { PopView } from "#core/view/PopView";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { drawSkill } from "#modules/general/stepGains";
import type { WeaponSkill } from "#static_data/ExclusiveWeaponData";

/** Shows the skill that a weapon has just gained. */
export class ExclusiveWeaponSkillGotPopView extends PopView {
	override init(skill: WeaponSkill): void {
		drawSkill(this.node.part("bg/body/stand/cell", ItemCell), skill);
		this.node.part("bg/body/desc", RichText).text =
			app.staticData.skill.getSkillDescById(skill.skillId, 1);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.EXCLUSIVE_WEAPON_SKILL_GOT_POP]: ExclusiveWeaponSkillGotPopView;
	}
}

/*
 * Draws one skill of a weapon into a fixed node, and hides the node when there is no skill for it.
 * The skill in force gets a suffix on its level and the body colour, the others the quiet colour.
 */
import { colors } from "#core/look/colors";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import type {
	ExclusiveWeaponData,
	WeaponSkill,
} from "#static_data/ExclusiveWeaponData";
import { lang } from "#static_data/lang";
/** One of the skills that a weapon gains; it is dim until the weapon has it. */
export class GeneralWeaponSkillItem extends Component {
	setData(skill: WeaponSkill | undefined, weapon: ExclusiveWeaponData): void {
		const { node } = this;
		node.active = !!skill;
		if (!skill) return;
		// Compared by identity, so the skill has to come from the weapon itself; an equal copy
		// would be drawn as not in force.
		const isInForce = weapon.getCurrentSkillData(skill.skillPos) === skill;
		node.part("name", Label).text = app.staticData.skill.getSkillNameById(
			skill.skillId,
		);
		node.part("level", Label).text =
			lang(`exWeapon.label.rank${skill.rank}`) + (isInForce ? " · 当前" : "");
		node
			.part("desc", RichText)
			.setFields({
				text: app.staticData.skill.getSkillDescById(skill.skillId, 1),
				color: isInForce ? colors.body : colors.quiet,
			});
	}
}

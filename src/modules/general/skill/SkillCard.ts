import { ItemCell } from "#core/look/ItemCell";
import { Component } from "#engine/Component";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { picturePath } from "#utils/picturePath";

/** A skill's name, also where an operator's tables lack the skill. */
export const skillName = (skillId: number): string =>
	app.staticData.skill.getSkillNameById(skillId) || (skillId ? "未知技能" : "");

/** A skill's picture and what it does at a level. */
export class SkillCard extends Component {
	show(skillId: number, level: number): void {
		const { skill } = app.staticData;
		this.node.part("icon", ItemCell).picture = picturePath(
			skill.getItemById(skillId)?.icon,
		);
		this.node.part("text", RichText).text =
			skill.getSkillDescById(skillId, level) || "暂无说明";
	}
}

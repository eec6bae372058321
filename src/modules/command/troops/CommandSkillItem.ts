import type { CommandSkillData } from "#cache/command/CommandSkillData";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";

/** A troop's skill: icon, name, level, and its text if there is a label "tooltip". */
export class CommandSkillItem extends Component {
	/** No skill hides it. */
	show(skill: CommandSkillData | undefined): void {
		const { node } = this;
		node.active = skill !== undefined;
		if (!skill) return;
		const { name = "", tooltip = "" } = skill.skillJson ?? {};
		node.part("icon", Sprite).path = skill.icon;
		node.part("name", Label).text = name;
		node.part("level", Label).text = `Lv. ${skill.skillLvl}`;
		node.find("tooltip")?.get(Label)?.setFields({ text: tooltip });
	}
}

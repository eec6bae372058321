import type { CommandSkillData } from "#cache/command/CommandSkillData";
import { colors } from "#core/look/colors";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { escapeMarkup } from "#engine/richMarkup";
import { Sprite } from "#engine/Sprite";
import { StringUtil } from "#utils/StringUtil";

/** A troop's skill: icon, name, level, and its text if there is a label "tooltip". */
export class CommandSkillItem extends Component {
	/** No skill hides it. Numbers that differ from those of `before` stand out. */
	show(skill: CommandSkillData | undefined, before = skill): void {
		const { node } = this;
		node.active = skill !== undefined;
		if (!skill) return;
		const { name = "", tooltip = "" } = skill.skillJson ?? {};
		const marked = markChanges(tooltip, before?.skillJson?.tooltip ?? "");
		node.part("icon", Sprite).path = skill.icon;
		node.part("name", Label).text = name;
		node.part("level", Label).text = `Lv. ${skill.skillLvl}`;
		node.find("tooltip")?.get(RichText)?.setFields({ text: marked });
	}
}

const NUMBER = /(\d+(?:\.\d+)?%?)/;

/** The text as rich text, with each number in green that is another one in the earlier text. */
function markChanges(text: string, before: string): string {
	const earlier = before.split(NUMBER);
	return text
		.split(NUMBER)
		.map((part, i) =>
			i % 2 && part !== earlier[i]
				? StringUtil.rich(part, colors.gain)
				: escapeMarkup(part),
		)
		.join("");
}

/*
 * Fills the tip of a troop skill straight from its data object, with a fixed frame quality. A
 * skill without a table row gets an empty name, which hides that label, and an empty description.
 */
import type { CommandSkillData } from "#cache/command/CommandSkillData";
import { ItemCell } from "#core/look/ItemCell";
import { escapeMarkup } from "#engine/richMarkup";
import { HeadedTipsItem } from "./HeadedTipsItem";

const QUALITY = 4;

/** Tells of an elite troop's skill. */
export class CommandTipsItem extends HeadedTipsItem {
	init({ skillJson, skillLvl, icon }: CommandSkillData): void {
		this.write("head/texts/res_name", skillJson?.name ?? "");
		this.node
			.part("head/icon_parent", ItemCell)
			.setFields({ quality: QUALITY, picture: icon });
		this.level = `Lv. ${skillLvl}`;
		// The description goes into a rich text, so markup characters in the table's text are
		// escaped first.
		this.describe(escapeMarkup(skillJson?.tooltip ?? ""));
		this.write("count", "");
	}
}

import { ItemCell } from "#core/look/ItemCell";
import { Component } from "#engine/Component";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import type { SkillRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";

/** A skill's picture and what it does at a level. */
export class SkillCard extends Component {
	show({ ident, icon }: SkillRow, level: number): void {
		this.node.part("icon", ItemCell).picture = picturePath(icon);
		this.node.part("text", RichText).text =
			app.staticData.skill.getSkillDescById(ident, level);
	}
}

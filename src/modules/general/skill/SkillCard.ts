import { MavoPath } from "#config/MavoPath";
import { ItemCell } from "#core/look/ItemCell";
import { Component } from "#engine/Component";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import type { SkillRow } from "#static_data/Tables";

/** A skill's picture and what it does at a level. */
export class SkillCard extends Component {
	show({ ident, icon }: SkillRow, level: number): void {
		this.node.part("icon", ItemCell).picture = icon
			? MavoPath.IMAGES_UI + icon
			: "";
		this.node.part("text", RichText).text =
			app.staticData.skill.getSkillDescById(ident, level);
	}
}

/*
 * Fills one row of the lord's skill page from its table entry and leaves the points and their
 * button to LordPoints, which finds the skill by tree and ident.
 */
import { MavoPath } from "#config/MavoPath";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import type { MajestySkillTable } from "#static_data/Tables";
import { withoutExtension } from "#utils/withoutExtension";
import { LordPoints } from "./LordPoints";

export type LordSkill = MajestySkillTable["Type"][number]["Skill"][string];

/** A skill of the lord that grows with his points. */
export class LordSkillItem extends Component {
	show(type: number, { ident, icon, content, desc }: LordSkill): void {
		// The table's icon name carries a file ending that must go before the name is joined to
		// the picture folder.
		this.node.part("icon", Sprite).path =
			MavoPath.TECH_UI + withoutExtension(icon);
		this.node.part("name", Label).text = content;
		this.node.part("desc", Label).text = desc;
		this.node.part("points", LordPoints).show(type, ident);
	}
}

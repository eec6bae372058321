/*
 * Draws one row of the technology list from the data it is given and the player's merit. It keeps
 * nothing, so show has to run again after a change of level, merit or selection.
 */
import type { TechInfo } from "#cache/Tech";
import { RowFrame } from "#core/look/RowFrame";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { picturePath } from "#utils/picturePath";

export const levelText = (level: number) => level + lang("lk.tech.text1");

/** A technology in the list, with an arrow while it can be raised. */
export class TechItemLogic extends Component {
	show(tech: TechInfo, isSelected: boolean): void {
		const { node } = this;
		node.part("tech", Sprite).path = picturePath(tech.techInfo.icon);
		node.part("name", Label).text = tech.techInfo.name;
		node.part("level", Label).text = levelText(tech.techLevel);
		// Merit equal to the cost is enough.
		node.need("arrow").active =
			!tech.isMaxLevel && app.role.geste >= tech.upCost;
		node.ensure(RowFrame).isChosen = isSelected;
	}
}

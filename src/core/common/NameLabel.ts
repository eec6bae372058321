import { TIPS_PATH } from "#core/enum/TipsPathEnum";
import { colors } from "#core/look/colors";
import { Label } from "#engine/Label";
import { escapeMarkup } from "#engine/richMarkup";
import { CommonTips } from "./CommonTips";

/** A name that never takes more than its `room`: it shrinks, then it is cut, and a tap shows all of it. */
export class NameLabel extends Label {
	override onAdd(): void {
		this.look.color = colors.title;
		super.onAdd();
		// A name that is shown whole leaves touches to what lies below it.
		this.node.silhouette = () => this.isCut;
		const tips = this.node.add(CommonTips);
		tips.pfbFun = () => TIPS_PATH.SIMPLE;
		tips.paramFun = () => [escapeMarkup(this.text)];
	}
}

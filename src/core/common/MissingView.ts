import { PopupFrame } from "#core/look/PopupFrame";
import { Backdrop } from "#core/view/Backdrop";
import { PopView } from "#core/view/PopView";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";

/** Stands in for a view that nobody has built yet, and names it; also as a tab of another one. */
export class MissingView extends PopView {
	override onLoad(): void {
		const isTab = Boolean(this.node.above?.getAbove(ViewBase));
		this.node.part("bg", PopupFrame).closable = !isTab;
		if (isTab) this.node.get(Backdrop)?.remove();
		const name = this.viewModule.slice(this.viewModule.lastIndexOf("/") + 1);
		this.node.part("bg/name", Label).text = name;
	}
}

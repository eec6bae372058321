import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";

/** Stands in for a view that nobody has built yet, and names it. */
export class MissingView extends PopView {
	override onLoad(): void {
		super.onLoad();
		const name = this.viewModule.slice(this.viewModule.lastIndexOf("/") + 1);
		this.node.part("bg/name", Label).text = name;
	}
}

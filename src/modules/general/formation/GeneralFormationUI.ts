import { ViewBase } from "#core/view/ViewBase";
import { ToggleGroup } from "#engine/ToggleGroup";
import { GeneralListFormationUI } from "./GeneralListFormationUI";

/** The formation tab. It shows one of its editors at a time, each under a toggle in the same order. */
export class GeneralFormationUI extends ViewBase {
	override init(opener?: ViewBase): void {
		const editors = this.node.need("body/editors");
		editors.getBelow(GeneralListFormationUI)?.updateInfo(opener);
		const toggles = this.node.part("body/toggles", ToggleGroup);
		toggles.onChange(() => {
			for (const [i, editor] of editors.nodes.entries())
				editor.active = i === toggles.index;
		});
	}
}

import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { ViewBase } from "#core/view/ViewBase";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { GeneralListFormationUI } from "./GeneralListFormationUI";

/** The formation tab. It shows one of its editors at a time, each under a toggle in the same order. */
export class GeneralFormationUI extends ViewBase {
	override init(opener?: ViewBase): void {
		const editors = this.node.need("body/editors");
		editors.getBelow(GeneralListFormationUI)?.updateInfo(opener);
		const toggles = this.node.part("body/toggles", ToggleGroup);
		toggles.onChange(() => {
			const { CONFIDANT } = SUPREMACY_FUNTION_TYPE;
			if (toggles.index && !app.role.supremacy.isFunctionOpen(CONFIDANT))
				toggles.index = 0;
			for (const [i, editor] of editors.nodes.entries())
				editor.active = i === toggles.index;
		});
	}
}

import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";

/** The rules of inheriting. */
export class InheritNoticeView extends PopView {
	override onLoad(): void {
		this.node.part("bg/body/buttons", ConfirmRow).onConfirm(() => this.disposeSelf());
	}
}

/*
 * Closes a plain notice when its confirm button is tapped; the button is wired once in onLoad, and
 * nothing is reported to the opener.
 */
import type { ViewModule } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";

/** The rules of inheriting. */
export class InheritNoticeView extends PopView {
	override onLoad(): void {
		this.node
			.part("bg/body/buttons", ConfirmRow)
			.onConfirm(() => this.disposeSelf());
	}
}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.INHERIT_NOTICE_VIEW]: InheritNoticeView;
	}
}

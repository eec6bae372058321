/*
 * Sets nothing but the dialog's title when it opens; the code fills in no explanation text and
 * keeps no state.
 */
import type { CommonDialogView } from "#core/common/CommonDialogView";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ViewBase } from "#core/view/ViewBase";
import { lang } from "#static_data/lang";

/** Tells what a demotion gives back. */
export class DemotionGeneralExplainView extends ViewBase {
	override init(dialog: CommonDialogView): void {
		dialog.title = lang("demotion.token.text12");
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.DEMOTION_TOKEN_EXPLAIN_VIEW]: DemotionGeneralExplainView;
	}
}

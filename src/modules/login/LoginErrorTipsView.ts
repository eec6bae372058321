import { ViewModule as V } from "#core/enum/ViewModule";
import { onTaps } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { openView } from "#utils/ui";

/** Tells App Store players that they could not be logged in, and who helps. */
export class LoginErrorTipsView extends PopView {
	override onLoad(): void {
		onTaps(this.node, {
			btnOK: () => this.disposeSelf(),
			btnHelp: () => openView(V.LOGIN_HELP_VIEW),
		});
	}
}

import { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { onTaps } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { openView } from "#utils/ui";
import { logIn } from "./channel";

/** Warns that a guest's account lives on this device alone, before it is made. */
export class LoginGuestTipsView extends PopView {
	override onLoad(): void {
		onTaps(this.node, {
			btnOK: () => logIn(LOGIN_TYPE.GUEST, (channel) => channel.guestLogin()),
			btnHelp: () => openView(V.LOGIN_HELP_VIEW),
			btnCancel: () => this.disposeSelf(),
		});
	}
}

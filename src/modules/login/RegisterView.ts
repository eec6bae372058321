/*
 * Turns a phone number, the code sent to it and a new password into an account, then logs in with
 * it. The button's look follows the fields and the agreement through readyWhenFilled, while
 * register checks the values again at the tap.
 */
import { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { leadByKeys, onTaps, partOf, textOf } from "#core/view/lookup";
import { EditBox } from "#engine/EditBox";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { openView } from "#utils/ui";
import { logIn } from "./channel";
import { lacksCode, refusesPassword, sendCode } from "./checkCode";
import { LoginScreen } from "./LoginScreen";
import { NodeAgreement } from "./NodeAgreement";
import { readyWhenFilled } from "./readyWhenFilled";

/** Makes an account for a phone number. */
export class RegisterView extends LoginScreen {
	override onLoad(): void {
		super.onLoad();
		const { node } = this;
		onTaps(node, {
			btnGetSMS: () => sendCode(node),
			btnRegister: () => this.register(),
			btnCancel: () => app.login.backToAccounts(),
			btnHelp: () => openView(V.LOGIN_HELP_VIEW),
		});
		leadByKeys(node, "btnRegister");
		// The password is readable while the toggle is on and masked while it is off.
		partOf(node, "toggleShow", Toggle).onToggle(({ isOn }) =>
			partOf(node, "password", EditBox).setFields({ password: !isOn }),
		);
	}

	override start(): void {
		readyWhenFilled(this.node, "btnRegister");
	}

	private async register(): Promise<void> {
		const { node } = this;
		const mobile = textOf(node, "mobile");
		const code = textOf(node, "code");
		const password = textOf(node, "password");
		// The checks run from number and code to password to agreement and stop at the first that
		// fails, so the player gets one warning at a time.
		if (lacksCode(mobile, code)) return;
		if (!refusesPassword(password) && NodeAgreement.of(node).ask())
			await logIn(LOGIN_TYPE.ACCOUNT, (channel) =>
				channel.register(mobile, password, code),
			);
	}
}

/*
 * Wires a form with a phone number and a code to its three buttons. The code button has a code
 * sent to the number; the log-in button reads both fields at the tap and turns to the channel only
 * if neither is empty and the terms are agreed to.
 */
import { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { leadByKeys, onTaps, textOf } from "#core/view/lookup";
import { Component } from "#engine/Component";
import { app } from "#framework/app";
import { logIn } from "./channel";
import { lacksCode, sendCode } from "./checkCode";
import { NodeAgreement } from "./NodeAgreement";
import { readyWhenFilled } from "./readyWhenFilled";

/** Logs a phone number in with a code that is sent to it; a new number becomes an account. */
export class LoginSMSPanel extends Component {
	override onLoad(): void {
		const { node } = this;
		onTaps(node, {
			btnGetSMS: () => sendCode(node),
			btnLogin: () => this.logIn(),
			btnCancel: () => app.login.backToAccounts(),
		});
		leadByKeys(node, "btnLogin");
	}

	override start(): void {
		readyWhenFilled(this.node, "btnLogin");
	}

	private async logIn(): Promise<void> {
		const mobile = textOf(this.node, "mobile");
		const code = textOf(this.node, "code");
		// An empty field is reported before the agreement, so one tap gives one warning at most.
		if (!lacksCode(mobile, code) && NodeAgreement.of(this.node).ask())
			await logIn(LOGIN_TYPE.PHONE, (channel) =>
				channel.loginBySMS(mobile, code),
			);
	}
}

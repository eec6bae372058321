import { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { leadByKeys, onTaps, partOf, textOf } from "#core/view/lookup";
import { Component } from "#engine/Component";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";
import { logIn } from "./channel";
import { sendCode } from "./checkCode";
import { NodeAgreement } from "./NodeAgreement";
import { SlowButton } from "./SlowButton";

/** Logs a phone number in with a code that is sent to it; a new number becomes an account. */
export class LoginSMSPanel extends Component {
	override onLoad(): void {
		const { node } = this;
		onTaps(node, {
			btnGetSMS: () =>
				sendCode(partOf(node, "btnGetSMS", SlowButton), textOf(node, "mobile")),
			btnLogin: () => this.logIn(),
			btnCancel: () => app.login.backToAccounts(),
		});
		leadByKeys(node, "btnLogin");
	}

	private async logIn(): Promise<void> {
		const mobile = textOf(this.node, "mobile");
		const code = textOf(this.node, "code");
		if (!mobile) warn(lang("server.login.text10"));
		else if (!code) warn("请输入验证码");
		else if (NodeAgreement.of(this.node).ask())
			await logIn(LOGIN_TYPE.PHONE, (channel) =>
				channel.loginBySMS(mobile, code),
			);
	}
}

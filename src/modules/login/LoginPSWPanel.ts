/*
 * Reads name and password from the fields, checks them and logs in through the channel. Where
 * isTW() holds, the form differs: no registration, no agreement, and a label that asks for an
 * email. App Store builds also show a choice of account kinds, whose value is placed in
 * account.loginType for the time of the try.
 */
import { APPSTORE_LOGIN_TYPE, LOGIN_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { leadByKeys, onTaps, showNodes, textOf } from "#core/view/lookup";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ToggleGroup } from "#engine/ToggleGroup";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { md5 } from "#utils/md5";
import { warn } from "#utils/ui";
import { logIn } from "./channel";
import { NodeAgreement } from "./NodeAgreement";
import { readyWhenFilled } from "./readyWhenFilled";

/** The kinds of accounts that App Store builds offer, in the order of their buttons. */
const KINDS = Object.values(APPSTORE_LOGIN_TYPE);

/** Logs an account in with its password. */
export class LoginPSWPanel extends Component {
	override onLoad(): void {
		const { node } = this;
		const isTW = SDKMgr.instance.isTW();
		onTaps(node, {
			btnLogin: () => this.logIn(),
			btnRegister: () => {
				SDKMgr.instance.getIDFA();
				app.ui.show(V.REGISTER_VIEW, ViewShowType.REPLACE_ALL);
			},
			btnCancel: () => app.login.backToAccounts(),
		});
		leadByKeys(node, "btnLogin");
		showNodes(node, {
			btnRegister: !isTW,
			kinds: SDKMgr.instance.isAppStore(),
		});
		if (!isTW) return;
		node.part("row_account/label_account", Label).text = lang(
			"login.account.email",
		);
		// Hidden here, and therefore logIn must not ask for it under the same condition.
		NodeAgreement.of(node).node.active = false;
	}

	override start(): void {
		readyWhenFilled(this.node, "btnLogin");
	}

	/**
	 * Stops at the first thing that is missing, in the order name, agreement, password. An empty
	 * form thus warns about the name alone, and a name without a password brings up the agreement
	 * before the password warning.
	 */
	private async logIn(): Promise<void> {
		const { node } = this;
		SDKMgr.instance.getIDFA();
		const isTW = SDKMgr.instance.isTW();
		const name = textOf(node, "account");
		const password = textOf(node, "password");
		if (!name) warn(lang("server.login.text10"));
		else if (!isTW && !NodeAgreement.of(node).ask()) return;
		else if (!password) warn(lang("register.lbl.tips2"));
		else await this.submit(name, isTW ? password : md5(password));
	}

	/** Every other way to log in is one of the build's own kind, so a failed try leaves that. */
	private async submit(name: string, password: string): Promise<void> {
		const own = APPSTORE_LOGIN_TYPE.APPSTORE;
		// The index of the chosen button picks the value at the same place in KINDS, so both
		// orders must stay alike. An index outside the list gives the build's own kind.
		account.loginType =
			KINDS[this.node.part("kinds", ToggleGroup).index] ?? own;
		// The kind is set before this call, so it already holds while the channel works. The
		// password arrives in its final form from logIn and must not be hashed again here.
		const isIn = await logIn(LOGIN_TYPE.ACCOUNT, (channel) =>
			channel.login(name, password),
		);
		// After a success the chosen kind stays.
		if (!isIn) account.loginType = own;
	}
}

/*
 * Connects the buttons of the saved accounts' screen. The login button goes on with the record
 * that the account list holds at that moment, while the phone and password buttons lead to the
 * screen where an account is typed in. The list itself belongs to the NodeAccountList component,
 * which this view asks for the current record and tells to fold up.
 */
import { LoginAccountType } from "#core/enum/ChannelEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { onTap } from "#engine/tap";
import { app } from "#framework/app";
import { waitFor } from "#login/waitFor";
import { openView } from "#utils/ui";
import { LoginScreen } from "./LoginScreen";
import { NodeAccountList } from "./NodeAccountList";
import { showAccountScreen } from "./screens";
import { arrangeSocialLogins } from "./socialLogins";

/** The accounts that have logged in on this device; one of them goes on with a tap. */
export class LoginAccountListView extends LoginScreen {
	override onLoad(): void {
		super.onLoad();
		const { node } = this;
		// A tap beside the list closes it.
		onTap(node.need("mainBg"), () => this.accounts.hideAccountList());
		onTaps(node, {
			btnLogin: () => {
				SDKMgr.instance.getIDFA();
				// Read inside the handler, so the record is the one current at the tap and not the
				// one from when the screen loaded.
				const record = this.accounts.getCurData();
				return waitFor(() => app.login.logInSaved(record));
			},
			btnPhone: () => showAccountScreen(LoginAccountType.SMS),
			btnAccount: () => showAccountScreen(LoginAccountType.PWD),
			btnHelp: () => openView(V.LOGIN_HELP_VIEW),
		});
		showNodes(node, { btnPhone: !SDKMgr.instance.isTW() });
		arrangeSocialLogins(node);
	}

	private get accounts(): NodeAccountList {
		return partOf(this.node, "nodeAccountList", NodeAccountList);
	}
}

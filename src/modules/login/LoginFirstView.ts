/*
 * Offers the first choice of login ways and hides those that don't fit the platform. The buttons
 * are arranged at once from what the kit and the runtime know; in App Store builds the guest
 * button also waits for the server's word. Each choice leads to another view, so no login happens
 * here.
 */
import { LoginAccountType } from "#core/enum/ChannelEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { onTaps, showNodes } from "#core/view/lookup";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import { openView } from "#utils/ui";
import { LoginScreen } from "./LoginScreen";
import { showAccountScreen } from "./screens";
import { arrangeSocialLogins } from "./socialLogins";

/** The ways to log in, for players without a saved account. */
export class LoginFirstView extends LoginScreen {
	override onLoad(): void {
		super.onLoad();
		onTaps(this.node, {
			btnPhone: () => this.logInByPhone(),
			btnAccount: () => showAccountScreen(LoginAccountType.PWD),
			btnGuest: () => {
				SDKMgr.instance.getIDFA();
				openView(V.LOGIN_GUEST_TIPS_VIEW);
			},
		});
		arrangeSocialLogins(this.node);
		void this.arrange();
	}

	private async arrange(): Promise<void> {
		const sdk = SDKMgr.instance;
		const { isNative, os } = runtime;
		// Native but neither Android nor iOS, so a browser on a computer doesn't count.
		const isDesktopApp = isNative && os !== "android" && os !== "ios";
		// The phone button goes only when both conditions hold: a native app with isTW() hides it,
		// a page with isTW() keeps it.
		showNodes(this.node, {
			btnPhone: !(isNative && sdk.isTW()),
			btnGuest: !isDesktopApp && !sdk.isAppStore() && !sdk.isTW(),
		});
		// Elsewhere the arrangement above is final. Here the guest button is hidden so far and
		// appears only if the server allows it.
		if (!sdk.isAppStore()) return;
		const shown = await app.server.getChannel.isShowGuestOrAccount();
		// The view may have been closed while the answer was on its way.
		if (shown && this.isValid) showNodes(this.node, { btnGuest: true });
	}

	/**
	 * A number known to the kit opens the one-key view in place of all others; without one the
	 * player types it on the SMS panel.
	 */
	private logInByPhone(): void {
		SDKMgr.instance.getIDFA();
		if (SDKMgr.instance.getPhoneNumber())
			app.ui.show(V.LOGIN_BY_ONE_KEY_VIEW, ViewShowType.REPLACE_ALL);
		else showAccountScreen(LoginAccountType.SMS);
	}
}

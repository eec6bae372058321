/*
 * Shows the number that the kit reports and logs in with it through the channel. Without a number
 * the screen stays open, says so and leaves the other button as the way on to the account screen.
 */
import { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { onTaps, partOf } from "#core/view/lookup";
import { Label } from "#engine/Label";
import { warn } from "#utils/ui";
import { logIn } from "./channel";
import { LoginScreen } from "./LoginScreen";
import { NodeAgreement } from "./NodeAgreement";
import { SlowButton } from "./SlowButton";
import { showAccountScreen } from "./screens";

/** Logs in with the phone number that the device itself knows. */
export class LoginByOneKeyView extends LoginScreen {
	override onLoad(): void {
		super.onLoad();
		onTaps(this.node, {
			btnLogin: () => this.logIn(),
			btnOther: () => showAccountScreen(),
		});
	}

	override start(): void {
		const number = SDKMgr.instance.getPhoneNumber();
		partOf(this.node, "labelNumber", Label).text = number || "****";
		if (number) return;
		partOf(this.node, "caption", Label).text = "无法识别本机号码";
		// A tap only tells why, and needs no rest.
		partOf(this.node, "btnLogin", SlowButton).setFields({
			isReady: false,
			pause: 0,
		});
	}

	/**
	 * Asks the kit for the number again instead of keeping the one from start, and stops with a
	 * warning if there is none.
	 */
	private async logIn(): Promise<void> {
		const number = SDKMgr.instance.getPhoneNumber();
		if (!number) {
			warn("无法识别本机号码，请使用其他手机号");
			return;
		}
		SDKMgr.instance.getIDFA();
		// Nothing is sent to the channel until the agreement's ask returns true.
		if (!NodeAgreement.of(this.node).ask()) return;
		await logIn(LOGIN_TYPE.PHONE, (channel) => channel.loginByOneKey(number));
	}
}

/*
 * Binds a phone number to an account or sets its password, on two tabs that share the fields for
 * number and code. The OK button is ready while the fields of the open tab are filled; submit then
 * checks them, asks the channel and closes the window on success. Which tab is open is read from
 * the toggle group, so no second record of it can go stale.
 */
import { ServerRetStatusEnum } from "#core/enum/ChannelEnum";
import { RoleAccountType } from "#core/enum/RoleEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { readyWhile } from "#core/look/readyWhile";
import { onTaps, partOf, showNodes, textOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { ToggleGroup } from "#engine/ToggleGroup";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { askChannel } from "#modules/login/channel";
import { lacksCode, refusesPassword, sendCode } from "#modules/login/checkCode";

/** The tabs, in their order. */
const TABS: readonly RoleAccountType[] = [
	RoleAccountType.AccountUpgrade,
	RoleAccountType.Password,
];

/** Lets a player whose account was made with one tap bind a phone number to it, and then choose a password. */
export class RoleAttrAccountView extends PopView {
	override init(type: RoleAccountType = RoleAccountType.AccountUpgrade): void {
		const { node } = this;
		this.tabs.index = TABS.indexOf(type);
		// The names are gathered at each check, so the password counts on its own tab and not on
		// the other.
		const refresh = readyWhile(node, "btnOK", () =>
			["mobile", "code", ...(this.isPassword ? ["password"] : [])].every(
				(name) => textOf(node, name),
			),
		);
		// A change of tab changes which fields are needed though no text was edited, so the button
		// has to be checked again as well.
		this.tabs.onChange(() => {
			this.draw();
			refresh();
		});
		partOf(node, "account", Label).text = account.loginname;
		onTaps(node, {
			btnGetSMS: () => sendCode(node),
			btnOK: () => this.submit(),
		});
		this.draw();
	}

	private get tabs(): ToggleGroup {
		return partOf(this.node, "tabs", ToggleGroup);
	}

	private get isPassword(): boolean {
		return TABS[this.tabs.index] === RoleAccountType.Password;
	}

	private draw(): void {
		const { isPassword } = this;
		showNodes(this.node, { row_password: isPassword, why: !isPassword });
	}

	/** The channel shows the service's answer. */
	private async submit(): Promise<void> {
		// Tab and fields are read once before the wait, so a change of tab meanwhile cannot turn a
		// binding into a password change when the reply comes.
		const { node, isPassword } = this;
		const mobile = textOf(node, "mobile");
		const code = textOf(node, "code");
		const password = textOf(node, "password");
		if (lacksCode(mobile, code)) return;
		if (isPassword && refusesPassword(password)) return;
		const reply = await askChannel((channel) =>
			isPassword
				? channel.updatepassword(password, code)
				: channel.updateAccount(mobile, code),
		);
		// A missing reply counts as a failure too, and the window stays open for another try.
		if (reply?.status !== ServerRetStatusEnum.SUCCESS) return;
		if (isPassword) app.login.takeNewPassword(password);
		// The window may have been closed while the answer was awaited.
		if (this.isValid) this.disposeSelf();
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.ROLE_ACCOUNT_VIEW]: RoleAttrAccountView;
	}
}

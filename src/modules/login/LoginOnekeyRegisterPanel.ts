/*
 * Registers a guest account through the channel and keeps the answer in one field, made. That
 * field decides what the panel shows: before it is set, dashes and the register button; afterwards
 * the name, the password and the button that enters the game with the same answer.
 */
import { ServerRetStatusEnum } from "#core/enum/ChannelEnum";
import { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import type { ChannelLoginRet } from "#login/channels/ChannelBase";
import { warn } from "#utils/ui";
import { askChannel } from "./channel";
import { NodeAgreement } from "./NodeAgreement";

/** Makes an account in one tap, and shows its name and password so that the player can note them down. */
export class LoginOnekeyRegisterPanel extends Component {
	/**
	 * Holds a successful answer only; null means that there is no account yet.
	 */
	private made: ChannelLoginRet | null = null;

	override onLoad(): void {
		onTaps(this.node, {
			btnRegister: () => this.register(),
			btnEnter: () => app.login.loginResult(this.made, LOGIN_TYPE.ACCOUNT),
		});
		this.showMade();
	}

	private async register(): Promise<void> {
		if (!NodeAgreement.of(this.node).ask()) return;
		const ret = await askChannel((channel) => channel.guestLogin());
		// No answer, or a panel closed in the meantime, changes nothing.
		if (!ret || !this.isValid) return;
		// A refused registration leaves made as it was, so the register button stays for another
		// try.
		if (ret.code !== ServerRetStatusEnum.SUCCESS) warn(ret.msg);
		else this.made = ret;
		this.showMade();
	}

	private showMade(): void {
		const { made, node } = this;
		partOf(node, "labelAccount", Label).text = made?.loginName ?? "—";
		partOf(node, "labelPwd", Label).text = made?.password ?? "—";
		showNodes(node, { btnRegister: !made, btnEnter: Boolean(made) });
	}
}

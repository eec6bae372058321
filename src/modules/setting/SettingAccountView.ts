/*
 * Shows the names of account and server as they are on load, and sets up four buttons of which the
 * channel and the device decide the visibility. Each button's action is bound in the same step
 * that shows or hides it.
 */
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import { changeAccount, chooseServer } from "./accountActions";

/** Who plays, the ways to another account or server, and what the player has agreed to. */
export class SettingAccountView extends Component {
	override onLoad(): void {
		const sdk = SDKMgr.instance;
		this.node.part("account", Label).text = account.username;
		this.node.part("server", Label).text = app.server.name;
		this.offer("btn_account", mayChangeAccount(), changeAccount);
		const hasServers = sdk.getPlatform() !== ChannelEnum.TWJOLBRIX;
		this.offer("btn_server", hasServers, chooseServer);
		this.offer("btn_agreement", !sdk.isTW(), () => this.showAgreement());
		this.offer("btn_privacy", !sdk.isTW(), () => this.showPrivacy());
	}

	showAgreement(): void {
		SDKMgr.instance.showAgreement();
	}

	showPrivacy(): void {
		SDKMgr.instance.showPrivacy();
	}

	private offer(name: string, shown: boolean, action: () => void): void {
		const button = this.node.part(`ways/${name}`, Button);
		button.node.active = shown;
		button.onClick(action);
	}
}

/**
 * A mini game never offers the change, and a web page does so only as a small endpoint. A native
 * app offers it, except on Android when the log-in comes from the SDK; with the same SDK on
 * another system the button stays.
 */
function mayChangeAccount(): boolean {
	const { isNative, isMiniGame, os } = runtime;
	if (isMiniGame || !(isNative || app.server.isSmallEndpoint)) return false;
	return !(isNative && os === "android" && SDKMgr.instance.isFromSdk());
}

/*
 * Starts the kit's login or waits for its result, depending on the platform. In the waiting case
 * update looks for a login name in every frame, and the first one found goes to enter, which
 * continues the login with it. Outside a native app the view does nothing.
 */
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { onTaps } from "#core/view/lookup";
import { onTap } from "#engine/tap";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import { waitFor } from "#login/waitFor";
import { LoginScreen } from "./LoginScreen";

/** Waits while the kit of the channel logs the player in. */
export class LoginBySDKView extends LoginScreen {
	/**
	 * True while update should look for a login name.
	 */
	private asksKit = false;

	override onLoad(): void {
		super.onLoad();
		if (!runtime.isNative) return;
		const sdk = SDKMgr.instance;
		const channel = sdk.getPlatform();
		// On these platforms the view only starts the login and never polls for a name; on Android
		// with another channel it polls at once and starts the kit on a tap.
		const tellsItself =
			runtime.os === "ios" || channel === ChannelEnum.TWJOLBRIX;
		if (tellsItself) sdk.sdkLogin();
		else this.asksKit = runtime.os === "android";
		// Kits fail, and players cancel them.
		onTaps(this.node, {
			// Polling starts again here because enter has switched it off. A name that the kit
			// already knows is picked up by the next update without opening the kit once more.
			btnAgain: () => {
				this.asksKit = !tellsItself;
				if (tellsItself || !sdk.getLoginName()) sdk.sdkLogin();
			},
		});
		if (this.asksKit && channel === ChannelEnum.MAVOHUAWEI)
			onTap(this.node.need("mainBg"), () => {
				// Checked at the tap: once a name has been taken, the background no longer opens
				// the kit.
				if (this.asksKit) sdk.sdkLogin();
			});
	}

	override update(): void {
		const name = this.asksKit && SDKMgr.instance.getLoginName();
		if (name) void this.enter(name);
	}

	private async enter(name: string): Promise<void> {
		// Cleared before anything is awaited, otherwise the next frame would enter a second time
		// with the same name.
		this.asksKit = false;
		const { server } = app;
		if (server.platform === ChannelEnum.MAVOTENCENT)
			server.channelHandler.checkThirdUser();
		await waitFor(() => app.login.goOnAs(name));
	}
}

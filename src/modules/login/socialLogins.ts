/*
 * Binds the buttons for logging in through other services and shows those that this app can offer.
 * Tencent's two buttons come and go together, decided by system, channel and app version;
 * Facebook's depends on a native app and the SDK's answer. The frame around them is hidden if none
 * is left.
 */
import { settings } from "#config/settings";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { onTaps, showNodes } from "#core/view/lookup";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";

const {
	DOVI,
	DOVI1344,
	DOVI1344Pre,
	DOVI_TEST_IOS,
	MAVO,
	SNORVEL_TAPTAP,
	SNORVEL_TOUTIAO,
} = ChannelEnum;
const IOS_CHANNELS: readonly string[] = [DOVI, MAVO, DOVI_TEST_IOS];
const WITHOUT: readonly string[] = [
	DOVI1344Pre,
	SNORVEL_TAPTAP,
	SNORVEL_TOUTIAO,
];
/** Apps of the 1344 channel up to this version can't log in this way. */
const LAST_WITHOUT = 3060;

/** Lets players log in with their accounts at other services, where the app can. */
export function arrangeSocialLogins(node: SceneNode): void {
	const sdk = SDKMgr.instance;
	onTaps(node, {
		btnQQ: () => {
			sdk.getIDFA();
			sdk.qqLogin();
		},
		btnWX: () => {
			sdk.getIDFA();
			sdk.wxLogin();
		},
		btnFacebook: () => sdk.facebookLogin(),
	});
	const hasTencent = offersTencent();
	const hasFacebook = runtime.isNative && sdk.isTW();
	showNodes(node, {
		others: hasTencent || hasFacebook,
		btnQQ: hasTencent,
		btnWX: hasTencent,
		btnFacebook: hasFacebook,
	});
}

function offersTencent(): boolean {
	const { platform } = app.server;
	if (!runtime.isNative) return false;
	if (runtime.os === "ios") return IOS_CHANNELS.includes(platform);
	if (runtime.os !== "android") return false;
	const sdk = SDKMgr.instance;
	const { withoutTencent } = settings.agents;
	// With the setting filled, the aid alone decides for this channel; with it empty, the channel
	// falls through to the last rule.
	if (platform === DOVI && withoutTencent)
		return sdk.getSnorvelAid() !== withoutTencent;
	// Version 3060 gives false and 3061 true; a code that isn't a number becomes NaN, which also
	// gives false.
	if (platform === DOVI1344)
		return Number(sdk.getGameVersionCode()) > LAST_WITHOUT;
	return platform === MAVO || (sdk.isDovi() && !WITHOUT.includes(platform));
}

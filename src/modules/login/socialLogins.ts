import { ChannelEnum } from "#core/enum/ChannelEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { onTaps, showNodes } from "#core/view/lookup";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";

const { DOVI, DOVI1344, DOVI_TEST_IOS, MAVO } = ChannelEnum;
const IOS_CHANNELS: readonly string[] = [DOVI, MAVO, DOVI_TEST_IOS];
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
	const version = Number(SDKMgr.instance.getGameVersionCode());
	return platform === MAVO || (platform === DOVI1344 && version > LAST_WITHOUT);
}

/*
 * Looks up the picture stored for `vipButler.gold` and the running system, then queues the
 * butler's window with it unless the time stamp in platform storage is too recent.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { platformStorage } from "#framework/PlatformStorage";
import { runtime } from "#framework/runtime";

const SHOWN_AT = "login_time";
const PAUSE_DAYS = 3;

/** Systems as the activity calls them. */
const SYSTEMS: Partial<Record<typeof runtime.os, string>> = {
	android: "Android",
	ios: "iOS",
	linux: "Linux",
	osx: "OS X",
	windows: "Windows",
};

/** Shows the butler of valued players, at most once in three days. */
export function showVipButler(): void {
	const { activity, vipButler } = app.role;
	const info = activity.getActivityInfo(ACTIVITY_TYPE.VIP_MANAGEMENT);
	if (!info || !vipButler || vipButler.gold < 0) return;
	const system = SYSTEMS[runtime.os] ?? "";
	const pictures = info[vipButler.gold] as Record<string, string> | undefined;
	const picture = pictures?.[`${system}ImgId`];
	if (!picture || wasShownLately()) return;
	// Stamped only once a picture is sure to be shown, so a missing one doesn't use up the pause.
	platformStorage.set(SHOWN_AT, String(clock.serverUTCTime));
	app.ui.showInTurn(V.VIP_MANAGEMENT, picture);
}

function wasShownLately(): boolean {
	const shown = platformStorage.get(SHOWN_AT);
	// Only whole days count: 2.9 days floor to 2 and still block, 3.0 don't. The absolute value
	// makes a stamp ahead of the server clock block too.
	const passed = Math.abs(clock.serverUTCTime - Number(shown));
	return shown !== null && Math.floor(passed / CommonConfig.DAY) < PAUSE_DAYS;
}

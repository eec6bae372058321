import type { LoginAccountType } from "#core/enum/ChannelEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { app } from "#framework/app";

/** Opens the screen on which accounts are written; its usual panel unless one is named. */
export function showAccountScreen(panel?: LoginAccountType): void {
	const { LOGIN_BY_ACCOUNT_VIEW } = V;
	app.ui.show(LOGIN_BY_ACCOUNT_VIEW, ViewShowType.REPLACE_ALL, null, panel);
}

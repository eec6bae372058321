import { CommonView } from "#core/common/CommonView";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";
import { openTabIfAllowed } from "#utils/ui";

const { MOUDLE_GENERAL_EQUIPMENT } = MOUDLE_TYPE;

/** Leaves the window of this tab for the one in which generals are equipped. */
export function openDressing(tab: ViewBase): void {
	app.ui.hide(V.COMMON_VIEW, tab.node.getAbove(CommonView)?.groupId);
	openAnew(MOUDLE_GENERAL_EQUIPMENT);
}

/** Opens a tab with its arguments, also when its window is open somewhere below. */
export function openAnew(tab: number, ...params: readonly unknown[]): void {
	app.ui.hide(V.COMMON_VIEW, tab);
	openTabIfAllowed(tab, ...params);
}

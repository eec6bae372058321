import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { app } from "#framework/app";

const { MOUDLE_GENERAL_EQUIPMENT } = MOUDLE_TYPE;

/** Leaves the window of this tab for the one in which generals are equipped. */
export function openDressing(tab: number): void {
	app.ui.hide(ViewModule.COMMON_VIEW, tab);
	openAnew(MOUDLE_GENERAL_EQUIPMENT);
}

/** Opens a tab with its arguments, also when its window is open somewhere below. */
export function openAnew(tab: number, ...params: readonly unknown[]): void {
	app.ui.hide(ViewModule.COMMON_VIEW, tab);
	app.ui.showMoudle(tab, null, null, ...params);
}

import { NEW_WORLD_PALYER_STATUS } from "#core/enum/TypeEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { app } from "#framework/app";

/** Opens a view as usual. */
export function open(view: string, ...params: readonly unknown[]): void {
	app.ui.show(view, null, null, ...params);
}

/** Opens the common window on a module, with the tabs of its group. */
export function openGroup(module: number): void {
	open(ViewModule.COMMON_VIEW, module, menusOf(module));
}

/** Menu ids of the group that belongs to the module, as the table writes them. */
export const menusOf = (module: number): string =>
	app.staticData.mainCityDialogConfig.getMenuGroup(module)?.menusId ?? "";

export const isInSeasonWorld = (): boolean =>
	app.role.newWorld.playerStatus !== NEW_WORLD_PALYER_STATUS.OLD_WORLD;

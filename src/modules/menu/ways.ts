import { ViewModule } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

/** Opens the common window on a module, with the tabs of its group. */
export function openGroup(module: number): void {
	openView(ViewModule.COMMON_VIEW, module, menusOf(module));
}

/** Menu ids of the group that belongs to the module, as the table writes them. */
export const menusOf = (module: number): string =>
	app.staticData.mainCityDialogConfig.getMenuGroup(module)?.menusId ?? "";

import { HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import { ViewShowType } from "#core/enum/ViewModule";
import type { ViewArgs, ViewOf } from "#core/view/Views";
import { app } from "#framework/app";

/** Opens a view as usual. */
export function openView<Id extends string>(
	view: Id,
	...params: ViewArgs<Id>
): void {
	app.ui.show<string>(view, null, null, ...params);
}

/** Opens a full screen in place of whatever is open, unless it is open itself. */
export function switchTo<Id extends string>(
	view: Id,
	...params: ViewArgs<Id>
): void {
	if (!app.ui.getView(view))
		app.ui.show<string>(view, ViewShowType.REPLACE_ALL, null, ...params);
}

/** The open view of this id, as its own class. */
export const shownView = <Id extends string>(view: Id) =>
	app.ui.getView(view) as ViewOf<Id> | undefined;

/** Tells the player for a moment what keeps him from going on. */
export function warn(text: string): void {
	app.ui.showHyperText(text, HYPER_TEXT_TYPE.WARNING);
}

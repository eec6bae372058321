import type { ToastContent } from "#core/common/HyperTextItem";
import { HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import type { ViewArgs, ViewOf } from "#core/view/Views";
import { app } from "#framework/app";

/** Opens a view as usual. */
export function openView<Id extends string>(
	view: Id,
	...params: ViewArgs<Id>
): void {
	app.ui.show<string>(view, null, null, ...params);
}

/** Opens the common window on a tab, a `MOUDLE_TYPE`; the arguments go to its view. */
export function openTab(module: number, ...params: readonly unknown[]): void {
	// The window finds the other tabs by itself: what follows the module tells it nothing.
	turnTo(module, () => openView(V.COMMON_VIEW, module, "", ...params));
}

/** The same if the player's level allows it; it tells him when not. */
export function openTabIfAllowed(
	module: number,
	...params: readonly unknown[]
): void {
	turnTo(module, () => app.ui.showMoudle(module, null, null, ...params));
}

/** A window that is open already only comes to the front, whatever it is asked for. */
function turnTo(module: number, open: () => void): void {
	const window = shownView(V.COMMON_VIEW, module);
	open();
	window?.turnTo(module);
}

/** Opens a full screen in place of whatever is open; one that shows the same already only comes to light. */
export function switchTo<Id extends string>(
	view: Id,
	...params: ViewArgs<Id>
): void {
	if (app.ui.getView(view, params[0])) app.ui.uncover(view);
	else {
		if (isOpen(view)) app.ui.hide(view);
		app.ui.show<string>(view, ViewShowType.REPLACE_ALL, null, ...params);
	}
}

export const isOpen = (view: string) => app.ui.getView(view) !== undefined;

/** The open view of this id, as its own class; of several windows of tabs, the one that has this tab. */
export const shownView = <Id extends string>(view: Id, tab?: number) =>
	app.ui.getView(view, tab) as ViewOf<Id> | undefined;

/** Tells the player for a moment what keeps him from going on. */
export function warn(text: string): void {
	app.ui.showHyperText(text, HYPER_TEXT_TYPE.WARNING);
}

/** Tells him anything else for a moment. */
export function toast(text: ToastContent | undefined): void {
	app.ui.showHyperText(text);
}

/** Tells him what he has gained. */
export function toastGain(text: ToastContent | undefined): void {
	app.ui.showHyperText(text, HYPER_TEXT_TYPE.GET_REWAED);
}

import { HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";

/** Opens a view as usual. */
export function openView(view: string, ...params: readonly unknown[]): void {
	app.ui.show(view, null, null, ...params);
}

/** Tells the player for a moment what keeps him from going on. */
export function warn(text: string): void {
	app.ui.showHyperText(text, HYPER_TEXT_TYPE.WARNING);
}

import { HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";

/** Tells the player for a moment what keeps him from going on. */
export const warn = (text: string) =>
	app.ui.showHyperText(text, HYPER_TEXT_TYPE.WARNING);

import { ViewEnum } from "#core/enum/ViewModule";
import { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";

/** A replay that is started from a pop-up joins the pop-ups' layer, or it would play behind it. */
export function replayLayer(): ViewEnum {
	const popUps = app.ui.getTypeNode(ViewEnum.POP)?.nodes ?? [];
	return popUps.some((node) => node.active && node.get(ViewBase))
		? ViewEnum.POP
		: ViewEnum.UI;
}

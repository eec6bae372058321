import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";

/** Explains drills and sudden flights; its texts stand in the prefab. */
export class GeneralRapidDrillHelpPopView extends PopView {}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_RAPID_DRILL_HELP_VIEW]: GeneralRapidDrillHelpPopView;
	}
}

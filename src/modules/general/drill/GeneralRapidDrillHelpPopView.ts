import type { ViewModule } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";

/** Explains drills and sudden flights; its texts stand in the prefab. */
export class GeneralRapidDrillHelpPopView extends PopView {}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.GENERAL_RAPID_DRILL_HELP_VIEW]: GeneralRapidDrillHelpPopView;
	}
}

import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";

/** Explains the appointment stage; its texts stand in the prefab. */
export class GeneralAppointStageExplainView extends PopView {}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_POINT_EXPLAIN_VIEW]: GeneralAppointStageExplainView;
	}
}

import { PopView } from "#core/view/PopView";

/** Explains the appointment stage; its texts stand in the prefab. */
export class GeneralAppointStageExplainView extends PopView {}

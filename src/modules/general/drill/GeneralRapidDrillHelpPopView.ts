import { PopView } from "#core/view/PopView";

/** Explains drills and sudden flights; its texts stand in the prefab. */
export class GeneralRapidDrillHelpPopView extends PopView {}

import { PopView } from "#core/view/PopView";

/** Tells for which age the game is meant. */
export class AgeTipView extends PopView {}

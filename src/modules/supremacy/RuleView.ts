import { PopView } from "#core/view/PopView";

/** Tells how the server's stages work. */
export class RuleView extends PopView {}

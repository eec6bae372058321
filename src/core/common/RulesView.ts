import { PopView } from "#core/view/PopView";

/** A pop-up whose prefab holds all that it says. */
export class RulesView extends PopView {}

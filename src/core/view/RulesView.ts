import { PopView } from "./PopView";

/** A pop-up whose prefab says all there is to say. */
export class RulesView extends PopView {}

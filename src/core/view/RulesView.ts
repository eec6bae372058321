import type { ViewModule } from "#core/enum/ViewModule";
import { PopView } from "./PopView";

/** A pop-up whose prefab says all there is to say. */
export class RulesView extends PopView {}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.STABLE_DESC_VIEW]: RulesView;
	}
}

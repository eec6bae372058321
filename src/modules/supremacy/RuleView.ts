import type { ViewModule } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";

/** Tells how the server's stages work. */
export class RuleView extends PopView {}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.SUPREMACY_RULE_VIEW]: RuleView;
	}
}

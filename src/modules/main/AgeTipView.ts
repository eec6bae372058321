import type { ViewModule } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";

/** Tells for which age the game is meant. */
export class AgeTipView extends PopView {}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.AGE_TIP_VIEW]: AgeTipView;
	}
}

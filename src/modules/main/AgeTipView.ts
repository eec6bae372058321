import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";

/** Tells for which age the game is meant. */
export class AgeTipView extends PopView {}

declare module "#core/view/Views" {
	interface Views {
		[V.AGE_TIP_VIEW]: AgeTipView;
	}
}

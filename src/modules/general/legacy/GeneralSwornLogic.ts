import type { ViewModule } from "#core/enum/ViewModule";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import {
	bondsOf,
	GeneralSwornItemLogic,
} from "#modules/general/info/GeneralSwornItemLogic";

/** Lists the bonds of a general's sworn group. */
export class GeneralSwornLogic extends PopView {
	override init(generalId: number): void {
		this.node
			.part("bg/body/list", ShortList)
			.of(GeneralSwornItemLogic)
			.setData(bondsOf(generalId));
	}
}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.SWORN_VIEW]: GeneralSwornLogic;
	}
}

import { EventEnum } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";

/** Stands behind the season map while that is laid. */
export class PreLoadingView extends ViewBase {
	override onLoad(): void {
		listen(this, EventEnum.PRELOAD_BACKGROUND_HIDE, () => {
			this.node.need("bg").active = false;
		});
	}
}

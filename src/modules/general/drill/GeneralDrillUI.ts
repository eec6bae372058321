import { EventEnum } from "#core/enum/EventEnum";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { listen } from "#core/view/hear";
import { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";

/** The general whom a tutorial has the player select. */
const COMPANION = 519;

/** The drill tab. Its three panels follow each other by events. */
export class GeneralDrillUI extends ViewBase {
	override start(): void {
		app.guide.doNextGuide(false, false, 4);
		listen(
			this,
			EventEnum.GENERAL_LIST_SELECT_HEAD,
			({ select_node, is_touch }) => {
				if (is_touch && select_node.general_data.id === COMPANION)
					app.guide.doNextGuide(false, false, 1);
			},
			HEAD_MODULE_TYPE.GENERAL_DRILL,
		);
	}
}

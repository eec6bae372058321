import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";
import { onGeneralSelected } from "#modules/general/list/onGeneralSelected";
import { COMPANION } from "#rules/generalRules";

/** The drill tab. Its three panels follow each other by events. */
export class GeneralDrillUI extends ViewBase {
	override start(): void {
		app.guide.doNextGuide(4);
		onGeneralSelected(
			this,
			HEAD_MODULE_TYPE.GENERAL_DRILL,
			({ id }, isTouched) => {
				if (isTouched && id === COMPANION) app.guide.doNextGuide(1);
			},
		);
	}
}

/*
 * Shows the pictures, target and features of a stage that has begun, with a button that leads to
 * the supremacy tab. `init` only stores the stage and `start` draws it, so `init` has to run
 * first.
 */
import { MavoPath } from "#config/MavoPath";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { followLevels } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { openTab } from "#utils/ui";
import { featuresOf, targetOf } from "./stageTexts";

/** Announces that the next stage of the server has begun. */
export class ReadyView extends PopView {
	private stage = 0;

	override init(stage: number): void {
		this.stage = stage;
	}

	override onLoad(): void {
		this.node.part("bg/body/go_btn", Button).onClick(() => {
			this.disposeSelf();
			const { MODULE_SUPREMACY } = MOUDLE_TYPE;
			openTab(MODULE_SUPREMACY);
		});
	}

	override start(): void {
		const { stage } = this;
		const row = app.staticData.supremacy.getItemById(stage);
		// A stage that the table doesn't know leaves the texts and pictures unfilled.
		if (!row) return;
		const body = this.node.need("bg/body/stage");
		const pictures = `${MavoPath.MODULES_UI}Supremacy/`;
		body.part("scene/picture", Sprite).path = `${pictures}ui_a_3043_${stage}`;
		const texts = body.need("texts");
		texts.part("title_picture", Sprite).path = `${pictures}ui_d_3008_${stage}`;
		texts.part("target", RichText).text = targetOf(
			row,
			app.role.supremacy.stateInfo(stage)?.progress ?? 0,
		);
		// The colours of the features depend on the lord's level, so they alone are drawn again
		// when it changes.
		followLevels(this, () => {
			texts.part("features", RichText).text = featuresOf(row, "\n");
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.SUPREMACY_READY_VIEW]: ReadyView;
	}
}

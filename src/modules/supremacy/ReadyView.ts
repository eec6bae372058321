import { MavoPath } from "#config/MavoPath";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { openView } from "#utils/ui";
import { featuresOf, targetOf } from "./stageTexts";

/** Announces that the next stage of the server has begun. */
export class ReadyView extends PopView {
	override onLoad(): void {
		this.node.part("bg/body/go_btn", Button).onClick(() => {
			this.disposeSelf();
			const { MODULE_SUPREMACY } = MOUDLE_TYPE;
			openView(ViewModule.COMMON_VIEW, MODULE_SUPREMACY);
		});
	}

	override start(): void {
		const { supremacy } = app.role;
		const stage = supremacy.curState;
		const row = app.staticData.supremacy.getItemById(stage);
		if (!row) return;
		const { node } = this;
		node.part("bg/body/title_picture", Sprite).path =
			`${MavoPath.MODULES_UI}Supremacy/ui_d_3008_${stage}`;
		node.part("bg/body/target", RichText).text = targetOf(
			row,
			supremacy.stateInfo(stage)?.progress ?? 0,
		);
		node.part("bg/body/features", RichText).text = featuresOf(row);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.SUPREMACY_READY_VIEW]: ReadyView;
	}
}

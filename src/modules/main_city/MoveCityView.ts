import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import type { ViewModule } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";

/** Tells a lord who has outgrown his area what the next ones ask of him. */
export class MoveCityView extends PopView {
	override onLoad(): void {
		const { campaign, currentInstanceId, worldAreaId } = app.role;
		const { worldMap } = app.staticData;
		const cap = worldMap.getItemById(worldAreaId)?.maxLevel ?? 0;
		this.node.part("bg/body/areas", RichText).text = worldMap
			.getNextCityInfosByMaxLevel(cap)
			.map(
				({ name, moveCondition }) =>
					`<color=#ffffcc>${name}</color>　${moveCondition}`,
			)
			.join("\n");
		this.node.part("bg/body/go_btn", Button).onClick(() => {
			this.disposeSelf();
			campaign.enterInstance(currentInstanceId, CampaignTypeEnum.NORMAL);
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.MOVE_CITY_GUIDE_VIEW]: MoveCityView;
	}
}

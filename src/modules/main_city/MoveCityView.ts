import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import type { ViewModule } from "#core/enum/ViewModule";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { sitePicture } from "#modules/world_map/sitePicture";
import type { WorldMapRow } from "#static_data/Tables";

/** Neighbours differ by their land. */
const LANDS = [
	"images/MapBg/land121",
	"images/MapBg/land221",
	"images/MapBg/land223",
] as const;

/** An area to which a lord may move, and what it asks of him. */
export class NextAreaRow extends ListItem<WorldMapRow> {
	override setData(area: WorldMapRow): void {
		const { node } = this;
		node.part("land/canvas/picture", Sprite).path =
			LANDS[area.ident % LANDS.length] ?? LANDS[0];
		node.part("land/city", Sprite).path = sitePicture(area);
		node.part("name", Label).text = area.name;
		node.part("condition", Label).text = area.moveCondition ?? "";
	}
}

/** Tells a lord who has outgrown his area what the next ones ask of him. */
export class MoveCityView extends PopView {
	override onLoad(): void {
		const { campaign, currentInstanceId, worldAreaId } = app.role;
		const { worldMap } = app.staticData;
		const cap = worldMap.getItemById(worldAreaId)?.maxLevel ?? 0;
		this.node
			.part("bg/body/areas", ShortList)
			.of(NextAreaRow)
			.setData(worldMap.getNextCityInfosByMaxLevel(cap));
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

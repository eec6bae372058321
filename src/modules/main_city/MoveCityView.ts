import { MavoPath } from "#config/MavoPath";
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { colors } from "#core/look/colors";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { sitePicture } from "#modules/world_map/sitePicture";
import type { WorldMapRow } from "#static_data/Tables";
import { enterCampaign } from "#utils/Jumps";
import { mapPlace } from "#utils/mapPlace";

/** An area to which a lord may move: where it lies, what it is known for, what it asks of him, and whether he has done it. */
export class NextAreaRow extends ListItem<WorldMapRow> {
	override setData(area: WorldMapRow): void {
		const { node } = this;
		const map = node.need("land/canvas/map");
		const { x, y } = mapPlace(map, area);
		map.position.set(-x * map.scaleX, -y * map.scaleY);
		node.part("land/city", Sprite).replaceBy(sitePicture(area));
		const feature = app.staticData.cityFeature.getItemById(area.cityFeature);
		node
			.part("land/feature", Sprite)
			.replaceBy(feature ? `${MavoPath.PLACE}feature_${feature.ident}` : "");
		node.part("name", Label).text = area.name;
		node.part("known", Label).text = feature
			? `${feature.name}：${feature.desc}`
			: "";
		node.part("condition", Label).text = area.moveCondition ?? "";
		node
			.part("state", Label)
			.setFields(
				isOpen(area)
					? { text: "已达成", color: colors.gain }
					: { text: "未达成", color: colors.quiet },
			);
	}
}

/** An area that can be moved to is above the own one, whose cap the city has reached. */
const isOpen = ({ premiseCampaignId: id }: WorldMapRow): boolean =>
	!id || app.role.campaign.isPassInstance(id);

/** Tells a lord who has outgrown his area what the next ones ask of him. */
export class MoveCityView extends PopView {
	override onLoad(): void {
		const { worldAreaId } = app.role;
		const { worldMap } = app.staticData;
		const cap = worldMap.getItemById(worldAreaId)?.maxLevel ?? 0;
		this.node
			.part("bg/body/areas", ShortList)
			.of(NextAreaRow)
			.setData(worldMap.getNextCityInfosByMaxLevel(cap));
		this.node.part("bg/body/go_btn", Button).onClick(() => {
			this.disposeSelf();
			enterCampaign(CampaignTypeEnum.NORMAL);
		});
	}
}

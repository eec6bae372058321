/*
 * Fills one cell of the campaign chooser from an id. The row it finds is kept in `campaignInfo`,
 * which the chooser reads when the cell is tapped.
 */
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { Frame } from "#core/look/Frame";
import { showNodes } from "#core/view/lookup";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import type { CampaignData } from "#static_data/CampaignJson";
import { lang } from "#static_data/lang";
import { placePicture } from "./pictures";

/** A campaign in the chooser, or a locked place for one that is still to come. */
export class CopyItem extends Component {
	campaignInfo?: CampaignData;

	show(id: number | undefined, isCurrent: boolean): void {
		const { node } = this;
		// No id, as in cells past the end of the list, and an id without a row both end as a
		// locked place with `campaignInfo` undefined, so a tap there enters nothing.
		const row = id ? app.staticData.campaign.getById(id) : undefined;
		this.campaignInfo = row;
		node.ensure(Frame).frame = row ? "row" : "well";
		showNodes(node, {
			campaign: !!row,
			locked: !row,
			selected: !!row && isCurrent,
			hard: row?.type === CampaignTypeEnum.HARD,
		});
		if (!row) return;
		node.part("campaign/icon", Sprite).path = placePicture(
			row.map?.file ?? "city",
		);
		node.part("campaign/copy_name_1", Label).text = row.name;
		node.part("campaign/copy_name_2", Label).text = lang(
			"general.handbook.text8",
			row.level,
		);
	}
}

import { EventEnum as E } from "#core/enum/EventEnum";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { CropDetailView } from "./CropDetailView";

/** The role's own guild, or a line that it has none. */
export class CropInfoView extends ViewBase {
	override onLoad(): void {
		listen(this, E.SELF_CROPS_INFO_UPDATE, () => this.draw());
	}

	override onEnable(): void {
		if (app.role.crops.hasCrop) app.role.crops.requestMyCropsInfo();
		this.draw();
	}

	private draw(): void {
		const { hasCrop, selfCropsInfo: info } = app.role.crops;
		const board = this.node.part("body/board", CropDetailView);
		this.node.need("body/none").active = !hasCrop;
		this.node.part("body/seat/name", Label).text = info?.corps_name ?? "";
		board.node.active = !!info;
		if (info) board.updateData(info);
	}
}

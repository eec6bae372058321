import { EventEnum as E } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { listen, onRise } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openTabIfAllowed } from "#utils/ui";
import { CropDetailView } from "./CropDetailView";

/** The role's own guild, or a line that it has none. */
export class CropInfoView extends ViewBase {
	override onLoad(): void {
		for (const event of [E.SELF_CROPS_INFO_UPDATE, E.CROPS_TECHNOLOGY_UPDATE])
			listen(this, event, () => this.draw());
		onRise(this, () => this.draw());
		this.node
			.find("body/board/btn_donate")
			?.get(Button)
			?.onClick(() => openTabIfAllowed(MOUDLE_TYPE.MOUDLE_CROP_TECHNOLOGY));
	}

	override onEnable(): void {
		if (app.role.crops.hasCrop) {
			app.role.crops.requestMyCropsInfo();
			send(P.C_2_S_PER_DAY_CONTRIBUTE, {});
		}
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

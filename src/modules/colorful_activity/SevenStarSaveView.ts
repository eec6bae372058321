/*
 * Joins the reward lines kept for the seven-star box into one rich text, and draws them again on
 * each ACTIVITY_POINT_CHECK.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";

/** What the last draws of the seven stars have brought, the newest first. */
export class SevenStarSaveView extends PopView {
	override onLoad(): void {
		listen(this, EventEnum.ACTIVITY_POINT_CHECK, () => this.draw());
		this.draw();
	}

	private draw(): void {
		const lines = app.role.activity.sevenStarBox.rewardHintsList;
		this.node.need("empty").active = !lines.length;
		// toReversed returns a copy, so the shared list keeps its own order.
		this.node.part("bg/text/content/lines", RichText).text = lines
			.toReversed()
			.join("")
			.trimEnd();
	}
}

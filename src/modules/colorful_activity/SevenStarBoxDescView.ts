/*
 * Shows when the seven stars run and which chests they hold. The caller supplies the times and the
 * chests, while the variant for the rules comes from the role's own data.
 */
import type { ChestEntry } from "#cache/activity/SevenStarBox";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { followLevels } from "#core/view/subscriptions";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { spanText } from "#modules/activity/ActivityBanner";
import { endWithRules } from "#modules/activity/watchRules";
import { SevenStarBoxChestItem } from "./SevenStarBoxChestItem";

/** Explains the seven stars: their time and their chests. */
export class SevenStarBoxDescView extends PopView {
	override init(
		startTime: number,
		endTime: number,
		chests: readonly ChestEntry[],
	): void {
		const { variant } = app.role.activity.sevenStarBox;
		endWithRules(this, variant);
		this.node.part("bg/body/time", Label).text = spanText(startTime, endTime);
		const list = this.node
			.part("bg/body/chests", DataScrollList)
			.of(SevenStarBoxChestItem);
		// The rows are set inside the callback, so each run makes them work out their rewards
		// again. The entries carry no state, which leaves the chests without button or mark.
		followLevels(this, () => list.setData(chests.map((entry) => ({ entry }))));
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.SEVENSTAR_BOX_DESC_VIEW]: SevenStarBoxDescView;
	}
}

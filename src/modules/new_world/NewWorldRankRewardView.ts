import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { app } from "#framework/app";
import { PrizeRow } from "./PrizeRow";

/** What each rank in a country war brings. */
export class NewWorldRankRewardView extends PopView {
	override onLoad(): void {
		this.node
			.part("bg/body/list", ShortList)
			.of(PrizeRow)
			.setData(app.staticData.redLandBattleRewards.rows);
	}
}

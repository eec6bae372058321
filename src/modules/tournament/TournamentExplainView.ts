import { ChildPopup } from "#core/view/ChildPopup";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { QxRewardItem } from "#static_data/QxRankRewardJson";
import { goodsText } from "#utils/goodsText";
import { rewardGoods } from "./season";

/** Tells what the present grade and rank bring. */
export class TournamentExplainView extends ChildPopup {
	init(points: number, rank: number): void {
		const { qxIntegralReward, qxRankReward } = app.staticData;
		this.explain(
			"grade",
			"new.city.battle.help.text02",
			points,
			qxIntegralReward.getReward(points),
		);
		this.explain(
			"rank",
			"new.city.battle.help.text04",
			rank,
			qxRankReward.getReward(rank),
		);
		this.show();
	}

	private explain(
		name: string,
		key: string,
		value: number,
		rewards: readonly QxRewardItem[],
	): void {
		this.node.part(`bg/body/${name}`, RichText).text = lang(
			key,
			value,
			rewardGoods(rewards)
				.map((goods) => goodsText(goods))
				.join(","),
		);
	}
}

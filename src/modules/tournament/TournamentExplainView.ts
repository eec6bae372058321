/*
 * Explains in two texts what the player's points and rank earn. Opening it fills both; while it is
 * loaded, each finished ranking message rewrites the rank text with the rank it brings. The points
 * text stays as it was at opening.
 */
import { ChildPopup } from "#core/view/ChildPopup";
import { receive } from "#core/view/subscriptions";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import type { QxRewardItem } from "#static_data/QxRankRewardJson";
import { goodsText } from "#utils/goodsText";
import { rewardGoods } from "./season";

/** Tells what the present grade and rank bring. */
export class TournamentExplainView extends ChildPopup {
	override onLoad(): void {
		receive(this, P.S_2_C_TOURNAMENT_LOAD_RANK_END, ({ my_rank }) =>
			this.explainRank(my_rank),
		);
	}

	init(points: number, rank: number): void {
		this.explain(
			"grade",
			"new.city.battle.help.text02",
			points,
			app.staticData.qxIntegralReward.getReward(points),
		);
		this.explainRank(rank);
		this.show();
	}

	/**
	 * Shared by the opening and the ranking message, so both look up the rewards anew for the rank
	 * they are given.
	 */
	private explainRank(rank: number): void {
		this.explain(
			"rank",
			"new.city.battle.help.text04",
			rank,
			app.staticData.qxRankReward.getReward(rank),
		);
	}

	/**
	 * The name picks the text node under the body. The value and the comma-separated rewards fill
	 * the two places of the language text, in that order.
	 */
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

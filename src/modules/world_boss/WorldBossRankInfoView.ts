/*
 * Shows the full damage ranking and, through the exported helpers, gives other views the same rows
 * and number format. The ranking handed over at opening is drawn at once, and each later one from
 * the server replaces it.
 */
import { type Ranked, RankLine } from "#core/common/RankLine";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { receive } from "#core/view/subscriptions";
import { DataScrollList } from "#engine/DataScrollList";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { StringUtil } from "#utils/StringUtil";

export type BossRanking = Pick<
	ReceivedRecord<typeof P.S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO>,
	"self_rank" | "rank_ary"
>;

export const damageText = (hurt: number) => StringUtil.toLocalNumeric(hurt, 1);

/**
 * Ranks come from the order of the array, which must therefore run from the most damage down. A
 * self_rank of 0 matches no row.
 */
export const rankedOf = ({ self_rank, rank_ary }: BossRanking): Ranked[] =>
	rank_ary.map(({ name, server_name, hurt }, i) => ({
		rank: i + 1,
		name,
		note: server_name,
		values: [damageText(hurt)],
		isOwn: i + 1 === self_rank,
	}));

/** Who has done the boss the most damage. */
export class WorldBossRankInfoView extends PopView {
	override init(ranking: BossRanking): void {
		this.draw(ranking);
		receive(this, P.S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO, (renewed) =>
			this.draw(renewed),
		);
	}

	private draw(ranking: BossRanking): void {
		const list = this.node.part("bg/body/list", DataScrollList);
		list.of(RankLine).setData(rankedOf(ranking));
		this.node.need("empty").active = !ranking.rank_ary.length;
		// Leaves two rows above the player's own: counted from 0, rank 10 is item 9, so the list
		// scrolls to item 7. Ranks 0 to 3 stay at the top.
		list.onBuilt(() => list.scrollToItem(Math.max(0, ranking.self_rank - 3)));
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.WORLD_BOSS_RANK_INFO_VIEW]: WorldBossRankInfoView;
	}
}

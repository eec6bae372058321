/*
 * Shows a fixed table of ten ranks and the player's own line below it. The ranking is not kept: a
 * request is sent on opening and on new rules, and each answer is drawn as it arrives. The rank of
 * an entry comes from its points and the brackets of the rules, not from its place in the answer,
 * so rows in between may stay empty.
 */
import { OwnRankLine, type Ranked, RankLine } from "#core/common/RankLine";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { askDaily, receive } from "#core/view/subscriptions";
import { DataScrollList } from "#engine/DataScrollList";
import { app } from "#framework/app";
import { onNewRules } from "#modules/activity/watchRules";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { bracketRanks } from "#rules/boatRules";
import { lang } from "#static_data/lang";

type Ranking = ReceivedRecord<typeof P.S_2_C_BORROW_ARROWS_RANK>;

const ROWS = 10;

/** The ten best boatmen; a rank stays empty while nobody has the points that it asks for. */
export class BorrowArrowRankView extends PopView {
	override onLoad(): void {
		// Registered before the first request goes out, so the answer finds its receiver.
		receive(this, P.S_2_C_BORROW_ARROWS_RANK, (ranking) => this.draw(ranking));
		const load = () => send(P.C_2_S_BORROW_ARROWS_Rank, {});
		onNewRules(this, ACTIVITY_TYPE.CHEATING_BOAT, load);
		askDaily(this, load);
	}

	private draw({ selfRank, selfValue, rankInfos }: Ranking): void {
		const { borrowArrow, peers, accName } = app.role;
		const brackets = borrowArrow.rules.rank ?? [];
		const ranks = bracketRanks(
			rankInfos.map(({ value }) => value),
			brackets,
		);
		const rows = Array.from({ length: ROWS }, (_, i): Ranked => {
			const rank = i + 1;
			// Looks for the entry that holds this rank. If the ranks come out as 1 and 3, row 2
			// gets index -1, which yields undefined and leads to the placeholder below.
			const entry = rankInfos[ranks.indexOf(rank)];
			if (entry)
				return {
					rank,
					name: `[${entry.server_name}]${entry.name}`,
					values: [entry.value],
					isOwn: rank === selfRank,
				};
			// The first bracket that reaches the rank gives its points, which relies on the
			// brackets being in rising order. With last ranks of 1, 3 and 10, rank 2 takes the
			// points of the second.
			const floor = brackets.find(
				(bracket) => rank <= bracket.rank,
			)?.limitPoints;
			return {
				rank,
				name: "虚位以待",
				note: floor ? `积分达到${floor}可上榜` : "",
			};
		});
		this.node.part("bg/body/list", DataScrollList).of(RankLine).setData(rows);
		partOf(this.node, "own", OwnRankLine).setData({
			rank: selfRank,
			name: `[${peers.peerName}]${accName}`,
			values: [lang("borrow.arrow.rank.military", selfValue || "--")],
		});
	}
}

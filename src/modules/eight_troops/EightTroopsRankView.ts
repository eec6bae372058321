/*
 * Collects a ranking that arrives in pieces: the begin message empties the rows, each sub message
 * appends its batch, and the end message draws the list and the player's own line. The request
 * goes through askDaily, after the three listeners are registered.
 */
import { EightTroops } from "#cache/EightTroops";
import { OwnRankLine, RankLine } from "#core/common/RankLine";
import { partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { SingleRequest } from "#core/view/SingleRequest";
import { askDaily, receiveOwn } from "#core/view/subscriptions";
import { DataScrollList } from "#engine/DataScrollList";
import { app } from "#framework/app";
import type { EightTroopsRankInfo } from "#network/protocol/eight_troops";
import { Protocol as P, type RecordOf } from "#network/protocol/ProtocolBase";

/** Who has broken the most fronts of the role's difficulty. */
export class EightTroopsRankView extends PopView {
	private rows: RecordOf<typeof EightTroopsRankInfo>[] = [];

	override onLoad(): void {
		// Clearing here keeps a later load from being appended to the rows of the one before.
		receiveOwn(this, P.S_2_C_EIGHT_TROOS_RANK_BEGIN, () => {
			this.rows = [];
		});
		receiveOwn(this, P.S_2_C_EIGHT_TROOS_SUB_RANK, ({ ranks }) =>
			this.rows.push(...ranks),
		);
		receiveOwn(
			this,
			P.S_2_C_EIGHT_TROOS_RANK_END,
			({ selfRank, selfValue }) => {
				this.node.need("empty").active = !this.rows.length;
				const { accName, countryId, peers } = app.role;
				partOf(this.node, "own", OwnRankLine).setData({
					rank: selfRank,
					name: accName,
					note: peers.peerName,
					country: countryId,
					values: [selfValue],
				});
				// A rank is the row's place in the order of arrival, so the batches must come
				// sorted: after a batch of 20, the next row gets rank 21. The row whose rank
				// equals selfRank is marked as the player's own; a selfRank of 0 marks none.
				this.node
					.part("bg/body/list", DataScrollList)
					.of(RankLine)
					.setData(
						this.rows.map(({ name, serverName, countryId, value }, i) => ({
							rank: i + 1,
							name,
							note: serverName,
							country: countryId,
							values: [value],
							isOwn: i + 1 === selfRank,
						})),
					);
			},
		);
		askDaily(this, () =>
			new SingleRequest(this).send(P.C_2_S_EIGHT_TROOS_LOAD_RANK, {
				level: EightTroops.instance.mode,
			}),
		);
	}
}
